/*
 * Tells whether a date's week equals the whole part of a running week: 5.7 matches week 5.
 */
#include "market/news/TimelineTools.h"

#include "simulation/General.h"
#include "simulation/RulesServices.h"

#include <cmath>

namespace bwk {

bool TimelineTools::isDue(const Date& date, double week) const {
    return week >= 1 && services.general.getWeekFromDateString(date) == std::floor(week);
}

} // namespace bwk
