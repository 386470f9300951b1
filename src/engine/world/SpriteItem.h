/*
 * Holds what a layout or a Sprite component says about one picture, for the SpriteLayer to read.
 * The picture, its pivot and its scale live together in one frame, while tint and sorting order
 * are plain members beside it.
 */
#pragma once

#include "engine/canvas/items/PictureStore.h"
#include "engine/world/SpriteAtlas.h"

#include <QPointer>
#include <QQuickItem>

namespace bwk {

/// `Sprite` in layouts. It only holds a sprite's place in the world; the `SpriteLayer` draws it.
class SpriteItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Sprite)
    Q_PROPERTY(QString source READ source WRITE setSource NOTIFY frameChanged)
    Q_PROPERTY(QPointF pivot READ pivot WRITE setPivot NOTIFY frameChanged)
    Q_PROPERTY(qreal pixelsPerUnit READ pixelsPerUnit WRITE setPixelsPerUnit NOTIFY frameChanged)
    Q_PROPERTY(QColor tint MEMBER tint NOTIFY tintChanged)
    Q_PROPERTY(int sortingOrder MEMBER sortingOrder NOTIFY sortingOrderChanged)

public:
    using QQuickItem::QQuickItem;

    const SpriteFrame& frame() const { return shown; }
    void setFrame(const SpriteFrame& value);
    QString source() const { return picture; }
    void setSource(const QString& value);
    QPointF pivot() const;
    void setPivot(QPointF value);
    qreal pixelsPerUnit() const { return shown.pixelsPerUnit; }
    void setPixelsPerUnit(qreal value);

    /// What the picture covers, around the item's position.
    QRectF localBounds() const;
    PictureStore::Look look() const;

    // Setting this through the Qt property emits tintChanged, but assigning the member from C++,
    // as Sprite does, emits nothing. The same goes for sortingOrder.
    QColor tint = Qt::white;
    int sortingOrder = 0;

Q_SIGNALS:
    void frameChanged();
    void tintChanged();
    void sortingOrderChanged();

private:
    SpriteFrame shown;
    // The name in shown once more, as a Qt string, so that it need not be converted on each read.
    // Both change only in setFrame.
    QString picture;
};

} // namespace bwk
