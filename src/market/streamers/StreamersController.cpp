/*
 * Answers questions about streamers and books them for games. Fixed facts come from the catalogue,
 * while the company's flags hold what has happened so far, and most answers join the two by
 * streamer id. Reach follows from the weeks since first contact, price follows from reach, and a
 * booking stores that price in a stream record. Without a company the lookups give empty or
 * neutral results, but AddStreamers needs one.
 */
#include "market/streamers/StreamersController.h"

#include "catalogue/genres/GameGenre.h"
#include "config/GameConfig.h"
#include "engine/core/Log.h"
#include "foundation/BWKExtensions.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

// Prices are rounded up to a multiple of this.
constexpr double PRICE_STEP = 5'000;

double followersAfter(const Streamer& streamer, double weeks) {
    // Guards the division in GetReachValue: a span of 0 or less becomes 1, so that curve time then
    // equals weeks.
    const double timeSpan = streamer.curveFollowersTimeSpan > 0 ? streamer.curveFollowersTimeSpan : 1;
    return StreamersController::GetReachValue(streamer.curveFollowers, weeks, timeSpan);
}

// Keeps the order of first insertion, searching the whole list each time, which suits short lists.
template <typename Item>
void addOnce(std::vector<Item>& list, const Item& item) {
    if (!contains(list, item))
        list.push_back(item);
}

} // namespace

SaveDataStreamer* StreamersController::FindStreamerSaveData(const std::string& streamerId) const {
    const auto& company = services.gameManager.company;
    // The pointer leads into the company's own flags, so writing through it changes the saved
    // state. As a record is made on first use, even a query such as IsUnlocked can add one, with
    // isUnlocked false.
    if (company)
        return &FindData(company->flags.streamers, streamerId);
    Log::warning("Company == null. Returning null.");
    return nullptr;
}

const Streamer* StreamersController::FindStreamer(const std::string& streamerId) const {
    return services.streamers.FindStreamer(streamerId);
}

bool StreamersController::IsUnlocked(const std::string& streamerId) const {
    const SaveDataStreamer* saved = FindStreamerSaveData(streamerId);
    // The configuration switch opens up every streamer without touching the records, so the saved
    // isUnlocked can still be false here.
    return services.gameConfig.isAllStreamersUnlocked || (saved && saved->isUnlocked);
}

bool StreamersController::HasUnlockedStreamer() const {
    return !FindUnlockedStreamers().empty();
}

std::vector<const Streamer*> StreamersController::FindUnlockedStreamers() const {
    std::vector<const Streamer*> unlocked;
    // Walks the catalogue and not the saved records, so the result keeps catalogue order and its
    // pointers lead into the catalogue.
    for (const Streamer& streamer : services.streamers.streamers) {
        if (IsUnlocked(streamer.id))
            unlocked.push_back(&streamer);
    }
    return unlocked;
}

double StreamersController::FindReach(const std::string& streamerId) const {
    const Streamer* streamer = FindStreamer(streamerId);
    // The catalogue is asked first so that an unknown id does not get a saved record.
    const SaveDataStreamer* saved = streamer ? FindStreamerSaveData(streamerId) : nullptr;
    // With a span of 100 weeks, first contact in week 40 and today in week 90, the curve is read
    // at 0.5. An unknown streamer or a missing company gives 1, the same floor that GetReachValue
    // keeps.
    return saved ? followersAfter(*streamer, services.company().currentWeek - saved->unlockWeek) : 1;
}

double StreamersController::GetReachValue(const LinearCurve& followers, double week, double timeSpan) {
    // The curve yields followers directly: 1200.4 becomes 1200, and 0.3 rounds to 0 and is lifted
    // to 1. The time span must not be 0.
    return std::max(RoundToInt(followers.Evaluate(static_cast<float>(week / timeSpan))), 1);
}

std::vector<double> StreamersController::FindReachHistory(const std::string& streamerId) const {
    constexpr int SAMPLES = 36;
    const Streamer* streamer = FindStreamer(streamerId);
    const SaveDataStreamer* saved = streamer ? FindStreamerSaveData(streamerId) : nullptr;
    if (!saved)
        return {0};

    const int weeksKnown = RoundToInt(services.company().currentWeek - saved->unlockWeek);
    // The step is at least a month, so a short acquaintance gives few samples. If a month is
    // shorter than 10 weeks, 360 known weeks give a step of 10 and 36 samples. The division drops
    // its remainder, so 395 weeks also step by 10 and give 40.
    const int step = std::max(weeksKnown / SAMPLES, Date::TIME_WEEKS_MONTH);
    std::vector<double> history;
    // The current week itself is left out, and a streamer met this week gives an empty list,
    // unlike the single 0 for an unknown one.
    for (int week = 0; week < weeksKnown; week += step)
        history.push_back(followersAfter(*streamer, week));
    return history;
}

double StreamersController::FindCost(const std::string& streamerId) const {
    // With 12,000 followers and a factor of 3 the raw cost is 36,000, which is 7.2 steps of 5,000,
    // so the price is 8 steps or 40,000.
    return RoundStreamerCost(FindReach(streamerId) * services.streamers.streamersImpact.reachToCostFactor, PRICE_STEP);
}

double StreamersController::RoundStreamerCost(double cost, double step) {
    // An exact multiple stays as it is, and the step must not be 0.
    return std::ceil(cost / step) * step;
}

double StreamersController::GetGenreWeighting(const Streamer& streamer, const Game& game) const {
    return GameGenre::getGenreWeighting(streamer.genreWeightings, game.genre, game.secondGenre);
}

double StreamersController::GetAudienceWeighting(const Streamer& streamer, const Game& game) const {
    const auto wanted = GetPreferredAudienceGenres(streamer.id);
    // Either genre is enough, and matching both counts no more than matching one.
    return contains(wanted, game.genre) || contains(wanted, game.secondGenre) ? 1 : 0;
}

std::vector<const GameGenreType*> StreamersController::GetPreferredAudienceGenres(const std::string& streamerId) const {
    const SaveDataStreamer* saved = FindStreamerSaveData(streamerId);
    if (!saved)
        return {};
    return map(saved->audienceGenrePreferences, [&](EGenre genre) { return services.gameGenre.GetFrom(genre); });
}

GameList StreamersController::FindGamesForStream() const {
    const auto& company = services.gameManager.company;
    if (!company)
        return {};
    // Games on sale go in first and therefore lead the list. The other two sources go through
    // addOnce because a game can turn up in more than one of them.
    GameList games = services.streamController.FindGamesOnSale();
    for (const GamePtr& game : company->gameLog) {
        // Rounding the current week down keeps games due within it: at week 120.6 a release week
        // of 120 still counts, though 120 is less than 120.6.
        if (game->releaseWeek >= FloorToInt(company->currentWeek))
            addOnce(games, game);
    }
    if (company->isCurrentlyDevelopingGame())
        addOnce(games, company->currentGame);
    // An expansion pack sells through its game, and is never streamed itself.
    std::erase_if(games, [](const GamePtr& game) { return game->flags.isExtensionPack; });
    return games;
}

bool StreamersController::IsContextMenuEnabled() const {
    return HasUnlockedStreamer() && !FindGamesForStream().empty();
}

void StreamersController::AddStreamers(Game& game, const std::vector<std::string>& streamerIds, bool isFirstContact) {
    for (const std::string& streamerId : streamerIds) {
        // A first contact stops after this entry in the game's list, with no stream record and no
        // price.
        addOnce(game.streamers, streamerId);
        if (isFirstContact)
            continue;
        const std::string streamId = StreamController::CreateStream(services.company(), streamerId, game.id);
        // The record has to be created before this line, since the lookup's result is used without
        // a check.
        services.streamController.FindSavedStream(streamId)->expenses = FindCost(streamerId);
    }
}

std::vector<std::string> StreamersController::FindUpcomingStreamers(const Game& game) const {
    return filter(game.streamers, [&](const std::string& streamerId) {
        return !services.streamController.HasPlannedStream(streamerId, game.id);
    });
}

bool StreamersController::IsScheduledForUpcomingStream(const std::string& streamerId) const {
    constexpr std::size_t RECENT_GAMES = 5;
    const auto& company = services.gameManager.company;
    if (!company)
        return false;
    // Skips all but the last five logged games. With 12 games it skips 7, and with 3 it skips 5 -
    // 5 = 0, where subtracting from the size itself would wrap around because it is unsigned.
    GameList games = skip(company->gameLog, std::max(company->gameLog.size(), RECENT_GAMES) - RECENT_GAMES);
    // A game in development can have bookings too, so it is checked on top of the five.
    if (company->currentGame)
        games.push_back(company->currentGame);
    return std::ranges::any_of(games, [&](const GamePtr& game) {
        return contains(game->streamers, streamerId) && !services.streamController.IsStreamOver(streamerId, game->id);
    });
}

void StreamersController::DebugPrintReach() const {
    Log::info("DebugPrintReach");
    for (const Streamer* streamer : FindUnlockedStreamers())
        Log::info(format("Reach of {0}: {1}", streamer->id, FindReach(streamer->id)));
}

const Streamer* StreamersController::DebugFindRandomStreamer() const {
    const auto& streamers = services.streamers.streamers;
    // The index relies on Range leaving out its upper bound, as an index equal to the size would
    // be past the end.
    return streamers.empty() ? nullptr : &streamers[RandomTools::Range(0, static_cast<int>(streamers.size()))];
}

} // namespace bwk
