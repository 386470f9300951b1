/*
 * Turns entries into lines of text. GenerateUI writes the player's line and spawns one for each
 * entry up to the limit, both through SetValues, and Clear drops entries and lines before it calls
 * the subclass's OnClear.
 */
#include "ui/spare/Leaderboard.h"

#include "foundation/BWKExtensions.h"

namespace bwk {

LeaderboardEntry LeaderboardEntry::FromIntScore(std::int64_t rank, std::string nickname, int score,
                                                bool useThousandsSeparator) {
    return {rank, std::move(nickname),
            useThousandsSeparator ? BWKExtensions::ToLongNumberString(score) : std::to_string(score)};
}

void WidgetLeaderboardEntry::SetValues(const std::optional<LeaderboardEntry>& entry, int rankDisplayOffset) {
    // With the default offset of 1, rank 0 reads 1. A negative rank reads as a dash.
    textRank.setPlainText(!entry ? "" : entry->Rank < 0 ? "-" : std::to_string(entry->Rank + rankDisplayOffset));
    textName.setPlainText(entry ? entry->Nickname : "");
    if (textScore)
        textScore->setPlainText(entry ? entry->Score : "");
}

void WidgetLeaderboardEntry::SetTextColor(Color color) {
    for (Label* text : {&textRank, &textName, textScore}) {
        if (text)
            text->setColor(color);
    }
}

void AbstractWidgetLeaderboard::GenerateUI() {
    if (widgetPlayerEntry)
        widgetPlayerEntry->SetValues(PlayerEntry);
    for (const LeaderboardEntry& entry : Entries) {
        // Lines from earlier calls count too: with a limit of 10 and 8 lines present, 2 more are
        // added.
        if (EntriesCountMax > 0 && leaderboardEntriesRoot.children().size() >= EntriesCountMax)
            break;
        auto& line = leaderboardEntriesRoot.spawn<WidgetLeaderboardEntry>(prototype);
        line.SetValues(entry);
        OnEntryAdded(line, entry);
    }
}

void AbstractWidgetLeaderboard::Clear() {
    Entries.clear();
    leaderboardEntriesRoot.destroyChildren();
    OnClear();
}

} // namespace bwk
