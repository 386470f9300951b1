/*
 * Announces booked streams and turns them into viewers, sales and fans. Each time update walks the
 * games on sale and, where the next stream is due, posts a story that carries the id of the
 * stream's record. StartStream then either schedules the command for the stream's screen or counts
 * the viewers and applies the effect at once. The steps share the map of records in the company's
 * flags, found by stream id or by the pair of streamer and game. FindViewCount comes before
 * ProcessStreamEffect, which needs its count.
 */
#include "market/streamers/StreamController.h"

#include "engine/core/Log.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "market/Story.h"
#include "market/sales/Sales.h"
#include "market/streamers/Streamers.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/general/Crowd.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

// A quarter of the viewers count as buyers, before the factor for the game's rating.
constexpr double SHARE_OF_VIEWERS_WHO_BUY = 0.25;
constexpr char NO_RECORD[] = "No Save Data Were Found";

// The map is keyed by stream id, so a search by pair has to walk the entries. Callers must compare
// the result with end() before using it.
auto findStream(Company& company, const std::string& streamerId, const std::string& gameId) {
    return std::ranges::find_if(company.flags.streams, [&](const auto& entry) {
        return entry.second.streamerId == streamerId && entry.second.gameId == gameId;
    });
}

/// The share of the followers who stay for a match from 0, the worst, to 1, the best.
double drawTurnout(const StreamersImpact::Margin& worst, const StreamersImpact::Margin& best, double match) {
    // Both ends are drawn anew on each call, so the same match can give different turnouts. With
    // draws of 0.2 and 0.8, a match of 0.5 gives 0.5.
    const double lowest = UnreplayedRandom::range(worst[0], worst[1]);
    const double highest = UnreplayedRandom::range(best[0], best[1]);
    return Mathd::Lerp(lowest, highest, match);
}

/// Adds sales, fans and the next game's hype, and notes them in `result`. Returns the added sales.
double applyStream(Company& company, Game& game, double viewers, StreamEffect& result) {
    // Kept from before the sale, because both the percentage and the returned amount are measured
    // against it. At a price of 10 and a factor of 1, 1,000 viewers add 2,500; on an old total of
    // 10,000 that is 25 percent.
    const double oldTotal = game.totalSalesCash;
    game.totalSalesCash += game.unitPrice * viewers * SHARE_OF_VIEWERS_WHO_BUY * result.gameRatingFactor;
    // A game that has earned nothing yet reports 0 percent, which avoids dividing by zero.
    result.bonusSalesPercent = oldTotal > 0 ? (game.totalSalesCash / oldTotal - 1) * 100 : 0;

    // The rating factor scales fans as well as sales. Without a positive result the company's fans
    // stay as they are and bonusFans keeps its 0.
    const double fans = Crowd::newFans(viewers, company) * result.gameRatingFactor;
    if (fans > 0) {
        company.adjustFans(fans);
        result.bonusFans = fans;
    }
    // This replaces the hype the company already had; it does not add to it.
    company.conferenceHype = Crowd::hype(viewers);
    return game.totalSalesCash - oldTotal;
}

} // namespace

void StreamController::Initialize() {
    // The callback captures this, so the subscription must not outlive the controller. It works
    // from the company's own date, not the one the event passes, and does nothing while there is
    // no company.
    weekly = services.general.OnTimeUpdated.subscribe([this](const Date&) {
        if (const auto& company = services.gameManager.company)
            CreateStreamerStreamingStories(company->getCurrentDate());
    });
}

std::string StreamController::CreateStream(Company& company, const std::string& streamerId, const std::string& gameId) {
    // A pair that already has a record keeps it, along with its cost and flags, so a second call
    // with the same pair does not start over.
    if (const auto found = findStream(company, streamerId, gameId); found != company.flags.streams.end())
        return found->first;
    std::string streamId = Company::getGUID();
    company.flags.streams[streamId] = {.streamerId = streamerId, .gameId = gameId};
    return streamId;
}

// The pointer leads into the company's own map, so writing through it changes the saved record. It
// must not be kept after that record is removed.
SaveDataStream* StreamController::FindSavedStream(const std::string& streamId) const {
    const auto& company = services.gameManager.company;
    return company && company->flags.streams.contains(streamId) ? &company->flags.streams.at(streamId) : nullptr;
}

SaveDataStream* StreamController::FindSaveData(const std::string& streamerId, const std::string& gameId) const {
    const auto& company = services.gameManager.company;
    if (!company)
        return nullptr;
    const auto found = findStream(*company, streamerId, gameId);
    return found == company->flags.streams.end() ? nullptr : &found->second;
}

const Streamer* StreamController::FindStreamer(const std::string& streamId) const {
    const SaveDataStream* stream = FindSavedStream(streamId);
    return stream ? services.streamers.FindStreamer(stream->streamerId) : nullptr;
}

GamePtr StreamController::FindGame(const std::string& streamId) const {
    const SaveDataStream* stream = FindSavedStream(streamId);
    // The company is asked for only after a record was found, which already proves that there is
    // one.
    return stream ? services.company().getGameById(stream->gameId) : nullptr;
}

bool StreamController::HasPlannedStream(const std::string& streamerId, const std::string& gameId) const {
    const SaveDataStream* stream = FindSaveData(streamerId, gameId);
    return stream && stream->isPlanned;
}

bool StreamController::IsStreamOver(const std::string& streamerId, const std::string& gameId) const {
    const SaveDataStream* stream = FindSaveData(streamerId, gameId);
    return stream && stream->isStreamOver;
}

double StreamController::FindCost(const std::string& streamerId, const std::string& gameId) const {
    const SaveDataStream* stream = FindSaveData(streamerId, gameId);
    if (stream)
        return stream->expenses;
    // A missing record costs 0, the same as a free booking; only the warning tells them apart.
    Log::warning("Failed to find saved stream");
    return 0;
}

void StreamController::SaveViewState(const std::string& streamerId, const std::string& gameId, bool watched) {
    if (SaveDataStream* stream = FindSaveData(streamerId, gameId))
        stream->isStreamWatched = watched;
    else
        Log::warning(NO_RECORD);
}

// The game's id comes first here, while SaveViewState takes the streamer's id first. Both are
// strings, so the compiler will not notice a swap.
bool StreamController::GetViewState(const std::string& gameId, const std::string& streamerId) const {
    const SaveDataStream* stream = FindSaveData(streamerId, gameId);
    if (!stream)
        Log::warning(NO_RECORD);
    // A missing record counts as not watched.
    return stream && stream->isStreamWatched;
}

GameList StreamController::FindGamesOnSale() const {
    const auto& company = services.gameManager.company;
    return company ? filter(company->gameLog, &Game::isOnSale) : GameList{};
}

int StreamController::GetPlannedStreamsCount(const Game& game) const {
    // Streams that have already run are counted too, since running one leaves isPlanned set. This
    // is what moves the due point on to the next stream.
    return count(game.streamers, [&](const std::string& streamerId) { return HasPlannedStream(streamerId, game.id); });
}

void StreamController::CreateStreamerStreamingStories(const Date& date) {
    for (const GamePtr& game : FindGamesOnSale()) {
        const auto upcoming = services.streamersController.FindUpcomingStreamers(*game);
        // The cheap test for an empty list comes first, and it also protects the call to front()
        // below.
        if (upcoming.empty() || !isNextStreamDue(*game, date))
            continue;
        if (const Streamer* streamer = services.streamers.FindStreamer(upcoming.front()))
            CreateStreamerStreamingStory(*streamer, *game);
    }
}

/// The streams cut the game's time on sale into equal parts.
bool StreamController::isNextStreamDue(const Game& game, const Date& date) const {
    const int weeksOnSale = Sales::getSalesLengthInWeek(game);
    const double elapsed = (date.GetTotalWeek() - game.releaseWeek) / weeksOnSale;
    // A negative delay is treated as none.
    const float delay = std::max(services.streamers.streamRelativeDelay, 0.0f);
    // The extra part leaves some time on sale after the last stream.
    const float interval = 1 / static_cast<float>(game.streamers.size() + 1);
    const int planned = GetPlannedStreamsCount(game);
    // The delay is set aside first and the parts share what remains. With a delay of 0.1 and two
    // streamers the interval is 1/3, so the first stream is due at 0.1 + 1/3 * 0.9 = 0.4 and the
    // second at 0.7.
    const float due = delay + interval * static_cast<float>(planned + 1) * (1 - delay);
    Log::info(format("saleLengthInWeeks: {0}, weekInSaleRelative: {1}, streamIntervalRelative: {2}, "
                     "finishedStreams: {3}, nextStreamRelative: {4}",
                     weeksOnSale, elapsed, interval, planned, due));
    return elapsed >= due;
}

void StreamController::CreateStreamerStreamingStory(const Streamer& streamer, const Game& game) {
    Company& company = services.company();
    const auto story = services.decisionNotifications.event(EventIds::STREAMER_STREAMING).getNotification(company);
    // Leaving here, before the record is touched, keeps the stream unplanned.
    if (!story)
        return;
    story->header = Localized(Streamers::storyStreamerStreamingHeader);
    story->text = LocalizeStreamerText(Streamers::storyStreamerStreamingText, streamer, game);
    // The story takes the record's id as its own, so whoever handles the story can find the stream
    // by it.
    story->id = CreateStream(company, streamer.id, game.id);
    // CreateStream has just found or made this record, hence no null check. Without the flag the
    // planned count would not rise, and the next stream would be due no later than this one.
    FindSavedStream(story->id)->isPlanned = true;
    company.activeNotifications.push_back(story);
}

void StreamController::StartStream(const std::string& streamId, bool isUserWatching) {
    Log::info(format("StartStream(). isUserWatching: {0}", isUserWatching));
    // The watched branch only schedules a command and applies nothing itself. The unseen branch
    // counts the viewers and applies the effect within this call.
    if (isUserWatching)
        WatchStream(streamId);
    else
        ProcessStreamEffect(streamId, FindViewCount(streamId).viewers, false);
}

void StreamController::WatchStream(const std::string& streamId) {
    if (!FindSavedStream(streamId)) {
        Log::error("streamId is not valid. " + streamId);
        return;
    }
    const NotificationPtr command = Story{.header = Notification::tagWatchStream,
                                          .icon = NotificationIconType::LocalNewsAndMedia,
                                          .mandatory = true}
                                        .toNotification();
    // The command has no other link to the stream than this id.
    command->id = streamId;
    services.gameManager.ScheduleCompanyNotification(command);
}

StreamAudience StreamController::FindViewCount(const std::string& streamId) const {
    const Streamer* streamer = FindStreamer(streamId);
    const GamePtr game = FindGame(streamId);
    // An unknown stream, streamer or game gives an audience of zero rather than an error.
    if (!streamer || !game)
        return {};
    const StreamersImpact& impact = services.streamers.streamersImpact;
    const StreamersController& streamers = services.streamersController;

    // Genre weights run from 0.6 to 1.
    const double genreMatch = (streamers.GetGenreWeighting(*streamer, *game) - 0.6) * 2.5;
    // The scaling above turns a weight of 0.6 into a match of 0, 0.8 into 0.5 and 1 into 1, as
    // drawTurnout expects.
    const double byGenre = drawTurnout(impact.genreWeightingMinMargin, impact.genreWeightingMaxMargin, genreMatch);
    // The audience weight is used as the match without scaling, unlike the genre weight.
    const double byAudience = drawTurnout(impact.audienceWeightingMinMargin, impact.audienceWeightingMaxMargin,
                                          streamers.GetAudienceWeighting(*streamer, *game));
    const double byTopic = streamer->IsFavoriteTopic(game->topic.get()) ? impact.streamerTopicImpact : 1;
    const double reach = streamers.FindReach(streamer->id);
    // With a reach of 1,000,000, turnouts of 0.5 and 0.4 and a topic factor of 1.5, 300,000
    // viewers come. A second call draws again, so keep the first count and pass it on.
    return {.viewers = std::nearbyint(byGenre * byAudience * (byTopic * reach)), .reach = reach};
}

// The exchange below marks the stream as over and tells whether it already was, so a repeated call
// returns only the effect and the rating factor. A stream whose game is missing or sold out is
// marked as over too, without sales, fans or a report.
StreamEffect StreamController::ProcessStreamEffect(const std::string& streamId, double viewers, bool isUserWatching) {
    SaveDataStream* stream = FindSavedStream(streamId);
    if (!stream) {
        Log::error("Failed to find saved stream with id " + streamId);
        return {};
    }
    StreamEffect result{.effect = Crowd::salesFactor(viewers)};
    const GamePtr game = FindGame(streamId);
    if (game)
        result.gameRatingFactor =
            services.streamers.streamersImpact.gameRatingImpact.Evaluate(static_cast<float>(game->score));
    // A save made on the stream's screen opens that screen again, and a game that has since left the market is
    // refunded.
    if (std::exchange(stream->isStreamOver, true) || !game || game->soldOut)
        return result;

    // Stored before any publisher's share is taken off; GetSalesInsight does that when it reports.
    stream->additionalSales = applyStream(services.company(), *game, viewers, result);
    stream->fanGain = static_cast<std::int64_t>(std::nearbyint(result.bonusFans));
    Log::info(format("ProcessStreamEffect. additionalSales: {0}, visitors: {1}, effect: {2}, bonusHype: {3}, "
                     "bonusFans: {4}, bonusSalesPercent: {5}",
                     stream->additionalSales, viewers, result.effect, result.bonusHype, result.bonusFans,
                     result.bonusSalesPercent));
    // The report reads sales and fans back from the record, so it has to come after both are
    // stored.
    if (const Streamer* streamer = FindStreamer(streamId))
        CreatePostmortemStory(*game, *streamer, isUserWatching);
    return result;
}

} // namespace bwk
