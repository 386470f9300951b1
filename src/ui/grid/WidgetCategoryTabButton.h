#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// The tab that jumps to one category of a grid, on a `TabButton`.
class WidgetCategoryTabButton : public CachedComponentsBehaviour {
public:
    bool IsSelected() const { return button.button.isSelected(); }
    void SetIsSelected(bool selected) { button.button.setSelected(selected); }
    void SetInteractive(bool interactive) { button.SetInteractive(interactive); }
    void SetImageIcon(const std::string& picture) { button.SetIcon(picture); }

    BWKButtonContainer& button = attachHere<BWKButtonContainer>();
    /// Whether its category has anything to offer.
    bool IsTabEnabled = false;
};

} // namespace bwk
