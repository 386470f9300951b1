#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace bwk {

/// The countries of ISO 3166-1 by name ("Germany") and by lower-case code ("de"), from `data/countries.json`.
class CountryHelper {
public:
    CountryHelper();

    /// Stores the name with only the first letter of each word in upper case, and without one-letter words.
    void AddCountry(std::string_view name, std::string_view code);

    // Look up. What is not found is logged as a warning.
    std::optional<std::string> GetCountryNameByIso2Code(const std::string& code) const;
    std::optional<std::string> GetIso2CodeByCountryName(const std::string& name) const;

    /// "at" for "de-AT".
    static std::optional<std::string> GetIsoCodeFromLocale(std::string_view locale);

private:
    std::map<std::string, std::string> namesByCode;
    std::map<std::string, std::string> codesByName;
};

} // namespace bwk
