#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// A text, perhaps with a picture ("icon"). It goes on a label, or on an item with a part named "text".
class BWKTextContainer : public CachedComponentsBehaviour {
public:
    /// Rich text.
    void SetText(const std::string& text) { label.setText(text); }
    std::string Text() const { return label.text(); }
    Color TextColor() const { return label.color(); }
    void SetTextColor(Color color) { label.setColor(color); }
    Label& TextComponent() const { return label; }

    void SetIcon(const std::string& picture) { ImageIcon().setSource(picture); }
    Picture& ImageIcon() { return attach<Picture>("icon"); }

    /// Its top left corner within its parent.
    void SetAnchoredPosition(float x, float y) { object().setPosition({x, y}); }

private:
    Label& label = object().has("styled") ? attachHere<Label>() : attach<Label>("text");
};

} // namespace bwk
