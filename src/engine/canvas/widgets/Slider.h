#pragma once

#include "engine/canvas/widgets/Touchable.h"

namespace bwk {

/// A `Slider` of a layout, lying or upright. Its range and step are the layout's `from`, `to` and `step`.
class Slider : public Touchable {
public:
    Slider();

    float value() const { return object().get<float>("value"); }
    /// Keeps to the range and the step, and raises `onChanged` when that changes it.
    void setValue(float value);
    void setValueSilently(float value);
    Event<float> onChanged;

private:
    void followPointer();
};

} // namespace bwk
