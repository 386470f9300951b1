#include "market/streamers/Streamers.h"

#include "MarketTest.h"
#include "catalogue/topics/Topics.h"
#include "events/DecisionNotifications.h"
#include "foundation/BWKExtensions.h"
#include "market/streamers/ScammersController.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/StreamersController.h"

namespace bwk {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::HasSubstr;
using testing::Le;
using testing::Not;

class StreamersTest : public MarketTest {
protected:
    /// The first streamer likes action games, and grows from 10,000 to 110,000 followers in 100 weeks.
    StreamersTest() {
        services.streamers.streamersImpact = {};
        Streamer& streamer = services.streamers.streamers.front();
        streamer.genreWeightings = {1, 0.6, 0.6, 0.6, 0.6, 0.6};
        streamer.curveFollowers = {{0, 10'000}, {1, 110'000}};
        streamer.curveFollowersTimeSpan = 100;
    }

    Game& gameOnSale(const std::string& size = "small") {
        Game& game = releasedGame(1'000'000, size);
        game.nextSalesCash = 1;
        return game;
    }

    std::string book(Game& game, const std::string& streamerId) {
        streamers.AddStreamers(game, {streamerId});
        return StreamController::CreateStream(company(), streamerId, game.id);
    }

    StreamersController& streamers = services.streamersController;
    StreamController& streams = services.streamController;
    const std::string first = services.streamers.streamers[0].id;
    const std::string second = services.streamers.streamers[1].id;
};

TEST_F(StreamersTest, StreamersWaitForAGameOnSaleAndWriteOneAWeek) {
    headless.jumpToWeek(30 * 48);
    streamers.OnTimeUpdated();
    EXPECT_FALSE(streamers.HasUnlockedStreamer());
    EXPECT_FALSE(services.scammersController.CanBeScammed());

    gameOnSale();
    for (const Streamer& streamer : services.streamers.streamers) {
        company().activeNotifications.clear();
        streamers.OnTimeUpdated();
        EXPECT_EQ(streamers.FindUnlockedStreamers().back(), &streamer);
        EXPECT_TRUE(services.topics.findById(streamer.favoriteTopicId)) << streamer.id;
        EXPECT_NE(streamer.NameLocalized(), streamer.name);

        const auto& pages = company().activeNotifications;
        EXPECT_EQ(pages.back()->isMandatory, streamer.id == first);
        EXPECT_THAT(pages.front()->text + pages.back()->text,
                    AllOf(HasSubstr("Moss"), HasSubstr("Thistledown"), HasSubstr("Action"), Not(HasSubstr("{"))));
    }
    EXPECT_TRUE(services.scammersController.CanBeScammed());
    services.scammersController.SetScamShown();
    EXPECT_FALSE(services.scammersController.CanBeScammed());
}

TEST_F(StreamersTest, TheShippedStreamersAreFitToBeBooked) {
    Streamers shipped;
    shipped.Initialize();
    EXPECT_GE(shipped.streamers.size(), 8U);
    EXPECT_TRUE(std::ranges::is_sorted(shipped.streamers, {}, &Streamer::firstContact));
    for (const Streamer& streamer : shipped.streamers) {
        SCOPED_TRACE(streamer.id);
        EXPECT_EQ(streamer.genreWeightings.weights.size(), 6U);
        EXPECT_NE(BWKExtensions::Localized(streamer.topicPreferenceLoca), streamer.topicPreferenceLoca);
        // The fans that a stream wins start again from none at ten million viewers.
        for (int percent = 0; percent <= 100; ++percent)
            EXPECT_THAT(streamer.curveFollowers.Evaluate(percent / 100.0F), AllOf(Ge(10'000), Le(9'000'000)));
    }
}

TEST_F(StreamersTest, FallingForTheScamCostsAShareOfOurSalesAndFansOfThatDay) {
    Game& game = gameOnSale();
    game.flags.royaltyRate = 0.5;
    company().setFans(50'000);
    const auto& scam = services.decisionNotifications.event(EventIds::STREAMER_SCAMMER);
    scam.onCompleteAction({.decision = 0, .notification = scam.getNotification(company())});

    game.totalSalesCash *= 2;
    lastPosted().applyActions(services);
    EXPECT_NEAR(headless.ui.booked("Gullibility Tax"), -100'000, 0.01);
    EXPECT_EQ(company().fans() + company().fansChange, 49'000);
}

TEST_F(StreamersTest, FirstContactIsStretchedFromTheDefaultLength) {
    services.streamers.streamers.front().firstContact = {2, 1, 1};
    headless.manager.flags.gameLengthModifier = 2 * 1.16667F;
    gameOnSale();
    for (const int week : {96, 97}) {
        headless.jumpToWeek(week);
        streamers.OnTimeUpdated();
        EXPECT_EQ(streamers.IsUnlocked(first), week == 97);
    }
}

TEST_F(StreamersTest, ThePriceFollowsTheReach) {
    EXPECT_EQ(streamers.FindCost(first), 30'000);
    headless.jumpToWeek(1);
    EXPECT_EQ(streamers.FindReach(first), 11'000);
    EXPECT_EQ(streamers.FindCost(first), 35'000);
    for (const int week : {143, 144, 360}) {
        headless.jumpToWeek(week);
        EXPECT_EQ(streamers.FindReachHistory(first).size(), 36U);
        EXPECT_EQ(streamers.FindReach(first), 110'000);
    }
}

TEST_F(StreamersTest, StreamsAreSpreadOverTheTimeOnSale) {
    Game& game = gameOnSale("medium");
    book(game, first);
    book(game, second);
    std::vector<int> weeks;
    for (int week = 0; week < 20; ++week) {
        streams.CreateStreamerStreamingStories(Company::getDate(week));
        if (company().activeNotifications.size() > weeks.size())
            weeks.push_back(week);
    }
    // Just after one and two thirds of fifteen weeks, counted from 1.
    EXPECT_THAT(weeks, ElementsAre(5, 10));
    EXPECT_EQ(streams.FindStreamer(company().activeNotifications.front()->id)->id, first);
}

TEST_F(StreamersTest, ViewersDependOnGenreAndAudienceWhichHoldsStillWhileBooked) {
    Game& game = gameOnSale();
    const std::string stream = book(game, first);
    streamers.RerollAudiencePreferences(first, &game);
    for (int week = 100; week < 200; week += 10) {
        headless.jumpToWeek(week);
        streamers.OnTimeUpdated();
        EXPECT_THAT(streams.FindViewCount(stream).viewers, AllOf(Ge(0.81 * 110'000), Le(110'000)));
    }
    game.genre = &services.gameGenre.RPG;
    EXPECT_THAT(streams.FindViewCount(stream).viewers, AllOf(Ge(0.0225 * 110'000), Le(0.09 * 110'000)));
}

TEST_F(StreamersTest, AStreamPaysOnceHoweverOftenItsScreenOpens) {
    Game& game = gameOnSale();
    const std::string stream = book(game, first);
    company().setFans(1'000);

    const StreamEffect effect = streams.ProcessStreamEffect(stream, 5'000'000, true);
    EXPECT_EQ(effect.bonusFans, 50);
    EXPECT_EQ(effect.bonusSalesPercent, 875);
    EXPECT_EQ(company().conferenceHype, 200);
    EXPECT_THAT(company().activeNotifications.at(0)->text, AllOf(HasSubstr("8.7M ahead"), Not(HasSubstr("{"))));

    EXPECT_EQ(streams.ProcessStreamEffect(stream, 5'000'000, true).bonusFans, 0);
    EXPECT_EQ(game.totalSalesCash, 9'750'000);
    EXPECT_EQ(company().activeNotifications.size(), 1U);
}

TEST_F(StreamersTest, TheReportCountsOnlyWhatAPublisherLeavesUs) {
    Game& game = gameOnSale();
    game.flags.royaltyRate = 0.1;
    streams.ProcessStreamEffect(book(game, first), 100'000, true);
    EXPECT_THAT(company().activeNotifications.at(0)->text, HasSubstr("17.5K in extra sales for a fee of 30K"));
}

TEST_F(StreamersTest, AnExpansionPackIsNeverStreamed) {
    const Game& game = gameOnSale();
    releasedGame(1).flags.isExtensionPack = true;
    Game& pack = newGame();
    pack.costs = 1;
    EXPECT_EQ(streamers.FindGamesForStream().size(), 2U);
    pack.flags.isExtensionPack = true;
    EXPECT_THAT(streamers.FindGamesForStream(), ElementsAre(testing::Pointee(testing::Ref(game))));
}

TEST_F(StreamersTest, MissedStreamsAreRefundedOnceAlsoForAnOlderGameOrOneThatWasThrownAway) {
    Game& older = gameOnSale();
    const std::string missed = book(older, first);
    streams.StartStream(book(older, second), false);
    gameOnSale();
    older.soldOut = true;
    book(newGame(), first);
    company().trashedGames.push_back(std::exchange(company().currentGame, nullptr));

    streamers.OnTimeUpdated();
    streamers.OnTimeUpdated();
    EXPECT_EQ(headless.ui.booked("Streamer Refund"), 60'000);
    EXPECT_THAT(older.streamers, ElementsAre(second));

    const double sales = older.totalSalesCash;
    streams.StartStream(missed, false);
    EXPECT_EQ(older.totalSalesCash, sales);
}

TEST_F(StreamersTest, ABookedStreamRunsByItselfInPlay) {
    const GamePtr game = headless.developGame({.title = "Moss"});
    book(*game, first);
    ASSERT_TRUE(headless.advanceUntil([&] { return headless.ui.timesShown("Stream report") == 1; }, 10));
    EXPECT_GT(streams.FindSaveData(first, game->id)->additionalSales, 0);
}

} // namespace
} // namespace bwk
