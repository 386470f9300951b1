#include "catalogue/topics/TopicType.h"
#include "engine/system/Files.h"
#include "events/Notification.h"
#include "support/HeadlessCareer.h"
#include "support/HeadlessGame.h"
#include "support/Ledger.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// All that tells one run of a career from another.
std::string chronicleOf(int seed) {
    // What the player has met in earlier careers is remembered, and changes the next.
    Files::remove(Files::dataFolder());
    HeadlessGame game({.seed = seed});
    HeadlessCareer(game, 1).playUntilYear(3);
    const Company& company = game.company();
    std::ostringstream text;
    text.precision(17);
    text << company.randomCalled << ' ' << company.cash() << ' ' << company.fans() << ' ' << game.manager.gameTime;
    for (const GamePtr& made : company.gameLog)
        text << '\n' << made->topic->id << ' ' << made->designPoints << ' ' << made->score << ' ' << made->revenue;
    for (const NotificationPtr& page : game.ui.shown)
        text << '\n' << page->text;
    return text.str();
}

TEST(Career, TheSameSeedGivesTheSameGame) {
    const std::string chronicle = chronicleOf(7);
    EXPECT_EQ(chronicleOf(7), chronicle);
    EXPECT_NE(chronicleOf(8), chronicle);
}

TEST(Career, AFounderOnTheirOwnMeansGetsOutOfTheGarage) {
    HeadlessGame game({.tutorial = true, .gameLengthModifier = 1.16667F});
    HeadlessCareer career(game, 1);
    career.playUntilYear(10);
    EXPECT_GT(game.company().currentLevel, 1);
}

TEST(Career, AWellFundedStudioSeesEverythingThroughSavesAndLoads) {
    HeadlessGame game({.tutorial = true});
    HeadlessCareer career(game, 2);
    career.hasPatron = career.reloads = true;
    career.playUntilYear(32);

    const Company& company = game.company();
    EXPECT_TRUE(company.flags.endGameShown);
    EXPECT_EQ(company.currentLevel, 4);
    EXPECT_TRUE(company.flags.rndLabUnlocked);
    EXPECT_TRUE(company.getLatestCustomConsole());
    EXPECT_GT(company.engines.size(), 3U);
    for (const NotificationPtr& page : game.ui.shown)
        EXPECT_THAT(page->text, testing::Not(testing::ContainsRegex(R"(\{(\[|[0-9]\}))")))
            << "A blank is left unfilled";
    EXPECT_EQ(ledgerOf(company),
              "58 games, 50647+46853 points, scores 397.10, revenue 475930623, costs 406070911, cash 215712856, "
              "373105 fans, salaries 638000, 343918 draws, final score 38636142");
}

TEST(Career, AStudioInPirateModeKeepsItsLedger) {
    HeadlessGame game;
    game.company().flags.pirateMode = true;
    HeadlessCareer career(game, 3);
    career.hasPatron = true;
    career.playUntilYear(8);
    EXPECT_EQ(ledgerOf(game.company()),
              "19 games, 3246+2928 points, scores 139.98, revenue 22845739, costs 18777000, cash 16962420, "
              "25295 fans, salaries 278000, 26573 draws, final score 15769801");
}

} // namespace
} // namespace bwk
