#include "engine/audio/Audio.h"

#include "engine/audio/Speaker.h"
#include "support/ExpectedError.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>
#include <gtest/gtest.h>

#include <atomic>
#include <cmath>
#include <numeric>
#include <thread>

namespace bwk {
namespace {

/// Hands its sound to the test, as fast as the test likes.
class TestSpeaker : public Speaker {
public:
    TestSpeaker() : TestSpeaker(alcLoopbackOpenDeviceSOFT(nullptr)) {}

    /// The mean strength of what sounds next.
    double listen(double seconds) {
        std::vector<float> samples(static_cast<std::size_t>(seconds * RATE));
        alcRenderSamplesSOFT(device, samples.data(), static_cast<ALCsizei>(samples.size()));
        return std::sqrt(std::inner_product(samples.begin(), samples.end(), samples.begin(), 0.0) / samples.size());
    }

    bool isConnected() const override { return connected; }
    bool connected = true;

private:
    static constexpr int RATE = 44100;
    static constexpr ALCint FORMAT[] = {
        ALC_FORMAT_CHANNELS_SOFT, ALC_MONO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_FREQUENCY, RATE, 0};

    explicit TestSpeaker(ALCdevice* device) : Speaker(device, alcCreateContext(device, FORMAT)), device(device) {}

    ALCdevice* device;
};

auto openAs(TestSpeaker*& speaker) {
    return [&speaker](double) { return std::unique_ptr<Speaker>(speaker = new TestSpeaker); };
}

TEST(Audio, ASoundLastsItsDelayAndItsLengthUnlessItLoops) {
    Audio audio;
    const float length = audio.play("levelUp", {.delay = 2, .offset = 0.5F}).value();
    audio.play("notificationTyping");
    audio.update(2 + length - 0.6);
    EXPECT_EQ(audio.playingCount("levelUp"), 1);
    audio.update(0.2);
    EXPECT_EQ(audio.playingCount("levelUp"), 0);
    EXPECT_EQ(audio.playingCount("notificationTyping"), 1);
    audio.stop("notificationTyping");
    EXPECT_EQ(audio.playingCount("notificationTyping"), 0);
}

TEST(Audio, NoMoreCopiesSoundThanTheLimitAllows) {
    Audio audio;
    ASSERT_TRUE(audio.setInstanceLimit("tack", 3));
    for (int count = 0; count < 5; ++count)
        audio.play("tack");
    EXPECT_EQ(audio.playingCount("tack"), 3);
}

TEST(Audio, MusicThatFadesOutSoundsOnUnderTheNextPiece) {
    Audio audio;
    EXPECT_GT(audio.playMusic("BrindlewickTitle"), 60);
    audio.stopMusic(4);
    audio.playMusic("startup");
    audio.update(3);
    EXPECT_EQ(audio.currentMusic(), "startup");
    EXPECT_EQ(audio.playingCount("BrindlewickTitle"), 1);
    audio.update(1.5);
    EXPECT_EQ(audio.playingCount("BrindlewickTitle"), 0);
}

TEST(Audio, EveryVolumeIsHeard) {
    const auto hear = [](float master, float category, float playback) {
        TestSpeaker* speaker = nullptr;
        Audio audio(openAs(speaker));
        audio.update(0);
        audio.setMasterVolume(master);
        audio.setCategoryVolume("music", category);
        audio.playMusic("startup", {.volume = playback, .offset = 10});
        return speaker->listen(1);
    };
    const double full = hear(1, 1, 1);
    EXPECT_GT(full, 0.01);
    EXPECT_NEAR(hear(0.5F, 1, 1) / full, 0.5, 0.01);
    EXPECT_NEAR(hear(1, 0.5F, 1) / full, 0.5, 0.01);
    EXPECT_NEAR(hear(1, 1, 0.5F) / full, 0.5, 0.01);
    EXPECT_EQ(hear(1, 0, 1), 0);
}

TEST(Audio, WhatIsHeardAllDayStaysUnderTheMusic) {
    const auto hear = [](const std::map<std::string, Playback>& items) {
        TestSpeaker* speaker = nullptr;
        Audio audio(openAs(speaker));
        audio.update(0);
        for (const auto& [id, playback] : items)
            audio.play(id, playback);
        return speaker->listen(0.5);
    };
    const double music = hear({{"startup", {.offset = 10}}});
    const double teamAtWork = hear({{"designSpawn", {.volume = 0.2F}},
                                    {"techSpawn", {.volume = 0.2F}},
                                    {"researchSpawn", {.volume = 0.2F}},
                                    {"designSpawnEnd", {.volume = 0.5F}},
                                    {"techSpawnEnd", {.volume = 0.5F}},
                                    {"researchSpawnEnd", {.volume = 0.5F}}});
    const double weeksEarnings = hear({{"cash", {.volume = 0.2F}}});
    EXPECT_LT(teamAtWork, music * 0.4);
    EXPECT_LT(weeksEarnings, music * 0.2);
}

TEST(Audio, WhatIsPlayingMovesToANewSpeakerWhenItsOwnIsLost) {
    TestSpeaker* speaker = nullptr;
    Audio audio(openAs(speaker));
    const float length = audio.playMusic("startup").value();
    audio.play("levelUp");
    audio.update(length - 1);
    speaker->connected = false;
    audio.update(0);
    EXPECT_TRUE(speaker->connected);
    EXPECT_GT(speaker->listen(0.5), 0);
    EXPECT_EQ(audio.currentMusic(), "startup");
    speaker->listen(1);
    audio.update(0);
    EXPECT_EQ(audio.currentMusic(), std::nullopt);
}

TEST(Audio, ADeviceIsLookedForAgainOnlyIfThereWasOne) {
    std::atomic<int> searches = 0;
    {
        SpeakerFinder finder([&searches] {
            ++searches;
            return nullptr;
        });
        for (int frame = 0; frame < 1'000; ++frame) {
            EXPECT_FALSE(finder.take(60));
            std::this_thread::yield();
        }
    }
    EXPECT_EQ(searches, 1) << "each search writes to the terminal";
    {
        SpeakerFinder finder([&searches] {
            ++searches;
            return std::make_unique<TestSpeaker>();
        });
        while (!finder.take(0))
            std::this_thread::yield();
        finder.take(60);
    }
    EXPECT_EQ(searches, 3);
}

TEST(Audio, AnUnknownItemIsNamed) {
    const ExpectedError error("\"kazoo\"");
    EXPECT_EQ(Audio().play("kazoo"), std::nullopt);
}

} // namespace
} // namespace bwk
