#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/SelectionItemAchievement.h"

namespace bwk {

/// The achievements, with those that the player has earned first. Hidden ones appear once they are earned.
class SubPanelMenuAchievements : public AbstractSubPanel {
private:
    void OnEnter() override;

    SelectionListController<SelectionItemAchievement> list;
    SceneObject& rows = child("rows");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
