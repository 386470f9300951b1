/*
 * Plays a first game through the screens as a newcomer would, and checks that closing the window
 * costs nothing. `playUntil` drives it all: it reads messages, tests a goal and lets a little time
 * pass, until the goal is met or the wait is too long. The steps build on each other, from
 * founding the company through three planned stages to the release, so they must be called in that
 * order. `expectSameAfterRestart` swaps the application in the middle of this, and the test then
 * carries on with the loaded company.
 */
#include "persistence/DataStore.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Concept.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "support/player/Stages.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

constexpr char TITLE[] = "Moonlit Mile";
constexpr double LONGEST_WAIT_SECONDS = 120;

/// What a player would miss if it were not there after starting again.
std::string standingOf(const Company& company) {
    std::string standing =
        fmt::format("{} of {}, on {}: {:.0f} cash, {} fans, {} research", company.name, company.PlayerName(),
                    company.getCurrentDate().ToString(), company.cash(), company.fans(), company.researchPoints());
    // A copy, so that adding the game in development to the list leaves the company's own log
    // alone.
    GameList games = company.gameLog;
    if (company.currentGame)
        games.push_back(company.currentGame);
    for (const GamePtr& game : games)
        standing += fmt::format("\n{}: {} design, {} technology, {} bugs, {} steps, score {:.2f}, earned {:.0f}",
                                game->title, game->designPoints, game->technologyPoints, game->bugs,
                                game->featureLog.size(), game->score, game->revenue);
    return standing;
}

/// A newcomer, who starts with an empty data folder and reads whatever the game has to say.
class FirstPlayable : public testing::Test {
protected:
    // Looked up at each call, because a restart replaces the application and with it the company.
    // A reference kept across `expectSameAfterRestart` would dangle.
    Company& company() { return app->services.company(); }
    Game& game() { return *company().currentGame; }

    void playUntil(const std::string& goal, const std::function<bool()>& isReached) {
        // Steps of a tenth of a second: 120 seconds make 1200 rounds. Messages are read before the
        // goal is tested, so that an open one does not stand in its way.
        for (int tenths = 0; tenths < LONGEST_WAIT_SECONDS * 10; ++tenths) {
            Player::readMessages(*app);
            if (isReached())
                return;
            app->advance(0.1);
        }
        throw std::runtime_error("Waited in vain for " + goal + " on " + app->screen());
    }

    void playUntilScreen(const char* screen) {
        playUntil(screen, [&] { return app->screen() == screen; });
    }

    void startFirstGame() {
        Player::startFirstCompany(*app);
        // Here the goal is itself the deed: `giveCommand` is tried every round until it succeeds,
        // and the first success ends the wait, so the command is given once.
        playUntil("the first command", [&] { return Player::giveCommand(*app, "icon_game_new"); });
        playUntilScreen(GameStates::DevelopNewGame);
        Player::designGame(*app, {.title = TITLE});
    }

    void planStage(int stage) {
        playUntilScreen(GameStates::DevelopmentStage);
        EXPECT_EQ(app->services.gameManager.getCurrentDevStage(), stage);
        Player::confirmStage(*app, {.sliders = {{0.8f, 0.6f, 0.3f}}});
    }

    void fixBugsAndRelease() {
        // The number of bugs is tested first, so the button is looked for only when none is left.
        playUntil("the last bug", [&] { return game().bugs == 0 && Player::canFinishGame(*app); });
        Player::finishGame(*app);
        playUntilScreen(GameStates::GameComplete);
        Player::releaseFinishedGame(*app);
        playUntilScreen(GameStates::Reviews);
        Player::readReviews(*app);
    }

    /// Closes the window and starts again, as far as the moment when the saved company is back.
    void expectSameAfterRestart() {
        const std::string before = standingOf(company());
        app->quit();
        // The old application must be gone before the next is built. A plain assignment would
        // create the new one while the old one still lived.
        app.reset();
        app = std::make_unique<GameApplication>();
        Player::tapTitle(*app);
        ASSERT_TRUE(app->advanceUntil([&] { return app->services.gameManager.company != nullptr; }));
        // Compared as soon as the company is there and before waiting for the office, since time
        // that runs on would change the date and the cash.
        EXPECT_EQ(standingOf(company()), before);
        Player::awaitOffice(*app);
    }

    std::unique_ptr<GameApplication> app = std::make_unique<GameApplication>();
};

TEST_F(FirstPlayable, ANewcomerReleasesAGameSavesAndContinues) {
    startFirstGame();
    EXPECT_EQ(company().name, "Lantern Games");
    for (const int stage : {1, 2, 3})
        planStage(stage);
    EXPECT_GT(game().designPoints + game().technologyPoints, 0);
    fixBugsAndRelease();

    playUntil("the release", [&] { return !company().gameLog.empty(); });
    const GamePtr released = company().gameLog.front();
    EXPECT_EQ(released->title, TITLE);
    EXPECT_THAT(released->reviews, testing::SizeIs(4));
    EXPECT_THAT(company().tutorialMessagesShown, testing::Not(testing::IsEmpty()));
    const double cashAtRelease = company().cash();
    playUntil("sales", [&] { return released->salesCashLog.size() >= 2 && company().cash() > cashAtRelease; });

    Player::saveGame(*app);
    EXPECT_THAT(app->services.gameManager.GetSaveGames(), testing::SizeIs(2)) << "the autosave and the company's slot";
    // Taken as a number before the restart. `released` belongs to the closed application and earns
    // nothing more, which is why the game is fetched from the new company's log afterwards.
    const double earned = released->revenue;
    expectSameAfterRestart();
    playUntil("more sales", [&] { return company().gameLog.front()->revenue > earned; });
}

TEST_F(FirstPlayable, ClosingTheWindowDuringDevelopmentLosesNothing) {
    startFirstGame();
    planStage(1);
    planStage(2);
    const int points = game().designPoints + game().technologyPoints;
    // Waits for points beyond those at the planning of stage two, so that the window closes in the
    // midst of work whose progress would be missed.
    playUntil("more points", [&] { return game().designPoints + game().technologyPoints > points; });

    expectSameAfterRestart();

    planStage(3);
    fixBugsAndRelease();
    playUntil("the release", [&] { return !company().gameLog.empty(); });
    EXPECT_EQ(company().gameLog.front()->title, TITLE);
}

} // namespace
} // namespace bwk
