/*
 * Lets the player drag people from the staff list, or from one slot to another, to make them
 * responsible for an area. One optional holds the drag in progress: beginDrag sets it, dropOn uses
 * it up, and endDrag tidies the display and sends back whoever was not dropped on a slot. This
 * needs a drop to be reported before the end of its drag. Listeners hear of a change through
 * dropOn alone.
 */
#include "screens/development/stage/StaffAssignment.h"

#include "config/GameConfig.h"
#include "simulation/records/people/Character.h"

namespace bwk {

StaffAssignment::StaffAssignment() {
    for (StaffSlot* slot : staffTargetSlots) {
        listen(slot->touch.onDragBegan, [this, slot](Vec2 pointer) { beginDrag(slot->occupant(), slot, pointer); });
        listen(slot->touch.onDropped, [this, slot](SceneObject&) { dropOn(*slot); });
        // A slot lights up only while somebody is being dragged, not whenever the pointer passes
        // over it.
        listen(slot->touch.onEntered, [this, slot] { slot->setHighlighted(drag.has_value()); });
        listen(slot->touch.onExited, [slot] { slot->setHighlighted(false); });
        followDrags(slot->touch);
    }
}

void StaffAssignment::LoadStaffList(const std::vector<CharacterPtr>& staff) {
    // Forgets the drag first, so that endDrag does not put the person back. That would call
    // OnChanged, and the listener would store half-loaded slots.
    drag.reset();
    endDrag();
    for (StaffSlot* slot : staffTargetSlots)
        slot->Clear();

    goStaffList.destroyChildren();
    // The map points at the cards just destroyed, so it has to go with them.
    widgetsStaff.clear();
    for (const CharacterPtr& person : staff) {
        WidgetStaff& card = goStaffList.spawn<WidgetStaff>(WidgetStaff::LAYOUT, person);
        card.listen(card.touch.onDragBegan,
                    [this, &card](Vec2 pointer) { beginDrag(card.character(), nullptr, pointer); });
        followDrags(card.touch);
        widgetsStaff[person->id] = &card;
    }
}

WidgetStaff* StaffAssignment::cardOf(const Character& person) const {
    const auto found = widgetsStaff.find(person.id);
    return found == widgetsStaff.end() ? nullptr : found->second;
}

bool StaffAssignment::checkAllAssigned() {
    bool allAssigned = true;
    // Goes through all the slots instead of stopping at the first empty one, so that each empty
    // slot shakes.
    for (StaffSlot* slot : staffTargetSlots) {
        if (!slot->occupant()) {
            slot->Shake();
            allAssigned = false;
        }
    }
    return allAssigned;
}

void StaffAssignment::followDrags(Touchable& source) {
    source.listen(source.onDragged, [this](Vec2 pointer) { draggedFace.setCanvasCenter(pointer); });
    source.listen(source.onDragEnded, [this](Vec2) { endDrag(); });
}

void StaffAssignment::beginDrag(CharacterPtr person, StaffSlot* origin, Vec2 pointer) {
    // A second drag cannot replace a running one, and an empty slot has nobody to pick up.
    if (drag || !person)
        return;
    imageDraggedFace.setSource(services.gameConfig.GetFace(*person));
    draggedFace.setActive(true);
    draggedFace.setCanvasCenter(pointer);
    // The slot stays empty while its person is in the air, and the drag remembers it for a swap or
    // a return.
    if (origin)
        origin->Clear();
    for (StaffSlot* slot : staffTargetSlots)
        slot->setInviting(true);
    drag = Drag{std::move(person), origin};
}

void StaffAssignment::dropOn(StaffSlot& slot) {
    if (!drag)
        return;
    // Swaps the two: the slot's occupant, if there is one, moves to where the dragged person came
    // from. Someone dragged from the list has no origin and simply replaces the occupant. Dropping
    // on the origin itself also works, since it was emptied when the drag began.
    if (drag->origin)
        drag->origin->AssignToSlot(slot.occupant());
    slot.AssignToSlot(drag->person);
    // Marks the person as placed; otherwise endDrag would move them back to their origin.
    drag.reset();
    OnChanged();
}

void StaffAssignment::endDrag() {
    // Reached with a drag still open only if no slot took the person. Those from a slot return to
    // it, while those from the list need nothing.
    if (drag && drag->origin)
        dropOn(*drag->origin);
    drag.reset();
    draggedFace.setActive(false);
    for (StaffSlot* slot : staffTargetSlots) {
        slot->setInviting(false);
        slot->setHighlighted(false);
    }
}

} // namespace bwk
