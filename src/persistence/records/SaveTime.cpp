/*
 * Turns moments into ISO 8601 text and back, and produces dates for new saves that follow earlier
 * ones. A time is held as an instant in ticks of a ten-millionth of a second, plus an offset that
 * serves the text alone. `parse` and `ToString` have to mirror each other, since `nowAfter` uses
 * one to test the other. The default time is a special case in both: it is written without an
 * offset and read back unchanged.
 */
#include "persistence/records/SaveTime.h"

#include "engine/core/Engine.h"
#include "foundation/json/JsonValue.h"

#include <fmt/format.h>

#include <algorithm>
#include <ctime>
#include <regex>

namespace bwk {
namespace {

using namespace std::chrono;

// One digit for each power of ten in a tick, so seven digits of fraction are a count of ticks.
constexpr std::size_t FRACTION_DIGITS = 7;
constexpr std::size_t LONGEST_TEXT = 64;

minutes localOffsetAt(seconds sinceEpoch) {
    const std::time_t instant = sinceEpoch.count();
    std::tm local{};
    localtime_r(&instant, &local);
    return duration_cast<minutes>(seconds(local.tm_gmtoff));
}

} // namespace

// `offset` is computed from `sinceEpoch`, which works because that member is declared first and so
// is initialised first.
SaveTime::SaveTime(WallTime time)
    : sinceEpoch(floor<Ticks>(time.time_since_epoch())), offset(localOffsetAt(floor<seconds>(sinceEpoch))) {}

SaveTime SaveTime::now() {
    return SaveTime(Engine::current().wallTime());
}

SaveTime SaveTime::nowAfter(const SaveTime& previous) {
    const SaveTime today = now();
    SaveTime time = today;
    // One tick past the previous save keeps the order strict. With the clock at 10:00 and a
    // previous save at 12:00 the same day, in the same offset, the result is 12:00:00.0000001.
    time.sinceEpoch = std::max(time.sinceEpoch, previous.sinceEpoch + Ticks(1));
    // Nothing can follow the end of the calendar, and a date beyond it would make the save unreadable.
    return parse(time.ToString()) ? time : today;
}

std::optional<SaveTime> SaveTime::parse(std::string_view text) {
    // The values are the numbers of the pattern's capture groups, with the nested sign and offset
    // groups counted after the zone. A group added or moved in the pattern needs the same change
    // here.
    enum Part { Year = 1, Month, Day, Hour, Minute, Second, Fraction, Zone, Sign, OffsetHours, OffsetMinutes };
    // Every save is dated after all others, even after one from the end of the last year with four digits.
    static const std::regex pattern(
        R"((\d{4}|10000)-(\d\d)-(\d\d)[T ]([01]\d|2[0-3]):([0-5]\d):([0-5]\d)(?:\.(\d+))?(Z|([+-])(\d\d):(\d\d))?)");
    std::cmatch parts;
    if (text.size() > LONGEST_TEXT || !std::regex_match(text.begin(), text.end(), parts, pattern))
        return std::nullopt;
    const auto number = [&parts](Part part) { return parts[part].matched ? std::stoi(parts[part]) : 0; };
    const year_month_day date = year(number(Year)) / number(Month) / number(Day);
    if (!date.ok())
        return std::nullopt;

    std::string fraction = parts[Fraction];
    // Pads or cuts to whole ticks: "5" becomes 5000000, half a second, and "123456789" becomes
    // 1234567. The cut also keeps the number within `int`.
    fraction.resize(FRACTION_DIGITS, '0');
    const Ticks localTime = sys_days(date).time_since_epoch() + hours(number(Hour)) + minutes(number(Minute)) +
                            seconds(number(Second)) + Ticks(std::stoi(fraction));
    SaveTime time;
    // For `Z` the sign and offset groups are unmatched and count as zero, which gives an offset of
    // 0.
    if (parts[Zone].matched)
        time.offset = (parts[Sign] == "-" ? -1 : 1) * (hours(number(OffsetHours)) + minutes(number(OffsetMinutes)));
    else if (localTime != EARLIEST)
        time.offset = localOffsetAt(floor<seconds>(localTime));
    time.sinceEpoch = localTime - time.offset;
    return time;
}

std::string SaveTime::ToString() const {
    const Ticks localTime = sinceEpoch + offset;
    // Rounding down rather than towards zero keeps the time of day positive before 1970: one tick
    // before the epoch is 23:59:59.9999999 of the day before.
    const days wholeDays = floor<days>(localTime);
    const year_month_day date{sys_days(wholeDays)};
    const hh_mm_ss timeOfDay(localTime - wholeDays);
    std::string text = fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}", static_cast<int>(date.year()),
                                   static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()),
                                   timeOfDay.hours().count(), timeOfDay.minutes().count(), timeOfDay.seconds().count());
    if (timeOfDay.subseconds().count() != 0) {
        // Pads to seven digits and then strips trailing zeros, so 5000000 ticks give ".5" and 50
        // give ".000005". As the count is not zero, a digit remains after the point.
        text += fmt::format(".{:0{}}", timeOfDay.subseconds().count(), FRACTION_DIGITS);
        text.erase(text.find_last_not_of('0') + 1);
    }
    if (sinceEpoch == EARLIEST)
        return text;
    // The parts are absolute values and the sign is separate, so -210 minutes are written as
    // "-03:30".
    const hh_mm_ss zone(offset);
    return text +
           fmt::format("{}{:02}:{:02}", zone.is_negative() ? '-' : '+', zone.hours().count(), zone.minutes().count());
}

SaveTime::WallTime SaveTime::toWallTime() const {
    // Times before 1970, the default one included, become the epoch.
    return WallTime(std::clamp(sinceEpoch, Ticks::zero(), floor<Ticks>(WallTime::duration::max())));
}

void SaveTime::describe(JsonValue& value) {
    std::string text = ToString();
    value(text);
    if (value.writing())
        return;
    const std::optional<SaveTime> time = parse(text);
    if (!time)
        value.fail("expected a date and time");
    *this = *time;
}

} // namespace bwk
