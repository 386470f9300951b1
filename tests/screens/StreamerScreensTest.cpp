/*
 * Drives the streamer list and the stream-watching screen with taps and simulated time, then
 * checks what they leave in the company and the game. The fixture releases one game and looks the
 * streamers up once, so tests refer to them by index. A screen is opened by a notification tag;
 * for a stream the notification also carries the id that bookStream returns. The reaction test at
 * the end needs no application and samples the random emotions directly.
 */
#include "CompanyScreensFixture.h"
#include "catalogue/knowledge/Knowledge.h"
#include "config/GameConfig.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "screens/main/streamers/StreamUserReactions.h"
#include "support/player/SideProjects.h"

namespace bwk {

namespace {

class StreamerScreensTest : public CompanyScreensFixture {
protected:
    // The member initialisers run before this body, so the game is already released here. The
    // streamers are queried last because the unlock flag must be set first; the tests index as far
    // as 5 and need at least six.
    StreamerScreensTest() {
        services.gameConfig.isAllStreamersUnlocked = true;
        company.setFans(80'000);
        jumpToWeek(2);
        streamers = services.streamersController.FindUnlockedStreamers();
    }

    // The streamer is put on the game first, then the stream is created from the ids alone.
    std::string bookStream(const Streamer& streamer) {
        services.streamersController.AddStreamers(*game, {streamer.id});
        return StreamController::CreateStream(company, streamer.id, game->id);
    }

    GamePtr game = release("Turnip Tycoon");
    // Borrowed pointers; the fixture owns none of the streamers.
    std::vector<const Streamer*> streamers;
};

TEST_F(StreamerScreensTest, PicksBelongToTheChosenGameAndAreBookedTogether) {
    const GamePtr newer = release("The Unbelievably Long Harvest Moons");
    newer->releaseWeek = 2;
    newer->secondGenre = &services.gameGenre.Adventure;
    jumpToWeek(30);
    services.streamersController.AddStreamers(*newer, {streamers[1]->id});
    services.streamersController.RerollAudiencePreferences(streamers[0]->id, newer.get());
    services.streamersController.RerollAudiencePreferences(streamers[2]->id);
    services.knowledge.SetStreamerTopicKnowledge(company, *streamers[0]);
    services.knowledge.SetStreamerGenreWeightingKnowledge(company, *streamers[0], newer->genre);
    command(Notification::tagStreamersList);
    const std::vector<SceneObject*> rows = Player::listedRows(app);
    // This streamer is already booked for the newer game, so the tap selects nothing that could be
    // confirmed.
    app.tap(*rows[1]);
    EXPECT_FALSE(Player::canConfirm(app));
    app.tap(*rows[0]);
    screenshot("streamers");

    // Changing the game drops the pick made for the other one.
    app.tap(app.findText(game->title));
    EXPECT_FALSE(Player::canConfirm(app));
    const double cost = services.streamersController.FindCost(streamers[0]->id) +
                        services.streamersController.FindCost(streamers[1]->id);
    // One short of the price of both, so the pair cannot be confirmed although either could be
    // paid alone.
    company.setCash(cost - 1);
    app.tap(*rows[0]);
    app.tap(*rows[1]);
    EXPECT_FALSE(Player::canConfirm(app));
    // Taken off and picked again, so that the choice is judged with the new cash.
    app.tap(*rows[1]);
    company.setCash(cost);
    app.tap(*rows[1]);
    app.tap("buttonConfirm");

    EXPECT_EQ(game->streamers, (std::vector{streamers[0]->id, streamers[1]->id}));
    EXPECT_EQ(game->costs, cost);
    EXPECT_EQ(company.cash(), 0);
}

TEST_F(StreamerScreensTest, AStreamHasItsEffectOnlyOnce) {
    const std::string streamId = bookStream(*streamers[4]);
    command(Notification::tagWatchStream, streamId);
    // Read before the stream is watched: the whole effect must be booked as soon as it opens. The
    // equal figure further down shows that neither watching nor reopening adds to it.
    const double sales = game->totalSalesCash;
    EXPECT_GT(sales, 1'000'000);
    EXPECT_FALSE(app.isShown("buttonConfirm"));
    app.advance(13);
    screenshot("watch_stream");
    app.pressBack();
    expectBackAtWork();

    manager.playerPause = true;
    company.notifications.clear();
    command(Notification::tagWatchStream, streamId);
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_EQ(game->totalSalesCash, sales);
    EXPECT_TRUE(company.notifications.empty());
}

TEST_F(StreamerScreensTest, AStreamIsNotHeldUpByNewsThatCameWithItsQuestion) {
    const auto news = std::make_shared<Notification>("News", "Nothing urgent.");
    news->isMandatory = true;
    manager.ScheduleActiveNotification(news);
    manager.showPendingNotifications();
    command(Notification::tagWatchStream, bookStream(*streamers[4]));
    EXPECT_EQ(app.screen(), GameStates::WatchStream);
}

TEST_F(StreamerScreensTest, OneStreamsResultsDoNotRunOnIntoTheNext) {
    manager.playerPause = true;
    const std::string next = bookStream(*streamers[5]);
    command(Notification::tagWatchStream, bookStream(*streamers[4]));
    app.advance(4);
    const auto bubblesShown = [this] {
        // Counts what is visible, since bubbles may stay in the scene while inactive.
        return std::ranges::count_if(app.find("reactions").componentsInChildren<StreamReactionBubble>(),
                                     [](const StreamReactionBubble* bubble) { return bubble->isActiveInHierarchy(); });
    };
    EXPECT_GE(bubblesShown(), 4);
    app.tap("buttonConfirm");
    app.frames(2);

    command(Notification::tagWatchStream, next);
    // Leftovers of the first stream would push this above two, as at least four were showing
    // there.
    EXPECT_LE(bubblesShown(), 2);
    app.advance(1);
    EXPECT_FALSE(app.isShown("stat"));
    Player::watchCrowd(app);
    EXPECT_EQ(app.screen(), GameStates::Main);
}

TEST_F(StreamerScreensTest, TheChatGoesOnUntilTheStreamIsLeft) {
    command(Notification::tagWatchStream, bookStream(*streamers[4]));
    // A bubble that moves changes a height and a new one changes the length, so either makes the
    // lists differ.
    const auto climbs = [this] {
        std::vector<double> heights;
        for (const StreamReactionBubble* message : app.find("chat").componentsInChildren<StreamReactionBubble>())
            heights.push_back(message->object().get<double>("climb"));
        return heights;
    };
    app.advance(20);
    const std::vector<double> before = climbs();
    app.advance(1);
    EXPECT_NE(climbs(), before);
}

TEST(StreamReactionsTest, OnlyAnAudienceThatIsNotBoredLovesAGame) {
    const auto loves = [](float happiness) {
        int count = 0;
        for (int viewer = 0; viewer < 1'000; ++viewer)
            count += StreamUserReaction::GetRandomEmotion(happiness) == StreamViewerEmotion::Loves;
        return count;
    };
    // The step lies just above 0.7: there about 200 in 1,000 love the game, at 0.71 about 400. The
    // standard deviations are near 13 and 15, so a margin of 60 rarely fails by chance.
    EXPECT_EQ(loves(0.2f), 0);
    EXPECT_NEAR(loves(0.7f), 200, 60);
    EXPECT_NEAR(loves(0.71f), 400, 60);
}

} // namespace

} // namespace bwk
