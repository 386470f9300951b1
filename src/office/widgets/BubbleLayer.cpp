#include "office/widgets/BubbleLayer.h"

#include "office/model/PointBubbles.h"

namespace bwk {
namespace {

/// Canvas units beyond the edge in which a part of a bubble still shows.
constexpr double EDGE_ROOM = 40;

} // namespace

void SpawnedPointGraphics::SetGraphics(const SpawnedPointVisuals& visual) {
    object().setPosition({static_cast<float>(visual.x), static_cast<float>(visual.y)});
    object().set("scale", visual.scale);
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
        if (used == dots.size())
            dots.push_back(&object().spawn<SpawnedPointGraphics>(SpawnedPointGraphics::LAYOUT));
        dots[used++]->SetGraphics(*bubble);
    }
    for (std::size_t index = std::min(used, dotsInUse); index < std::max(used, dotsInUse); ++index)
        dots[index]->setActive(index < used);
    dotsInUse = used;
}

} // namespace bwk
