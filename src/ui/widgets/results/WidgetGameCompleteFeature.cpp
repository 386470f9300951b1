/*
 * Extends the level row with a localized name and the icon of the item's research category.
 */
#include "ui/widgets/results/WidgetGameCompleteFeature.h"

#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "foundation/helpers/Localize.h"
#include "simulation/records/LevelCalculator.h"

namespace bwk {

void WidgetGameCompleteFeature::ApplyLevelProgressItem(const LevelProgressItem& item) {
    AbstractLevelUpWidget::ApplyLevelProgressItem(item);
    // Must follow the base call, which writes the name as it stands in the item.
    SetTextName(BWKExtensions::localize(item.name));
    // A mission is looked up by its id, a research item directly. Anything else keeps the icon it
    // had.
    if (const auto* focusArea = std::get_if<BaseMission*>(&item.originalItem))
        SetIcon(services.gameConfig.GetSVGForResearchCategory(Research::GetCategory((*focusArea)->id)));
    else if (const auto* feature = std::get_if<ResearchItemPtr>(&item.originalItem))
        SetIcon(services.gameConfig.GetSVGForResearchCategory(Research::GetCategory(*feature)));
}

} // namespace bwk
