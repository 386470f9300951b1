#pragma once

#include "engine/scene/Property.h"
#include "office/OfficeRoles.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

class WidgetButtonPopularTrend;
class WidgetCashLogList;
class WidgetConsoleMaintenanceContainer;
class WidgetGameSalesContainer;
class WidgetHype;
class WidgetVacancy;

/// What happens to the company from moment to moment: gains and losses, hype, the trend, the free desk and the
/// products on the market. Showing a change of fans is what adds it to them, so this works on while it is hidden.
class PanelGameEvents : public AbstractBWKPanel, public IEventsHud, public IEventDisplay {
public:
    PanelGameEvents();

    // Gains and losses.
    /// Plays and empties the company's cash log, and follows the trend.
    void updateStatusBar(Company& company) override;
    void ForceFanCashLog(Company& company) override;
    void ShowResearchCashLog(double amount) override;
    void resetGameEvents() override;
    /// Takes on the form of the cash log that the configuration asks for.
    void DebugUpdateCashLogType();

    // Hype.
    void updateHypePoints(int points) override;
    void PulsateHype(double additionalHypePoints) override;
    void hideHype();

    // The free desk.
    void CreateHireButton(int level, int slot) override;
    void RemoveHireButton() override;
    void UpdatePositions() override;

    // The products on the market.
    ISalesCards& salesCards() override;
    IMaintenanceCards& maintenanceCards() override;

    // The developers' console.
    void LogDebug(const std::string& message) override;
    void SetIsDebugConsoleEnabled(bool enabled) override;
    bool IsDebugConsoleEnabled() const { return textDebugConsole.isActiveSelf(); }

private:
    void OnInitOnce() override;
    void OnUpdate() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLateUpdate() override { followScreen(); }
    void OnInitializeLocalization() override;

    void followScreen();
    void animateCashLog(Company& company);
    void showTrend(const Company& company);

    SceneObject& content = child("content");
    WidgetCashLogList& cashLog;
    WidgetHype& hype;
    WidgetButtonPopularTrend& trend;
    WidgetVacancy& vacancy;
    WidgetGameSalesContainer& gameSalesContainer;
    WidgetConsoleMaintenanceContainer& consoleMaintenanceContainer;
    Label& textDebugConsole = attach<Label>("debugConsole");
    Property<bool> hasLabs{object(), "hasLabs"};
    std::string debugLog = "Console started\n";
};

} // namespace bwk
