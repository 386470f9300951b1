#pragma once

#include "foundation/localization/LanguageHelper.h"
#include "foundation/localization/LocaData.h"

#include <functional>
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
    std::string GameLanguage() const { return GUILanguage(); }
    std::string LocaFileBaseName() const;
    std::string CurrentLanguageFileTextAsset() const { return LocaFileBaseName(); }
    /// Whether a language has been chosen yet. Until then every code shows as itself.
    bool IsInitialLoadFinished() const { return isInitialLoadFinished; }

    // Look up a code. The designer's text and the comment only go into `MissingTranslations`.
    std::string Get(const std::string& code);
    /// Fills "%0", "%1", ... one after another.
    std::string Get(const std::string& code, const std::vector<std::string>& replacements);
    std::string GetWithDesignerTextAndComment(const std::string& code, const std::optional<std::string>& designerText,
                                              const std::optional<std::string>& comment = std::nullopt);
    std::string GetWithDesignerText(const std::string& code, const std::string& designerText) {
        return GetWithDesignerTextAndComment(code, designerText);
    }
    std::string GetText(const std::string& code, const std::string& designerText) {
        return GetWithDesignerText(code, designerText);
    }
    std::string GetWithComment(const std::string& code, const std::string& comment) {
        return GetWithDesignerTextAndComment(code, std::nullopt, comment);
    }
    bool Exists(const std::string& code) const { return translations.ContainsKey(code); }
    bool ExistsKey(const std::string& code) const { return Exists(code); }
    const LocaData& MissingTranslations() const { return missingTranslations; }

    /// The languages that have a file.
    std::vector<ExtendedSystemLanguage> SupportedLanguages;
    ExtendedSystemLanguage CurrentLanguage = LanguageHelper::GetDeviceLanguage();
    /// When filled, takes the place of the files.
    std::map<std::string, std::string> TanslationsInMemory;
    /// Turns the text of a file into its table, and throws if it cannot.
    std::function<LocaData(std::string_view)> JsonSerializer = LocaData::FromJson;

private:
    LocaData readTranslations() const;

    LocaData translations;
    LocaData missingTranslations;
    bool isInitialLoadFinished = false;
};

} // namespace bwk
