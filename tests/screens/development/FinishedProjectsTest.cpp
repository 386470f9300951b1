/*
 * Orders an engine, a console, a contract and a report from the office's menu and plays on until
 * each is finished. A test first grants the research, money or flags that the command needs, then
 * calls order to open its screen, fills that in through the Player helpers and waits with
 * workUntil. The results are read from the company and the manager, not just from the screen.
 */
#include "../RunningStudio.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/Research.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/EngineType.h"
#include "support/player/Choices.h"
#include "support/player/Concept.h"
#include "support/player/History.h"
#include "support/player/Office.h"
#include "support/player/SideProjects.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::HasSubstr;

/// Work that is ordered from the office's menu, and waited for until it can be used.
class FinishedProjectsTest : public RunningStudio {
protected:
    /// Answers whatever comes up meanwhile.
    bool workUntil(const std::function<bool()>& isDone) {
        // Time runs in steps of at most one second, with messages read after each step that did
        // not finish the work. After 240 rounds it gives up, and asking isDone once more turns
        // that into false.
        for (int seconds = 0; seconds < 240 && !app.advanceUntil(isDone, 1); ++seconds)
            Player::readMessages(app);
        return isDone();
    }

    // Messages are read first, as an open one would stand between the player and the menu. A
    // failed ASSERT leaves only this helper, so the calling test still runs on. The person is
    // given for commands that belong to one member of staff.
    void order(const char* command, const char* screen, const Character* person = nullptr) {
        app.advance(1);
        Player::readMessages(app);
        ASSERT_TRUE(Player::giveCommand(app, command, person));
        ASSERT_TRUE(app.advanceToScreen(screen));
    }
};

TEST_F(FinishedProjectsTest, AnEngineIsBuiltAndAGameGetsItsGraphics) {
    const ResearchItemPtr graphics = services.research.findById("2D Graphics V2");
    company.setCash(1'000'000);
    company.researchCompleted.push_back(services.research.CustomEngine);
    order("icon_engine", GameStates::CreateCustomEngine);
    ASSERT_TRUE(Player::createEngine(app, {graphics->NameLocalized()}));
    ASSERT_TRUE(workUntil([this] { return !company.engines.empty(); }));

    order("icon_game_new", GameStates::DevelopNewGame);
    // No name was typed for the engine, so it is found under its default one.
    Player::fillConcept(app, {.engine = "Game Engine #1"});
    Player::startDevelopment(app, graphics->NameLocalized());
    EXPECT_EQ(company.currentGame->engine, company.engines.front());
    EXPECT_THAT(company.currentGame->features, testing::ElementsAre(graphics));
}

TEST_F(FinishedProjectsTest, AConsoleIsBuiltInTheLabAndBecomesAPlatform) {
    addOldGame("Star Shepherd")->unitsSold = 2'000'000;
    company.flags.hwLabUnlocked = company.flags.enterHwLab = true;
    company.researchCompleted.push_back(services.research.CustomEngine);
    moveToOffice(4);
    company.setCash(200'000'000);
    app.tap("labs/hwCard/textZoneName");
    app.advance(1);
    // The slider runs from 0 to 1; this is the full budget.
    Player::slideTo(app, "labs/hwCard/sliderBudget", 1);
    order("icon_console", GameStates::Console);
    app.tap("inputName");
    // The line break ends the input.
    app.type("Teapot\n");
    ASSERT_TRUE(Player::developConsole(app));
    // The manager drops its project once the console is done, which serves as the signal.
    ASSERT_TRUE(workUntil([this] { return !manager.currentHwProject; }));

    const PlatformPtr console = company.getLatestCustomConsole();
    ASSERT_TRUE(console);
    EXPECT_EQ(console->name, "Teapot");
    EXPECT_THAT(company.licencedPlatforms, testing::Contains(console));
    EXPECT_TRUE(company.flags.boolFlags["console1Used"]);
}

TEST_F(FinishedProjectsTest, ContractWorkIsPaidOnDelivery) {
    company.flags.contractsEnabled = true;
    Character& founder = *company.staff.front();
    // Strong factors let the founder finish within the limit of workUntil.
    founder.designFactor = founder.technologyFactor = founder.speedFactor = 3;
    order("icon_contract", GameStates::ContractWork);
    ASSERT_TRUE(Player::acceptContract(app));
    // Kept now, because the manager no longer has the contract after delivery.
    const double payment = manager.currentContract->payment;
    const double cash = company.cash();

    // Any rise in cash ends the wait; the exact sum below then shows that nothing but the payment
    // came in.
    ASSERT_TRUE(workUntil([&] { return company.cash() > cash; }));
    EXPECT_EQ(company.cash(), cash + payment);
    EXPECT_EQ(manager.currentContract, nullptr);
}

TEST_F(FinishedProjectsTest, AReportIsOrderedAndRead) {
    const GamePtr game = addOldGame("Star Shepherd");
    // The game gets its four reviews and counts as already announced, so the test need not play
    // through them before a report becomes possible.
    game->reviews.resize(4);
    game->reviewMessageDisplayed = true;
    ASSERT_TRUE(workUntil([&] { return game->canDoPostMortem(); }));
    order("icon_game_report", GameStates::GameHistory, company.staff.front().get());
    Player::pickFromHistory(app, game->title);
    ASSERT_TRUE(workUntil([&] { return Knowledge::hasComboKnowledge(company, *game); }));

    // The finished report may come as a dialog or as a card, so either ends the wait.
    ASSERT_TRUE(app.advanceUntil([this] { return Player::isDialogOpen(app) || Player::openCard(app); }));
    Player::readPage(app);
    app.advance(0.6);
    photograph("game-report");
    EXPECT_THAT(app.textOf("PanelNotifications"), HasSubstr("post-release analysis of Star Shepherd"));
    EXPECT_EQ(app.textOf("PanelNotifications/answers"), "OK");
    Player::readMessages(app);
    EXPECT_FALSE(manager.isGamePaused());
}

} // namespace
} // namespace bwk
