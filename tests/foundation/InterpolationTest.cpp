/*
 * Steps interpolation routines frame by frame and compares the exact values they report and how
 * often they finish. Starting a routine runs it at once up to its first wait, so some results are
 * there before the next frame. The fixture collects them through two callbacks shared by the
 * tests.
 */
#include "foundation/scene/IEnumeratorExtensions.h"
#include "support/SteppedEngine.h"

#include <gmock/gmock.h>

#include <limits>

namespace bwk {
namespace {

using IEnumeratorExtensions::LerpScaleable;
using testing::ElementsAre;

struct InterpolationTest : testing::Test, SteppedEngine {
    InterpolationTest() {
        // A quarter is exact in binary, so one second is exactly four steps and values can be
        // compared without tolerance. The frame run here gives routines a frame time to work with
        // from their start.
        frameSeconds = 0.25;
        frame();
    }

    RoutineHandle start(Routine routine) { return engine.scheduler.start(std::move(routine)); }

    std::vector<float> reports;
    int finishes = 0;
    LerpUpdate report = [this](float value) { reports.push_back(value); };
    LerpFinish finish = [this] { ++finishes; };
};

TEST_F(InterpolationTest, ReportsTheStartTwiceAndTheEndOnce) {
    start(BWKExtensions::FromToLerpCoroutineGameTime(10, 18, 1, 0, report, finish));
    frames(10);
    // The range of 8 over one second moves by 2 a frame, after the start value has been reported
    // twice.
    EXPECT_THAT(reports, ElementsAre(10, 10, 12, 14, 16, 18));
    EXPECT_EQ(finishes, 1);
}

TEST_F(InterpolationTest, OnlyRealTimeGoesOnInTheBackground) {
    engine.timeScale = 0;
    const auto scaled = start(GUITools::FromToLerpCoroutineGameTime(0, 1, 1, 0, [](float) {}));
    start(GUITools::FromToLerpCoroutineRealTime(0, 2, 0.5f, 0.5f, report, finish));
    frames(10);
    EXPECT_TRUE(scaled.isRunning());
    EXPECT_THAT(reports, ElementsAre(0, 0, 1, 2));
}

TEST_F(InterpolationTest, AStoppedRoutineDoesNotFinish) {
    const auto routine = start(BWKExtensions::FromToLerpCoroutineGameTime(0, 4, 1, 0, report, finish));
    frames(2);
    routine.stop();
    frames(10);
    EXPECT_EQ(reports.back(), 1);
    EXPECT_EQ(finishes, 0);
}

TEST_F(InterpolationTest, WithoutAClockItOnlyFinishes) {
    start(BWKExtensions::FromToLerpCoroutineCustomTime({}, 0, 1, 1, 0, report, finish));
    EXPECT_TRUE(reports.empty());
    EXPECT_EQ(finishes, 1);
}

TEST_F(InterpolationTest, AScalableOneFinishesAFrameAfterItsLastReport) {
    start(LerpScaleable(0, 8, 1, report, [] { return 2.0f; }, finish));
    frame();
    // Double speed covers half the second in each frame. The first 4 is reported on starting, the
    // 8 in the frame after.
    EXPECT_THAT(reports, ElementsAre(4, 8));
    EXPECT_EQ(finishes, 0);
    frame();
    EXPECT_EQ(finishes, 1);
}

TEST_F(InterpolationTest, SkippingEndsItEvenWhileNoTimePasses) {
    engine.timeScale = 0;
    frame();
    // Infinite speed times a frame time of zero would be NaN, which never compares as finished, so
    // this case needs its own handling. The routine below reaches the same path through a duration
    // of zero and has no speed function.
    start(LerpScaleable(0, 8, 1, report, [] { return std::numeric_limits<float>::infinity(); }, finish));
    start(LerpScaleable(0, 5, 0, report, {}, finish));
    frame();
    EXPECT_THAT(reports, ElementsAre(8, 5));
    EXPECT_EQ(finishes, 2);
}

TEST_F(InterpolationTest, AFollowerStopsOnItsTarget) {
    float value = 0;
    // At 4 a second the value moves by 1 a frame, so 9.5 is no whole number of steps and the last
    // one has to be cut to 0.5.
    start(GUITools::InterpolateToForeverCoroutineRealTime([&] { return value; }, [] { return 9.5f; }, 4, 1,
                                                          [&](float next) { value = next; }));
    frames(3);
    EXPECT_EQ(value, 4);
    frames(20);
    EXPECT_EQ(value, 9.5f);
}

} // namespace
} // namespace bwk
