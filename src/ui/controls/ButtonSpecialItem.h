#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/controls/BWKToggleContainer.h"

namespace bwk {

/// Switches a special graphics feature on or off, and shows in "textCosts" what it adds to the current game's cost.
class ButtonSpecialItem : public BWKToggleContainer {
public:
    void SetContent(const ResearchItemPtr& content);

private:
    Label& textCosts = attach<Label>("textCosts");
};

} // namespace bwk
