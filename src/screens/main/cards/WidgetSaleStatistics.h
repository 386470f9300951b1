#pragma once

#include "engine/core/Curve.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

class WeeklyChart;
struct SalesCard;

enum class SaleType { MMO, Game, Platform };

/// The card of one product on the market: its units and its weekly sales. A tap or a drag to the left opens it, to
/// show its rank and what can be done with the product.
class WidgetSaleStatistics : public UIComponent {
public:
    WidgetSaleStatistics(const SalesCard& sales, SaleType saleType);

    const std::string id;
    const SaleType saleType;

    // The figures. Each takes the product's logs as they are now.
    void showFirstWeek(const SalesCard& sales);
    void showPastWeeks(const SalesCard& sales);
    void showNextWeek(const SalesCard& sales);
    void writeTexts();
    void writeStaleTexts();

    // Coming and going.
    void slideIn();
    /// Asking again on the way changes nothing.
    void slideOut(std::function<void()> onGone);

    // Its size.
    bool isOpen() const { return open; }
    /// Refused while it slides.
    void TryOpen(bool state);
    /// As the player begins to open it.
    Event<> onOpening;
    /// Once it has made up its mind to open or to close.
    Event<> onToggled;
    // Its heights: open, closed, and closed among many others.
    float openHeight() const { return tuning<float>("openHeight"); }
    float closedHeight() const { return tuning<float>("closedHeight"); }
    float crowdedHeight() const { return tuning<float>("smallScreenDefaultHeight"); }
    /// What it takes while it is closed.
    void SetRestHeight(float height) { object().set("restHeight", height); }

    void update() override;

private:
    void scaleChart(const SalesCard& sales, float gameSeconds);
    void countUnitsTo(double target);
    void slide(float from, float to, std::function<void()> onArrival);

    void ToggleOpen();
    void OnDragBegin(Vec2 pointer);
    void OnDrag(Vec2 pointer);
    void OnDragFinish();
    void animateOpening(float from);
    void UpdateOpenPanel(float openness);

    CharacterPtr FindTargetCharForGameReport() const;
    void OnButtonGenerateGameReport();
    void OnButtonTakeOffMarket();
    void letSomeoneApologize() const;

    Label& textUnits = attach<Label>("textUnits");
    Label& textRank = attach<Label>("textRank");
    Touchable& handle = attach<Touchable>("handle");
    WeeklyChart& chart;
    BWKButtonContainer& buttonGenGameReport = attach<BWKButtonContainer>("buttonGameReport");
    BWKButtonContainer& buttonTakeOffMarket = attach<BWKButtonContainer>("buttonTakeOffMarket");
    /// Seconds of game time.
    float lerpSalesTime = tuning<float>("lerpSalesTime");
    float openDuration = tuning<float>("openDuration");
    float fadeInDuration = tuning<float>("fadeInDuration");
    float drawerWidth = tuning<float>("drawerWidth");
    Curve easing = Curve::easeInOut();

    double currentSalesRank;
    double unitsSold;
    /// Whether the figures have changed since the texts were written.
    bool areTextsStale = false;
    bool open = false;
    bool isLeaving = false;
    float dragStartX = 0;
    /// From 0, closed, to 1, open; a drag can go beyond both.
    float draggedOpenness = 0;
    RoutineHandle counting;
    RoutineHandle sliding;
    RoutineHandle opening;
};

} // namespace bwk
