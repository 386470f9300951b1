#pragma once

#include "engine/canvas/items/TouchArea.h"

#include <QPointer>

#include <vector>

namespace bwk {

/// Private to the engine: turns the pointer's presses and moves into the taps, drags and drops of touch areas.
/// Points are in canvas units.
class PointerRouter {
public:
    explicit PointerRouter(QQuickItem& canvas) : canvas(canvas) {}

    void press(QPointF point);
    /// The latest press was the second half of a double click.
    void pressWasRepeated();
    void move(QPointF point);
    void release(QPointF point);
    void leave();
    /// Notices what has come or gone under a pointer that lies still.
    void refreshHover();
    /// True when a scroll view took it.
    bool turnWheel(QPointF point, QPointF notches);

    /// The topmost touch area at a point, followed by those among its parents.
    std::vector<TouchArea*> areasAt(QPointF point) const;
    /// The one that a press there would go to.
    TouchArea* controlAt(QPointF point) const;

    QPointF position() const { return pointer; }
    bool isDown() const { return down; }
    // Where the current or latest touch began.
    bool beganOnCanvas() const { return !touched.empty(); }
    bool beganOnControl() const { return onControl; }
    bool beganOnText() const { return onText; }

private:
    TouchArea* topmost(QQuickItem& item, QPointF point) const;
    void tryToBeginDrag();
    void drop(TouchArea& item);
    void letGo();
    void updateHover(const std::vector<TouchArea*>& areas);

    QQuickItem& canvas;
    QPointF pointer;
    QPointF pressedAt;
    bool inWindow = false;
    bool down = false;
    bool onControl = false;
    bool onText = false;
    bool cameAfterWorld = false;
    std::vector<QPointer<TouchArea>> touched;
    std::vector<QPointer<TouchArea>> hovered;
    QPointer<TouchArea> pressed;
    QPointer<TouchArea> dragged;
};

} // namespace bwk
