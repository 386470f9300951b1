/*
 * Checks the display around the office: points, cash and fan messages, trends, achievements, and
 * the cards that follow products on sale. Tests change the company or its products, pass the
 * change on through the UI service or a panel, let simulated time run, and then read texts, chart
 * bars or positions. Products and cards share their weekly figures, so several tests look at both
 * sides, for example when a full chart shortens the product's own log. Crowded layouts are
 * photographed and also measured, to catch cards that run off the screen or over others. A last
 * test checks the formula for console satisfaction without any display.
 */
#include "RunningStudio.h"
#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "events/Notification.h"
#include "foundation/helpers/Localize.h"
#include "market/contracts/ProjectContract.h"
#include "office/GameStatusBar.h"
#include "office/VisualsManager.h"
#include "platform/achievements/Achievements.h"
#include "screens/main/cards/WeeklyChart.h"
#include "screens/main/cards/WidgetConsoleMaintenanceContainer.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "screens/main/hud/PanelGameStats.h"
#include "screens/main/hud/PanelStats.h"
#include "screens/main/hud/WidgetHype.h"
#include "simulation/WorkItems.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "ui/widgets/WidgetSaleBar.h"
#include "ui/widgets/money/WidgetCostDisplay.h"
#include "ui/widgets/money/WidgetItemCost.h"

namespace bwk {
namespace {

// Builds on a studio that is already running. The helpers put products on the market together with
// their cards, and the panels are kept as references because most tests drive them directly.
class HeadsUpDisplayTest : public RunningStudio {
protected:
    // Works for games and consoles, as both have an id and a sales log. The log must hold at least
    // one week, because its last entry becomes the cash still to be counted in. Units and rank are
    // fixed, which is why tests expect 84.2K and 12.
    template <class Product>
    SalesCard cardOf(const Product& product, const std::string& title, double unitPrice) {
        SalesCard card;
        card.id = product.id;
        card.title = title;
        card.salesCashLog = product.salesCashLog;
        card.nextSalesCash = product.salesCashLog.back();
        card.unitsSold = 84'200;
        card.currentSalesRank = 12;
        card.unitPrice = unitPrice;
        return card;
    }

    // Passing costs is what makes the game an MMO. The sales log must be in place before the card
    // is made from it, and the costs go to the game first and are then copied to the card.
    GamePtr sell(const std::string& title, std::vector<double> weeks, std::vector<double> costs = {}) {
        const GamePtr game = addOldGame(title);
        game->flags.mmo = !costs.empty();
        game->salesCashLog = std::move(weeks);
        SalesCard card = cardOf(*game, title, 7);
        card.maintenanceLog = game->maintenanceLog = std::move(costs);
        services.ui.addSalesCard(card);
        return game;
    }

    PlatformType& sellConsole() {
        // The company's list keeps the console alive after this local pointer is gone, so the
        // returned reference stays valid even if the list grows.
        const PlatformPtr console = company.licencedPlatforms.emplace_back(std::make_shared<PlatformType>());
        console->id = "own";
        console->published = {30, 1, 1};
        console->isCustom = true;
        console->salesCashLog = {4e6, 6e6, 5e6, 4.5e6, 3e6};
        services.ui.addSalesCard(cardOf(*console, "Brindle Box", 50));
        return *console;
    }

    // Returns the chart's own list, not a copy, so a later update of the card shows through it.
    const std::deque<WeeklyChart::Week>& weeksOf(std::string_view chart) {
        return app.find(chart).component<WeeklyChart>()->weeks();
    }

    PanelGameEvents& events = app.panel<PanelGameEvents>();
    PanelGameStats& project = app.panel<PanelGameStats>();
    PanelStats& stats = app.panel<PanelStats>();
};

TEST_F(HeadsUpDisplayTest, ShowsABusyStudio) {
    hire("Ada Quill");
    hire("Ben Okoro");
    moveToOffice(2);
    // Stops game time, so the figures set below stay as they are while app.advance still moves the
    // display.
    manager.playerPause = true;
    company.setFans(18'400);
    company.flags.trends = TrendSettings{1e9, TrendType{"genre", "Action", "Popular genre: Action", "", 1}};
    sell("Castle Keeper", {40, 58, 50, 41, 33, 24, 16, 11});
    sell("The Endless Meadow of Many Sheep II", {30, 58, 60, 52, 48, 45, 41, 39, 35, 33, 30},
         {4, 9, 12, 14, 17, 20, 24, 27});
    const GamePtr game = conceiveGame("Orbit Raiders");
    game->designPoints = 48;
    game->technologyPoints = 1261;
    game->bugs = 7;
    // Needed for the end of the test, where the player finishes the game.
    game->flags.releaseReady = true;
    project.startDevelopment();
    project.updatePoints();
    project.updateStatusMessage("Level Design");
    services.visualsManager.updateReleaseReadyButton(false);
    events.updateHypePoints(64);
    company.adjustCash(61'300, "Castle Keeper sales");
    company.adjustCash(-32'000, "Monthly costs");
    services.ui.showAchievements({&services.achievements.AllAchievements().front()});
    services.ui.updateStatusBar(company);
    app.advance(1);
    project.updateProgress(0.66, false, {});
    app.tap("salesCard");
    app.advance(0.4);

    EXPECT_EQ(app.textOf("textDetail"), "Space / Action");
    EXPECT_EQ(app.textOf("counterTechnology/count"), "1261");
    EXPECT_EQ(app.textOf("textFans"), "18.4K Fans");
    EXPECT_EQ(app.textOf("textRank"), "Rank: 12");
    EXPECT_EQ(app.textOf("trend"), "Popular genre: Action");
    photograph("hud-busy");
    // Resizing is followed by one frame, so that the layout has adapted before the picture is
    // taken.
    for (const auto& [shape, size] : {std::pair{"square", Vec2{1024, 768}}, {"wide", Vec2{1750, 750}}}) {
        app.canvas().resizeWindow(size);
        app.frame();
        app.screenshot(std::string("hud-busy-") + shape);
    }

    ASSERT_TRUE(Player::canFinishGame(app));
    Player::finishGame(app);
    EXPECT_TRUE(game->flags.finished);
    // Finishing is possible once only; the button must not remain for a game that is done.
    EXPECT_FALSE(Player::canFinishGame(app));
}

TEST_F(HeadsUpDisplayTest, AGameWithoutARecordOfItsWeeksGoesOnFromOne) {
    const GamePtr game = addOldGame("Castle Keeper");
    // Here all sales belong to the current amount, so there is no earlier week to record. In the
    // next card the total is 50 ahead of the current sales, and the log starts with one week of
    // 50.
    services.ui.addSalesCard({.id = game->id, .currentSalesCash = 50, .totalSalesCash = 50});
    EXPECT_TRUE(game->salesCashLog.empty());
    services.ui.addSalesCard({.id = game->id, .currentSalesCash = 50, .totalSalesCash = 100});
    EXPECT_EQ(game->salesCashLog, std::vector{50.0});
}

TEST_F(HeadsUpDisplayTest, FansLostBehindAMessageAreShownAfterIt) {
    company.setFans(1'000);
    app.advance(1);
    services.ui.showDialog(std::make_shared<Notification>("News", "Nobody likes it."), {});
    app.frame();
    company.adjustFans(-500);
    // Long enough for the message to have come and gone if it had been shown behind the dialog. It
    // must wait until the news has been read.
    app.advance(10);
    EXPECT_FALSE(app.isShown("cashLog"));
    Player::readMessages(app);
    app.advance(0.5);
    EXPECT_EQ(app.textOf("cashLog"), "Fans\n-500");
    app.advance(10);
    EXPECT_EQ(app.textOf("cashLog"), "");
}

TEST_F(HeadsUpDisplayTest, TheTrendAndTheWorkInProgressFollowTheLanguage) {
    company.flags.trends = TrendSettings{1e9, TrendType{"genre", "Action", "Popular genre: Action", "", 1}};
    services.ui.updateStatusBar(company);
    conceiveGame("Orbit Raiders");
    manager.currentFeature = std::make_shared<ResearchItem>();
    manager.currentFeature->type = WorkItems::TYPE_FOCUS;
    manager.currentFeature->missionType = BaseMission::TYPE_PREPARATION;
    project.startDevelopment();
    EXPECT_EQ(app.textOf("textState"), "Starting...");

    // As on the screen of the next stage.
    company.currentGame->featureLog = {std::exchange(manager.currentFeature, nullptr)};
    services.gameController.SetLanguageBWK("de");
    EXPECT_EQ(app.textOf("trend"), "Beliebtes Genre: Action");
    EXPECT_EQ(app.textOf("textState"), "Es geht los ...");
}

TEST_F(HeadsUpDisplayTest, ShowingTheCashLogEmptiesItAndCreditsTheFans) {
    // With no cash entry to show, the waiting fans are not credited yet. The later update lists 12
    // and credits 12: the fraction of 12.9 is dropped.
    company.fansChange = 12.9;
    events.updateStatusBar(company);
    EXPECT_EQ(company.fans(), 0);

    company.cashLog = {{3000, "Sales"}, {-1250.7, "Rent"}};
    events.updateStatusBar(company);
    // The newest entry stands on top, so Rent comes before Sales although it was added after it.
    // The fans follow at the end.
    EXPECT_EQ(app.textOf("cashLog"), "Rent\n-1.3K\nSales\n3K\nFans\n12");
    EXPECT_EQ(company.fans(), 12);
    EXPECT_TRUE(company.cashLog.empty());
    app.advance(3);
    EXPECT_EQ(app.textOf("cashLog"), "");

    services.gameConfig.useCompactCashLog = true;
    events.DebugUpdateCashLogType();
    company.cashLog = {{0, "Nothing"}};
    events.updateStatusBar(company);
    EXPECT_EQ(app.textOf("cashLog"), "0\n0\n0");
    // The compact form shows income, expenses and their sum: 1000 + 5000 gives 6K, then -500, then
    // 5.5K. An entry of zero still fills all three lines.
    company.cashLog = {{1000, "A"}, {5000, "B"}, {-500, "C"}};
    events.updateStatusBar(company);
    EXPECT_EQ(app.textOf("cashLog"), "6K\n-500\n5.5K");
}

TEST_F(HeadsUpDisplayTest, TheWeekDotsLightUpByQuarters) {
    // An exact quarter still belongs to the dot before it: 3.25 gives 0 and 3.26 gives 1, 3.75
    // gives 2 and 3.76 gives 3.
    for (const auto& [week, progress] : {std::pair{3.0, 0}, {3.25, 0}, {3.26, 1}, {3.75, 2}, {3.76, 3}}) {
        company.currentWeek = week;
        stats.updateStatusBar(company);
        EXPECT_EQ(stats.WeekProgress(), progress) << week;
    }
}

TEST_F(HeadsUpDisplayTest, AContractAndAnEngineCountDownOnTheirOwnCounters) {
    // Counters are hidden by opacity, so they can still be found and their texts read when they
    // are not visible.
    const auto opacityOf = [&](const char* counter) { return app.find(counter).opacity(); };
    manager.currentContract = std::make_shared<ProjectContract>();
    // The half is there to show that the remaining points are cut to 12, not rounded up to 13.
    manager.currentContract->visualDRemaining = 12.5;
    project.startContract();
    project.updatePoints();
    EXPECT_EQ(app.textOf("counterDesign/count"), "12");
    EXPECT_EQ(app.textOf("textState"), "Time Left");
    EXPECT_EQ(opacityOf("counterBugs"), 0);
    // The panel is told first, while the contract still exists; only then is the contract removed.
    project.finishContract();
    manager.currentContract = nullptr;

    manager.currentEngineDev.emplace().remainingPointsDisplay = 80;
    project.startEngine();
    project.updatePoints();
    EXPECT_EQ(app.textOf("counterEngine/count"), "80");
    EXPECT_EQ(opacityOf("counterDesign"), 0);
    project.finishEngine();
    EXPECT_EQ(opacityOf("counterEngine"), 0);
    EXPECT_EQ(app.textOf("textDetail"), "No Project");
    EXPECT_EQ(opacityOf("counterDesign"), 1) << "an idle counter can still be read";

    // The game has been conceived but its development not started in the panel, so its 48 points
    // must not appear.
    conceiveGame("Orbit Raiders")->designPoints = 48;
    project.updatePoints();
    EXPECT_EQ(app.textOf("counterDesign/count"), "0") << "a lab has earned a point in the tick of the release";
}

TEST_F(HeadsUpDisplayTest, APriceTooHighIsRedAndAlarmsTheCashAndThenTheResearchPoints) {
    using enum WidgetItemCost::CostType;
    auto& price = app.show("ui/ItemCost").add<WidgetItemCost>();
    company.setCash(1000);
    // The price of 1500 is more than the 1000 in cash, so the cost is marked as lacking both by
    // colour and by a state.
    price.UpdateCost(1500, 0);
    EXPECT_EQ(app.textOf(price.object()), "1.5K");
    EXPECT_EQ(price.GetCostWidget(Cash)->object().find("text").get<Color>("color"),
              services.gameConfig.colorCostsTooHigh);
    EXPECT_TRUE(price.GetCostWidget(Cash)->object().get<bool>("lacking")) << "colour is never the only sign";
    // A price equal to the cash can still be paid.
    EXPECT_TRUE(price.CheckCanAffordAndAnimate(1000, 0));
    // A colour of the widget's own replaces the configured one from the next update of the cost.
    price.cantAffordColor = Color{0, 0, 1, 1};
    price.UpdateCost(1500, 0);
    EXPECT_EQ(price.GetCostWidget(Cash)->object().find("text").get<Color>("color"), price.cantAffordColor);

    // Both amounts are out of reach, and the alarms come one after the other: the cash at once,
    // the research points within the next 0.3 seconds.
    EXPECT_FALSE(price.CheckCanAffordAndAnimate(1500, 999));
    EXPECT_TRUE(app.find("statsBar").get<bool>("alarmed"));
    EXPECT_FALSE(app.find("counterResearch").get<bool>("alarmed"));
    app.advance(0.3);
    EXPECT_TRUE(app.find("counterResearch").get<bool>("alarmed"));
}

TEST_F(HeadsUpDisplayTest, AchievementsTakeTurnsEvenWhileTheGameIsPaused) {
    const std::vector<AchievementType>& all = services.achievements.AllAchievements();
    manager.playerPause = true;
    services.ui.showAchievements({&all[0], &all[1]});
    // Each achievement is looked at after three seconds and given 3.1 more to leave, so the second
    // must appear only in its own turn. Both run on display time, as the game is paused.
    for (const AchievementType* achievement : {&all[0], &all[1]}) {
        app.advance(3);
        EXPECT_EQ(app.textOf("PanelAchievements/textTitle"), BWKExtensions::localize(achievement->title));
        app.advance(3.1);
    }
    EXPECT_FALSE(app.isShown("PanelAchievements/card"));
}

TEST_F(HeadsUpDisplayTest, AnAchievementMakesWayForAScreen) {
    const std::vector<AchievementType>& all = services.achievements.AllAchievements();
    // The longest description is chosen as the hardest case for the room above the screen.
    services.ui.showAchievements({&*std::ranges::max_element(
        all, {}, [](const AchievementType& achievement) { return achievement.description.size(); })});
    app.advance(1);
    services.ui.showFindStaffWindow(1);
    app.advance(1);
    // The lower edge of the achievement may touch the screen's card but not cover it.
    EXPECT_LE(app.find("PanelAchievements/card").canvasRect().bottom(), app.find("PanelFindStaff/card").canvasRect().y);
    photograph("hud-achievement-over-a-screen");
}

TEST_F(HeadsUpDisplayTest, UnitsCountUpInGameTimeAndAFullChartCutsTheProductsLog) {
    const GamePtr game = sell("Castle Keeper", std::vector<double>(29, 100));
    // This makes 30 weeks, one more than the chart holds. Updating the card cuts the product's log
    // back to 29 as well, so the two stay equal in length.
    game->salesCashLog.push_back(70'000);
    SalesCard card = cardOf(*game, game->title, 7);
    // At a price of 7 and a rate of 0.5, each unit brings in 3.5. The week's 70'000 therefore
    // stands for 20'000 units, which takes the count from 84.2K to 104.2K.
    card.royaltyRate = 0.5;
    services.ui.updateSalesCard(card);
    EXPECT_EQ(game->salesCashLog.size(), 29u);
    EXPECT_EQ(weeksOf("salesChart").size(), 29u);

    // Units are counted in game time, so two seconds of pause must leave them at 84.2K.
    manager.playerPause = true;
    app.advance(2);
    EXPECT_EQ(app.textOf("textUnits"), "Units: 84.2K");
    manager.playerPause = false;
    app.advance(4.3);
    EXPECT_EQ(app.textOf("textUnits"), "Units: 104.2K");

    // The card needs a moment to leave, so it is checked after 0.6 seconds and not at once.
    services.ui.removeSalesCard(game->id, true);
    app.advance(0.6);
    EXPECT_FALSE(app.isShown("salesCard"));
}

TEST_F(HeadsUpDisplayTest, RisingSalesShrinkTheBarsOfEarlierWeeks) {
    const GamePtr game = sell("Castle Keeper", {10e3});
    app.advance(4.3);
    for (const double cash : {20e3, 30e3, 40e3}) {
        // The new week has to be in the log before the card is made, because cardOf takes the last
        // entry as the cash to count in. Each week then gets 4.3 seconds to finish.
        game->salesCashLog.push_back(cash);
        services.ui.updateSalesCard(cardOf(*game, game->title, 7));
        app.advance(4.3);
    }
    std::vector<float> heights;
    for (const WeeklyChart::Week& week : weeksOf("salesChart"))
        heights.push_back(week.first.scaleY());
    // Bars are measured against the best week: with 40'000 as the top, 10'000 stands at 0.25,
    // 20'000 at 0.5 and 30'000 at 0.75.
    EXPECT_EQ(heights, (std::vector<float>{0.25f, 0.5f, 0.75f, 1}));
    photograph("hud-rising-sales");
}

TEST_F(HeadsUpDisplayTest, ARestoredMMOShowsItsLatestCostsBesideItsLatestSales) {
    // There are two weeks of sales but four of costs. The chart must pair the last two costs, 30
    // and 40, with them; against the best sales of 100 these give 0.3 and 0.4. The older costs
    // stay in the game's log.
    const GamePtr game = sell("Endless Meadow", {100, 80}, {1, 2, 30, 40});
    EXPECT_FLOAT_EQ(weeksOf("salesChart").front().second.scaleY(), 0.3f);
    EXPECT_FLOAT_EQ(weeksOf("salesChart").back().second.scaleY(), 0.4f);
    EXPECT_EQ(game->maintenanceLog.size(), 4u);
}

TEST_F(HeadsUpDisplayTest, AGameThatHasLeftTheMarketGetsNoCardAfterALoad) {
    const GamePtr game = sell("Endless Meadow", {100, 80});
    game->currentSalesCash = 180;
    for (const bool soldOut : {false, true}) {
        game->soldOut = soldOut;
        game->totalSalesCash = 200; // A late interview can raise it.
        // The reset makes the cards anew, as after a load. Only soldOut may decide whether there
        // is a card, not the difference between the current 180 and the total of 200.
        services.visualsManager.reset();
        EXPECT_EQ(app.isShown("salesCard"), !soldOut);
    }
}

TEST_F(HeadsUpDisplayTest, ACardIsDraggedOpenToOrderAReportAndOnlyOneIsOpen) {
    const GamePtr game = sell("Castle Keeper", {40, 58});
    sell("Moss", {10, 12});
    app.advance(4.5);
    const std::vector<SceneObject*> cards = app.findAll("salesCard");
    // Measured while the cards are still closed, so the drag starts from a point that was on the
    // first card.
    const Vec2 grip = cards[0]->canvasRect().center();
    app.tap(*cards[1]);
    app.drag(grip, grip - Vec2{160, 0});
    app.advance(0.5);
    // The second card was opened by the tap, so a single report button means that opening the
    // first one has closed it.
    ASSERT_EQ(app.findAll("buttonGameReport").size(), 1u);

    app.tap(*cards[1]);
    app.advance(0.1);
    app.tapAgain();
    app.advance(0.5);
    EXPECT_TRUE(cards[1]->find("buttonGameReport").isActiveInHierarchy()) << "a double click only opens it";

    app.tap(*cards[0]);
    app.advance(0.5);
    app.tap("buttonGameReport");
    EXPECT_EQ(company.PlayerCharacter()->flags.postMortemGameId, game->id);
    EXPECT_FALSE(app.isShown("contextMenu"));
}

TEST_F(HeadsUpDisplayTest, AnMMOIsTakenOffTheMarketFromItsCard) {
    const GamePtr game = sell("Endless Meadow", {100, 80}, {30, 40});
    app.advance(0.5);
    app.tap("salesCard");
    const GamePtr expansion = conceiveGame("Endless Meadow: More Sheep");
    // An expansion belongs to its MMO by the sequel id. While one is being made, the MMO cannot be
    // taken off the market.
    expansion->flags.isExtensionPack = true;
    expansion->sequelTo = game->id;
    app.advance(0.5);
    EXPECT_TRUE(app.find("buttonTakeOffMarket").get<bool>("inactive"));

    // The expansion moves from current project to released games, and leaves no current project
    // behind. The button stays blocked until the expansion is sold out.
    company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
    app.advance(0.5);
    EXPECT_TRUE(app.find("buttonTakeOffMarket").get<bool>("inactive")) << "its sales have not joined yet";

    expansion->soldOut = true;
    app.advance(0.5);
    app.tap("buttonTakeOffMarket");
    app.advance(0.5);
    app.tap("PanelPromptYesNo/buttonYes");
    EXPECT_TRUE(game->flags.saleCancelled);
}

TEST_F(HeadsUpDisplayTest, ACampaignsHypeIsCountedInWhileItPulses) {
    auto& hype = *app.scene().find<WidgetHype>();
    // While the campaign's 30 points pulse, they are held back from the 130 and 100 is shown.
    // After about three seconds the full amount appears, and the scale must be back at exactly
    // one.
    hype.pulsate(30);
    hype.show(130);
    EXPECT_EQ(app.textOf("hype"), "Hype 100");
    app.advance(3.1);
    hype.show(130);
    EXPECT_EQ(app.textOf("hype"), "Hype 130");
    EXPECT_EQ(hype.object().scale(), (Vec2{1, 1}));
}

TEST_F(HeadsUpDisplayTest, CardsShrinkUntilAllFit) {
    PlatformType& console = sellConsole();
    console.maintenanceLog = {20, 45, 80, 120, 60};
    console.repairPointsLog = {10, 20, 22, 70, 35};
    console.maintenancePoints = 25;
    // Gives the console its maintenance figures as well as its sales card, so that the taller form
    // takes part in the layout.
    services.ui.updateMaintenanceCard(console);
    sell("Endless Meadow", {30, 58, 60}, {4, 9, 12});
    app.advance(1);
    app.tap(*app.findAll("salesCard").back());
    app.advance(0.5);
    photograph("hud-console");

    // With the console and the MMO this makes six cards, one of them opened, and the last must
    // still end inside the window.
    for (const char* title : {"Moss", "Castle Keeper", "Tin Town", "Dust"})
        sell(title, {40, 58, 50, 41, 33});
    app.tap(*app.findAll("salesCard").front());
    app.advance(1);
    // The layout is brought up to date before measuring, so that the positions are not those of an
    // earlier arrangement.
    app.find("salesCards/cards").relayout();
    EXPECT_LE(app.findAll("salesCard").back()->canvasRect().bottom(), app.canvas().size().y);
    photograph("hud-crowded");
}

TEST_F(HeadsUpDisplayTest, SalesCardsStayClearOfTheBusyLabs) {
    company.flags.hwLabUnlocked = company.flags.rndLabUnlocked = true;
    // Both labs must be unlocked and entered, and each gets a project below, so that both of their
    // cards are busy and take up room.
    company.flags.enterHwLab = company.flags.enterRndLab = true;
    moveToOffice(4);
    manager.startProject(*services.research.ownConvention);
    manager.startProject(*services.research.AAACustomHardware);
    manager.playerPause = true;
    services.ui.updateMaintenanceCard(sellConsole());
    sell("Endless Meadow", {30, 58, 60}, {4, 9, 12});
    for (const char* title : {"Moss", "Castle Keeper", "Tin Town", "Dust", "Orbit Raiders", "Kettle Wars"})
        sell(title, {40, 58, 50, 41, 33});
    app.advance(1);
    photograph("hud-labs-closed");
    // The last card is opened by its handle, as it is the one closest to the lab cards beneath.
    app.tap(app.findAll("salesCard").back()->find("handle"));

    // Each zone is checked in turn, since moving the camera may change what the lab cards show.
    // The trace names the zone in a failure.
    for (const int zone : {GameManager::OFFICE_ZONE, GameManager::RND_LAB_ZONE, GameManager::HW_LAB_ZONE}) {
        SCOPED_TRACE(zone);
        services.visualsManager.gameCamera.scrollToZone(zone, false);
        app.advance(1);
        photograph("hud-labs-" + std::to_string(zone));
        app.scene().canvas().relayout();
        for (const char* lab : {"labs/hwCard", "labs/rndCard"})
            EXPECT_LE(app.findAll("salesCard").back()->canvasRect().bottom(), app.find(lab).canvasRect().y);
    }
}

TEST_F(HeadsUpDisplayTest, ARestoredConsoleTakesRepairsAndNewWeeks) {
    PlatformType& console = sellConsole();
    // Both logs start at 29 weeks, the most the chart keeps, so the next week has to push out the
    // oldest.
    console.maintenanceLog.assign(29, 198);
    console.repairPointsLog.assign(29, 1);
    console.maintenancePoints = 150;
    services.ui.updateMaintenanceCard(console);
    console.repairPoints = 99;
    services.ui.updateRepairPoints(console);
    // Repairs are drawn on the scale of the backlog: 99 against 198 is half the height.
    EXPECT_FLOAT_EQ(weeksOf("backlogChart").back().second.scaleY(), 0.5f);
    EXPECT_EQ(app.textOf("textBacklog"), "Backlog: 150");
    // The label has to be written again in the new language with the same number.
    services.gameController.SetLanguageBWK("de");
    EXPECT_EQ(app.textOf("textBacklog"), "Rückstand: 150");

    console.maintenanceLog.push_back(160);
    services.ui.updateMaintenanceCard(console);
    EXPECT_EQ(weeksOf("backlogChart").size(), 29u);
    EXPECT_EQ(console.maintenanceLog.size(), 29u);
    ASSERT_EQ(console.repairPointsLog.size(), 29u);
    // The 99 repairs of the finished week are now next to last, because the new week has taken the
    // last place. The running count starts again from zero.
    EXPECT_EQ(console.repairPointsLog[27], 99);
    EXPECT_EQ(console.repairPoints, 0);

    app.advance(1);
    EXPECT_NEAR(console.satisFaction, 0.886, 0.02);
}

TEST(ConsoleSatisfactionTest, FollowsTheBacklogWithinItsBounds) {
    constexpr double WEEK = GameManager::MILLISECONDS_PER_WEEK;
    PlatformType console;
    console.satisFaction = 0.5;
    // Pairs of backlog and the change it makes within one week. The steps lie between 32 and 33
    // and between 122 and 123, while 66 and 99 leave satisfaction as it was, as does a console
    // with no backlog recorded.
    const std::pair<std::optional<double>, double> changes[] = {{std::nullopt, 0}, {32, 0.32},    {33, 0.16},   {66, 0},
                                                                {99, 0},           {122, -0.229}, {123, -0.457}};
    for (const auto& [backlog, change] : changes) {
        console.maintenancePoints = backlog;
        // Each row is measured from the same 0.5, so the calculation must return its result
        // without storing it in the console.
        EXPECT_NEAR(WidgetConsoleMaintenanceContainer::calculateSatisfaction(console, WEEK), 0.5 + change, 0.001);
    }
    // At 123 one week costs 0.457, so nine weeks would fall far below the limit; the result stops
    // at -0.3. With no backlog it stops at 1.3 in the same way.
    EXPECT_EQ(WidgetConsoleMaintenanceContainer::calculateSatisfaction(console, 9 * WEEK), -0.3);
    console.maintenancePoints = 0;
    EXPECT_EQ(WidgetConsoleMaintenanceContainer::calculateSatisfaction(console, 9 * WEEK), 1.3);
}

} // namespace
} // namespace bwk
