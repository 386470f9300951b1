#pragma once

#include "engine/canvas/items/TouchArea.h"

#include <QPointer>

#include <optional>
#include <vector>

namespace bwk {

/// Private to the engine: turns the pointer's presses and moves into the taps, drags and drops of touch areas.
/// Points are in canvas units.
class PointerRouter {
public:
    explicit PointerRouter(QQuickItem& canvas) : canvas(canvas) {}

    /// Whether a press there is the second half of a double click, and its first half has changed what lies there. The
    /// player has not seen that yet, so the press is to be dropped.
    bool isSlip(QPointF point, quint64 milliseconds) const;
    void press(QPointF point, quint64 milliseconds);
    void move(QPointF point);
    void release(QPointF point, quint64 milliseconds);
    /// The system has made something else of the touch, such as a gesture of the desktop.
    void takeBack();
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
    // Where the current or latest touch came down, and where it has got to or was lifted.
    QPointF touchStart() const { return pressedAt; }
    QPointF touchPosition() const { return touchedAt; }
    bool isDown() const { return down; }
    /// The latest touch.
    bool wasTakenBack() const { return takenBack; }
    // Where the current or latest touch began.
    bool beganOnCanvas() const { return target.onCanvas; }
    bool beganOnControl() const { return target.onControl; }
    bool beganOnText() const { return onText; }

private:
    /// What a press meets: a control, anything else of the canvas, or the world.
    struct Target {
        bool onCanvas = false;
        bool onControl = false;
        QPointer<TouchArea> control;
        /// Tells a control from the same one after it has come back, as for the next question.
        int timesHidden = 0;
        /// So that a double click on a row selects it, instead of selecting and deselecting it.
        bool selected = false;

        bool operator==(const Target&) const = default;
    };

    Target targetAt(QPointF point) const;
    /// Whether the latest tap was too recent for the player to have noticed what it has brought, such as this control.
    bool isInHaste(quint64 milliseconds, const TouchArea* control = nullptr) const;
    TouchArea* topmost(QQuickItem& item, QPointF point) const;
    void tryToBeginDrag();
    void drop(TouchArea& item);
    void letGo();
    void updateHover(const std::vector<TouchArea*>& areas);

    QQuickItem& canvas;
    QPointF pointer;
    QPointF pressedAt;
    QPointF touchedAt;
    bool inWindow = false;
    bool down = false;
    bool takenBack = false;
    Target target;
    /// The touch came right after a tap on a control, so it may be meant for a card that this tap has brought. One that
    /// comes by itself cannot have been aimed at so early.
    bool awaitsCard = false;
    bool onText = false;
    /// When the latest touch ended, if it was a tap.
    std::optional<quint64> tappedAt;
    std::vector<QPointer<TouchArea>> touched;
    std::vector<QPointer<TouchArea>> hovered;
    QPointer<TouchArea> pressed;
    QPointer<TouchArea> dragged;
};

} // namespace bwk
