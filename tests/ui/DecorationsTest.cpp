#include "engine/canvas/widgets/Animator.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"
#include "support/TestApplication.h"
#include "ui/spare/AutoRatioAdaptor.h"
#include "ui/spare/Bars.h"
#include "ui/spare/EffectTrigger.h"
#include "ui/spare/Leaderboard.h"
#include "ui/spare/Lifetimes.h"
#include "ui/spare/ParticleEffectPullToPosition.h"
#include "ui/spare/WidgetFadingInfoMessage.h"
#include "ui/widgets/FadeCanvasGroupAlpha.h"

#include <gtest/gtest.h>

namespace bwk {

namespace {

class DecorationsTest : public testing::Test {
protected:
    TestApplication app;
    SceneObject& root = app.show(TestApplication::testLayout("Decorations"));
    SceneObject& stage = root.find("stage");
    Template spark = root.findTemplate("spark");
};

TEST_F(DecorationsTest, ACueSpawnsACopyOfAnEffectForItsLifetime) {
    auto& effect = stage.spawn<EffectTrigger>(spark, EffectTrigger::Settings{.timeActive = 2});
    SceneObject& animated = root.find("animated");
    const auto& table = animated.add<EffectTriggerAnimatorConfig>(std::vector<EffectConfig>{{"land", effect}});
    EXPECT_EQ(table.GetEffectFromList(0), &effect);
    EXPECT_EQ(table.GetEffectFromAnimationEvent("land"), &effect);
    animated.component<Animator>()->play("jump");
    EXPECT_FALSE(app.isShown("sparkle"));
    app.advance(1);
    EXPECT_EQ(app.find("sparkle").parent(), &animated);
    EXPECT_FALSE(effect.isActiveSelf());
    app.screenshot("decorations");
    app.advance(2);
    EXPECT_FALSE(app.isShown("sparkle"));
}

TEST_F(DecorationsTest, AMissingEffectIsReportedOnceWhenFiredAndAlwaysWhenLookedUp) {
    EffectTrigger::printEffectNullErrorOnce = true;
    const auto& table = root.find("animated").add<EffectTriggerAnimatorConfig>(std::vector<EffectConfig>{{"land", {}}});
    const ExpectedError noEffect("index '0' in effect config");
    const ExpectedError noEntry("Index out of range. Index: 1");
    const ExpectedError noTrigger("effectTrigger == null");
    const ExpectedError noTarget("spawnTarget == null");
    const LogCapture log;
    EXPECT_EQ(table.GetEffectFromList(0), nullptr);
    EXPECT_EQ(table.GetEffectFromList(1), nullptr);
    EffectTrigger::TriggerManual(nullptr, Vec2{});
    EffectTrigger::TriggerManual(nullptr, &stage);
    EffectTrigger::TriggerManual(nullptr, nullptr);
    EXPECT_EQ(log.lines.size(), 4u);
}

TEST_F(DecorationsTest, AHookPassesAnimationEventsUp) {
    struct Receiver : AnimationEventReceiver {
        void OnAnimationEvent(const Parameter& param) override { heard.push_back(param); }
        std::vector<Parameter> heard;
    };
    const auto& above = root.add<Receiver>();
    const auto& beside = stage.add<Receiver>();
    SceneObject& animated = root.find("animated");
    animated.add<AnimationEventHook>().OnAnimationEventASD(7);
    animated.component<Animator>()->play("jump");
    app.advance(1);
    EXPECT_EQ(above.heard, (std::vector<AnimationEventReceiver::Parameter>{7, "land"}));
    EXPECT_TRUE(beside.heard.empty());
}

TEST_F(DecorationsTest, AShortLivedObjectEndsWhenHiddenAndLeavesItsSuccessor) {
    SceneObject& doomed = stage.createChild("doomed");
    doomed.setPosition({30, 40});
    doomed.add<DestroyInSecondsQuillmoor>(10.0f);
    doomed.add<SpawnSceneObjectOnDestroy>(spark);
    doomed.setActive(false);
    app.frames(2);
    EXPECT_FALSE(stage.tryFind("doomed"));
    EXPECT_EQ(app.find("sparkle").position(), (Vec2{30, 40}));
}

TEST_F(DecorationsTest, ParticlesReportTheirArrivalOnce) {
    stage.instantiate(spark);
    stage.instantiate(spark).setPosition({50, 0});
    auto& pull = stage.add<ParticleEffectPullToPosition>();
    pull.TargetPosition = {200, 200};
    int arrivals = 0;
    pull.listen(pull.OnParticlesReachedTarget, [&] { ++arrivals; });
    app.advance(0.9);
    EXPECT_EQ(arrivals, 0);
    app.advance(3);
    EXPECT_EQ(arrivals, 1);
}

TEST_F(DecorationsTest, FadesRunWhileTimeStandsStill) {
    Engine::current().timeScale = 0;
    stage.add<FadeCanvasGroupAlpha>().StartFade();
    root.spawn<WidgetFadingInfoMessage>(spark).SetText("Saved");
    app.advance(1.1);
    EXPECT_EQ(stage.opacity(), 0);
    EXPECT_LT(app.findText("Saved").offset().y, -25);
    app.advance(1);
    EXPECT_FALSE(app.isShown("sparkle"));
}

TEST_F(DecorationsTest, AnAdaptorEvensOutItsAncestorsScales) {
    stage.setScale({2, 1});
    SceneObject& middle = stage.createChild("middle");
    middle.setScale({1, 3});
    const auto& adaptor = middle.spawn<LayerCameraAutoRatioAdaptor>(spark);
    app.frames(2);
    EXPECT_FLOAT_EQ(adaptor.object().scale().y, 2.0f / 3);
}

TEST_F(DecorationsTest, BarsNeverReadEmptyOrOverfullByMistake) {
    auto& life = root.find("bar").add<WidgetLifeBar>();
    for (const auto& [share, text] : {std::pair{0.004f, "1%"}, {0.0f, "0%"}, {0.756f, "75%"}}) {
        life.SetLife(share, "%");
        EXPECT_EQ(app.textOf("bar"), text);
    }
    root.find("bar").add<WidgetValueBar>().SetValue(12, 10);
    EXPECT_EQ(app.textOf("bar"), "10");
}

TEST_F(DecorationsTest, ALeaderboardListsItsFirstEntries) {
    struct Board : AbstractWidgetLeaderboard {
        void OnClear() override {}
    };
    auto& board = root.add<Board>();
    board.Entries = {LeaderboardEntry::FromIntScore(0, "Ada", 1'234'567, true), {-1, "Ben", "7"}, {2, "Cy", "3"}};
    board.EntriesCountMax = 2;
    board.GenerateUI();
    EXPECT_EQ(app.textOf("entries"), "1\nAda\n1,234,567\n-\nBen\n7");
    board.Clear();
    EXPECT_EQ(app.textOf("entries"), "");
}

} // namespace

} // namespace bwk
