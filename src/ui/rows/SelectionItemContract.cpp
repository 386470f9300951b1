/*
 * Fills the cards of a contract board. Both kinds take name and description from the base and then
 * add their own terms. A publishing deal is also held against the company: CheckRequirements looks
 * up topic and platform, writes what is lacking onto the card, and sets the contract's disabled
 * flag and the licence button. Selecting and buying both ask pointAtObstacle first, and a bought
 * licence leads back to CheckRequirements.
 */
#include "ui/rows/SelectionItemContract.h"

#include "catalogue/FindById.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/TopicType.h"
#include "catalogue/topics/Topics.h"
#include "config/GameConfig.h"
#include "engine/scene/Handle.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr float ANY_PLATFORM_OPACITY = 0.2f;

std::string amountText(const char* text, double amount) {
    return format(localize(text), UI::getShortNumberString(amount));
}

// The score line is always there, while size and audience each add a line only if the deal names
// them.
std::string requirementsOf(const ProjectContract& deal) {
    std::string text = format(localize("Min Score: {0}"), deal.minScore);
    if (!deal.gameSize.empty())
        text += "\n" + localize("Game Size:") + " " + UppercaseFirst(General::GetGameSizeLabel(deal.gameSize));
    if (!deal.gameAudience.empty())
        text += "\n" + localize("Target Audience:") + " " + General::GetAudienceLabel(deal.gameAudience);
    return text;
}

} // namespace

void SelectionItemContract::OnSetContent(const ContentType& contract, const std::any&) {
    textName.setPlainText(localize(contract->name));
    textDescription.setPlainText(localize(contract->description));
}

void SelectionItemContractGeneric::OnSetContent(const ContentType& contract, const std::any& setContentParams) {
    SelectionItemContract::OnSetContent(contract, setContentParams);
    textPay.setPlainText(contract->payment != 0 ? amountText("Pay: {0}", contract->payment) : "");
    // The sign is dropped, so a penalty stored as -500 is shown as 500.
    textPenalty.setPlainText(contract->penalty != 0 ? amountText("Penalty: {0}", std::abs(contract->penalty)) : "");
    textRequiredD.setPlainText(toText(RoundToInt(contract->requiredD)));
    textRequiredT.setPlainText(toText(RoundToInt(contract->requiredT)));
    textWeeksToFinish.setPlainText(contract->weeksToFinish != 0 ? format(localize("{0} weeks"), contract->weeksToFinish)
                                                                : "");
}

SelectionItemContractProject::SelectionItemContractProject() {
    buttonBuyLicense.SetCallback([this] { buyLicense(); });
}

void SelectionItemContractProject::OnSetContent(const ContentType& contract, const std::any& setContentParams) {
    SelectionItemContract::OnSetContent(contract, setContentParams);
    // Without a callback in the params this becomes empty, which also clears one left from earlier
    // content.
    onLicenseBought = paramsAs<OnLicenseBought>(setContentParams).value_or(nullptr);
    textReqs.setPlainText(requirementsOf(*contract));
    // The rate is a fraction, shown in whole percent and rounded down: 0.125 gives 12.
    textRoyaltyRate.setPlainText(format(localize("Royalties: {0}"), FloorToInt(contract->royaltyRate * 100)));
    textPay.setPlainText(amountText("Up-front Pay: {0}", contract->payment));
    textPenalty.setPlainText(amountText("Penalty: {0}", contract->penalty));
    CheckRequirements();
}

void SelectionItemContractProject::CheckRequirements() {
    hasTopic = checkTopic();
    const bool hasPlatform = checkPlatform();
    // Content() is a shared pointer, so the flag lands on the contract itself and is seen by
    // whoever else holds it.
    Content()->disabled = !hasTopic || !hasPlatform;
    object().set("unlicensed", !hasPlatform);
    // Both tests are needed, since canAffordLicense is also true when there is no licence to buy.
    buttonBuyLicense.setActive(platformToLicense() && canAffordLicense());
}

bool SelectionItemContractProject::checkTopic() {
    const TopicPtr topic = services.topics.findById(Content()->topic);
    // A topic id that finds nothing sets no condition, so the deal counts as known.
    const bool isKnown = !topic || findById(services.company().topics, topic->id);
    textTopicNotResearched.setPlainText(isKnown ? "" : format(localize("{0} not researched"), topic->NameLocalized()));
    return isKnown;
}

bool SelectionItemContractProject::checkPlatform() {
    const Company& company = services.company();
    const PlatformPtr platform = services.platforms.findById(Content()->platform);
    imagePlatform.object().setOpacity(platform ? 1 : ANY_PLATFORM_OPACITY);
    imagePlatform.setSource(services.gameConfig.GetPlatformIcon(
        platform ? services.platforms.getPlatformImage(platform, company.currentWeek) : "any"));
    // No platform found means no licence needed. "Any" is written only if the deal names none; an
    // id that finds nothing leaves the label empty.
    if (!platform) {
        textPlatform.setPlainText(Content()->platform.empty() ? localize("Any") : "");
        return true;
    }
    const bool isLicensed = findById(company.licencedPlatforms, platform->id) != nullptr;
    textPlatform.setPlainText(platform->NameLocalized() + (isLicensed ? "" : "\n" + localize("(no license)")));
    return isLicensed;
}

PlatformPtr SelectionItemContractProject::platformToLicense() const {
    const Company& company = services.company();
    const std::string& id = Content()->platform;
    // Null has two causes: the company holds the licence already, or the platform is not among
    // those available to it.
    return findById(company.licencedPlatforms, id) ? nullptr : findById(company.availablePlatforms, id);
}

bool SelectionItemContractProject::canAffordLicense() const {
    const PlatformPtr platform = platformToLicense();
    return !platform || services.company().cash() >= static_cast<double>(platform->licencePrize);
}

bool SelectionItemContractProject::pointAtObstacle() {
    // A licence that the cash covers is no obstacle here. IsSelectable still turns such a deal
    // down by asking platformToLicense, while buyLicense goes on to the purchase.
    if (hasTopic && canAffordLicense())
        return false;
    // The topic comes first: if it is missing, its label shakes and the cash widget stays still,
    // even when the money is short as well.
    const Label& obstacle = hasTopic ? textPlatform : textTopicNotResearched;
    IEnumeratorExtensions::Shake(*this, obstacle.object(), services.gameConfig.buttonShakeDuration);
    if (hasTopic)
        services.ui.ShakeCashWidget();
    return true;
}

bool SelectionItemContractProject::IsSelectable() {
    return !pointAtObstacle() && !platformToLicense();
}

void SelectionItemContractProject::buyLicense() {
    if (pointAtObstacle())
        return;
    // The answer comes through a callback, and the row may be gone by then, so the lambda holds a
    // Handle and tests it instead of keeping a bare this.
    services.ui.buyPlatform(platformToLicense()->name, [row = Handle(*this)](bool bought) {
        if (!bought || !row)
            return;
        row->CheckRequirements();
        if (row->onLicenseBought)
            row->onLicenseBought();
        // Comes last, once CheckRequirements has brought the disabled flag up to date, so that the
        // purchase carries on as a tap on the row.
        row->OnItemClicked();
    });
}

} // namespace bwk
