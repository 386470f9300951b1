#include "shell/Sound.h"

#include "engine/audio/Audio.h"
#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "engine/system/UnreplayedRandom.h"
#include "foundation/Logger.h"
#include "foundation/helpers/RandomPicks.h"
#include "persistence/DataStore.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Sound"};

// The settings in the data store.
constexpr char MASTER_VOLUME_STR[] = "masterVolume";
constexpr char MUTED_STR[] = "muted";
constexpr char ALLOW_BACKGROUND_MUSIC_STR[] = "allowBackgroundMusic";
constexpr char FX_ALLOWED_STR[] = "fxAllowed";
constexpr int FULL_VOLUME = 100;

constexpr double INTERFACE_VOLUME = 0.5;
constexpr const char* LOOPING_EFFECTS[] = {"notificationTyping", "pointCount"};

/// How many copies of an effect may sound at once, and how many on a device that has to spare itself.
struct InstanceLimit {
    const char* item;
    int usual;
    int reduced;
};

constexpr InstanceLimit INSTANCE_LIMITS[] = {
    {"designSpawn", 4, 2},  {"researchSpawn", 4, 2},  {"techSpawn", 4, 2},
    {"bugSpawn", 4, 2},     {"designSpawnEnd", 4, 2}, {"researchSpawnEnd", 4, 2},
    {"techSpawnEnd", 4, 2}, {"bugSpawnEnd", 4, 2},    {"levelUp", 3, 1},
    {"tack", 3, 2},         {"bugDecrease", 8, 1},    {"trainingProgress", 6, 1},
    {"flipflap", 20, 4},    {"reviewTack", 15, 3},    {"boost", 7, 1},
    {"newRecord", 1, 1},
};

struct Effect {
    const char* item;
    double volume;
};

struct BubbleSounds {
    std::string_view type;
    Effect atSpawn;
    Effect atEnd;
};

constexpr BubbleSounds BUBBLE_SOUNDS[] = {
    {"t", {"techSpawn", 0.2}, {"techSpawnEnd", 0.5}},     {"e", {"techSpawn", 0.2}, {"techSpawnEnd", 0.5}},
    {"d", {"designSpawn", 0.2}, {"designSpawnEnd", 0.5}}, {"r", {"researchSpawn", 0.2}, {"researchSpawnEnd", 0.5}},
    {"b", {"bugSpawn", 0.6}, {"bugSpawnEnd", 0.12}},
};
constexpr double SECONDS_BETWEEN_BUBBLE_SOUNDS = 0.030;

/// Every move to a better office adds a track to the playlist.
struct Track {
    const char* item;
    int fromLevel;
};

constexpr Track PLAYLIST[] = {
    {"doing-my-best", 1},      {"miss-management", 1}, {"new-adventure", 1},        {"the-winning-strategy", 1},
    {"getting-to-success", 2}, {"startup", 3},         {"fly-like-a-butterfly", 4},
};
constexpr char TITLE_TRACK[] = "BrindlewickTitle";
constexpr float MUSIC_FADE_SECONDS = 4;
constexpr int LONGEST_PAUSE_SECONDS = 8;
constexpr float SECONDS_AFTER_FAILED_TRACK = 10;

} // namespace

void Sound::Initialize() {
    frames = Engine::current().onUpdate.subscribe([this] { update(); });
}

void Sound::init() {
    createMissingSettings();
    limitBusyEffects();
    playJingle();
}

void Sound::createMissingSettings() {
    const auto ensure = [&store = services.dataStore](const char* key, auto value) {
        if (!store.GetValue(key).empty())
            return;
        // The store keeps the value for this run even when the disk refuses it, and the game must still start.
        guarded(key, [&] { store.setValue(key, value); });
    };
    ensure(MASTER_VOLUME_STR, FULL_VOLUME);
    ensure(MUTED_STR, false);
    ensure(ALLOW_BACKGROUND_MUSIC_STR, true);
    ensure(FX_ALLOWED_STR, true);
}

void Sound::limitBusyEffects() {
    for (const auto& [item, usual, reduced] : INSTANCE_LIMITS) {
        if (!services.audio.setInstanceLimit(item, services.gameFlags.LIMIT_SOUND_INSTANCE ? reduced : usual))
            logger.ErrorServices(fmt::format("Failed to find audio item with id {}", item));
    }
}

float Sound::getMasterVolume() const {
    return services.dataStore.getValueAsFloat(MASTER_VOLUME_STR, FULL_VOLUME);
}

void Sound::setMasterVolume(float percent, bool isInternal) {
    services.audio.setMasterVolume(percent / FULL_VOLUME);
    if (!isInternal)
        services.dataStore.setValue(MASTER_VOLUME_STR, percent);
}

bool Sound::getFxAllowed() const {
    return services.dataStore.getValueAsBool(FX_ALLOWED_STR);
}

void Sound::allowFx(bool allow) {
    services.dataStore.setValue(FX_ALLOWED_STR, allow);
}

bool Sound::getMusicAllowed() {
    return services.dataStore.getValueAsBool(ALLOW_BACKGROUND_MUSIC_STR);
}

void Sound::allowMusic(bool allow) {
    SetIsBackgroundMusicMuted(!allow);
    services.dataStore.setValue(ALLOW_BACKGROUND_MUSIC_STR, allow);
}

void Sound::SetIsBackgroundMusicMuted(bool muted) {
    isBackgroundMusicMuted = muted;
    services.audio.setCategoryVolume(CATEGORY_MUSIC, muted ? 0 : INITIAL_MUSIC_VOLUME);
}

void Sound::click() {
    // A button and the screen behind it may both ask for the click of one tap.
    const std::int64_t frame = Engine::current().frameCount();
    if (std::exchange(frameOfLastClick, frame) != frame)
        playSoundOnce("clickSound", INTERFACE_VOLUME);
}

void Sound::playNewNotification() {
    playSoundOnce("newNotification", INTERFACE_VOLUME);
}

void Sound::play(const std::string& name, double delay, double offset, bool loop, double volume) {
    if (!getFxAllowed())
        return;
    services.audio.play(name, {.volume = static_cast<float>(volume),
                               .delay = static_cast<float>(delay),
                               .offset = static_cast<float>(offset)});
    if (loop)
        logger.ErrorDefault(
            "The loop flag is currently not supported. The sound will play the way it is defined in the database.");
}

void Sound::playSoundLoop(const std::string& sfxName, double volume) {
    if (!getFxAllowed())
        return;
    stopSound(sfxName);
    play(sfxName, 0, 0, true, volume);
}

void Sound::playSpawnSound(std::string_view type, bool endSound) {
    const GameFlags& flags = services.gameFlags;
    if (flags.LIMIT_SPAWN_SOUNDS && isTooSoonAfterLastBubble())
        return;
    const bool isWanted = endSound ? flags.BUBBLE_SOUND_AT_END_OF_ANIMATION : flags.BUBBLE_SOUND_AT_SPAWN_TIME;
    const auto* sounds = std::ranges::find(BUBBLE_SOUNDS, type, &BubbleSounds::type);
    if (!isWanted || sounds == std::end(BUBBLE_SOUNDS))
        return;
    const Effect& effect = endSound ? sounds->atEnd : sounds->atSpawn;
    playSoundOnce(effect.item, effect.volume);
}

bool Sound::isTooSoonAfterLastBubble() {
    const double now = Engine::current().realTime();
    if (previousSpawnSound && now - *previousSpawnSound < SECONDS_BETWEEN_BUBBLE_SOUNDS)
        return true;
    previousSpawnSound = now;
    return false;
}

void Sound::stopSound(const std::string& name) {
    services.audio.stop(name);
}

void Sound::pauseAllLoopingFx() {
    for (const char* item : LOOPING_EFFECTS)
        stopSound(item);
}

void Sound::resumeAllLoopingFx() {
    for (const char* item : LOOPING_EFFECTS)
        services.audio.play(item);
}

void Sound::playJingle() {
    isLoaded = true;
    const bool isOnTitleScreen = services.gameController.IsSplashScreenVisible();
    services.gameController.LogEventsConsole(
        fmt::format("_backgroundMusicIsPlaying: {}, getMasterVolume(): {}, IsSplashScreenVisible: {}",
                    isOfficeMusicStarted, getMasterVolume(), isOnTitleScreen));
    if (isOfficeMusicStarted)
        return;
    if (!isOnTitleScreen) {
        playBackgroundMusic();
        return;
    }
    applyStoredSettings();
    services.audio.playMusic(TITLE_TRACK);
}

void Sound::playBackgroundMusic() {
    if (!isLoaded)
        return;
    applyStoredSettings();
    if (std::exchange(isOfficeMusicStarted, true))
        return;
    if (!isBackgroundMusicMuted)
        return changeBackgroundMusic(true);
    // Nobody hears the title tune end, and it must not be there when the music is switched on.
    services.audio.stopMusic();
    timeNextBackgroundMusicSwitch = Engine::current().realTime();
}

void Sound::applyStoredSettings() {
    setMasterVolume(getMasterVolume(), true);
    if (!getMusicAllowed())
        SetIsBackgroundMusicMuted(true);
}

void Sound::update() {
    const Engine& engine = Engine::current();
    services.audio.update(engine.realDeltaTime());
    // Picking a track draws from the company's generator, so nothing is picked that would not be heard.
    if (!isBackgroundMusicMuted && timeNextBackgroundMusicSwitch && engine.realTime() >= *timeNextBackgroundMusicSwitch)
        changeBackgroundMusic(false);
}

void Sound::changeBackgroundMusic(bool withoutDelay) {
    lastBackgroundMusic = pickNextTrack();
    startBackgroundMusic(lastBackgroundMusic, withoutDelay ? 0 : UnreplayedRandom::range(0, LONGEST_PAUSE_SECONDS + 1));
}

std::string Sound::pickNextTrack() const {
    const auto& company = services.gameManager.company;
    const int level = company ? std::max(company->currentLevel, 1) : 1;
    std::vector<std::string> pool;
    for (const Track& track : PLAYLIST) {
        if (track.fromLevel <= level)
            pool.emplace_back(track.item);
    }
    std::string track;
    do
        track = BWKExtensions::pickRandom(pool, company);
    while (track == lastBackgroundMusic);
    return track;
}

void Sound::startBackgroundMusic(const std::string& name, int pauseAfter) {
    services.audio.stopMusic(MUSIC_FADE_SECONDS);
    const std::optional<float> length = services.audio.playMusic(name);
    if (!length)
        logger.ErrorDefault("Failed to get audioObject for clip " + name);
    timeNextBackgroundMusicSwitch =
        Engine::current().realTime() + length.value_or(SECONDS_AFTER_FAILED_TRACK) + pauseAfter;
    services.gameController.LogEventsConsole(name);
}

} // namespace bwk
