/*
 * Checks the jobs and publisher deals that the contract boards offer, from the seed they follow
 * from to the money they move. Most tests give a board a fixed seed, ask for its offers and
 * compare them with known values or with limits that hold for many seeds. Finishing a contract
 * posts a letter, and applying that letter's actions is what books the payment or the penalty.
 */
#include "MarketTest.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/Topics.h"
#include "foundation/json/Json.h"
#include "market/contracts/GenericProjectContracts.h"
#include "market/contracts/ProjectContracts.h"
#include "market/contracts/PublisherProjectContracts.h"

#include <cmath>
#include <set>

namespace bwk {
namespace {

using testing::AllOf;
using testing::Ge;
using testing::HasSubstr;
using testing::Le;
using testing::Not;

class ContractsTest : public MarketTest {
protected:
    /// Starts a board's first period over, with this seed.
    ProjectContractSettings& seedBoard(const std::string& board, int seed) {
        auto& settings = ProjectContracts::getGenericContractsSettings(company(), board);
        // The chosen seed is written after generateNewSeed, so that it is the one that stands.
        services.projectContracts.generateNewSeed(settings);
        settings.seed = seed;
        settings.initialSettings = true;
        return settings;
    }

    std::vector<ProjectContract> jobs() { return services.projectContracts.getAvailable(company(), "generic"); }

    /// Without their reference numbers, which differ on every visit.
    std::vector<ProjectContract> deals() {
        auto offers = services.projectContracts.getAvailable(company(), "gameContract");
        for (ProjectContract& offer : offers)
            offer.refNumber = 0;
        return offers;
    }
};

TEST_F(ContractsTest, AJobFollowsFromTheSeed) {
    struct Case {
        const char* size;
        int year;
        int seed;
        const char* name;
        double design;
        double technology;
        double researchFactor;
        int weeks;
        double payment;
        double penalty;
    };
    // The generator's stream for seed 5489 begins 0.8147, 0.1355, 0.9058, 0.8350, 0.1270, 0.9689, 0.9134, 0.2210,
    // 0.6324, 0.3082, 0.0975, 0.5472: for a small job three offers, the second kind and 11.44 × 2.0328 = 23.26 points.
    const Case cases[] = {{"small", 1, 5489, "Character Design", 22, 4, 1.5, 3, 23'000, -8'000},
                          {"medium", 10, 5489, "Review Game Concept", 74, 24, 1.5, 5, 85'000, -19'000},
                          {"medium", 10, 3, "Usability Study", 48, 40, 0, 6, 83'000, -38'000},
                          {"large", 20, 3, "Game Port", 127, 261, 1.2, 6, 359'000, -168'000}};
    company().flags.mediumContractsEnabled = company().flags.largeContractsEnabled = true;
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.name);
        // A year has 48 weeks, so year 10 starts at week 432. The board is seeded only after the
        // jump, and the rows run in order of year, so the clock never goes back.
        headless.jumpToWeek((expected.year - 1) * 48);
        seedBoard(expected.size, expected.seed);
        const auto offers = jobs();
        // The list can mix jobs of several sizes, so size and index 0 together pick the one meant.
        const auto job = std::ranges::find_if(
            offers, [&](const ProjectContract& offer) { return offer.size == expected.size && offer.index == 0; });
        ASSERT_NE(job, offers.end());
        EXPECT_EQ(job->name, expected.name);
        EXPECT_EQ(job->requiredD, expected.design);
        EXPECT_EQ(job->requiredT, expected.technology);
        EXPECT_EQ(job->rF, expected.researchFactor);
        EXPECT_EQ(job->weeksToFinish, expected.weeks);
        EXPECT_EQ(job->payment, expected.payment);
        EXPECT_EQ(job->penalty, expected.penalty);
    }
}

TEST_F(ContractsTest, ADealAsksAndPaysMoreTheMoreItFixes) {
    struct Case {
        int seed;
        const char* size;
        bool hasGenre;
        bool hasTopic;
        double minScore;
        double payment;
        double penalty;
        double royaltyRate;
    };
    // The payment follows from the score asked for: 15,000 a point for a medium game, so 6 gives
    // 90,000, and 75,000 a point for a large one, so 7 gives 525,000.
    const Case cases[] = {{1, "medium", false, false, 4, 60'000, 100'000, 0.07},
                          {3, "large", true, false, 4, 300'000, 665'000, 0.08},
                          {4, "large", false, true, 7, 525'000, 1'285'000, 0.12},
                          {9, "medium", true, true, 6, 90'000, 110'000, 0.10},
                          {11, "large", true, true, 8, 600'000, 830'000, 0.14}};
    // Opens large games to the publishers. The test over 200 seeds below does not add this
    // research, and there each deal pays the medium rate.
    company().researchCompleted.push_back(services.research.LargeSizeGames);
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.seed);
        auto& settings = seedBoard("publisher", expected.seed);
        // Fixed lists leave the outcome to the seed: two known topics to choose from, and nothing
        // in the lists of researched topics and platforms.
        settings.topics = std::vector{services.topics.topics[0]->id, services.topics.topics[1]->id};
        settings.researchedTopics = settings.platforms = std::vector<std::string>{};
        const ProjectContract deal = deals().at(0);
        EXPECT_EQ(deal.gameSize, expected.size);
        EXPECT_EQ(!deal.genre.empty(), expected.hasGenre);
        EXPECT_EQ(!deal.topic.empty(), expected.hasTopic);
        EXPECT_EQ(deal.minScore, expected.minScore);
        EXPECT_EQ(deal.payment, expected.payment);
        EXPECT_EQ(deal.penalty, expected.penalty);
        EXPECT_EQ(deal.royaltyRate, expected.royaltyRate);
    }
}

TEST_F(ContractsTest, JobsStayForAPeriodAndLeaveWhenDone) {
    company().flags.mediumContractsEnabled = company().flags.largeContractsEnabled = true;
    auto offers = jobs();
    // Two of the jobs are used up below, so a third is needed for the later comparison to mean
    // anything.
    ASSERT_GE(offers.size(), 3U);

    const double cash = company().cash();
    services.genericContracts.complete(company(), true, offers[0]);
    services.genericContracts.complete(company(), false, offers[1]);
    for (const NotificationPtr& letter : company().notifications)
        letter->applyActions(services);
    // A job's penalty is a negative amount, hence added here.
    EXPECT_EQ(company().cash(), cash + offers[0].payment + offers[1].penalty);

    offers.erase(offers.begin(), offers.begin() + 2);
    // A period lasts 24 weeks: just before its end the remaining jobs are unchanged, at week 24
    // the board is renewed.
    headless.jumpToWeek(23.9);
    EXPECT_EQ(Json::write(jobs()), Json::write(offers));
    headless.jumpToWeek(24);
    EXPECT_NE(Json::write(jobs()), Json::write(offers));
}

TEST_F(ContractsTest, DealsKeepToTheirTermsAndAreTheSameOnEveryVisit) {
    Game& last = releasedGame(0);
    last.topic = company().topics.front();
    for (int seed = 0; seed < 200; ++seed) {
        seedBoard("publisher", seed);
        const auto offers = deals();
        ASSERT_FALSE(offers.empty());
        ASSERT_EQ(Json::write(deals()), Json::write(offers));

        // Starts with Action and the last game's topic, a pair that no deal may repeat. A deal
        // with a topic must then add a new pair of genre and topic; deals without one are exempt.
        std::set<std::pair<std::string, std::string>> concepts{{"Action", last.topic->id}};
        for (const ProjectContract& deal : offers) {
            EXPECT_TRUE(deal.topic.empty() || concepts.emplace(deal.genre, deal.topic).second);
            EXPECT_THAT(deal.minScore, AllOf(Ge(4), Le(8)));
            EXPECT_THAT(deal.royaltyRate, AllOf(Ge(0.07), Le(0.14)));
            EXPECT_EQ(deal.payment, deal.minScore * 15'000);
            // For a score of 4 the payment is 60,000, so the penalty must lie between 67,000 and
            // 180,000.
            EXPECT_THAT(deal.penalty, AllOf(Ge(deal.payment * 1.2 - 5'000), Le(deal.payment * 3)));
            EXPECT_THAT(deal.publisher, AllOf(Not(HasSubstr("/")), Not("")));
        }
    }
}

TEST_F(ContractsTest, PublishersDoWithoutATopicWhenAllAreTaken) {
    const std::string topic = company().topics.front()->id;
    for (int seed = 0; seed < 20; ++seed) {
        auto& settings = seedBoard("publisher", seed);
        settings.topics = std::vector{topic};
        settings.researchedTopics = settings.platforms = std::vector<std::string>{};
        // Rules out the only topic with each genre in turn, so that no free pair is left and the
        // topic must stay empty.
        for (const std::string_view genre : GENRE_IDS)
            settings.excludes.push_back({std::string(genre), topic});
        for (const ProjectContract& deal : deals())
            EXPECT_EQ(deal.topic, "");
    }
}

TEST_F(ContractsTest, AFailedDealIsChargedWhenTheLetterComes) {
    const ProjectContract deal = deals().front();
    services.publisherContracts.complete(company(), false, deal);
    // The letter is due in two to four weeks, and nothing is booked before its actions are
    // applied. Unlike a job's, a deal's penalty is a positive amount, so it is booked with its
    // sign turned.
    EXPECT_NEAR(lastPosted().weeksUntilFired, 3, 1);
    EXPECT_EQ(headless.ui.booked("Contract Penalty"), 0);
    lastPosted().applyActions(services);
    EXPECT_EQ(headless.ui.booked("Contract Penalty"), -deal.penalty);
}

} // namespace
} // namespace bwk
