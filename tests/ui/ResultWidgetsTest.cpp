#include "support/GameApplication.h"
#include "ui/widgets/counters/OldNumberDisplay.h"
#include "ui/widgets/results/WidgetBadgeNewBest.h"
#include "ui/widgets/results/WidgetGameEndStatOverlay.h"
#include "ui/widgets/results/WidgetGameHistoryStat.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

class ResultWidgetsTest : public testing::Test {
protected:
    template <class Widget>
    Widget& show(const char* layout) {
        return app.scene().canvas().spawn<Widget>(layout);
    }

    GameApplication app;
};

TEST_F(ResultWidgetsTest, TheCounterRollsEachDigitForward) {
    auto& counter = show<OldNumberDisplay>("ui/OldNumberDisplay");
    counter.SetDisplay("123456789");
    EXPECT_EQ(counter.Text(), "1234567");
    counter.SetDisplay(347);
    EXPECT_EQ(counter.Text(), "0000347");

    int flaps = 0;
    const auto speed = [&] { return ++flaps, 0.2f; };
    const RoutineHandle rolling = counter.schedule(counter.LerpTowardsDisplay(352, speed));
    ASSERT_TRUE(app.advanceUntil([&] { return !rolling.isRunning(); }));
    EXPECT_EQ(counter.Text(), "0000352");
    EXPECT_EQ(flaps, 1 + 5);

    counter.schedule(counter.LerpTowardsDisplay(351, speed));
    counter.StopCoroutineLerpTorwards();
    app.advance(2);
    EXPECT_EQ(counter.Text(), "0000353") << "the falling flap lands, and no other follows";
}

TEST_F(ResultWidgetsTest, ABadgeShowsItsRecordOnlyAfterCounting) {
    auto& badge = show<WidgetBadgeNewBest>("ui/results/WidgetBadgeNewBest");
    badge.AnimateCountUp(7, 1, true, [] { return 2.0f; });
    app.advance(0.3);
    EXPECT_EQ(app.textOf(badge.object()), "4");
    app.advance(0.4);
    EXPECT_EQ(app.textOf(badge.object()), "7\nNew record!");
}

TEST_F(ResultWidgetsTest, ABonusCountsUpToItsLastDigitAndNoneIsHidden) {
    auto& overlay = show<WidgetGameEndStatOverlay>("ui/results/WidgetGameEndStatOverlay");
    overlay.AnimateScoreBonus(120'000'001);
    app.advance(0.2);
    EXPECT_EQ(app.textOf("textScoreBonus"), "0");
    app.advance(1);
    EXPECT_EQ(app.textOf("textScoreBonus"), "120,000,001");
    overlay.AnimateScoreBonus(0);
    EXPECT_FALSE(app.isShown("textScoreBonus"));
}

TEST_F(ResultWidgetsTest, OnlySomeFiguresHaveAPicture) {
    auto& figure = show<WidgetGameHistoryStat>("ui/results/WidgetGameHistoryStat");
    const Picture& icon = *figure.object().componentInChildren<Picture>();
    figure.SetType(GameHistoryStatType::Released);
    EXPECT_EQ(icon.source(), "icon_time");
    figure.SetType(GameHistoryStatType::UnitsSold);
    EXPECT_FALSE(icon.isActiveSelf());
}

} // namespace
} // namespace bwk
