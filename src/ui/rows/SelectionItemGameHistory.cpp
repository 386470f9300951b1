/*
 * Fills the card of one game from its record. Concept, audience and reviews each write their own
 * widgets, while release and sales share the stat lines, which are first reset to their usual
 * captions and colours. Those lines are found by GameHistoryStatType, so the enum, the captions
 * and the widgets in the layout must all keep the same order. Figures that are not known yet are
 * shown as placeholders.
 */
#include "ui/rows/SelectionItemGameHistory.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"
#include "ui/rows/GamePlatforms.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {
namespace {

using BWKExtensions::localize;
using enum GameHistoryStatType;

/// In the order of `GameHistoryStatType`.
constexpr std::array STAT_CAPTIONS{
    "Units Sold:", "Costs:", "Income:", "Profit:", "Released:", "Fans:", "Top Sales Rank:"};

} // namespace

SelectionItemGameHistory::SelectionItemGameHistory() {
    // A widget's position decides its type, so reordering the stat widgets in the layout changes
    // which figure each one shows.
    for (std::size_t index = 0; index < statsLines.size(); ++index)
        statsLines[index]->SetType(static_cast<GameHistoryStatType>(index));
}

void SelectionItemGameHistory::OnSetContent(const GamePtr& game, const std::any& /*setContentParams*/) {
    showConcept(*game);
    showAudience(*game);
    showReviews(*game);
    // Has to run before showSales, which may put "Loss:" and the negative colour on a line.
    // Without the reset, a card filled again would keep them from the game before.
    resetStatLines();
    showRelease(*game);
    showSales(*game);
    SetIsSelected(false);
    button->SetInteractive(services.gameManager.flags.selectGameActive);
}

void SelectionItemGameHistory::showConcept(const Game& game) {
    const GameConfig& config = services.gameConfig;
    textTitle.setPlainText(game.title);
    // Topic and genres may be null, and an empty source then replaces any picture left from
    // earlier content.
    imageTopic.setSource(game.topic ? pictureOf(*game.topic, config) : "");
    imageGenre1.setSource(game.genre ? config.GetGenreIcon(game.genre->id) : "");
    imageGenre2.setSource(game.secondGenre ? config.GetGenreIcon(game.secondGenre->id) : "");
    imageGenre2.setActive(game.secondGenre != nullptr);

    textPlatform.setPlainText(GamePlatforms::names(game));
    imagePlatform.setSource(GamePlatforms::picture(game, services));
}

void SelectionItemGameHistory::showAudience(const Game& game) {
    containerAudience.setActive(services.company().canSetTargetAudience());
    containerAudience.set("color", services.gameConfig.GetAudienceColor(game.targetAudience));
    textAudience.setText(General::GetShortAudienceLabel(game.targetAudience));
}

void SelectionItemGameHistory::showReviews(const Game& game) {
    // The score stays hidden until the review message has been displayed, even if the record
    // already holds reviews.
    if (!game.reviewMessageDisplayed) {
        textReviewRatingInteger.setPlainText("?");
        textReviewRatingDecimal.setPlainText("");
        widgetStarsRatingSimple.SetRating(0);
        return;
    }
    const double average = BWKExtensions::average(game.reviews, &ReviewType::score);
    // An average of 7.25 is split into 7, for the first label and the stars, and 0.25, which
    // becomes ".25" in the second label.
    const int whole = BWKExtensions::FloorToInt(average);
    textReviewRatingInteger.setPlainText(std::to_string(whole));
    // "0.50" without its zero.
    textReviewRatingDecimal.setPlainText(BWKExtensions::toLocaleString(average - whole).substr(1));
    widgetStarsRatingSimple.SetRating(whole);
}

void SelectionItemGameHistory::resetStatLines() {
    for (std::size_t index = 0; index < statsLines.size(); ++index) {
        // Captions are looked up with at, which throws if the layout has more stat widgets than
        // there are captions.
        statsLines[index]->SetLabel(localize(STAT_CAPTIONS.at(index)));
        statsLines[index]->SetValueColor(colorPositive);
    }
}

void SelectionItemGameHistory::showRelease(const Game& game) {
    const Date date = Company::getDate(game.releaseWeek);
    line(Costs).SetValue(UI::getShortNumberString(game.fullCosts()));
    // A game whose release week is the current week already shows its date.
    line(Released).SetValue(services.company().currentWeek < game.releaseWeek
                                ? localize("coming soon")
                                : BWKExtensions::format(localize("Y{0} M{1} W{2}"), date.year, date.month, date.week));
}

void SelectionItemGameHistory::showSales(const Game& game) {
    // Without revenue, five lines get a placeholder. Costs and Released are left out because
    // showRelease has filled them already.
    if (game.revenue <= 0) {
        // A pack's sales count for the game that it expands.
        for (const GameHistoryStatType type : {UnitsSold, Income, Profit, Fans, TopSalesRank})
            line(type).SetValue(game.flags.isExtensionPack ? "-" : "?");
        return;
    }
    const double profit = game.revenue - game.fullCosts();
    line(UnitsSold).SetValue(UI::getShortNumberString(game.unitsSold));
    line(Income).SetValue(UI::getShortNumberString(game.revenue));
    line(Profit).SetValue(UI::getShortNumberString(profit));
    // Revenue of 300 against costs of 500 gives -200: the line is renamed and recoloured, and the
    // value is passed on with its sign. A profit of exactly 0 keeps the usual caption.
    if (profit < 0) {
        line(Profit).SetLabel(localize("Loss:"));
        line(Profit).SetValueColor(colorNegative);
    }
    line(Fans).SetValue(UI::getLongNumberString(game.fansChanged));
    if (game.fansChanged < 0)
        line(Fans).SetValueColor(colorNegative);
    line(TopSalesRank).SetValue(game.topSalesRank > 0 ? BWKExtensions::toText(game.topSalesRank) : localize("100+"));
}

} // namespace bwk
