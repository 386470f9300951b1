/*
 * Turns the loosely typed values of the cheat menu into the type that a parameter wants, and any
 * value into text. `convertCheatValue` picks the conversion, which reads numbers from the value's
 * text, so a typed number and a real one follow the same rules. What does not fit ends in
 * `refuse`, which throws. Narrow types are checked at their own width and only then widened.
 */
#include "debug/cheats/CheatValue.h"

#include "engine/system/Unicode.h"
#include "persistence/records/SaveTime.h"

#include <fmt/format.h>

#include <charconv>
#include <cmath>
#include <limits>

namespace bwk {
namespace {

[[noreturn]] void refuse(const CheatValue& value) {
    throw CheatConversionError(fmt::format("\"{}\" does not fit the cheat's parameter", cheatText(value)));
}

template <class Number>
Number toNumber(const CheatValue& value) {
    if (std::holds_alternative<std::monostate>(value))
        return 0;
    // A flag must be caught here, since its text, "True" or "False", is no number.
    if (const bool* flag = std::get_if<bool>(&value))
        return *flag;
    const std::string text = cheatText(value);
    const char* end = text.data() + text.size();
    Number number{};
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    // The whole text must be one number in range: "12a" stops early, 300 overflows an Int8, and
    // "inf" parses but is not finite.
    if (error != std::errc() || stop != end || !std::isfinite(number))
        refuse(value);
    return number;
}

bool toBoolean(const CheatValue& value) {
    const std::string text = cheatText(value);
    if (text == "True" || text == "true")
        return true;
    // The false words are ruled out first, because `toNumber` would refuse them; "2" gives true,
    // and "yes" throws.
    return text != "False" && text != "false" && toNumber<double>(value) != 0;
}

std::string toCharacter(const CheatValue& value) {
    const std::string text = cheatText(value);
    // Counts code points rather than bytes, so a single one that takes several bytes still passes.
    if (!std::holds_alternative<std::monostate>(value) && Unicode::toCodePoints(text).size() != 1)
        refuse(value);
    return text;
}

std::string toDate(const CheatValue& value) {
    const std::string text = cheatText(value);
    if (!std::holds_alternative<std::monostate>(value) && !SaveTime::parse(text))
        refuse(value);
    return text;
}

struct TextForm {
    std::string operator()(std::monostate) const { return {}; }
    std::string operator()(bool flag) const { return flag ? "True" : "False"; }
    std::string operator()(const CheatOptions& options) const { return fmt::format("{}", fmt::join(options, ", ")); }
    std::string operator()(const CheatMessageData& message) const { return message.Message; }
    std::string operator()(const auto& plain) const { return fmt::format("{}", plain); }
};

} // namespace

std::string cheatText(const CheatValue& value) {
    return std::visit(TextForm(), value);
}

CheatValue convertCheatValue(const CheatValue& value, CheatType type) {
    switch (type) {
        case CheatType::Boolean: return toBoolean(value);
        case CheatType::Choice:
            // An empty choice must leave before the fall through, where `toNumber` would make it
            // 0, the first option.
            if (std::holds_alternative<std::monostate>(value))
                return value;
            [[fallthrough]];
        case CheatType::Enumeration:
        case CheatType::Int32: return std::int64_t{toNumber<std::int32_t>(value)};
        case CheatType::Int8: return std::int64_t{toNumber<std::int8_t>(value)};
        case CheatType::Int16: return std::int64_t{toNumber<std::int16_t>(value)};
        case CheatType::Int64: return toNumber<std::int64_t>(value);
        case CheatType::UInt8: return std::uint64_t{toNumber<std::uint8_t>(value)};
        case CheatType::UInt16: return std::uint64_t{toNumber<std::uint16_t>(value)};
        case CheatType::UInt32: return std::uint64_t{toNumber<std::uint32_t>(value)};
        case CheatType::UInt64: return toNumber<std::uint64_t>(value);
        // Read as a float first, so a number beyond a float's range is refused although a double
        // could hold it.
        case CheatType::Float: return double{toNumber<float>(value)};
        case CheatType::Double: return toNumber<double>(value);
        case CheatType::Character: return toCharacter(value);
        case CheatType::DateTime: return toDate(value);
        case CheatType::Text: break;
    }
    return cheatText(value);
}

} // namespace bwk
