/*
 * Refills the achievement list on each visit, so newly earned ones move up and hidden ones appear.
 */
#include "screens/menus/mainmenu/SubPanelMenuAchievements.h"

#include "engine/canvas/widgets/ScrollView.h"
#include "platform/achievements/Achievements.h"

namespace bwk {

void SubPanelMenuAchievements::OnEnter() {
    // Shared by the filter and the partition, so both judge by the same test.
    const auto isAchieved = [this](const AchievementType* entry) {
        return services.achievements.hasAchieved(entry->id);
    };
    std::vector<const AchievementType*> listed;
    for (const AchievementType& achievement : services.achievements.AllAchievements()) {
        if (!achievement.hidden || isAchieved(&achievement))
            listed.push_back(&achievement);
    }
    // Stable, so both groups keep the order of AllAchievements.
    std::ranges::stable_partition(listed, isAchieved);
    list.Populate(SelectionItemAchievement::LAYOUT, rows, std::move(listed), itemFadeDelay, {});
    attach<ScrollView>("list").scrollToStart();
}

} // namespace bwk
