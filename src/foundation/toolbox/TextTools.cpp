/*
 * Holds small text helpers that share no state: reading characters from a stream, parsing a
 * colour, formatting amounts and time spans, and turning comma-separated text into a dictionary.
 * The CSV part works in two passes: `parseRows` splits the text into cells, then
 * `GetCsvAsDictionary` pairs up the cells of each row.
 */
#include "foundation/toolbox/TextTools.h"

#include "foundation/StringExtensions.h"
#include "foundation/helpers/Formatting.h"
#include "foundation/helpers/Rounding.h"

#include <fmt/format.h>

#include <istream>

namespace bwk::IOExtensions {
namespace {

// True for the UTF-8 bytes 0x80 to 0xBF, which follow the first byte of a longer character. The
// end of the stream, -1, is not among them and so completes a character.
bool continuesCharacter(int byte) {
    return (byte & 0xC0) == 0x80;
}

} // namespace

std::string ReadUntil(std::istream& reader, int count) {
    std::string text;
    char byte = 0;
    for (int read = 0; read < std::max(count, 1) && reader.get(byte);) {
        text += byte;
        // A character counts only once the next byte does not continue it. For "é", stored as C3
        // A9, the count stays at 0 after C3 and rises after A9, so no character is cut in half.
        if (!continuesCharacter(reader.peek()))
            ++read;
    }
    return text;
}

std::string ReadUntil(std::istream& reader, char stop) {
    std::string text;
    // The stop is tested before the next byte is taken, so what follows it remains in the stream.
    for (char byte = 0; !text.ends_with(stop) && reader.get(byte);)
        text += byte;
    return text;
}

} // namespace bwk::IOExtensions

namespace bwk::StringExtensions {

Color ToColorSlow(std::string_view text) {
    return ToColor('#' + Replace(text, "#", ""));
}

} // namespace bwk::StringExtensions

namespace bwk::GUITools {

std::string FormatCashNumber(int amount, std::string_view separator) {
    // Widened first, because the lowest `int`, -2147483648, has no positive counterpart of that
    // type. The sign is added after grouping so that it is not taken for a digit.
    const std::string digits = std::to_string(std::abs(std::int64_t{amount}));
    return (amount < 0 ? "-" : "") + BWKExtensions::groupDigits(digits, separator);
}

std::string GetTimeString(std::chrono::seconds span, bool withBlanks) {
    const auto days = span / std::chrono::days(1);
    const auto hours = span / std::chrono::hours(1) % 24;
    const auto minutes = span / std::chrono::minutes(1) % 60;
    const auto seconds = span.count() % 60;
    const char* blank = withBlanks ? " " : "";

    std::string text;
    if (days > 0)
        text += fmt::format("{}d{}", days, blank);
    if (hours > 0 || days > 0)
        text += fmt::format("{}h{}", hours, blank);
    if (minutes > 0 || hours > 0)
        text += fmt::format("{}m{}", minutes, blank);
    // Seconds get two digits only behind minutes: 5 gives "5s", 65 gives "1m05s" and 60 gives
    // "1m00s". A full hour ends at its minutes, as "1h0m".
    if (seconds > 0 || minutes > 0)
        text += fmt::format("{:0{}}s", seconds, minutes > 0 ? 2 : 1);
    return text;
}

std::string GetTimeString(float seconds) {
    return GetTimeString(std::chrono::seconds(BWKExtensions::FloorToLong(seconds)));
}

} // namespace bwk::GUITools

namespace bwk::CsvParserTools {
namespace {

using Row = std::vector<std::string>;

/// A cell in quotation marks may hold commas, line breaks and doubled quotation marks.
std::vector<Row> parseRows(std::string_view text) {
    // Starts with one row of one empty cell, and each new row does too, so there is always a last
    // cell to append to.
    std::vector<Row> rows{Row(1)};
    bool quoted = false;
    char previous = 0;
    for (const char character : text) {
        if (character == '"') {
            quoted = !quoted;
            // A doubled quotation mark closes the quotes and opens them again at once; the
            // reopening adds the one mark. So "a""b" within its quotes yields a"b.
            if (quoted && previous == '"')
                rows.back().back() += character;
        } else if (!quoted && character == ',') {
            rows.back().emplace_back();
        } else if (!quoted && character == '\n') {
            rows.emplace_back(1);
        } else if (quoted || character != '\r') {
            // Carriage returns are dropped outside quotes, so both kinds of line ending work, but
            // are kept inside them.
            rows.back().back() += character;
        }
        previous = character;
    }
    return rows;
}

} // namespace

std::map<std::string, std::string> GetCsvAsDictionary(std::string_view text, bool trimTrailingEmptyLines) {
    std::vector<Row> rows = parseRows(text);
    // A text that ends in a line break leaves a last row with a single empty cell, which would add
    // an entry with an empty key.
    while (trimTrailingEmptyLines && !rows.empty() && rows.back() == Row(1))
        rows.pop_back();

    std::map<std::string, std::string> dictionary;
    // The row a,1,b gives "a" the value "1" and "b" an empty one. A key that comes again replaces
    // its earlier value.
    for (const Row& row : rows)
        for (std::size_t i = 0; i < row.size(); i += 2)
            dictionary[row[i]] = i + 1 < row.size() ? StringExtensions::Replace(row[i + 1], "\\n", "\n") : "";
    return dictionary;
}

} // namespace bwk::CsvParserTools
