/*
 * Converts dates of the 48-week calendar to and from text, week numbers and JSON, and moves or
 * stretches them. Two counts of weeks are in use and must not be mixed: `weekNumber` is 0 on
 * 1/1/1, while the raw count behind `NormalizedToGameLength` and `FromWeeks` is 53 there. `now`
 * stands apart from the calendar and reads the device's clock.
 */
#include "simulation/records/Date.h"

#include "foundation/helpers/Rounding.h"
#include "foundation/json/JsonFields.h"

#include <charconv>
#include <chrono>
#include <cmath>
#include <ctime>
#include <stdexcept>

namespace bwk {

using BWKExtensions::FloorToInt;

namespace {

// Months and weeks are counted from 1 and are not reduced first, so 1/1/1 gives 48 + 4 + 1 = 53.
int rawWeekCount(const Date& date) {
    return Date::TIME_WEEKS_YEAR * date.year + Date::TIME_WEEKS_MONTH * date.month + date.week;
}

} // namespace

std::string Date::ToString() const {
    return std::to_string(year) + separator + std::to_string(month) + separator + std::to_string(week);
}

// Month 13 or week 9 is accepted, since only the number format is checked. Text after a third
// separator is ignored, but "12/3" fails because its third part is empty.
Date Date::FromString(std::string_view text) {
    Date date;
    std::string_view rest = text;
    for (int* part : {&date.year, &date.month, &date.week}) {
        const std::string_view digits = rest.substr(0, rest.find(separator));
        const auto [end, error] = std::from_chars(digits.begin(), digits.end(), *part);
        if (error != std::errc{} || end != digits.end())
            throw std::invalid_argument("\"" + std::string(text) + "\" is not a date");
        // The last part has no separator after it, so the length is capped: removing more than is
        // left would be undefined.
        rest.remove_prefix(std::min(rest.size(), digits.size() + 1));
    }
    return date;
}

// Inverse of `weekNumber`: 53 is 13.25 months, which gives 2/2/2. The number must not be negative,
// because `fmod` keeps the sign and -1 would give month 0 and week 0.
Date Date::fromWeekNumber(double weekNumber) {
    const double weeks = std::floor(weekNumber);
    const double months = weeks / TIME_WEEKS_MONTH;
    return {FloorToInt(months / TIME_MONTHS_YEAR + 1), FloorToInt(std::fmod(months, TIME_MONTHS_YEAR) + 1),
            FloorToInt(std::fmod(weeks, TIME_WEEKS_MONTH) + 1)};
}

int Date::weekNumber() const {
    return rawWeekCount(*this) - rawWeekCount({1, 1, 1});
}

double Date::weekNumber(float gameLengthModifier) const {
    return std::nearbyint(static_cast<double>(weekNumber()) * gameLengthModifier);
}

double Date::GetTotalWeek() const {
    return weekNumber() + 1;
}

// Counts from zero while carrying: 1/12/3 plus 2 gives week index 4, then month index 12, and so
// 2/1/1. The week index must not be negative, as integer division does not borrow from the month
// before.
Date Date::AddWeeks(int weeks) const {
    const int weekIndex = weeks + week - 1;
    const int monthIndex = month + weekIndex / TIME_WEEKS_MONTH - 1;
    return {year + monthIndex / TIME_MONTHS_YEAR, monthIndex % TIME_MONTHS_YEAR + 1, weekIndex % TIME_WEEKS_MONTH + 1};
}

// A started week counts as whole. The raw count 148 of 2/12/4 comes back as 3/1/0, which `precise`
// turns into 2/12/4 again.
Date Date::FromWeeks(double weekFraction, bool precise) {
    const double weeks = std::fmod(weekFraction, TIME_WEEKS_MONTH);
    const int years = FloorToInt(weekFraction / TIME_WEEKS_YEAR);
    const double months = (weekFraction - weeks - TIME_WEEKS_YEAR * years) / TIME_WEEKS_MONTH;
    Date date{years, static_cast<int>(std::ceil(months)), static_cast<int>(std::ceil(weeks))};
    if (precise)
        ConvertZeros(date);
    return date;
}

// The week goes first, because borrowing a month for it can bring the month to 0: 3/1/0 becomes
// 3/0/4 and then 2/12/4.
void Date::ConvertZeros(Date& date) {
    if (date.week == 0) {
        date.week = TIME_WEEKS_MONTH;
        --date.month;
    }
    if (date.month <= 0) {
        date.month += TIME_MONTHS_YEAR;
        --date.year;
    }
}

Date Date::NormalizedToGameLength(double coefficient, bool precise) const {
    return FromWeeks(rawWeekCount(*this) * coefficient, precise);
}

// Adds the local offset from UTC, so one hour east of it the result is 3,600,000 ahead of Unix
// time. It also jumps when daylight saving starts or ends.
double Date::now() {
    using namespace std::chrono;
    const auto instant = system_clock::now();
    const std::time_t wholeSeconds = system_clock::to_time_t(instant);
    std::tm local{};
    localtime_r(&wholeSeconds, &local);
    return duration<double, std::milli>(instant.time_since_epoch() + seconds(local.tm_gmtoff)).count();
}

// A malformed text is reported through `fail` and leaves the date unchanged, since the exception
// comes before the assignment.
void Date::describe(JsonValue& value) {
    if (value.reading() && value.isString()) {
        std::string text;
        value(text);
        try {
            *this = FromString(text);
        } catch (const std::invalid_argument& error) {
            value.fail(error.what());
        }
        return;
    }
    value.object([this](JsonFields& fields) {
        fields("year", year);
        fields("month", month);
        fields("week", week);
    });
}

} // namespace bwk
