#include "office/widgets/BubbleLayer.h"

#include "office/model/PointBubbles.h"

namespace bwk {
namespace {

/// Canvas units beyond the edge in which a part of a bubble still shows.
constexpr double EDGE_ROOM = 40;

} // namespace

void SpawnedPointGraphics::SetGraphics(const SpawnedPointVisuals& visual) {
    shownBubble = &visual;
    object().setPosition({static_cast<float>(visual.x), static_cast<float>(visual.y)});
    object().setScale(static_cast<float>(visual.scale));
    object().setOpacity(static_cast<float>(visual.alpha));
    if (visual.type != shownType) {
        shownType = visual.type;
        object().set("type", shownType);
    }
    if (std::exchange(shownWeight, visual.weight) != visual.weight)
        text.setPlainText(visual.weight > 1 ? std::to_string(visual.weight) : "");
}

void BubbleLayer::draw(const PointBubbles& bubbles) {
    const double width = object().size().x;
    std::size_t used = 0;
    for (const PointBubbles::Bubble& bubble : bubbles.all()) {
        if (bubble->destroyed || bubble->alpha <= 0 || bubble->x < -EDGE_ROOM || bubble->x > width + EDGE_ROOM)
            continue;
        takeDot(used++, *bubble).SetGraphics(*bubble);
    }
    for (std::size_t index = std::min(used, dotsInUse); index < std::max(used, dotsInUse); ++index)
        dots[index]->setActive(index < used);
    dotsInUse = used;
}

/// A bubble keeps its dot when an older one bursts, since a new colour and number cost far more than a move.
SpawnedPointGraphics& BubbleLayer::takeDot(std::size_t place, const SpawnedPointVisuals& bubble) {
    if (place == dots.size())
        dots.push_back(&object().spawn<SpawnedPointGraphics>(SpawnedPointGraphics::LAYOUT));
    for (std::size_t index = place + 1; index < dotsInUse; ++index)
        if (dots[index]->shows(bubble))
            std::swap(dots[place], dots[index]);
    return *dots[place];
}

} // namespace bwk
