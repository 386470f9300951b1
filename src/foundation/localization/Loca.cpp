/*
 * Loads one language's table of texts and answers lookups by code from it. A switch sets the
 * language first, since the file name is derived from it, and then takes either the in-memory
 * texts or the file. A failed read yields an empty table, which the switch takes as the sign to
 * keep the old texts. Codes that a lookup misses gather in a second table, which a switch does not
 * clear.
 */
#include "foundation/localization/Loca.h"

#include "engine/system/Assets.h"
#include "engine/system/Unicode.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Lists.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Loca"};

// A missing file is a warning and an empty one an error. An exception from reading or parsing is
// caught and logged here, so the caller gets an empty table instead.
LocaData readLabelFile(const std::string& name, const std::function<LocaData(std::string_view)>& parse) {
    try {
        const auto text = Assets::tryRead(fmt::format("text/{}.json", name));
        if (!text)
            logger.WarnDefault(fmt::format("Translations file '{}' couldn't be read.", name));
        else if (text->empty())
            logger.ErrorDefault(fmt::format("Couldn't read translations from '{}'.", name));
        else
            return parse(*text);
    } catch (const std::exception& failure) {
        logger.ErrorServices(fmt::format("Unable to parse localizations. {}", failure.what()));
    }
    return {};
}

} // namespace

void Loca::SwitchLanguageAndReloadFromDisk(ExtendedSystemLanguage language) {
    CurrentLanguage = language;
    // Set whatever the outcome: after a failed load `CurrentLanguage` is the new language while
    // the texts are still the old ones.
    isInitialLoadFinished = true;
    if (LocaData table = readTranslations(); table.ElementCount() > 0)
        translations = std::move(table);
    else
        logger.WarnDefault(
            "Not assigning translations from disk to Loca because the translations file was empty or did not exist.");
}

void Loca::SwitchLanguageAndReloadFromDisk(const std::string& languageName) {
    // Compares with the enumerator names, so "german" is not found, and the return below leaves
    // language and texts as they were.
    const auto language = std::ranges::find(SupportedLanguages, languageName, LanguageHelper::GetName);
    if (language == SupportedLanguages.end()) {
        logger.WarnDefault(fmt::format("Failed to switch to language '{}' as it's not in the list of supported "
                                       "languages. Make sure there are no typos (case must be correct).",
                                       languageName));
        return;
    }
    SwitchLanguageAndReloadFromDisk(*language);
    logger.WarnDefault(fmt::format("SwitchLanguageAndReloadFromDisk(language: {}). This call may potentially remove "
                                   "all localizations retrieved via loca update manager.",
                                   languageName));
}

std::string Loca::GUILanguage() const {
    const bool isSupported = BWKExtensions::contains(SupportedLanguages, CurrentLanguage);
    return Unicode::toLower(LanguageHelper::GetName(isSupported ? CurrentLanguage : ExtendedSystemLanguage::English));
}

std::string Loca::LocaFileBaseName() const {
    return "languages/translations_" + GUILanguage();
}

std::string Loca::Get(const std::string& code) {
    return GetWithDesignerTextAndComment(code, std::nullopt);
}

std::string Loca::Get(const std::string& code, const std::vector<std::string>& replacements) {
    // "%0 of %1" with "3" and "5" becomes "3 of 5". For a missing code, the placeholders in the
    // code itself are filled.
    std::string text = Get(code);
    for (std::size_t i = 0; i < replacements.size(); ++i)
        text = StringExtensions::Replace(text, fmt::format("%{}", i), replacements[i]);
    return text;
}

std::string Loca::GetWithDesignerTextAndComment(const std::string& code, const std::optional<std::string>& designerText,
                                                const std::optional<std::string>& comment) {
    if (const auto text = translations.TryGetValue(code))
        return *text;
    // The first request for a missing code fixes its note; a designer text or comment that comes
    // later is dropped.
    if (!missingTranslations.ContainsKey(code))
        missingTranslations.SetOrReplace(code, {designerText.value_or(code), comment});
    return code;
}

LocaData Loca::readTranslations() const {
    logger.InfoDefault("Loca.ReadTranslations()");
    // In-memory texts are used whichever language is chosen.
    if (TanslationsInMemory.empty())
        return readLabelFile(LocaFileBaseName(), JsonSerializer);
    LocaData table;
    table.Add(TanslationsInMemory, true);
    return table;
}

} // namespace bwk
