/*
 * Serves terms and the current language from one shared state that is built at the first call
 * needing it. Every reader goes through `state()`, which calls `InitializeIfNeeded`, so callers
 * need no set-up step. A language's files are read when its terms are first asked for, and the
 * terms stay in memory until `Reset`. A change of language sets the current code and then refills
 * `TranslationLookup`, which reads back through `CurrentTerms`; that order matters in both places
 * where it happens.
 */
#include "foundation/localization/LocalizationManager.h"

#include "engine/system/Culture.h"
#include "engine/system/Preferences.h"
#include "foundation/Logger.h"
#include "foundation/localization/TranslationLookup.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>

namespace bwk::LocalizationManager {
namespace {

constexpr Logger logger{"bwk::LocalizationManager"};
const std::string ENGLISH_CODE = "en";
constexpr auto REMEMBERED_CODE_KEY = "localizationLanguage";

struct State {
    std::map<std::string, std::string> namesByCode = TranslationFiles::readLanguageNames();
    std::map<std::string, std::vector<Term>> termsByCode;
    std::string currentCode = ENGLISH_CODE;
};

// An empty optional means that nothing is loaded, which is how `InitializeIfNeeded` and `Reset`
// tell each other the state.
std::optional<State>& storedState() {
    static std::optional<State> stored;
    return stored;
}

State& state() {
    InitializeIfNeeded();
    return storedState().value();
}

void warnOfMissingFiles(const std::string& code, const std::vector<std::string>& categories) {
    if (categories.empty()) {
        logger.WarnServices(fmt::format("The language '{}' has no translation files.", code));
        return;
    }
    // English sets the measure: a category that English lacks is not reported when another
    // language has it.
    for (const std::string& category : TranslationFiles::listCategories(ENGLISH_CODE))
        if (std::ranges::find(categories, category) == categories.end())
            logger.WarnServices(fmt::format("The language '{}' has no file for the category '{}'.", code, category));
}

std::vector<Term> readLanguage(const std::string& code) {
    const auto categories = TranslationFiles::listCategories(code);
    warnOfMissingFiles(code, categories);
    std::vector<Term> terms;
    for (const std::string& category : categories)
        std::ranges::move(TranslationFiles::readCategory(code, category), std::back_inserter(terms));
    return terms;
}

// The reference outlives later loads, since a `std::map` does not move its entries, but `Reset`
// ends it. A language without files is stored as an empty list, so its warnings come once per load
// and not at each call.
const std::vector<Term>& termsOf(const std::string& code) {
    auto& loaded = state().termsByCode;
    if (!loaded.contains(code))
        loaded[code] = readLanguage(code);
    return loaded[code];
}

// The name must match exactly, case included. If two codes share a name, the first in the order of
// the codes wins.
std::optional<std::string> codeOf(std::string_view language) {
    for (const auto& [code, name] : state().namesByCode)
        if (name == language)
            return code;
    return std::nullopt;
}

bool isTranslated(const std::string& code) {
    return state().namesByCode.contains(code) && !TranslationFiles::listCategories(code).empty();
}

void switchTo(const std::string& code) {
    // The code has to change first, because `InitHashedCache` fills the table from whatever
    // language is current.
    state().currentCode = code;
    TranslationLookup::InitHashedCache();
}

} // namespace

void InitializeIfNeeded() {
    if (storedState())
        return;
    // The state must exist before the table is filled: `InitHashedCache` calls `CurrentTerms`,
    // which comes back here and has to find it, or the two would call each other without end.
    storedState().emplace();
    TranslationLookup::InitHashedCache();
}

void SelectStartupLanguage() {
    const Culture& device = Culture::current();
    // The order is the preference: the remembered code, then the device's full culture name, then
    // its bare language. The first with both a name and a category file wins.
    const std::vector<std::string> wishes{Preferences::getString(REMEMBERED_CODE_KEY), device.name, device.language()};
    const auto granted = std::ranges::find_if(wishes, isTranslated);
    switchTo(granted == wishes.end() ? ENGLISH_CODE : *granted);
}

// References from `CurrentTerms` end here. The next read starts again in English, not in the
// remembered language, until `SelectStartupLanguage` runs.
void Reset() {
    storedState().reset();
    TranslationLookup::Clear();
}

std::string CurrentLanguage() {
    return GetLanguageFromCode(state().currentCode);
}

std::string CurrentLanguageCode() {
    return state().currentCode;
}

std::string GetLanguageFromCode(std::string_view code) {
    const auto& names = state().namesByCode;
    const auto entry = names.find(std::string(code));
    return entry == names.end() ? std::string() : entry->second;
}

void SetLanguage(std::string_view language) {
    const auto code = codeOf(language);
    if (!code) {
        logger.WarnServices(fmt::format("There is no language named '{}'.", language));
        return;
    }
    switchTo(*code);
    if (Preferences::getString(REMEMBERED_CODE_KEY) != *code)
        Preferences::setString(REMEMBERED_CODE_KEY, *code);
}

const std::vector<Term>& CurrentTerms() {
    return termsOf(state().currentCode);
}

std::vector<std::string> GetTermsList(std::string_view category) {
    // The slash keeps the match to whole categories: "ui" becomes "ui/", which fits "ui/btn_ok"
    // but not "uiextra/title".
    const std::string prefix = fmt::format("{}/", category);
    std::vector<std::string> keys;
    for (const Term& term : termsOf(ENGLISH_CODE))
        if (term.key.starts_with(prefix))
            keys.push_back(term.key);
    return keys;
}

std::string GetTermTranslation(std::string_view key, std::string_view language) {
    // This may load a further language, but leaves the current one and the lookup table as they
    // are. The search walks the whole list, so it costs more than a lookup by hash.
    if (const auto code = codeOf(language))
        for (const Term& term : termsOf(*code))
            if (term.key == key)
                return term.text;
    return {};
}

} // namespace bwk::LocalizationManager
