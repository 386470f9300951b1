#include "shell/resources/ResourceKeys.h"

#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "shell/resources/OfficePlan.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk::ResourceKeys {
namespace {

constexpr Logger logger{"bwk::ResourceKeys"};

struct PreviewLayer {
    std::string_view fieldName;
    std::string_view fileName;
    std::vector<int> numbers;
};

const std::vector<PreviewLayer>& previewLayers() {
    static const std::vector<PreviewLayer> table{
        {"PreviewHands", "hands", {1, 4, 5, 9, 10, 12}},
        {"PreviewBody", "body", {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}},
        {"PreviewHead", "head", {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}},
    };
    return table;
}

} // namespace

std::string FindResourceKeyForFieldName(std::string_view fieldName) {
    for (const PreviewLayer& layer : previewLayers()) {
        for (const int number : layer.numbers) {
            if (fieldName == fmt::format("{}{}", layer.fieldName, number))
                return fmt::format("./images/player/{}{}.png", layer.fileName, number);
        }
    }
    logger.ErrorDefault(fmt::format("Failed to find resource for fieldName {}", fieldName));
    return {};
}

std::vector<std::string> getLevelResources(const std::vector<int>& levels) {
    if (levels.empty())
        logger.ErrorDefault("arguments.Count == 0. You should not invoke this method without any arguments as this "
                            "doesn't make sense.");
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
