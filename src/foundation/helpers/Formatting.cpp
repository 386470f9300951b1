/*
 * Turns numbers into texts with the device's marks, fills placeholders and edits texts by
 * character. The digits are first written with a plain point, which is then exchanged for the
 * decimal mark of the current culture. The short form scales and rounds an amount, passes it
 * through the long form and puts the result into a localized pattern. Edits by position go through
 * code points, so that an index cannot fall inside a multi-byte character.
 */
#include "foundation/helpers/Formatting.h"

#include "engine/system/Culture.h"
#include "engine/system/Unicode.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Localize.h"
#include "foundation/helpers/Rounding.h"
#include "foundation/helpers/Translatable.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>

namespace bwk::BWKExtensions {
namespace {

// One digit fewer than it takes to tell all values apart, which hides the noise of sums such as 0.1 + 0.2.
constexpr int DOUBLE_DIGITS = 15;
constexpr int FLOAT_DIGITS = 7;

struct Magnitude {
    double divisor;
    const char* pattern;
};

// Largest first, because ToShortNumberString takes the first divisor that the amount reaches.
constexpr std::array<Magnitude, 2> MAGNITUDES{{{1'000'000, translatable("{0}M")}, {1'000, translatable("{0}K")}}};

std::string significantDigits(double value, int digits) {
    if (std::isnan(value))
        return "NaN";
    if (std::isinf(value))
        return value > 0 ? "Infinity" : "-Infinity";
    // Negative zero would otherwise be written as "-0".
    if (value == 0)
        return "0";
    // The G format drops trailing zeros, so 0.1 + 0.2 gives "0.3". With 15 digits it changes to an
    // exponent from 1E+15 on.
    return StringExtensions::Replace(fmt::format("{:.{}G}", value, digits), ".", Culture::current().decimalMark);
}

enum class TrailingZeros { Keep, Drop };

std::string groupedWithTwoDecimals(double value, TrailingZeros trailingZeros) {
    // Infinity and NaN have no decimal point to split at.
    if (!std::isfinite(value))
        return toText(value);

    // The sign is left out until the digits are grouped; with it, "-123" would become "-,123".
    const std::string digits = fmt::format("{:.2f}", std::abs(value));
    const std::size_t point = digits.find('.');
    std::string decimals = digits.substr(point + 1);
    // "50" becomes "5". For "00" nothing is found, and the position wraps round to 0, so all is
    // erased and the decimal mark goes too.
    if (trailingZeros == TrailingZeros::Drop)
        decimals.erase(decimals.find_last_not_of('0') + 1);

    const Culture& culture = Culture::current();
    // An amount such as -0.004 rounds to "0.00" and gets no minus.
    const std::string sign = value < 0 && digits != "0.00" ? "-" : "";
    const std::string whole = groupDigits(digits.substr(0, point), culture.groupMark);
    return sign + whole + (decimals.empty() ? "" : culture.decimalMark + decimals);
}

std::u32string lowerCaseCharacters(std::string_view text) {
    return Unicode::toCodePoints(Unicode::toLower(text));
}

} // namespace

std::string toText(double value) {
    return significantDigits(value, DOUBLE_DIGITS);
}

std::string toText(float value) {
    return significantDigits(value, FLOAT_DIGITS);
}

std::string Formatter::operator()(std::string_view text, const std::vector<std::string>& values) const {
    std::string filled;
    const char* rest = text.data();
    const char* const end = text.data() + text.size();
    // Only the pattern is searched. Values go straight into the result, so a "{0}" inside one is
    // not filled again.
    for (const char* brace = rest; (brace = std::find(brace, end, '{')) != end; ++brace) {
        std::size_t index = 0;
        const char* const closing = std::from_chars(brace + 1, end, index).ptr;
        // A brace without digits or a closing brace, or with too high a number, stays as text:
        // with one value, "{2}" is left as it is.
        if (closing == brace + 1 || closing == end || *closing != '}' || index >= values.size())
            continue;
        filled.append(rest, brace).append(values[index]);
        rest = closing + 1;
    }
    return filled.append(rest, end);
}

// Searches a lower-case copy but cuts the original at the positions found, so lowering must keep
// the number of characters. An empty tag replaces nothing.
std::string ReplaceTag(std::string_view message, std::string_view tag, std::string_view replacement) {
    const std::u32string original = Unicode::toCodePoints(message);
    const std::u32string searched = lowerCaseCharacters(message);
    const std::u32string wanted = lowerCaseCharacters(tag);

    std::string result;
    std::size_t start = 0;
    for (std::size_t found; !wanted.empty() && (found = searched.find(wanted, start)) != std::u32string::npos;) {
        result.append(Unicode::fromCodePoints(original.substr(start, found - start))).append(replacement);
        start = found + wanted.size();
    }
    return result + Unicode::fromCodePoints(original.substr(start));
}

std::string groupDigits(std::string digits, std::string_view separator) {
    constexpr std::size_t GROUP_SIZE = 3;
    // Working from the back keeps the positions still to come valid: "1234567" becomes "1234,567",
    // then "1,234,567".
    for (std::size_t end = digits.size(); end > GROUP_SIZE; end -= GROUP_SIZE)
        digits.insert(end - GROUP_SIZE, separator);
    return digits;
}

std::string toLocaleString(double value) {
    return groupedWithTwoDecimals(value, TrailingZeros::Keep);
}

std::string ToLongNumberString(double value) {
    return groupedWithTwoDecimals(value, TrailingZeros::Drop);
}

std::string ToShortNumberString(double value) {
    // 1234 is divided to 1.234 and rounded to 1.2, which gives "1.2K". The sign plays no part in
    // the choice.
    for (const auto& [divisor, pattern] : MAGNITUDES)
        if (std::abs(value) >= divisor)
            return format(localize(pattern), ToLongNumberString(RoundToDecimals(value / divisor, 1)));
    return toText(RoundToDecimals(value, 1));
}

std::string UppercaseFirst(std::string_view text) {
    return replaceAt(text, 0, Unicode::toUpper(Unicode::left(text, 1)));
}

std::string toLocaleLowerCase(std::string_view text) {
    return Unicode::toLower(text);
}

// An index beyond the end throws std::out_of_range. A replacement that reaches past the end
// lengthens the text.
std::string replaceAt(std::string_view text, int index, std::string_view replacement) {
    const std::u32string inserted = Unicode::toCodePoints(replacement);
    return Unicode::fromCodePoints(Unicode::toCodePoints(text).replace(index, inserted.size(), inserted));
}

std::string replaceAt(std::string_view text, int index, char replacement) {
    return replaceAt(text, index, std::string_view(&replacement, 1));
}

// Both brackets are single bytes that never occur inside a longer UTF-8 character, so going byte
// by byte is enough.
std::string SwapBrackets(std::string_view text) {
    std::string mirrored(text);
    for (char& character : mirrored)
        if (character == '(' || character == ')')
            character = character == '(' ? ')' : '(';
    return mirrored;
}

} // namespace bwk::BWKExtensions
