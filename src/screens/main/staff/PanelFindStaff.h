#pragma once

#include "engine/canvas/widgets/Slider.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/money/WidgetTotalCost.h"

namespace bwk {

/// Starts a search for someone to fill a desk, with a budget and perhaps a test.
class PanelFindStaff : public AbstractBWKPanel {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonClose() override;
    void OnInitializeLocalization() override;

    /// From 0 to 1.
    double budget() const;
    void updateCost();
    /// Empty for none.
    void selectTest(std::string testId);
    void OnButtonConfirm();

    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    std::vector<BWKToggleContainer*> buttonsOptions = attachAll<BWKToggleContainer>("test");
    Slider& sliderBudget = attach<Slider>("sliderBudget");
    WidgetTotalCost& textCosts = attach<WidgetTotalCost>("totalCost");
    int hiringSlot = 1;
    std::string selectedTests;
};

} // namespace bwk
