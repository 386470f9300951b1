/*
 * Turns office levels into resource keys, and keys into picture names. The level keys come from
 * the floor plans, whose asset is read anew on each call to getLevelResources, while pictureName
 * undoes the prefix and ending that were put on there.
 */
#include "shell/resources/ResourceKeys.h"

#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "shell/resources/OfficePlan.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk::ResourceKeys {
namespace {

constexpr Logger logger{"bwk::ResourceKeys"};

} // namespace

std::vector<std::string> getLevelResources(const std::vector<int>& levels) {
    if (levels.empty())
        logger.ErrorDefault("arguments.Count == 0. You should not invoke this method without any arguments as this "
                            "doesn't make sense.");
    // A bad id is only reported: {4, 7} logs an error and still yields the keys of level 4.
    if (std::ranges::any_of(levels, [](int level) { return level < FIRST_LEVEL || level > LAST_LEVEL; }))
        logger.ErrorDefault("Invalid id given in arguments. All arguments must be between (and including) 1 and 4");

    std::vector<std::string> keys;
    for (const LevelPlan& office : OfficePlan::Load().levels) {
        if (std::ranges::count(levels, office.level) == 0)
            continue;
        for (const std::string& picture : office.pictureNames())
            keys.push_back(fmt::format("./{}.png", picture));
    }
    return keys;
}

std::string pictureName(std::string_view key) {
    return StringExtensions::Replace(StringExtensions::Replace(key, "./", ""), ".png", "");
}

} // namespace bwk::ResourceKeys
