#pragma once

#include "foundation/localization/LanguageHelper.h"
#include "foundation/localization/LocaData.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

/// The texts of labels that carry a fixed code, one language at a time, from `text/languages/translations_*.json`.
///
/// The controller owns it. A code without a text shows as itself and is noted for the translators.
class Loca {
public:
    // Choose the language. A file that is missing, broken or empty is logged and leaves the previous texts in place.
    void SwitchLanguageAndReloadFromDisk(ExtendedSystemLanguage language);
    /// Takes the exact name of a supported language: "German".
    void SwitchLanguageAndReloadFromDisk(const std::string& languageName);
    /// "german", or "english" when the current language is not supported.
    std::string GUILanguage() const;
    std::string LocaFileBaseName() const;

    // Look up a code. The designer's text and the comment only go into `MissingTranslations`.
    std::string Get(const std::string& code);
    /// Fills "%0", "%1", ... one after another.
    std::string Get(const std::string& code, const std::vector<std::string>& replacements);
    std::string GetWithDesignerTextAndComment(const std::string& code, const std::optional<std::string>& designerText,
                                              const std::optional<std::string>& comment = std::nullopt);
    bool Exists(const std::string& code) const { return translations.ContainsKey(code); }
    const LocaData& MissingTranslations() const { return missingTranslations; }

    /// The languages that have a file.
    std::vector<ExtendedSystemLanguage> SupportedLanguages;
    ExtendedSystemLanguage CurrentLanguage = LanguageHelper::GetDeviceLanguage();
    /// When filled, takes the place of the files.
    std::map<std::string, std::string> TanslationsInMemory;

private:
    LocaData readTranslations() const;

    LocaData translations;
    LocaData missingTranslations;
};

} // namespace bwk
