#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "engine/canvas/widgets/Touchable.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/UIComponent.h"

namespace bwk {

/// The card of one member of staff on the stage screen: skills, speciality and workload, and a face to drag away.
class WidgetStaff : public UIComponent {
public:
    static constexpr char LAYOUT[] = "screens/development/stage/StaffCard";

    explicit WidgetStaff(const CharacterPtr& person);

    /// Null once the person has left the company.
    CharacterPtr character() const { return member.lock(); }
    /// 1 is a fair share. The bar is full by then, and turns red on the way to one and a half.
    void SetWorkLoad(double share);

    Touchable& touch = attachHere<Touchable>();

private:
    Label& textWorkLoad = attach<Label>("textWorkLoad");
    ProgressBar& progressWorkLoad = attach<ProgressBar>("workLoad");
    Color colorWorkLoadNone = tuning<Color>("colorWorkLoadNone");
    Color colorWorkLoadFull = tuning<Color>("colorWorkLoadFull");
    std::weak_ptr<Character> member;
};

} // namespace bwk
