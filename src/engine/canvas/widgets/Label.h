#pragma once

#include "engine/scene/Component.h"

#include <optional>

namespace bwk {

/// Text on a `Label` of a layout.
class Label : public Component {
public:
    Label();

    /// Rich text (see Markup.h). Pass whatever a player typed through `Markup::escape` first.
    void setText(std::string_view markup);
    /// Shown letter for letter.
    void setPlainText(std::string_view text);
    /// What was set, with its tags; or else what the layout says.
    std::string text() const;

    Color color() const { return object().get<Color>("color"); }
    void setColor(Color color) { object().set("color", color); }

    // Typing text out. The hidden rest keeps its room, so lines do not jump. None shows everything.
    int characterCount() const;
    std::optional<int> visibleCharacters() const { return visibleCount; }
    void setVisibleCharacters(std::optional<int> count);

    /// The id of the `<link>` at a point of the canvas. Put the label in a `TouchArea` to hear of taps.
    std::optional<std::string> linkAt(Vec2 canvasPoint) const;

private:
    void show();

    std::optional<std::string> content;
    bool isRich = false;
    std::optional<int> visibleCount;
};

} // namespace bwk
