#include "market/reviews/Reviews.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

/// The weeks by which the barrier's climb lengthens for each small game's worth of development time.
constexpr double CLIMB_WEEKS_PER_SIZE = 9;
/// Every record raises the next target by at least this share of the barrier.
constexpr double SMALLEST_INCREASE = 0.1;
/// Out of the garage, no record raises it by more than this share of the one before.
constexpr double LARGEST_INCREASE = 0.2;

/// How much further than last time the reviewers expect the next game to leap.
double expectedGrowth(int year) {
    if (year <= 6)
        return 1.15;
    return year <= 23 ? 1.2 : 1.1;
}

} // namespace

double Reviews::getCurrentTopScoreBarrier(const Company& company) const {
    if (company.lastTopScore == 0)
        return INITIAL_TOP_SCORE_BARRIER;
    const double growth = expectedGrowth(company.getCurrentDate().year);
    const double target = std::floor(company.lastTopScore + growth * company.lastTopScoreIncrease);
    if (!company.lastTopScoreWeek)
        return target;

    const double sizeFactor = services.general.GetGameSizeDurationFactor(company.lastTopScoreGameSize);
    const double climbWeeks = CLIMB_WEEKS_PER_SIZE * sizeFactor + WEEKS_UNTIL_EVEN;
    if (company.currentWeek >= *company.lastTopScoreWeek + climbWeeks)
        return target;
    const double start = company.previousTopScore.value_or(INITIAL_TOP_SCORE_BARRIER);
    return std::floor(start + (target - start) * (company.currentWeek - *company.lastTopScoreWeek) / climbWeeks);
}

void Reviews::updateTopScore(Company& company, double score) const {
    const double record = company.lastTopScore;
    const bool hasRecord = record != 0;
    if (hasRecord && score <= record)
        return;

    const double barrier = getCurrentTopScoreBarrier(company);
    double increase = std::max(score - (hasRecord ? record : barrier), SMALLEST_INCREASE * barrier);
    if (hasRecord && company.currentLevel >= OfficeLevel::OFFICE)
        increase = std::min(increase, LARGEST_INCREASE * record);
    const double oldLevel = std::min(barrier, std::max(record, INITIAL_TOP_SCORE_BARRIER));

    company.lastTopScoreIncrease = increase;
    company.previousTopScore = std::min(score, oldLevel + std::abs(score - oldLevel) / 3);
    company.lastTopScore = score;
    company.lastTopScoreWeek = company.currentWeek;
    company.lastTopScoreGameSize = company.currentGame->gameSize;
}

void Reviews::setTopScoreAchievement(Company& company, double score) const {
    ++company.topScoreAchievements;
    company.currentGame->flags.topScore = true;
    updateTopScore(company, score);
}

} // namespace bwk
