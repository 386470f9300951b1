/*
 * Turns a head count into a sales factor, hype and new fans, by formulas scaled to a million
 * people.
 */
#include "simulation/general/Crowd.h"

#include "simulation/records/company/Company.h"

#include <algorithm>
#include <cmath>

namespace bwk::Crowd {
namespace {

constexpr double MILLION = 1'000'000;
constexpr double SALES_SHARE_PER_MILLION = 0.1;
constexpr double HYPE_PER_MILLION = 200;
constexpr double MAX_HYPE = 200;
/// The fans grow this many times slower than the sales.
constexpr double FAN_GROWTH_DIVISOR = 10;

} // namespace

double salesFactor(double people) {
    return 1 + SALES_SHARE_PER_MILLION * (people / MILLION);
}

// Half a million people give 100, and the limit is reached at one million.
double hype(double people) {
    return std::min(MAX_HYPE, std::floor(HYPE_PER_MILLION * (people / MILLION)));
}

double newFans(double people, const Company& company) {
    const double factor = salesFactor(people);
    // For 2.5 million people the factor is 1.25, so 50,000 fans bring 0.25 * 50,000 / 10 = 1,250.
    return std::floor((factor - std::floor(factor)) * static_cast<double>(company.fans()) / FAN_GROWTH_DIVISOR);
}

} // namespace bwk::Crowd
