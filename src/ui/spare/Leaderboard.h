#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

struct LeaderboardEntry {
    static LeaderboardEntry FromIntScore(std::int64_t rank, std::string nickname, int score,
                                         bool useThousandsSeparator);

    /// From 0; negative for an entry without one.
    std::int64_t Rank = 0;
    std::string Nickname;
    std::string Score;
};

/// One line of a leaderboard: "textRank", "textName" and perhaps "textScore".
class WidgetLeaderboardEntry : public Component {
public:
    /// None leaves the line blank.
    void SetValues(const std::optional<LeaderboardEntry>& entry, int rankDisplayOffset = 1);
    void SetTextColor(Color color);

protected:
    Label& textName = attach<Label>("textName");

private:
    Label& textRank = attach<Label>("textRank");
    Label* textScore = attachOptional<Label>("textScore");
};

/// A line for a country, with its flag ("imageFlag").
class WidgetLeaderboardEntryFlag : public WidgetLeaderboardEntry {
public:
    void SetFlag(const std::string& picture) { imageFlag.setSource(picture); }
    void SetCountryName(const std::string& name) { textName.setPlainText(name); }

private:
    Picture& imageFlag = attach<Picture>("imageFlag");
};

/// Makes a copy of the template "entry" in "entries" for each entry. The player's own goes on "playerEntry", if the
/// layout has one.
class AbstractWidgetLeaderboard : public Component {
public:
    /// Adds to the lines that are there.
    void GenerateUI();
    /// Removes the entries and their lines.
    void Clear();

    std::vector<LeaderboardEntry> Entries;
    std::optional<LeaderboardEntry> PlayerEntry;
    /// 0 for no limit.
    std::size_t EntriesCountMax = 0;

protected:
    virtual void OnEntryAdded(WidgetLeaderboardEntry& /*line*/, const LeaderboardEntry& /*entry*/) {}
    virtual void OnClear() = 0;

private:
    Template prototype = childTemplate("entry");
    SceneObject& leaderboardEntriesRoot = child("entries");
    WidgetLeaderboardEntry* widgetPlayerEntry = attachOptional<WidgetLeaderboardEntry>("playerEntry");
};

} // namespace bwk
