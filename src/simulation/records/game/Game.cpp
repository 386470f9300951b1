/*
 * Sets up a new game and answers questions about its size, rating, team and report from its own
 * record, the company and the configuration. Making a game also changes the company's waiting
 * convention hype, so the order in which games are made matters.
 */
#include "simulation/records/game/Game.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "market/sales/Sales.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr double CONVENTION_HYPE_DECAY = 3;
constexpr int YEARS_TO_WRITE_A_REPORT = 2;

} // namespace

Game::Game(RulesServices& services, Company& company) : services(services) {
    id = Company::getGUID();
    // With 10 points waiting, this game gets 10 and the company keeps floor(10 / 3) = 3; the next
    // game gets 3 and leaves 1.
    if (company.conferenceHype) {
        hypePoints = *company.conferenceHype;
        company.conferenceHype = std::floor(hypePoints / CONVENTION_HYPE_DECAY);
    }
    unitPrice = Sales::getUnitPrice(*this);
}

GameSize Game::GameSizeFromString(std::string_view text) {
    // The position in this list becomes the enum value, so names and enumerators must share one
    // order, counted from zero. Unknown text gives small.
    const auto names = jsonEnumNames(bwk::GameSize{});
    const auto found = std::ranges::find(names, text);
    return found == names.end() ? bwk::GameSize::small : static_cast<bwk::GameSize>(found - names.begin());
}

ERatingType Game::GameRating() const {
    return services.gameConfig.GetRatingByScore(score);
}

std::string Game::getGenreDisplayName() const {
    if (!genre)
        return {};
    return genre->NameLocalized() + (secondGenre ? "-" + secondGenre->NameLocalized() : "");
}

int Game::platformCount() const {
    return BWKExtensions::count(platforms, [](const PlatformPtr& platform) { return platform != nullptr; });
}

double Game::getRatioWorked(const Character& staff) const {
    const auto worked = flags.staffContribution.find(staff.id);
    if (BWKExtensions::IsNull(flags.devTime) || worked == flags.staffContribution.end())
        return 0;
    return worked->second / flags.devTime;
}

bool Game::isStaffResponsibilityEnabled() const {
    return gameSize != "small";
}

bool Game::canDoPostMortem() const {
    const Company& company = services.company();
    // Calendar years count, not elapsed weeks: a game released in the last week of year 3
    // qualifies until year 4 ends.
    const int yearsSinceRelease = company.getCurrentDate().year - Company::getDate(releaseWeek).year;
    const bool isBeingWritten = std::ranges::any_of(
        company.staff, [this](const CharacterPtr& member) { return member->flags.postMortemGameId == id; });
    return !flags.postMortemCompleted && !isBeingWritten && company.currentWeek > releaseWeek &&
           yearsSinceRelease < YEARS_TO_WRITE_A_REPORT;
}

} // namespace bwk
