/*
 * Answers questions about languages from two sources: a constant table of names, codes and
 * regions, and a pair of maps built from it on first use. Names and regions are read straight from
 * the table; codes go through the maps, which `AddMapping` can change while the program runs. The
 * lookups by language or code replace a miss with a fallback, but `FromLocale` reports `Unknown`,
 * so a caller can tell an unsupported locale from an English one.
 */
#include "foundation/localization/LanguageHelper.h"

#include "engine/system/Culture.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Lists.h"

#include <map>
#include <span>

namespace bwk::LanguageHelper {
namespace {

using enum ExtendedSystemLanguage;

// A blank code or region means that the language has none; `columnOf` and `Mappings` both skip
// blanks.
struct Row {
    ExtendedSystemLanguage language;
    std::string_view name;
    std::string_view isoCode;
    std::string_view isoWithLocale;
};

// Rows are found by their `language` field, not by index, which would fail for Georgian with its
// value of 100. `GetAllLanguages` returns them in this order, `Unknown` included.
constexpr Row LANGUAGES[]{
    {Afrikaans, "Afrikaans", "af", ""},
    {Arabic, "Arabic", "ar", "ar-KW"},
    {Basque, "Basque", "eu", ""},
    {Belarusian, "Belarusian", "by", ""},
    {Bulgarian, "Bulgarian", "bg", ""},
    {Catalan, "Catalan", "ca", ""},
    {Chinese, "Chinese", "zh", ""},
    {Czech, "Czech", "cs", ""},
    {Danish, "Danish", "da", ""},
    {Dutch, "Dutch", "nl", ""},
    {English, "English", "en", "en-US"},
    {Estonian, "Estonian", "et", ""},
    {Faroese, "Faroese", "fo", ""},
    {Finnish, "Finnish", "fi", ""},
    {French, "French", "fr", "fr-FR"},
    {German, "German", "de", "de-AT"},
    {Greek, "Greek", "el", ""},
    {Hebrew, "Hebrew", "he", ""},
    {Hungarian, "Hungarian", "hu", ""},
    {Icelandic, "Icelandic", "is", ""},
    {Indonesian, "Indonesian", "id", ""},
    {Italian, "Italian", "it", ""},
    {Japanese, "Japanese", "ja", ""},
    {Korean, "Korean", "ko", ""},
    {Latvian, "Latvian", "lv", ""},
    {Lithuanian, "Lithuanian", "li", ""},
    {Norwegian, "Norwegian", "no", ""},
    {Polish, "Polish", "pl", ""},
    {Portuguese, "Portuguese", "pt", ""},
    {Romanian, "Romanian", "ro", ""},
    {Russian, "Russian", "ru", ""},
    {SerboCroatian, "SerboCroatian", "hr", ""},
    {Slovak, "Slovak", "sk", ""},
    {Slovenian, "Slovenian", "sl", ""},
    {Spanish, "Spanish", "es", ""},
    {Swedish, "Swedish", "sv", ""},
    {Thai, "Thai", "th", ""},
    {Turkish, "Turkish", "tr", ""},
    {Ukrainian, "Ukrainian", "uk", ""},
    {Vietnamese, "Vietnamese", "vi", ""},
    {ChineseSimplified, "ChineseSimplified", "", ""},
    {ChineseTraditional, "ChineseTraditional", "", ""},
    {Unknown, "Unknown", "", ""},
    {Georgian, "Georgian", "ka", "ka-GE"},
};

/// A column of the language's row, or the fallback where that is blank.
std::string columnOf(ExtendedSystemLanguage language, std::string_view Row::* column, std::string_view fallback) {
    for (const Row& row : LANGUAGES)
        if (row.language == language && !(row.*column).empty())
            return std::string(row.*column);
    return std::string(fallback);
}

struct Mappings {
    // The order matters: "sh" goes in first so that the row's "hr" then overwrites it in `codes`.
    // `GetIsoCode` thus gives "hr", while both codes lead to SerboCroatian in `languages`.
    Mappings() {
        // Its older code still leads to it.
        add(SerboCroatian, "sh");
        // Without the test for blanks, an empty code would lead to a language instead of the
        // fallback.
        for (const Row& row : LANGUAGES)
            if (!row.isoCode.empty())
                add(row.language, std::string(row.isoCode));
    }

    // An earlier code of the language stays in `languages`, so it is still understood but no
    // longer given out.
    void add(ExtendedSystemLanguage language, const std::string& isoCode) {
        codes[language] = isoCode;
        languages[isoCode] = language;
    }

    std::map<ExtendedSystemLanguage, std::string> codes;
    // `std::less<>` allows a search by `string_view` without building a string.
    std::map<std::string, ExtendedSystemLanguage, std::less<>> languages;
};

Mappings& mappings() {
    static Mappings current;
    return current;
}

template <class Table, class Key>
typename Table::mapped_type valueOr(const Table& table, const Key& key, typename Table::mapped_type fallback) {
    const auto entry = table.find(key);
    return entry == table.end() ? fallback : entry->second;
}

} // namespace

void AddMapping(ExtendedSystemLanguage language, const std::string& isoCode) {
    mappings().add(language, isoCode);
}

std::string GetIsoCode(ExtendedSystemLanguage language) {
    // The fallback is read at each call, so a change to it takes effect at once. ChineseSimplified
    // has no code in the table and gives "en" by default.
    return valueOr(mappings().codes, language, FallbackIsoCode);
}

std::string GetIsoWithLocale(ExtendedSystemLanguage language) {
    return columnOf(language, &Row::isoWithLocale, FallbackIsoAndLocaleCode);
}

ExtendedSystemLanguage GetExtendedSystemLanguage(std::string_view isoCode) {
    return valueOr(mappings().languages, isoCode, FallbackExtendedSystemLanguage);
}

bool GetIsRightToLeftLanguage(ExtendedSystemLanguage language) {
    return language == Arabic || language == Hebrew;
}

std::string GetName(ExtendedSystemLanguage language) {
    return columnOf(language, &Row::name, "English");
}

std::vector<ExtendedSystemLanguage> GetAllLanguages() {
    return BWKExtensions::map(std::span(LANGUAGES), &Row::language);
}

ExtendedSystemLanguage FromLocale(std::string_view locale) {
    // Devices use the standard codes, which differ from ours for these.
    constexpr std::pair<std::string_view, ExtendedSystemLanguage> DEVICE_CODES[]{{"be", Belarusian},
                                                                                 {"lt", Lithuanian},
                                                                                 {"nb", Norwegian},
                                                                                 {"zh-CN", ChineseSimplified},
                                                                                 {"zh-TW", ChineseTraditional},
                                                                                 {"zh-HK", ChineseTraditional}};

    // "zh_TW" becomes the tag "zh-TW" with the code "zh".
    const std::string tag = StringExtensions::Replace(locale, "_", "-");
    const std::string code = tag.substr(0, tag.find('-'));
    // These come before the maps, since "zh-TW" would otherwise be found as "zh" and count as
    // plain Chinese. Comparing both forms lets "zh-TW" match as a whole tag and "lt-LT" by its
    // code "lt".
    for (const auto& [deviceCode, language] : DEVICE_CODES)
        if (deviceCode == tag || deviceCode == code)
            return language;
    // "de-AT" gets here as "de" and gives German; an unlisted code gives `Unknown`, not the
    // English fallback.
    return valueOr(mappings().languages, code, Unknown);
}

ExtendedSystemLanguage GetDeviceLanguage() {
    return FromLocale(Culture::current().name);
}

} // namespace bwk::LanguageHelper
