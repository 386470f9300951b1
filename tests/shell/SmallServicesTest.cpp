/*
 * Tries two small services by themselves: revealing achievements through the platform, and the log
 * lines left by the answer to a rating request.
 */
#include "shell/services/ISocialManager.h"
#include "shell/services/RateAppController.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

TEST(SocialManager, RevealsOnlyAnAchievementThatThePlatformKnows) {
    GameApplication app;
    ISocialManager& social = app.services.socialManager;
    std::string known;
    // The list arrives some time after the call, so the test waits for a first name before using
    // it. That name is one the platform knows.
    social.LoadAchievements([&known](const auto& entries) { known = entries.at(0).name; });
    ASSERT_TRUE(app.advanceUntil([&known] { return !known.empty(); }));

    const ExpectedError unknown("Unable to reveal achievement nonsense");
    std::vector<bool> outcomes;
    for (const std::string& id : {known, std::string("nonsense")})
        social.RevealAchievement(id, [&outcomes](bool success) { outcomes.push_back(success); });
    app.advance(1);
    EXPECT_THAT(outcomes, testing::ElementsAre(true, false));
}

TEST(RateAppController, NotesThePlayersAnswer) {
    TestApplication app;
    const auto& request = app.scene().canvas().spawn<RateAppController>(TestApplication::testLayout("RatingRequest"));
    // Capturing starts after the controller has been spawned, and ElementsAre allows exactly these
    // two lines in this order.
    const LogCapture log;
    request.UserDecline();
    request.UserAccept();
    EXPECT_THAT(log.lines, testing::ElementsAre(testing::HasSubstr("UserDecline"), testing::HasSubstr("UserAccept")));
}

} // namespace
} // namespace bwk
