#pragma once

#include <QQuickItem>

#include <unordered_map>
#include <vector>

namespace bwk {

class SpriteItem;

/// Private to the engine: draws the world's sprites. Qt orders only siblings, so each sprite is drawn by a stand-in
/// here, and all stand-ins are siblings.
class SpriteLayer : public QQuickItem {
public:
    using QQuickItem::QQuickItem;

    /// Brings the stand-ins up to date. Those whose sprites have not changed are not drawn again. Sprites that fade
    /// with a common parent do so as one picture.
    void follow(QQuickItem& world);

private:
    struct Sight;
    class StandIn;
    using StandIns = std::vector<StandIn*>;

    void visit(QQuickItem& item, qreal opacity, StandIns* fading);
    static void fadeAsOne(const StandIns& group);
    StandIn& standInFor(SpriteItem& sprite);

    std::unordered_map<const SpriteItem*, StandIn*> standIns;
    int spritesVisited = 0;
};

} // namespace bwk
