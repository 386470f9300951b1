#pragma once

#include "engine/core/Event.h"
#include "market/streamers/StreamerSaveData.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace bwk {

class Company;
struct Date;
class Game;
struct RulesServices;
struct Streamer;

/// Who turned up for a stream.
struct StreamAudience {
    double viewers = 0;
    /// How many follow the streamer, watching or not.
    double reach = 0;
};

/// What a stream did for the game.
struct StreamEffect {
    /// 1, and a tenth more for each million viewers.
    double effect = 0;
    /// Always 0: a stream's hype is banked for the next game.
    double bonusHype = 0;
    double bonusFans = 0;
    double bonusSalesPercent = 0;
    /// How much the viewers liked what they saw.
    float gameRatingFactor = 1;
};

/// Whether streams paid for themselves.
struct StreamSalesInsight {
    double additionalSales = 0;
    double expenses = 0;
    double netGain = 0;
};

/// Runs the booked streams: spreads them over a game's time on sale, counts their viewers, applies their effect and
/// reports on them.
class StreamController {
public:
    explicit StreamController(RulesServices& services) : services(services) {}
    void Initialize();

    // The records, one for each pair of streamer and game. Lookups give null when there is none.
    /// The id of the pair's record, which is made if need be.
    static std::string CreateStream(Company& company, const std::string& streamerId, const std::string& gameId);
    SaveDataStream* FindSavedStream(const std::string& streamId) const;
    SaveDataStream* FindSaveData(const std::string& streamerId, const std::string& gameId) const;
    const Streamer* FindStreamer(const std::string& streamId) const;
    std::shared_ptr<Game> FindGame(const std::string& streamId) const;
    bool HasPlannedStream(const std::string& streamerId, const std::string& gameId) const;
    bool IsStreamOver(const std::string& streamerId, const std::string& gameId) const;
    /// What the booking cost.
    double FindCost(const std::string& streamerId, const std::string& gameId) const;
    void SaveViewState(const std::string& streamerId, const std::string& gameId, bool watched);
    bool GetViewState(const std::string& gameId, const std::string& streamerId) const;

    // Scheduling.
    std::vector<std::shared_ptr<Game>> FindGamesOnSale() const;
    int GetPlannedStreamsCount(const Game& game) const;
    /// The weekly step: announces at most one stream for each game on sale.
    void CreateStreamerStreamingStories(const Date& date);
    void CreateStreamerStreamingStory(const Streamer& streamer, const Game& game);

    // Running a stream.
    /// Opens the stream's screen, which does the rest, or else runs the stream unseen.
    void StartStream(const std::string& streamId, bool isUserWatching);
    void WatchStream(const std::string& streamId);
    StreamAudience FindViewCount(const std::string& streamId) const;
    /// Applies the stream and reports on it. A stream that is already over changes nothing.
    StreamEffect ProcessStreamEffect(const std::string& streamId, double viewers, bool isUserWatching);

    // Reporting. An insight is empty when there is nothing to tell; the last two also teach it to the company.
    std::int64_t GetFanGain(const Game& game, const Streamer& streamer) const;
    StreamSalesInsight GetSalesInsight(const Game& game, const std::vector<const Streamer*>& streamers) const;
    std::string GetStreamerSalesInsight(const Game& game, const Streamer& streamer) const;
    std::string GetStreamerFanInsight(const Game& game, const Streamer& streamer) const;
    std::string GetStreamerGenreInsight(const Game& game, const Streamer& streamer);
    std::string GetStreamerTopicInsight(const Streamer& streamer);
    /// The translation of a key, with the streamer's and the game's name filled in.
    static std::string LocalizeStreamerText(const std::string& key, const Streamer& streamer, const Game& game);

private:
    bool isNextStreamDue(const Game& game, const Date& date) const;
    void CreatePostmortemStory(const Game& game, const Streamer& streamer, bool isUserWatching);
    std::string revealTaste(const Game& game, const Streamer& streamer);

    RulesServices& services;
    Subscription weekly;
};

} // namespace bwk
