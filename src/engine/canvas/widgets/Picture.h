#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// What a `Picture` or an `Icon` of a layout shows. A picture is named by
/// - its bare name, found anywhere under assets/art/icons: "rocket";
/// - its path under assets/art, with or without ".svg" or ".png": "logo/title";
/// - a Material Icons name: "glyph:lock";
/// - a colour emoji: "emoji:🚀";
/// - several of one size, from the lowest up: "coat+face".
/// An empty name shows nothing, and an unknown one is logged as an error.
class Picture : public Component {
public:
    Picture();

    static bool exists(std::string_view name);
    /// Frees the memory that its pixels take. Showing it again reads it again.
    static void release(std::string_view name);
    static bool isInMemory(std::string_view name);

    std::string source() const { return object().get<std::string>("source"); }
    void setSource(const std::string& name) { object().set("source", name); }

    /// Multiplies its colours, so white art and glyphs take the colour itself.
    Color tint() const { return object().get<Color>("tint"); }
    void setTint(Color tint) { object().set("tint", tint); }
    void setGrey(bool grey) { object().set("grey", grey); }
    /// The share that is shown, from 0 to 1, in the layout's `fillDirection`.
    float fill() const { return object().get<float>("fill"); }
    void setFill(float share) { object().set("fill", share); }

    /// Shows a blurred still of the world as it is now, until the next `setSource`.
    void showBlurredWorld();
};

} // namespace bwk
