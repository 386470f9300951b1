/*
 * Checks what the passing of weeks does to a company: costs, dividends, platform news,
 * conventions, debt and trends. Each test makes its own game, then either lets time run with
 * `advanceWeeks` or calls `proceedOneWeek`, `checkGameOver` or `updateTrends` directly to reach
 * one moment without the weeks before it. What the player would see is read back through
 * `game.ui`, whose counts cover the whole game so far, so an expected 1 also means that nothing
 * was repeated. A month has four weeks and a year 48.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/TopicType.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "simulation/GameTrends.h"
#include "simulation/General.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

// Two month ends lie within 8.5 weeks, so 8,000 is paid twice: 70,000 - 16,000 = 54,000.
TEST(WeeklyStep, TheGarageCostsItsRentEveryMonth) {
    HeadlessGame game;
    EXPECT_EQ(game.company().cash(), 70'000);
    game.advanceWeeks(8.5);
    EXPECT_EQ(game.company().cash(), 54'000);
    EXPECT_EQ(game.ui.booked("Monthly Costs"), -16'000);
}

TEST(WeeklyStep, MonthlyCostsAreRentSalariesAndLabs) {
    HeadlessGame game;
    Company& company = game.company();
    company.currentLevel = 3;
    company.flags.solarPowerInstalled = true;
    game.hire()->salary = 1'000;
    game.hire()->salary = 2'000;
    EXPECT_EQ(General::getMonthlyCosts(company), 28'600);

    company.currentLevel = 4;
    company.flags.fractionalHwLabCosts = 300;
    company.flags.fractionalRndLabCosts = 500;
    // Week 4 closes a month. The cash is counted from the full 70,000, so working out the costs
    // above must not have charged them.
    game.services.general.proceedOneWeek(company, 4);
    EXPECT_EQ(company.cash(), 70'000 - 55'000);
    EXPECT_EQ(game.ui.booked("Monthly Costs"), -55'000);
    // Lab costs gather over the month and start again from zero once paid, or they would be
    // charged a second time.
    EXPECT_EQ(company.flags.fractionalHwLabCosts + company.flags.fractionalRndLabCosts, 0);
}

TEST(WeeklyStep, ShareholdersTakeTheirPartOfAWeeksGain) {
    HeadlessGame game;
    game.company().flags.pirateMode = true;
    game.company().flags.sharesSold = 50;
    const GamePtr released = game.developGame();
    // Starting from week 2 keeps the end of the month, with its costs, out of the week that is
    // measured.
    ASSERT_TRUE(game.advanceUntil([&] { return released->revenue > 0 && game.manager.DateNow().week == 2; }));

    const double revenueBefore = released->revenue;
    const double dividendsBefore = game.ui.booked("Dividends");
    game.advanceWeeks(1);
    ASSERT_GT(released->revenue, revenueBefore);
    // Bookings of dividends are negative, so the difference is taken the other way round. With 50
    // sold, a tenth of the new revenue goes out: a gain of 1,000 costs 100. The tolerance leaves
    // room for rounding.
    EXPECT_NEAR(dividendsBefore - game.ui.booked("Dividends"), (released->revenue - revenueBefore) / 10, 0.5);
}

// A career lasts 30 years times the modifier. For 1.16667 that is 35.0001, which must still end in
// week 35 × 48 = 1,680 and not one later, while week 1,679 must not end it.
TEST(WeeklyStep, ACareerEndsAfterItsLastYear) {
    for (const auto& [modifier, years] : {std::pair{1.0F, 30}, {1.16667F, 35}, {1.4F, 42}}) {
        HeadlessGame game({.gameLengthModifier = modifier});
        game.services.general.proceedOneWeek(game.company(), years * 48 - 1);
        EXPECT_FALSE(game.company().flags.endGameShown) << years;
        game.services.general.proceedOneWeek(game.company(), years * 48);
        EXPECT_TRUE(game.company().flags.endGameShown) << years;
    }
}

TEST(WeeklyStep, PlatformsComeAndGoWithNews) {
    HeadlessGame game;
    EXPECT_FALSE(game.company().licencedPlatforms.empty());
    EXPECT_TRUE(game.company().activeNotifications.empty());

    const Platforms& platforms = game.services.platforms;
    // Picks a platform that is neither there from the start nor free of a licence price, so that
    // its arrival has to be announced.
    const PlatformPtr later = *std::ranges::find_if(platforms.earlyPlatforms, [&](const PlatformPtr& platform) {
        return platforms.getPublishDate(*platform) > 0 && platform->licencePrize > 0;
    });
    // Runs a single given week, lets its news through and has the player react. The text must have
    // been shown exactly once, so asking for the same news again would also expose a repeat.
    const auto isInTheNews = [&](double week, const std::string& text) {
        game.services.general.proceedOneWeek(game.company(), week);
        game.manager.showPendingNotifications();
        game.ui.react();
        return game.ui.timesShown(text) == 1;
    };
    const std::string name = later->NameLocalized();
    EXPECT_TRUE(isInTheNews(platforms.getPublishDate(*later), "new game platform " + name + " by"));
    EXPECT_THAT(game.company().availablePlatforms, testing::Contains(later));
    // Two months are eight weeks, hence the warning at the retirement week less 8.
    EXPECT_TRUE(isInTheNews(platforms.getRetireDate(*later) - 8, "In two months the " + name + " will"));
    EXPECT_TRUE(isInTheNews(platforms.getRetireDate(*later), "\n" + name + " is no longer supported."));
}

TEST(WeeklyStep, AfterAConventionOfItsOwnACompanyBooksABoothAgain) {
    HeadlessGame game;
    Company& company = game.company();
    company.currentLevel = 2;
    // Stands in for the player at the booth screen and takes no stand.
    game.ui.screens[Notification::tagBoothPicker] = [&](const Notification&) { company.conferenceStandFactor = 0; };
    company.flags.customConference = true;
    // The company's own convention comes in year 8. Year 9 must bring the booth back: the
    // animation has then been shown twice, but "Our convention had" still once.
    for (const int year : {8, 9}) {
        game.jumpToWeek(Date{year, 4, 4}.weekNumber());
        // From week 4 of month 4 this leads to just before week 2 of month 6. Fans are set to zero
        // only there, so that they cannot alter the number of visitors in the week that follows.
        game.advanceWeeks(5.9);
        company.setFans(0);
        game.advanceWeeks(1);
        EXPECT_EQ(game.ui.timesShown(Notification::tagGameConferenceAnimation), year - 7);
        EXPECT_EQ(game.ui.timesShown("Our convention had"), 1);
    }
    EXPECT_EQ(game.ui.timesShown("We had 2,386 people visiting our booth this year.\nWe didn't make it"), 1);
}

TEST(WeeklyStep, TheDateIsKnownAsSoonAsACompanyIs) {
    HeadlessGame game;
    game.advanceWeeks(5);
    bool done = false;
    game.manager.Save("1", [&] { done = true; });
    // `std::exchange` clears the flag as it is read, so that the reload below can wait on it
    // again.
    ASSERT_TRUE(game.advanceUntil([&] { return std::exchange(done, false); }));

    game.foundCompany();
    // No frame runs between founding and this check: the old date must be gone at once. After the
    // reload it is five weeks on, which is week 2 of month 2.
    EXPECT_EQ(game.services.general.CurrentDate, (Date{1, 1, 1}));
    game.manager.ReloadGameUsingSlotId("1", [&] { done = true; }, {}, true);
    ASSERT_TRUE(game.advanceUntil([&] { return done; }));
    EXPECT_EQ(game.services.general.CurrentDate, (Date{1, 2, 2}));
}

TEST(Debt, IsWarnedOfOnceAndEndsInBankruptcy) {
    HeadlessGame game;
    game.company().setCash(-4'999);
    game.advanceWeeks(1.5);
    EXPECT_EQ(game.ui.timesShown("Your bank account is in the red"), 0);

    game.company().setCash(-60'000);
    game.advanceWeeks(1);
    EXPECT_EQ(game.ui.timesShown("60K in the red"), 1);
    EXPECT_EQ(game.controller.screen, GameStates::Main);

    // Takes the first choice of each notification, the bank's offer included. The debt then runs
    // its course, and the warning is not given again after the offer.
    game.ui.choose = [](const Notification&) { return 0; };
    EXPECT_TRUE(game.advanceUntil([&] { return game.controller.screen == GameStates::Bankruptcy; }, 200));
    EXPECT_GE(game.ui.timesShown(EventIds::BAILOUT), 1);
    EXPECT_EQ(game.ui.timesShown("in the red"), 1);
}

// The debt may reach the limit itself, but not one more. `bailoutAmount` is set beforehand so that
// bankruptcy follows the warning directly, with no offer in between.
TEST(Debt, ABiggerStudioMayOverdrawMore) {
    for (const auto& [level, limit, words] :
         {std::tuple{1, 50e3, "up to 50K"}, {2, 200e3, "up to 200K"}, {3, 200e3, "up to 200K"}, {4, 2e6, "up to 2M"}}) {
        HeadlessGame game;
        Company& company = game.company();
        company.currentLevel = level;
        company.flags.bailoutAmount = 1;
        company.setCash(-limit);
        game.manager.checkGameOver();
        const NotificationPtr warning = company.notifications.at(company.notifications.size() - 1);
        EXPECT_THAT(warning->text, testing::HasSubstr(words));
        EXPECT_THAT(warning->text, testing::EndsWith("you risk bankruptcy."));
        // The warning's actions have to be applied before the next check, as reading it would do.
        warning->applyActions(game.services);
        game.manager.checkGameOver();
        EXPECT_EQ(game.controller.screen, GameStates::Main) << level;
        company.setCash(-limit - 1);
        game.manager.checkGameOver();
        game.frame();
        EXPECT_EQ(game.controller.screen, GameStates::Bankruptcy) << level;
    }
}

// Four weeks pass with each letter unread, and the bank must stand still meanwhile. A single frame
// of reading then shows that letter, and the offer must not come along with the warning.
TEST(Debt, TheBankTakesNoFurtherStepBeforeItsLetterHasBeenRead) {
    HeadlessGame game;
    game.company().setCash(-60'000);
    for (const char* letter : {"60K in the red", EventIds::BAILOUT}) {
        game.ui.isReading = false;
        game.advanceWeeks(4);
        EXPECT_EQ(game.controller.screen, GameStates::Main);
        game.ui.isReading = true;
        game.frame();
        EXPECT_EQ(game.ui.timesShown(letter), 1);
        EXPECT_EQ(game.ui.timesShown("Bank Offer"), letter == EventIds::BAILOUT ? 1 : 0);
    }
    EXPECT_TRUE(game.advanceUntil([&] { return game.controller.screen == GameStates::Bankruptcy; }, 2));
}

// A notification queued after the end stays unseen, however it is pushed along.
TEST(Debt, NothingComesBetweenBankruptcyAndThePlayersAnswer) {
    HeadlessGame game;
    game.company().flags.bailoutAmount = 1;
    game.company().setCash(-60'000);
    game.manager.gameOver();
    game.company().notifications.push_back(std::make_shared<Notification>(Notification::tagResearch));
    game.manager.showPendingNotifications();
    game.advanceWeeks(1);
    EXPECT_EQ(game.ui.timesShown(Notification::tagResearch), 0);
    EXPECT_EQ(game.controller.screen, GameStates::Bankruptcy);

    // The new company must not inherit the bankruptcy. The screen is changed by hand, as no player
    // is there to leave it.
    game.foundCompany();
    game.controller.screen = GameStates::Main;
    game.advanceWeeks(1);
    EXPECT_EQ(game.controller.screen, GameStates::Main);
}

TEST(Trends, NeverStartInTheGarageAndNeverFollowEachOther) {
    HeadlessGame game;
    GameTrends& trends = game.services.gameTrends;
    // Jumps to the moment the present period expires, because only then does an update choose
    // again.
    const auto nextPeriodHasTrend = [&] {
        game.manager.gameTime = trends.getSettings(game.company()).expireBy;
        trends.updateTrends(game.company());
        return game.company().flags.trends->currentTrend.has_value();
    };
    for (int period = 0; period < 20; ++period)
        EXPECT_FALSE(nextPeriodHasTrend());

    // Beyond the garage trends may occur, but a period without one has to lie between two of them.
    // A hundred periods are enough to see "-T-".
    game.company().currentLevel = 2;
    std::string history;
    for (int period = 0; period < 100; ++period)
        history += nextPeriodHasTrend() ? 'T' : '-';
    EXPECT_THAT(history, testing::HasSubstr("-T-"));
    EXPECT_THAT(history, testing::Not(testing::HasSubstr("TT")));
}

TEST(Trends, FavourTheGamesThatFollowThem) {
    HeadlessGame game;
    Game& made = *game.company().createNewGame();
    made.genre = &game.services.gameGenre.Action;
    made.topic = std::make_shared<TopicType>();
    // Expiry lies far off at 1e9, so the trend given here is the one in force. `fit` is the
    // topic's weight for Action, the first of the six.
    const auto factor = [&](const std::string& type, const std::string& subject, double fit = 1) {
        made.topic->genreWeightings = GenreWeightings{fit, 1, 1, 1, 1, 1};
        game.company().flags.trends = TrendSettings{1e9, TrendType{type, subject, "", subject}};
        return game.services.gameTrends.getCurrentTrendFactor(made);
    };
    EXPECT_EQ(factor("genre", "Action"), 1.2);
    EXPECT_EQ(factor("genre", "RPG"), 1);
    EXPECT_EQ(factor("audience", "everyone"), 1.2);
    EXPECT_EQ(factor("audience", "young"), 1);
    // Strange combinations reward a poor fit: a perfect one is marked down to 0.85, while 0.7
    // earns 1.4.
    EXPECT_EQ(factor("strangeCombos", "", 1), 0.85);
    EXPECT_EQ(factor("strangeCombos", "", 0.9), 1.1);
    EXPECT_EQ(factor("strangeCombos", "", 0.7), 1.4);
    EXPECT_EQ(factor("newTopics", ""), 1.2);
    // Once the game is in the log its topic has been used, and the bonus for new topics is gone.
    game.company().gameLog.push_back(game.company().currentGame);
    EXPECT_EQ(factor("newTopics", ""), 1);
}

} // namespace
} // namespace bwk
