#pragma once

#include "engine/core/Subscription.h"
#include "simulation/ports/ISound.h"

#include <optional>
#include <string>
#include <string_view>

namespace bwk {

struct PresentationServices;

/// Plays the effects and the music, and keeps the player's sound settings in the data store.
class Sound final : public ISound {
public:
    static constexpr char CATEGORY_MUSIC[] = "music";
    static constexpr float INITIAL_MUSIC_VOLUME = 0.3f;

    explicit Sound(PresentationServices& services) : services(services) {}
    /// Takes a turn in every frame from now on.
    void Initialize();
    /// Once the data store is ready: creates the settings that are missing, and starts the music.
    void init();

    // Settings.
    /// In percent.
    float getMasterVolume() const;
    /// An internal change is heard but not stored.
    void setMasterVolume(float percent, bool isInternal = false);
    bool getFxAllowed() const;
    void allowFx(bool allow);
    bool getMusicAllowed() override;
    void allowMusic(bool allow) override;
    bool IsBackgroundMusicMuted() const { return isBackgroundMusicMuted; }
    void SetIsBackgroundMusicMuted(bool muted);

    // Effects, which are silent while the player has switched them off.
    /// The delay, and how far into the clip it begins, are in seconds. Whether it loops is up to the sound catalogue,
    /// and asking for that is an error.
    void play(const std::string& name, double delay, double offset, bool loop, double volume);
    void click() override;
    void playNewNotification();
    void playSoundOnce(const std::string& fxName, double volume = 1) override { playSoundOnce(fxName, volume, 0); }
    void playSoundOnce(const std::string& fxName, double volume, double delay) {
        play(fxName, delay, 0, false, volume);
    }
    /// Restarts an effect and asks for a loop.
    void playSoundLoop(const std::string& sfxName, double volume = 1);
    /// A point bubble of type "t", "e", "d", "r" or "b" sets off or arrives.
    void playSpawnSound(std::string_view type, bool endSound);

    // Stopping and restarting effects, whatever the setting.
    void stopSound(const std::string& name);
    void pauseAllLoopingFx();
    void resumeAllLoopingFx();

    // Music.
    /// Starts the title tune on the title screen and the office music elsewhere, unless that is running already.
    void playJingle() override;
    /// Starts the office playlist, which then runs on by itself.
    void playBackgroundMusic() override;

private:
    void createMissingSettings();
    void limitBusyEffects();
    void applyStoredSettings();
    bool isTooSoonAfterLastBubble();
    void update();
    void changeBackgroundMusic(bool withoutDelay);
    std::string pickNextTrack() const;
    void startBackgroundMusic(const std::string& name, int pauseAfter);

    PresentationServices& services;
    bool isLoaded = false;
    bool isOfficeMusicStarted = false;
    bool isBackgroundMusicMuted = false;
    /// In seconds of real time.
    std::optional<double> timeNextBackgroundMusicSwitch;
    std::optional<double> previousSpawnSound;
    std::optional<std::int64_t> frameOfLastClick;
    std::string lastBackgroundMusic;
    Subscription frames;
};

} // namespace bwk
