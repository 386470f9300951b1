#pragma once

#include "config/NotificationCategory.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// The tutorial steps that the player has seen, in any company.
struct TutorialSettings {
    std::vector<std::string> tutorialsShown;

    void describe(JsonFields& fields);
};

/// An achievement that the player has earned. Only the id and the time are ever filled in; the other fields belong to
/// the stored form.
struct StoredAchievement {
    std::string id;
    std::optional<std::string> title;
    std::optional<std::string> description;
    std::optional<std::string> tint;
    int value = 0;
    bool hidden = false;
    bool canEarnMultiple = false;
    /// The local date and time, as ISO 8601 text.
    std::string time = "0001-01-01T00:00:00";

    void describe(JsonFields& fields);
};

struct AchievementsType {
    std::vector<StoredAchievement> achieved;

    void describe(JsonFields& fields);
};

/// A company's final score.
struct HighscoreData {
    std::string name;
    double score = 0;

    void describe(JsonFields& fields);
};

/// The player's settings and records, which outlast any one company.
struct SettingsType {
    /// "performance" turns frame skipping on.
    std::optional<std::string> animationMode;
    std::optional<TutorialSettings> tutorialSettings;
    /// One of the modes of `SettingsGameplay`.
    std::optional<std::string> tutorialMode;
    std::optional<AchievementsType> achievements;
    /// By the company's unique id.
    std::vector<std::pair<std::string, HighscoreData>> highScore;
    bool isAppRatingEnabled = true;
    std::map<NotificationCategory, bool> notificationPopupSettings;

    // Which messages open by themselves. Asking about a category without an entry stores its default.
    static bool GetDefaultNotificationPopupValue(NotificationCategory category);
    bool GetIsAutoPopupNotification(NotificationCategory category);
    void SetIsAutoPopupNotification(NotificationCategory category, bool value);

    void describe(JsonFields& fields);
};

} // namespace bwk
