#pragma once

#include <chrono>
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace bwk {

class JsonValue;

/// The moment of a save, stored as ISO 8601 text with the device's offset. Two of them compare as instants.
class SaveTime {
public:
    using WallTime = std::chrono::system_clock::time_point;

    /// The start of year 1, which is earlier than any save.
    SaveTime() = default;
    explicit SaveTime(WallTime time);
    static SaveTime now();
    /// Now, or just after another save that claims to be later because the clock has been set back since.
    static SaveTime nowAfter(const SaveTime& previous);

    /// Absent when the text is no date. A text without an offset is the device's local time.
    static std::optional<SaveTime> parse(std::string_view text);
    std::string ToString() const;
    /// The nearest time that the system's clock can express.
    WallTime toWallTime() const;

    bool operator==(const SaveTime& other) const { return sinceEpoch == other.sinceEpoch; }
    std::strong_ordering operator<=>(const SaveTime& other) const { return sinceEpoch <=> other.sinceEpoch; }

    void describe(JsonValue& value);

private:
    using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
    static constexpr Ticks EARLIEST = std::chrono::sys_days(std::chrono::year(1) / 1 / 1).time_since_epoch();

    Ticks sinceEpoch = EARLIEST;
    std::chrono::minutes offset{0};
};

} // namespace bwk
