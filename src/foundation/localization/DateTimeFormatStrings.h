#pragma once

#include <string>
#include <string_view>

namespace bwk {

/// How one language says "{0} days ago" and the like. The save slots use the "ui" terms instead.
struct DateTimeFormatStrings {
    std::string SecondAgo, SecondsAgo;
    std::string MinuteAgo, MinutesAgo;
    std::string HourAgo, HoursAgo;
    std::string DayAgo, DaysAgo;
    std::string MonthAgo, MonthsAgo;
    std::string YearAgo, YearsAgo;
};

namespace DateTimeExtensions {

/// The formats of a culture such as "de-AT" or "zh-Hant", from `data/timeAgoFormats.json`; English if it has none.
DateTimeFormatStrings GetFormatString(std::string_view culture);

} // namespace DateTimeExtensions
} // namespace bwk
