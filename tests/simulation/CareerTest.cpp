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
Year 3: 8 games, cash 5848000, 6913 fans, 6011 draws
Year 4: 11 games, cash 7797472, 8698 fans, 9374 draws
Year 5: 13 games, cash 10204886, 10010 fans, 13507 draws
Year 6: 15 games, cash 11761303, 12046 fans, 20054 draws
Year 7: 17 games, cash 23588264, 20754 fans, 25637 draws
Year 8: 19 games, cash 15694000, 24517 fans, 30946 draws
Year 9: 22 games, cash 39995031, 50263 fans, 37772 draws
Year 10: 24 games, cash 30808253, 69135 fans, 45425 draws
Year 11: 26 games, cash 34125702, 84616 fans, 51835 draws
Year 12: 28 games, cash 39645397, 103100 fans, 59681 draws
Year 13: 29 games, cash 38645400, 100799 fans, 66956 draws
Year 14: 31 games, cash 54650244, 104130 fans, 74571 draws
Year 15: 33 games, cash 54253024, 130757 fans, 86662 draws
Year 16: 35 games, cash 92958164, 114529 fans, 97938 draws
Year 17: 36 games, cash 63578367, 112192 fans, 105558 draws
Year 18: 37 games, cash 105641058, 111468 fans, 108522 draws
Year 19: 39 games, cash 144311139, 103538 fans, 125355 draws
Year 20: 41 games, cash 138936035, 124497 fans, 137067 draws
Year 21: 43 games, cash 132814289, 137578 fans, 153228 draws
Year 22: 44 games, cash 130602461, 158035 fans, 171702 draws
Year 23: 46 games, cash 86359822, 182820 fans, 185124 draws
Year 24: 47 games, cash 144478041, 147531 fans, 188166 draws
Year 25: 49 games, cash 128989929, 159233 fans, 210972 draws
Year 26: 50 games, cash 284356794, 227764 fans, 231714 draws
Year 27: 52 games, cash 312799890, 269653 fans, 251171 draws
Year 28: 53 games, cash 305803709, 303412 fans, 277281 draws
Year 29: 54 games, cash 294479100, 355502 fans, 296344 draws
Year 30: 56 games, cash 242078987, 363767 fans, 316650 draws
Year 31: 57 games, cash 222419907, 373130 fans, 341507 draws
In all: 50647+46853 points, scores 397.10, revenue 475930623, costs 406070911, salaries 638000, final score 38636142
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
Year 4: 11 games, cash 7787516, 10869 fans, 9458 draws
Year 5: 14 games, cash 9764389, 10985 fans, 14694 draws
Year 6: 16 games, cash 17200603, 18819 fans, 18615 draws
Year 7: 18 games, cash 18648141, 24061 fans, 24149 draws
In all: 3246+2928 points, scores 139.98, revenue 22845739, costs 18777000, salaries 278000, final score 15769801
)");
}

} // namespace
} // namespace bwk
