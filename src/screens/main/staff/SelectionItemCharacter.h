/*
 * Draws one employee as a row, with a fire action if the list supplied one and the person is not
 * the player.
 */
#pragma once

#include "office/widgets/WidgetCharacterStats.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A member of the staff. Only its fire button reacts to taps, and the player's own row has none.
class SelectionItemCharacter : public AbstractSelectionItem<CharacterPtr> {
public:
    static constexpr char LAYOUT[] = "screens/main/staff/PersonRow";

    struct EnterParams {
        WidgetCharacterStats::FireAction fireAction;
    };

    SelectionItemCharacter() { object().set("tappable", false); }

private:
    void OnSetContent(const CharacterPtr& person, const std::any& setContentParams) override {
        // The pointer form of any_cast returns null for missing or foreign parameters instead of
        // throwing, and such a row is shown without a fire action.
        const auto* params = std::any_cast<EnterParams>(&setContentParams);
        const bool canBeFired = params && person != services.company().PlayerCharacter();
        // Set for just those rows that get no fire action.
        object().set("leavesButtonRoom", !canBeFired);
        widgetCharacterStats.ApplyCharacter(person, canBeFired ? params->fireAction : nullptr);
        widgetCharacterStats.SetSalary(*person);
        widgetCharacterStats.SetIsSalaryVisible(true);
    }

    WidgetCharacterStats& widgetCharacterStats = attach<WidgetCharacterStats>("stats");
};

} // namespace bwk
