#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Plain controls that are asked for anew in every pass, and are shown for as long as they are asked for. Each is
/// itself an `ImmediateGui`, so areas and rows take controls in the same way:
///
///     ImmediateGui& row = gui.area("tools", {300, 0, 800, 500}).row();
///     if (row.button("Reset"))
///         reset();
///     gui.endPass();
///
/// Sizes are in canvas units, and 0 leaves one to the control.
class ImmediateGui : public Component {
public:
    static constexpr Vec2 TALL{0, 60};

    /// Puts an empty one over everything else on the canvas.
    static ImmediateGui& create();
    explicit ImmediateGui(const SceneObject& templates) : templates(templates) {}

    /// Lays its controls out from the top.
    ImmediateGui& area(const std::string& name, Rect place);
    /// Lays its controls out from the left.
    ImmediateGui& row() { return claim("row"); }

    /// True once for each press.
    bool button(const std::string& caption, Vec2 size = {}, bool enabled = true);
    void label(const std::string& text) { claim("label").object().set("text", text); }
    void textField(std::string& text, Vec2 size = {}, bool enabled = true);
    void space(float height) { claim("space").object().setSize({1, height}); }

    /// Removes what has not been asked for since the last time.
    void endPass();

private:
    /// The next control of that kind and name, which is made if the last pass had none.
    ImmediateGui& claim(const std::string& kind, const std::string& name = {});
    void bindControl(const std::string& kind);
    void dress(Vec2 size, bool enabled);
    void dropUnclaimed(std::size_t count);

    const SceneObject& templates;
    std::string key;
    std::vector<ImmediateGui*> controls;
    std::size_t claimed = 0;
    /// The player has pressed it, or typed in it, since it was last asked for.
    bool wasUsed = false;
};

} // namespace bwk
