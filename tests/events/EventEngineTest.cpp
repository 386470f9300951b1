/*
 * Checks which messages DecisionNotifications hands out when it is polled, in what order, and how
 * the clock for random events moves. The fixture owns a Studio and polls its service directly.
 * Polling changes state: it counts events, sets the clock and draws random numbers, so the order
 * of polls within a test matters. The last tests cover static helpers and need no Studio.
 */
#include "Studio.h"

#include <gtest/gtest.h>

#include <set>

namespace bwk {
namespace {

class EventEngine : public testing::Test {
protected:
    NotificationList poll() { return events.getNewNotifications(studio.company()); }

    /// Lets the random-event clock run out.
    NotificationList pollWhenDue() {
        // The clock is in milliseconds of game time, while pass takes weeks to add. With the event
        // at week 60 and the company at week 10, 50.1 weeks pass, just beyond the limit.
        studio.pass(studio.flags().nextRandomEvent / GameManager::MILLISECONDS_PER_WEEK + 0.1 -
                    studio.company().currentWeek);
        return poll();
    }

    double weeksUntilRandomEvent() {
        return (studio.flags().nextRandomEvent - studio.manager.gameTime) / GameManager::MILLISECONDS_PER_WEEK;
    }

    Studio studio;
    // Must stay below studio, from which it is initialised.
    DecisionNotifications& events = studio.services.decisionNotifications;
};

TEST_F(EventEngine, KnowsEveryEventOnce) {
    const auto& all = events.getAllNotificationsObjects();
    std::set<std::string_view> ids;
    for (const auto& event : all)
        ids.insert(event.id);
    EXPECT_EQ(ids.size(), all.size());
    EXPECT_EQ(all.front().id, "inDevBailout");
    EXPECT_EQ(all.at(58).id, "movieGameMovie");
}

TEST_F(EventEngine, EventsThatAreDueTogetherComeInOrderAndLeaveTheRandomClockAlone) {
    studio.setYear(18);
    studio.addRelease();
    // This moment is long past, so a random event could be drawn here if the due ones did not come
    // first.
    studio.flags().nextRandomEvent = 1;

    const auto messages = poll();
    ASSERT_EQ(messages.size(), 2u);
    EXPECT_EQ(messages[0]->sourceId, EventIds::MOVE_TO_LEVEL_2);
    EXPECT_EQ(messages[1]->sourceId, EventIds::SCREEN_NEWS);
    EXPECT_EQ(studio.company().eventTriggerCounts.at(EventIds::SCREEN_NEWS), 1);
    EXPECT_EQ(studio.flags().nextRandomEvent, 1);
}

TEST_F(EventEngine, TheRandomClockMovesOnAndNeverRepeatsTheLastEvent) {
    studio.growTo(2, 1);
    studio.company().setCash(0);
    EXPECT_TRUE(poll().empty());
    // The first poll sends nothing but winds the clock, to between 48 and 72 weeks ahead.
    EXPECT_NEAR(weeksUntilRandomEvent(), 60, 12);

    EXPECT_EQ(pollWhenDue().at(0)->sourceId, EventIds::SECURITY_UPGRADE);
    // Still due, so the empty poll below comes from the ban on repeats and not from an unmet
    // condition.
    ASSERT_TRUE(studio.isDue(EventIds::SECURITY_UPGRADE));
    const int draws = studio.company().randomCalled;
    EXPECT_TRUE(pollWhenDue().empty());
    EXPECT_NEAR(weeksUntilRandomEvent(), 60, 24);
    EXPECT_EQ(studio.company().randomCalled, draws + 2) << "The pick draws even when there is nothing to pick";
}

TEST_F(EventEngine, ADatedEventFiresOnceFromItsDate) {
    const DecisionNotificationType dated({.id = "dated", .date = "2/1/1"}, studio.services);
    EXPECT_FALSE(events.isAvailable(dated, studio.company()));
    studio.setYear(2);
    EXPECT_TRUE(events.isAvailable(dated, studio.company()));
    studio.company().eventTriggerCounts["dated"] = 1;
    EXPECT_FALSE(events.isAvailable(dated, studio.company()));
}

TEST_F(EventEngine, AFixedMessageIsCopiedEveryTimeItIsSent) {
    DecisionNotificationType greeting({.id = "greeting"}, studio.services);
    greeting.notification = std::make_shared<Notification>("Greetings", "To {[COMPANY_NAME]}");
    studio.manager.ScheduleCompanyNotification(greeting.getNotification(studio.company()));
    EXPECT_EQ(greeting.getNotification(studio.company())->text, "To {[COMPANY_NAME]}");
}

TEST_F(EventEngine, AReplyStopsTheClockUntilItsLastPageIsRead) {
    int firstClicks = 0;
    studio.ui.isReading = false;
    events.ShowChoiceFollowUpNotification(std::make_shared<Notification>("Reply", "One{n}Two"), [&] { ++firstClicks; });
    studio.frame();
    EXPECT_TRUE(studio.manager.isGamePaused());

    studio.ui.isReading = true;
    studio.frame();
    EXPECT_EQ(studio.ui.timesShown("Reply"), 2);
    EXPECT_EQ(firstClicks, 1);
    EXPECT_FALSE(studio.manager.isGamePaused());
}

TEST(EventTools, MisspellingSwapsCharactersNotBytes) {
    // The third and fourth characters change places, as do the sixth and seventh: "xe" becomes
    // "ex" and "fo" becomes "of".
    EXPECT_EQ(DecisionNotifications::misspell("Pixelforge"), "Piexlofrge");
    // In UTF-8 the ü takes two bytes, which a bytewise swap would tear apart.
    EXPECT_EQ(DecisionNotifications::misspell("Grünbär"), "Grnübär");
    EXPECT_EQ(DecisionNotifications::misspell("Öko"), "Öko");
}

TEST(EventTools, AWeightOfZeroIsNeverDrawn) {
    constexpr float WEIGHTS[] = {0, 0, 5};
    EXPECT_EQ(DecisionNotifications::GetRandomWeightedIndex(WEIGHTS), 2);
    // An empty list also gives 0, so callers must check for emptiness before they use the index.
    EXPECT_EQ(DecisionNotifications::GetRandomWeightedIndex({}), 0);
}

} // namespace
} // namespace bwk
