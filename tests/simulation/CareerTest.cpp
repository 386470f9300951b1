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
    const Ledger ledger(game.services);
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
    ledger.expect(R"(
Year 1: 3 games, cash 1998864, 334 fans, 1236 draws
Year 2: 6 games, cash 4564245, 6332 fans, 3174 draws
Year 3: 8 games, cash 5848000, 6913 fans, 5976 draws
Year 4: 11 games, cash 7933682, 9130 fans, 9504 draws
Year 5: 13 games, cash 9833968, 12159 fans, 14109 draws
Year 6: 15 games, cash 11797407, 12994 fans, 19394 draws
Year 7: 17 games, cash 13738000, 23550 fans, 25104 draws
Year 8: 19 games, cash 35825591, 159967 fans, 31893 draws
Year 9: 21 games, cash 31415902, 162263 fans, 37703 draws
Year 10: 23 games, cash 19809402, 185098 fans, 43723 draws
Year 11: 25 games, cash 32836304, 215043 fans, 49017 draws
Year 12: 26 games, cash 36517170, 238291 fans, 55738 draws
Year 13: 28 games, cash 99448820, 295901 fans, 60926 draws
Year 14: 29 games, cash 68334291, 288087 fans, 70225 draws
Year 15: 31 games, cash 53904198, 338907 fans, 81124 draws
Year 16: 32 games, cash 155044628, 338047 fans, 92156 draws
Year 17: 35 games, cash 253422640, 408484 fans, 107339 draws
Year 18: 36 games, cash 255924199, 419415 fans, 111035 draws
Year 19: 37 games, cash 219820437, 407409 fans, 125935 draws
Year 20: 39 games, cash 240545303, 487375 fans, 134867 draws
Year 21: 40 games, cash 257097844, 556816 fans, 150229 draws
Year 22: 42 games, cash 231612508, 565760 fans, 162529 draws
Year 23: 44 games, cash 114775285, 569034 fans, 175294 draws
Year 24: 45 games, cash 126630426, 604089 fans, 190332 draws
Year 25: 45 games, cash 216246071, 609146 fans, 203809 draws
Year 26: 46 games, cash 223565138, 681154 fans, 219739 draws
Year 27: 47 games, cash 203854850, 753600 fans, 228082 draws
Year 28: 49 games, cash 132209878, 747058 fans, 244166 draws
Year 29: 50 games, cash 109312396, 819482 fans, 264566 draws
Year 30: 52 games, cash 157756974, 1006710 fans, 281405 draws
Year 31: 53 games, cash 407070074, 1190568 fans, 301472 draws
In all: 43737+41122 points, scores 378.97, revenue 868638392, costs 794579565, salaries 659000, final score 41849886
)");
}

TEST(Career, AStudioInPirateModeKeepsItsLedger) {
    HeadlessGame game;
    game.company().flags.pirateMode = true;
    const Ledger ledger(game.services);
    HeadlessCareer career(game, 3);
    career.hasPatron = true;
    career.playUntilYear(8);
    ledger.expect(R"(
Year 1: 3 games, cash 1929578, 30 fans, 1205 draws
Year 2: 6 games, cash 3901157, 90 fans, 3003 draws
Year 3: 9 games, cash 5833102, 826 fans, 6182 draws
Year 4: 11 games, cash 7811565, 10921 fans, 9406 draws
Year 5: 13 games, cash 9789059, 11601 fans, 14650 draws
Year 6: 16 games, cash 15323769, 16845 fans, 19074 draws
Year 7: 18 games, cash 21136459, 23668 fans, 24473 draws
In all: 3325+3058 points, scores 143.55, revenue 25188560, costs 17991000, salaries 254000, final score 15945116
)");
}

} // namespace
} // namespace bwk
