/*
 * Builds the lookup key and falls back when the lookup returns an empty string, so an untranslated
 * text still shows something. `LocalizeTerm` alone passes the empty result on to its caller.
 */
#include "foundation/helpers/Localize.h"

#include "engine/system/Unicode.h"
#include "foundation/StringExtensions.h"
#include "foundation/localization/TranslationLookup.h"

namespace bwk::BWKExtensions {
namespace {

std::string sourceTextKey(std::string_view text) {
    return "original/" + Unicode::trimEnd(text);
}

std::string translationOr(std::string_view key, std::string_view fallback) {
    std::string translation = LocalizeTerm(key);
    return translation.empty() ? std::string(fallback) : translation;
}

} // namespace

std::string localize(std::string_view text, std::string_view /*comment*/) {
    const std::string key = sourceTextKey(text);
    // "A\nB" is looked up first as "original/A/nB", then as "original/A\nB", and failing both
    // comes back exactly as passed, since the trimmed form serves only as the key.
    std::string translation = LocalizeTerm(StringExtensions::Replace(key, "\n", "/n"));
    return translation.empty() ? translationOr(key, text) : translation;
}

std::string LocalizeOriginal(std::string_view text) {
    return translationOr(sourceTextKey(text), text);
}

std::string Localized(std::string_view key) {
    return translationOr(key, key);
}

std::string LocalizeTerm(std::string_view key) {
    return TranslationLookup::GetTranslationByKey(key);
}

std::string LocalizeTerm(std::string_view term, std::string_view category) {
    return LocalizeTerm(std::string(category).append("/").append(term));
}

} // namespace bwk::BWKExtensions
