/*
 * Checks the stories that the media service writes about a career: those bound to a date, those
 * triggered by progress, and those requested directly. For the first two a test moves the clock
 * and then polls, and the company keeps the ids of what has been shown, so a later poll leaves
 * them out. Polling does not carry out a story's actions; the tests apply them where the outcome
 * matters.
 */
#include "market/news/Media.h"

#include "MarketTest.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"

#include <cmath>

namespace bwk {
namespace {

using testing::AllOf;
using testing::ContainsRegex;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

/// No placeholder is left, and no key stands in for a missing text.
void expectFinishedProse(const Notification& story) {
    // A text key has no spaces, so a space tells prose from a key left in its place. The pattern
    // finds {0} and {[TAG]} but lets the line break {n} pass.
    EXPECT_FALSE(story.header.empty());
    EXPECT_THAT(story.text, AllOf(HasSubstr(" "), Not(ContainsRegex("\\{[0-9[]"))));
}

class MediaTest : public MarketTest {
protected:
    /// The ids of the stories that a poll in this week triggers.
    std::vector<std::string> triggeredIn(double week) {
        // The list of shown ids grows at its end, so skipping those known before the poll leaves
        // just the new ones.
        headless.jumpToWeek(week);
        const std::size_t known = company().triggerNotificationsShown.size();
        for (const NotificationPtr& story : media.getNewNotifications(company())) {
            expectFinishedProse(*story);
            story->applyActions(services);
        }
        return BWKExtensions::skip(company().triggerNotificationsShown, known);
    }

    // Writes a story whatever the current week is. The id must be among the scheduled stories,
    // because the search result is dereferenced directly.
    std::string textOf(const std::string& id) {
        return media.writeStory(*std::ranges::find(media.allScheduledStories(), id, &MediaNotification::id), company())
            ->text;
    }

    Media& media = services.media;
};

TEST_F(MediaTest, EveryDatedStoryComesOnceInItsWeekWhateverTheLength) {
    // The story of week 22 moves with the length of the game and is rounded: 22 × 1.16667 = 25.67
    // gives 26, and 22 × 1.4 = 30.8 gives 31.
    for (const auto& [modifier, firstWeek] : {std::pair{1.0F, 22}, {1.16667F, 26}, {1.4F, 31}}) {
        headless.foundCompany();
        headless.manager.flags.gameLengthModifier = modifier;
        std::map<std::string, int> weeks;
        for (int halfWeeks = 0; halfWeeks < 2 * 30 * 48 * modifier; ++halfWeeks) {
            const double week = halfWeeks / 2.0;
            headless.jumpToWeek(week);
            const NotificationList news = media.getScheduledNotifications(company());
            for (const NotificationPtr& story : news)
                expectFinishedProse(*story);
            // emplace keeps an existing entry, so each id stays with the week in which it first
            // appeared. Equal totals of 50 below then rule out repeats.
            for (const std::string& id : company().scheduledStoriesShown)
                weeks.emplace(id, static_cast<int>(week));
        }
        EXPECT_EQ(company().scheduledStoriesShown.size(), 50U);
        EXPECT_EQ(weeks.size(), 50U);
        EXPECT_EQ(weeks["riseOf64"], firstWeek);
        EXPECT_EQ(weeks["MarketingStory"], 161);
        for (const MediaNotification& story : media.allScheduledStories()) {
            if (!story.ignoreGameLengthModifier) {
                // Rounding to a whole week shifts a story by at most half a week; the rest is room
                // for float error.
                EXPECT_NEAR(weeks[story.id], story.date.weekNumber() * modifier, 0.501) << story.id;
            }
        }
    }
}

TEST_F(MediaTest, DatesAreToldAsPeopleWouldSayThem) {
    // Seen from 5/3/1, the targets lie close to where the wording changes: four months ahead is
    // "in the coming months", five is "later this year". A date already past, 5/1/1, is told like
    // one still to come.
    const std::pair<const char*, const char*> phrases[] = {
        {"5/3/4", "later this month"},         {"5/4/1", "next month"},           {"5/5/1", "in two months"},
        {"5/7/1", "in the coming months"},     {"5/1/1", "in the coming months"}, {"5/8/1", "later this year"},
        {"5/12/1", "at the end of this year"}, {"6/3/4", "early next year"},      {"6/7/1", "later next year"},
        {"6/8/1", "late next year"},           {"7/1/1", "in the coming years"},
    };
    for (const auto& [target, phrase] : phrases)
        EXPECT_EQ(media.getETADescription("5/3/1", target), phrase);
}

TEST_F(MediaTest, TheConsoleWarsTakeNoticeOfThePlayersConsole) {
    EXPECT_THAT(textOf("ps5"), EndsWith(", but we will see how the new console will fare against its competitors."));
    // From here the company has a console of its own, so the same story ends differently. The
    // first expectation has to stay above this line.
    company().licencedPlatforms.emplace_back(platform("Mossbox"))->isCustom = true;
    EXPECT_THAT(textOf("ps5"), EndsWith("competes with the popular Mossbox console."));
    EXPECT_THAT(textOf("mboxOne"), HasSubstr("since Thistledown released its Mossbox console.{n}The mBox One"));
    EXPECT_THAT(textOf("mboxOnePs4"), HasSubstr("Vonny and Thistledown"));
}

TEST_F(MediaTest, TheJointPrototypeIsCancelledOnce) {
    headless.jumpToWeek(Date{6, 3, 4}.weekNumber());
    const NotificationPtr announcement = media.getScheduledNotifications(company()).at(0);
    announcement->applyActions(services);
    // Applying the actions again must not post a second cancellation.
    announcement->applyActions(services);
    ASSERT_EQ(company().notifications.size(), 1U);
    EXPECT_THAT(lastPosted().text, HasSubstr("canceled"));
}

TEST_F(MediaTest, ProgressTriggersEachStoryOnceAndThePlayerIsThankedOnce) {
    EXPECT_THAT(triggeredIn(45), IsEmpty());
    EXPECT_THAT(triggeredIn(46), ElementsAre("thankYou"));
    EXPECT_THAT(triggeredIn(200), ElementsAre("level2Guide", "engineHint"));

    company().researchCompleted = {services.research.MediumSizeGames, services.research.MultiPlatform};
    company().setFans(100'001);
    company().currentLevel = 2;
    for (int port = 0; port < 2; ++port)
        releasedGame(0).platforms.push_back(platform("Other"));
    EXPECT_THAT(triggeredIn(400), ElementsAre("mediumFansTargetReached", "gameConvention", "publisherUnlock"));
    EXPECT_THAT(triggeredIn(24 * 48), ElementsAre("multiplatformOptimizationUnlock"));
    EXPECT_TRUE(company().flags.publishersEnabled && company().flags.multiPlatformOptimizeResearchAvailable);

    // The thanks are remembered beyond the company: a new one reaches week 46 without them.
    headless.foundCompany();
    EXPECT_THAT(triggeredIn(46), IsEmpty());
}

TEST_F(MediaTest, RetiringTheOnlyMMOCostsFans) {
    Game& mmo = releasedGame(0);
    mmo.fansChanged = 80'000;
    headless.jumpToWeek(50);
    // Looks ahead at the draw that the story will use, so it must come right before the call. A
    // tenth of the 80,000 fans times that draw is lost. The game came out in week 0, and 50 weeks
    // at four to a month are 12.5 months.
    const double anger = nextDraws(1)[0];
    media.createMMOEndStory(mmo);
    EXPECT_THAT(lastPosted().text, HasSubstr("for 12.5 months"));
    EXPECT_EQ(lastPosted().actions.at(0).data.amount, -std::floor(8'000 * anger));

    Game& other = releasedGame(0);
    other.title = "Fern";
    other.flags.mmo = true;
    // With another MMO still selling, the players have somewhere to go and no fans are lost.
    other.nextSalesCash = 1;
    media.createMMOEndStory(mmo);
    EXPECT_THAT(lastPosted().text, HasSubstr("also play Fern"));
    EXPECT_THAT(lastPosted().actions, IsEmpty());
}

TEST_F(MediaTest, TheLettersOfACareerAreCompleteAndComeOnce) {
    const Game& first = releasedGame(0);
    Game& sequel = newGame();
    sequel.sequelTo = first.id;
    sequel.flags.sequelsTooClose = true;
    company().notifications.push_back(Media::createSameGenreTopicStory(company(), sequel));
    Media::createSequelStory(company(), sequel);
    Media::createExtensionPackStory(company(), sequel);
    media.createConsoleStartStory(*platform("Mossbox"));
    media.createConsoleEndStory(*platform("Mossbox"));
    media.createLevel2Notifications();
    media.createLevel2OfficeStory();
    headless.hire(2, 0.4);
    headless.hire(2, 0.7);
    media.createLevel4Notifications();
    // A career of 30 years × 1.4 is the 42 years expected in the last check.
    headless.manager.flags.gameLengthModifier = 1.4F;
    media.createFinishGameStories();
    media.createEndOfGameStories();
    // The second visit to each lab must not bring its letter again.
    for (int visit = 0; visit < 2; ++visit) {
        media.enterRndLab(company());
        media.enterHwLab(company());
    }

    for (const NotificationPtr& story : company().notifications)
        expectFinishedProse(*story);
    const auto headers = BWKExtensions::map(company().notifications, &Notification::header);
    for (const char* header : {"Employee 2", "R&D Lab", "Hardware Lab"})
        EXPECT_EQ(std::ranges::count(headers, header), 1) << header;
    EXPECT_THAT(BWKExtensions::map(company().notifications, &Notification::text),
                testing::Contains(HasSubstr("42-year career")));
}

} // namespace
} // namespace bwk
