/*
 * Ties the upkeep cards to the game: ticks move the satisfaction, new weeks extend the charts, and
 * repairs correct the last bar. A card is made by the first update that finds a platform sales
 * card and a logged week; until then updates pass without effect. The list holds handles that can
 * run empty, so they are tested before use. A card in the list has its console set, and leaves the
 * list when it is cleared.
 */
#include "screens/main/cards/WidgetConsoleMaintenanceContainer.h"

#include "catalogue/platforms/PlatformType.h"
#include "screens/main/cards/WidgetConsoleMaintenance.h"
#include "screens/main/cards/WidgetGameSalesContainer.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr double SHORT_BACKLOG = 33;
constexpr double HOPELESS_BACKLOG = 122;
constexpr double GAIN_PER_MILLISECOND = 0.02 / 500;
constexpr double LOSS_PER_MILLISECOND = 0.02 / 350;
// The range reaches 0.3 beyond 0 and 1, which delays a turn: from 1.3, the single loss takes 0.3 /
// (0.02 / 350) = 5250 milliseconds to get back to 1.
constexpr double LOWEST_SATISFACTION = -0.3;
constexpr double HIGHEST_SATISFACTION = 1.3;

// Satisfaction per millisecond: a backlog of 50 gains 0.02 in 500, and one below 33 twice that.
// From 66 up to and including 99 nothing changes; up to 122 it loses 0.02 in 350, and beyond that
// twice as much.
double satisfactionRate(double backlog) {
    if (backlog < SHORT_BACKLOG)
        return 2 * GAIN_PER_MILLISECOND;
    if (backlog < WidgetConsoleMaintenance::BUSY_BACKLOG)
        return GAIN_PER_MILLISECOND;
    if (backlog <= WidgetConsoleMaintenance::OVERLOAD_BACKLOG)
        return 0;
    return backlog <= HOPELESS_BACKLOG ? -LOSS_PER_MILLISECOND : -2 * LOSS_PER_MILLISECOND;
}

} // namespace

void WidgetConsoleMaintenanceContainer::awake() {
    services.gameManager.AddTickListener(*this);
    listen(services.gameController.OnInitializeLocalization, [this] {
        for (const Handle<WidgetConsoleMaintenance>& card : cards)
            if (card)
                card->showBacklog();
    });
}

void WidgetConsoleMaintenanceContainer::onDestroy() {
    services.gameManager.RemoveTickListener(*this);
}

double WidgetConsoleMaintenanceContainer::calculateSatisfaction(const PlatformType& console, double deltaMilliseconds) {
    // A console without maintenance points keeps its satisfaction, apart from the clamp. At 0.5
    // with a backlog of 50, 1000 milliseconds lead to 0.54.
    const double rate = console.maintenancePoints ? satisfactionRate(*console.maintenancePoints) : 0;
    return std::clamp(console.satisFaction + rate * deltaMilliseconds, LOWEST_SATISFACTION, HIGHEST_SATISFACTION);
}

void WidgetConsoleMaintenanceContainer::tick(double deltaMilliseconds) {
    // Drops the empty handles first, so that the loop can use each card unchecked.
    std::erase_if(cards, [](const Handle<WidgetConsoleMaintenance>& card) { return !card; });
    for (const Handle<WidgetConsoleMaintenance>& card : cards) {
        card->console->satisFaction = calculateSatisfaction(*card->console, deltaMilliseconds);
        card->showSatisfaction();
    }
}

void WidgetConsoleMaintenanceContainer::updateMaintenanceCard(const PlatformType& console) {
    WidgetConsoleMaintenance* card = findCard(console.id);
    if (!card)
        card = addMaintenanceCard(console.id);
    if (!card)
        return;
    card->showBacklog();
    // A card made just now has drawn its past weeks already. Otherwise 28 columns against 29
    // logged weeks add one, and a repeated call for the same week adds none.
    if (card->weeksShown() < card->console->maintenanceLog.size())
        card->showNextWeek();
}

void WidgetConsoleMaintenanceContainer::updateRepairPoints(const PlatformType& console) {
    WidgetConsoleMaintenance* card = findCard(console.id);
    if (!card || card->console->repairPointsLog.empty())
        return;
    // Overwrites the current week's entry, because `repairPoints` is the week's total so far and
    // not a single repair.
    card->console->repairPointsLog.back() = card->console->repairPoints;
    card->showRepairsOfThisWeek();
    card->showBacklog();
}

void WidgetConsoleMaintenanceContainer::removeMaintenanceCard(const PlatformType& console) {
    if (WidgetConsoleMaintenance* card = findCard(console.id)) {
        card->Clear();
        // Has to leave the list, since `Clear` has set its console to null and both `tick` and
        // `findCard` read it.
        std::erase(cards, Handle<WidgetConsoleMaintenance>(card));
    }
}

void WidgetConsoleMaintenanceContainer::clearMaintenanceCards() {
    // The list is emptied before the cards are cleared, so it never holds one without a console.
    for (const Handle<WidgetConsoleMaintenance>& card : std::exchange(cards, {}))
        if (card)
            card->Clear();
}

WidgetConsoleMaintenance* WidgetConsoleMaintenanceContainer::findCard(const std::string& consoleId) const {
    for (const Handle<WidgetConsoleMaintenance>& card : cards)
        if (card && card->console->id == consoleId)
            return card.get();
    return nullptr;
}

/// Null for a console without a sales card, or without a week of upkeep yet.
WidgetConsoleMaintenance* WidgetConsoleMaintenanceContainer::addMaintenanceCard(const std::string& consoleId) {
    const WidgetSaleStatistics* salesCard = salesCards.GetWidget(consoleId);
    if (!salesCard || salesCard->saleType != SaleType::Platform)
        return nullptr;
    // Only the company's own list is searched, and an empty log is turned away because the first
    // week reads its front entry.
    const PlatformList& platforms = services.company().licencedPlatforms;
    const auto console = std::ranges::find(platforms, consoleId, &PlatformType::id);
    if (console == platforms.end() || (*console)->maintenanceLog.empty())
        return nullptr;

    // Takes up a widget that was cleared earlier instead of adding a second one to the same
    // object.
    auto& card = salesCard->object().find("maintenance").getOrAdd<WidgetConsoleMaintenance>();
    card.console = *console;
    // A single week grows into view, while a longer past is drawn at its full height at once.
    if (card.console->maintenanceLog.size() == 1)
        card.showFirstWeek();
    else
        card.showPastWeeks();
    card.showSatisfaction();
    cards.emplace_back(card);
    return &card;
}

} // namespace bwk
