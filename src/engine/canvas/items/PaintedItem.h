#pragma once

#include <QQuickItem>

class QPainter;

namespace bwk {

/// An item that paints straight into the window, at the window's own resolution and with no texture in between.
class PaintedItem : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit PaintedItem(QQuickItem* parent = nullptr);

    /// In the item's own coordinates.
    virtual void paint(QPainter& painter) const = 0;
    /// All that `paint` touches. Empty when there is nothing to paint.
    virtual QRectF paintedArea() const = 0;

Q_SIGNALS:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* oldNode, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
};

} // namespace bwk
