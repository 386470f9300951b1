#pragma once

#include "engine/canvas/items/PaintedItem.h"

#include <QColor>

namespace bwk {

/// `Box` in layouts: a rounded rectangle with a border and a hard shadow below, crisp at every scale of the canvas.
class BoxItem : public bwk::PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Box)
    Q_PROPERTY(QColor color MEMBER color NOTIFY colorChanged)
    Q_PROPERTY(qreal radius MEMBER radius NOTIFY radiusChanged)
    Q_PROPERTY(QColor borderColor MEMBER borderColor NOTIFY borderChanged)
    Q_PROPERTY(qreal borderWidth MEMBER borderWidth NOTIFY borderChanged)
    Q_PROPERTY(QColor shadowColor MEMBER shadowColor NOTIFY shadowChanged)
    Q_PROPERTY(qreal shadowDepth MEMBER shadowDepth NOTIFY shadowChanged)
    /// How far the face is pushed down into its shadow.
    Q_PROPERTY(qreal sink MEMBER sink NOTIFY sinkChanged)

public:
    explicit BoxItem(QQuickItem* parent = nullptr);

    void paint(Surface& surface) const override;
    QRectF paintedArea() const override;
    bool isOpaque() const override;

Q_SIGNALS:
    void colorChanged();
    void radiusChanged();
    void borderChanged();
    void shadowChanged();
    void sinkChanged();

private:
    QColor color = Qt::transparent;
    qreal radius = 0;
    QColor borderColor = Qt::transparent;
    qreal borderWidth = 0;
    QColor shadowColor = Qt::transparent;
    qreal shadowDepth = 0;
    qreal sink = 0;
};

} // namespace bwk
