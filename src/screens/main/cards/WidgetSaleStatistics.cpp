#include "screens/main/cards/WidgetSaleStatistics.h"

#include "catalogue/platforms/PlatformType.h"
#include "foundation/BWKExtensions.h"
#include "foundation/RandomTools.h"
#include "market/sales/Sales.h"
#include "screens/main/cards/GameClock.h"
#include "screens/main/cards/WeeklyChart.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/widgets/WidgetSaleBar.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

/// The units are counted up in so many steps a week, which is as fast as anyone can read them.
constexpr float COUNTING_STEPS = 24;

/// A publisher passes on only its royalty, but the units are those that it has sold.
double unitsAfterNextWeek(const SalesCard& sales) {
    return sales.unitsSold + sales.nextSalesCash.value_or(0) / sales.royaltyRate.value_or(1) / sales.unitPrice;
}

void offer(BWKButtonContainer& button, bool isPossible) {
    if (button.IsInteractable() != isPossible)
        button.SetIsInteractable(isPossible);
}

} // namespace

WidgetSaleStatistics::WidgetSaleStatistics(const SalesCard& sales, SaleType saleType)
    : id(sales.id), saleType(saleType), chart(attach<WeeklyChart>("salesChart")),
      currentSalesRank(sales.currentSalesRank), unitsSold(sales.unitsSold) {
    attach<Label>("textTitle").setPlainText(sales.title);
    object().set("hardware", sales.unitPrice == Sales::consoleUnitPrice);
    writeTexts();

    buttonGenGameReport.SetEnabled(saleType != SaleType::Platform);
    buttonGenGameReport.SetCallback([this] { OnButtonGenerateGameReport(); });
    buttonTakeOffMarket.SetEnabled(saleType != SaleType::Game);
    buttonTakeOffMarket.SetCallback([this] { OnButtonTakeOffMarket(); });
    listen(handle.onTapped, [this] { ToggleOpen(); });
    listen(handle.onDragBegan, [this](Vec2 pointer) { OnDragBegin(pointer); });
    listen(handle.onDragged, [this](Vec2 pointer) { OnDrag(pointer); });
    listen(handle.onDragEnded, [this](Vec2) { OnDragFinish(); });
}

void WidgetSaleStatistics::showFirstWeek(const SalesCard& sales) {
    const double week = services.company().currentWeek;
    const auto restOfWeek = static_cast<float>(std::floor(week) + 1 - week);
    const double units = unitsAfterNextWeek(sales);

    const WeeklyChart::Week bars = chart.addWeek();
    chart.grow(bars.first, 1, lerpSalesTime * restOfWeek);
    if (sales.nextMaintenance.value_or(0) != 0)
        chart.grow(bars.second, *sales.nextMaintenance / sales.unitPrice / units, lerpSalesTime);
    countUnitsTo(units);
}

void WidgetSaleStatistics::showPastWeeks(const SalesCard& sales) {
    for (std::size_t week = 0; week < sales.salesCashLog.size(); ++week)
        chart.addWeek();
    scaleChart(sales, 0);
}

void WidgetSaleStatistics::showNextWeek(const SalesCard& sales) {
    currentSalesRank = sales.currentSalesRank;
    areTextsStale = true;
    countUnitsTo(unitsAfterNextWeek(sales));
    if (sales.salesCashLog.empty())
        return;

    chart.addWeek();
    scaleChart(sales, lerpSalesTime);
}

/// Every bar is as high as its week was good beside the best one.
void WidgetSaleStatistics::scaleChart(const SalesCard& sales, float gameSeconds) {
    const std::deque<WeeklyChart::Week>& weeks = chart.weeks();
    const std::vector<double>& earnings = sales.salesCashLog;
    const std::vector<double>& costs = sales.maintenanceLog;
    const double bestWeek = std::ranges::max(earnings);
    // The log of costs is never cut, so the two logs agree at their ends.
    for (std::size_t back = 1; back <= std::min(weeks.size(), earnings.size()); ++back) {
        const WeeklyChart::Week& bars = weeks[weeks.size() - back];
        chart.grow(bars.first, earnings[earnings.size() - back] / bestWeek, gameSeconds);
        if (back <= costs.size())
            chart.grow(bars.second, costs[costs.size() - back] / bestWeek, gameSeconds);
    }
}

void WidgetSaleStatistics::countUnitsTo(double target) {
    const auto count = [this, start = unitsSold, target](float share) {
        const double units = std::lerp(start, target, std::round(share * COUNTING_STEPS) / COUNTING_STEPS);
        areTextsStale |= std::exchange(unitsSold, units) != units;
    };
    counting.stop();
    counting = schedule(
        GUITools::FromToLerpCoroutineCustomTime(gameClock(services.gameManager), 0, 1, lerpSalesTime, 0, count));
}

void WidgetSaleStatistics::writeStaleTexts() {
    if (std::exchange(areTextsStale, false))
        writeTexts();
}

void WidgetSaleStatistics::writeTexts() {
    textRank.setPlainText(currentSalesRank > 0 ? localize("Rank: ") + BWKExtensions::toText(currentSalesRank) : "");
    textUnits.setPlainText(localize("Units: ") + UI::getShortNumberString(std::floor(unitsSold)));
}

void WidgetSaleStatistics::slideIn() {
    slide(0, 1, {});
}

void WidgetSaleStatistics::slideOut(std::function<void()> onGone) {
    if (!std::exchange(isLeaving, true))
        slide(1, 0, std::move(onGone));
}

void WidgetSaleStatistics::slide(float from, float to, std::function<void()> onArrival) {
    const auto move = [this](float share) { object().set("arrival", easing.evaluate(share)); };
    sliding.stop();
    sliding = schedule(GUITools::FromToLerpCoroutineGameTime(from, to, fadeInDuration, 0, move, std::move(onArrival)));
}

void WidgetSaleStatistics::TryOpen(bool state) {
    if (state == open || sliding.isRunning())
        return;
    open = state;
    animateOpening(open ? 0 : 1);
}

void WidgetSaleStatistics::ToggleOpen() {
    TryOpen(!open);
    if (open)
        onOpening();
}

void WidgetSaleStatistics::OnDragBegin(Vec2 pointer) {
    onOpening();
    opening.stop();
    dragStartX = pointer.x;
    OnDrag(pointer);
}

void WidgetSaleStatistics::OnDrag(Vec2 pointer) {
    draggedOpenness = (open ? 1.0f : 0.0f) + (dragStartX - pointer.x) / drawerWidth;
    UpdateOpenPanel(draggedOpenness);
}

void WidgetSaleStatistics::OnDragFinish() {
    open = draggedOpenness > 0.5f;
    animateOpening(draggedOpenness);
}

void WidgetSaleStatistics::animateOpening(float from) {
    handle.object().set("selected", open);
    onToggled();
    opening.stop();
    opening = schedule(GUITools::FromToLerpCoroutineRealTime(from, open ? 1 : 0, openDuration, 0,
                                                             [this](float openness) { UpdateOpenPanel(openness); }));
}

void WidgetSaleStatistics::UpdateOpenPanel(float openness) {
    object().set("openness", easing.evaluate(openness));
}

void WidgetSaleStatistics::update() {
    if (!services.gameManager.company)
        return;
    if (saleType != SaleType::Platform) {
        const GamePtr game = services.company().getGameById(id);
        buttonGenGameReport.SetEnabled(!game || !game->flags.postMortemCompleted);
        offer(buttonGenGameReport, FindTargetCharForGameReport() != nullptr);
    }
    if (saleType != SaleType::Game)
        offer(buttonTakeOffMarket, services.ui.canTakeOffMarket(id));
}

CharacterPtr WidgetSaleStatistics::FindTargetCharForGameReport() const {
    const GamePtr game = services.company().getGameById(id);
    if (!game || !game->canDoPostMortem())
        return nullptr;
    for (const CharacterPtr& person : services.company().staff)
        if (GameManager::IsValidStaffForCharacterCommand(person.get()))
            return person;
    return nullptr;
}

void WidgetSaleStatistics::OnButtonGenerateGameReport() {
    if (const CharacterPtr analyst = FindTargetCharForGameReport()) {
        services.ui.StartGameReport(id, analyst.get());
        return;
    }
    buttonGenGameReport.Shake();
    if (const GamePtr game = services.company().getGameById(id); game && game->canDoPostMortem())
        letSomeoneApologize();
}

void WidgetSaleStatistics::letSomeoneApologize() const {
    const std::vector<CharacterPtr>& staff = services.company().staff;
    const auto present = BWKExtensions::filter(
        staff, [](const CharacterPtr& person) { return person->state != CharacterState::Vacation; });
    if (present.empty())
        return;
    const std::string apology = staff.size() == 1 ? localize("Sorry, I'm busy") : localize("Sorry, we are all busy");
    services.office.figureOf(*RandomTools::GetRandomElement(present)).saySomething(apology, std::nullopt);
}

void WidgetSaleStatistics::OnButtonTakeOffMarket() {
    if (buttonTakeOffMarket.IsInteractable())
        services.ui.salesContainerClick(id);
    else
        buttonTakeOffMarket.Shake();
}

} // namespace bwk
