/*
 * Hands the achievement to its widget and asks the achievements service by id whether it has been
 * earned.
 */
#include "ui/rows/SelectionItemAchievement.h"

#include "platform/achievements/Achievements.h"

namespace bwk {

void SelectionItemAchievement::OnSetContent(const AchievementType* const& achievement, const std::any&) {
    widgetAchievement.SetAchievement(*achievement);
    widgetAchievement.SetIsAchieved(services.achievements.hasAchieved(achievement->id));
}

} // namespace bwk
