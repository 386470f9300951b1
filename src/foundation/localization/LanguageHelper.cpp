#include "foundation/localization/LanguageHelper.h"

#include "engine/system/Culture.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Lists.h"

#include <algorithm>
#include <span>

namespace bwk::LanguageHelper {
namespace {

using enum ExtendedSystemLanguage;

struct Row {
    ExtendedSystemLanguage language;
    std::string_view name;
    std::string_view isoCode;
    std::string_view isoWithLocale;
};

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

/// A column of the language's row, or of the English row where that is blank.
std::string columnOf(ExtendedSystemLanguage language, std::string_view Row::* column) {
    for (const Row& row : LANGUAGES)
        if (row.language == language && !(row.*column).empty())
            return std::string(row.*column);
    return columnOf(English, column);
}

ExtendedSystemLanguage findByCode(std::string_view isoCode, ExtendedSystemLanguage fallback) {
    if (isoCode == "sh")
        return SerboCroatian;
    for (const Row& row : LANGUAGES)
        if (!isoCode.empty() && row.isoCode == isoCode)
            return row.language;
    return fallback;
}

} // namespace

std::string GetIsoCode(ExtendedSystemLanguage language) {
    return columnOf(language, &Row::isoCode);
}

std::string GetIsoWithLocale(ExtendedSystemLanguage language) {
    return columnOf(language, &Row::isoWithLocale);
}

ExtendedSystemLanguage GetExtendedSystemLanguage(std::string_view isoCode) {
    return findByCode(isoCode, English);
}

bool GetIsRightToLeftLanguage(ExtendedSystemLanguage language) {
    return language == Arabic || language == Hebrew;
}

std::string GetName(ExtendedSystemLanguage language) {
    return columnOf(language, &Row::name);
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

    const std::string tag = StringExtensions::Replace(locale, "_", "-");
    const std::string code = tag.substr(0, tag.find('-'));
    for (const auto& [deviceCode, language] : DEVICE_CODES)
        if (deviceCode == tag || deviceCode == code)
            return language;
    return findByCode(code, Unknown);
}

ExtendedSystemLanguage GetDeviceLanguage() {
    return FromLocale(Culture::current().name);
}

} // namespace bwk::LanguageHelper
