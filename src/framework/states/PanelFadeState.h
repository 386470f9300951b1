#pragma once

#include "engine/scene/Component.h"

#include <map>

namespace bwk {

/// One look of a fade. While it is shown, its layout covers the screen at half time and then uncovers it again.
class StateChangeFadingGroup : public Component {
public:
    static constexpr char DURATION_PROPERTY[] = "totalFadeDuration";

    /// In seconds of real time.
    float TotalFadeDuration = tuning<float>(DURATION_PROPERTY, 2);
};

/// Plays the fades behind which states may change. Each child that declares a `totalFadeDuration` is a fading group,
/// known by its name.
class PanelFadeState : public Component {
public:
    PanelFadeState();

    // Both answer half of the group's duration in seconds; 0, with an error, for an unknown name.
    float Fade(const std::string& fadingGroupName);
    float GetHalfFadeDuration(const std::string& fadingGroupName) const;

    bool IsFadeInProgress = false;

private:
    StateChangeFadingGroup* findGroup(const std::string& name) const;
    Routine DeactivateFadeGroupDelayed(StateChangeFadingGroup* group);

    std::map<std::string, StateChangeFadingGroup*> fadingGroups;
};

} // namespace bwk
