#pragma once

#include "engine/core/Color.h"

#include <string>
#include <string_view>
#include <vector>

/// Small tests and conversions of UTF-8 texts. For trimming and letter case see `Unicode`.
namespace bwk::StringExtensions {

bool IsNullOrWhiteSpace(std::string_view text);

constexpr bool IsNotNullAndNotEmpty(std::string_view text) {
    return !text.empty();
}

// Cut and replace.
/// Replaces every occurrence, left to right, and does not look into what it inserted.
std::string Replace(std::string_view text, std::string_view old, std::string_view replacement);
/// Keeps empty pieces.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
/// "splitCamelCase" gives "split", "Camel" and "Case".
std::vector<std::string> SplitCamelCase(std::string_view text);

// Convert.
/// An opaque colour from "#FFA500". Throws `std::invalid_argument` on anything else.
Color ToColor(std::string_view text);
/// Decodes hexadecimal character references such as "&#x42;".
std::string DecodeHtmlChars(std::string_view text);
/// Unpaired surrogates become the replacement character.
std::string ConvertUnicodeToUTF8(std::u16string_view text);
/// The time of day `seconds` after midnight. In the pattern, runs of H, m, s and f stand for its digits: "mm:ss".
std::string ToTimeString(float seconds, std::string_view pattern);

// The colours of the four kinds of points.
constexpr Color colorDesign = Color::rgb(0xFFA500);
constexpr Color colorTech = Color::rgb(0x00BFFF);
constexpr Color colorResearch = Color::rgb(0x006AFF);
constexpr Color colorBugs = Color::rgb(0xFF6A00);

/// What stands between a label and its value in the current language.
std::string GetLocalizedColon();

} // namespace bwk::StringExtensions
