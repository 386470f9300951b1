#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Touchable.h"

namespace bwk {

/// A text whose first `<link="...">` opens an address. It goes on a `LinkText`.
class TextLink : public Component {
public:
    TextLink();

    Label& text = attach<Label>("text");
    std::string LinkUrl = tuning<std::string>("linkUrl", "");
    /// Whether a point of the canvas lies on the text's first link.
    bool isOnFirstLink(Vec2 point) const;
};

} // namespace bwk
