#pragma once

#include "shell/PanelRoles.h"
#include "simulation/ITickListener.h"
#include "ui/UIComponent.h"

namespace bwk {

class WidgetConsoleMaintenance;
class WidgetGameSalesContainer;

/// Follows the upkeep of the company's consoles while they have a sales card, and lets their owners' satisfaction rise
/// or fall with the backlog of repairs.
class WidgetConsoleMaintenanceContainer : public UIComponent, public IMaintenanceCards, public ITickListener {
public:
    explicit WidgetConsoleMaintenanceContainer(WidgetGameSalesContainer& salesCards) : salesCards(salesCards) {}

    /// After each week's new backlog, after each repair, and after loading.
    void updateMaintenanceCard(const PlatformType& console) override;
    void updateRepairPoints(const PlatformType& console) override;
    void removeMaintenanceCard(const PlatformType& console) override;
    void clearMaintenanceCards() override;

    /// The console's satisfaction after so much more game time with its present backlog.
    static double calculateSatisfaction(const PlatformType& console, double deltaMilliseconds);

    bool isGameTime() const override { return true; }
    void tick(double deltaMilliseconds) override;
    void awake() override;
    void onDestroy() override;

private:
    WidgetConsoleMaintenance* findCard(const std::string& consoleId) const;
    WidgetConsoleMaintenance* addMaintenanceCard(const std::string& consoleId);

    WidgetGameSalesContainer& salesCards;
    /// Each goes with its sales card.
    std::vector<Handle<WidgetConsoleMaintenance>> cards;
};

} // namespace bwk
