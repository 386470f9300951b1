#include "screens/main/hud/PanelStats.h"

#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "screens/main/hud/HeadsUpDisplay.h"
#include "screens/main/hud/PanelGameStats.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr int WEEK_DOTS = 4;

/// A quarter that is just complete still counts as running.
int quarterOfWeek(double week) {
    return std::max(0, static_cast<int>(std::ceil((week - std::floor(week)) * WEEK_DOTS)) - 1);
}

} // namespace

void PanelStats::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    panelNotifications = &services.gameController.panelInRole<INotificationDialog>();
    attach<Button>("toggleFans").setAction([this] { SetIsFansUIEnabled(!goFans.isActiveSelf()); });
    attach<Button>("toggleOffset").setAction([this] { SetIsOffsetForCloseButton(!isSmallDisplayMode); });
}

void PanelStats::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // A screen stops the clock, and with it the regular updates.
    resetStatusBar();
    followScreen();
}

void PanelStats::followScreen() {
    bar.setActive(HeadsUpDisplay::isWanted(services));
    // Many a question costs money, so the cash stays in view while one is asked.
    const bool isDialogOpen = panelNotifications->IsNotificationVisible();
    object().setDrawOrder(static_cast<int>(isDialogOpen ? PanelLayer::Tutorial : PanelLayer::StatusBar));
    // An answer is paid for while the clock, and with it the regular updates, stands still.
    if (const auto& company = services.gameManager.company; company && company->cash() != currentCash)
        updateCash(company->cash());
}

void PanelStats::OnGUICustom() {
    debugBox.setActive(services.gameController.IsDebugUIEnabled);
    if (services.gameController.IsDebugUIEnabled)
        debugBox.set("figures", format("{0} {1}\n{2} {3}", format(localize("{0} Fans"), fanCount), textDate.text(),
                                       localize("Cash"), currentCash));
}

void PanelStats::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    updateCash(currentCash);
    updateDate(currentDate);
    updateFans(fanCount);
}

void PanelStats::updateStatusBar(Company& company) {
    updateCash(company.cash());
    updateDate(company.getCurrentDate());
    updateFans(company.fans());
    bar.set("weekProgress", quarterOfWeek(company.currentWeek));
}

void PanelStats::resetStatusBar() {
    if (services.gameManager.company)
        updateStatusBar(services.company());
}

void PanelStats::updateCash(double cash) {
    currentCash = cash;
    textCash.setPlainText(UI::getShortNumberString(cash));
    bar.set("inDebt", cash < 0);
}

void PanelStats::updateDate(const Date& date) {
    currentDate = date;
    textDate.setPlainText(format(localize("Y{0} M{1} W{2}", "date display"), date.year, date.month, date.week));
}

void PanelStats::updateFans(std::int64_t fans) {
    fanCount = fans;
    const std::string number = UI::getShortNumberString(static_cast<double>(fans));
    textFans.setPlainText(isSmallDisplayMode ? number : format(localize("{0} Fans"), number));
}

void PanelStats::ShakeCashWidget() {
    const float duration = services.gameConfig.buttonShakeDuration;
    IEnumeratorExtensions::Blink(
        *this, duration, [this] { bar.set("alarmed", true); }, [this] { bar.set("alarmed", false); });
    IEnumeratorExtensions::Shake(*this, cashContent, duration);
}

void PanelStats::SetIsOffsetForCloseButton(bool isOffset) {
    isSmallDisplayMode = isOffset;
    bar.set("compact", isOffset);
    updateFans(fanCount);
    services.gameController.requirePanel<PanelGameStats>().SetIsOffsetForContentPanel(isOffset);
}

} // namespace bwk
