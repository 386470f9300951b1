/*
 * Picks a culture's row of twelve texts from a JSON asset, which is read and parsed anew on each
 * call.
 */
#include "foundation/localization/DateTimeFormatStrings.h"

#include "engine/system/Assets.h"
#include "foundation/helpers/Lists.h"

#include <nlohmann/json.hpp>

#include <array>

namespace bwk::DateTimeExtensions {
namespace {

constexpr std::array<std::string_view, 5> TRADITIONAL_CHINESE{"zh-Hant", "zh-CHT", "zh-TW", "zh-HK", "zh-MO"};

// "zh-TW" gives "zh-Hant", "zh-CN" gives "zh" and "de-AT" gives "de"; a plain "de" is kept whole.
std::string rowName(std::string_view culture) {
    if (BWKExtensions::contains(TRADITIONAL_CHINESE, culture) || culture.starts_with("zh-Hant-"))
        return "zh-Hant";
    return std::string(culture.substr(0, culture.find('-')));
}

} // namespace

DateTimeFormatStrings GetFormatString(std::string_view culture) {
    const auto rows = nlohmann::json::parse(Assets::read("data/timeAgoFormats.json"));
    // `at("en")` is evaluated even when the culture has a row, so the English row must exist. The
    // texts fill the struct in its order of declaration.
    const auto formats = rows.value(rowName(culture), rows.at("en")).get<std::array<std::string, 12>>();
    return std::apply([](const auto&... format) { return DateTimeFormatStrings{format...}; }, formats);
}

} // namespace bwk::DateTimeExtensions
