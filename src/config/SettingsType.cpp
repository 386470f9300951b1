/*
 * Ties the player's settings and records to fixed JSON keys, and keeps the choice of which
 * notifications open by themselves in a map that fills up as categories are asked about or set.
 */
#include "config/SettingsType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

JsonEnumNames jsonEnumNames(NotificationCategory) {
    // Static, so that the names are still there after the call returns.
    static constexpr std::string_view names[] = {"Default",           "PlatformNews",         "IndustryNews",
                                                 "EntertainmentNews", "NewResearchAvailable", "CompanyMilestones",
                                                 "SalesReports",      "GameReports",          "Events",
                                                 "Streamers",         "Challenges",           "Others"};
    return names;
}

void TutorialSettings::describe(JsonFields& fields) {
    fields("tutorialsShown", tutorialsShown);
}

void StoredAchievement::describe(JsonFields& fields) {
    fields("id", id);
    fields("title", title);
    fields("description", description);
    fields("tint", tint);
    fields("value", value);
    fields("hidden", hidden);
    fields("canEarnMultiple", canEarnMultiple);
    fields("time", time);
}

void AchievementsType::describe(JsonFields& fields) {
    fields("achieved", achieved);
}

void HighscoreData::describe(JsonFields& fields) {
    fields("name", name);
    fields("score", score);
}

void SettingsType::describe(JsonFields& fields) {
    fields("animationMode", animationMode);
    fields("tutorialSettings", tutorialSettings);
    fields("tutorialMode", tutorialMode);
    fields("achievements", achievements);
    // The scores are a vector of pairs, which keeps the order of its entries where a `std::map`
    // would sort them by id.
    fields.orderedMap("highScore", highScore);
    fields("isAppRatingEnabled", isAppRatingEnabled);
    fields("notificationPopupSettings", notificationPopupSettings);
}

bool SettingsType::GetDefaultNotificationPopupValue(NotificationCategory category) {
    using enum NotificationCategory;
    // A category not named here opens by itself, so SalesReports gives false and a newly added one
    // gives true.
    return category != Default && category != SalesReports && category != GameReports && category != Others;
}

bool SettingsType::GetIsAutoPopupNotification(NotificationCategory category) {
    // `try_emplace` leaves an existing entry alone, and `first` points to the entry either way. A
    // default once stored no longer follows changes to the defaults.
    return notificationPopupSettings.try_emplace(category, GetDefaultNotificationPopupValue(category)).first->second;
}

void SettingsType::SetIsAutoPopupNotification(NotificationCategory category, bool value) {
    notificationPopupSettings[category] = value;
}

} // namespace bwk
