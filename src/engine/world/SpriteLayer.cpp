#include "engine/world/SpriteLayer.h"

#include "engine/canvas/items/PaintedItem.h"
#include "engine/canvas/pixels/Surface.h"
#include "engine/world/SpriteItem.h"

namespace bwk {

namespace {
/// Small enough that no number of sprites adds up to a whole sorting order.
constexpr qreal TIE_BREAK = 1e-6;
} // namespace

class SpriteLayer::StandIn : public PaintedItem {
public:
    using PaintedItem::PaintedItem;

    void copy(const SpriteItem& sprite) {
        const QTransform newTransform = sprite.itemTransform(nullptr, nullptr);
        const QRectF newBounds = sprite.localBounds();
        const PictureStore::Look newLook = sprite.look();
        if (newTransform == toWindow && newBounds == bounds && newLook == look)
            return;
        // Even out of view, or the camera would stumble on reaching it.
        if (newLook.name != look.name && !newLook.region.isEmpty())
            PictureStore::load(newLook.name);
        toWindow = newTransform;
        bounds = newBounds;
        look = newLook;
        update();
    }

    QRectF paintedArea() const override { return toWindow.mapRect(bounds); }

    void paint(Surface& surface) const override {
        surface.transform(toWindow);
        PictureStore::draw(surface, bounds, look);
    }

    bool seen = false;

private:
    QTransform toWindow;
    QRectF bounds;
    PictureStore::Look look;
};

void SpriteLayer::follow(QQuickItem& world) {
    spritesVisited = 0;
    visit(world, 1);
    for (const auto& [sprite, standIn] : standIns)
        standIn->setVisible(std::exchange(standIn->seen, false));
}

void SpriteLayer::visit(QQuickItem& item, qreal opacity) {
    if (auto* sprite = qobject_cast<SpriteItem*>(&item)) {
        // Hidden sprites are counted too, so that showing one does not move all the others.
        const qreal order = sprite->sortingOrder + TIE_BREAK * spritesVisited++;
        if (sprite->isVisible() && opacity * item.opacity() * sprite->tint.alphaF() > 0) {
            StandIn& standIn = standInFor(*sprite);
            standIn.seen = true;
            standIn.setZ(order);
            standIn.setOpacity(opacity * item.opacity());
            standIn.copy(*sprite);
        }
    }
    for (const auto children = item.childItems(); QQuickItem * child : children)
        visit(*child, opacity * item.opacity());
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
