/*
 * Drives chains of timed steps by hand through Tick and compares what has moved or been called.
 * The fixture is itself the scenery that the tweens ask for the office's x, so changing officeX
 * moves the office under them. Each test ends with no active tween left.
 */
#include "office/model/OfficeScenery.h"
#include "office/model/tweens/Tweens.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

class TweenTest : public testing::Test, public OfficeScenery {
protected:
    double canvasXOfOffice() const override { return officeX; }

    double officeX = 500;
    Tweens tweens{*this};
    std::shared_ptr<DisplayObject> dot = std::make_shared<DisplayObject>(DisplayObject{.x = 100, .y = 50});
};

TEST_F(TweenTest, StaysOverItsSpotWhileRisingAndThenFliesFromThere) {
    tweens.start(dot).to({.y = 150}, 100).call(&Tween::OnSpawnPhaseFinished).to({.x = 240}, 100);
    officeX += 40;
    tweens.Tick(50);
    EXPECT_EQ(dot->x, 140);
    EXPECT_EQ(dot->y, 100);

    tweens.Tick(50);
    officeX += 300;
    // The office's 300 no longer counts once OnSpawnPhaseFinished has been called: halfway from
    // 140 to 240 is 190.
    tweens.Tick(50);
    EXPECT_EQ(dot->x, 190);
    EXPECT_EQ(dot->y, 150);

    tweens.Tick(50);
    EXPECT_EQ(dot->x, 190) << "the last tick leaves the values as they were";
    EXPECT_FALSE(tweens.hasActiveTweens());
}

TEST_F(TweenTest, CallsComeOnceAndOnTimeWhateverTheyDoToOtherTweens) {
    std::string calls;
    tweens.start().wait(700).call([&](Tween&) { calls += "late "; });
    tweens.start().wait(0).call([&](Tween&) { calls += "first "; }).wait(200).to({}, 500).call([&](Tween&) {
        calls += "end ";
        tweens.start().wait(1).call([&](Tween&) { tweens.Clear(); });
    });
    tweens.Tick(0);
    tweens.Tick(699);
    EXPECT_EQ(calls, "first ");

    tweens.start().wait(2).call([&](Tween&) { calls += "dropped "; });
    tweens.Tick(1);
    // Covers both waits at once, 1 and 2, yet the clearing tween still drops the other one.
    tweens.Tick(5'000);
    EXPECT_EQ(calls, "first end late ");
    EXPECT_FALSE(tweens.hasActiveTweens());
}

} // namespace
} // namespace bwk
