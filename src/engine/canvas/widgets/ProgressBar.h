#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// A `ProgressBar` of a layout.
class ProgressBar : public Component {
public:
    /// From 0 to 1.
    float fill() const { return object().get<float>("fill"); }
    void setFill(float share) { object().set("fill", share > 0 ? (share < 1 ? share : 1.0f) : 0.0f); }
    Color color() const { return object().get<Color>("color"); }
    void setColor(Color color) { object().set("color", color); }
    /// A plain caption inside the bar.
    void setText(const std::string& text) { object().set("text", text); }
};

} // namespace bwk
