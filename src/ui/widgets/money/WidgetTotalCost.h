#pragma once

#include "engine/canvas/widgets/Label.h"
#include "ui/UIComponent.h"

namespace bwk {

/// The "Cost: 1.2M" of a screen, on a `TotalCost`. It turns red while the company cannot pay.
class WidgetTotalCost : public UIComponent {
public:
    /// Answers whether the company can pay it.
    bool Show(double cost);
    /// The same, and shakes the company's cash when it cannot.
    bool ShowAndWarn(double cost);

private:
    Label& text = attach<Label>("text");
    Color defaultColor = text.color();
};

} // namespace bwk
