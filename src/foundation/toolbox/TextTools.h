#pragma once

#include "engine/core/Color.h"

#include <chrono>
#include <iosfwd>
#include <map>
#include <string>
#include <string_view>

/// Reads UTF-8 text from a stream; both stop early at its end.
namespace bwk::IOExtensions {

/// The next `count` characters, and at least one.
std::string ReadUntil(std::istream& reader, int count);
/// Everything up to and including the stop character.
std::string ReadUntil(std::istream& reader, char stop);

} // namespace bwk::IOExtensions

namespace bwk::StringExtensions {

/// As `ToColor`, but the text may hold any number of "#", or none.
Color ToColorSlow(std::string_view text);

} // namespace bwk::StringExtensions

namespace bwk::GUITools {

/// "1.234.567" for the separator ".".
std::string FormatCashNumber(int amount, std::string_view separator);
/// "1h2m05s", or "1h 2m 05s" with blanks. Empty for no time at all.
std::string GetTimeString(std::chrono::seconds span, bool withBlanks = false);
std::string GetTimeString(float seconds);

} // namespace bwk::GUITools

namespace bwk::CsvParserTools {

/// Reads the cells of each comma-separated row as key, value, key, value; "\n" in a value becomes a line break.
std::map<std::string, std::string> GetCsvAsDictionary(std::string_view text, bool trimTrailingEmptyLines);

} // namespace bwk::CsvParserTools
