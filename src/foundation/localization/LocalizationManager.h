#pragma once

#include "foundation/localization/TranslationFiles.h"

#include <string>
#include <string_view>
#include <vector>

/// Holds the terms of the game's languages, and knows which language is current: English, until another is set.
///
/// Languages go by their English name ("German"). To change the language, go through `LocalizationService`, which
/// also tells the screens.
namespace bwk::LocalizationManager {

// Start and stop.
/// Loads English unless a language is loaded.
void InitializeIfNeeded();
/// Loads the language chosen last, else the device's if it is translated, else English.
void SelectStartupLanguage();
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
const std::vector<Term>& CurrentTerms();
/// The full keys ("reviewers/first") of a category. They come in the order of its English file whatever the language,
/// so that a seed picks the same names in all of them.
std::vector<std::string> GetTermsList(std::string_view category);
/// A term's text in any language; empty if it has none.
std::string GetTermTranslation(std::string_view key, std::string_view language);

} // namespace bwk::LocalizationManager
