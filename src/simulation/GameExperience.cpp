#include "simulation/GameExperience.h"

#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/ResearchItem.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MersenneTwister.h"
#include "foundation/StringExtensions.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr double NEW_TOPIC_BONUS = 0.2;
constexpr double NEW_COMBINATION_BONUS = 0.3;
constexpr double GOOD_MANAGEMENT_BONUS = 0.3;
/// In percent of a fair share.
constexpr double FAIR_WORKLOAD = 100;
constexpr double OVERWORKED = 101;
/// A bigger game takes longer by more than it teaches.
constexpr double BIG_GAME_DISCOUNT = 0.7;

/// Every gain is its base, and up to its spread on top.
struct Gain {
    double base;
    double spread;

    double draw(MersenneTwister& random) const { return base + spread * random.random(); }
};
constexpr Gain MISSION_GAIN{150, 45};
constexpr Gain FEATURE_GAIN{270, 81};
constexpr Gain STAFF_GAIN{80, 32};
constexpr double GLOBAL_XP_MODIFIER = 0.75;
constexpr double COPY_PROTECTION_SHARE = 0.4;
/// The part of an area's gain that comes anyway, and the part that has to be earned with time.
constexpr double UNFOCUSED_SHARE = 0.3;
constexpr double FOCUSED_SHARE = 0.7;
constexpr double SHARE_WITHOUT_RESPONSIBILITY = 0.1;
constexpr double FAIR_WORKLOAD_BONUS = 0.5;

constexpr double SPECIAL_TRAINING_LEVEL = 5;
constexpr double RAISE_SPREAD = 0.4;
constexpr double RAISE_STEP = 1000;
constexpr std::size_t NAMES_ON_FIRST_PAGE = 4;

bool isWellManaged(const Game& game, const Company& company) {
    return game.isStaffResponsibilityEnabled() && std::ranges::none_of(company.staff, [&](const CharacterPtr& person) {
               return game.getRatioWorked(*person) != 0 &&
                      General::getEffectiveWorkload(*person, game).value_or(0) >= OVERWORKED;
           });
}

std::vector<BonusType> bonusesOf(const Game& game, const Company& company) {
    std::vector<BonusType> bonuses;
    if (game.flags.isNewTopic)
        bonuses.push_back({NEW_TOPIC_BONUS, localize("New Topic")});
    if (game.flags.isNewCombination)
        bonuses.push_back({NEW_COMBINATION_BONUS, localize("New Combo")});
    if (isWellManaged(game, company))
        bonuses.push_back({GOOD_MANAGEMENT_BONUS, localize("Good Management")});
    return bonuses;
}

MersenneTwister generatorOf(const Game& game) {
    const double moment = game.featureLog.empty() ? 0 : game.featureLog.front()->lastUpdate;
    return MersenneTwister(static_cast<std::uint64_t>(std::isfinite(moment) ? static_cast<std::int64_t>(moment) : 0));
}

double weighByFocus(double gain, const BaseMission& area) {
    const double focus = area.percentage == 0 ? 1 : area.percentage / 100;
    return (UNFOCUSED_SHARE * gain + FOCUSED_SHARE * focus * gain) * GLOBAL_XP_MODIFIER;
}

/// People learn most when they carry just their share.
double weighByWorkload(double gain, std::optional<double> workload) {
    if (!workload)
        return gain * SHARE_WITHOUT_RESPONSIBILITY;
    const double fit = std::clamp(1 - std::abs(*workload - FAIR_WORKLOAD) / FAIR_WORKLOAD, 0.0, 1.0);
    return gain + gain * FAIR_WORKLOAD_BONUS * fit;
}

LevelProgressItem progressFrom(double experience, double gain) {
    LevelProgressItem item;
    item.level = LevelCalculator::getLevel(experience);
    item.progress = LevelCalculator::getProgressToNextLevel(experience);
    item.xpGain = gain;
    item.newLevel = LevelCalculator::getLevel(experience + gain);
    item.progressGain = LevelCalculator::getProgressToLevelWrapping(item.level + 1, experience + gain) - item.progress;
    return item;
}

/// For a focus area or a feature.
template <class Record>
LevelProgressItem progressOf(Record record, double gain) {
    LevelProgressItem item = progressFrom(record->experience, gain);
    item.originalItem = record;
    item.name = record->NameLocalized();
    item.apply = [record, gain] { record->experience += gain; };
    return item;
}

void postList(Company& company, const std::string& header, const std::string& introduction,
              const std::vector<std::string>& lines, NotificationIconType icon) {
    if (lines.empty())
        return;
    std::string text = introduction + "\n";
    for (std::size_t index = 0; index < lines.size(); ++index)
        text += (index == NAMES_ON_FIRST_PAGE ? "{n}" : "\n") + lines[index];

    const auto message = std::make_shared<Notification>(header, text);
    message->iconType = icon;
    company.notifications.push_back(message);
}

/// The founder's name is the player's own choice, and must not pass for a page break.
std::string nameInMessage(const CharacterPtr& person) {
    return TextTags::plainName(person->NameLocalized());
}

std::string describeRaise(const SalaryAdjustmentData& raise) {
    const double salary = raise.staff->salary;
    return format("{0}{1}{2} + {3} = {4}", nameInMessage(raise.staff), StringExtensions::GetLocalizedColon(),
                  ToShortNumberString(salary - raise.value), ToShortNumberString(raise.value),
                  ToShortNumberString(salary));
}

} // namespace

GameExperience::GameExperience(RulesServices& services, const Game& game)
    : xpBonusModifiers(bonusesOf(game, services.company())), services(services) {
    const double size = services.general.GetGameSizeDurationFactor(game.gameSize);
    const double factor = (1 + sum(xpBonusModifiers, &BonusType::bonus)) * (size > 1 ? size * BIG_GAME_DISCOUNT : size);
    CalculateFeatureProgress(game, factor);
    CalculateStaffProgress(game, factor);
}

void GameExperience::CalculateFeatureProgress(const Game& game, double factor) {
    MersenneTwister random = generatorOf(game);
    std::vector<LevelProgressItem> features;
    for (const ResearchItemPtr& step : game.featureLog) {
        if (step->missionType != "mission")
            continue;
        BaseMission* area = services.general.getMission(step->id);
        featureItems.push_back(progressOf(area, weighByFocus(MISSION_GAIN.draw(random) * factor, *area)));

        for (const ResearchItemPtr& feature : game.features) {
            if (feature->showXPGain.value_or(false) && feature->category == area->id) {
                const double gain = weighByFocus(FEATURE_GAIN.draw(random) * factor, *area);
                features.push_back(progressOf(services.general.getFeature(feature->id), gain));
                features.back().subCategory = feature->subCategory;
            }
        }
    }
    if (services.company().flags.pirateMode)
        addCopyProtection(game, factor, random);
    featureItems.insert(featureItems.end(), features.begin(), features.end());
}

void GameExperience::addCopyProtection(const Game& game, double factor, MersenneTwister& random) {
    const auto used = std::ranges::find(game.features, "DRM", &ResearchItem::category);
    if (used == game.features.end())
        return;
    double gain = FEATURE_GAIN.draw(random) * factor * COPY_PROTECTION_SHARE;
    gain += random.random() * gain;

    // Copy protection that an event has granted is in no catalogue.
    const ResearchItemPtr listed = services.general.getFeature((*used)->id);
    const ResearchItemPtr protection = listed ? listed : *used;
    LevelProgressItem item = progressOf(protection, gain * GLOBAL_XP_MODIFIER);
    item.progressGain =
        LevelCalculator::getProgressToLevel(item.level + 1, protection->experience + item.xpGain) - item.progress;
    featureItems.push_back(std::move(item));
}

void GameExperience::CalculateStaffProgress(const Game& game, double factor) {
    MersenneTwister random = generatorOf(game);
    for (const CharacterPtr& person : services.company().staff) {
        const double worked = game.getRatioWorked(*person);
        if (worked == 0)
            continue;
        const double earned = STAFF_GAIN.draw(random) * factor * std::clamp(worked, 0.0, 1.0) * GLOBAL_XP_MODIFIER;
        const double gain = weighByWorkload(earned, General::getEffectiveWorkload(*person, game));

        LevelProgressItem item = progressFrom(person->Experience(), gain);
        item.originalItem = person;
        item.name = person->NameLocalized();
        item.apply = [this, person, gain] { creditStaff(person, gain); };
        staffItems.push_back(std::move(item));
    }
}

void GameExperience::credit() {
    for (const LevelProgressItem& item : concat(featureItems, staffItems))
        item.apply();
}

void GameExperience::creditStaff(const CharacterPtr& person, double gain) {
    const double oldLevel = LevelCalculator::getLevel(person->Experience());
    person->experience = person->Experience() + gain;
    const double level = LevelCalculator::getLevel(person->experience);
    if (level == oldLevel)
        return;

    person->qualityFactor = level / Character::LEVELS_PER_QUALITY;
    if (!person->IsBoss()) {
        const double least = (level - oldLevel) * Character::BASE_SALARY_PER_LEVEL;
        const double asked = least + least * RAISE_SPREAD * services.company().getRandom();
        const double raise = std::floor(asked / RAISE_STEP) * RAISE_STEP;
        person->salary += raise;
        salaryAdjustmentsLog.push_back({person, raise});
    }
    if (level == SPECIAL_TRAINING_LEVEL) {
        services.tutorial.staffReachedLvl5();
        newTrainingAvailable.push_back(person);
    }
}

void GameExperience::announcePromotions() const {
    postList(services.company(), localize("Salary increase"),
             localize("Due to increase in experience the following staff have earned a raise:"),
             map(salaryAdjustmentsLog, describeRaise), NotificationIconType::MoneyRelated);
    postList(services.company(), localize("Special training"), localize("Special training available for:"),
             map(newTrainingAvailable, nameInMessage), NotificationIconType::Training);
}

} // namespace bwk
