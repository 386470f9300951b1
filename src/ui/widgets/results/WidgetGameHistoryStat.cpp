/*
 * Chooses the picture for a figure on a game's card. SetType asks iconFor for a name and passes
 * the sprite to SetImageIcon, which also decides whether the picture is visible.
 */
#include "ui/widgets/results/WidgetGameHistoryStat.h"

#include "config/GameConfig.h"

namespace bwk {
namespace {

std::string_view iconFor(GameHistoryStatType statType) {
    using enum GameHistoryStatType;
    switch (statType) {
        case Costs:
        case Income:
        case Profit: return "icon_cash";
        case Released: return "icon_time";
        case Fans: return "icon_fans";
        // These two kinds have no picture and end at the empty name below.
        case UnitsSold:
        case TopSalesRank: break;
    }
    return {};
}

} // namespace

void WidgetGameHistoryStat::SetImageIcon(const std::string& picture) {
    imageIcon.setSource(picture);
    // Shows the picture again if an earlier empty name had hidden it.
    imageIcon.setActive(!picture.empty());
}

void WidgetGameHistoryStat::SetType(GameHistoryStatType statType) {
    const std::string_view icon = iconFor(statType);
    SetImageIcon(icon.empty() ? std::string() : services.gameConfig.GetSpriteByName(icon));
}

} // namespace bwk
