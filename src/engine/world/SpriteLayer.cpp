#include "engine/world/SpriteLayer.h"

#include "engine/canvas/items/PaintedItem.h"
#include "engine/canvas/pixels/Surface.h"
#include "engine/world/SpriteItem.h"

namespace bwk {

namespace {
/// Small enough that no number of sprites adds up to a whole sorting order.
constexpr qreal TIE_BREAK = 1e-6;
} // namespace

/// A sprite as the window shows it.
struct SpriteLayer::Sight {
    void paint(Surface surface) const {
        surface.transform(toWindow);
        PictureStore::draw(surface, bounds, look);
    }

    bool operator==(const Sight&) const = default;

    QTransform toWindow;
    QRectF bounds;
    PictureStore::Look look;
};

class SpriteLayer::StandIn : public PaintedItem {
public:
    using PaintedItem::PaintedItem;

    void copy(const SpriteItem& sprite) {
        // Without a target item, the transform leads to the window's coordinates and so includes
        // the camera's.
        Sight now{sprite.itemTransform(nullptr, nullptr), sprite.localBounds(), sprite.look()};
        if (now == sight)
            return;
        // Even out of view, or the camera would stumble on reaching it.
        if (now.look.name != sight.look.name && !now.look.region.isEmpty())
            PictureStore::load(now.look.name);
        sight = std::move(now);
        update();
    }

    QRectF paintedArea() const override { return sight.toWindow.mapRect(sight.bounds); }

    void paint(Surface& surface) const override {
        if (covers.empty())
            return sight.paint(surface);
        surface.drawUncovered(
            paintedArea(), [this](const Surface& layer) { sight.paint(layer); },
            [this](const Surface& layer) {
                for (const Sight& cover : covers)
                    cover.paint(layer);
            });
    }

    bool seen = false;
    Sight sight;
    /// What hides parts of it that would otherwise show through.
    std::vector<Sight> covers;
};

void SpriteLayer::follow(QQuickItem& world) {
    spritesVisited = 0;
    visit(world, 1, nullptr);
    for (const auto& [sprite, standIn] : standIns)
        standIn->setVisible(std::exchange(standIn->seen, false));
}

void SpriteLayer::visit(QQuickItem& item, qreal opacity, StandIns* fading) {
    StandIns fadingHere;
    // Only the outermost faded item starts a group; faded items below it add their sprites to that
    // same group.
    if (!fading && item.opacity() < 1)
        fading = &fadingHere;

    if (auto* sprite = qobject_cast<SpriteItem*>(&item)) {
        // Hidden sprites are counted too, so that showing one does not move all the others.
        const qreal order = sprite->sortingOrder + TIE_BREAK * spritesVisited++;
        if (sprite->isVisible() && opacity * item.opacity() * sprite->tint.alphaF() > 0) {
            StandIn& standIn = standInFor(*sprite);
            standIn.seen = true;
            standIn.setZ(order);
            standIn.setOpacity(opacity * item.opacity());
            standIn.copy(*sprite);
            standIn.covers.clear();
            if (fading)
                fading->push_back(&standIn);
        }
    }
    for (const auto children = item.childItems(); QQuickItem * child : children)
        visit(*child, opacity * item.opacity(), fading);
    // Must follow the children, when the group is complete. Within an outer group the list here is
    // empty and nothing happens.
    fadeAsOne(fadingHere);
}

void SpriteLayer::fadeAsOne(const StandIns& group) {
    for (StandIn* behind : group)
        for (const StandIn* inFront : group)
            if (inFront->z() > behind->z())
                behind->covers.push_back(inFront->sight);
}

SpriteLayer::StandIn& SpriteLayer::standInFor(SpriteItem& sprite) {
    StandIn*& standIn = standIns[&sprite];
    if (!standIn) {
        standIn = new StandIn(this);
        connect(&sprite, &QObject::destroyed, this, [this, gone = &sprite] { delete standIns.extract(gone).mapped(); });
    }
    return *standIn;
}

} // namespace bwk
