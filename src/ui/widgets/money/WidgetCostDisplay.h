#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// One amount of a price. With `worded` set in the layout it reads "Costs: 5K" instead of "5K".
class WidgetCostDisplay : public CachedComponentsBehaviour {
public:
    void SetText(const std::string& amount) {
        textCost.setPlainText(isWorded ? BWKExtensions::format(BWKExtensions::localize("Costs: {0}"), amount) : amount);
    }
    /// What the company cannot pay has a sign of its own besides the colour.
    void SetIsAffordable(bool isAffordable, Color colorTooHigh) {
        textCost.setColor(isAffordable ? defaultColor : colorTooHigh);
        object().set("lacking", !isAffordable);
    }

private:
    Label& textCost = attach<Label>("text");
    bool isWorded = tuning<bool>("worded", false);
    Color defaultColor = textCost.color();
};

} // namespace bwk
