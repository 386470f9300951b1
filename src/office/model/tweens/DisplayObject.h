#pragma once

#include <optional>

namespace bwk {

/// The values that a tween can move. One that is absent is left alone.
struct TweenProperties {
    std::optional<double> x = {};
    std::optional<double> y = {};
    std::optional<double> scale = {};
    std::optional<double> alpha = {};
};

/// Something on the canvas that tweens move.
struct DisplayObject {
    double x = 0;
    double y = 0;
    double scale = 0;
    double alpha = 0;

    TweenProperties GetProperties() const { return {x, y, scale, alpha}; }
    void ApplyProperties(const TweenProperties& properties) {
        x = properties.x.value_or(x);
        y = properties.y.value_or(y);
        scale = properties.scale.value_or(scale);
        alpha = properties.alpha.value_or(alpha);
    }
};

} // namespace bwk
