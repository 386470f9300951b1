#pragma once

#include "engine/canvas/widgets/ProgressBar.h"
#include "foundation/BWKExtensions.h"

#include <algorithm>
#include <string>

namespace bwk {

/// A share, on a `ProgressBar`, with its percentage inside.
class WidgetLifeBar : public ProgressBar {
public:
    /// A bar that is nearly empty reads 1, never 0.
    void SetLife(float share, const std::string& textPostfix = {}) {
        setFill(share);
        const int percent = BWKExtensions::FloorToInt(share * 100);
        setText(std::to_string(share > 0 ? std::max(percent, 1) : percent) + textPostfix);
    }
};

/// A value against its maximum, on a `ProgressBar`, with the value inside.
class WidgetValueBar : public ProgressBar {
public:
    void SetValue(float value, float valueMax, const std::string& textPostfix = {}) {
        const float shown = std::min(value, valueMax);
        setFill(shown / valueMax);
        setText(BWKExtensions::toText(shown) + textPostfix);
    }
};

} // namespace bwk
