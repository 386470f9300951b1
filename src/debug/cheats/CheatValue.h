#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <variant>
#include <vector>

namespace bwk {

enum class CheatMessageTypes { None, Info, Warning, Error };

struct CheatMessageData {
    CheatMessageTypes MessageType = CheatMessageTypes::None;
    std::string Message;

    bool operator==(const CheatMessageData&) const = default;
};

using CheatOptions = std::vector<std::string>;

/// Whatever a cheat takes or gives. Whole numbers of every width travel as 64 bits, and fractions as doubles.
using CheatValue = std::variant<std::monostate, bool, std::int64_t, std::uint64_t, double, std::string, CheatOptions,
                                CheatMessageData>;
using CheatArguments = std::vector<CheatValue>;

enum class CheatType {
    Boolean,
    Int8,
    Int16,
    Int32,
    Int64,
    UInt8,
    UInt16,
    UInt32,
    UInt64,
    Float,
    Double,
    /// One of any script, as a text.
    Character,
    Text,
    /// As a text in ISO 8601. The menu has no input for it, so only other entries can give one.
    DateTime,
    /// The index of one of the options that the entry returns; the first when none is given.
    Enumeration,
    /// The same, but it stays empty when none is given.
    Choice,
};

struct CheatParameter {
    std::string name;
    CheatType type;
    /// What its input holds at first.
    CheatValue defaultValue{};
};

/// A value does not fit the parameter that it was meant for.
class CheatConversionError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

std::string cheatText(const CheatValue& value);
/// Strictly, whatever the locale, and within the type's range. No value at all gives zero, false or the empty text.
CheatValue convertCheatValue(const CheatValue& value, CheatType type);

} // namespace bwk
