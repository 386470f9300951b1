/*
 * Turns the signals of the `TouchArea` underneath into this component's events. Each handler first
 * checks a handle to the component, and runs guarded so that an exception is logged instead of
 * passing into Qt.
 */
#include "engine/canvas/widgets/Touchable.h"

#include "engine/canvas/Input.h"
#include "engine/canvas/items/TouchArea.h"
#include "engine/core/Guarded.h"
#include "engine/scene/Scene.h"

namespace bwk {

namespace {
Vec2 pointer() {
    return Input::current().pointerPosition();
}
} // namespace

Touchable::Touchable() {
    auto* area = qobject_cast<TouchArea*>(&object().item());
    if (!area)
        throw SceneError(object().path() + " is not a TouchArea");

    // The connected lambda takes no arguments, so handlers ask the area or the pointer for what
    // they need.
    const auto relay = [area, self = Handle(this)](auto signal, auto handler) {
        QObject::connect(area, signal, area, [self, handler] {
            if (self)
                guarded("a control's handler", handler);
        });
    };
    relay(&TouchArea::tapped, [this] { onTapped(); });
    // One signal covers both changes; the area's state when it arrives picks the event.
    relay(&TouchArea::pressedChanged, [this, area] { (area->isPressed() ? onPressed : onReleased)(); });
    relay(&TouchArea::hoveredChanged, [this, area] { (area->isHovered() ? onEntered : onExited)(); });
    relay(&TouchArea::draggingChanged, [this, area] { (area->isDragging() ? onDragBegan : onDragEnded)(pointer()); });
    relay(&TouchArea::dragged, [this] { onDragged(pointer()); });
    // Connected without `relay` because the dropped item is needed.
    QObject::connect(area, &TouchArea::dropped, area, [self = Handle(this)](QQuickItem* item) {
        if (self)
            guarded("a drop", [&] { self->onDropped(Scene::current().objectFor(*item)); });
    });
}

} // namespace bwk
