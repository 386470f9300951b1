#pragma once

#include "engine/canvas/widgets/Label.h"

namespace bwk {

struct PlacedPanel;

/// A line of text that lies on a slanted surface of the room.
class WallText : public Component {
public:
    static constexpr char LAYOUT[] = "office/WallText";

    explicit WallText(const PlacedPanel& panel);

    Label& label = attach<Label>("text");
};

} // namespace bwk
