/*
 * Joins Qt's local date and time, whole seconds only, with a fraction worked out by chrono and the
 * offset from UTC.
 */
#include "engine/system/IsoTime.h"

#include "engine/system/QtText.h"

#include <QDateTime>
#include <fmt/format.h>

namespace bwk::IsoTime {
namespace {

using namespace std::chrono;

/// Qt stops at milliseconds, so the fraction of a second is handled apart.
using Fraction = duration<std::int64_t, std::ratio<1, 10'000'000>>;
constexpr int FRACTION_DIGITS = 7;

} // namespace

std::string format(system_clock::time_point time) {
    // Rounding down, also before 1970, keeps the fraction from being negative.
    const auto wholeSeconds = floor<seconds>(time);
    const QDateTime local = QDateTime::fromSecsSinceEpoch(wholeSeconds.time_since_epoch().count());
    std::string fraction = fmt::format(".{:0{}}", floor<Fraction>(time - wholeSeconds).count(), FRACTION_DIGITS);
    // Half a second arrives as ".5000000" and leaves as ".5"; a whole second loses its zeros and
    // then the point.
    while (fraction.ends_with('0') || fraction == ".")
        fraction.pop_back();
    const int offsetMinutes = std::abs(local.offsetFromUtc()) / 60;
    return fmt::format("{}{}{}{:02}:{:02}", fromQt(local.toString("yyyy-MM-ddTHH:mm:ss")), fraction,
                       local.offsetFromUtc() < 0 ? '-' : '+', offsetMinutes / 60, offsetMinutes % 60);
}

} // namespace bwk::IsoTime
