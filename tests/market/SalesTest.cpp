/*
 * Pins down the sales rules of the market with worked numbers: how many players a launch reaches,
 * what it earns, how that money is paid out week by week, and what piracy, press, milestones,
 * consoles, engines and the grid add or take. The tests set up a company and a game, call the
 * sales services directly or let weeks pass with sellOneWeek, and compare the state left on
 * company, game and user interface. Chance is kept in hand in two ways: nextDraws foretells the
 * coming random numbers, so it has to be called before the code that uses them up, and resetLuck
 * puts the sequence back to a known place so that fixed figures can be expected.
 */
#include "MarketTest.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "market/sales/PlayerMail.h"
#include "market/sales/SalesEvents.h"
#include "simulation/records/company/EngineType.h"

#include <cmath>
#include <set>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Key;
using testing::Not;

class SalesTest : public MarketTest {
protected:
    // Returns one figure for each platform of the game, in the order of game.platforms, so index 0
    // is the first platform. The 6 stays the same for all the tests, which vary just score and
    // fans.
    Sales::PerPlatform reach(const Game& game, double score, double fans = 0) {
        return sales.CalculateReach(company(), game, 6, fans, score);
    }

    // Replaces the whole feature list, so any features the game had are gone and the copy
    // protection is the single one left. Its strength is carried in v.
    static void protect(Game& game, int strength) {
        auto drm = std::make_shared<ResearchItem>();
        drm->subCategory = "DRM";
        drm->v = strength;
        game.features = {drm};
    }

    // The returned reference is to the console held by licencedPlatforms, so a test can change it
    // between weeks and the sales code sees the change.
    PlatformType& launchConsole(double millions) {
        PlatformType& console = *company().licencedPlatforms.emplace_back(platform("Mossbox"));
        console.isCustom = true;
        console.unitsSold = millions;
        return console;
    }

    Sales& sales = services.sales;
};

// On a small game 1,000 fans add 500 to the 62,333 reached at score 5. On a medium game with a
// publisher the base doubles to 124,666, 40,000 fans add 30,000, and the sum is multiplied by ten.
// With 400,000 fans the addition is gone, so a company with more fans reaches fewer players here:
// 1,246,660 against 1,546,660.
TEST_F(SalesTest, ReachGrowsWithScoreFansAndAPublisher) {
    Game& game = newGame();
    EXPECT_EQ(reach(game, 5)[0], 62'333);
    EXPECT_EQ(reach(game, 10)[0], 608'102);
    EXPECT_EQ(reach(game, 5, 1000)[0], 62'833);

    game.gameSize = "medium";
    game.flags.royaltyRate = 0.1;
    EXPECT_EQ(reach(game, 5, 40'000)[0], (124'666 + 30'000) * 10);
    EXPECT_EQ(reach(game, 5, 400'000)[0], 124'666 * 10);
}

TEST_F(SalesTest, StrongerConsolesCountLessAndOneWithoutTechnologyCountsFully) {
    Game& game = newGame();
    game.platforms = {platform("Old", 4), platform("New", 8), platform("Homemade", 0)};
    // 0.7, half of 0.4 and 0.3 of five million, of whom 1.2467 % hear of the game.
    const auto [old, modern, homemade] = reach(game, 5);
    EXPECT_EQ(old, 43'633);
    EXPECT_EQ(modern, 12'466);
    EXPECT_NEAR(homemade, 18'700, 1);
}

TEST_F(SalesTest, HypeBackfiresOnAGameThatFallsShortOfBoldClaims) {
    Game& game = newGame();
    game.hypePoints = 250;
    // 250 hype points are worth 50,000 extra players, or 200 each.
    EXPECT_NEAR(reach(game, 7)[0], 94'306 + 50'000, 1);
    game.flags.interviewHyped.emplace().decision = true;
    // After a bold interview the same hype is turned round: the 50,000 are not added, and about
    // 17.5 % of the 94,306 is taken off instead.
    EXPECT_EQ(reach(game, 7)[0], 94'306 - 16'503);
}

TEST_F(SalesTest, TheLaunchFixesIncomeFansAndRank) {
    Game& game = newGame();
    game.score = 4;
    company().setFans(2'000'000);
    // The order of the draws matters: the first sets the income, the second the change in fans. A
    // further draw placed between them in calculateSales would break both expectations.
    const auto draws = nextDraws(2);
    sales.calculateSales(company(), game);

    // The market's 53,386 and four tenths of the 1,550,000 fans who count.
    const double players = 673'386;
    // Units are rounded down before they are multiplied by the price of 7, so the income is a
    // whole multiple of 7.
    EXPECT_EQ(game.totalSalesCash, 7 * std::floor(players * (0.32 + 0.2 * draws[0])));
    EXPECT_NEAR(game.fansChangeTarget, -300'000 * draws[1], 1e-6);
    EXPECT_EQ(game.initialSalesRank, Sales::NOT_IN_CHARTS);
}

// Each row is a complete launch with its expected income, change in fans and first rank. The
// figures come from the whole calculation together, so a change to one rule can move several rows
// at once.
TEST_F(SalesTest, TheLaunchFollowsFromScoreMarketFansAndTerms) {
    struct Case {
        const char* size;
        double score;
        int year;
        int officeLevel;
        std::int64_t fans;
        std::function<void(Game&)> adjust;
        double cash;
        double newFans;
        double rank;
    };
    const auto onTwoConsoles = [](Game& game) { game.platforms = {platform("Old", 4), platform("New", 8)}; };
    const auto sharedWithPublisher = [](Game& game) { game.flags.royaltyRate = 0.1; };
    const auto online = [](Game& game) { game.flags.mmo = true; };
    const auto tooSoon = [](Game& game) { game.flags.sequelsTooClose = true; };
    // Pirate mode is set on the company, not on the game, and nothing in the loop clears it. The
    // rows that use it therefore have to stay at the end of the table.
    const auto pirated = [this](Game&) { company().flags.pirateMode = true; };
    const auto protectedWell = [this](Game& game) {
        company().flags.pirateMode = true;
        protect(game, 4);
    };
    const Case cases[] = {
        {"small", 6.5, 1, 1, 1'000, [](Game&) {}, 318'206, 199, 64},
        {"medium", 8.2, 8, 3, 2'000'000, onTwoConsoles, 11'182'809, 103'250.778, 15},
        {"large", 7.5, 10, 4, 300'000, sharedWithPublisher, 22'994'678, 19'666.086, 30},
        {"aaa", 9.4, 20, 4, 500'000, online, 24'024'971.7, 38'598.477, 7},
        {"medium", 9.4, 5, 2, 500'000, online, 12'480'248, 40'439.477, 7},
        {"small", 8, 2, 1, 100'000, tooSoon, 913'206, -1'136.695, 16},
        {"medium", 7, 6, 2, 100'000, pirated, 346'489, 10'115.114, 19},
        {"medium", 7, 6, 2, 100'000, protectedWell, 1'290'575, 8'117.046, 39},
    };
    for (const Case& launch : cases) {
        SCOPED_TRACE(testing::Message() << launch.size << ' ' << launch.cash);
        // A year has 48 weeks and year 1 starts at week 0, so year 8 means week 336.
        headless.jumpToWeek((launch.year - 1) * 48);
        company().currentLevel = launch.officeLevel;
        company().setFans(launch.fans);
        Game& game = newGame(launch.size);
        game.score = launch.score;
        launch.adjust(game);
        // Resetting right before the launch makes each row independent of the draws used by
        // earlier rows and by the setup, so rows can be added without changing the figures of the
        // others.
        headless.resetLuck();
        sales.calculateSales(company(), game);
        EXPECT_NEAR(game.totalSalesCash, launch.cash, 0.1);
        EXPECT_NEAR(game.fansChangeTarget, launch.newFans, 0.001);
        EXPECT_EQ(game.initialSalesRank, launch.rank);
    }
}

// Sales run one week behind. The first week works out an amount and shows it on the sales card,
// and the second week pays that amount and works out the next.
TEST_F(SalesTest, EachWeekPaysWhatTheWeekBeforeWorkedOut) {
    Game& game = releasedGame(10'000);
    game.fansChangeTarget = 100;
    game.initialSalesRank = 20;
    const double cash = company().cash();
    const double first = std::floor(2'000 + 2'000 * nextDraws(1)[0]);

    sellOneWeek();
    EXPECT_EQ(company().cash(), cash);
    EXPECT_EQ(headless.ui.salesCards.at(game.id).nextSalesCash, first);

    sellOneWeek();
    EXPECT_EQ(company().cash(), cash + first);
    EXPECT_EQ(game.unitsSold, std::floor(first / 7));
    // Fans arrive in step with the money. The target is 100 fans for 10,000 in total, so one fan
    // comes for each 100 paid: a first payment of 3,000 would bring 30.
    EXPECT_EQ(company().fans() + company().fansChange, std::floor(first / 100));
    EXPECT_THAT(lastPosted().text, HasSubstr("into the charts at #20!"));
    EXPECT_EQ(game.nextSalesRank, 24);
}

TEST_F(SalesTest, ABiggerGameSellsMoreSlowlyAndAnEventPaysHalfItsBonusAtOnce) {
    for (const auto& [size, pace] : {std::pair{"small", 1.0}, {"medium", 0.75}, {"large", 0.65}, {"aaa", 0.5}}) {
        // Emptying the log leaves the new game as the only one on sale, so the draw after
        // resetLuck belongs to it and is the same for each size.
        company().gameLog.clear();
        Game& game = releasedGame(10'000, size);
        headless.resetLuck();
        sellOneWeek();
        // The small game gets 2,000 * 1.07632, rounded down to 2,152. The medium one gets three
        // quarters of that product, 1,614.48, rounded down to 1,614.
        EXPECT_EQ(game.nextSalesCash, std::floor(pace * 2'000 * 1.07632));
    }
    company().gameLog.clear();
    Game& hit = releasedGame(10'000);
    hit.unitsSold = 150'000;
    headless.resetLuck();
    // The event uses up an unknown number of draws before the sales draw, so plenty are fetched in
    // advance and the right one is picked afterwards. at() throws if more than 20 were used.
    const auto draws = nextDraws(20);
    sellOneWeek();
    // The event adds 900 to the total of 10,000. Half of it, 450, goes on top of the next payment,
    // while the regular part is still worked out from 2,000, not from the raised total.
    EXPECT_EQ(hit.totalSalesCash, 10'900);
    EXPECT_EQ(hit.nextSalesCash, std::floor(450 + 2'000 * (1 + draws.at(company().randomCalled - 1))));
}

// Of 11,000,000 in sales the company books a tenth, 1,100,000. Sixty weeks are enough to sell the
// game out.
TEST_F(SalesTest, APublisherKeepsAllButTheRoyalty) {
    Game& game = releasedGame(11'000'000, "medium");
    game.flags.royaltyRate = 0.1;
    for (int week = 0; week < 60; ++week)
        sellOneWeek();
    EXPECT_TRUE(game.soldOut);
    EXPECT_NEAR(game.revenue, 1'100'000, 1);
    // Units are rounded down week by week, which can lose almost one unit in each of the 60 weeks,
    // hence the tolerance.
    EXPECT_NEAR(game.unitsSold, 1'000'000, 60);
    // A million units would pass several milestones, yet a game with a publisher leaves no mark in
    // the company's record.
    EXPECT_TRUE(company().flags.saleFlags.flags.empty());
}

TEST_F(SalesTest, AnMMOSellsUntilItIsStoppedAndAbsorbsItsPacks) {
    Game& mmo = releasedGame(50'000);
    mmo.flags.mmo = true;
    sellOneWeek();
    EXPECT_EQ(mmo.nextSalesCash, 10'000);
    // Upkeep has two parts in the first week: 100, a hundredth of the 10,000 about to be paid, and
    // 3,333, a third of it rounded down.
    EXPECT_EQ(mmo.nextMaintenance, 100 + 3'333);
    sellOneWeek();
    EXPECT_EQ(mmo.costs, 3'433);
    // Upkeep is charged in the week in which the income it was worked out from is paid, so 10,000
    // comes in and 3,433 goes out together.
    EXPECT_EQ(company().cash(), 70'000 + 10'000 - 3'433);

    for (int week = 1; week < 1400; ++week)
        sellOneWeek();
    EXPECT_FALSE(mmo.flags.isProfitable);
    // After 1,401 weeks the share of a third has gone from the upkeep, and a hundredth of this
    // week's and next week's income is left.
    EXPECT_EQ(mmo.nextMaintenance, std::floor((mmo.currentSalesCash + mmo.nextSalesCash.value()) / 100));

    mmo.initialSalesRank = 1;
    // The pack's whole income passes to the game it extends. The pack itself is sold out after one
    // week, and the next payment of the MMO jumps past 100,000.
    Game& pack = releasedGame(2'000'000);
    pack.flags.isExtensionPack = true;
    pack.sequelTo = mmo.id;
    sellOneWeek();
    EXPECT_TRUE(pack.soldOut);
    EXPECT_EQ(mmo.initialSalesRank, 1) << "the pack was never in the charts";
    EXPECT_GT(mmo.nextSalesCash, 100'000);

    mmo.nextSalesRank = 5;
    // Cancelling takes effect when the next week is sold. Until then the MMO still holds its place
    // in the charts and its card.
    mmo.flags.saleCancelled = true;
    sellOneWeek();
    EXPECT_TRUE(mmo.soldOut);
    EXPECT_EQ(services.gameManager.getUniqueSalesRank(5, newGame()), 5) << "its place in the charts is free";
    EXPECT_TRUE(headless.ui.salesCards.empty());
    EXPECT_TRUE(company().getPossibleGamesForPack().empty());
}

TEST_F(SalesTest, AnExpansionPackForAnMMOThatIsGoneSellsByItself) {
    // Covers both moments at which an MMO can be gone: already closed a week earlier, or cancelled
    // but not yet closed when the pack goes on sale. In the second case both are handled within
    // the same week.
    for (const bool isSoldOut : {false, true}) {
        Game& mmo = releasedGame(1'000'000);
        mmo.flags.mmo = mmo.flags.saleCancelled = true;
        if (isSoldOut)
            sellOneWeek();
        EXPECT_TRUE(company().getPossibleGamesForPack().empty());

        Game& pack = releasedGame(2'000'000);
        pack.flags.mmo = pack.flags.isExtensionPack = true;
        pack.sequelTo = mmo.id;
        sellOneWeek();
        EXPECT_TRUE(mmo.soldOut);
        // The MMO must have taken over nothing from the pack, so its total is no more than what it
        // has sold itself.
        EXPECT_EQ(mmo.totalSalesCash, mmo.currentSalesCash);
        EXPECT_GT(pack.nextSalesCash, 100'000);
        company().gameLog.clear();
    }
}

// What counts is the fit, not the bare strength: the same strength of 6 fits with 1 in a game of
// normal length and with -1 when the length is 1.4. Even outdated protection still lowers the
// share, from 0.7537 to 0.4537 at strength 4.
TEST_F(SalesTest, CopyProtectionHelpsWhileItIsUpToDate) {
    struct Case {
        int strength;
        double score;
        // The result written to game.flags.drmStrength, which is the strength measured against the
        // current time. An unprotected game has 0 here, and outdated protection has -1.
        float gameLength;
        int fit;
        double share;
    };
    // A new version is due every five years, and sooner in a longer game.
    const Case cases[] = {{0, 5, 1, 0, 0.7537},     {4, 5, 1, -1, 0.4537},  {6, 5, 1, 1, 0.0962},
                          {8, 5, 1, 2, 0},          {0, 9.6, 1, 0, 0.9237}, {4, 9.6, 1, -1, 0.6237},
                          {6, 9.6, 1, 1, 0.2962},   {8, 9.6, 1, 2, 0.1962}, {6, 7.5, 1.4F, -1, 0.6037},
                          {8, 7.5, 1.4F, 1, 0.2462}};
    company().flags.pirateMode = true;
    headless.jumpToWeek(11 * 48);
    for (const Case& drm : cases) {
        SCOPED_TRACE(testing::Message() << drm.strength << ' ' << drm.score);
        Game& game = newGame();
        if (drm.strength != 0)
            protect(game, drm.strength);
        headless.manager.flags.gameLengthModifier = drm.gameLength;
        headless.resetLuck();
        const PiracyPenalty piracy = sales.calculatePiracyPenalty(company(), game, drm.score);
        // Protection counts as present even when it is outdated, so hasDrm says nothing about its
        // effect.
        EXPECT_EQ(piracy.hasDrm, drm.strength != 0);
        EXPECT_EQ(game.flags.drmStrength, drm.fit);
        EXPECT_NEAR(piracy.piracyFactor, drm.share, 1e-4);
    }
}

TEST_F(SalesTest, PiratesTakeTheirShareAndNoneOfNothing) {
    company().flags.pirateMode = true;
    Game& game = newGame();
    game.score = 5;
    // The first draw is the one for sales, so it must be read before calculateSales. A draw of 0.5
    // would give half of 62,333, or 31,166 units, and a piracy rate of 70 % would leave about
    // 9,350 of them.
    const double honestUnits = std::floor(62'333 * (0.4 + 0.2 * nextDraws(1)[0]));
    sales.calculateSales(company(), game);
    EXPECT_NEAR(game.flags.piracyRate, 70, 10);
    EXPECT_NEAR(game.totalSalesCash / 7, honestUnits * (1 - game.flags.piracyRate / 100), 3);

    Game& unsold = newGame();
    // With no consoles sold there are no buyers to take a share from. The rate has to come out as
    // a plain 0, and the comparison would fail on NaN as well.
    unsold.platforms.front()->startAmount = unsold.platforms.front()->unitsSold = 0;
    sales.calculateSales(company(), unsold);
    EXPECT_EQ(unsold.flags.piracyRate, 0);
}

TEST_F(SalesTest, PiratesWriteAboutUnprotectedGamesAndCustomersAboutEarlyProtection) {
    using Icons = std::set<NotificationIconType>;
    company().flags.pirateMode = true;
    for (const auto& [strength, senders] : {std::pair{0, Icons{NotificationIconType::SoftwarePirate}},
                                            {6, {NotificationIconType::GamersEnquiry}},
                                            {8, {}}}) {
        company().notifications.clear();
        // A letter is a matter of chance, so many launches are made to give one time to turn up.
        // Comparing whole sets also rules out any other sender.
        for (int launch = 0; launch < 150; ++launch) {
            Game& game = newGame();
            if (strength != 0)
                protect(game, strength);
            sales.calculateSales(company(), game);
        }
        Icons icons;
        for (const NotificationPtr& mail : company().notifications)
            icons.insert(mail->iconType);
        EXPECT_EQ(icons, senders) << strength;
    }
}

TEST_F(SalesTest, PlayersWriteWholeSignedLetters) {
    headless.jumpToWeek(25 * 48);
    headless.hire();
    const Game& game = newGame();
    for (int letter = 0; letter < 100; ++letter) {
        (letter % 2 == 0 ? PlayerMail::spawnPirateStory : PlayerMail::spawnDrmStory)(company(), game);
        // The pattern wants a greeting that ends in a comma, a body that mentions Moss and
        // contains a "but", and a signature of one capitalised word, with an optional postscript
        // after a blank line. Excluding the opening brace from the body catches placeholders that
        // were not filled in.
        EXPECT_THAT(lastPosted().text, testing::ContainsRegex(",\n[^{]*Moss[^{]* but [^{]*\n[A-Z][a-z]+(\n\n.*)?$"));
    }
}

TEST_F(SalesTest, EachMilestoneIsCelebratedOnceUnderItsEnglishKey) {
    Game& game = releasedGame(0);
    game.unitsSold = 1'200'000;
    // A game that jumps past several milestones gets one reaction for the three lower ones,
    // recorded on the company together. The million is recorded on the game and has to wait for
    // the next call.
    EXPECT_EQ(services.salesEvents.getSalesAnomaly(company(), game), 0.3);
    EXPECT_THAT(company().flags.saleFlags.flags,
                ElementsAre(Key("game100Ksales"), Key("game10Ksales"), Key("game50Ksales")));
    EXPECT_EQ(services.salesEvents.getSalesAnomaly(company(), game), 0.25);
    EXPECT_THAT(game.flags.saleFlags.flags, ElementsAre(Key("game1Msales")));
    EXPECT_EQ(services.salesEvents.getSalesAnomaly(company(), game), std::nullopt);
}

TEST_F(SalesTest, ThePressRemembersWhatWasPromised) {
    // After bold claims a score of exactly 8 still disappoints, and it takes more than 8 to be
    // praised. After modest ones the reaction is mild or pleased, and at 5 it is 0, which is still
    // a result and differs from nullopt.
    for (const auto& [bold, score, factor] : {std::tuple{true, 8.01, 0.5},
                                              {true, 8, -0.2},
                                              {true, 6, -0.5},
                                              {false, 9, 0.2},
                                              {false, 7, 0.4},
                                              {false, 5, 0}}) {
        Game& game = releasedGame(0);
        game.score = score;
        game.salesCashLog = {1, 1};
        game.flags.interviewHyped = {false, bold, SalesEvents::getPossibleSources(company()).front()};
        EXPECT_EQ(services.salesEvents.getSalesAnomaly(company(), game), factor);
        // The promise is used up by the first call, so a second one finds nothing to report.
        EXPECT_EQ(services.salesEvents.getSalesAnomaly(company(), game), std::nullopt);
    }
    // Six games lead to five messages, so one of the reactions comes without a page.
    EXPECT_EQ(company().notifications.size(), 5U);
    EXPECT_THAT(lastPosted().text, HasSubstr("Robin Vale from Thistledown was holding back"));
}

TEST_F(SalesTest, ALaterHitEarnsARaveReviewOfItsStrength) {
    Game& game = releasedGame(0);
    game.score = 9;
    company().topScoreAchievements = 4;
    // A high score alone is not enough. The event appears once an engine with a long development
    // is in the feature log, and then just once.
    EXPECT_EQ(services.salesEvents.getTopScoreSalesEvent(company(), game), std::nullopt);

    ResearchItem& engine = *game.featureLog.emplace_back(std::make_shared<ResearchItem>());
    engine.id = "Engine";
    engine.missionType = "mission";
    engine.duration = 3000;
    EXPECT_LT(services.salesEvents.getTopScoreSalesEvent(company(), game).value(), 0.4);
    EXPECT_THAT(lastPosted().text, Not(HasSubstr("{")));
    EXPECT_EQ(services.salesEvents.getTopScoreSalesEvent(company(), game), std::nullopt);
}

TEST_F(SalesTest, AConsoleRidesOnItsGamesAndTricklesOnUntilItIsStopped) {
    PlatformType& console = launchConsole(0.1);
    // A first week brings between 3 % and 6 % of 5,000,000: a draw of 0.5 gives 225,000.
    const double first = std::floor(5'000'000 * (0.03 + 0.03 * nextDraws(1)[0]));
    sellOneWeek();
    EXPECT_NEAR(console.nextSalesCash.value(), first, 1);
    EXPECT_FALSE(console.maintenancePoints);

    for (int week = 0; week < 400; ++week)
        sellOneWeek();
    // After 400 weeks sales have settled between 5,000 and 10,000 a week instead of fading to
    // nothing.
    EXPECT_NEAR(console.nextSalesCash.value(), 7'500, 2'500);
    EXPECT_GE(console.maintenancePoints, 400 * 5);

    Game& hit = releasedGame(1);
    hit.releaseWeek -= 1;
    hit.platforms = {platform("Mossbox")};
    hit.currentSalesRank = 1;
    console.satisFaction = 0.2;
    EXPECT_EQ(Sales::getSalesAnomalyForConsole(company(), console), 0.5);

    console.saleCancelled = true;
    sellOneWeek();
    EXPECT_TRUE(console.soldOut);
    EXPECT_FALSE(headless.ui.salesCards.contains("Mossbox"));
}

TEST_F(SalesTest, LastMonthNeverIncludesTheLaunchWeek) {
    PlatformType console;
    console.salesCashLog = {5000, 50, 100};
    // The launch entry is left out even though fewer than four weeks follow it: 50 + 100 is 150,
    // which makes 3 units at a price of 50.
    EXPECT_EQ(Sales::getUnitsSoldLastMonth(console), 3);
    console.salesCashLog = {5000, 5000, 50, 100, 150, 200};
    // Here the window is the last four weeks. The second 5000 is not the launch but is too old to
    // count, and 500 / 50 gives 10.
    EXPECT_EQ(Sales::getUnitsSoldLastMonth(console), 10);
}

TEST_F(SalesTest, ThePlainestCurrentEngineEarnsTheLicenceFee) {
    company().licencedPlatforms = {platform("Box", 4)};
    company().availablePlatforms.clear();
    headless.jumpToWeek(100);
    // At week 100 the Stale engine has the lowest level but is 96 weeks old and is passed over. Of
    // the other two, Plain has the lower level and wins, although Fancy is newer.
    for (const auto& [name, level, week] : {std::tuple{"Stale", 1, 4}, {"Fancy", 4, 90}, {"Plain", 2, 50}}) {
        EngineType& engine = *company().engines.emplace_back(std::make_shared<EngineType>());
        engine.name = name;
        engine.techLevel = level;
        engine.releaseWeek = week;
        engine.costs = 120'000;
        engine.convertedParts = {services.research.sdk};
    }
    sales.sellSDKs(company());
    EXPECT_EQ(headless.ui.booked("Plain SDK"), 5'000);
}

TEST_F(SalesTest, TheGridEarnsByMarketShare) {
    company().licencedPlatforms = {services.platforms.findById("PC")};
    company().availablePlatforms.clear();
    // Called once before the company has the grid and once after, so the income has to depend on
    // the flag.
    sales.applyGridSales(company());
    company().flags.grid = true;
    sales.applyGridSales(company());
    EXPECT_NEAR(headless.ui.booked("Grid Income"), 2'000'000, 1);
}

} // namespace
} // namespace bwk
