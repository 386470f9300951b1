/*
 * Fills the card of one show and decides whether its button may take it. SetMovieLicenceInfo
 * stores the show and the callback first, because the cost, the cooldown and the click handling
 * read the stored show. A click on an enabled button goes straight to the callback, or first
 * offers a platform for sale if the show prescribes platforms and the company holds none of them.
 * The answer to that offer comes back later, when the card may be gone or the cash spent, so both
 * are checked again before the callback runs. A refusal shakes either the cash display or the
 * restriction text.
 */
#include "screens/development/concept/WidgetLicenceInfo.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/rows/concept/LicenceRewardView.h"

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::Localized;

constexpr Logger logger{"bwk::WidgetLicenceInfo"};

constexpr char REWARD_RENEWED_IN_KEY[] = "ui/lic_reward_renewed";
constexpr char REWARD_IF_REVIEWS_KEY[] = "ui/lic_reward_score_min";
constexpr char SELECT_KEY[] = "ui/lic_catalog_option";
constexpr char PREREQUISITE_EMPLOYEES_KEY[] = "ui/lic_prerequisites_staff";
constexpr char PREREQUISITE_GAME_SIZE_KEY[] = "ui/lic_restrictions_gamesize";
constexpr char RESTRICTION_PREFIX_GENRES[] = "ui/lic_restrictions_genres";
constexpr char RESTRICTION_PREFIX_AUDIENCES[] = "ui/lic_restrictions_audiences";
constexpr char RESTRICTION_PREFIX_PLATFORMS[] = "ui/lic_restrictions_platforms";
constexpr char ONLY_ONE_GENRE_KEY[] = "ui/lic_restrictions_singlegenre";
constexpr char DATE_KEY[] = "original/Y{0} M{1} W{2}";

/// Empty when there is nothing to list.
std::string listLine(const char* prefixKey, const std::vector<std::string>& entries) {
    std::string line;
    // The prefix goes before the first entry only, so A and B give the prefix, a space, then "A,
    // B" and a line break.
    for (const std::string& entry : entries)
        line += (line.empty() ? Localized(prefixKey) + " " : ", ") + entry;
    return line.empty() ? line : line + "\n";
}

// The value serves as an index into the name table, so the names must stand in the order of the
// enum's values, counted from zero.
template <class Enum>
std::string_view nameOf(Enum value) {
    return jsonEnumNames(value)[static_cast<std::size_t>(value)];
}

} // namespace

WidgetLicenceInfo::WidgetLicenceInfo() {
    selectButton.SetCallback([this] { OnSelectButtonClicked(); });
}

void WidgetLicenceInfo::SetMovieLicenceInfo(const MovieLicenceData& licence, std::function<void()> onSelected) {
    // Only the address is kept, so the show must outlive its time on the card. It has to be set
    // before cost() and HandleMovieLicenceCooldown(), which dereference it.
    licenceData = &licence;
    onSelectButtonClicked = std::move(onSelected);
    licenceName.setPlainText(licence.NameLocalized());
    licencePoster.setSource(services.gameConfig.GetIconByName(licence.icon));
    licenceDescription.setText(licence.DescriptionLocalized());
    restrictionText.setText(CreateLocalizedRestrictionText(licence));
    selectButton.SetText(format(Localized(SELECT_KEY), StringFormattingUtility::ToCurrencyString(cost())));
    HandleMovieLicenceCooldown();

    // A show without prerequisites qualifies, since all_of is true for an empty list.
    const bool qualifies = std::ranges::all_of(licence.restrictions.prerequisite,
                                               [this](const LicencePrerequisite& one) { return isMet(one); });
    object().set("qualifies", qualifies);
    selectButton.SetIsInteractable(qualifies && cost() < services.company().cash());
}

std::string WidgetLicenceInfo::CreateLocalizedRestrictionText(const MovieLicenceData& licence) const {
    const TopicPreference& restrictions = licence.restrictions;
    const auto genreName = [this](EGenre genre) { return services.gameGenre.GetNameLocalized(genre); };
    const auto audienceName = [](TargetAudience audience) {
        return General::GetAudienceLabel(std::string(nameOf(audience)));
    };

    std::string text = listLine(RESTRICTION_PREFIX_GENRES, BWKExtensions::map(restrictions.genres, genreName));
    text += listLine(RESTRICTION_PREFIX_AUDIENCES, BWKExtensions::map(restrictions.audience, audienceName));
    if (restrictions.allowOnlyOneGenre)
        text += Localized(ONLY_ONE_GENRE_KEY) + "\n";
    text += describePlatforms(licence);
    for (const LicencePrerequisite& prerequisite : restrictions.prerequisite)
        text += describePrerequisite(prerequisite);
    // Lines bring their own line break, so the last one is dropped to keep an empty line from the
    // end of the text.
    if (text.ends_with('\n'))
        text.pop_back();
    return text;
}

std::string WidgetLicenceInfo::describePlatforms(const MovieLicenceData& licence) const {
    const TopicPreference& restrictions = licence.restrictions;
    // A show with its own wording for the platforms uses that in place of the list of names.
    if (!restrictions.platformLocaKey.empty())
        return BWKExtensions::LocalizeTerm(restrictions.platformLocaKey, "movie_license") + "\n";
    // Only the platforms this lookup returns are named. If it returns none, listLine gives an
    // empty string and the card has no platform line.
    const PlatformList onMarket =
        services.platforms.GetAvailablePlatformsFromExisting(services.company(), restrictions.platform);
    return listLine(RESTRICTION_PREFIX_PLATFORMS, BWKExtensions::map(onMarket, &PlatformType::NameLocalized));
}

std::string WidgetLicenceInfo::describePrerequisite(const LicencePrerequisite& prerequisite) const {
    if (prerequisite.prerequisite == EPrerequisite::GameSize) {
        // The value may be the id of a research item, whose name is then shown. Otherwise the
        // value itself, with a capital first letter, is looked up as the term for the size.
        if (const ResearchItemPtr research = services.research.findById(prerequisite.value))
            return format(Localized(PREREQUISITE_GAME_SIZE_KEY), Localized("original/" + research->name)) + "\n";
        const std::string size =
            BWKExtensions::LocalizeTerm(BWKExtensions::UppercaseFirst(prerequisite.value), "original");
        if (prerequisite.operation == EOperation::Equals)
            return size;
        return format(Localized(PREREQUISITE_GAME_SIZE_KEY), size) + "\n";
    }
    // From here on the value is put into the staff text as a number to exceed. Other operations
    // are logged and add nothing to the card.
    if (prerequisite.operation == EOperation::GreaterThan)
        return format(Localized(PREREQUISITE_EMPLOYEES_KEY), prerequisite.value) + "\n";
    logger.ErrorDefault(format("prerequisite: {0} or operation: {1} are not supported!!!",
                               nameOf(prerequisite.prerequisite), nameOf(prerequisite.operation)));
    return {};
}

void WidgetLicenceInfo::HandleMovieLicenceCooldown() {
    const Company& company = services.company();
    const std::optional<Date> cooldownEnd = licenceData->GetMovieLicenceIsOnCooldownWithDate(company);
    rewardCondition.setText(Localized(cooldownEnd ? REWARD_RENEWED_IN_KEY : REWARD_IF_REVIEWS_KEY));
    // The reward and the cooldown text exclude each other: one is hidden whenever the other is
    // shown.
    rewardObject.setActive(!cooldownEnd);
    cooldownText.setActive(cooldownEnd.has_value());
    if (cooldownEnd) {
        // The time left is a difference of total weeks: an end in week 120 seen from week 100
        // leaves 20 weeks, which are then split into years, months and weeks.
        const Date left = Date::FromWeeks(cooldownEnd->GetTotalWeek() - company.currentWeek, false);
        cooldownText.setText(format(Localized(DATE_KEY), left.year, left.month, left.week));
        return;
    }
    // A show without a reward gets a default view, which also overwrites what the previous show
    // left in the picture and the amount.
    const LicenceRewardView reward = LicenceRewardView::of(*licenceData, services).value_or(LicenceRewardView{});
    rewardImage.setSource(reward.picture);
    rewardAmount.setPlainText(reward.amount);
}

bool WidgetLicenceInfo::isMet(const LicencePrerequisite& prerequisite) const {
    const Company& company = services.company();
    // The staff count is compared by the prerequisite's own operation. Every other kind is looked
    // up in the completed research instead.
    if (prerequisite.prerequisite == EPrerequisite::Employees)
        return prerequisite.HandlePrerequisiteOperation(static_cast<int>(company.staff.size()));
    return std::ranges::any_of(company.researchCompleted, [&](const ResearchItemPtr& research) {
        // A part of the id is enough for a match. Only the id is lowercased, so the value must be
        // written in lower case to be found.
        return BWKExtensions::toLocaleLowerCase(research->id).find(prerequisite.value) != std::string::npos;
    });
}

void WidgetLicenceInfo::OnSelectButtonClicked() {
    // The handler tests the button's state itself, so that a refused click can point at the
    // reason. Lack of cash is shown ahead of unmet restrictions.
    if (!selectButton.IsInteractable()) {
        if (costsMoreThanCash())
            services.ui.ShakeCashWidget();
        else
            pointAtRestrictions();
        return;
    }
    const Company& company = services.company();
    const PlatformList prescribed =
        services.platforms.GetAvailablePlatformsFromExisting(company, licenceData->restrictions.platform);
    // One platform out of those prescribed is enough: if P and Q are prescribed and the company
    // holds Q, nothing has to be bought. If it holds neither, P is offered as the first of the
    // list.
    const bool needsPlatformLicence =
        !prescribed.empty() && std::ranges::find_first_of(prescribed, company.licencedPlatforms) == prescribed.end();
    if (!needsPlatformLicence) {
        confirm();
        return;
    }
    // The answer arrives through a callback, so the card is held by a handle and the answer is
    // dropped if the card has gone or is no longer on screen.
    services.ui.buyPlatform(prescribed.front()->name, [card = Handle(*this)](bool isBought) {
        if (card && card->isActiveInHierarchy())
            card->onPlatformOfferAnswered(isBought);
    });
}

void WidgetLicenceInfo::onPlatformOfferAnswered(bool isBought) {
    if (!isBought) {
        // Buying the platform may have used up the cash for the show, so the cost is compared
        // afresh and the button disabled if it no longer fits.
        pointAtRestrictions();
    } else if (costsMoreThanCash()) {
        selectButton.SetIsInteractable(false);
        services.ui.ShakeCashWidget();
    } else {
        confirm();
    }
}

double WidgetLicenceInfo::cost() const {
    return ConceptRules::costOfLicence(*services.gameManager.CurrentGame(), *licenceData, services);
}

bool WidgetLicenceInfo::costsMoreThanCash() const {
    return cost() > services.company().cash();
}

void WidgetLicenceInfo::pointAtRestrictions() {
    IEnumeratorExtensions::Shake(*this, restrictionText.object(), services.gameConfig.buttonShakeDuration);
}

void WidgetLicenceInfo::confirm() {
    // A copy, because the callback may fill the card anew.
    const std::function<void()> callback = onSelectButtonClicked;
    callback();
}

} // namespace bwk
