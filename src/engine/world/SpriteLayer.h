#pragma once

#include <QQuickItem>

#include <unordered_map>

namespace bwk {

class SpriteItem;

/// Private to the engine: draws the world's sprites. Qt orders only siblings, so each sprite is drawn by a stand-in
/// here, and all stand-ins are siblings.
class SpriteLayer : public QQuickItem {
public:
    using QQuickItem::QQuickItem;

    /// Brings the stand-ins up to date. Those whose sprites have not changed are not drawn again.
    void follow(QQuickItem& world);

private:
    class StandIn;

    void visit(QQuickItem& item, qreal opacity);
    StandIn& standInFor(SpriteItem& sprite);

    std::unordered_map<const SpriteItem*, StandIn*> standIns;
    int spritesVisited = 0;
};

} // namespace bwk
