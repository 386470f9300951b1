/*
 * Computes how much experience a game brings to its focus areas, its features, its copy protection
 * and the staff who worked on it. The constructor turns bonuses and game size into one factor, and
 * both calculations multiply their random draws by it. Each result is a progress item that holds
 * the figures to show and a function that grants the gain. Nothing is added to a record until
 * credit() runs those functions, so the levels shown are those from before the gains.
 */
#include "simulation/GameExperience.h"

#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MersenneTwister.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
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

// A single overworked person loses the bonus for the whole company. Staff who did not work on the
// game are passed over, and a missing workload counts as 0. A workload of exactly 100 still
// passes, as the limit is 101.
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

// The seed is the last update of the first logged step, cut to a whole number, so the same game
// repeats its draws. An empty log or a time that is not finite gives seed 0; converting such a
// time to an integer would be undefined.
MersenneTwister generatorOf(const Game& game) {
    const double moment = game.featureLog.empty() ? 0 : game.featureLog.front()->lastUpdate;
    return MersenneTwister(static_cast<std::uint64_t>(std::isfinite(moment) ? static_cast<std::int64_t>(moment) : 0));
}

double weighByFocus(double gain, const BaseMission& area) {
    // A percentage of 0 counts as full focus instead of reducing the gain. With a focus of 0.5, a
    // gain of 100 becomes (30 + 35) * 0.75 = 48.75.
    const double focus = area.percentage == 0 ? 1 : area.percentage / 100;
    return (UNFOCUSED_SHARE * gain + FOCUSED_SHARE * focus * gain) * GLOBAL_XP_MODIFIER;
}

/// People learn most when they carry just their share.
double weighByWorkload(double gain, std::optional<double> workload) {
    // No workload at all is different from a workload of 0: the first leaves a tenth of the gain,
    // the second the whole gain without a bonus.
    if (!workload)
        return gain * SHARE_WITHOUT_RESPONSIBILITY;
    // The fit falls evenly on both sides of 100. A workload of 100 gives 1.5 times the gain, 50 or
    // 150 gives 1.25 times, and 200 or more leaves it as it was, since the clamp keeps the bonus
    // from turning negative.
    const double fit = std::clamp(1 - std::abs(*workload - FAIR_WORKLOAD) / FAIR_WORKLOAD, 0.0, 1.0);
    return gain + gain * FAIR_WORKLOAD_BONUS * fit;
}

// Fills in only the figures. The callers add the record, the name and the function that grants the
// gain.
LevelProgressItem progressFrom(double experience, double gain) {
    LevelProgressItem item;
    item.level = LevelCalculator::getLevel(experience);
    item.progress = LevelCalculator::getProgressToNextLevel(experience);
    item.xpGain = gain;
    item.newLevel = LevelCalculator::getLevel(experience + gain);
    // Measured towards the level after the starting one, even when the gain reaches further, and
    // less the progress already made.
    item.progressGain = LevelCalculator::getProgressToLevelWrapping(item.level + 1, experience + gain) - item.progress;
    return item;
}

/// For a focus area or a feature.
template <class Record>
LevelProgressItem progressOf(Record record, double gain) {
    LevelProgressItem item = progressFrom(record->experience, gain);
    item.originalItem = record;
    item.name = record->NameLocalized();
    // The gain is added to whatever experience the record has when this runs, so every call adds
    // it once more.
    item.apply = [record, gain] { record->experience += gain; };
    return item;
}

} // namespace

GameExperience::GameExperience(RulesServices& services, const Game& game)
    : xpBonusModifiers(bonusesOf(game, services.company())), services(services), promotions(services) {
    const double size = services.general.GetGameSizeDurationFactor(game.gameSize);
    // Bonuses add up before they multiply: a new topic and good management make 1.5. A size factor
    // of 2 is cut to 1.4, which gives 2.1 together; sizes up to 1 are not cut.
    const double factor = (1 + sum(xpBonusModifiers, &BonusType::bonus)) * (size > 1 ? size * BIG_GAME_DISCOUNT : size);
    CalculateFeatureProgress(game, factor);
    CalculateStaffProgress(game, factor);
}

void GameExperience::CalculateFeatureProgress(const Game& game, double factor) {
    // The order of the draws is part of the result: each area draws first, then its features, and
    // copy protection last. Another order would change the gains of the same game.
    MersenneTwister random = generatorOf(game);
    std::vector<LevelProgressItem> features;
    for (const ResearchItemPtr& step : game.featureLog) {
        if (step->missionType != WorkItems::MISSION)
            continue;
        BaseMission* area = services.general.getMission(step->id);
        featureItems.push_back(progressOf(area, weighByFocus(MISSION_GAIN.draw(random) * factor, *area)));

        for (const ResearchItemPtr& feature : game.features) {
            // A feature belongs to the area whose id is its category and shares that area's focus.
            // Features that do not ask to show their gain are left out and use up no draw.
            if (feature->showXPGain.value_or(false) && feature->category == area->id) {
                const double gain = weighByFocus(FEATURE_GAIN.draw(random) * factor, *area);
                // The experience goes to the catalogue's record of the feature, while the
                // subcategory comes from the game's own.
                features.push_back(progressOf(services.general.getFeature(feature->id), gain));
                features.back().subCategory = feature->subCategory;
            }
        }
    }
    if (services.company().flags.pirateMode)
        addCopyProtection(game, factor, random);
    // The features were held back until now so that they follow the areas and the copy protection.
    featureItems.insert(featureItems.end(), features.begin(), features.end());
}

void GameExperience::addCopyProtection(const Game& game, double factor, MersenneTwister& random) {
    const auto used = std::ranges::find(game.features, "DRM", &ResearchItem::category);
    if (used == game.features.end())
        return;
    double gain = FEATURE_GAIN.draw(random) * factor * COPY_PROTECTION_SHARE;
    // A second draw raises the gain further. With a factor of 1, a first draw of 300 gives 120, a
    // second of 0.5 makes it 180, and the global modifier leaves 135. Focus plays no part here.
    gain += random.random() * gain;

    // Copy protection that an event has granted is in no catalogue.
    const ResearchItemPtr listed = services.general.getFeature((*used)->id);
    const ResearchItemPtr protection = listed ? listed : *used;
    LevelProgressItem item = progressOf(protection, gain * GLOBAL_XP_MODIFIER);
    // Replaces the wrapping figure that progressFrom has set. The record's experience is still the
    // old one here, so the gain has to be added.
    item.progressGain =
        LevelCalculator::getProgressToLevel(item.level + 1, protection->experience + item.xpGain) - item.progress;
    featureItems.push_back(std::move(item));
}

void GameExperience::CalculateStaffProgress(const Game& game, double factor) {
    // A fresh generator with the same seed, so the number of draws for features does not affect
    // the staff.
    MersenneTwister random = generatorOf(game);
    for (const CharacterPtr& person : services.company().staff) {
        const double worked = game.getRatioWorked(*person);
        if (worked == 0)
            continue;
        // With a factor of 1, a draw of 80 and half the work done, 80 * 0.5 * 0.75 = 30 is earned.
        // A workload of 100 then raises it to 45, and having none cuts it to 3. A ratio above 1
        // counts as 1.
        const double earned = STAFF_GAIN.draw(random) * factor * std::clamp(worked, 0.0, 1.0) * GLOBAL_XP_MODIFIER;
        const double gain = weighByWorkload(earned, General::getEffectiveWorkload(*person, game));

        LevelProgressItem item = progressFrom(person->Experience(), gain);
        item.originalItem = person;
        item.name = person->NameLocalized();
        // People gain through the promotions, which also handle their raises, and not by a plain
        // addition. The function holds on to this object, so it must not run after the object is
        // gone.
        item.apply = [this, person, gain] { promotions.giveExperience(person, gain); };
        staffItems.push_back(std::move(item));
    }
}

// Call it once, since a second call would grant everything again, and before announcePromotions(),
// which reads the promotions filled here.
void GameExperience::credit() {
    for (const LevelProgressItem& item : concat(featureItems, staffItems))
        item.apply();
}

} // namespace bwk
