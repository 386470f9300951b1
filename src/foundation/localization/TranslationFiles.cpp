/*
 * Turns JSON assets into lists of terms and derives the categories from the names of the files.
 * All reading runs through `readTexts`, which turns an exception into a log entry and an empty
 * list, so callers see a broken file as one without texts. Keys inside a file are short;
 * `readCategory` puts the category in front of them.
 */
#include "foundation/localization/TranslationFiles.h"

#include "engine/system/Assets.h"
#include "foundation/Logger.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace bwk::TranslationFiles {
namespace {

using Json = nlohmann::json;

constexpr Logger logger{"bwk::TranslationFiles"};
constexpr std::string_view EXTENSION = ".json";

/// The members of a flat object of texts, in order. `ordered_json` would take quadratic time over a long file.
std::vector<Term> parseTexts(const std::string& text) {
    // `Json` sorts the members of an object by name, so the callback notes the names as the parser
    // meets them, and the texts are fetched in that order afterwards.
    std::vector<std::string> names;
    const Json texts = Json::parse(text, [&](int depth, Json::parse_event_t event, const Json& parsed) {
        // Depth 1 means the keys of the outermost object. In {"a": {"b": "x"}} only "a" is noted,
        // and reading it as a text then throws.
        if (depth == 1 && event == Json::parse_event_t::key)
            names.push_back(parsed.get<std::string>());
        return true;
    });
    // Without this check an array would pass as a file with no texts, since it yields no names at
    // depth 1.
    if (!texts.is_object())
        throw std::runtime_error("It is not a JSON object.");

    std::vector<Term> terms;
    // One value that is not a text throws and so costs the whole file, not just its own entry.
    for (const std::string& name : names)
        terms.push_back({name, texts.at(name).get<std::string>()});
    return terms;
}

std::vector<Term> readTexts(const std::string& asset) {
    try {
        return parseTexts(Assets::read(asset));
    } catch (const std::exception& failure) {
        logger.ErrorServices(fmt::format("Unable to read the texts of '{}': {}", asset, failure.what()));
        return {};
    }
}

std::string folderOf(std::string_view isoCode) {
    return fmt::format("text/{}", isoCode);
}

} // namespace

std::map<std::string, std::string> readLanguageNames() {
    std::map<std::string, std::string> names;
    for (const auto& [code, name] : readTexts("data/languageNames.json"))
        names[code] = name;
    return names;
}

std::vector<std::string> listCategories(std::string_view isoCode) {
    const std::string folder = folderOf(isoCode);
    std::vector<std::string> categories;
    for (const std::string& asset : Assets::list(folder))
        if (asset.ends_with(EXTENSION))
            categories.push_back(asset.substr(0, asset.size() - EXTENSION.size()).substr(folder.size() + 1));
    return categories;
}

std::vector<Term> readCategory(std::string_view isoCode, std::string_view category) {
    std::vector<Term> terms = readTexts(fmt::format("{}/{}{}", folderOf(isoCode), category, EXTENSION));
    for (Term& term : terms)
        term.key = fmt::format("{}/{}", category, term.key);
    return terms;
}

} // namespace bwk::TranslationFiles
