/*
 * Shows a total and colours it by whether the company's cash covers it at that moment. ShowAndWarn
 * leaves the painting and the test to Show, and adds the shake.
 */
#include "ui/widgets/money/WidgetTotalCost.h"

#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {

bool WidgetTotalCost::Show(double cost) {
    const bool isAffordable = cost <= services.company().cash();
    text.setPlainText(BWKExtensions::format(BWKExtensions::localize("Cost: {0}"), UI::getShortNumberString(cost)));
    // Sets the colour either way, so a label that was red gets back the colour it had when the
    // widget was created.
    text.setColor(isAffordable ? defaultColor : services.gameConfig.colorCostsTooHigh);
    object().set("lacking", !isAffordable);
    return isAffordable;
}

bool WidgetTotalCost::ShowAndWarn(double cost) {
    const bool isAffordable = Show(cost);
    if (!isAffordable)
        services.ui.ShakeCashWidget();
    return isAffordable;
}

} // namespace bwk
