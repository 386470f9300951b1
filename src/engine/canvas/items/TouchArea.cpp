#include "engine/canvas/items/TouchArea.h"

namespace bwk {

void TouchArea::setPressed(bool value) {
    if (std::exchange(pressed, value) != value)
        Q_EMIT pressedChanged();
}

void TouchArea::setHovered(bool value) {
    if (std::exchange(hovered, value) != value)
        Q_EMIT hoveredChanged();
}

void TouchArea::itemChange(ItemChange change, const ItemChangeData& value) {
    if (change == ItemVisibleHasChanged && value.boolValue)
        shownAt = Engine::current().realTime();
    else if (change == ItemVisibleHasChanged)
        ++hidings;
    BoxItem::itemChange(change, value);
}

bool TouchArea::takesDrag(Qt::Orientation direction) const {
    return draggable && interactable && (dragAxes & direction) != 0;
}

void TouchArea::beginDrag() {
    dragging = true;
    Q_EMIT draggingChanged();
}

void TouchArea::endDrag() {
    dragging = false;
    Q_EMIT draggingChanged();
}

} // namespace bwk
