#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/Touchable.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/widgets/AbstractBWKWidget.h"

namespace bwk {

/// The place beside a focus slider for the person who is responsible for that area.
class StaffSlot : public AbstractBWKWidget {
public:
    /// Null while it is free.
    CharacterPtr occupant() const { return member.lock(); }
    void AssignToSlot(const CharacterPtr& person);
    void Clear() { AssignToSlot(nullptr); }

    /// While a face is on its way, every slot shows that it would take it.
    void setInviting(bool inviting) { object().set("inviting", inviting); }
    void setHighlighted(bool highlighted) { object().set("highlighted", highlighted); }

    Touchable& touch = attachHere<Touchable>();

private:
    Picture& imageFace = attach<Picture>("face");
    Label& nameText = attach<Label>("name");
    std::weak_ptr<Character> member;
};

} // namespace bwk
