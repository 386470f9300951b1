/*
 * Picks the text for a work item: a fixed phrase for preparation and bug fixing, otherwise a
 * localized name.
 */
#include "simulation/WorkItems.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "simulation/General.h"

namespace bwk {

std::string WorkItems::describeProgress(const ResearchItem& item, const General& general) {
    if (item.missionType == BaseMission::TYPE_PREPARATION)
        return BWKExtensions::localize("Starting ...");
    if (item.missionType == BaseMission::TYPE_BUG_FIXING)
        return BWKExtensions::localize("Finishing ...");
    // An item whose id belongs to no mission goes by its own name.
    const BaseMission* mission = general.getMission(item.id);
    return mission ? mission->NameLocalized() : item.NameLocalized();
}

} // namespace bwk
