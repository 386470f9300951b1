/*
 * Works out what a game design costs, what stands against it, and what its topic, licence and
 * features fix in it. The cost functions leave the game alone: they price it, or two altered
 * copies of it, through `costOf`. Others write into it: `applyTopicRestrictions` sets fresh locks
 * and then lets the topic overrule the player's choices, `chooseFeatures` stores the features with
 * their mean level, and `noteNovelties` compares the game with the company's earlier ones to set
 * its flags.
 */
#include "simulation/ConceptRules.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/MovieLicenceData.h"
#include "market/sales/Sales.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"

namespace bwk::ConceptRules {
namespace {

using BWKExtensions::contains;
using BWKExtensions::localize;

// Ascending, which `restrictSize` relies on to find the smallest allowed size. The base costs,
// like the size names, are looked up by the enum's value, so `GameSize` must count up from 0 in
// this same order.
constexpr std::array ALL_SIZES{GameSize::small, GameSize::medium, GameSize::large, GameSize::aaa};
constexpr std::array<std::int64_t, ALL_SIZES.size()> BASE_COSTS{0, 150'000, 1'500'000, 10'000'000};
constexpr double MMO_COST_FACTOR = 4;
constexpr char MMO_SUPPORT_ID[] = "mmoSupport";

bool supportsMmos(const EngineType& engine) {
    return std::ranges::any_of(engine.convertedParts,
                               [](const ResearchItemPtr& part) { return part->id == MMO_SUPPORT_ID; });
}

void restrictGenres(Game& game, const TopicPreference& restrictions, const GameGenre& genres) {
    // `value()` throws if the locks are not there, so `applyTopicRestrictions` creates them before
    // it calls this or the other helpers.
    LockedSettingsType& locked = game.flags.lockedSettings.value();
    locked.genre = !restrictions.genres.empty();
    locked.secondGenre = locked.genre || restrictions.allowOnlyOneGenre;
    if (locked.genre)
        game.genre = genres.GetFrom(restrictions.genres[0]);
    // Runs after the first genre is set, since that may now equal the player's second one. A
    // second prescribed genre is put in last, so this cannot clear it.
    if (restrictions.allowOnlyOneGenre || game.secondGenre == game.genre)
        game.secondGenre = nullptr;
    if (restrictions.genres.size() > 1 && !restrictions.allowOnlyOneGenre)
        game.secondGenre = genres.GetFrom(restrictions.genres[1]);
}

void restrictAudience(Game& game, const TopicPreference& restrictions) {
    if (restrictions.audience.empty())
        return;
    game.targetAudience = AUDIENCE_NAMES[static_cast<std::size_t>(restrictions.audience.front())];
    game.flags.lockedSettings.value().targetAudience = true;
}

PlatformList restrictPlatforms(Game& game, const TopicPreference& restrictions, const RulesServices& services) {
    const Company& company = services.company();
    PlatformList prescribed = services.platforms.GetAvailablePlatformsFromExisting(company, restrictions.platform);
    if (prescribed.empty())
        return {};

    std::erase_if(game.platforms, [&](const PlatformPtr& platform) { return !contains(prescribed, platform); });
    // With more platforms than slots, the choice among them stays with the player.
    const bool allFit = std::ssize(prescribed) <= (company.canDevelopMultiPlatform() ? PLATFORM_SLOTS : 1);
    // Kept platforms come first and the missing ones follow, so with A and B prescribed and B
    // chosen the game gets B, A.
    if (allFit)
        game.platforms = BWKExtensions::concat(game.platforms, BWKExtensions::except(prescribed, game.platforms));
    game.flags.lockedSettings.value().platform = allFit;
    return prescribed;
}

bool admits(const LicencePrerequisite& prerequisite, GameSize size) {
    const GameSize named = prerequisite.gameSize();
    switch (prerequisite.operation) {
        case EOperation::GreaterThan: return size > named;
        case EOperation::Equals: return size == named;
        case EOperation::GreaterOrEquals: return size >= named;
        case EOperation::NotEquals: return size != named;
        case EOperation::Less: return size < named;
        case EOperation::LessEquals: return size <= named;
    }
    return false;
}

void restrictSize(Game& game, const TopicPreference& restrictions) {
    std::vector<GameSize> allowed;
    for (const LicencePrerequisite& prerequisite : restrictions.prerequisite)
        for (const GameSize size : ALL_SIZES)
            if (prerequisite.prerequisite == EPrerequisite::GameSize && admits(prerequisite, size))
                allowed.push_back(size);
    if (allowed.empty())
        return;

    // If just large and AAA are allowed, a small game becomes large, the first allowed, and small
    // and medium are locked.
    if (!contains(allowed, game.GameSize()))
        game.gameSize = jsonEnumNames(GameSize{})[static_cast<std::size_t>(allowed.front())];
    for (const GameSize size : ALL_SIZES)
        game.flags.lockedSettings.value().gameSize[size] = !contains(allowed, size);
    // Comes last because the size may have changed above, and the price is worked out from the
    // game as it now stands.
    game.unitPrice = Sales::getUnitPrice(game);
}

void compareEngines(Game& game, const Game& predecessor) {
    if (!game.engine)
        return;
    if (predecessor.engine && predecessor.engine->id == game.engine->id)
        game.flags.usesSameEngineAsSequel = true;
    else if (!predecessor.engine || game.engine->techLevel > predecessor.engine->techLevel)
        game.flags.hasBetterEngineThanSequel = true;
}

} // namespace

// Null stands for a slot past the end as well as for an empty one within the list; `slot` must not
// be negative.
PlatformPtr platformInSlot(const Game& game, int slot) {
    return slot < std::ssize(game.platforms) ? game.platforms[slot] : nullptr;
}

std::int64_t GetBaseCostForGameSize(const std::string& size) {
    return BASE_COSTS[static_cast<std::size_t>(Game::GameSizeFromString(size))];
}

// Features already in the game are left out of the sum, so asking about one of them yields 0.
double featureCosts(const Game& game, const ResearchItems& features, const RulesServices& services) {
    return BWKExtensions::sum(BWKExtensions::except(features, game.features), [&](const ResearchItemPtr& feature) {
        return services.research.getDevCost(*feature, &game);
    });
}

double costOf(const Game& game, double featureCosts, const RulesServices& services) {
    // For a medium game without a licence on platforms of 20,000 and 30,000, the sum is 200,000. A
    // factor of 1.1 makes it 220,000, features for 10,000 are added unscaled, and for an MMO the
    // whole 230,000 is multiplied to 920,000.
    double cost = static_cast<double>(GetBaseCostForGameSize(game.gameSize)) + std::max(0.0, game.LicenseCost);
    if (!game.platforms.empty()) {
        for (const PlatformPtr& platform : game.platforms)
            cost += platform ? static_cast<double>(platform->developmentCosts) : 0;
        cost = cost * services.general.getMultiPlatformCostFactor(game) + featureCosts;
    }
    return game.flags.mmo ? cost * MMO_COST_FACTOR : cost;
}

double costOfPlatform(const Game& game, const PlatformPtr& platform, const PlatformPtr& current,
                      const ResearchItems& features, const RulesServices& services) {
    const auto cost = [&](const Game& design) {
        return costOf(design, featureCosts(design, features, services), services);
    };
    // Empties the slot of `current` in a copy, so that the result is the price of filling it, and
    // the given game stays as it is.
    Game without = game;
    std::ranges::replace(without.platforms, current, PlatformPtr{});
    Game with = without;
    with.platforms.push_back(platform);
    return cost(with) - cost(without);
}

// Takes a difference rather than the bare development cost, so that an MMO's factor of 4 is
// included.
double costOfFeature(const Game& game, const ResearchItemPtr& feature, const RulesServices& services) {
    return costOf(game, featureCosts(game, {feature}, services), services) - costOf(game, 0, services);
}

double costOfLicence(const Game& game, const MovieLicenceData& licence, const RulesServices& services) {
    // A licence that the game already has is taken out of both copies, so the new one is priced in
    // full and not against the old.
    Game without = game;
    without.LicenseCost = 0;
    Game with = without;
    with.LicenseCost = licence.cost;
    return costOf(with, 0, services) - costOf(without, 0, services);
}

std::string GetSizeWarning(const Game& game, const PlatformType& platform) {
    if (Platforms::doesPlatformSupportGameSize(platform, game.gameSize))
        return {};
    return BWKExtensions::format(localize("{0} does not support {1} games!"), platform.NameLocalized(),
                                 General::GetGameSizeLabel(game.gameSize));
}

std::string GetCompatibilityWarning(const Game& game) {
    // Relies on the ascending order of the enum. The first problem found is the one returned: MMO
    // size, then platforms, then engine.
    if (game.flags.mmo && game.GameSize() < GameSize::large)
        return localize("MMO's cannot be small or medium.");
    for (const PlatformPtr& platform : game.platforms)
        if (std::string warning = platform ? GetSizeWarning(game, *platform) : std::string(); !warning.empty())
            return warning;
    if (game.flags.mmo && game.engine && !supportsMmos(*game.engine))
        return localize("Engine does not support MMO.");
    return {};
}

void baseOnLicence(Game& game, const MovieLicenceData& licence) {
    game.topic = licence.ToTopic();
    game.LicenseCost = licence.cost;
    game.LicenseId = licence.id;
    game.LicenseIssueNumber = licence.NumberOfIssues;
    game.CompletedLicenseChallenges.clear();
}

void removeLicence(Game& game) {
    game.InterviewId = {};
    game.LicenseCost = 0;
    game.LicenseId.clear();
    game.LicenseIssueNumber = 0;
    game.CompletedLicenseChallenges.clear();
}

PlatformList applyTopicRestrictions(Game& game, const RulesServices& services) {
    // Replaces any earlier locks, so those of a former topic do not linger, even when the new
    // topic restricts nothing.
    game.flags.lockedSettings.emplace();
    if (!game.topic || !game.topic->Restrictions)
        return {};
    const TopicPreference& restrictions = *game.topic->Restrictions;
    restrictGenres(game, restrictions, services.gameGenre);
    restrictAudience(game, restrictions);
    PlatformList allowedPlatforms = restrictPlatforms(game, restrictions, services);
    restrictSize(game, restrictions);
    return allowedPlatforms;
}

void chooseFeatures(Game& game, const ResearchItems& features) {
    game.features = features;
    // Features without a level are left out before the mean is taken: levels 2 and 4 with one
    // unrated feature give 3.
    const ResearchItems rated =
        BWKExtensions::filter(features, [](const ResearchItemPtr& feature) { return feature->techLevel.has_value(); });
    game.flags.techLevel =
        BWKExtensions::average(rated, [](const ResearchItemPtr& feature) { return *feature->techLevel; });
}

void noteNovelties(Game& game, const Company& company) {
    // The game must not be in either list yet, or it would match itself and nothing about it would
    // be new.
    const GameList earlier = BWKExtensions::concat(company.gameLog, company.trashedGames);
    const auto isFirstWhere = [&](auto matches) {
        return std::ranges::none_of(earlier, [&](const GamePtr& other) { return matches(*other); });
    };

    if (game.engine)
        game.flags.isNewBetterEngine = isFirstWhere(
            [&](const Game& other) { return other.engine && other.engine->techLevel >= game.engine->techLevel; });
    // A licensed show is a new record in every game.
    const auto sharesTopic = [&](const Game& other) { return other.topic && other.topic->id == game.topic->id; };
    // The genres are compared in their places, so swapping first and second makes a new
    // combination. A new topic also makes one.
    if (isFirstWhere([&](const Game& other) {
            return other.genre == game.genre && other.secondGenre == game.secondGenre && sharesTopic(other);
        })) {
        game.researchFactor = Research::FACTOR_FOR_NEW_COMBINATIONS;
        game.flags.isNewCombination = true;
    }
    game.flags.isNewTopic = isFirstWhere(sharesTopic);
    if (const GamePtr predecessor = company.getGameById(game.sequelTo))
        compareEngines(game, *predecessor);
}

} // namespace bwk::ConceptRules
