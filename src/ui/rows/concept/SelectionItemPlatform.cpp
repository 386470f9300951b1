/*
 * Fills a platform row and runs the purchase of a missing licence from it. OnSetContent records
 * whether the platform is in the slot, and taps, selection and the answer to a purchase go by that
 * flag. Licence state is not stored but asked of the company each time, so showLicence can be
 * called again once a licence is bought. The current game must exist, as the development cost and
 * the size warning are worked out for it.
 */
#include "ui/rows/concept/SelectionItemPlatform.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/platforms/Platforms.h"
#include "config/GameConfig.h"
#include "foundation/helpers/Lists.h"
#include "shell/GameController.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {

SelectionItemPlatform::SelectionItemPlatform() {
    buttonBuyLicense.SetCallback([this] { offerLicence(); });
}

void SelectionItemPlatform::OnSetContent(const PlatformPtr& platform, const std::any& setContentParams) {
    const Company& company = services.company();
    const auto* chosen = std::any_cast<PlatformPtr>(&setContentParams);
    // Without a parameter of this type the slot counts as empty.
    const PlatformPtr current = chosen ? *chosen : nullptr;
    isInSlot = current == platform;

    textTitle.setPlainText(platform->NameLocalized());
    imageIcon.setSource(
        services.gameConfig.GetPlatformIcon(services.platforms.getPlatformImage(platform, company.currentWeek)));
    const double cost = ConceptRules::costOfPlatform(*services.gameManager.CurrentGame(), platform, current,
                                                     services.gameController.selectedGameFeatures, services);
    textDevCosts.setPlainText(UI::getShortNumberString(cost));
    textMarketShare.setPlainText(
        UI::getPercentNumberString(services.platforms.getTotalMarketSizePercent(*platform, company)));
    object().set("placeholder", platform == services.platforms.noPlatformsAvailablePlatform);
    showLicence();
    showHints();
    SetIsSelected(isInSlot);
}

// The placeholder for no available platforms counts as licensed, so its row offers no licence.
bool SelectionItemPlatform::isLicensed() const {
    return Content() == services.platforms.noPlatformsAvailablePlatform ||
           BWKExtensions::contains(services.company().licencedPlatforms, Content());
}

bool SelectionItemPlatform::canAffordLicence() const {
    return services.company().cash() >= static_cast<double>(Content()->licencePrize);
}

void SelectionItemPlatform::showLicence() {
    // With 40,000 in cash and a licence prize of 50,000 the price is shown, the buy button is
    // hidden and the row is marked tooExpensive. Cash equal to the prize is enough.
    goLicenseCosts.setActive(!isLicensed());
    textLicenseCosts.setPlainText(UI::getShortNumberString(static_cast<double>(Content()->licencePrize)));
    buttonBuyLicense.setActive(!isLicensed() && canAffordLicence());
    object().set("licensed", isLicensed());
    object().set("tooExpensive", !isLicensed() && !canAffordLicence());
}

void SelectionItemPlatform::showHints() {
    object().set("showsHints", services.gameManager.areHintsEnabled());
    if (!services.gameManager.areHintsEnabled()) {
        pegiRating.Disable();
        genreRating.Disable();
        return;
    }
    const Company& company = services.company();
    pegiRating.ApplyRating(Knowledge::getPlatformAudienceHintHtml(company, *Content()));
    genreRating.ApplyRating(services.knowledge.getPlatformGenreHintHtml(company, *Content()),
                            services.general.getAvailableGenres(company));
}

bool SelectionItemPlatform::IsSelectable() {
    // An unlicensed but affordable platform passes here; it is OnTapped that turns a tap on it
    // into the offer of a licence.
    if (isInSlot || isLicensed() || canAffordLicence())
        return true;
    services.ui.ShakeCashWidget();
    return false;
}

void SelectionItemPlatform::OnTapped() {
    if (!isInSlot && !isLicensed() && canAffordLicence())
        offerLicence();
    else
        OnItemClicked();
}

void SelectionItemPlatform::offerLicence() {
    // The row may be gone or hidden when the answer comes, so the callback holds a Handle instead
    // of this and tests it first.
    const auto onAnswer = [row = Handle(*this)](bool isBought) {
        if (!isBought || !row || !row->isActiveInHierarchy())
            return;
        row->showLicence();
        // A click would take a platform that is already in the slot out again.
        if (!row->isInSlot)
            row->OnItemClicked();
    };
    services.ui.buyPlatform(Content()->name, onAnswer,
                            ConceptRules::GetSizeWarning(*services.gameManager.CurrentGame(), *Content()));
}

} // namespace bwk
