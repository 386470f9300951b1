#include "engine/canvas/items/PointerRouter.h"

#include <QGuiApplication>
#include <QStyleHints>

namespace bwk {

namespace {
/// How far a finger may wander and still mean a tap.
constexpr qreal DRAG_THRESHOLD = 10;
/// How far apart the halves of a double click may be. On a touch screen they seldom meet.
constexpr qreal DOUBLE_CLICK_REACH = 30;
/// In milliseconds. Some people's double clicks take longer than the system allows for.
constexpr int TIME_TO_NOTICE_DECISIVE = 700;

qreal distance(QPointF from, QPointF to) {
    return std::hypot(to.x() - from.x(), to.y() - from.y());
}

/// How many milliseconds players are given to notice what has come under the pointer.
int timeToNotice(const TouchArea* control) {
    const int doubleClick = QGuiApplication::styleHints()->mouseDoubleClickInterval();
    return control && control->decisive ? std::max(doubleClick, TIME_TO_NOTICE_DECISIVE) : doubleClick;
}
} // namespace

TouchArea* PointerRouter::topmost(QQuickItem& item, QPointF point) const {
    if (!item.isVisible() || !item.isEnabled())
        return nullptr;
    auto* area = qobject_cast<TouchArea*>(&item);
    const bool inside = (area || item.clip()) && item.contains(item.mapFromItem(&canvas, point));
    const bool isCarried = area && area == dragged && area->draggable;
    if ((item.clip() && !inside) || isCarried)
        return nullptr;

    QList<QQuickItem*> children = item.childItems();
    if (!std::ranges::is_sorted(children, {}, &QQuickItem::z))
        std::ranges::stable_sort(children, {}, &QQuickItem::z);
    for (QQuickItem* child : std::as_const(children) | std::views::reverse)
        if (TouchArea* hit = topmost(*child, point))
            return hit;
    return inside ? area : nullptr;
}

std::vector<TouchArea*> PointerRouter::areasAt(QPointF point) const {
    std::vector<TouchArea*> areas;
    for (QQuickItem* item = topmost(canvas, point); item; item = item->parentItem())
        if (auto* area = qobject_cast<TouchArea*>(item))
            areas.push_back(area);
    return areas;
}

TouchArea* PointerRouter::controlAt(QPointF point) const {
    const std::vector<TouchArea*> areas = areasAt(point);
    const auto control = std::ranges::find_if(areas, &TouchArea::isControl);
    return control == areas.end() ? nullptr : *control;
}

PointerRouter::Target PointerRouter::targetAt(QPointF point) const {
    TouchArea* control = controlAt(point);
    return {.onCanvas = !areasAt(point).empty(),
            .onControl = control != nullptr,
            .control = control,
            .timesHidden = control ? control->timesHidden() : 0,
            .selected = control && control->property("selected").toBool()};
}

bool PointerRouter::isInHaste(quint64 milliseconds, const TouchArea* control) const {
    return tappedAt && milliseconds - *tappedAt < static_cast<quint64>(timeToNotice(control));
}

bool PointerRouter::isSlip(QPointF point, quint64 milliseconds) const {
    const Target now = targetAt(point);
    // What is still arriving stops the touches on it, so they have changed nothing.
    const bool wasStopped = !target.onControl && !touched.empty() && touched[0] && !touched[0]->isVisible();
    // If the player had just clicked for it, the next touch is a second try.
    const bool wasTooEarly =
        awaitsCard && wasStopped && touched.size() > 1 && touched[1] && touched[1]->isAncestorOf(now.control);
    // Whoever has just missed a button may try again at once, but not if that tap may have brought it.
    const bool wasMissed = now.control && !target.onControl && targetAt(pressedAt) == target &&
                           now.control->timeInSight() * 1000 >= timeToNotice(now.control);
    return isInHaste(milliseconds, wasStopped ? nullptr : now.control) && !wasTooEarly && !wasMissed &&
           distance(pressedAt, point) < DOUBLE_CLICK_REACH && now != target;
}

void PointerRouter::press(QPointF point, quint64 milliseconds) {
    awaitsCard = isInHaste(milliseconds) && (target.onControl || awaitsCard);
    // If the release of the touch before got lost, nobody knows where it was to end.
    letGo();
    move(point);
    down = true;
    takenBack = false;
    pressedAt = touchedAt = point;
    const std::vector<TouchArea*> areas = areasAt(point);
    target = targetAt(point);
    tappedAt.reset();
    touched.assign(areas.begin(), areas.end());
    for (TouchArea* area : areas)
        area->touchBeganWithin();

    pressed = target.control && target.control->interactable ? target.control : nullptr;
    onText = pressed && pressed->editsText;
    if (pressed)
        pressed->setPressed(true);
}

void PointerRouter::move(QPointF point) {
    const QPointF movement = point - std::exchange(pointer, point);
    inWindow = true;
    if (down)
        touchedAt = point;
    if (dragged)
        dragged->drag(movement);
    else if (down && !onText)
        tryToBeginDrag();
    updateHover(areasAt(point));
}

void PointerRouter::tryToBeginDrag() {
    if (distance(pressedAt, pointer) < DRAG_THRESHOLD)
        return;
    const QPointF travel = pointer - pressedAt;
    const Qt::Orientation direction = std::abs(travel.x()) > std::abs(travel.y()) ? Qt::Horizontal : Qt::Vertical;
    const auto taker = std::ranges::find_if(touched, [direction](const QPointer<TouchArea>& area) {
        return area && area->isVisible() && area->takesDrag(direction);
    });
    if (taker == touched.end())
        return;

    dragged = *taker;
    if (pressed && pressed != dragged)
        std::exchange(pressed, nullptr)->setPressed(false);
    dragged->beginDrag();
    if (dragged)
        dragged->drag(travel);
}

void PointerRouter::release(QPointF point, quint64 milliseconds) {
    if (!down)
        return;
    if (point != pointer)
        move(point);
    down = false;
    const bool isTap = pressed && pressed->tappable && pressed->interactable && !dragged && controlAt(point) == pressed;
    const QPointer<TouchArea> tapped = isTap ? pressed : nullptr;
    if (!dragged && distance(pressedAt, point) < DRAG_THRESHOLD)
        tappedAt = milliseconds;
    if (dragged && dragged->draggable)
        drop(*dragged);
    letGo();
    if (tapped)
        Q_EMIT tapped->tapped();
    updateHover(areasAt(point));
}

/// Ends the touch without a tap or a drop.
void PointerRouter::letGo() {
    down = false;
    if (const QPointer<TouchArea> released = std::exchange(pressed, nullptr))
        released->setPressed(false);
    if (const QPointer<TouchArea> ended = std::exchange(dragged, nullptr))
        ended->endDrag();
}

void PointerRouter::takeBack() {
    takenBack = true;
    letGo();
}

void PointerRouter::drop(TouchArea& item) {
    const std::vector<TouchArea*> areas = areasAt(pointer);
    const auto target = std::ranges::find_if(areas, &TouchArea::dropTarget);
    if (target != areas.end() && (*target)->interactable)
        Q_EMIT(*target)->dropped(&item);
}

void PointerRouter::leave() {
    inWindow = down;
    refreshHover();
}

void PointerRouter::refreshHover() {
    updateHover(inWindow ? areasAt(pointer) : std::vector<TouchArea*>());
}

bool PointerRouter::turnWheel(QPointF point, QPointF notches) {
    return std::ranges::any_of(areasAt(point), [notches](TouchArea* area) { return area->turnWheel(notches); });
}

void PointerRouter::updateHover(const std::vector<TouchArea*>& areas) {
    const std::vector<QPointer<TouchArea>> now(areas.begin(), areas.end());
    for (const QPointer<TouchArea>& area : std::exchange(hovered, now))
        if (area && std::ranges::find(now, area) == now.end())
            area->setHovered(false);
    for (const QPointer<TouchArea>& area : now)
        if (area)
            area->setHovered(true);
}

} // namespace bwk
