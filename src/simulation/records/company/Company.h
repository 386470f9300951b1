#pragma once

#include "engine/core/Event.h"
#include "foundation/MersenneTwister.h"
#include "simulation/records/Date.h"
#include "simulation/records/RecordsFwd.h"
#include "simulation/records/company/CompanyRecord.h"

#include <cstdint>
#include <memory>
#include <string_view>

namespace bwk {

struct SaveDataCompany;

/// A booth that can be booked at the convention. `assets/data/booths.json` has its picture, by id.
struct Booth {
    int id = 0;
    std::string name;
    double standFactor = 0;
    std::string description;
    std::int64_t cost = 0;
};

/// The player's company, from which everything the player owns hangs. Its plain fields are in `CompanyRecord`.
class Company : public CompanyRecord, public std::enable_shared_from_this<Company> {
public:
    /// A company whose only member is the player.
    explicit Company(RulesServices& services, std::string name = {});
    /// The books and knowledge of a save, without staff, games or technology; `load` brings back everything.
    Company(RulesServices& services, const SaveDataCompany& data);

    // Cash, fans and research points. The setters raise their event even when nothing changes.
    double cash() const { return cashBalance; }
    std::int64_t fans() const { return fanCount; }
    int researchPoints() const { return researchPointBalance; }
    void setCash(double amount);
    void setFans(std::int64_t count);
    void setResearchPoints(int points);
    Event<> OnCacheNumberChanged;
    Event<> OnFansNumberChanged;
    Event<> OnResearchPointsChanged;

    // Gains and losses, shown to the player. A change of cash without a label is not shown.
    void adjustCash(double amount, const std::string& label = {});
    void adjustFans(double change);
    void adjustHype(double amount);
    void adjustRP(double amount);

    // Staff. The player is always the first.
    std::vector<CharacterPtr> staff;
    CharacterPtr CharacterToAdvance; ///< Whom a dialogue has picked to gain experience.
    CharacterPtr CreateInitialCharacter(std::string id) const;
    CharacterPtr PlayerCharacter() const;
    std::string PlayerName() const;
    CharacterPtr getStaffById(std::string_view id) const;
    bool ExistsStaffWithId(std::string_view id) const;
    /// Any employee, by a draw that is not replayed; null while the player works alone.
    CharacterPtr GetAnyNpcEmployee() const;
    /// The same, but the player while there is nobody else.
    CharacterPtr GetAnyEmployee() const;

    // Games.
    GamePtr currentGame;
    GameList gameLog; ///< In order of release.
    GameList trashedGames;
    /// Makes an empty game the current one.
    GamePtr createNewGame();
    bool isCurrentlyDevelopingGame() const;
    /// Whether there is a current game whose progress lies strictly between the bounds that are given.
    bool isGameProgressBetween(std::optional<double> low, std::optional<double> high) const;
    GamePtr getGameById(std::string_view id) const;
    GameList getPossibleGamesForSequel() const;
    GameList getPossibleGamesForPack() const;
    bool isMMOInSale() const;
    GamePtr getBestSeller() const;
    PlatformPtr getLatestCustomConsole() const;

    // Technology.
    ResearchItems availableResearch;
    ResearchItems researchCompleted;
    ResearchItems features;
    ResearchItems engineParts;
    ResearchItems specialItems; ///< In force for now, such as a product placement.
    std::vector<EnginePtr> engines;
    bool hasResearched(const ResearchItemPtr& item) const;
    bool canDevelopEngine() const;
    bool canDevelopMediumGames() const;
    bool canDevelopLargeGames() const;
    bool canDevelopAAAGames() const;
    bool canUseMultiGenre() const;
    bool canDevelopMultiPlatform() const;
    bool canDevelopMMOGames() const;
    bool canSetTargetAudience() const;

    // Licences and conventions.
    std::vector<Booth> booths;
    void LocalizeBoothTexts();
    void InitMoveLicenseCollection();
    void InitLicenseChallengesCollection();

    // The calendar.
    static Date getDate(double weekNumber) { return Date::fromWeekNumber(weekNumber); }
    Date getCurrentDate() const { return getDate(currentWeek); }
    bool isLaterOrEqualThan(int year, int month = 1, int week = 1) const;
    bool isEarlierOrEqualThan(int year, int month, int week) const;

    /// Collects news and events, and moves the pages of all that is due to `activeNotifications`.
    void calculateCurrentNofitications();

    // Chance.
    /// The next number in [0, 1) of the stream that a loaded game continues.
    double getRandom();
    /// Restarts the stream from `seed`, drawing one first if there is none, and skips `randomCalled` numbers.
    void restartRandom();
    static std::string getGUID();

    // Saving.
    /// All but the current game and what only the screens know.
    SaveDataCompany ToSaveData() const;
    SaveDataCompany save();
    /// Resets the experience of the features of the games it loads.
    void load(const SaveDataCompany& data);
    /// The same books and knowledge without staff, games or technology.
    std::shared_ptr<Company> Copy() const;

private:
    void takeOverBooks(const CompanyRecord& books, double cash, std::int64_t fans, int researchPoints);

    RulesServices& services;
    double cashBalance = 0;
    std::int64_t fanCount = 0;
    int researchPointBalance = 0;
    MersenneTwister generator;
};

} // namespace bwk
