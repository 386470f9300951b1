/*
 * Rates how well platforms suit a game's genres, audience and size. The factors for a single
 * platform come from its weightings, with 1 as neutral when it has none, and weighPlatforms merges
 * those of a list into one number. The functions for a single platform depend on their arguments
 * alone; those for lists also need MULTIPLATFORM_WEIGHTING from the game flags as the decay.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "foundation/helpers/Lists.h"
#include "simulation/GameFlags.h"
#include "simulation/RulesServices.h"

#include <stdexcept>

namespace bwk {
namespace {

/// A platform's taste in genres counts far less than a topic's. A weight between these steps counts as neutral.
constexpr std::pair<double, double> GENRE_FACTORS[]{{1, 1.1}, {0.9, 1.05}, {0.8, 1}, {0.7, 0.95}, {0.6, 0.9}};
constexpr double NEUTRAL_WEIGHT = 0.8;

/// The machines too weak for large and AAA games.
constexpr std::array<std::string_view, 5> HANDHELDS{"Gameling", "Vena Gear", "grPhone", "PPS", "GS"};

/// Each platform weighs `decay` times the one before it, and the last takes what is left of 1, even if that is
/// negative.
template <typename FactorOf>
double weighPlatforms(PlatformList platforms, double decay, FactorOf factorOf) {
    // Empty slots must go first, since the position decides the weight and the last entry takes
    // the remainder. The list is a copy, so the caller keeps its slots.
    std::erase(platforms, nullptr);
    double total = 0;
    double weight = 1;
    double weightGiven = 0;
    for (std::size_t index = 0; index < platforms.size(); ++index) {
        // With a decay of 0.6, three platforms weigh 0.6, 0.36 and 0.04. A single one weighs 1,
        // and an empty list totals 0.
        weight = index + 1 < platforms.size() ? weight * decay : 1 - weightGiven;
        weightGiven += weight;
        total += weight * factorOf(*platforms[index]);
    }
    return total;
}

} // namespace

double Platforms::getNormalizedGenreWeighting(double weighting) {
    for (const auto& [step, factor] : GENRE_FACTORS) {
        // The match is exact: 0.9 gives 1.05, but 0.85 falls through to 1.
        if (weighting == step)
            return factor;
    }
    return 1;
}

double Platforms::getNormGenreWeighting(const std::optional<GenreWeightings>& weightings, const GameGenreType* genre,
                                        const GameGenreType* secondGenre) {
    if (!weightings)
        return 1;
    return GameGenre::blend(genre, secondGenre,
                            [&](int index) { return getNormalizedGenreWeighting((*weightings)[index]); });
}

double Platforms::getGenreWeighting(const PlatformList& platforms, const GameGenreType* genre,
                                    const GameGenreType* secondGenre) const {
    return weighPlatforms(platforms, services.gameFlags.MULTIPLATFORM_WEIGHTING, [&](const PlatformType& platform) {
        return getNormGenreWeighting(platform.genreWeightings, genre, secondGenre);
    });
}

double Platforms::getNormalizedAudienceWeighting(double weighting) {
    // A weight of 0.8 becomes 1 and 1 becomes 1.2, while 0.7 gives 0.8 and 0.6 gives 0.65.
    if (weighting >= NEUTRAL_WEIGHT)
        return weighting + 0.2;
    return weighting + (weighting >= 0.7 ? 0.1 : 0.05);
}

double Platforms::getPlatformsAudienceWeighting(const std::optional<AudienceWeightings>& weightings,
                                                std::string_view audience, bool useRawData) {
    // Neutral is 0.8 on the raw scale and 1 on the normalized one, which is 0.8 + 0.2.
    if (!weightings || audience.empty())
        return useRawData ? NEUTRAL_WEIGHT : 1;
    const int index = audienceIndex(audience);
    if (index < 0)
        throw std::invalid_argument("unknown audience: " + std::string(audience));
    const double weighting = (*weightings)[index];
    return useRawData ? weighting : getNormalizedAudienceWeighting(weighting);
}

double Platforms::getAudienceWeighting(const PlatformList& platforms, std::string_view audience,
                                       bool useRawData) const {
    if (audience.empty())
        return 1;
    return weighPlatforms(platforms, services.gameFlags.MULTIPLATFORM_WEIGHTING, [&](const PlatformType& platform) {
        return getPlatformsAudienceWeighting(platform.audienceWeightings, audience, useRawData);
    });
}

bool Platforms::doesPlatformSupportGameSize(const PlatformType& platform, std::string_view gameSize) {
    // Any size other than small or medium is treated as a large one, even an unknown name.
    return gameSize == "small" || gameSize == "medium" || !BWKExtensions::contains(HANDHELDS, platform.id);
}

} // namespace bwk
