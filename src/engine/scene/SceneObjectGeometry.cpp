#include "engine/scene/QtValues.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneObject.h"

#include <QMatrix4x4>
#include <QQuickItem>

namespace bwk {

namespace {

/// Sizes travel up from the content and back down from the containers; wrapped text needs a second round of that.
constexpr int LAYOUT_PASSES = 2;

bool arrangesChildren(const QQuickItem& item) {
    return item.inherits("QQuickLayout") || item.inherits("QQuickBasePositioner");
}

void arrange(QQuickItem& item, bool evenIfHidden) {
    if (!evenIfHidden && !item.isVisible())
        return;
    for (const auto children = item.childItems(); QQuickItem * child : children)
        arrange(*child, evenIfHidden);
    if (arrangesChildren(item))
        item.ensurePolished();
}

} // namespace

/// What an item cannot do by itself: be scaled unevenly, and be drawn away from the place its layout gives it.
class SceneObject::Adjustment : public QQuickTransform {
public:
    explicit Adjustment(QQuickItem& item) : QQuickTransform(&item), item(item) {
        appendToItem(&item);
        connect(&item, &QQuickItem::widthChanged, this, &Adjustment::update);
        connect(&item, &QQuickItem::heightChanged, this, &Adjustment::update);
    }

    void applyTo(QMatrix4x4* matrix) const override {
        const Vec2 origin = fromQt(item.transformOriginPoint());
        matrix->translate(offset.x + origin.x, offset.y + origin.y);
        matrix->scale(stretch.x, stretch.y);
        matrix->translate(-origin.x, -origin.y);
    }

    using QQuickTransform::update;

    Vec2 offset;
    Vec2 stretch{1, 1};

private:
    QQuickItem& item;
};

SceneObject::Adjustment& SceneObject::adjustment() {
    if (!adjusted)
        adjusted = new Adjustment(*quickItem);
    adjusted->update();
    return *adjusted;
}

Vec2 SceneObject::position() const {
    return fromQt(quickItem->position());
}

void SceneObject::setPosition(Vec2 position) {
    quickItem->setPosition(toQt(position));
}

Vec2 SceneObject::size() const {
    return fromQt(quickItem->size());
}

void SceneObject::setSize(Vec2 size) {
    quickItem->setSize({size.x, size.y});
}

Vec2 SceneObject::offset() const {
    return adjusted ? adjusted->offset : Vec2();
}

void SceneObject::setOffset(Vec2 newOffset) {
    if (newOffset != offset())
        adjustment().offset = newOffset;
}

Vec2 SceneObject::scale() const {
    return (adjusted ? adjusted->stretch : Vec2{1, 1}) * static_cast<float>(quickItem->scale());
}

void SceneObject::setScale(Vec2 scale) {
    const bool even = scale.x == scale.y;
    quickItem->setScale(even ? scale.x : 1);
    if (adjusted || !even)
        adjustment().stretch = even ? Vec2{1, 1} : scale;
}

void SceneObject::relayout() {
    QQuickItem* outermost = quickItem;
    for (QQuickItem* item = quickItem->parentItem(); item; item = item->parentItem())
        if (arrangesChildren(*item))
            outermost = item;
    for (int pass = 0; pass < LAYOUT_PASSES; ++pass)
        arrange(*outermost, !quickItem->isVisible());
}

Rect SceneObject::canvasRect() const {
    return fromQt(quickItem->mapRectToItem(&scene.canvas().item(), {QPointF(), quickItem->size()}));
}

void SceneObject::setCanvasCenter(Vec2 point) {
    if (const SceneObject* within = parent())
        setPosition(position() + within->fromCanvas(point) - within->fromCanvas(canvasRect().center()));
}

Vec2 SceneObject::toCanvas(Vec2 localPoint) const {
    return fromQt(quickItem->mapToItem(&scene.canvas().item(), toQt(localPoint)));
}

Vec2 SceneObject::fromCanvas(Vec2 canvasPoint) const {
    return fromQt(quickItem->mapFromItem(&scene.canvas().item(), toQt(canvasPoint)));
}

Vec2 SceneObject::worldPosition() const {
    const QQuickItem* within = quickItem->parentItem();
    return within ? fromQt(within->mapToItem(&scene.world().item(), quickItem->position())) : position();
}

void SceneObject::setWorldPosition(Vec2 point) {
    if (const QQuickItem* within = quickItem->parentItem())
        quickItem->setPosition(within->mapFromItem(&scene.world().item(), toQt(point)));
}

float SceneObject::opacity() const {
    return static_cast<float>(quickItem->opacity());
}

void SceneObject::setOpacity(float opacity) {
    quickItem->setOpacity(opacity);
}

bool SceneObject::blocksInput() const {
    return quickItem->isEnabled();
}

void SceneObject::setBlocksInput(bool blocks) {
    quickItem->setEnabled(blocks);
}

} // namespace bwk
