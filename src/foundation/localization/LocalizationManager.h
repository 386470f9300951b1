#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Reads the translation files, `text/<code>/<category>.json`, and knows the current language.
///
/// Languages go by their English name ("German"); a term's key is its category, a slash and its name. The first
/// operation that needs the files reads them. To change the language, go through `LocalizationService`.
namespace bwk::LocalizationManager {

// Start and stop.
/// Starts in the language chosen last, else in the device's if it is translated, else in English.
void InitializeIfNeeded();
/// Forgets all texts and the current language.
void Reset();

// Languages.
std::string CurrentLanguage();
std::string CurrentLanguageCode();
/// The name for exactly this ISO code; empty if it is unknown.
std::string GetLanguageFromCode(std::string_view code);
/// Loads the language, refills `TranslationLookup` and remembers the choice. An unknown name is logged and ignored.
void SetLanguage(std::string_view language);

// Terms.
std::vector<std::string> GetCategories();
/// The full keys ("reviewers/first") of a category, in the order of its file.
std::vector<std::string> GetTermsList(std::string_view category);
/// A term's text in any language; empty if it has none.
std::string GetTermTranslation(std::string_view key, std::string_view language);

} // namespace bwk::LocalizationManager
