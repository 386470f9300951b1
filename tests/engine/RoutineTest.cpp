#include "engine/core/Curve.h"
#include "support/ExpectedError.h"
#include "support/SteppedEngine.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;

class RoutineTest : public testing::Test, public SteppedEngine {
public:
    Routine noteAround(Wait wait, std::string name) {
        notes.push_back(name + " begins");
        co_await wait;
        notes.push_back(name + " ends");
    }
    Routine failLater() {
        co_await nextFrame();
        throw std::runtime_error("out of coffee");
    }
    Routine runInside(Routine inner) {
        co_await inner;
        notes.push_back("outer ends");
    }
    Routine runAfter(RoutineHandle other) {
        co_await other;
        notes.push_back("follower ends");
    }

    std::vector<std::string> notes;
    Scheduler& scheduler = engine.scheduler;
};

TEST_F(RoutineTest, OneFailingListenerOfAFrameDoesNotStarveTheNext) {
    const ExpectedError failure("Exception in an update: out of tea");
    const Subscription first = engine.onUpdate.subscribe([] { throw std::runtime_error("out of tea"); });
    const Subscription second = engine.onUpdate.subscribe([this] { notes.emplace_back("update"); });
    frame();
    EXPECT_THAT(notes, ElementsAre("update"));
}

TEST_F(RoutineTest, FramePhasesRunInOrderAndAWaitNeverEndsInTheFrameItBegan) {
    const Subscription update = engine.onUpdate.subscribe([&] {
        if (engine.frameCount() == 1) {
            scheduler.start(noteAround(waitScaled(0), "wait"));
            scheduler.start(callAfter(endOfFrame(), [&] { notes.push_back("end of frame"); }));
        }
    });
    const Subscription late = engine.onLateUpdate.subscribe([&] { notes.push_back("late"); });
    engine.mainThread.post([&] { notes.push_back("queued"); });
    frames(2);
    EXPECT_THAT(notes, ElementsAre("queued", "wait begins", "late", "end of frame", "wait ends", "late"));
}

TEST_F(RoutineTest, OnlyRealTimeGoesOnWhileTheTimeScaleIsZero) {
    const RoutineHandle scaled = scheduler.start(noteAround(waitScaled(1), "scaled"));
    const RoutineHandle real = scheduler.start(noteAround(waitReal(1), "real"));
    engine.timeScale = 0;
    frames(59);
    EXPECT_TRUE(real.isRunning());
    frame();
    EXPECT_FALSE(real.isRunning());

    engine.timeScale = 2;
    frames(29);
    EXPECT_TRUE(scaled.isRunning());
    frame();
    EXPECT_FALSE(scaled.isRunning());
}

TEST_F(RoutineTest, RoutinesWaitForOneAnother) {
    const RoutineHandle outer = scheduler.start(runInside(noteAround(waitFrames(2), "inner")));
    scheduler.start(runAfter(outer));
    frames(2);
    EXPECT_THAT(notes, ElementsAre("inner begins", "inner ends", "outer ends", "follower ends"));
}

TEST_F(RoutineTest, EndsWithItsTagOrItsOwner) {
    scheduler.start(noteAround(nextFrame(), "tagged"), "fills");
    scheduler.start(noteAround(nextFrame(), "other"), "fades");
    RoutineGroup().start(noteAround(nextFrame(), "owned"));
    scheduler.stop("fills");
    notes.clear();
    frame();
    EXPECT_THAT(notes, ElementsAre("other ends"));
}

TEST_F(RoutineTest, MayDestroyItsOwnOwner) {
    auto owner = std::make_unique<RoutineGroup>();
    const RoutineHandle handle = owner->start(runInside(callAfter(nextFrame(), [&] { owner.reset(); })));
    frames(2);
    EXPECT_FALSE(handle.isRunning());
    EXPECT_TRUE(notes.empty());
}

TEST_F(RoutineTest, AFailureIsLoggedAndEndsOnlyThatRoutine) {
    const ExpectedError expected("out of coffee");
    scheduler.start(runInside(failLater()));
    scheduler.start(noteAround(nextFrame(), "other"));
    frames(2);
    EXPECT_THAT(notes, ElementsAre("other begins", "other ends"));
}

TEST(CurveTest, PassesThroughItsKeysWithoutOvershooting) {
    const Curve curve = Curve::fromPairs({0, 0, 0.1, 0.9, 0.5, 1, 1, 0.5});
    EXPECT_FLOAT_EQ(curve.evaluate(-1), 0);
    EXPECT_FLOAT_EQ(curve.evaluate(0.1f), 0.9f);
    EXPECT_FLOAT_EQ(curve.evaluate(2), 0.5f);
    for (int percent = 0; percent < 100; ++percent)
        EXPECT_LE(curve.evaluate(percent / 100.0f), 1.0001f) << percent;
}

} // namespace
} // namespace bwk
