#pragma once

#include "engine/canvas/items/TouchArea.h"
#include "engine/core/Subscription.h"

#include <deque>

namespace bwk {

/// `ScrollArea` in layouts: the movement behind a `ScrollView`, on the engine's clock.
class ScrollArea : public bwk::TouchArea {
    Q_OBJECT
    QML_NAMED_ELEMENT(ScrollArea)
    Q_PROPERTY(bool horizontal MEMBER horizontal NOTIFY horizontalChanged)
    /// How much longer the content is than the view.
    Q_PROPERTY(qreal range MEMBER range WRITE setRange NOTIFY rangeChanged)
    Q_PROPERTY(qreal offset MEMBER offset WRITE setOffset NOTIFY offsetChanged)
    Q_PROPERTY(qreal velocity MEMBER velocity WRITE setVelocity NOTIFY velocityChanged)
    Q_PROPERTY(bool inertia MEMBER inertia NOTIFY glidingChanged)
    Q_PROPERTY(qreal decelerationRate MEMBER decelerationRate NOTIFY glidingChanged)

public:
    using TouchArea::TouchArea;

    void setRange(qreal value);
    void setOffset(qreal value);
    void setVelocity(qreal value);

    void touchBeganWithin() override { setVelocity(0); }
    bool turnWheel(QPointF notches) override;
    bool takesDrag(Qt::Orientation direction) const override;
    void drag(QPointF movement) override;
    void endDrag() override;

Q_SIGNALS:
    void horizontalChanged();
    void rangeChanged();
    void offsetChanged();
    void velocityChanged();
    void glidingChanged();

private:
    struct Sample {
        double time;
        qreal offset;
    };

    qreal measureFlick();
    void glide();

    bool horizontal = false;
    qreal range = 0;
    qreal offset = 0;
    qreal velocity = 0;
    bool inertia = true;
    qreal decelerationRate = 0.05;
    std::deque<Sample> recentDrag;
    std::optional<Subscription> gliding;
};

} // namespace bwk
