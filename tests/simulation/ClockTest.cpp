/*
 * Pins down how simulated time follows real time in the headless game: what a frame is worth, when
 * time stands still and what falls due as weeks go by. The tests move time with frame() or
 * advanceWeeks(), or hand a delta straight to the manager's tick(). Listeners and subscriptions
 * record what came through, and the assertions compare those records with exact amounts in
 * milliseconds or weeks.
 */
#include "events/Notification.h"
#include "persistence/DataStore.h"
#include "simulation/General.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;

struct Stopwatch : ITickListener {
    explicit Stopwatch(bool countsGameTime) : countsGameTime(countsGameTime) {}
    bool isGameTime() const override { return countsGameTime; }
    void tick(double delta) override { ticks.push_back(delta); }

    bool countsGameTime;
    std::vector<double> ticks;
};

TEST(Clock, AWeekLastsFourSecondsAndAStallHalfOfOne) {
    HeadlessGame game;
    game.advanceWeeks(1);
    EXPECT_EQ(game.manager.gameTime, 4000);
    EXPECT_EQ(game.manager.DateNow(), (Date{1, 1, 2}));

    // The clock jumps 60 seconds before a single frame, yet game time grows by just 500 ms.
    game.engine.clock.advance(60);
    game.frame();
    EXPECT_EQ(game.manager.gameTime, 4500);
}

TEST(Clock, APauseStopsGameTimeButNotRealTime) {
    HeadlessGame game;
    Stopwatch inGame(true);
    Stopwatch real(false);
    game.manager.AddTickListener(inGame);
    game.manager.AddTickListener(real);
    // Adding the same listener again must not tick it twice: real gets one entry of 50 per frame.
    game.manager.AddTickListener(real);

    game.frame();
    game.manager.playerPause = true;
    game.frame();

    EXPECT_THAT(inGame.ticks, ElementsAre(50));
    EXPECT_THAT(real.ticks, ElementsAre(50, 50));
    EXPECT_EQ(game.company().timePlayed, 100);
}

TEST(Clock, TimeStandsStillBehindWhateverIsOpenUntilItIsClosed) {
    HeadlessGame game;
    int resumes = 0;
    const Subscription counting = game.manager.OnResume.subscribe([&] { ++resumes; });

    game.frame();
    game.ui.fadeInTransitionOverlay({});
    game.advanceWeeks(1);
    game.ui.fadeOutTransitionOverlay({});
    // The frame that finds the overlay gone resumes the game but adds no time; the next one counts
    // again, from 50 to 100.
    game.frame();
    EXPECT_EQ(game.manager.gameTime, 50) << "the overlay was up until this frame";
    EXPECT_EQ(resumes, 1);
    game.frame();
    EXPECT_EQ(game.manager.gameTime, 100);

    // Opened at the end of a frame, the overlay leaves that frame's 50 ms counted (100 to 150) and
    // costs the one after it.
    game.services.controller.invokeAtEndOfFrame([&] { game.ui.fadeInTransitionOverlay({}); });
    game.frame();
    game.ui.fadeOutTransitionOverlay({});
    game.frame();
    EXPECT_EQ(game.manager.gameTime, 150) << "it was up for a single frame";
}

TEST(Clock, FrameSkippingHalvesTheTicksAndLosesNoTime) {
    HeadlessGame game;
    game.services.dataStore.settings.animationMode = "performance";
    Stopwatch watch(true);
    game.manager.AddTickListener(watch);
    for (int frame = 0; frame < 6; ++frame)
        game.frame();
    // Six frames of 50 ms arrive as three ticks. The first may be shorter than 100.
    EXPECT_THAT(watch.ticks, ElementsAre(testing::Le(100), 100, 100));
}

TEST(Clock, EveryWeekThatATickCrossesIsStepped) {
    HeadlessGame game;
    std::vector<std::string> dates;
    const Subscription watching =
        game.services.general.OnTimeUpdated.subscribe([&](const Date& date) { dates.push_back(date.ToString()); });
    game.manager.tick(11'980);
    // The first tick stops at 11,980, past 4,000 and 8,000. This one ends at 16,020 and crosses
    // both 12,000 and 16,000, so each week needs its own update.
    game.manager.tick(4'040);
    EXPECT_THAT(dates, ElementsAre("1/1/2", "1/1/3", "1/1/4", "1/2/1"));
}

TEST(Clock, NotificationsComeDueByTenthsOfAWeek) {
    HeadlessGame game;
    game.company().notifications.push_back(std::make_shared<Notification>("Post", "A parcel", "OK", 0.3));
    game.advanceWeeks(0.25);
    // After 0.25 weeks two whole tenths have passed, short of 0.3; 0.35 completes the third.
    EXPECT_EQ(game.ui.timesShown("A parcel"), 0);
    game.advanceWeeks(0.1);
    EXPECT_EQ(game.ui.timesShown("A parcel"), 1);
}

TEST(Clock, OnlyTheLastPageOfAMessageHasEffects) {
    HeadlessGame game;
    const auto letter = std::make_shared<Notification>("Post", "Good news{n}A refund");
    letter->adjustCash(500, "Refund");
    game.manager.company->notifications.push_back(letter);
    game.advanceWeeks(0.2);
    // The {n} splits the letter into two pages, so 500 rather than 1,000 shows a single booking.
    EXPECT_EQ(game.ui.booked("Refund"), 500);
}

} // namespace
} // namespace bwk
