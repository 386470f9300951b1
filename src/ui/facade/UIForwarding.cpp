// News for the panels that are always there.

#include "app/GameController.h"
#include "foundation/CommonExtensions.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"
#include "ui/facade/ScreenRoles.h"
#include "ui/panels/PanelLoading.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

void UI::Initialize() {
    services.gameManager.AddTickListener(*this);
}

const std::vector<AbstractUIPanel*>& UI::panels() const {
    return services.gameController.UIPanels();
}

PanelPromptYesNo& UI::prompt() const {
    if (auto* panel = services.gameController.GetUIPanel<PanelPromptYesNo>())
        return *panel;
    throw SceneError("The prompt was asked for before the screens had loaded");
}

bool UI::isModalContentOpen() const {
    constexpr std::string_view MODAL_PANELS[] = {"PanelDevelopNewGame", "PanelSaveGamesView", "PanelGameHistory"};
    return std::ranges::any_of(MODAL_PANELS, [this](std::string_view className) {
        const AbstractUIPanel* panel = services.gameController.GetUIPanel(className);
        return panel && panel->IsVisible();
    });
}

void UI::showTutorialPages(std::vector<NotificationPtr> pages) {
    if (auto* tutorial = panelInRole<ITutorialOverlay>())
        tutorial->ShowMessageDelayed(std::move(pages));
}

void UI::showAchievements(const std::vector<const AchievementType*>& achievements) {
    if (auto* popup = panelInRole<IAchievementPopup>())
        popup->ShowAchievements(achievements);
}

void UI::clearSideNotifications() {
    if (auto* stack = panelInRole<ISideNotifications>())
        stack->Clear();
}

void UI::storeSideNotifications(SaveDataSideNotification& data) {
    if (auto* stack = panelInRole<ISideNotifications>())
        stack->Store(data);
}

void UI::loadSideNotifications(const SaveDataSideNotification& data) {
    if (auto* stack = panelInRole<ISideNotifications>())
        stack->Load(data);
}

void UI::reset() {
    if (auto* stats = panelInRole<ICompanyHud>())
        stats->resetStatusBar();
    if (auto* events = panelInRole<IEventsHud>())
        events->resetGameEvents();
    repositionBoostOverlays();
}

void UI::updateStatusBar(Company& company) {
    if (auto* stats = panelInRole<ICompanyHud>())
        stats->updateStatusBar(company);
    if (auto* events = panelInRole<IEventsHud>())
        events->updateStatusBar(company);
}

void UI::pulsateHype(double addedPoints) {
    if (auto* events = panelInRole<IEventsHud>())
        events->PulsateHype(addedPoints);
}

void UI::showSaving() {
    if (auto* indicator = panelInRole<ISavingIndicator>())
        indicator->ShowSaving();
}

void UI::offsetStatsBar(bool isOffset) {
    if (auto* stats = panelInRole<IStatsBar>())
        stats->SetIsOffsetForCloseButton(isOffset);
}

void UI::ShakeCashWidget() {
    if (auto* stats = panelInRole<ICompanyHud>())
        stats->ShakeCashWidget();
}

void UI::ShakeResearchWidget() {
    if (auto* project = panelInRole<IProjectHud>())
        project->ShakeResearchWidget();
}

ISalesCards* UI::salesCards() const {
    auto* events = panelInRole<IEventsHud>();
    return events ? &events->salesCards() : nullptr;
}

IMaintenanceCards* UI::maintenanceCards() const {
    auto* events = panelInRole<IEventsHud>();
    return events ? &events->maintenanceCards() : nullptr;
}

void UI::addSalesCard(const SalesCard& card) {
    ISalesCards* cards = salesCards();
    if (!cards)
        return;
    SalesCard shown = card;
    // A product that is half sold but has no record of its weeks shows what it has earned as a single week.
    if (shown.salesCashLog.empty() && shown.currentSalesCash > 0 && shown.currentSalesCash < shown.totalSalesCash)
        shown.salesCashLog.push_back(shown.currentSalesCash);
    if (shown.salesCashLog.size() == 1)
        cards->addInitialSalesCard(shown);
    else if (!shown.salesCashLog.empty())
        cards->addLoadedSalesCard(shown);
}

void UI::updateSalesCard(const SalesCard& card) {
    if (ISalesCards* cards = salesCards())
        cards->updateSalesCard(card);
}

void UI::removeSalesCard(const std::string& id, bool animate) {
    if (ISalesCards* cards = salesCards())
        cards->removeSalesCard(id, animate);
}

void UI::clearSalesCards() {
    if (ISalesCards* cards = salesCards())
        cards->clearSalesCards();
}

void UI::updateMaintenanceCard(const PlatformType& console) {
    if (IMaintenanceCards* cards = maintenanceCards())
        cards->updateMaintenanceCard(console);
}

void UI::updateRepairPoints(const PlatformType& console) {
    if (IMaintenanceCards* cards = maintenanceCards())
        cards->updateRepairPoints(console);
}

void UI::removeMaintenanceCard(const PlatformType& console) {
    if (IMaintenanceCards* cards = maintenanceCards())
        cards->removeMaintenanceCard(console);
}

void UI::clearMaintenanceCards() {
    if (IMaintenanceCards* cards = maintenanceCards())
        cards->clearMaintenanceCards();
}

void UI::showSaveView(const std::vector<SaveGameData>& saves, Callback callback) {
    if (auto* view = panelInRole<ISaveGamesView>())
        view->showSaveView(saves, std::move(callback));
}

void UI::showLoadView(const std::vector<SaveGameData>& saves) {
    if (auto* view = panelInRole<ISaveGamesView>())
        view->showLoadView(saves);
}

void UI::showSaveMismatch(const SaveGameData& cloud, const SaveGameData& local,
                          std::function<void(MismatchResolution)> onAnswer) {
    if (auto* view = panelInRole<ISaveGamesView>())
        view->ShowSaveGameMismatch(cloud, local, std::move(onAnswer));
}

void UI::fadeInTransitionOverlay(Callback callback) {
    if (auto* overlay = services.gameController.GetUIPanel<PanelLoading>())
        overlay->SetVisible(true);
    CommonExtensions::InvokeSafeNoWarning(callback);
}

void UI::fadeOutTransitionOverlay(Callback callback) {
    if (auto* overlay = services.gameController.GetUIPanel<PanelLoading>())
        overlay->SetVisible(false);
    CommonExtensions::InvokeSafeNoWarning(callback);
}

bool UI::isTransitionVisible() const {
    const auto* overlay = services.gameController.GetUIPanel<PanelLoading>();
    return overlay && overlay->IsVisible();
}

} // namespace bwk
