/*
 * Declares an item that shows a picture by name or a blurred still of the world. The properties
 * for its look share one signal and go through the base class's `change`, while the source has a
 * setter of its own, since it also drops the still and reports unknown names.
 */
#pragma once

#include "engine/canvas/items/PaintedItem.h"
#include "engine/canvas/items/PictureStore.h"
#include "engine/core/Subscription.h"

namespace bwk {

/// `Picture` in layouts: a named picture within the item's bounds. Nothing is read until it is drawn.
class PictureItem : public bwk::PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Picture)
    Q_PROPERTY(QString source READ source WRITE setSource NOTIFY sourceChanged)
    Q_PROPERTY(QColor tint MEMBER tint WRITE setTint NOTIFY lookChanged)
    Q_PROPERTY(bool grey MEMBER grey WRITE setGrey NOTIFY lookChanged)
    Q_PROPERTY(Fit fit MEMBER fit WRITE setFit NOTIFY lookChanged)
    Q_PROPERTY(qreal fill MEMBER fill WRITE setFill NOTIFY lookChanged)
    Q_PROPERTY(FillDirection fillDirection MEMBER fillDirection WRITE setFillDirection NOTIFY lookChanged)

public:
    // `Contain` may leave gaps, `Cover` cuts off what sticks out, and `Stretch` gives up the
    // picture's proportions.
    enum Fit { Contain, Cover, Stretch };
    Q_ENUM(Fit)
    enum FillDirection { Rightwards, Upwards, Clockwise };
    Q_ENUM(FillDirection)

    explicit PictureItem(QQuickItem* parent = nullptr);

    QString source() const { return name; }
    void setSource(const QString& value);
    /// The still is taken when the window is next drawn.
    void showBlurredWorld();

    void setTint(const QColor& value) { change(tint, value, &PictureItem::lookChanged); }
    void setGrey(bool value) { change(grey, value, &PictureItem::lookChanged); }
    void setFit(Fit value) { change(fit, value, &PictureItem::lookChanged); }
    void setFill(qreal value) { change(fill, value, &PictureItem::lookChanged); }
    void setFillDirection(FillDirection value) { change(fillDirection, value, &PictureItem::lookChanged); }

    void paint(Surface& surface) const override;
    QRectF paintedArea() const override;
    bool isOpaque() const override;

Q_SIGNALS:
    void sourceChanged();
    void lookChanged();

private:
    QRectF fittedRect() const;
    void clipToFill(Surface& surface, const QRectF& shown) const;

    QString name;
    QColor tint = Qt::white;
    bool grey = false;
    Fit fit = Contain;
    // The share that is revealed, from 0 for nothing to 1 for the whole picture.
    qreal fill = 1;
    FillDirection fillDirection = Rightwards;
    // While this is set, the name, tint, fit and fill have no effect, and the item counts as
    // opaque.
    QImage still;
    // Held from `showBlurredWorld` until the still arrives or a source is set. The callback uses
    // this item, so the subscription must not outlive it.
    std::optional<Subscription> awaitingStill;
};

} // namespace bwk
