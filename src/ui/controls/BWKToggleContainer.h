#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// A button that can be selected, alone or as one of a group. A tap only runs its action, which does the selecting.
class BWKToggleContainer : public BWKButtonContainer {
public:
    bool IsSelected() const { return button.isSelected(); }
    /// In a group, selecting it deselects the others, and deselecting it is refused.
    void SetIsSelected(bool selected);
    /// Changes this one alone, whatever its group.
    void SetSelected(bool selected);

    void SetToggleGroup(std::vector<BWKToggleContainer*> group) { toggleGroup = std::move(group); }
    /// Makes one group of them all.
    static void Group(const std::vector<BWKToggleContainer*>& toggles);

private:
    /// Shown while it is selected, if the layout has one.
    SceneObject* goSelected = object().tryFind("selectedMark");
    std::vector<BWKToggleContainer*> toggleGroup;
};

} // namespace bwk
