/*
 * Decides what share of a game's copies is pirated and takes them out of its sales.
 * calculatePiracyPenalty compares the game's copy protection with what its year calls for and
 * draws a piracy factor from that and the score; sufferPiracy then turns the factor into copies,
 * records them in the game's flags and may send the company a player's letter. The penalty has to
 * be calculated first, since its result is passed to sufferPiracy.
 */
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "market/sales/PlayerMail.h"
#include "market/sales/Sales.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

// The share of copies that are pirated, by review score from 1.
constexpr std::array UNPROTECTED_PIRACY{0.95, 0.9, 0.85, 0.8, 0.75, 0.8, 0.85, 0.9, 0.9, 0.92};
constexpr std::array PROTECTED_PIRACY{0.05, 0.05, 0.05, 0.1, 0.1, 0.15, 0.2, 0.25, 0.25, 0.3};
constexpr double WORST_PIRACY = 0.98;

/// The strengths of the versions of copy protection, oldest first.
constexpr std::array DRM_STRENGTHS{2, 4, 6, 8, 10, 12};
/// Later versions stay out of the honest player's way.
constexpr int LAST_INTRUSIVE_STRENGTH = 6;

/// How a game's copy protection compares with what the pirates of the day can crack; stored in its flags.
enum DrmFit { OUTDATED = -1, ABSENT, CURRENT, ADVANCED };

std::optional<int> drmStrengthOf(const Game& game) {
    const auto drm = std::ranges::find(game.features, "DRM", &ResearchItem::subCategory);
    return drm == game.features.end() ? std::nullopt : (*drm)->v;
}

// With a length modifier of 1, a version lasts 5 years: year 12 gives 2.4, so index 2 and an
// expected strength of 6. The clamp keeps late years at the newest version.
DrmFit judgeDrm(const Game& game, int year, float gameLengthModifier) {
    const auto strength = drmStrengthOf(game);
    if (!strength)
        return ABSENT;
    const float yearsPerVersion = 5 / gameLengthModifier;
    const int expected = Clamp(FloorToInt(static_cast<float>(year) / yearsPerVersion), 0, DRM_STRENGTHS.size() - 1);
    if (*strength == DRM_STRENGTHS[expected])
        return CURRENT;
    // A strength that is not in the table counts as outdated, however high it is.
    return contains(DRM_STRENGTHS, *strength) && *strength > DRM_STRENGTHS[expected] ? ADVANCED : OUTDATED;
}

// A score of 8.4 uses the eighth entry: 0.25 for current protection, 0.15 for advanced, at most
// 0.6 for outdated and at most 0.9 without any. Advanced protection can fall below 0 at low
// scores, which the caller clamps.
double drawPiracy(Company& company, DrmFit fit, double score) {
    const int row = Clamp(RoundToInt(static_cast<float>(score)), 1, 10) - 1;
    switch (fit) {
        case CURRENT: return PROTECTED_PIRACY[row];
        case ADVANCED: return PROTECTED_PIRACY[row] - 0.1;
        case OUTDATED: return UNPROTECTED_PIRACY[row] - 0.3 - 0.1 * company.getRandom();
        case ABSENT: break;
    }
    return UNPROTECTED_PIRACY[row] - 0.1 * company.getRandom();
}

void maybeReceiveMail(Company& company, const Game& game, const PiracyPenalty& piracy) {
    if (company.getRandom() > 0.3)
        return;
    // An empty optional compares as less than any number, so hasDrm has to be tested before the
    // strength.
    if (!piracy.hasDrm && piracy.piracyFactor > 0)
        PlayerMail::spawnPirateStory(company, game);
    else if (piracy.hasDrm && company.getRandom() < 0.2 && drmStrengthOf(game) <= LAST_INTRUSIVE_STRENGTH)
        PlayerMail::spawnDrmStory(company, game);
}

} // namespace

PiracyPenalty Sales::calculatePiracyPenalty(Company& company, Game& game, double score) const {
    if (!company.flags.pirateMode)
        return {};
    const DrmFit fit = judgeDrm(game, company.getCurrentDate().year, services.gameManager.GameLengthModifier());
    game.flags.drmStrength = fit;
    const double piracy = drawPiracy(company, fit, score);
    const double variation = company.getRandom() * 0.05;
    const int sign = randomSign(company);
    return {.hasDrm = fit != ABSENT, .piracyFactor = std::clamp(piracy + variation * sign, 0.0, WORST_PIRACY)};
}

// Returns the number of copies to take off and leaves the subtraction to the caller.
double Sales::sufferPiracy(Company& company, Game& game, const PiracyPenalty& piracy, double units) {
    if (piracy.piracyFactor > 0)
        game.flags.pirated = true;
    maybeReceiveMail(company, game, piracy);
    const double pirated = RoundToInt(static_cast<float>(units * piracy.piracyFactor));
    // Of 1,000 units, 250 pirated give 100 - 0.1 * 750 = 25 percent. Zero units would mean a
    // division by zero.
    game.flags.piracyRate = units == 0 ? 0 : RoundToDecimals(100 - 100 / units * (units - pirated), 2);
    return pirated;
}

} // namespace bwk
