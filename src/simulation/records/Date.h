#pragma once

#include <compare>
#include <string>
#include <string_view>

namespace bwk {

class JsonValue;

/// A date of the game's calendar: twelve months of four weeks, and no days.
struct Date {
    static constexpr int TIME_WEEKS_MONTH = 4;
    static constexpr int TIME_MONTHS_YEAR = 12;
    static constexpr int TIME_WEEKS_YEAR = TIME_WEEKS_MONTH * TIME_MONTHS_YEAR;
    static constexpr char separator = '/';

    int year = 0;
    int month = 1;
    int week = 1;

    auto operator<=>(const Date&) const = default;

    // The text form "year/month/week".
    std::string ToString() const;
    /// Throws `std::invalid_argument` unless the text begins with three numbers.
    static Date FromString(std::string_view text);

    // The company's week number, which is 0 on 1/1/1.
    static Date fromWeekNumber(double weekNumber);
    int weekNumber() const;
    /// The week in which a catalogue date falls, in a game of the given length.
    double weekNumber(float gameLengthModifier) const;

    /// Counts from 1 on 1/1/1.
    double GetTotalWeek() const;
    Date AddWeeks(int weeks) const;

    // Stretching, which works on the raw count 48 × year + 4 × month + week. That count can come back as month 0 or
    // week 0; `precise` turns those into the last month or week before.
    static Date FromWeeks(double weekFraction, bool precise);
    static void ConvertZeros(Date& date);
    Date NormalizedToGameLength(double coefficient, bool precise) const;

    // The wall clock: milliseconds from 1970 to the device's local time.
    static double now();
    static double getTime() { return now(); }

    /// Written as an object; data files may also use the text form.
    void describe(JsonValue& value);
};

} // namespace bwk
