#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// A tab with a picture and a caption, on a `TabButton`.
class WidgetCategoryLabeledTabButton : public CachedComponentsBehaviour {
public:
    bool IsSelected() const { return button.button.isSelected(); }
    void SetIsSelected(bool selected) { button.button.setSelected(selected); }
    bool IsVisible() const { return isActiveInHierarchy(); }
    void SetIsVisible(bool visible) { setActive(visible); }

    BWKButtonContainer& button = attachHere<BWKButtonContainer>();
};

} // namespace bwk
