/*
 * Fills the row of a graphics feature with title, cost and icon, then clicks it if it is the
 * feature already chosen. Title and icon are both derived from the feature's texts by two helpers.
 * The cost is worked out for the current game, so one must exist before content is set.
 */
#include "ui/rows/concept/SelectionItemGraphicStyle.h"

#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr char ICON_NAME_1D[] = "icon_graphic1d";
constexpr char ICON_NAME_2D[] = "icon_graphic2d_v{}";
constexpr char ICON_NAME_3D[] = "icon_graphic3d_v{}";

// Tries the id in both categories before the name, and the first translation that is not empty
// wins; without one the title is empty.
std::string titleOf(const ResearchItem& feature) {
    for (const std::string& term : {feature.id, feature.name})
        for (const char* category : {"original", "research"})
            if (std::string title = BWKExtensions::LocalizeTerm(term, category); !title.empty())
                return title;
    return {};
}

/// The id of a kind that has versions ends in the number of one.
std::string iconOf(const ResearchItem& feature) {
    const std::string id = BWKExtensions::toLocaleLowerCase(feature.id);
    // An id that contains "2D" and ends in 4 gives icon_graphic2d_v4. An empty id matches neither
    // test, so back() is not reached.
    if (id.find("2d") != std::string::npos)
        return fmt::format(ICON_NAME_2D, id.back());
    return id.find("3d") != std::string::npos ? fmt::format(ICON_NAME_3D, id.back()) : ICON_NAME_1D;
}

} // namespace

void SelectionItemGraphicStyle::OnSetContent(const ResearchItemPtr& feature, const std::any& setContentParams) {
    if (feature->category == GlobalLocalizationsDefinition::CATEGORY_SPECIAL_ITEMS_STR)
        toggleModeOverride = ToggleModeOverride::OverrideToTrue;
    multiSelectionGroup = feature->category;

    const double cost = ConceptRules::costOfFeature(*services.gameManager.CurrentGame(), feature, services);
    textTitle.setPlainText(titleOf(*feature));
    textCost.setPlainText(BWKExtensions::ToShortNumberString(cost));
    imageIcon.setSource(services.gameConfig.GetIconByName(iconOf(*feature)));

    const auto* chosen = std::any_cast<ResearchItemPtr>(&setContentParams);
    if (chosen && *chosen && (*chosen)->id == feature->id)
        OnItemClicked();
}

} // namespace bwk
