/*
 * Rebuilds the high score rows on each visit, from a sorted copy of the stored list.
 */
#include "screens/menus/mainmenu/SubPanelHighscore.h"

#include "persistence/DataStore.h"
#include "ui/UI.h"
#include "ui/widgets/results/WidgetHighscoreEntry.h"

namespace bwk {

void SubPanelHighscore::OnEnter() {
    std::vector<HighscoreData> entries = services.dataStore.getHighScoreList();
    // Stable, so equal scores keep their stored order.
    std::ranges::stable_sort(entries, std::greater(), &HighscoreData::score);
    // The minimum keeps resize from adding blank entries: 13 become 10, but 4 stay 4.
    entries.resize(std::min(entries.size(), maxHighscoreCount));

    rows.destroyChildren();
    int rank = 0;
    for (const HighscoreData& entry : entries) {
        auto& row = rows.spawn<WidgetHighscoreEntry>(rowTemplate);
        row.object().set("rank", ++rank);
        row.SetTextName(entry.name);
        row.SetTextScore(UI::getLongNumberString(std::floor(entry.score)));
    }
    textNoScoresYet.setActive(entries.empty());
}

} // namespace bwk
