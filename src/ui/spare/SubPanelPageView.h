#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// A part of a page that is shown and hidden like a tab, and says so.
class SubPanelPageView : public Component {
public:
    void Show() {
        setActive(true);
        OnPageVisible(*this);
    }
    void Hide() {
        setActive(false);
        OnPageHide(*this);
    }

    Event<SubPanelPageView&> OnPageVisible;
    Event<SubPanelPageView&> OnPageHide;
};

} // namespace bwk
