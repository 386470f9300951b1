#include "screens/main/hud/PanelGameEvents.h"

#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "office/VisualsManager.h"
#include "screens/main/cards/WidgetConsoleMaintenanceContainer.h"
#include "screens/main/cards/WidgetGameSalesContainer.h"
#include "screens/main/hud/WidgetCashLogList.h"
#include "screens/main/hud/WidgetHype.h"
#include "screens/main/hud/WidgetVacancy.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/widgets/WidgetButtonPopularTrend.h"

namespace bwk {
namespace {

/// Smaller sums change hands in silence.
constexpr double AUDIBLE_CASH = 5'000;
constexpr double CASH_VOLUME = 0.2;

} // namespace

PanelGameEvents::PanelGameEvents()
    : cashLog(attach<WidgetCashLogList>("cashLog")), hype(attach<WidgetHype>("hype")),
      trend(attach<WidgetButtonPopularTrend>("trend")), vacancy(attach<WidgetVacancy>("vacancy")),
      gameSalesContainer(attach<WidgetGameSalesContainer>("salesCards")),
      consoleMaintenanceContainer(attach<WidgetConsoleMaintenanceContainer>("salesCards", gameSalesContainer)) {}

void PanelGameEvents::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    const std::shared_ptr<Company>& company = services.gameManager.company;
    hasLabs.set(company && (company->flags.hwLabUnlocked || company->flags.rndLabUnlocked));
}

void PanelGameEvents::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    hideHype();
    SetIsDebugConsoleEnabled(false);
    DebugUpdateCashLogType();
}

void PanelGameEvents::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    followScreen();
}

void PanelGameEvents::followScreen() {
    // Behind a screen or a dialog, what either leaves uncovered would only be in the way.
    content.setActive(services.gameManager.company && services.gameController.currentScreen() == GameStates::Main &&
                      !services.visualsManager.gameCamera.IsBlurEnabled());
}

void PanelGameEvents::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    hype.writeText();
    if (const auto& company = services.gameManager.company)
        showTrend(*company);
}

void PanelGameEvents::updateStatusBar(Company& company) {
    animateCashLog(company);
    showTrend(company);
}

void PanelGameEvents::showTrend(const Company& company) {
    trend.SetTrend(company.flags.trends ? company.flags.trends->currentTrend : std::nullopt);
}

void PanelGameEvents::animateCashLog(Company& company) {
    if (company.cashLog.empty())
        return;
    ForceFanCashLog(company);

    double earnings = 0;
    double expenses = 0;
    for (const CashLogEntry& entry : std::exchange(company.cashLog, {})) {
        (entry.amount >= 0 ? earnings : expenses) += std::abs(entry.amount);
        cashLog.show(entry);
    }
    cashLog.showTotals(earnings, expenses);
    if (std::abs(earnings - expenses) > AUDIBLE_CASH)
        services.sound.playSoundOnce("cash", CASH_VOLUME);
}

void PanelGameEvents::ForceFanCashLog(Company& company) {
    const double change = std::exchange(company.fansChange, 0);
    if (change == 0)
        return;
    cashLog.show({change, BWKExtensions::localize("fans")});
    company.setFans(company.fans() + static_cast<std::int64_t>(change));
}

void PanelGameEvents::ShowResearchCashLog(double amount) {
    cashLog.show({amount, BWKExtensions::LocalizeTerm("research_points", "ui")});
    services.gameManager.RedrawStatsPanel();
}

void PanelGameEvents::resetGameEvents() {
    cashLog.clear();
}

void PanelGameEvents::DebugUpdateCashLogType() {
    cashLog.SetIsCompact(services.gameConfig.useCompactCashLog);
}

void PanelGameEvents::updateHypePoints(int points) {
    hype.show(points);
}

void PanelGameEvents::PulsateHype(double additionalHypePoints) {
    hype.pulsate(services.gameManager.ConvertHypePointsForDisplay(additionalHypePoints));
}

void PanelGameEvents::hideHype() {
    hype.SetEnabled(false);
}

void PanelGameEvents::CreateHireButton(int level, int slot) {
    vacancy.offer(level, slot);
}

void PanelGameEvents::RemoveHireButton() {
    vacancy.withdraw();
}

void PanelGameEvents::UpdatePositions() {
    vacancy.followDesk();
}

ISalesCards& PanelGameEvents::salesCards() {
    return gameSalesContainer;
}

IMaintenanceCards& PanelGameEvents::maintenanceCards() {
    return consoleMaintenanceContainer;
}

void PanelGameEvents::LogDebug(const std::string& message) {
    debugLog += message + "\n";
    if (IsDebugConsoleEnabled())
        textDebugConsole.setPlainText(debugLog);
}

void PanelGameEvents::SetIsDebugConsoleEnabled(bool enabled) {
    textDebugConsole.setActive(enabled);
    if (enabled)
        textDebugConsole.setPlainText(debugLog);
}

} // namespace bwk
