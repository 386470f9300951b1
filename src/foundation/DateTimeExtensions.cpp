/*
 * Turns the span between two times into a translated phrase. The span is cut to whole seconds and
 * compared with a table of units, and the first threshold it reaches decides both the count and
 * the term. The shorter overloads supply the engine's wall time as the end of the span.
 */
#include "foundation/DateTimeExtensions.h"

#include "engine/core/Engine.h"
#include "foundation/helpers/Formatting.h"
#include "foundation/helpers/Localize.h"

#include <algorithm>
#include <array>

namespace bwk::DateTimeExtensions {
namespace {

using namespace std::chrono;

struct Unit {
    /// The shortest span that is told in this unit.
    seconds threshold;
    seconds length;
    const char* singularTerm;
    const char* pluralTerm;
};

// Largest first, because the search stops at the first match. With thresholds of 366 and 31 days,
// a span of 365 days counts as 12 months and one of 30 days stays 30 days.
constexpr std::array<Unit, 6> UNITS{{
    {days(366), days(365), "save_time_year", "save_time_years"},
    {days(31), days(30), "save_time_month", "save_time_months"},
    {days(1), days(1), "save_time_day", "save_time_days"},
    {hours(1), hours(1), "save_time_hour", "save_time_hours"},
    {minutes(1), minutes(1), "save_time_min", "save_time_mins"},
    {seconds(0), seconds(1), "save_time_sec", "save_time_secs"},
}};

} // namespace

std::string TimeAgo(system_clock::time_point date, system_clock::time_point relativeTo) {
    const auto span = duration_cast<seconds>(relativeTo - date);
    if (span == seconds(0))
        return BWKExtensions::LocalizeTerm("save_time_now", "ui");
    for (const Unit& unit : UNITS) {
        if (span < unit.threshold)
            continue;
        const auto count = span / unit.length;
        const char* term = count == 1 ? unit.singularTerm : unit.pluralTerm;
        return BWKExtensions::format(BWKExtensions::LocalizeTerm(term, "ui"), count);
    }
    // Only a negative span gets here, as the last threshold is 0.
    return "-";
}

std::string TimeAgo(system_clock::time_point date) {
    return TimeAgo(date, Engine::current().wallTime());
}

std::string TimeSince(system_clock::time_point date) {
    return TimeAgo(std::min(date, Engine::current().wallTime()));
}

} // namespace bwk::DateTimeExtensions
