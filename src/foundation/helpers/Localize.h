#pragma once

#include <string>
#include <string_view>

/// Texts in the current language. The lookups differ in what they give when a translation is missing or empty.
namespace bwk::BWKExtensions {

/// Translates an English text, or gives it back. The comment is a note for translators.
std::string localize(std::string_view text, std::string_view comment = {});
/// Translates a term of the category "original", or gives the term back.
std::string LocalizeOriginal(std::string_view text);
/// Looks up a full key such as "ui/btn_ok", or gives the key back.
std::string Localized(std::string_view key);
/// Looks up a full key, or gives the empty text.
std::string LocalizeTerm(std::string_view key);
/// Looks up a term of a category, or gives the empty text.
std::string LocalizeTerm(std::string_view term, std::string_view category);

} // namespace bwk::BWKExtensions
