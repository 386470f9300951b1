#pragma once

#include <concepts>
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk::BWKExtensions {

// The default text of a value: "7" and "12.5", with the device's decimal mark and no group separators. These are for
// the player's eyes; never store them.
std::string toText(double value);
std::string toText(float value);

inline std::string toText(std::string_view text) {
    return std::string(text);
}

template <std::integral Integer>
std::string toText(Integer value) {
    if constexpr (std::same_as<Integer, bool>)
        return value ? "True" : "False";
    else if constexpr (std::same_as<Integer, char>)
        return std::string(1, value);
    else
        return std::to_string(value);
}

template <std::same_as<std::nullopt_t> Absent>
std::string toText(Absent) {
    return {};
}

template <typename Value>
std::string toText(const std::optional<Value>& value) {
    return value ? toText(*value) : std::string();
}

/// Fills "{0}", "{1}", ... and leaves other braces alone, those inside a value too: a title may hold any text.
/// `format` is an object, since an unqualified call of a function would also find `std::format`.
struct Formatter {
    std::string operator()(std::string_view text, const std::vector<std::string>& values) const;

    /// The same for any mix of texts, numbers and optionals: `format(localize("{0} fans"), fans)`.
    template <typename... Values>
    std::string operator()(std::string_view text, const Values&... values) const {
        return (*this)(text, std::vector<std::string>{toText(values)...});
    }
};
inline constexpr Formatter format;

/// Puts `replacement` wherever the whole bracketed `tag`, such as "{[COST_TAG]}", stands in any letter case.
std::string ReplaceTag(std::string_view message, std::string_view tag, std::string_view replacement);

// Numbers with the device's separators. None adds a currency sign.
/// "1,234.50"
std::string toLocaleString(double value);
/// "1,234.5" and "1,234"
std::string ToLongNumberString(double value);
/// "999", "1.2K" and "1,000M"
std::string ToShortNumberString(double value);

/// Puts the separator between groups of three digits, from the right.
std::string groupDigits(std::string digits, std::string_view separator);

// Change a text. Positions count characters, not bytes.
std::string UppercaseFirst(std::string_view text);
std::string toLocaleLowerCase(std::string_view text);
/// Overwrites as many characters as `replacement` has, from `index` on.
std::string replaceAt(std::string_view text, int index, std::string_view replacement);
std::string replaceAt(std::string_view text, int index, char replacement);
/// Mirrors round brackets for right-to-left display.
std::string SwapBrackets(std::string_view text);

} // namespace bwk::BWKExtensions

/// The number texts, for amounts of money.
namespace bwk::StringFormattingUtility {

inline std::string ToCurrencyString(double amount) {
    return BWKExtensions::ToShortNumberString(amount);
}

inline std::string GetLongNumberString(double amount) {
    return BWKExtensions::ToLongNumberString(amount);
}

} // namespace bwk::StringFormattingUtility
