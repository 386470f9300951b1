#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

namespace bwk {

class Speaker;

/// How one playing of a sound begins. Times are in seconds.
struct Playback {
    float volume = 1;
    float delay = 0;
    float offset = 0;
};

/// Plays the items of the sound catalogue, `audio/catalogue.json`, by id. Effects are kept in memory and music is
/// streamed. Without a sound device everything behaves the same, in silence. One that is lost is opened again when it
/// is back.
class Audio {
public:
    /// Plays on the machine's sound device.
    Audio();
    /// Plays on what `findSpeaker` gives. It is asked in every frame without a speaker, and told how long that took.
    explicit Audio(std::function<std::unique_ptr<Speaker>(double realSeconds)> findSpeaker);
    ~Audio();

    /// Starts delayed sounds, fades, feeds the music and retires what has ended. Call it once a frame.
    void update(double realSeconds);

    // Playing. Both give the clip's length in seconds, or none for an id that is unknown, which is logged.
    std::optional<float> play(const std::string& id, const Playback& playback = {});
    /// Music plays one piece at a time: this one replaces the current one at once, unless that is fading out.
    std::optional<float> playMusic(const std::string& id, const Playback& playback = {});

    // Stopping.
    void stop(const std::string& id, float fadeSeconds = 0);
    void stopMusic(float fadeSeconds = 0);

    // Volumes, from 0 to 1.
    float masterVolume() const;
    void setMasterVolume(float volume);
    float categoryVolume(const std::string& category) const;
    void setCategoryVolume(const std::string& category, float volume);

    // The catalogue.
    bool has(const std::string& id) const;
    /// Limits how many copies of an item sound at once; the oldest makes way. False for an unknown id.
    bool setInstanceLimit(const std::string& id, int limit);

    // What is playing.
    int playingCount(const std::string& id) const;
    std::optional<std::string> currentMusic() const;

private:
    struct State;
    std::unique_ptr<State> state;
};

} // namespace bwk
