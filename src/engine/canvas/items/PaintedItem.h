#pragma once

#include <QQuickItem>

namespace bwk {

class Surface;

/// An item that paints straight into the window, at the window's own resolution and with no texture in between.
class PaintedItem : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit PaintedItem(QQuickItem* parent = nullptr);

    /// In the item's own coordinates.
    virtual void paint(Surface& surface) const = 0;
    /// All that `paint` touches. Empty when there is nothing to paint.
    virtual QRectF paintedArea() const = 0;
    /// Whether it hides all that lies behind its painted area, which then need not be drawn.
    virtual bool isOpaque() const { return false; }

protected:
    /// For setters. Connecting the signals to `update` instead would take a kilobyte for every item.
    template <class Item, class Value>
    void change(Value& field, const Value& value, void (Item::*changed)()) {
        if (std::exchange(field, value) == value)
            return;
        update();
        (static_cast<Item*>(this)->*changed)();
    }

    QSGNode* updatePaintNode(QSGNode* oldNode, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
};

} // namespace bwk
