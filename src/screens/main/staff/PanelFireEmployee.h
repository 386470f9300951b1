/*
 * Both buttons of this confirmation page lead out through OnButtonClose, yes only after the
 * firing, and the widgets are references bound by name while the panel is constructed, so they
 * cannot be pointed elsewhere later.
 */
#pragma once

#include "engine/canvas/widgets/Label.h"
#include "office/widgets/WidgetCharacterStats.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// Asks whether an employee is really to go.
class PanelFireEmployee : public AbstractBWKPanel {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonClose() override;

    void OnButtonYes();

    BWKButtonContainer& buttonYes = attach<BWKButtonContainer>("buttonYes");
    BWKButtonContainer& buttonNo = attach<BWKButtonContainer>("buttonNo");
    Label& textDetail = attach<Label>("textDetail");
    WidgetCharacterStats& widgetCharacterStats = attach<WidgetCharacterStats>("stats");
};

} // namespace bwk
