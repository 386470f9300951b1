/*
 * Fills the row of a licensed show. The lock is decided first, from the company's date and the
 * game length, and a locked row stops there. Otherwise cost, reward and audience hints are filled
 * in by one method each, and the row clicks itself last if its show is the one chosen.
 * IsSelectable answers from the isLocked flag set here.
 */
#include "ui/rows/concept/SelectionItemMovieLicense.h"

#include "catalogue/knowledge/Knowledge.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/MovieLicenceData.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/rows/concept/LicenceRewardView.h"

namespace bwk {

void SelectionItemMovieLicense::OnSetContent(const MovieLicenceData* const& licence, const std::any& setContentParams) {
    SetIsLocked(licence->IsLocked(services.company().getCurrentDate(), services.gameManager.GameLengthModifier()));
    if (isLocked)
        return;

    previewIconImage.setSource(services.gameConfig.GetIconByName(licence->icon));
    labelText.setPlainText(licence->NameLocalized());
    object().set("completed", !services.movieLicenseService.IsFirstAttemptAtLicense(licence->id));
    showCost(*licence);
    showReward(*licence);
    showAudienceHints(*licence);

    const auto* chosen = std::any_cast<const MovieLicenceData*>(&setContentParams);
    if (chosen && *chosen == licence)
        OnItemClicked();
}

// Sets flag, appearance and button together, in both directions, so that IsSelectable agrees with
// what the row shows.
void SelectionItemMovieLicense::SetIsLocked(bool locked) {
    isLocked = locked;
    object().set("locked", locked);
    button->SetInteractive(!locked);
    details.setActive(!locked);
}

void SelectionItemMovieLicense::showCost(const MovieLicenceData& licence) {
    const double cost = ConceptRules::costOfLicence(*services.gameManager.CurrentGame(), licence, services);
    // A negative cost on the licence leaves the price blank, while zero still prints one. The
    // check against cash goes by the cost from ConceptRules in either case.
    costValue.setPlainText(licence.cost < 0 ? "" : StringFormattingUtility::ToCurrencyString(cost));
    object().set("tooExpensive", cost > services.company().cash());
}

void SelectionItemMovieLicense::showReward(const MovieLicenceData& licence) {
    // An absent reward becomes a view with two empty strings, which replace whatever the row
    // showed before.
    const LicenceRewardView reward = LicenceRewardView::of(licence, services).value_or(LicenceRewardView{});
    rewardImage.setSource(reward.picture);
    rewardText.setPlainText(reward.amount);
    object().set("onCooldown", licence.GetMovieLicenceIsOnCooldownWithDate(services.company()).has_value());
}

void SelectionItemMovieLicense::showAudienceHints(const MovieLicenceData& licence) {
    const Company& company = services.company();
    const TopicPtr topic = licence.ToTopic();
    if (services.gameManager.areHintsEnabled() && Knowledge::hasTopicAudienceWeightingKnowledge(company, *topic))
        pegiViewPanel.ApplyRating(Knowledge::getTopicAudienceHtml(company, *topic));
    else
        pegiViewPanel.Disable();
}

} // namespace bwk
