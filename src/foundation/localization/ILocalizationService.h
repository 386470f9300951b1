#pragma once

#include "foundation/localization/LanguageType.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace bwk {

/// For those who choose the language.
class ILocalizationService {
public:
    virtual ~ILocalizationService() = default;

    virtual std::vector<std::string> AvailableIsoCodes() const = 0;
    /// The language that was set last.
    virtual const std::optional<LanguageType>& CurrentLocalization() const = 0;
    /// Its name and its ISO code. Throws `std::bad_optional_access` while none has been set.
    std::pair<std::string, std::string> CurrentLocalizationString() const {
        const LanguageType& language = CurrentLocalization().value();
        return {language.Name(), language.isoCode};
    }

    /// Loads the language and tells every listener, even if it is the current one.
    virtual void SetGlobalLanguage(const LanguageType& language) = 0;
    void Reload(const LanguageType& language) { SetGlobalLanguage(language); }
};

} // namespace bwk
