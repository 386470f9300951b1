/*
 * Keeps two maps, name by code and code by name, filled together from the asset when the object is
 * built and later by `AddCountry`. Adding normalises names and codes, whereas the lookups compare
 * the key exactly as given. A caller must therefore pass "de" in lower case, as "DE" finds
 * nothing.
 */
#include "foundation/localization/CountryHelper.h"

#include "engine/system/Assets.h"
#include "engine/system/Unicode.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"

#include <nlohmann/json.hpp>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::CountryHelper"};

// "UNITED STATES" becomes "United States", and "Bosnia and Herzegovina" becomes "Bosnia And
// Herzegovina". Empty pieces between double spaces fail the length test too.
std::string normalizedName(std::string_view name) {
    std::vector<std::string> words;
    for (const std::string& word : StringExtensions::Split(name, " "))
        if (Unicode::length(word) > 1)
            words.push_back(BWKExtensions::UppercaseFirst(Unicode::toLower(word)));
    return CommonExtensions::ToString(words, " ");
}

std::optional<std::string> findOrWarn(const std::map<std::string, std::string>& table, const std::string& key,
                                      const char* warning) {
    if (const auto entry = table.find(key); entry != table.end())
        return entry->second;
    logger.WarnServices(warning + key);
    return std::nullopt;
}

} // namespace

CountryHelper::CountryHelper() {
    const auto countries = nlohmann::json::parse(Assets::read("data/countries.json"));
    for (const auto& [code, name] : countries.items())
        AddCountry(name.get<std::string>(), code);
}

void CountryHelper::AddCountry(std::string_view name, std::string_view code) {
    const std::string storedName = normalizedName(name);
    const std::string storedCode = Unicode::toLower(code);
    // A code added again gets the new name here, while its earlier name still leads to it in the
    // other map.
    namesByCode[storedCode] = storedName;
    codesByName[storedName] = storedCode;
}

std::optional<std::string> CountryHelper::GetCountryNameByIso2Code(const std::string& code) const {
    return findOrWarn(namesByCode, code, "There is no country known by iso code: ");
}

std::optional<std::string> CountryHelper::GetIso2CodeByCountryName(const std::string& name) const {
    return findOrWarn(codesByName, name, "There is no iso code known for country: ");
}

std::optional<std::string> CountryHelper::GetIsoCodeFromLocale(std::string_view locale) {
    constexpr std::size_t REGION_START = 3;
    constexpr std::size_t REGION_LENGTH = 2;
    // The region is taken by position: "de-AT" has five characters, just enough for the two from
    // index 3, and a bare "de" has no region.
    if (locale.size() < REGION_START + REGION_LENGTH)
        return std::nullopt;
    return Unicode::toLower(locale.substr(REGION_START, REGION_LENGTH));
}

} // namespace bwk
