/*
 * Checks what a post-release analysis reports about a game, how the text is split into pages, and
 * what the company learns from it. An analysis draws findings partly by chance and stores them as
 * knowledge of the company, so tests repeat it many times, and wipe that knowledge first when each
 * run has to stand alone. Where weightings are changed, the game first gets its own copy of the
 * platform or topic.
 */
#include "market/reports/GameReport.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

#include <array>
#include <cmath>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Not a mere reading: the analysis also adds to the company's knowledge, so a second call can say
// less than the first.
std::string reportOn(HeadlessGame& game, const Game& released) {
    return GameReport::composeBody(GameReport::getPostMortemResult(game.services, released));
}

TEST(GameReportTest, BreaksThePageWhereItIsFull) {
    const std::string longLine(64, 'x');
    // Five short insights are split three and two, and the numbers run on over the break. A line
    // of 64 characters takes so much room that the break comes after two. Insights of kind 2 come
    // first, and those of kind 1 follow on a new page with a heading and numbers from 1.
    const std::pair<std::vector<Insight>, std::string> cases[] = {
        {{{"1", "a"}, {"1", "b"}, {"1", "c"}}, "\n1. a\n2. b\n3. c"},
        {{{"1", "a"}, {"1", "b"}, {"1", "c"}, {"1", "d"}, {"1", "e"}}, "\n1. a\n2. b\n3. c\n...{n}...\n4. d\n5. e"},
        {{{"1", longLine}, {"1", "b"}, {"1", "c"}, {"1", "d"}}, "\n1. " + longLine + "\n2. b\n...{n}...\n3. c\n4. d"},
        {{{"2", "a"}, {"1", "b"}, {"2", "c"}}, "\n1. a\n2. c{n}We have some additional insights:\n\n1. b"},
    };
    for (const auto& [insights, body] : cases)
        EXPECT_EQ(GameReport::composeBody(insights), body);
}

TEST(GameReportTest, AnAnalysisTeachesTheCompanyAndIsNotRepeated) {
    HeadlessGame game;
    const GamePtr released = game.developGame({.title = "Moss"});
    // Takes the place of the game's own screen: the command carries the game's id as its text, and
    // the report is published from there.
    game.ui.screens[Notification::tagPostMortemComplete] = [&](const Notification& command) {
        GameReport::publish(game.services, *game.company().getGameById(command.text));
    };
    game.advanceWeeks(2);
    // Without a person to do it the analysis does not begin, so the game can still be analysed
    // afterwards.
    GameReport::start(game.services, released->id, nullptr);
    ASSERT_TRUE(released->canDoPostMortem());
    GameReport::start(game.services, released->id, &game.boss());
    ASSERT_TRUE(game.advanceUntil([&] { return game.ui.timesShown("post-release analysis of Moss") > 0; }));

    EXPECT_EQ(game.ui.timesShown("for this type of game"), 1);
    EXPECT_TRUE(Knowledge::hasComboKnowledge(game.company(), *released));
    EXPECT_FALSE(released->canDoPostMortem());

    // Each analysis can find something new, so enough of them are run to use up the findings
    // before the last report is published.
    for (int analyses = 0; analyses < 60; ++analyses)
        reportOn(game, *released);
    GameReport::publish(game.services, *released);
    EXPECT_THAT(game.company().notifications.back()->text, HasSubstr("No new insights"));
}

TEST(GameReportTest, RemarksOnTheTeamAndOnPiracy) {
    HeadlessGame game;
    const GamePtr released = game.developGame({.title = "Moss"});
    const CharacterPtr newcomer = game.hire();
    // The first id belongs to nobody in the company; it must be passed over, and the newcomer
    // still be named.
    released->flags.newStaffIds = {"left long ago", newcomer->id};
    released->flags.teamContribution = 0.8;
    released->flags.sameGenreTopic = true;
    // Reported as 41%: the fraction is cut off, not rounded.
    released->flags.piracyRate = 41.9;
    game.company().flags.pirateMode = true;

    const std::string report = reportOn(game, *released);
    for (const std::string& remark : std::vector<std::string>{
             "very similar games", newcomer->NameLocalized() + " is still new", "entire team", "41% of players"})
        EXPECT_THAT(report, HasSubstr(remark));
    EXPECT_THAT(report, Not(HasSubstr("copy protection")));
    released->flags.drmStrength = -1;
    EXPECT_THAT(reportOn(game, *released), HasSubstr("was inadequate"));
}

TEST(GameReportTest, AMatchShowsMoreClearlyWithEveryGameThatTriesItAndAMismatchAtOnce) {
    HeadlessGame game;
    Company& company = game.company();
    company.researchCompleted.push_back(game.services.research.TargetAudience);
    const GamePtr released = game.developGame();
    const auto platform = std::make_shared<PlatformType>(*released->platforms.front());
    released->platforms = {platform};
    released->topic = std::make_shared<TopicType>(*released->topic);
    const auto setMatch = [&](double match) {
        platform->genreWeightings = GenreWeightings{match, match, match, match, match, match};
        platform->audienceWeightings = released->topic->audienceWeightings = AudienceWeightings{match, match, match};
    };
    // In tenths of all analyses: the platform's genre, its audience, and the topic's audience.
    const auto chances = [&] {
        constexpr int ANALYSES = 500;
        std::array<double, 3> found{};
        for (int analysis = 0; analysis < ANALYSES; ++analysis) {
            *company.knowledge = {};
            reportOn(game, *released);
            found[0] += Knowledge::hasPlatformGenreWeightingKnowledge(company, *platform, released->genre);
            found[1] += Knowledge::hasPlatformAudienceWeightingKnowledge(company, *platform, "everyone");
            found[2] += Knowledge::hasTopicAudienceWeightingKnowledge(company, *released->topic, "everyone");
        }
        // Turns counts into tenths: 290 finds in 500 analyses give 5.8, which rounds to 6.
        for (double& chance : found)
            chance = std::round(10 * chance / ANALYSES);
        return found;
    };
    const auto addGame = [&](const TopicPtr& topic, const std::string& audience) {
        Game& other = *company.gameLog.emplace_back(std::make_shared<Game>(game.services, company));
        other.topic = topic;
        other.targetAudience = audience;
        other.platforms = {platform};
    };
    setMatch(0.7);
    EXPECT_THAT(chances(), ElementsAre(10, 2, 10)) << "owners count a little better than their weighting";
    setMatch(1);
    EXPECT_THAT(chances(), ElementsAre(2, 2, 2));
    addGame(released->topic, "young");
    // A match is found in about 2 of 10 analyses, and each further game that tries it adds about
    // 4. The added games all count for the platform's two figures, which go from 2 to 6 to 10. For
    // the topic's audience both topic and audience must agree, so the first two games leave it at
    // 2 and the third raises it to 6.
    EXPECT_THAT(chances(), ElementsAre(6, 6, 2));
    addGame(std::make_shared<TopicType>(), released->targetAudience);
    EXPECT_THAT(chances(), ElementsAre(10, 10, 2));
    addGame(released->topic, released->targetAudience);
    EXPECT_THAT(chances(), ElementsAre(10, 10, 6));
}

TEST(GameReportTest, APlatformsAudienceIsRatedAsItsCardWillShowIt) {
    HeadlessGame game;
    const GamePtr released = game.developGame({.audience = "mature"});
    game.company().researchCompleted.push_back(game.services.research.TargetAudience);
    const auto platform = std::make_shared<PlatformType>(*released->platforms.front());
    platform->audienceWeightings = {0.7, 0.7, 0.9};
    released->platforms = {platform};

    std::string report;
    // The finding comes by chance, so analyses are repeated until it is made; report then holds
    // the very one that made it.
    while (!Knowledge::hasPlatformAudienceWeightingKnowledge(game.company(), *platform, "mature"))
        report = reportOn(game, *released);
    EXPECT_THAT(report, HasSubstr("/Mature): " + Knowledge::getFactorAdj(0.9, true)));
    const auto card = Knowledge::getPlatformAudienceHintHtml(game.company(), *platform);
    // The third entry is the mature audience, whose weighting is 0.9; card and report must agree
    // on its rating.
    EXPECT_THAT(card.value()[2].value(), HasSubstr(Knowledge::getFactorAdj(0.9)));
}

TEST(GameReportTest, TheLastAxisOfAShowIsToldOnlyOnce) {
    HeadlessGame game;
    const GamePtr released = game.developGame();
    released->featureLog.clear();
    released->FocusPreferences = {{.xName = "Mood", .yName = "Cast", .zName = "Plot"}, {}};
    for (int analyses = 0; analyses < 50; ++analyses) {
        *game.company().knowledge = {};
        // With two of the three axes known only Plot is left, and exactly one insight may speak of
        // the show in each of the 50 runs.
        for (const char* known : {"Mood", "Cast"})
            game.services.knowledge.setMissionWeightingKnowledge(game.company(), known, *released);
        const auto insights = GameReport::getPostMortemResult(game.services, *released);
        EXPECT_THAT(insights, testing::Contains(testing::Field(&Insight::msg, HasSubstr("of this show"))).Times(1));
    }
}

} // namespace
} // namespace bwk
