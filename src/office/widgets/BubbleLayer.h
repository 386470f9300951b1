#pragma once

#include "engine/canvas/widgets/Label.h"

namespace bwk {

class PointBubbles;
struct SpawnedPointVisuals;

/// The coloured dot that shows one bubble.
class SpawnedPointGraphics : public Component {
public:
    static constexpr char LAYOUT[] = "office/SpawnedPointGraphics";

    void SetGraphics(const SpawnedPointVisuals& visual);
    bool shows(const SpawnedPointVisuals& visual) const { return shownBubble == &visual; }

private:
    Label& text = attach<Label>("text");
    /// Only ever compared.
    const SpawnedPointVisuals* shownBubble = nullptr;
    std::string shownType;
    int shownWeight = 0;
};

/// Draws the bubbles that are in view, on dots that it uses again and again.
class BubbleLayer : public Component {
public:
    static constexpr char LAYOUT[] = "office/BubbleLayer";

    void draw(const PointBubbles& bubbles);

private:
    SpawnedPointGraphics& takeDot(std::size_t place, const SpawnedPointVisuals& bubble);

    /// Those in use come first.
    std::vector<SpawnedPointGraphics*> dots;
    std::size_t dotsInUse = 0;
};

} // namespace bwk
