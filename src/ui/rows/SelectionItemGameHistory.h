/*
 * A card that spreads one game over labels, pictures and a set of stat lines. Setting the content
 * runs the show methods one after another, each for its own part of the card. The figures share
 * one vector of widgets, in which line finds the right one by its type.
 */
#pragma once

#include "simulation/records/RecordsFwd.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/ratings/WidgetStarsRatingSimple.h"
#include "ui/widgets/results/WidgetGameHistoryStat.h"

namespace bwk {

/// The card of a released game: its concept, its reviews and its figures. It takes taps only while a game is being
/// picked.
class SelectionItemGameHistory : public AbstractSelectionItem<GamePtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/GameHistoryCard";

    // Types are given out once, since a stat widget keeps its meaning whatever game the card
    // shows.
    SelectionItemGameHistory();

private:
    void OnSetContent(const GamePtr& game, const std::any& setContentParams) override;
    void showConcept(const Game& game);
    void showAudience(const Game& game);
    void showReviews(const Game& game);
    void resetStatLines();
    void showRelease(const Game& game);
    void showSales(const Game& game);
    // Throws if the layout has too few stat widgets for the type, instead of reading past the end.
    // The method can be const and still return a widget to write to, because the vector holds
    // pointers.
    WidgetGameHistoryStat& line(GameHistoryStatType type) const {
        return *statsLines.at(static_cast<std::size_t>(type));
    }

    Label& textTitle = attach<Label>("textTitle");
    Picture& imagePlatform = attach<Picture>("imagePlatform");
    Label& textPlatform = attach<Label>("textPlatform");
    Picture& imageTopic = attach<Picture>("imageTopic");
    Picture& imageGenre1 = attach<Picture>("imageGenre1");
    Picture& imageGenre2 = attach<Picture>("imageGenre2");
    SceneObject& containerAudience = child("audience");
    Label& textAudience = attach<Label>("textAudience");
    WidgetStarsRatingSimple& widgetStarsRatingSimple = attach<WidgetStarsRatingSimple>("stars");
    Label& textReviewRatingInteger = attach<Label>("textScore");
    Label& textReviewRatingDecimal = attach<Label>("textScoreDecimals");
    /// In the order of `GameHistoryStatType`.
    std::vector<WidgetGameHistoryStat*> statsLines = attachAll<WidgetGameHistoryStat>("stat");
    // Marks a loss or a drop in fans; resetStatLines returns every line to colorPositive.
    Color colorNegative = tuning<Color>("colorNegative");
    Color colorPositive = tuning<Color>("colorPositive");
};

} // namespace bwk
