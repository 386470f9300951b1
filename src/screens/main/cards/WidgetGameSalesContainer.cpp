#include "screens/main/cards/WidgetGameSalesContainer.h"

#include "catalogue/platforms/PlatformType.h"
#include "foundation/Logger.h"
#include "screens/main/cards/WeeklyChart.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::WidgetGameSalesContainer"};

constexpr std::size_t CROWD_ON_A_PHONE = 3;

const char* templateFor(SaleType type) {
    switch (type) {
        case SaleType::MMO: return "saleMMOTemplate";
        case SaleType::Platform: return "saleConsoleTemplate";
        case SaleType::Game: break;
    }
    return "saleGameTemplate";
}

} // namespace

void WidgetGameSalesContainer::awake() {
    services.gameManager.AddTickListener(*this);
    listen(services.gameController.OnInitializeLocalization, [this] { writeTexts(); });
    object().onSignal("heightChanged", [this] { RefreshSalesWidgetOverlap(); });
}

void WidgetGameSalesContainer::onDestroy() {
    services.gameManager.RemoveTickListener(*this);
}

void WidgetGameSalesContainer::tick(double) {
    for (WidgetSaleStatistics* card : cards)
        card->writeStaleTexts();
}

void WidgetGameSalesContainer::writeTexts() {
    for (WidgetSaleStatistics* card : cards)
        card->writeTexts();
}

void WidgetGameSalesContainer::addInitialSalesCard(const SalesCard& sales) {
    // The week may have been made up for a product without a record, which then goes on from there.
    if (const std::optional<Product> product = findProduct(sales.id))
        product->salesCashLog = sales.salesCashLog;
    if (WidgetSaleStatistics* card = createCard(sales))
        card->showFirstWeek(sales);
}

void WidgetGameSalesContainer::addLoadedSalesCard(const SalesCard& sales) {
    if (WidgetSaleStatistics* card = createCard(sales))
        card->showPastWeeks(forgetOldestWeek(sales));
}

void WidgetGameSalesContainer::updateSalesCard(const SalesCard& sales) {
    if (WidgetSaleStatistics* card = GetWidget(sales.id))
        card->showNextWeek(forgetOldestWeek(sales));
}

/// Once the chart is full, from the product's own log as well as from the card's copy.
SalesCard WidgetGameSalesContainer::forgetOldestWeek(SalesCard sales) const {
    if (sales.salesCashLog.size() > WeeklyChart::MAX_WEEKS) {
        sales.salesCashLog.erase(sales.salesCashLog.begin());
        if (const std::optional<Product> product = findProduct(sales.id))
            product->salesCashLog = sales.salesCashLog;
    }
    return sales;
}

std::optional<WidgetGameSalesContainer::Product> WidgetGameSalesContainer::findProduct(const std::string& id) const {
    for (const GamePtr& game : services.company().gameLog)
        if (game->id == id)
            return Product{game->flags.mmo ? SaleType::MMO : SaleType::Game, game->salesCashLog};
    for (const PlatformPtr& console : services.company().licencedPlatforms)
        if (console->id == id)
            return Product{SaleType::Platform, console->salesCashLog};
    return std::nullopt;
}

WidgetSaleStatistics* WidgetGameSalesContainer::createCard(const SalesCard& sales) {
    const std::optional<Product> product = findProduct(sales.id);
    if (!product) {
        logger.ErrorDefault("Sale ID not recognised!");
        return nullptr;
    }
    removeSalesCard(sales.id, false);
    return &addCard(sales, product->type);
}

void WidgetGameSalesContainer::CreateDebugWidget() {
    SalesCard sample;
    sample.title = "Debug";
    addCard(sample, SaleType::Game);
}

WidgetSaleStatistics& WidgetGameSalesContainer::addCard(const SalesCard& sales, SaleType type) {
    auto& card = column.spawn<WidgetSaleStatistics>(childTemplate(templateFor(type)), sales, type);
    card.listen(card.onOpening, [this, &card] { CloseOtherCards(card); });
    card.listen(card.onToggled, [this] { RefreshSalesWidgetOverlap(); });
    card.slideIn();
    cards.push_back(&card);
    RefreshSalesWidgetOverlap();
    return card;
}

WidgetSaleStatistics* WidgetGameSalesContainer::GetWidget(const std::string& id) const {
    const auto found = std::ranges::find(cards, id, &WidgetSaleStatistics::id);
    return found == cards.end() ? nullptr : *found;
}

void WidgetGameSalesContainer::removeSalesCard(const std::string& id, bool animate) {
    WidgetSaleStatistics* card = GetWidget(id);
    if (card && animate)
        card->slideOut([this, card] { discard(*card); });
    else if (card)
        discard(*card);
}

void WidgetGameSalesContainer::clearSalesCards() {
    cards.clear();
    column.destroyChildren();
}

void WidgetGameSalesContainer::discard(WidgetSaleStatistics& card) {
    std::erase(cards, &card);
    card.object().destroy();
    RefreshSalesWidgetOverlap();
}

void WidgetGameSalesContainer::CloseOtherCards(const WidgetSaleStatistics& kept) {
    for (WidgetSaleStatistics* card : cards)
        if (card != &kept)
            card->TryOpen(false);
}

void WidgetGameSalesContainer::RefreshSalesWidgetOverlap() {
    float closedCards = 0;
    float heightClosed = 0;
    float heightOpen = 0;
    for (const WidgetSaleStatistics* card : cards) {
        if (card->isOpen()) {
            heightOpen += card->openHeight();
        } else {
            ++closedCards;
            heightClosed += card->closedHeight();
        }
    }
    const float room = object().size().y - tuning<float>("cardSpacing") * static_cast<float>(cards.size());
    const bool isCrowded =
        heightClosed + heightOpen > room || (cards.size() >= CROWD_ON_A_PHONE && !GameController::GetIsTablet());
    // However many there are, the closed ones share what an open one leaves them.
    const float share = std::max(0.0f, (room - heightOpen) / std::max(closedCards, 1.0f));
    for (WidgetSaleStatistics* card : cards)
        card->SetRestHeight(isCrowded ? std::min(card->crowdedHeight(), share) : card->closedHeight());
}

} // namespace bwk
