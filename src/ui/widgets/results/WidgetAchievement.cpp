/*
 * Fills in an achievement, with its title and description localized and its medal looked up by id.
 */
#include "ui/widgets/results/WidgetAchievement.h"

#include "config/GameConfig.h"
#include "foundation/helpers/Localize.h"
#include "platform/achievements/AchievementType.h"

namespace bwk {

void WidgetAchievement::SetAchievement(const AchievementType& achievement) {
    textTitle.setPlainText(BWKExtensions::localize(achievement.title));
    textMessage.setPlainText(BWKExtensions::localize(achievement.description));
    // Whether the medal is grey is set separately, through SetIsAchieved.
    icon.setSource(services.gameConfig.GetAchievementIcon(achievement.id));
}

} // namespace bwk
