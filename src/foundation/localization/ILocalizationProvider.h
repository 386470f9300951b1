#pragma once

#include "engine/core/Event.h"
#include "foundation/localization/LanguageType.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// For those who show texts: reads them, and tells when the language changes.
class ILocalizationProvider {
public:
    virtual ~ILocalizationProvider() = default;

    // Read a text; a missing one is empty.
    virtual std::string GetTranslation(std::string_view key) const = 0;
    /// Looks in the category "ui".
    virtual std::string GetUiStringTranslation(std::string_view term) const = 0;

    // Languages.
    /// In menu order.
    virtual const std::vector<LanguageType>& AvailableLanguages() const = 0;
    /// The offered language whose texts are loaded. Throws `std::out_of_range` if they belong to none.
    virtual const LanguageType& CurrentLanguage() const = 0;
    /// The language that was set last.
    virtual const std::optional<LanguageType>& CurrentLocalization() const = 0;

    /// Raised once the new language's texts are in place.
    Event<> OnLocalizationChange;
};

} // namespace bwk
