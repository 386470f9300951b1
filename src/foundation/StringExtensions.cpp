/*
 * Cuts, joins and converts texts without keeping any state. Split is the base of the rest: Replace
 * joins its pieces with the new text, SplitCamelCase first marks the cuts with spaces, and
 * DecodeHtmlChars cuts at the start of each reference. Times are rounded to milliseconds once and
 * then written field by field as the pattern is consumed.
 */
#include "foundation/StringExtensions.h"

#include "engine/system/Unicode.h"
#include "foundation/helpers/Rounding.h"
#include "foundation/localization/LocalizationManager.h"

#include <fmt/format.h>

#include <charconv>
#include <chrono>
#include <optional>
#include <stdexcept>

namespace bwk::StringExtensions {
namespace {

/// The UTF-16 unit that a hexadecimal number names.
std::optional<char16_t> parseUnit(std::string_view digits) {
    std::uint32_t number = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number, 16);
    // Parsing stops at the first character that is no hexadecimal digit, so the end is checked
    // too: "4G" is refused. Empty digits already give an error.
    if (error != std::errc() || end != digits.data() + digits.size())
        return std::nullopt;
    return static_cast<char16_t>(number);
}

std::string timeField(const std::chrono::hh_mm_ss<std::chrono::milliseconds>& time, char letter, std::size_t width) {
    switch (letter) {
        case 'H': return fmt::format("{:0{}}", time.hours().count() % 24, width);
        case 'm': return fmt::format("{:0{}}", time.minutes().count(), width);
        case 's': return fmt::format("{:0{}}", time.seconds().count(), width);
        // A fraction is cut or filled on the right, unlike the other fields: 5 ms is "005", which
        // gives "00" at width 2 and "0050" at width 4.
        case 'f': return fmt::format("{:0<{}.{}}", fmt::format("{:03}", time.subseconds().count()), width, width);
        default: return std::string(width, letter);
    }
}

} // namespace

bool IsNullOrWhiteSpace(std::string_view text) {
    return Unicode::trim(text).empty();
}

std::string Replace(std::string_view text, std::string_view old, std::string_view replacement) {
    return fmt::to_string(fmt::join(Split(text, old), replacement));
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    // An empty separator would be found at once without shortening the text, so it ends the loop
    // and the whole text becomes the only piece.
    for (std::size_t end; !separator.empty() && (end = text.find(separator)) != std::string_view::npos;) {
        pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(end + separator.size());
    }
    pieces.emplace_back(text);
    return pieces;
}

std::vector<std::string> SplitCamelCase(std::string_view text) {
    std::string spaced;
    for (const char character : text) {
        if (character >= 'A' && character <= 'Z')
            spaced += ' ';
        spaced += character;
    }
    // The trim drops the space put before a leading capital, which would otherwise give an empty
    // first piece.
    return Split(Unicode::trim(spaced), " ");
}

Color ToColor(std::string_view text) {
    constexpr std::size_t DIGIT_COUNT = 6;
    if (text.size() > DIGIT_COUNT)
        if (const auto color = Color::parse(text.substr(1, DIGIT_COUNT)))
            return *color;
    throw std::invalid_argument(fmt::format("'{}' is not a colour", text));
}

std::string DecodeHtmlChars(std::string_view text) {
    // Collected as UTF-16, so that two references can make one surrogate pair.
    const auto pieces = Split(text, "&#x");
    // This piece stands before any reference. Split gives at least one piece, so it exists even
    // for an empty text.
    std::u16string decoded = Unicode::toUtf16(pieces.front());
    for (std::size_t i = 1; i < pieces.size(); ++i) {
        std::string_view piece = pieces[i];
        const std::size_t end = piece.find(';');
        // For "&#x42;c" the piece is "42;c": the unit is 0x42, and "c" is left to append as plain
        // text.
        if (const auto unit = parseUnit(piece.substr(0, end)); unit && end != std::string_view::npos) {
            decoded += *unit;
            piece.remove_prefix(end + 1);
        }
        decoded += Unicode::toUtf16(piece);
    }
    return Unicode::fromUtf16(decoded);
}

std::string ConvertUnicodeToUTF8(std::u16string_view text) {
    return Unicode::fromUtf16(text);
}

std::string ToTimeString(float seconds, std::string_view pattern) {
    // Adding a half before the floor rounds to the nearest millisecond: 75.5 seconds become 75500
    // ms, which "mm:ss" shows as "01:15".
    const std::chrono::hh_mm_ss time(std::chrono::milliseconds(BWKExtensions::FloorToLong(seconds * 1000.0 + 0.5)));
    std::string text;
    while (!pattern.empty()) {
        const std::size_t width = std::min(pattern.find_first_not_of(pattern.front()), pattern.size());
        text += timeField(time, pattern.front(), width);
        pattern.remove_prefix(width);
    }
    return text;
}

std::string GetLocalizedColon() {
    const std::string language = LocalizationManager::CurrentLanguage();
    return language == "French" || language == "Traditional Chinese" ? " : " : ": ";
}

} // namespace bwk::StringExtensions
