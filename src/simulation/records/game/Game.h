#pragma once

#include "catalogue/CatalogueFwd.h"
#include "simulation/records/RecordsFwd.h"
#include "simulation/records/game/GameRecord.h"

#include <memory>
#include <string_view>

namespace bwk {

enum class ERatingType;
struct SaveDataGame;

/// One game of the company: in development, released or abandoned. Always held by `shared_ptr`.
class Game : public GameRecord, public std::enable_shared_from_this<Game> {
public:
    static constexpr int STAGE_COUNT = 3;
    static constexpr double PERFECT_SCORE = 10;

    /// Takes in the hype of the last convention, and leaves the company a third of it.
    Game(RulesServices& services, Company& company);

    // The concept.
    const GameGenreType* genre = nullptr;
    const GameGenreType* secondGenre = nullptr;
    TopicPtr topic;
    PlatformList platforms;
    EnginePtr engine;
    ResearchItems features;

    // The work done.
    std::vector<BaseMission*> missionLog;
    /// Stages, features and marketing, in order. Its length tells how far development has come.
    ResearchItems featureLog;

    // What events have planned for the game.
    const GameGenreType* RandomGenre = nullptr; ///< The genre last named by a text's random-genre tag.
    std::vector<ReviewType> PreferredReviews;   ///< A stack: the last one goes first.
    CharacterPtr NpcCharacterForChallenge;      ///< A detached copy after a load, so compare by id.

    // Describing the game.
    static bwk::GameSize GameSizeFromString(std::string_view text);
    bwk::GameSize GameSize() const { return GameSizeFromString(gameSize); }
    ERatingType GameRating() const;
    std::string getGenreDisplayName() const;
    std::string ProperLicenseId() const { return "lic_" + LicenseId; }
    /// The slots of `platforms` that are filled.
    int platformCount() const;
    double profit() const { return totalSalesCash - costs; }
    /// What the player has spent on the game.
    double fullCosts() const { return costs + stageCosts; }
    bool isOnSale() const { return nextSalesCash.value_or(0) > 0; }

    // The team.
    /// The share of the development time that this person worked.
    double getRatioWorked(const Character& staff) const;
    bool isStaffResponsibilityEnabled() const;
    /// A report can be written once, in the year of the release or the next.
    bool canDoPostMortem() const;

    // Licensed shows.
    void RewardQuizPoint();
    void SaveFocusPreferences(std::vector<TopicSliderValue> preferences);
    /// All that decisions, the licence's focus and its challenge add to the review score.
    double GetBonusScore() const;
    float FocusBonus() const;
    double PostMissionChallengeBonus(std::string_view missionName) const;
    /// A reviewer's line on the focus that the player chose, or an empty text.
    std::string GetPositiveFocusedReview() const;
    std::string GetNegativeFocusedReview() const;

    // Saving.
    SaveDataGame save() const;
    /// The company must already hold its platforms and engines.
    static GamePtr load(RulesServices& services, const SaveDataGame& data, Company& company);

private:
    void findReferences(const SaveDataGame& data, const Company& company);
    void fillInWhatWasNotSaved(const SaveDataGame& data);

    RulesServices& services;
};

} // namespace bwk
