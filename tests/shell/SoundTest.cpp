/*
 * Checks which sounds and tracks are really playing after the game has asked for them, together
 * with the switches for effects and music. Requests go in through the sound service and the
 * results are read from the audio engine beneath it. The game is started and activated for each
 * test, so the title tune is already on.
 */
#include "shell/Sound.h"

#include "ShellFixture.h"
#include "engine/audio/Audio.h"
#include "persistence/DataStore.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

#include <set>

namespace bwk::blank {
namespace {

class Sounds : public ShellFixture {
protected:
    Sounds() { startAndActivate(); }

    Company& foundCompany() {
        services.gameManager.company = std::make_shared<Company>(services);
        services.company().seed = 3;
        // Restarting comes after the seed is set, so the draws that pick the tracks are the same
        // on each run.
        services.company().restartRandom();
        return services.company();
    }

    Sound& sound = services.sound;
    Audio& audio = services.audio;
};

TEST_F(Sounds, AFirstStartPlaysTheTitleTuneWithEverythingOn) {
    EXPECT_EQ(audio.currentMusic(), "BrindlewickTitle");
    EXPECT_EQ(services.dataStore.GetValue("masterVolume"), "100");
    EXPECT_EQ(audio.masterVolume(), 1);
    EXPECT_TRUE(sound.getFxAllowed() && sound.getMusicAllowed());

    services.dataStore.SetValue("masterVolume", "loud");
    // A stored volume that is not a number reads as 100.
    EXPECT_EQ(sound.getMasterVolume(), 100);
}

TEST_F(Sounds, EffectsThatAreSwitchedOffStaySilentButCanBeStopped) {
    sound.playSoundOnce("notificationTyping");
    // Switching effects off refuses new ones but does not silence the one already typing; that
    // takes stopSound.
    sound.allowFx(false);
    sound.click();
    sound.playSpawnSound("d", false);
    EXPECT_EQ(audio.playingCount("clickSound") + audio.playingCount("designSpawn"), 0);
    EXPECT_EQ(audio.playingCount("notificationTyping"), 1);

    sound.stopSound("notificationTyping");
    EXPECT_EQ(audio.playingCount("notificationTyping"), 0);
}

TEST_F(Sounds, AnEffectCanBeginPartWayThrough) {
    const double beyondItsEnd = 60;
    sound.play("levelUp", 0, 0, false, 1);
    sound.play("tack", 0, beyondItsEnd, false, 1);
    app.frame();
    EXPECT_EQ(audio.playingCount("levelUp"), 1);
    EXPECT_EQ(audio.playingCount("tack"), 0);
}

TEST_F(Sounds, BubblesThatComeTooCloselyShareOneSound) {
    services.gameFlags.LIMIT_SPAWN_SOUNDS = true;
    // The bubbles come at 0, 0.02 and 0.04 seconds, and two sounds result: not one for each, nor
    // one for all.
    for (int bubble = 0; bubble < 3; ++bubble) {
        sound.playSpawnSound("e", false);
        app.clock.advance(0.02);
    }
    EXPECT_EQ(audio.playingCount("techSpawn"), 2);
}

TEST_F(Sounds, TwoRecordsBrokenAtOnceShareOneFanfare) {
    sound.playSoundOnce("newRecord");
    sound.playSoundOnce("newRecord");
    EXPECT_EQ(audio.playingCount("newRecord"), 1);
}

TEST_F(Sounds, TheGaragePlaysItsFourTracksAndNeverOneTwiceRunning) {
    foundCompany();
    sound.playBackgroundMusic();
    std::set<std::string> heard;
    std::string previous;
    for (int turn = 0; turn < 30; ++turn) {
        const std::string track = audio.currentMusic().value_or("silence");
        // The exchange hands back the track of the last turn while storing this one. A silent turn
        // would show up as an extra entry in the set.
        EXPECT_NE(track, std::exchange(previous, track));
        heard.insert(track);
        // Jumps far enough for the current track to have ended, so the next frame has to choose
        // another.
        app.clock.advance(1000);
        app.frame();
    }
    EXPECT_THAT(heard,
                testing::ElementsAre("doing-my-best", "miss-management", "new-adventure", "the-winning-strategy"));
}

TEST_F(Sounds, MutedMusicDrawsNothingAndStartsAsSoonAsItIsSwitchedOn) {
    const Company& company = foundCompany();
    const int drawsBefore = company.randomCalled;
    sound.allowMusic(false);
    sound.playBackgroundMusic();
    app.advance(1);
    EXPECT_EQ(audio.categoryVolume(Sound::CATEGORY_MUSIC), 0);
    // Choosing a track uses the company's own random numbers. A draw made while muted would shift
    // those that come after it, so the choice waits until music is allowed and then takes exactly
    // one.
    EXPECT_EQ(company.randomCalled, drawsBefore);

    sound.allowMusic(true);
    app.frames(5);
    EXPECT_EQ(audio.playingCount("BrindlewickTitle"), 0);
    EXPECT_EQ(company.randomCalled, drawsBefore + 1);
    EXPECT_NE(audio.currentMusic().value_or("BrindlewickTitle"), "BrindlewickTitle");
    EXPECT_EQ(audio.categoryVolume(Sound::CATEGORY_MUSIC), Sound::INITIAL_MUSIC_VOLUME);
}

} // namespace
} // namespace bwk::blank
