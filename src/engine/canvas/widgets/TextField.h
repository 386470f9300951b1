#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// A `TextField` of a layout: one line of plain text that the player types.
class TextField : public Component {
public:
    TextField();

    std::string text() const { return editor.get<std::string>("text"); }
    void setText(const std::string& text) { editor.set("text", text); }
    /// Raised by typing and by `setText` alike.
    Event<const std::string&> onChanged;
    /// 0 for no limit.
    void setCharacterLimit(int limit);
    void setInteractable(bool value) { object().set("interactable", value); }

    // Editing begins with a tap, and ends with Enter, Escape, a tap elsewhere or the field being hidden.
    bool isEditing() const { return editing; }
    void endEditing();
    Event<> onEditingBegan;
    Event<const std::string&> onEditingEnded;

    void onDisable() override { endEditing(); }

private:
    void followFocus();

    SceneObject& editor = child("editor");
    bool editing = false;
};

} // namespace bwk
