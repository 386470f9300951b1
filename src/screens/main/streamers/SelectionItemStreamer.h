#pragma once

#include "simulation/records/RecordsFwd.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/rows/concept/SelectionItemGenreMatch.h"
#include "ui/widgets/WidgetReachHistoryBars.h"
#include "ui/widgets/money/WidgetItemCost.h"
#include "ui/widgets/ratings/WidgetGenreRating.h"

namespace bwk {

struct Streamer;

/// A streamer's liking for one genre, marked when it is known and the genre is the chosen game's.
class SelectionItemGenreMatchForStreamer : public SelectionItemGenreMatch {
public:
    void SetIsMatchingChoice(bool matches) {
        isMatchingChoice = matches;
        OnAfterSetContent();
    }

private:
    void OnAfterSetContent() override { object().set("matchingChoice", isMatchingChoice && IsMatchValid); }

    bool isMatchingChoice = false;
};

/// A streamer with their price, their reach, and what the company knows of their taste and their audience's.
/// It takes the chosen game, as a `GamePtr`, with its content.
class SelectionItemStreamer : public AbstractSelectionItem<const Streamer*> {
public:
    static constexpr char LAYOUT[] = "screens/main/streamers/StreamerRow";

    /// Marks what suits the game, which may be null, and whether the streamer is booked for it already.
    void UpdateUIGame(const GamePtr& game);
    bool IsSelectable() override;

private:
    void OnSetContent(const ContentType& streamer, const std::any& setContentParams) override;
    void UpdateReachHistory();
    bool isTopicKnown() const;

    Label& textName = attach<Label>("textName");
    Picture& imageFace = attach<Picture>("imageFace");
    Label& textCurrentReach = attach<Label>("reach/text");
    WidgetReachHistoryBars& reachHistory = attach<WidgetReachHistoryBars>("reachHistory");
    // Before the rating, which would otherwise put plain ones there.
    std::vector<SelectionItemGenreMatchForStreamer*> genreMatches =
        attachAll<SelectionItemGenreMatchForStreamer>("genreMatch");
    WidgetGenreRating& genreRating = attach<WidgetGenreRating>("genreRating");
    Label& textTopicPreference = attach<Label>("textTopicPreference");
    Label& textAudience = attach<Label>("textAudience");
    std::vector<Picture*> audienceGenreIcons = attachAll<Picture>("audienceGenre");
    WidgetItemCost& widgetCost = attach<WidgetItemCost>("widgetCost");
    bool isBooked = false;
};

} // namespace bwk
