#pragma once

#include "screens/development/stage/FocusShares.h"
#include "screens/development/stage/StaffSlot.h"
#include "screens/development/stage/WidgetStaff.h"

#include <map>

namespace bwk {

/// Lets the player say who is responsible for each focus area, by dragging faces from the staff's cards to the slots.
/// A card never runs out of faces; a face from another slot changes places with the one it is dropped on.
class StaffAssignment : public UIComponent {
public:
    StaffAssignment();

    /// Makes a card for each person, and frees the slots.
    void LoadStaffList(const std::vector<CharacterPtr>& staff);
    /// Null for a person who has none.
    WidgetStaff* cardOf(const Character& person) const;

    StaffSlot& slotAt(std::size_t index) const { return *staffTargetSlots.at(index); }
    /// Shakes the slots that are free, and says whether there were none.
    bool checkAllAssigned();
    /// A face has landed in a slot.
    Event<> OnChanged;

private:
    /// A face on its way.
    struct Drag {
        CharacterPtr person;
        /// Null when it came from a card.
        StaffSlot* origin = nullptr;
    };

    void followDrags(Touchable& source);
    void beginDrag(CharacterPtr person, StaffSlot* origin, Vec2 pointer);
    void dropOn(StaffSlot& slot);
    void endDrag();

    SceneObject& goStaffList = child("staffList");
    std::vector<StaffSlot*> staffTargetSlots = attachAll<StaffSlot>("staffSlot");
    SceneObject& draggedFace = child("draggedFace");
    Picture& imageDraggedFace = attach<Picture>("draggedFace/face");
    std::map<std::string, WidgetStaff*> widgetsStaff;
    std::optional<Drag> drag;
};

} // namespace bwk
