#include "config/SettingsType.h"
#include "foundation/json/Json.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(Settings, ARecordWithoutPopupChoicesTakesAndKeepsTheDefaults) {
    auto settings = Json::read<SettingsType>(R"({"notificationPopupSettings": null})");
    EXPECT_TRUE(settings.GetIsAutoPopupNotification(NotificationCategory::Events));
    EXPECT_FALSE(settings.GetIsAutoPopupNotification(NotificationCategory::SalesReports));
    settings.SetIsAutoPopupNotification(NotificationCategory::IndustryNews, false);

    EXPECT_EQ(Json::write(settings),
              R"({"animationMode":null,"tutorialSettings":null,"tutorialMode":null,"achievements":null,"highScore":{},)"
              R"("isAppRatingEnabled":true,)"
              R"("notificationPopupSettings":{"IndustryNews":false,"SalesReports":false,"Events":true}})");
}

} // namespace
} // namespace bwk
