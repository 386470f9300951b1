// News for the panels that are always there.

#include "foundation/CommonExtensions.h"
#include "framework/states/FSMSystem.h"
#include "persistence/records/SaveDataCompany.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"
#include "ui/panels/PanelLoading.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

void UI::Initialize() {
    services.gameManager.AddTickListener(*this);
}

PanelPromptYesNo& UI::prompt() const {
    return services.gameController.requirePanel<PanelPromptYesNo>();
}

bool UI::isModalContentOpen() const {
    const std::string screen = services.gameController.currentScreen();
    return screen == GameStates::DevelopNewGame || screen == GameStates::GameHistory ||
           services.gameController.panelInRole<ISaveGamesView>().panel().IsVisible();
}

bool UI::isOfficeInFront() const {
    const GameController& controller = services.gameController;
    return controller.GetIsBackButtonAllowed() && controller.FsmSystem()->NextStateName() == GameStates::Main &&
           !controller.panelInRole<ISideNotifications>().IsNotificationPending() &&
           !controller.panelInRole<IContextMenu>().isMenuOpen();
}

void UI::showTutorialPages(std::vector<NotificationPtr> pages) {
    services.gameController.panelInRole<ITutorialOverlay>().ShowMessageDelayed(std::move(pages));
}

void UI::showAchievements(const std::vector<const AchievementType*>& achievements) {
    services.gameController.panelInRole<IAchievementPopup>().ShowAchievements(achievements);
}

void UI::clearSideNotifications() {
    services.gameController.panelInRole<ISideNotifications>().Clear();
}

void UI::storeMessages(SaveDataCompany& data) {
    services.gameController.panelInRole<ISideNotifications>().Store(data.sideNotifications);
    // Not on the list of what is due, from which the dialog takes its next message.
    std::ranges::copy(services.gameController.panelInRole<ITutorialOverlay>().unreadPages(),
                      std::back_inserter(data.notifications));
}

void UI::loadSideNotifications(const SaveDataSideNotification& data) {
    services.gameController.panelInRole<ISideNotifications>().Load(data);
}

void UI::reset() {
    services.gameController.panelInRole<ICompanyHud>().resetStatusBar();
    services.gameController.panelInRole<IEventsHud>().resetGameEvents();
    repositionBoostOverlays();
}

void UI::updateStatusBar(Company& company) {
    services.gameController.panelInRole<ICompanyHud>().updateStatusBar(company);
    services.gameController.panelInRole<IEventsHud>().updateStatusBar(company);
}

void UI::pulsateHype(double addedPoints) {
    services.gameController.panelInRole<IEventsHud>().PulsateHype(addedPoints);
}

void UI::showSaving() {
    services.gameController.panelInRole<ISavingIndicator>().ShowSaving();
}

void UI::offsetStatsBar(bool isOffset) {
    services.gameController.panelInRole<ICompanyHud>().SetIsOffsetForCloseButton(isOffset);
}

void UI::ShakeCashWidget() {
    services.gameController.panelInRole<ICompanyHud>().ShakeCashWidget();
}

void UI::ShakeResearchWidget() {
    services.gameController.panelInRole<IProjectHud>().ShakeResearchWidget();
}

ISalesCards& UI::salesCards() const {
    return services.gameController.panelInRole<IEventsHud>().salesCards();
}

IMaintenanceCards& UI::maintenanceCards() const {
    return services.gameController.panelInRole<IEventsHud>().maintenanceCards();
}

void UI::addSalesCard(const SalesCard& card) {
    SalesCard shown = card;
    // A product that is half sold but has no record of its weeks shows what it has earned as a single week.
    if (shown.salesCashLog.empty() && shown.currentSalesCash > 0 && shown.currentSalesCash < shown.totalSalesCash)
        shown.salesCashLog.push_back(shown.currentSalesCash);
    if (shown.salesCashLog.size() == 1)
        salesCards().addInitialSalesCard(shown);
    else if (!shown.salesCashLog.empty())
        salesCards().addLoadedSalesCard(shown);
}

void UI::updateSalesCard(const SalesCard& card) {
    salesCards().updateSalesCard(card);
}

void UI::removeSalesCard(const std::string& id, bool animate) {
    salesCards().removeSalesCard(id, animate);
}

void UI::clearSalesCards() {
    salesCards().clearSalesCards();
}

void UI::updateMaintenanceCard(const PlatformType& console) {
    maintenanceCards().updateMaintenanceCard(console);
}

void UI::updateRepairPoints(const PlatformType& console) {
    maintenanceCards().updateRepairPoints(console);
}

void UI::removeMaintenanceCard(const PlatformType& console) {
    maintenanceCards().removeMaintenanceCard(console);
}

void UI::clearMaintenanceCards() {
    maintenanceCards().clearMaintenanceCards();
}

void UI::showSaveView(const std::vector<SaveGameData>& saves, Callback callback) {
    services.gameController.panelInRole<ISaveGamesView>().showSaveView(saves, std::move(callback));
}

void UI::showLoadView(const std::vector<SaveGameData>& saves) {
    services.gameController.panelInRole<ISaveGamesView>().showLoadView(saves);
}

void UI::showSaveMismatch(const SaveGameData& cloud, const SaveGameData& local,
                          std::function<void(MismatchResolution)> onAnswer) {
    services.gameController.panelInRole<ISaveGamesView>().ShowSaveGameMismatch(cloud, local, std::move(onAnswer));
}

void UI::fadeInTransitionOverlay(Callback callback) {
    services.gameController.requirePanel<PanelLoading>().SetVisible(true);
    CommonExtensions::InvokeSafeNoWarning(callback);
}

void UI::fadeOutTransitionOverlay(Callback callback) {
    services.gameController.requirePanel<PanelLoading>().SetVisible(false);
    CommonExtensions::InvokeSafeNoWarning(callback);
}

bool UI::isTransitionVisible() const {
    return services.gameController.requirePanel<PanelLoading>().IsVisible();
}

} // namespace bwk
