#pragma once

#include "ui/facade/EnterParams.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The base of a screen that a notification opens for one choice from a list. Its layout has a "buttonConfirm" and a
/// container named "rows". However it is left, it closes its notification.
class AbstractBWKSelectionPanel : public AbstractBWKPanel {
protected:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    /// Returns to the main screen.
    void OnButtonClose() override;
    virtual void OnButtonConfirm() = 0;

    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    SceneObject& contentTransform = child("rows");
    /// Seconds from one row's appearing to the next.
    float itemFadeDelay = tuning<float>("itemFadeDelay", 0.02f);
    std::optional<UIModalEnterParams> enterParams;
};

} // namespace bwk
