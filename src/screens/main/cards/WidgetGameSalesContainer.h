#pragma once

#include "screens/main/cards/WidgetSaleStatistics.h"
#include "shell/PanelRoles.h"
#include "simulation/ITickListener.h"

namespace bwk {

/// The cards of the products on the market. It also cuts each product's log of sales to the weeks that a card shows.
class WidgetGameSalesContainer : public UIComponent, public ISalesCards, public ITickListener {
public:
    void addInitialSalesCard(const SalesCard& sales) override;
    void addLoadedSalesCard(const SalesCard& sales) override;
    // These two do nothing for a product without a card.
    void updateSalesCard(const SalesCard& sales) override;
    void removeSalesCard(const std::string& id, bool animate) override;
    void clearSalesCards() override;
    /// Slides in a card that stands for no product.
    void CreateDebugWidget();

    int SalesWidgetsCount() const { return static_cast<int>(cards.size()); }
    /// Null when that product has no card.
    WidgetSaleStatistics* GetWidget(const std::string& id) const;

    bool isGameTime() const override { return true; }
    void tick(double deltaMilliseconds) override;
    void awake() override;
    void onDestroy() override;

private:
    struct Product {
        SaleType type;
        std::vector<double>& salesCashLog;
    };

    std::optional<Product> findProduct(const std::string& id) const;
    SalesCard forgetOldestWeek(SalesCard sales) const;
    WidgetSaleStatistics* createCard(const SalesCard& sales);
    WidgetSaleStatistics& addCard(const SalesCard& sales, SaleType type);
    void discard(WidgetSaleStatistics& card);
    void CloseOtherCards(const WidgetSaleStatistics& kept);
    void RefreshSalesWidgetOverlap();
    void writeTexts();

    SceneObject& column = child("cards");
    /// Oldest first.
    std::vector<WidgetSaleStatistics*> cards;
};

} // namespace bwk
