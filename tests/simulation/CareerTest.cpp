/*
 * Lets a simulated player run whole careers without a screen and compares the outcome with what is
 * known. One test plays the same seed twice and expects identical chronicles; another only asks
 * that a founder gets ahead. The two ledger tests hold the economy to exact yearly figures, so a
 * change to costs, scores, sales or the order of random draws can show up there. The ledger is
 * attached before the career starts, so that it covers the first year as well.
 */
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
    // With 17 significant digits two different doubles never print alike, so even the smallest
    // drift in cash or score shows in the comparison.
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
    // A different seed has to give a different chronicle; otherwise the match above could come
    // from a text that never varies.
    EXPECT_NE(chronicleOf(8), chronicle);
}

TEST(Career, AFounderOnTheirOwnMeansGetsOutOfTheGarage) {
    HeadlessGame game({.tutorial = true, .gameLengthModifier = 1.16667F});
    // No patron is set here, unlike in the two ledger tests, so the founder has to earn the way to
    // a higher level.
    HeadlessCareer career(game, 1);
    career.playUntilYear(10);
    EXPECT_GT(game.company().currentLevel, 1);
}

TEST(Career, AWellFundedStudioSeesEverythingThroughSavesAndLoads) {
    HeadlessGame game({.tutorial = true});
    const Ledger ledger(game.services);
    HeadlessCareer career(game, 2);
    // Both switches have to be set before playing begins.
    career.hasPatron = career.reloads = true;
    career.playUntilYear(32);

    const Company& company = game.company();
    EXPECT_TRUE(company.flags.endGameShown);
    EXPECT_EQ(company.currentLevel, 4);
    EXPECT_TRUE(company.flags.rndLabUnlocked);
    EXPECT_TRUE(company.getLatestCustomConsole());
    EXPECT_GT(company.engines.size(), 3U);
    // Looks for marks that should have been filled in before a text is shown: an opening brace
    // followed by a square bracket, or a single digit in braces such as {0}.
    for (const NotificationPtr& page : game.ui.shown)
        EXPECT_THAT(page->text, testing::Not(testing::ContainsRegex(R"(\{(\[|[0-9]\}))")))
            << "A blank is left unfilled";
    // Playing until year 32 completes 31 years, hence 31 lines. Games and draws are running
    // totals: year 25 adds no game to the 47 of year 24, yet 1,013 draws, from 202,981 to 203,994.
    // The first line that differs tells in which year a run left the known course, and later lines
    // usually differ as a consequence.
    ledger.expect(R"(
Year 1: 3 games, cash 2052260, 392 fans, 1236 draws
Year 2: 6 games, cash 5208749, 8001 fans, 3174 draws
Year 3: 8 games, cash 5851180, 8733 fans, 5863 draws
Year 4: 11 games, cash 13702623, 13378 fans, 9265 draws
Year 5: 13 games, cash 11852062, 15067 fans, 13853 draws
Year 6: 15 games, cash 25880793, 29829 fans, 19439 draws
Year 7: 18 games, cash 24679866, 33041 fans, 24876 draws
Year 8: 20 games, cash 28204746, 43149 fans, 30832 draws
Year 9: 22 games, cash 43278412, 58734 fans, 37816 draws
Year 10: 24 games, cash 36078095, 63222 fans, 43179 draws
Year 11: 26 games, cash 32666701, 74368 fans, 51087 draws
Year 12: 28 games, cash 35649000, 92248 fans, 58492 draws
Year 13: 30 games, cash 51605829, 94834 fans, 66817 draws
Year 14: 32 games, cash 49856197, 112203 fans, 73144 draws
Year 15: 34 games, cash 56068243, 127064 fans, 84948 draws
Year 16: 36 games, cash 269911756, 185434 fans, 99608 draws
Year 17: 37 games, cash 282744006, 185962 fans, 103704 draws
Year 18: 39 games, cash 284307331, 210138 fans, 120766 draws
Year 19: 40 games, cash 302105600, 218981 fans, 132903 draws
Year 20: 41 games, cash 306684170, 241384 fans, 141052 draws
Year 21: 43 games, cash 329413133, 273233 fans, 156724 draws
Year 22: 45 games, cash 412767600, 341011 fans, 174296 draws
Year 23: 46 games, cash 380561491, 368111 fans, 194386 draws
Year 24: 47 games, cash 375912184, 406620 fans, 202981 draws
Year 25: 47 games, cash 331825564, 405047 fans, 203994 draws
Year 26: 47 games, cash 259520889, 403521 fans, 205754 draws
Year 27: 49 games, cash 186783822, 391506 fans, 221101 draws
Year 28: 50 games, cash 153236782, 435717 fans, 243373 draws
Year 29: 52 games, cash 162216064, 445423 fans, 259927 draws
Year 30: 54 games, cash 139497675, 520043 fans, 276607 draws
Year 31: 55 games, cash 117871136, 481598 fans, 292771 draws
In all: 43992+38496 points, scores 391.24, revenue 738422022, costs 509608256, salaries 640000, final score 37922493
)");
}

TEST(Career, AStudioInPirateModeKeepsItsLedger) {
    HeadlessGame game;
    // The flag is set before the career begins, so all seven years recorded below are played in
    // this mode.
    game.company().flags.pirateMode = true;
    const Ledger ledger(game.services);
    HeadlessCareer career(game, 3);
    career.hasPatron = true;
    career.playUntilYear(8);
    ledger.expect(R"(
Year 1: 3 games, cash 1929942, 33 fans, 1205 draws
Year 2: 6 games, cash 3906679, 176 fans, 3003 draws
Year 3: 9 games, cash 6176111, 1323 fans, 6182 draws
Year 4: 11 games, cash 7801432, 14205 fans, 9324 draws
Year 5: 14 games, cash 16779399, 21090 fans, 14375 draws
Year 6: 16 games, cash 12049881, 18034 fans, 17901 draws
Year 7: 18 games, cash 16447119, 43502 fans, 23070 draws
In all: 3079+3023 points, scores 137.77, revenue 22771353, costs 17162000, salaries 255000, final score 16722729
)");
}

} // namespace
} // namespace bwk
