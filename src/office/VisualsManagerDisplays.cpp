// What the office passes on to the heads-up displays, and the console on its pedestal.

#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "market/sales/Sales.h"
#include "office/GameStatusBar.h"
#include "office/VisualsManager.h"
#include "office/widgets/WidgetLabs.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"

#include <algorithm>
#include <ranges>

namespace bwk {
namespace {

constexpr double ENGINE_PROGRESS_MILLISECONDS = 100;
/// Computers and handhelds make a poor show on a pedestal.
constexpr std::string_view UNFIT_FOR_PEDESTAL[] = {Platforms::PC_STR, "G64", "Gameling", "Vena Gear", "PPS", "GS",
                                                   "grPhone"};

// Only the first platform of a game counts. If that one is unfit the result is null, even when a
// later one would do.
PlatformPtr showpieceOf(const GamePtr& game) {
    if (!game || game->platforms.empty())
        return nullptr;
    const PlatformPtr& platform = game->platforms.front();
    return std::ranges::count(UNFIT_FOR_PEDESTAL, platform->name) == 0 ? platform : nullptr;
}

/// The company's latest console, or else the one that it has last made a game for. Its very first game is forgotten.
PlatformPtr showpieceOf(const Company& company) {
    // The list is searched from its end, so the custom console added last wins.
    for (const PlatformPtr& platform : company.licencedPlatforms | std::views::reverse) {
        if (platform->isCustom)
            return platform;
    }
    if (PlatformPtr platform = showpieceOf(company.currentGame))
        return platform;
    // The first entry is dropped before the order is reversed: a log of A, B, C is tried as C,
    // then B. The other way round, C would be lost instead of A.
    for (const GamePtr& game : company.gameLog | std::views::drop(1) | std::views::reverse) {
        if (PlatformPtr platform = showpieceOf(game))
            return platform;
    }
    return nullptr;
}

} // namespace

// Does nothing until the hardware lab is open. When there is neither a console project nor a
// showpiece, the pedestal keeps what it had.
void VisualsManager::putConsoleToPedestal() {
    const GameManager& manager = services.gameManager;
    if (!manager.company || !LabCrews::isLabOpen(*manager.company, GameManager::HW_LAB_ZONE))
        return;
    // A console in development takes precedence over any finished one, and shows the icon of its
    // project.
    if (const ResearchItemPtr& project = manager.currentHwProject;
        project && project->id == GameManager::CUSTOM_CONSOLE_ID)
        stage.UpdateConsole(project->iconUri);
    else if (const PlatformPtr platform = showpieceOf(*manager.company))
        stage.UpdateConsole(services.platforms.getPlatformImage(platform, manager.company->currentWeek));
}

void VisualsManager::updateProjectStatusCards() {
    widgetLabs->updateStatusCards();
}

// Builds the cards anew from the company's records, which is why both kinds are cleared first;
// otherwise a reset would double them.
void VisualsManager::restoreSalesCards(const Company& company) {
    UI& ui = services.ui;
    ui.clearSalesCards();
    ui.clearMaintenanceCards();
    for (const PlatformPtr& console : company.licencedPlatforms) {
        // A custom console gets a card while more sales are due or before it has earned anything.
        // With 0 due and 500 earned it is passed over; with 0 due and 0 earned it still gets one.
        if (!console->isCustom || !(console->nextSalesCash > 0 || console->currentSalesCash == 0))
            continue;
        ui.addSalesCard(Sales::cardOf(*console, console->unitsSold));
        // Maintenance is shown only once the console has brought in money.
        if (console->currentSalesCash > 0)
            ui.updateMaintenanceCard(*console);
    }
    for (const GamePtr& game : company.gameLog) {
        // A game that has earned 800 of 1000 gets its card back; at 1000, or once marked as sold
        // out, it does not.
        if (!game->soldOut && game->currentSalesCash < game->totalSalesCash)
            ui.addSalesCard(Sales::cardOf(*game));
    }
}

// Research points are kept by the company, so that counter is left alone without one.
void VisualsManager::updatePoints() {
    services.gameStatusBar.updatePoints();
    if (const auto& company = services.gameManager.company)
        services.gameStatusBar.updateResearchPoints(company->researchPoints());
}

void VisualsManager::updateReleaseReadyButton(bool forceStateUpdate) {
    panels.main->UpdateReleaseReadyButton(forceStateUpdate);
}

// Progress goes back to zero without animation before the engine display starts, so the bar does
// not run backwards from the previous work.
void VisualsManager::startCreateEngine() {
    services.gameStatusBar.updateProgress(0, false, std::nullopt);
    services.gameStatusBar.startEngine();
    updatePoints();
}

// Safe to call with no engine in development, when it leaves the display as it is. Between parts
// only the progress moves, and the last message stays.
void VisualsManager::updateEngineStatus() {
    const std::optional<EngineDevType>& engine = services.gameManager.currentEngineDev;
    if (!engine)
        return;
    services.gameStatusBar.updateProgress(engine->progress, true, ENGINE_PROGRESS_MILLISECONDS);
    if (engine->currentPart)
        services.gameStatusBar.updateStatusMessage(engine->currentPart->NameLocalized());
}

// The display is closed before the model ends the engine work.
void VisualsManager::finishEngine() {
    services.gameStatusBar.finishEngine();
    OfficeModel::finishEngine();
}

void VisualsManager::startContract() {
    services.gameStatusBar.startContract();
    updatePoints();
}

// The events panel adds the pending fans to the company as it shows them, so this call changes the
// records as well as the view.
void VisualsManager::ForceFanCashLog() {
    if (const auto& company = services.gameManager.company)
        panels.events->ForceFanCashLog(*company);
}

void VisualsManager::ShowResearchCashLog(int amount) {
    panels.events->ShowResearchCashLog(amount);
}

} // namespace bwk
