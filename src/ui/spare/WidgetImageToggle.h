#pragma once

#include "engine/canvas/widgets/Picture.h"

namespace bwk {

/// A picture ("imageOn") that is shown while something is switched on.
class WidgetImageToggle : public Component {
public:
    bool IsOn() const { return imageOn.isActiveSelf(); }
    void SetIsOn(bool on) { imageOn.setActive(on); }
    float Alpha() const { return imageOn.tint().a; }
    void SetAlpha(float alpha) { imageOn.setTint(imageOn.tint().withAlpha(alpha)); }

private:
    Picture& imageOn = attach<Picture>("imageOn");
};

} // namespace bwk
