#pragma once

// Private to the engine.

#include "engine/audio/VorbisFile.h"

#include <AL/alc.h>

#include <array>
#include <functional>
#include <future>
#include <map>
#include <memory>
#include <string>

namespace bwk {

/// One sound on its way out of the speaker. Destroying it silences it.
class SpeakerChannel {
public:
    /// Plays an effect that is already decoded.
    SpeakerChannel(ALuint buffer, bool loop, float offset);
    /// Plays a file, decoding a little ahead.
    SpeakerChannel(const std::string& asset, bool loop, float offset);
    SpeakerChannel(const SpeakerChannel&) = delete;
    SpeakerChannel& operator=(const SpeakerChannel&) = delete;
    ~SpeakerChannel();

    /// Starts the sound or keeps it going at this volume. False once it has ended.
    bool sustain(float volume);

private:
    static constexpr int STREAM_BUFFERS = 6;

    void queue(ALuint buffer);

    ALuint source = 0;
    bool loop;
    bool started = false;
    std::unique_ptr<VorbisFile> stream;
    std::array<ALuint, STREAM_BUFFERS> streamBuffers{};
};

/// The sound device, with the effects that have been decoded for it.
class Speaker {
public:
    /// None if the machine has no sound device. It waits for the sound server, however long that takes.
    static std::unique_ptr<Speaker> open();

    Speaker(ALCdevice* device, ALCcontext* context);
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;
    virtual ~Speaker();

    /// False once the sound server has ended or the device was unplugged. It then stays silent for good.
    virtual bool isConnected() const;
    /// The buffer that holds the whole of a short sound.
    ALuint effect(const std::string& asset);

private:
    ALCdevice* device;
    ALCcontext* context;
    std::map<std::string, ALuint> effects;
};

/// Opens the machine's sound device, without keeping the game waiting for a sound server that does not answer.
class SpeakerFinder {
public:
    explicit SpeakerFinder(std::function<std::unique_ptr<Speaker>()> open = Speaker::open);
    SpeakerFinder(const SpeakerFinder&) = delete;
    SpeakerFinder& operator=(const SpeakerFinder&) = delete;
    ~SpeakerFinder();

    /// The device, as soon as it is open. Ask in every frame without one: once it is lost, it is looked for again and
    /// again. A machine that had none from the start is left alone.
    std::unique_ptr<Speaker> take(double realSeconds);

private:
    static constexpr double SHORTEST_PAUSE = 0.5;
    static constexpr double LONGEST_PAUSE = 10;

    std::function<std::unique_ptr<Speaker>()> open;
    std::future<std::unique_ptr<Speaker>> opening;
    bool hasFoundOne = false;
    /// Between two searches, in seconds. It grows, because each one that fails writes to the terminal.
    double pause = SHORTEST_PAUSE;
    double untilNextSearch = SHORTEST_PAUSE;
};

} // namespace bwk
