/*
 * Checks that two settings records accept incomplete JSON and write it back in a settled form.
 */
#include "config/SettingsType.h"
#include "config/UISettings.h"
#include "foundation/json/Json.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

TEST(Settings, ARecordWithoutPopupChoicesTakesAndKeepsTheDefaults) {
    // An explicit null is treated as no choices made: Events pops up by default and SalesReports
    // does not.
    auto settings = Json::read<SettingsType>(R"({"notificationPopupSettings": null})");
    EXPECT_TRUE(settings.GetIsAutoPopupNotification(NotificationCategory::Events));
    EXPECT_FALSE(settings.GetIsAutoPopupNotification(NotificationCategory::SalesReports));
    settings.SetIsAutoPopupNotification(NotificationCategory::IndustryNews, false);

    // Changing one category writes out the whole popup record, defaults included, while the other
    // unset members stay null.
    EXPECT_EQ(Json::write(settings),
              R"({"animationMode":null,"tutorialSettings":null,"tutorialMode":null,"achievements":null,"highScore":{},)"
              R"("isAppRatingEnabled":true,)"
              R"("notificationPopupSettings":{"IndustryNews":false,"SalesReports":false,"Events":true}})");
}

TEST(Settings, AStaffSearchWritesItsSeedAsAFractionAndReadsEither) {
    // The trailing comma in the expected text makes sure that exactly 1.0 is written, whichever
    // form was read.
    for (const char* saved : {R"({"seed": 1})", R"({"seed": 1.0})"})
        EXPECT_THAT(Json::write(Json::read<FindStaffData>(saved)), testing::HasSubstr(R"("seed":1.0,)"));
}

} // namespace
} // namespace bwk
