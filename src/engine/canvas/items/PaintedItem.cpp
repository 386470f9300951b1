/*
 * Lets items paint themselves in the middle of Qt Quick's own drawing. `updatePaintNode` copies an
 * item's area and opacity into a render node, and `render` later wraps the window's painter in a
 * `Surface` for the item's `paint`. That painter exists only with Qt's software renderer.
 */
#include "engine/canvas/items/PaintedItem.h"

#include "engine/canvas/pixels/Surface.h"

#include <QPainter>
#include <QPointer>
#include <QQuickWindow>
#include <QSGRenderNode>
#include <QSGRendererInterface>

namespace bwk {

namespace {

/// Room for smoothed edges and for rounding to whole pixels.
constexpr qreal BLEED = 2;

class PaintedNode : public QSGRenderNode {
public:
    explicit PaintedNode(PaintedItem& item) : item(&item) {}

    RenderingFlags flags() const override {
        return isOpaque ? BoundedRectRendering | OpaqueRendering : BoundedRectRendering;
    }
    QRectF rect() const override { return area; }

    void render(const RenderState* state) override {
        QQuickWindow* window = item ? item->window() : nullptr;
        // An item that is scrolled out of sight is still asked to draw, into no region at all.
        const QRegion* clip = state->clipRegion();
        if (!window || !clip || clip->isEmpty())
            return;
        auto* painter = static_cast<QPainter*>(
            window->rendererInterface()->getResource(window, QSGRendererInterface::PainterResource));
        Surface surface(*painter, *clip, matrix()->toTransform(), inheritedOpacity());
        item->paint(surface);
    }

    QRectF area;
    bool isOpaque = false;

private:
    // Becomes null when the item is deleted first, and `render` then draws nothing.
    QPointer<PaintedItem> item;
};

} // namespace

PaintedItem::PaintedItem(QQuickItem* parent) : QQuickItem(parent) {
    setFlag(ItemHasContents);
}

QSGNode* PaintedItem::updatePaintNode(QSGNode* oldNode, UpdatePaintNodeData*) {
    const QRectF area = paintedArea();
    if (area.isEmpty()) {
        // Qt leaves it to this method to delete a node that it does not hand back.
        delete oldNode;
        return nullptr;
    }
    auto* node = oldNode ? static_cast<PaintedNode*>(oldNode) : new PaintedNode(*this);
    node->isOpaque = isOpaque();
    // The margin turns 100 by 40 into 104 by 44. An opaque item goes without, or it would claim to
    // hide pixels that it leaves uncovered.
    node->area = node->isOpaque ? area : area.adjusted(-BLEED, -BLEED, BLEED, BLEED);
    // Without this, a new colour in an unchanged area would not be drawn.
    node->markDirty(QSGNode::DirtyMaterial);
    return node;
}

void PaintedItem::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size())
        update();
}

} // namespace bwk
