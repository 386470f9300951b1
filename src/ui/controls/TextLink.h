#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Touchable.h"

namespace bwk {

/// A text whose first `<link="...">` opens an address. It goes on a `LinkText`, or on a `CheckBox` with a link in its
/// caption.
class TextLink : public Component {
public:
    TextLink();

    /// The words as a link, to be put into the text.
    static std::string markUp(const std::string& words);

    Label& text = attach<Label>("text");
    /// Without an address, a tap on the link is one on the text around it.
    std::string LinkUrl = tuning<std::string>("linkUrl", "");
    /// Whether a point of the canvas lies on the text's first link.
    bool isOnFirstLink(Vec2 point) const;
    /// Whether a tap that ends here and now is meant for the link.
    bool isTapped() const;
};

} // namespace bwk
