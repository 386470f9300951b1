// News for the panels that are always there.

#include "foundation/CommonExtensions.h"
#include "framework/states/FSMSystem.h"
#include "framework/utilities/ClassName.h"
#include "persistence/records/SaveDataCompany.h"
#include "shell/GameController.h"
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

void UI::failForLackOf(const std::type_info& role) {
    throw SceneError("None of the loaded panels is an " + className(role));
}

PanelPromptYesNo& UI::prompt() const {
    return services.gameController.requirePanel<PanelPromptYesNo>();
}

bool UI::isModalContentOpen() const {
    constexpr std::string_view MODAL_PANELS[] = {"PanelDevelopNewGame", "PanelSaveGamesView", "PanelGameHistory"};
    return std::ranges::any_of(MODAL_PANELS, [this](std::string_view className) {
        return services.gameController.requirePanel(className).IsVisible();
    });
}

bool UI::isOfficeInFront() const {
    const GameController& controller = services.gameController;
    return controller.GetIsBackButtonAllowed() && controller.FsmSystem()->NextStateName() == GameStates::Main &&
           !panelInRole<IMessageStack>().IsNotificationPending() && !panelInRole<IContextMenu>().isMenuOpen();
}

void UI::showTutorialPages(std::vector<NotificationPtr> pages) {
    panelInRole<ITutorialOverlay>().ShowMessageDelayed(std::move(pages));
}

void UI::showAchievements(const std::vector<const AchievementType*>& achievements) {
    panelInRole<IAchievementPopup>().ShowAchievements(achievements);
}

void UI::clearSideNotifications() {
    panelInRole<ISideNotifications>().Clear();
}

void UI::storeMessages(SaveDataCompany& data) {
    panelInRole<ISideNotifications>().Store(data.sideNotifications);
    // Not on the list of what is due, from which the dialog takes its next message.
    std::ranges::copy(panelInRole<ITutorialOverlay>().unreadPages(), std::back_inserter(data.notifications));
}

void UI::loadSideNotifications(const SaveDataSideNotification& data) {
    panelInRole<ISideNotifications>().Load(data);
}

void UI::reset() {
    panelInRole<ICompanyHud>().resetStatusBar();
    panelInRole<IEventsHud>().resetGameEvents();
    repositionBoostOverlays();
}

void UI::updateStatusBar(Company& company) {
    panelInRole<ICompanyHud>().updateStatusBar(company);
    panelInRole<IEventsHud>().updateStatusBar(company);
}

void UI::pulsateHype(double addedPoints) {
    panelInRole<IEventsHud>().PulsateHype(addedPoints);
}

void UI::showSaving() {
    panelInRole<ISavingIndicator>().ShowSaving();
}

void UI::offsetStatsBar(bool isOffset) {
    panelInRole<IStatsBar>().SetIsOffsetForCloseButton(isOffset);
}

void UI::ShakeCashWidget() {
    panelInRole<ICompanyHud>().ShakeCashWidget();
}

void UI::ShakeResearchWidget() {
    panelInRole<IProjectHud>().ShakeResearchWidget();
}

ISalesCards& UI::salesCards() const {
    return panelInRole<IEventsHud>().salesCards();
}

IMaintenanceCards& UI::maintenanceCards() const {
    return panelInRole<IEventsHud>().maintenanceCards();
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
    panelInRole<ISaveGamesView>().showSaveView(saves, std::move(callback));
}

void UI::showLoadView(const std::vector<SaveGameData>& saves) {
    panelInRole<ISaveGamesView>().showLoadView(saves);
}

void UI::showSaveMismatch(const SaveGameData& cloud, const SaveGameData& local,
                          std::function<void(MismatchResolution)> onAnswer) {
    panelInRole<ISaveGamesView>().ShowSaveGameMismatch(cloud, local, std::move(onAnswer));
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
