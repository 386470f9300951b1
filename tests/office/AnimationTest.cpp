#include "config/GameConfig.h"
#include "engine/world/SpriteAtlas.h"
#include "foundation/json/Json.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "office/model/animation/BitmapAnimationFactory.h"
#include "office/model/animation/CompositeBitmapAnimation.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;

/// Ten frames a second.
const BitmapAnimationData POSE{
    "pose", "atlas", "pose", 8, {{"start", {0, 1}}, {"loop", {2, 5}}, {"end", {7, 6}}, {"all", {3}}}, 10};

class AnimationTest : public testing::Test {
protected:
    AnimationTest() {
        player.onAnimationEnded = [this] { ++ends; };
        player.Tick(now);
    }

    std::vector<int> framesShown(int ticks, double milliseconds = 100) {
        std::vector<int> frames;
        while (std::ssize(frames) < ticks) {
            player.Tick(now += milliseconds);
            frames.push_back(player.currentFrame());
        }
        return frames;
    }

    CompositeBitmapAnimation player{{&POSE}};
    double now = 0;
    int ends = 0;
};

TEST_F(AnimationTest, DropsWhatIsLeftOfAFrameAndDoublesOnFire) {
    player.gotoAndPlay("loop");
    EXPECT_THAT(framesShown(6, 60), ElementsAre(2, 3, 3, 4, 4, 5));
    player.onFire = true;
    EXPECT_THAT(framesShown(1, 150), ElementsAre(4));
    EXPECT_EQ(ends, 0) << "without a storyboard nobody is told";

    player.paused = true;
    framesShown(1, 5'000);
    player.paused = player.onFire = false;
    EXPECT_THAT(framesShown(1), ElementsAre(5)) << "a pause is not caught up on";
}

TEST_F(AnimationTest, AStoryboardReportsEveryLoopAndItsStopOnce) {
    player.playStoryBoard({"start", "loop"});
    EXPECT_THAT(framesShown(10), ElementsAre(1, 2, 3, 4, 5, 2, 3, 4, 5, 2));
    EXPECT_EQ(ends, 2);

    player.playStoryBoard({"end", "#stop"});
    EXPECT_THAT(framesShown(2, 500), ElementsAre(6, 6));
    EXPECT_EQ(ends, 3);
    EXPECT_TRUE(player.paused);
}

TEST_F(AnimationTest, LayersCannotStrandAPoseThatRestartsInALongFrame) {
    player.addAnimation({&POSE});
    player.onAnimationEnded = [this] {
        if (++ends == 1)
            player.playStoryBoard({"start", "loop"});
    };
    player.playStoryBoard({"end", "#stop"});
    framesShown(2, 500);
    EXPECT_EQ(player.currentAnimation(), "loop");
    EXPECT_EQ(ends, 2);
}

TEST_F(AnimationTest, GoesOnReportingAfterASaveAndTurnsASavedStopIntoTheLoop) {
    const auto saveAndLoad = [this] {
        player.loadState(Json::read<BitmapAnimationSaveState>(Json::write(player.saveState())));
    };
    player.playStoryBoard({"loop"});
    framesShown(5);
    saveAndLoad();
    EXPECT_THAT(framesShown(3), ElementsAre(4, 5, 2));
    EXPECT_EQ(ends, 2);

    player.playStoryBoard({"end", "#stop"});
    saveAndLoad();
    EXPECT_THAT(framesShown(3), ElementsAre(6, 2, 3));
}

TEST(StaffSheets, AreStackedByLookAndFacing) {
    HeadlessGame game;
    game.company().currentLevel = 2;
    const auto sheetsOf = [&game](int slot, int head, int body, StaffPose pose) {
        Character person(game.services);
        person.slot = slot;
        person.flags.head = head;
        person.flags.body = body;
        const auto figure =
            BitmapAnimationFactory::createAnimation(game.office.sheets, game.services.gameConfig, pose, person);
        std::vector<std::string> names;
        for (const AnimationLayer& layer : figure->layers())
            names.push_back(layer.data->fieldName + " " + std::to_string(layer.sortingOrder));
        return names;
    };
    EXPECT_THAT(sheetsOf(1, 5, 0, StaffPose::Typing),
                ElementsAre("typingBackC1_chair 4000", "typingBackC1_pants 4000", "typingBackC5_hand 4000",
                            "typingBackC1_body 4000", "typingBackC5_head 4000"));
    EXPECT_THAT(sheetsOf(2, 11, 9, StaffPose::Thinking),
                ElementsAre("thinkingFrontC1_chair 0", "thinkingFrontC9_pants 0", "thinkingFrontC10_hand 2000",
                            "thinkingFrontC9_body 2000", "thinkingFrontC11_head 2000"));
}

/// A missing range or a rate of 0 would stop someone's work for good.
TEST(ShippedAnimations, HaveEverySpriteAndWhatWorkDependsOn) {
    const AnimationSpriteSheets sheets;
    ASSERT_EQ(sheets.GetAll().size(), 306u);
    std::map<std::string, SpriteAtlas> atlases;
    for (const BitmapAnimationData& record : sheets.GetAll()) {
        SCOPED_TRACE(record.fieldName);
        EXPECT_GT(record.targetFPS, 0);
        const SpriteAtlas& atlas = atlases.try_emplace(record.baseImage, record.baseImage).first->second;
        for (int frame = 0; frame < record.count; ++frame)
            EXPECT_TRUE(atlas.contains(record.clip + "_" + std::to_string(frame)));

        const std::size_t look = record.fieldName.find("C");
        if (look == std::string::npos || !std::isdigit(record.fieldName[look + 1]))
            continue;
        const BitmapAnimationData& chair = sheets.Item(record.fieldName.substr(0, look) + "C1_chair");
        EXPECT_EQ(record.animations, chair.animations);
        EXPECT_EQ(record.count, chair.count);
        const SpriteSheet sheet(record);
        for (const char* name : {"start", "loop", "end"})
            EXPECT_TRUE(sheet.getAnimation(name) && sheet.getAnimation(name)->loops()) << name;
    }
}

} // namespace
} // namespace bwk
