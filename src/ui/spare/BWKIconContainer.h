#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// A picture, perhaps with a caption ("text"). It goes on a picture, or on an item with a part named "icon".
class BWKIconContainer : public CachedComponentsBehaviour {
public:
    /// An empty name shows nothing.
    void SetIcon(const std::string& name) { picture.setSource(name); }
    Picture& ImageIcon() const { return picture; }

    void SetText(const std::string& text) { TextComponent().setText(text); }
    Label& TextComponent() { return attach<Label>("text"); }

private:
    Picture& picture = object().has("source") ? attachHere<Picture>() : attach<Picture>("icon");
};

} // namespace bwk
