#pragma once

#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/scene/Property.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/UIComponent.h"

namespace bwk {

/// The button that sets a staff member on fire, in a ring that fills as the next boost charges. It shows once they
/// have learned to boost.
class WidgetBoost : public UIComponent {
public:
    explicit WidgetBoost(CharacterPtr owner);

private:
    bool hasCharge() const;
    void boost();
    void refresh();

    CharacterPtr owner;
    Button& buttonBoost = attachHere<Button>();
    Label& textLevel = attach<Label>("textLevel");
    Property<double> ringCharge{object(), "charge"};
    Property<bool> isOnFire{object(), "onFire"};
    Property<bool> isAway{object(), "away"};
    Property<bool> isInactive{object(), "inactive"};
    std::optional<int> boostLevel;
};

} // namespace bwk
