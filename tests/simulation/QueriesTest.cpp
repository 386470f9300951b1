/*
 * Checks the lookups that answer questions about the current game without moving time: dates,
 * names, topic order, available genres and engine parts, chart positions and the looks of new
 * staff. Each test puts the company or the date into a known state and then asks the manager or
 * General. Where an answer may vary between calls, the test collects many of them in a set and
 * checks the set as a whole.
 */
#include "catalogue/research/Research.h"
#include "catalogue/topics/Topics.h"
#include "foundation/BWKExtensions.h"
#include "simulation/General.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

TEST(Queries, GameLengthsAreNamedForTheirYears) {
    HeadlessGame game;
    EXPECT_EQ(toString(game.manager.GameLengthFromFloat(1.0F)), "Fast_30");
    // The number in each name is 30 times the modifier. 1.16667 gives 35.0001, so the match cannot
    // rely on an exact product.
    EXPECT_EQ(toString(game.manager.GameLengthFromFloat(1.16667F)), "Default_35");
    EXPECT_EQ(toString(game.manager.GameLengthFromFloat(1.4F)), "Slow_42");
}

TEST(Queries, CatalogueDatesStretchWithTheGame) {
    HeadlessGame game({.gameLengthModifier = 1.5F});
    const General& general = game.services.general;
    // Year 12, month 6, week 2 lies 11 × 48 + 5 × 4 + 1 = 549 weeks after the start. Times 1.5
    // that is 823.5, rounded to 824. Passing true leaves out the stretch, and a date with a part
    // missing gives 0.
    EXPECT_EQ(general.getWeekFromDateString("12/6/2"), 824);
    EXPECT_EQ(general.getWeekFromDateString("12/6/2", true), 549);
    EXPECT_EQ(general.getWeekFromDateString("12/6"), 0);
}

TEST(Queries, KeysAreTranslatedAndTypedNamesLeftAlone) {
    EXPECT_EQ(General::GetTranslatedName("movie_companies/velmora"), "Velmora");
    EXPECT_EQ(General::GetTranslatedName("movie_companies/velmora movie_companies/ninth_orchard"),
              "Velmora Ninth Orchard");
    // Text is translated whole or not at all: a valid key followed by the unknown x/y is returned
    // exactly as typed.
    for (const char* typed : {"Robin", "", "A/B", "a/b/c", "a/b c/d", "movie_companies/velmora x/y", "///"})
        EXPECT_EQ(General::GetTranslatedName(typed), typed);
    // The last word moves to the front and the others keep their order.
    EXPECT_EQ(General::HandleSpecialName("Ada May Quill"), "Quill Ada May");
}

TEST(Queries, EveryFilmCompanyHasAName) {
    HeadlessGame game;
    std::set<std::string> keys;
    for (const int year : {1, 20}) {
        game.services.general.CurrentDate.year = year;
        // Calls in the same year can give different companies, so one call per year would not
        // reach all seven keys.
        for (int pick = 0; pick < 60; ++pick)
            keys.insert(game.services.general.GetProductionCompanyBasedOnDate());
    }
    EXPECT_EQ(keys.size(), 7U);
    for (const std::string& key : keys)
        EXPECT_NE(BWKExtensions::LocalizeTerm(key, "movie_companies"), "") << key;
}

TEST(Queries, EachCompanyMeetsTheTopicsInItsOwnFixedOrder) {
    HeadlessGame game;
    const General& general = game.services.general;
    const TopicList order = general.GetTopicOrder(game.company());
    EXPECT_TRUE(std::ranges::is_permutation(order, game.services.topics.topics));
    EXPECT_EQ(general.GetTopicOrder(game.company()), order);
    // Only the seed changes, so it alone must be able to alter the order. value() throws if the
    // company has no seed.
    ++game.company().seed.value();
    EXPECT_NE(general.GetTopicOrder(game.company()), order);
}

TEST(Queries, ResearchOpensGenresAndEngineParts) {
    HeadlessGame game;
    const Research& research = game.services.research;
    EXPECT_EQ(game.manager.GetAvailableGenres().size(), 5U);
    EXPECT_TRUE(game.services.general.getAvailableEngineParts(game.company()).empty());

    // Casual games add the sixth genre. The custom engine brings in three parts that are not on
    // this list, while stereo is offered because it was researched itself.
    game.company().researchCompleted = {research.CasualGames, research.CustomEngine, research.stereo};
    EXPECT_EQ(game.manager.GetAvailableGenres().size(), 6U);
    EXPECT_THAT(
        game.services.general.getAvailableEngineParts(game.company()),
        testing::ElementsAre(research.TwoDGraphicsV2, research.linearStory, research.saveGame, research.stereo));
}

TEST(Queries, GamesOnSaleNeverShareAChartPosition) {
    HeadlessGame game;
    Company& company = game.company();
    for (const double rank : {3, 4, 5}) {
        company.gameLog.push_back(company.createNewGame());
        // createNewGame() also makes the new game the current one, so these lines set the game
        // just added to the log.
        company.currentGame->nextSalesRank = rank;
        company.currentGame->soldOut = rank == 5;
    }
    // Ranks 3 and 4 are taken, but 5 belongs to a sold-out game and is free again.
    EXPECT_EQ(game.manager.getUniqueSalesRank(3, *company.createNewGame()), 5);
    // A game is not in its own way: the holder of rank 3 may keep it.
    EXPECT_EQ(game.manager.getUniqueSalesRank(3, *company.gameLog.front()), 3);
}

TEST(Queries, NewStaffLookDifferentWhileThereAreLooksLeft) {
    HeadlessGame game;
    std::set<int> bodies;
    for (int hired = 0; hired < 5; ++hired) {
        const CharacterPtr person = game.hire();
        // The sex is set first, as it decides which bodies can be chosen; hence the second call to
        // setBodyAndHead().
        person->sex = Sex::female;
        game.manager.setBodyAndHead(*person);
        bodies.insert(person->flags.body);
        // The first four hires each add a new body. The fifth has to repeat one, so the set stays
        // at 4.
        EXPECT_EQ(bodies.size(), std::min(hired + 1U, 4U));
    }
    EXPECT_THAT(bodies, testing::ElementsAre(9, 10, 11, 12));
}

} // namespace
} // namespace bwk
