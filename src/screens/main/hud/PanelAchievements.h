#pragma once

#include "engine/core/Curve.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

#include <deque>

namespace bwk {

class WidgetAchievement;

/// Announces new achievements one after another, over any screen and whether or not the game is paused.
class PanelAchievements : public AbstractBWKPanel, public IAchievementPopup {
public:
    PanelAchievements();

    void ShowAchievements(const std::vector<const AchievementType*>& achievements) override;
    /// Ends the current card at once.
    void OnShowAchievementFinished();

private:
    void OnUpdate() override;
    bool isOfficeCovered() const;
    bool isOnlyTheCornerFree() const;
    void showNext();

    SceneObject& content = child("card");
    WidgetAchievement& widgetAchievement;
    Curve animationCurvePositionRelative = Curve::fromPairs(tuning<std::vector<double>>("positionCurve"));
    float showDuration = tuning<float>("showDuration");

    std::deque<const AchievementType*> achievementsToShow;
    /// Absent while no card is shown.
    std::optional<double> timeRealAtShowStart;
};

} // namespace bwk
