#include "ui/controls/BWKToggleContainer.h"

#include "foundation/Logger.h"
#include "foundation/scene/SceneObjectExtensions.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::BWKToggleContainer"};

} // namespace

void BWKToggleContainer::SetIsSelected(bool selected) {
    if (std::ranges::count(toggleGroup, this) == 0)
        return SetSelected(selected);
    if (!selected)
        return logger.WarnDefault("Cannot disable toggles in a toggle group. Only another toggl of the group can be "
                                  "enabled which disables all other toggles in the group.");
    for (BWKToggleContainer* member : toggleGroup)
        member->SetSelected(member == this);
}

void BWKToggleContainer::SetSelected(bool selected) {
    SceneObjectExtensions::SetActiveSafe(goSelected, selected);
    button.setSelected(selected);
}

void BWKToggleContainer::Group(const std::vector<BWKToggleContainer*>& toggles) {
    for (BWKToggleContainer* toggle : toggles)
        toggle->SetToggleGroup(toggles);
}

} // namespace bwk
