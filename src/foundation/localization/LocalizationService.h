#pragma once

#include "foundation/localization/ILocalizationProvider.h"
#include "foundation/localization/ILocalizationService.h"

namespace bwk {

/// The ISO codes of the languages on offer, in menu order.
struct LanguagesConfig {
    std::vector<std::string> Languages;

    /// Reads `data/LangugesConfig.json`; without it nothing is on offer.
    static LanguagesConfig Load();
};

/// Knows which languages the game offers, switches between them and tells the screens.
class LocalizationService : public ILocalizationProvider, public ILocalizationService {
public:
    /// Loads the texts of the start-up language.
    explicit LocalizationService(const LanguagesConfig& config = LanguagesConfig::Load());
    LocalizationService(const LocalizationService&) = delete;
    LocalizationService& operator=(const LocalizationService&) = delete;
    /// The chosen language ends with the service.
    ~LocalizationService() override;

    std::string GetTranslation(std::string_view key) const override;
    std::string GetUiStringTranslation(std::string_view term) const override;

    const std::vector<LanguageType>& AvailableLanguages() const override { return availableLanguages; }
    std::vector<std::string> AvailableIsoCodes() const override;
    const LanguageType& CurrentLanguage() const override;
    const std::optional<LanguageType>& CurrentLocalization() const override { return currentLocalization; }

    void SetGlobalLanguage(const LanguageType& language) override;

private:
    const LanguageType* findLoadedLanguage() const;

    std::vector<LanguageType> availableLanguages;
    std::optional<LanguageType> currentLocalization;
};

} // namespace bwk
