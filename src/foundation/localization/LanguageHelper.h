#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// The languages that a device may be set to.
enum class ExtendedSystemLanguage {
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    Unknown,
    Georgian = 100,
};

/// Converts between languages and their ISO codes. What is unknown counts as English.
namespace LanguageHelper {

/// "de". Belarusian is "by" and Lithuanian "li"; the two kinds of Chinese have no code of their own.
std::string GetIsoCode(ExtendedSystemLanguage language);
/// "de-AT", for the five languages that have a region.
std::string GetIsoWithLocale(ExtendedSystemLanguage language);
/// Takes exactly a lower-case two-letter code.
ExtendedSystemLanguage GetExtendedSystemLanguage(std::string_view isoCode);
bool GetIsRightToLeftLanguage(ExtendedSystemLanguage language);

/// The enumerator's name: "ChineseSimplified".
std::string GetName(ExtendedSystemLanguage language);
std::vector<ExtendedSystemLanguage> GetAllLanguages();

/// The language of a locale such as "de-AT" or "zh_TW"; `Unknown` if it is none of ours.
ExtendedSystemLanguage FromLocale(std::string_view locale);
ExtendedSystemLanguage GetDeviceLanguage();

// Change the table, for the whole process.
/// Pairs a language with another code, in both directions.
void AddMapping(ExtendedSystemLanguage language, const std::string& isoCode);
// What an unknown language or code counts as.
inline std::string FallbackIsoCode = "en";
inline std::string FallbackIsoAndLocaleCode = "en-US";
inline ExtendedSystemLanguage FallbackExtendedSystemLanguage = ExtendedSystemLanguage::English;

} // namespace LanguageHelper

} // namespace bwk
