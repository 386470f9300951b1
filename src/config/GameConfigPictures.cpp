/*
 * Turns ids, enum values and paths from the game's data into names of pictures. Most lookups build
 * a candidate name from a fixed prefix and a normalised id, then pass it to GetIconByName, which
 * answers only names held in pictureNames. That set must therefore be filled before the first
 * lookup, or the candidates come back empty. Lookups differ in how they report a missing picture:
 * some log a warning or an error, others stay silent and leave the empty name to the caller.
 */
#include "catalogue/research/ResearchCategory.h"
#include "config/GameConfig.h"
#include "engine/system/Unicode.h"
#include "events/NotificationKinds.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

#include <array>
#include <utility>

namespace bwk {
namespace {

using StringExtensions::Replace;

constexpr Logger logger{"bwk::GameConfig"};

// Indexed by the value of ResearchCategory, so the order must match the enum. The lookup uses at,
// which throws std::out_of_range for a value beyond the twelve names.
constexpr std::array RESEARCH_CATEGORY_NAMES{"ai",       "cash",    "dialogues", "engine",
                                             "gameplay", "general", "graphic",   "leveldesign",
                                             "research", "sound",   "story",     "worlddesign"};

// Indexed by the value of TrainingCategory under the same rule, with five names.
constexpr std::array TRAINING_CATEGORY_NAMES{"management", "specialists", "teachandlearn", "practice", "bookstudies"};

// Indexed by the value of NotificationIconType: 4 gives "Info", which becomes
// "icon_notification_info". Inserting a name in the middle shifts the icons of all the types after
// it.
constexpr std::array NOTIFICATION_ICON_NAMES{"LocalNewsAndMedia",
                                             "IllegalActivities",
                                             "GameConvention",
                                             "MoneyRelated",
                                             "Info",
                                             "ThankYou",
                                             "Training",
                                             "EntertainmentNews",
                                             "IndustryNews",
                                             "NewOffice",
                                             "Tutorial",
                                             "GamersEnquiry",
                                             "GameReview",
                                             "TopicResearch",
                                             "PlatformRelease",
                                             "Bankruptcy",
                                             "GameReport",
                                             "Research",
                                             "Award",
                                             "Unlock",
                                             "GenericContracts",
                                             "PublisherContracts",
                                             "MoneyRelatedPenalty",
                                             "SoftwarePirate",
                                             "Slider",
                                             "Challenges",
                                             "Streamers",
                                             "StreamStarting"};

using Renaming = std::pair<std::string_view, std::string_view>;

/// The platforms whose pictures keep a gap in their names.
constexpr Renaming PLATFORM_SPELLINGS[] = {{"venagear", "vena_gear"},
                                           {"venaoasis", "vena_oasis"},
                                           {"supertes", "super_tes"},
                                           {"mboxone", "mbox_one"},
                                           {"mboxnext", "mbox_next"}};

constexpr Renaming TRAINING_ICONS[] = {
    {"t", "icon_technology"}, {"d", "icon_design"}, {"s", "icon_speed"}, {"r", "icon_research"}};

/// Empty for a number that is no icon type, which a save may hold.
std::string_view nameOf(NotificationIconType iconType) {
    // This type has no entry in the table, so it is answered before the index is tried.
    if (iconType == NotificationIconType::MovieLicenseReward)
        return "MovieLicenseReward";
    // A negative number turns into a huge unsigned one here, so the single upper bound check below
    // rejects it too.
    const auto index = static_cast<std::size_t>(iconType);
    return index < NOTIFICATION_ICON_NAMES.size() ? NOTIFICATION_ICON_NAMES[index] : "";
}

} // namespace

// The set compares with std::less<>, so the view is looked up without building a temporary string.
std::string GameConfig::GetIconByName(std::string_view name) const {
    return pictureNames.contains(name) ? std::string(name) : std::string();
}

std::string GameConfig::GetSpriteByName(std::string_view name) const {
    if (!pictureNames.contains(name))
        logger.WarnDefault(fmt::format("Failed to find sprite with name {} in database", name));
    return GetIconByName(name);
}

// "Action" gives "icon_genre_action".
std::string GameConfig::GetGenreIcon(std::string_view genreId) const {
    return GetSpriteByName("icon_genre_" + Unicode::toLower(genreId));
}

// Passes on the name from the genre's data without checking it against pictureNames, so a name
// that is not empty may still have no picture. An unknown genre gives the empty name.
std::string GameConfig::GetGenreSprite(EGenre genre) const {
    const GenreData* data = GetGenreConfig(genre);
    return data ? data->iconImage : std::string();
}

// The id is compared before it is lowered, so only the exact spelling "Rythm" is corrected; it
// ends as "icon_topic_rhythm".
std::string GameConfig::GetTopicIconSprite(std::string_view topicId) const {
    // Saves hold this topic under a misspelt id.
    return GetSpriteByName("icon_topic_" + Unicode::toLower(topicId == "Rythm" ? "Rhythm" : topicId));
}

// Example: "images/Super TES.png" is cut to "Super TES.png", stripped to "SuperTES", lowered to
// "supertes", respelt "super_tes" and looked up as "icon_platform_super_tes". A miss is not
// logged.
std::string GameConfig::GetPlatformIcon(std::string_view imagePath) const {
    // Without a slash, rfind gives npos, and adding 1 wraps to 0, so the whole text is kept.
    std::string name(imagePath.substr(imagePath.rfind('/') + 1));
    for (const std::string_view dropped : {".png", " ", "-"})
        name = Replace(name, dropped, "");
    // Has to come before the respelling, whose table is in lower case.
    name = Unicode::toLower(name);
    for (const auto& [plain, spelt] : PLATFORM_SPELLINGS)
        name = Replace(name, plain, spelt);
    return GetIconByName("icon_platform_" + name);
}

// Checks the set itself so that a miss is logged as a balancing error and not as the general
// warning of GetSpriteByName.
std::string GameConfig::GetAchievementIcon(std::string_view achievementId) const {
    const std::string name = "achievement_" + Unicode::toLower(achievementId);
    if (!pictureNames.contains(name))
        logger.ErrorBalancing("Failed to find achievement sprite with name " + name);
    return GetIconByName(name);
}

// Strips the fixed folder and the extension but keeps upper and lower case, so the picture must be
// registered with the same capitals.
std::string GameConfig::GetProjectIcon(std::string_view iconUri) const {
    return GetIconByName(Replace(Replace(iconUri, "./images/projectIcons/superb/", ""), ".png", ""));
}

// The letter must match exactly, in lower case. An unknown letter logs an error; a known one whose
// picture is missing gets the warning from GetSpriteByName.
std::string GameConfig::GetTrainingIcon(std::string_view prefix) const {
    for (const auto& [skill, icon] : TRAINING_ICONS) {
        if (skill == prefix)
            return GetSpriteByName(icon);
    }
    logger.ErrorDefault(fmt::format("Failed to find training icon for '{}'", prefix));
    return {};
}

std::string GameConfig::GetFace(const Character& character) const {
    return GetFace(character.getOrientation(), character.flags.head, character.flags.body);
}

// Joins two names with a plus sign, clothes first: body 3 and head 12 facing NW give
// "portrait_body3+nw_head12". Without the clothes the head stands alone, and without the head the
// result is empty. Only the parts are checked against pictureNames, as the joined text is no
// picture name itself.
std::string GameConfig::GetFace(CharacterOrientation orientation, int headId, int bodyId) const {
    const std::string head = GetFace(orientation, headId);
    const std::string clothes = GetIconByName(fmt::format("portrait_body{}", bodyId));
    return head.empty() || clothes.empty() ? head : clothes + '+' + head;
}

// Every orientation other than NW uses the "se" heads.
std::string GameConfig::GetFace(CharacterOrientation orientation, int headId) const {
    return GetIconByName(fmt::format("{}_head{}", orientation == CharacterOrientation::NW ? "nw" : "se", headId));
}

std::string GameConfig::GetSVGForResearchCategory(ResearchCategory category) const {
    return GetIconByName(
        fmt::format("icon_category_{}", RESEARCH_CATEGORY_NAMES.at(static_cast<std::size_t>(category))));
}

std::string GameConfig::GetSVGForTrainingCategory(TrainingCategory category) const {
    return GetIconByName(
        fmt::format("icon_training_{}", TRAINING_CATEGORY_NAMES.at(static_cast<std::size_t>(category))));
}

// Fails in two separate ways, each logged: the number has no type name, or the name has no
// registered picture. Both give the empty name.
std::string GameConfig::GetSpriteForNotificationItem(NotificationIconType iconType) const {
    const std::string_view typeName = nameOf(iconType);
    if (typeName.empty()) {
        logger.ErrorDefault(fmt::format("IconType {} not found in iconGraphics.", static_cast<int>(iconType)));
        return {};
    }
    std::string picture = GetIconByName("icon_notification_" + Unicode::toLower(typeName));
    if (picture.empty())
        logger.ErrorDefault(fmt::format("iconPair.sprite == null. iconType: {}", typeName));
    return picture;
}

} // namespace bwk
