#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/core/Event.h"
#include "market/streamers/StreamerSaveData.h"

#include <memory>
#include <string>
#include <vector>

namespace bwk {

class Company;
class LinearCurve;
class Game;
struct RulesServices;
struct Streamer;

/// The company's dealings with streamers: they get in touch one by one, grow their following, can be booked for a
/// game, and pay the fee back if the game leaves the shelves before they get round to it.
class StreamersController {
public:
    explicit StreamersController(RulesServices& services) : services(services) {}
    void Initialize();

    /// The weekly step: first contacts, changes of audience, refunds.
    void OnTimeUpdated();

    // Who the company knows.
    const Streamer* FindStreamer(const std::string& streamerId) const;
    bool IsUnlocked(const std::string& streamerId) const;
    bool HasUnlockedStreamer() const;
    std::vector<const Streamer*> FindUnlockedStreamers() const;
    /// The player has read a streamer's first message.
    void CompleteFirstContact(const std::string& streamerId);

    // Their following and their price.
    double FindReach(const std::string& streamerId) const;
    static double GetReachValue(const LinearCurve& followers, double week, double timeSpan);
    /// The following since first contact, in some three dozen samples at most.
    std::vector<double> FindReachHistory(const std::string& streamerId) const;
    double FindCost(const std::string& streamerId) const;
    static double RoundStreamerCost(double cost, double step);

    // Their taste, and their audience's.
    double GetGenreWeighting(const Streamer& streamer, const Game& game) const;
    /// 1 when the audience is in the mood for one of the game's genres, else 0.
    double GetAudienceWeighting(const Streamer& streamer, const Game& game) const;
    std::vector<const GameGenreType*> GetPreferredAudienceGenres(const std::string& streamerId) const;
    /// Gives the audience a new favourite genre for some weeks: the game's, if there is one.
    std::vector<EGenre> RerollAudiencePreferences(const std::string& streamerId, const Game* game = nullptr);

    // Bookings.
    /// The games that are on sale, about to be, or in development.
    std::vector<std::shared_ptr<Game>> FindGamesForStream() const;
    /// Whether there is anyone to book and anything to book them for.
    bool IsContextMenuEnabled() const;
    /// Books the streamers at today's price, which the caller charges.
    void AddStreamers(Game& game, const std::vector<std::string>& streamerIds, bool isFirstContact = false);
    /// The game's booked streamers who have not announced their stream yet.
    std::vector<std::string> FindUpcomingStreamers(const Game& game) const;
    bool IsScheduledForUpcomingStream(const std::string& streamerId) const;

    // For the cheat menu.
    void DebugPrintReach() const;
    void DebugUnlockFirstStreamer();
    void DebugReachGrownStory();
    const Streamer* DebugFindRandomStreamer() const;

private:
    /// The company's record of the streamer, made on first use; null without a company.
    SaveDataStreamer* FindStreamerSaveData(const std::string& streamerId) const;
    void makeFirstContact(Company& company);
    void meet(Company& company, const Streamer& streamer);
    void CreateFirstContactStory(Company& company, const Streamer& streamer);
    void changeAudiences(Company& company);
    void refundMissedStreams(Company& company, Game& game);

    RulesServices& services;
    Subscription weekly;
};

} // namespace bwk
