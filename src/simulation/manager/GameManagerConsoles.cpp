/*
 * Turns a finished console project into a platform of the company's own and puts it on the market.
 * finishCustomConsole copies the project's data, rates the console against the best technology in
 * the company's platform lists and sizes its sales on the catalogue's machines. Its genre and
 * audience weightings come from the games the company has logged. The steps build on one another:
 * technology, features and quality feed the success factor, which in turn scales the market plan.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "market/news/Media.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

/// The balance classes of all console parts other than graphics, added up.
constexpr double FULL_FEATURE_VALUE = 22;
/// A console's plan is sized on the market this many weeks from its launch.
constexpr double MARKET_FORECAST_WEEKS = 144;
constexpr double CONSOLE_TUTORIAL_DELAY = 1.4;

// Covers licensed and available platforms alike, and gives 0 when there are none.
int bestTechLevelOnMarket(const Company& company) {
    int best = 0;
    for (const PlatformPtr& platform : BWKExtensions::concat(company.availablePlatforms, company.licencedPlatforms)) {
        if (platform)
            best = std::max(best, platform->techLevel);
    }
    return best;
}

// Graphics, unknown ids and features without a value add nothing. Values of 5 and 6 make 11 of 22,
// a factor of 0.5.
double featureFactorOf(const ResearchItem& project, const Research& research) {
    const auto valueOf = [&](const std::string& id) {
        const ResearchItemPtr feature = research.findById(id);
        return feature && feature->category != WorkItems::GRAPHIC ? feature->v.value_or(0) : 0;
    };
    return BWKExtensions::sum(project.features, valueOf) / FULL_FEATURE_VALUE;
}

/// How the console fares against the best of its rivals, 1 being on a par.
double successFactorOf(const PlatformType& console, int rivalTechLevel) {
    // Level 5 against a rival's 3 gives 1.5. A qF of 0.7 adds 0.1, and a feature factor of 0.5
    // leads to 1.6 * 0.7 + 0.15 = 1.27, which is then damped to 1.081.
    const double technology = 1.1 + (console.techLevel - rivalTechLevel) / 5.0;
    const double buildQuality = MathHelpers::Clamp((console.qF * 10 - console.techLevel) / 20, -0.2, 0.2);
    const double success = (technology + buildQuality) * 0.7 + console.featureFactor * 0.3;
    // Outdoing the rivals brings ever less.
    return success > 1 ? (success - 1) * 0.3 + 1 : success;
}

/// Sizes the console's market on the most successful machines that it can match.
void planMarket(PlatformType& console, const Platforms& platforms, const Company& company) {
    // The two maxima are sought separately and may come from different rivals. If no machine is at
    // or below the console's level, both stay 0 and so does the plan.
    double largestLaunch = 0;
    double largestMarket = 0;
    for (const PlatformPtr& rival : platforms.allPlatforms()) {
        if (rival->techLevel > console.techLevel)
            continue;
        largestLaunch = std::max(largestLaunch, rival->startAmount);
        largestMarket =
            std::max(largestMarket,
                     platforms.getMarketSizeForWeek(*rival, company.currentWeek + MARKET_FORECAST_WEEKS, company));
    }
    console.startAmount = largestLaunch * console.successFactor;
    console.unitsSold = largestMarket / Platforms::MARKET_UNIT * console.successFactor;
}

template <std::size_t Count>
std::vector<double> toList(const std::array<double, Count>& values) {
    return {values.begin(), values.end()};
}

} // namespace

void GameManager::finishCustomConsole(const ResearchItem& project) {
    if (!company)
        return;
    // The project's number is part of the key, as in "console3Used", so each console has a flag of
    // its own.
    company->flags.boolFlags["console" + std::to_string(project.consoleId) + "Used"] = true;

    // Read before the new console joins the licensed platforms, or it would be measured against
    // itself. Earlier consoles of the company still count as rivals.
    const int rivalTechLevel = bestTechLevelOnMarket(*company);
    const auto console = std::make_shared<PlatformType>();
    console->id = Company::getGUID();
    console->isCustom = true;
    console->iconUri = project.iconUri;
    console->name = project.name;
    console->company = company->name;
    // Platform dates are those of a 30-year game, and are stretched again when they are read.
    console->published = Company::getDate(company->currentWeek / flags.gameLengthModifier);
    console->genreWeightings = GenreWeightings(toList(getCalculatedPlatformGenreWeightings()));
    console->audienceWeightings = AudienceWeightings(toList(getCalculatedPlatformAudienceWeightings()));
    console->featureFactor = featureFactorOf(project, services.research);
    console->qF = project.qF;
    console->version = project.version;
    // Without a technology level there is nothing to compare, so the success factor and the market
    // plan keep their defaults. Inside, the order matters: successFactorOf reads techLevel, and
    // planMarket reads techLevel and successFactor.
    if (project.techLevel) {
        console->techLevel = *project.techLevel;
        console->isGoodTech = console->techLevel >= rivalTechLevel;
        console->successFactor = successFactorOf(*console, rivalTechLevel);
        planMarket(*console, services.platforms, *company);
    }

    // Ends the sale of the company's earlier consoles. This has to happen before the new one is
    // added, or it would be cancelled as well.
    for (const PlatformPtr& platform : company->licencedPlatforms) {
        if (platform && platform->isCustom)
            platform->saleCancelled = true;
    }
    company->licencedPlatforms.push_back(console);
    services.media.createConsoleStartStory(*console);
    services.tutorial.consoleReleased(CONSOLE_TUTORIAL_DELAY);
}

// A genre's rank is the number of genres made less often, so ties share a weight. For totals of 4,
// 1, 0, 0, 2 and 0.5 the weights are 0.7, 0.8, 1, 1, 0.8 and 0.9. With an empty log each genre
// gets 1.
std::array<double, 6> GameManager::getCalculatedPlatformGenreWeightings() const {
    /// From the genre that the company has made least to the one it has made most.
    constexpr std::array WEIGHT_BY_RANK{1.0, 1.0, 0.9, 0.8, 0.8, 0.7};

    std::array<double, GameGenre::GENRE_COUNT> made{};
    const auto count = [&](const GameGenreType* genre, double amount) {
        if (genre)
            made[GameGenre::requireIndexOf(genre)] += amount;
    };
    for (const GamePtr& game : company->gameLog) {
        count(game->genre, 1);
        // A second genre counts half, and a missing one is skipped by the lambda.
        count(game->secondGenre, 0.5);
    }

    std::array<double, GameGenre::GENRE_COUNT> weights{};
    std::ranges::transform(made, weights.begin(), [&](double own) {
        return WEIGHT_BY_RANK[BWKExtensions::count(made, [&](double other) { return other < own; })];
    });
    return weights;
}

// The audience served most gets 1, the least 0.8 and one in between 0.9, so 5, 3 and 2 games give
// 1, 0.9 and 0.8.
std::array<double, 3> GameManager::getCalculatedPlatformAudienceWeightings() const {
    std::array<int, 3> made{};
    for (const GamePtr& game : company->gameLog) {
        const int index = audienceIndex(game->targetAudience);
        // A game whose audience isn't recognised counts as made for everyone.
        ++made[index < 0 ? static_cast<int>(TargetAudience::everyone) : index];
    }

    const auto range = std::ranges::minmax(made);
    std::array<double, 3> weights{};
    std::ranges::transform(made, weights.begin(), [&](int games) {
        // The maximum is tested first, so that equal counts, an empty log included, give 1 to all
        // three and not 0.8.
        if (games == range.max)
            return 1.0;
        return games == range.min ? 0.8 : 0.9;
    });
    return weights;
}

} // namespace bwk
