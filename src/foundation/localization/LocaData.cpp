/*
 * Holds label texts by code, reads them from JSON, merges tables and writes them out as CSV or
 * JSON. Reading throws on a missing text but tolerates a missing comment, and both writers leave
 * comments out.
 */
#include "foundation/localization/LocaData.h"

#include "foundation/StringExtensions.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace bwk {

using Json = nlohmann::json;

LocaData LocaData::FromJson(std::string_view json) {
    LocaData table;
    // `get` makes a copy that lives as long as the loop. The parsed document is a temporary that,
    // before C++23, is gone by the first pass, so a reference into it would dangle.
    for (const auto& [code, entry] : Json::parse(json).at("locaData").get<Json::object_t>()) {
        LocaElement& element = table.locaData[code];
        element.localizedText = entry.at("localizedText").get<std::string>();
        // A comment that is null or not a string is ignored, too.
        if (const Json comment = entry.value("comment", Json()); comment.is_string())
            element.comment = comment.get<std::string>();
    }
    return table;
}

std::optional<std::string> LocaData::TryGetValue(const std::string& code) const {
    const auto entry = locaData.find(code);
    // A text that is present but empty comes back as an empty string, not as `nullopt`.
    return entry == locaData.end() ? std::nullopt : std::optional(entry->second.localizedText);
}

void LocaData::SetOrReplace(const std::string& code, LocaElement element) {
    locaData[code] = std::move(element);
}

void LocaData::Add(const LocaData& other, bool replaceExisting) {
    for (const auto& [code, element] : other.locaData)
        if (replaceExisting || !ContainsKey(code))
            SetOrReplace(code, element);
}

// Replacing an element here also drops its comment.
void LocaData::Add(const std::map<std::string, std::string>& texts, bool replaceExisting) {
    for (const auto& [code, text] : texts)
        if (replaceExisting || !ContainsKey(code))
            SetOrReplace(code, {text, std::nullopt});
}

std::string LocaData::ToSimpleCSV() const {
    using StringExtensions::Replace;
    std::string csv;
    // A line break is written as a backslash and "n", so it cannot split an entry.
    for (const auto& [code, element] : locaData)
        csv += fmt::format("{};{}\n", code, Replace(Replace(element.localizedText, "\n", "\\n"), "\"", "\\\""));
    return csv;
}

std::string LocaData::ToSimpleJson() const {
    std::vector<std::string> lines;
    // `dump` adds the quotes and escapes; the join puts commas only between lines, as JSON allows
    // no trailing one.
    for (const auto& [code, element] : locaData)
        lines.push_back(fmt::format("        {}: {}", Json(code).dump(), Json(element.localizedText).dump()));
    return fmt::format("{{\n    \"Translations\": {{\n{}\n     }}\n}}", fmt::join(lines, ",\n"));
}

} // namespace bwk
