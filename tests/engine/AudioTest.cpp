#include "engine/audio/Audio.h"

#include "support/ExpectedError.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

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

TEST(Audio, AnUnknownItemIsNamed) {
    const ExpectedError error("\"kazoo\"");
    EXPECT_EQ(Audio().play("kazoo"), std::nullopt);
}

} // namespace
} // namespace bwk
