/*
 * Keeps the look of a rounded box and has it painted again when a part of it changes. The setters
 * go through the base class's `change`, which does nothing for an equal value. At the next drawing
 * the base class reads the painted area and the opacity, and `paint` then works from the same
 * fields.
 */
#pragma once

#include "engine/canvas/items/PaintedItem.h"

#include <QColor>

namespace bwk {

/// `Box` in layouts: a rounded rectangle with a border and a hard shadow below, crisp at every scale of the canvas.
class BoxItem : public bwk::PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Box)
    Q_PROPERTY(QColor color MEMBER color WRITE setColor NOTIFY colorChanged)
    Q_PROPERTY(qreal radius MEMBER radius WRITE setRadius NOTIFY radiusChanged)
    Q_PROPERTY(QColor borderColor MEMBER borderColor WRITE setBorderColor NOTIFY borderChanged)
    Q_PROPERTY(qreal borderWidth MEMBER borderWidth WRITE setBorderWidth NOTIFY borderChanged)
    Q_PROPERTY(QColor shadowColor MEMBER shadowColor WRITE setShadowColor NOTIFY shadowChanged)
    Q_PROPERTY(qreal shadowDepth MEMBER shadowDepth WRITE setShadowDepth NOTIFY shadowChanged)
    /// How far the face is pushed down into its shadow.
    Q_PROPERTY(qreal sink MEMBER sink WRITE setSink NOTIFY sinkChanged)

public:
    explicit BoxItem(QQuickItem* parent = nullptr);

    void setColor(const QColor& value) { change(color, value, &BoxItem::colorChanged); }
    void setRadius(qreal value) { change(radius, value, &BoxItem::radiusChanged); }
    void setBorderColor(const QColor& value) { change(borderColor, value, &BoxItem::borderChanged); }
    void setBorderWidth(qreal value) { change(borderWidth, value, &BoxItem::borderChanged); }
    void setShadowColor(const QColor& value) { change(shadowColor, value, &BoxItem::shadowChanged); }
    void setShadowDepth(qreal value) { change(shadowDepth, value, &BoxItem::shadowChanged); }
    void setSink(qreal value) { change(sink, value, &BoxItem::sinkChanged); }

    // Back to front: shadow, face, border. The corner is capped at half the shorter side, so a
    // radius of 30 on a box of 100 by 20 becomes 10.
    void paint(Surface& surface) const override;
    // Reaches below the item's own bounds: a height of 40 with a shadow of 6 and a sink of 2 gives
    // 46. A clear face without a border counts as empty, whatever the shadow.
    QRectF paintedArea() const override;
    bool isOpaque() const override;

Q_SIGNALS:
    void colorChanged();
    void radiusChanged();
    void borderChanged();
    void shadowChanged();
    void sinkChanged();

private:
    // With these defaults the painted area is empty, so a new box gets no node until it has a
    // colour or a border.
    QColor color = Qt::transparent;
    qreal radius = 0;
    QColor borderColor = Qt::transparent;
    qreal borderWidth = 0;
    QColor shadowColor = Qt::transparent;
    qreal shadowDepth = 0;
    qreal sink = 0;
};

} // namespace bwk
