/*
 * Keeps the state of the player's company: its money, fans, staff, games, research and
 * notifications. Changes to cash and research points pass through setters that limit the value,
 * store it and then call a change hook, while a change in fans is first collected in `fansChange`.
 * The founder has to stay first in `staff`, since several lookups rely on that position. Questions
 * about what can be developed come down to `hasResearched`. Random numbers from `getRandom` are
 * counted, so that `restartRandom` can return to the same place in the sequence.
 */
#include "simulation/records/company/Company.h"

#include "catalogue/FindById.h"
#include "catalogue/platforms/PlatformShim.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/news/Media.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace bwk {
namespace {

constexpr double FOUNDER_SKILL = 0.6;
constexpr double FOUNDER_QUALITY = 0.2;
constexpr float LARGEST_SEED = 65'535;

struct BoothOffer {
    double standFactor;
    std::int64_t cost;
    const char* name;
    const char* description;
};

// The position decides the id, which `LocalizeBoothTexts` sets to the index plus 1, so reordering
// or inserting rows changes the ids of the booths. The texts here are the untranslated originals.
constexpr BoothOffer BOOTH_OFFERS[] = {
    {0.3, 80'000, "Small Booth",
     "This is a small pop up stand where we can show our marketing material. It isn't very impressive but a common "
     "setup at the G3."},
    {0.5, 500'000, "Medium Booth",
     "This is a larger booth in a better location. We should expect more visitors with this booth and have space to "
     "give away demos of our games."},
    {1.3, 1'500'000, "Large Booth",
     "With this package we get our own section in the main hall of the G3. We can expect a large number of visitors."},
    {2, 0, "Custom", ""},
};

/// A count stops short of its type's limit by its own size, so that the next gain cannot overflow it.
template <class Count>
Count keptBelowLimit(Count wanted, Count current) {
    // One less than the maximum, and the same on the negative side, so that `abs` never meets the
    // lowest value, which has no positive counterpart. With a current count of 1,000,000, an `int`
    // can be set to 2,146,483,646 at most.
    constexpr Count highest = std::numeric_limits<Count>::max() - 1;
    return std::clamp<Count>(wanted, -highest, highest - std::abs(current));
}

// Cuts towards zero, so -2.7 becomes -2. NaN and numbers out of range are dealt with first,
// because converting them would be undefined.
int truncatedToInt(double number) {
    constexpr double highest = std::numeric_limits<int>::max();
    return std::isnan(number) ? 0 : static_cast<int>(std::clamp(number, -highest, highest));
}

} // namespace

// The founder is added before anyone else and so gets index 0, which `PlayerCharacter` and
// `GetAnyNpcEmployee` depend on.
Company::Company(RulesServices& services, std::string name) : services(services) {
    this->name = std::move(name);
    staff.push_back(CreateInitialCharacter(Character::BOSS_ID));
    LocalizeBoothTexts();
}

// The balance may be negative. The hook runs after the new balance is stored, so it finds the
// changed value.
void Company::setCash(double amount) {
    constexpr double largest = std::numeric_limits<double>::max();
    cashBalance = std::clamp(amount, -largest, std::abs(largest - std::abs(cashBalance)) - 1);
    OnCacheNumberChanged();
}

void Company::setFans(std::int64_t count) {
    fanCount = keptBelowLimit(count, fanCount);
    OnFansNumberChanged();
}

void Company::setResearchPoints(int points) {
    researchPointBalance = keptBelowLimit(points, researchPointBalance);
    OnResearchPointsChanged();
}

// An empty label changes the balance without an entry in the log. The entry holds the amount asked
// for, even if the setter limited the balance.
void Company::adjustCash(double amount, const std::string& label) {
    setCash(cash() + amount);
    if (!label.empty())
        cashLog.push_back({amount, label});
}

// Only adds to the pending change and leaves the fan count alone. The pending loss cannot exceed
// the present fans: with 100 fans and -80 pending, a further -50 gives -100, not -130.
void Company::adjustFans(double change) {
    fansChange = std::max(-static_cast<double>(fans()), fansChange + change);
    services.office.ForceFanCashLog();
}

// Without a current game the amount is dropped.
void Company::adjustHype(double amount) {
    if (currentGame)
        currentGame->hypePoints += amount;
}

// The fraction is cut off before adding, and the sum is formed as a `double` so that it cannot
// overflow an `int`. The log shows the truncated amount, even where the setter limits the new
// balance.
void Company::adjustRP(double amount) {
    const int points = truncatedToInt(amount);
    setResearchPoints(truncatedToInt(static_cast<double>(researchPoints()) + points));
    services.office.ShowResearchCashLog(points);
}

// Does not add the character to `staff`; that is left to the caller. `Initialize` comes last, when
// the id, name and factors are in place.
CharacterPtr Company::CreateInitialCharacter(std::string id) const {
    auto founder = std::make_shared<Character>(services);
    founder->id = std::move(id);
    founder->name = PlatformShim::getUserName();
    founder->designFactor = founder->technologyFactor = founder->speedFactor = founder->researchFactor = FOUNDER_SKILL;
    founder->qualityFactor = FOUNDER_QUALITY;
    founder->Initialize();
    return founder;
}

CharacterPtr Company::PlayerCharacter() const {
    return staff.empty() ? nullptr : staff.front();
}

std::string Company::PlayerName() const {
    return staff.empty() ? std::string() : staff.front()->name;
}

CharacterPtr Company::getStaffById(std::string_view id) const {
    return findById(staff, id);
}

bool Company::ExistsStaffWithId(std::string_view id) const {
    return getStaffById(id) != nullptr;
}

// Starts at index 1 to leave out the founder, and gives null when there is nobody else. The draw
// bypasses `getRandom`, so it does not move the counted sequence.
CharacterPtr Company::GetAnyNpcEmployee() const {
    return staff.size() < 2 ? nullptr : staff[UnreplayedRandom::range(1, static_cast<int>(staff.size()))];
}

// Falls back on the founder when there are no others, and gives null only for an empty staff.
CharacterPtr Company::GetAnyEmployee() const {
    return staff.size() < 2 ? PlayerCharacter() : GetAnyNpcEmployee();
}

// Replaces the current game. The number in the title follows the games already logged, so after
// three the next is number 4. Workloads are cleared so that none carries over from the game
// before.
GamePtr Company::createNewGame() {
    currentGame = std::make_shared<Game>(services, *this);
    currentGame->title = BWKExtensions::localize("Game #", "followed by number") + std::to_string(gameLog.size() + 1);
    currentGame->flags.featureResponsibility = flags.featureResponsibility;
    for (const CharacterPtr& member : staff)
        member->flags.workload.reset();
    services.telemetry.OnFtueGameStarted();
    return currentGame;
}

// A release week of 0 means not yet released. A game whose costs are still null does not count as
// in development either.
bool Company::isCurrentlyDevelopingGame() const {
    return currentGame && BWKExtensions::IsNotNull(currentGame->costs) && currentGame->releaseWeek == 0;
}

// Both bounds are exclusive, and an absent one leaves that side open. Without a current game the
// answer is false, even with no bounds at all.
bool Company::isGameProgressBetween(std::optional<double> low, std::optional<double> high) const {
    if (!currentGame)
        return false;
    const double progress = services.gameManager.getCurrentGameProgress();
    return (!high || progress < *high) && (!low || *low < progress);
}

GamePtr Company::getGameById(std::string_view id) const {
    return findById(gameLog, id);
}

// A game drops out as soon as another logged game names it as its predecessor, so it can be
// continued once.
GameList Company::getPossibleGamesForSequel() const {
    return BWKExtensions::filter(gameLog, [this](const GamePtr& game) {
        return std::ranges::none_of(gameLog, [&game](const GamePtr& other) { return other->sequelTo == game->id; });
    });
}

GameList Company::getPossibleGamesForPack() const {
    return BWKExtensions::filter(
        gameLog, [](const GamePtr& game) { return game->flags.mmo && !game->soldOut && !game->flags.saleCancelled; });
}

// The comparison is strict, so a game does not count during its release week, nor while its
// current sales bring in nothing.
bool Company::isMMOInSale() const {
    return std::ranges::any_of(getPossibleGamesForPack(), [this](const GamePtr& game) {
        return game->releaseWeek < currentWeek && game->currentSalesCash > 0;
    });
}

// Of several games with equal sales the earliest in the log wins. The check for an empty log is
// needed because `max` requires at least one element.
GamePtr Company::getBestSeller() const {
    return gameLog.empty() ? nullptr : std::ranges::max(gameLog, {}, &Game::unitsSold);
}

// Searches from the back, so the custom console added last is found first; cancelled ones are
// passed over.
PlatformPtr Company::getLatestCustomConsole() const {
    const auto found = std::find_if(licencedPlatforms.rbegin(), licencedPlatforms.rend(),
                                    [](const PlatformPtr& own) { return own->isCustom && !own->saleCancelled; });
    return found == licencedPlatforms.rend() ? nullptr : *found;
}

// Compares pointers, not ids, so `researchCompleted` has to hold the catalogue's own objects. A
// copy with the same id would count as not researched, and the `can...` methods below would then
// answer false.
bool Company::hasResearched(const ResearchItemPtr& item) const {
    return std::ranges::find(researchCompleted, item) != researchCompleted.end();
}

bool Company::canDevelopEngine() const {
    return hasResearched(services.research.CustomEngine);
}

bool Company::canDevelopMediumGames() const {
    return hasResearched(services.research.MediumSizeGames);
}

bool Company::canDevelopLargeGames() const {
    return hasResearched(services.research.LargeSizeGames);
}

bool Company::canDevelopAAAGames() const {
    return hasResearched(services.research.AAA);
}

bool Company::canUseMultiGenre() const {
    return hasResearched(services.research.MultiGenre);
}

bool Company::canDevelopMultiPlatform() const {
    return hasResearched(services.research.MultiPlatform);
}

bool Company::canDevelopMMOGames() const {
    return hasResearched(services.research.MMO);
}

bool Company::canSetTargetAudience() const {
    return hasResearched(services.research.TargetAudience);
}

// Overwrites the entries instead of appending, so it can be called again to take up another
// language without doubling the list.
void Company::LocalizeBoothTexts() {
    booths.resize(std::size(BOOTH_OFFERS));
    for (std::size_t index = 0; index < booths.size(); ++index) {
        const BoothOffer& offer = BOOTH_OFFERS[index];
        booths[index] = {.id = static_cast<int>(index) + 1,
                         .name = BWKExtensions::localize(offer.name, "heading"),
                         .standFactor = offer.standFactor,
                         .description = BWKExtensions::localize(offer.description),
                         .cost = offer.cost};
    }
}

void Company::InitMoveLicenseCollection() {
    movieLicenses.clear();
    selectedMovieLicenseEnginePartReward.clear();
}

void Company::InitLicenseChallengesCollection() {
    if (currentGame)
        currentGame->CompletedLicenseChallenges.clear();
}

// Dates compare by year, then month, then week. The given date itself satisfies both this test and
// `isEarlierOrEqualThan`.
bool Company::isLaterOrEqualThan(int year, int month, int week) const {
    return getCurrentDate() >= Date{year, month, week};
}

bool Company::isEarlierOrEqualThan(int year, int month, int week) const {
    return getCurrentDate() <= Date{year, month, week};
}

// New notifications are collected before the due ones are picked out, so one that arrives with no
// weeks to wait becomes active in the same call.
void Company::calculateCurrentNofitications() {
    std::ranges::copy(services.media.getNewNotifications(*this), std::back_inserter(notifications));
    std::ranges::copy(services.decisionNotifications.getNewNotifications(*this), std::back_inserter(notifications));

    const auto isDue = [](const NotificationPtr& notification) { return notification->weeksUntilFired <= 0; };
    // Runs over the filtered copy, because erasing from `notifications` while iterating over it
    // would invalidate the loop. The copy also keeps the notification alive until `split`, which
    // may yield several active ones, has been called.
    for (const NotificationPtr& notification : BWKExtensions::filter(notifications, isDue)) {
        std::erase(notifications, notification);
        std::ranges::copy(notification->split(), std::back_inserter(activeNotifications));
    }
}

// The count has to rise with each draw from `generator`. A draw made past this method would be
// missing when `restartRandom` replays the sequence.
double Company::getRandom() {
    ++randomCalled;
    return generator.random();
}

// Picks a seed from 0 to 65,535 only if there is none yet; 0 is a valid one. It then skips the
// draws already made, so with `randomCalled` at 3 the next `getRandom` continues with the fourth
// number. This relies on `random` using up one 32-bit draw per call.
void Company::restartRandom() {
    if (!seed)
        seed = static_cast<int>(UnreplayedRandom::range(0.0f, 1.0f) * LARGEST_SEED);
    generator = MersenneTwister(*seed);
    for (int draw = 0; draw < randomCalled; ++draw)
        generator.genrand_uint32();
}

// Leaves `generator` and its count untouched, so making an id does not shift later results of
// `getRandom`.
std::string Company::getGUID() {
    return UnreplayedRandom::guid();
}

} // namespace bwk
