/*
 * Loads the game's general settings and answers questions about them, such as limits, ratings,
 * colours and the build's version. Initialize fills the settings, the genres and the icon names
 * from assets, and the queries read that state without changing it. Queries without a match fall
 * back on a default or a null pointer instead of throwing.
 */
#include "config/GameConfig.h"

#include "config/GlobalLocalizationsDefinition.h"
#include "engine/system/Assets.h"
#include "engine/system/Unicode.h"
#include "foundation/Logger.h"
#include "foundation/json/JsonAssets.h"

#include <fmt/format.h>

#include <algorithm>
#include <limits>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::GameConfig"};

/// "art/icons/topics/icon_topic_space.svg" is known as "icon_topic_space".
std::string bareName(std::string_view path) {
    // Without a slash, rfind gives npos and adding 1 wraps to 0, so nothing is cut. The folders go
    // first so that a dot in a folder's name is not mistaken for the start of the extension.
    path.remove_prefix(path.rfind('/') + 1);
    return std::string(path.substr(0, path.rfind('.')));
}

} // namespace

std::string HypeData::GetDefaultLocalizationKey() const {
    // The level's value serves as an unchecked index, so each level needs a name at its own
    // position.
    return KEY_PREDICATE + Unicode::toLower(jsonEnumNames(hypeLevel)[static_cast<std::size_t>(hypeLevel)]);
}

void GameConfig::Initialize() {
    Json::readAssetInto("data/" + ConfigFileName(), *this);
    Json::readAssetInto("data/genres.json", genresConfig);
    for (const std::string& path : Assets::list("art/icons"))
        addPicture(bareName(path));
}

int GameConfig::GetCharacterLimit(TextInputLimit kind) const {
    switch (kind) {
        case TextInputLimit::Default: return defaultCharacterLimit;
        case TextInputLimit::CompanyName: return companyNameCharacterLimit;
        case TextInputLimit::PlayerName: return playerNameCharacterLimit;
        case TextInputLimit::GameName: return gameNameCharacterLimit;
        case TextInputLimit::EngineName: return engineNameCharacterLimit;
        case TextInputLimit::ConsoleName: return consoleNameCharacterLimit;
        case TextInputLimit::None: break;
    }
    // Reached by None, which has no limit, and by a value that is not among the listed kinds.
    return std::numeric_limits<int>::max();
}

ERatingType GameConfig::GetRatingByScore(double score) const {
    // The higher rating is tried first, because a strong score also passes the start of the
    // average band. If Strong started at 8 and Average at 5, then 8 would be Strong, 7.9 Average
    // and 4.9 Weak. A band absent from the configuration is skipped.
    for (const ERatingType rating : {ERatingType::Strong, ERatingType::Average}) {
        const auto band = std::ranges::find(gameRatingConfig.ratings, rating, &GameRating::typeOfRating);
        if (band != gameRatingConfig.ratings.end() && score >= band->starting)
            return rating;
    }
    return ERatingType::Weak;
}

const HypeData* GameConfig::GetHypeConfig(EHypeLevel level) const {
    const auto found = std::ranges::find(hypesConfig.hypes, level, &HypeData::hypeLevel);
    // Points into the configuration's own list, so the pointer must not be kept across a change to
    // that list. Null means that the level has no entry; the first wins if there are several.
    return found == hypesConfig.hypes.end() ? nullptr : &*found;
}

const GenreData* GameConfig::GetGenreConfig(EGenre genre) const {
    const auto found = std::ranges::find(genresConfig.genres, genre, &GenreData::typeOfGenre);
    // The same terms as for hypes: null without an entry, and valid only while the list of genres
    // is unchanged.
    return found == genresConfig.genres.end() ? nullptr : &*found;
}

Color GameConfig::GetAudienceColor(std::string_view audience) const {
    if (audience == GlobalLocalizationsDefinition::AUD_YOUNG_STR)
        return audienceColorY;
    if (audience == GlobalLocalizationsDefinition::AUD_EVERYONE_STR)
        return audienceColorE;
    if (audience == GlobalLocalizationsDefinition::AUD_MATURE_STR)
        return audienceColorM;
    // An unknown audience is logged and gets a default colour, so the caller can carry on.
    logger.ErrorBalancing(fmt::format("Failed to find proper color for audience {}", audience));
    return {};
}

std::string GameConfig::GetBuildVersion() const {
    const BuildHelper::BuildInfo& build = buildHelperConfig.BuildInfo();
    // The default build information gives "0.1.0": version "0.1" followed by build 0.
    return fmt::format("{}.{}", build.appVersion, build.buildNumber);
}

} // namespace bwk
