#pragma once

#include "engine/canvas/items/BoxItem.h"
#include "engine/core/Engine.h"

namespace bwk {

/// `TouchArea` in layouts: a box, clear unless given a colour, that catches the pointer. The `PointerRouter` drives it.
class TouchArea : public bwk::BoxItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(TouchArea)
    Q_PROPERTY(bool tappable MEMBER tappable NOTIFY rolesChanged)
    Q_PROPERTY(bool draggable MEMBER draggable NOTIFY rolesChanged)
    /// `Qt.Horizontal`, `Qt.Vertical` or both: a drag that starts in another direction goes to the parents.
    Q_PROPERTY(int dragAxes MEMBER dragAxes NOTIFY rolesChanged)
    Q_PROPERTY(bool dropTarget MEMBER dropTarget NOTIFY rolesChanged)
    /// Hands the pointer on to Qt's own items in it, for placing a text cursor.
    Q_PROPERTY(bool editsText MEMBER editsText NOTIFY rolesChanged)
    /// What a tap on it does cannot be taken back, so players are given longer to notice that it has come.
    Q_PROPERTY(bool decisive MEMBER decisive NOTIFY rolesChanged)
    Q_PROPERTY(bool interactable MEMBER interactable NOTIFY interactableChanged)
    Q_PROPERTY(bool pressed READ isPressed NOTIFY pressedChanged)
    Q_PROPERTY(bool hovered READ isHovered NOTIFY hoveredChanged)
    Q_PROPERTY(bool dragging READ isDragging NOTIFY draggingChanged)

public:
    using BoxItem::BoxItem;

    bool isPressed() const { return pressed; }
    bool isHovered() const { return hovered; }
    bool isDragging() const { return dragging; }
    void setPressed(bool value);
    void setHovered(bool value);
    int timesHidden() const { return hidings; }
    /// In seconds.
    double timeInSight() const { return Engine::current().realTime() - shownAt; }

    /// Whether a touch on it means something, as opposed to merely being stopped.
    virtual bool isControl() const { return tappable || draggable; }
    virtual void touchBeganWithin() {}
    /// True when it made use of the wheel.
    virtual bool turnWheel(QPointF) { return false; }

    // Dragging. Movements are in canvas units.
    virtual bool takesDrag(Qt::Orientation direction) const;
    virtual void beginDrag();
    virtual void drag(QPointF movement) { Q_EMIT dragged(movement); }
    virtual void endDrag();

    bool tappable = false;
    bool draggable = false;
    int dragAxes = Qt::Horizontal | Qt::Vertical;
    bool dropTarget = false;
    bool editsText = false;
    bool decisive = false;
    bool interactable = true;

Q_SIGNALS:
    void tapped();
    void dragged(QPointF movement);
    void dropped(QQuickItem* item);
    void rolesChanged();
    void interactableChanged();
    void pressedChanged();
    void hoveredChanged();
    void draggingChanged();

protected:
    void itemChange(ItemChange change, const ItemChangeData& value) override;

private:
    int hidings = 0;
    double shownAt = Engine::current().realTime();
    bool pressed = false;
    bool hovered = false;
    bool dragging = false;
};

} // namespace bwk
