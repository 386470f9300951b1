#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Work on UTF-8 text by characters instead of bytes. Nothing here depends on the locale.
namespace bwk::Unicode {

// Other encodings. Malformed input becomes the replacement character.
std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view units);
std::u32string toCodePoints(std::string_view text);
std::string fromCodePoints(std::u32string_view codePoints);

// Lengths.
std::size_t length(std::string_view text);
std::size_t lengthInUtf16(std::string_view text);

/// The first characters of the text, at most `count` of them.
std::string left(std::string_view text, std::size_t count);

/// The parts that may be set apart from each other, as on a sign: letters with their accents, whole emoji. Text that
/// runs from right to left stays in one part, for its letters join up.
std::vector<std::string> separableParts(std::string_view text);

// Case, one character for one: "ß" stays "ß".
char32_t toUpper(char32_t character);
char32_t toLower(char32_t character);
std::string toUpper(std::string_view text);
std::string toLower(std::string_view text);

// White space.
bool isWhiteSpace(char32_t character);
std::string trim(std::string_view text);
std::string trimEnd(std::string_view text);

} // namespace bwk::Unicode
