/*
 * Checks that launch parameters answer an unknown name with an empty result, and that reports are
 * passed on only while someone listens.
 */
#include "framework/utilities/ApplicationParameters.h"
#include "framework/utilities/EventController.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(ApplicationParameters, KnowOnlyWhatTheyWereGiven) {
    const ApplicationParameters launch{{{"slot", "2"}}};
    EXPECT_EQ(launch.GetValue("slot"), "2");
    EXPECT_EQ(launch.GetValue("level"), std::nullopt);
}

TEST(EventController, ReportsReachOnlyThoseWhoListenAtTheTime) {
    EventController<int> reports;
    int total = 0;
    // Nobody listens yet, so this 1 is lost: the total becomes 2, not 3.
    reports.Report(1);
    const Subscription listener = reports.OnEvent.subscribe([&total](int value) { total += value; });
    reports.Report(2);
    EXPECT_EQ(total, 2);
}

} // namespace
} // namespace bwk
