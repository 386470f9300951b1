#pragma once

#include <string>
#include <string_view>

namespace bwk {

/// A language that the player can choose.
struct LanguageType {
    std::string isoCode;
    /// The name by which `LocalizationManager` knows it: "German".
    std::string providerLanguageName;

    const std::string& Name() const { return providerLanguageName; }
    /// Its name in the current language.
    std::string NameLocalized() const;
    /// Its name in the language itself: "Deutsch".
    std::string NativeLanguageName() const;

    /// The key of a language's name: "languages/traditionalchinese".
    static std::string GetStringKey(std::string_view name);

    bool operator==(const LanguageType&) const = default;
};

} // namespace bwk
