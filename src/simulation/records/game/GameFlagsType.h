#pragma once

#include "market/sales/InterviewSource.h"
#include "market/sales/SaleFlags.h"
#include "simulation/records/game/GameEnums.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// The choices of the concept screen that a contract or a licence has already made.
struct LockedSettingsType {
    bool topic = false;
    bool genre = false;
    bool secondGenre = false;
    bool platform = false;
    bool targetAudience = false;
    std::map<GameSize, bool> gameSize{
        {GameSize::small, false}, {GameSize::medium, false}, {GameSize::large, false}, {GameSize::aaa, false}};
    bool mmo = false;

    void describe(JsonFields& fields);
};

/// An interviewer's question about a game.
struct GameInterviewOptions {
    int correctOption = 0;
    std::string gameDescr;
    std::string gameName;
    std::string option1;
    std::string option2;

    void describe(JsonFields& fields);
};

/// Where the rules note what has already happened to one game. The names are keys of the save file.
struct GameFlagsType {
    // The concept.
    bool mmo = false;
    bool isExtensionPack = false; ///< Of the game named in `sequelTo`.
    bool hasCustomName = false;
    std::optional<LockedSettingsType> lockedSettings;
    int contractId = 0;
    std::optional<double> royaltyRate; ///< The company's share of the sales of a game that has a publisher.

    // Development.
    std::map<std::string, double> staffContribution;          ///< Time worked, by staff id.
    std::map<std::string, std::string> featureResponsibility; ///< Staff id by feature.
    std::vector<std::string> newStaffIds;
    bool isDevTimeInitialized = false;
    double devTime = 0;
    double bugsFixedTimestamp = 0;
    bool finished = false;
    bool releaseReady = false;
    bool devCompleted = false;
    bool AAAMarketingCompleted = false;
    bool AAACustomHardwareCompleted = false;
    bool miniBailoutUsed = false;
    std::optional<double> miniBailoutAmount;
    std::optional<GameInterviewOptions> gameInterviewQ2;

    // What the reviewers saw.
    double techLevel = 0;
    double trendModifier = 0;
    double teamContribution = 0;
    double scoreWithoutBrackets = 0;
    bool sameGenreTopic = false;
    bool isNewCombination = false;
    bool isNewTopic = false;
    bool isNewBetterEngine = false;
    bool sequelsTooClose = false;
    bool usesSameEngineAsSequel = false;
    bool hasBetterEngineThanSequel = false;
    bool psEnabled = false; ///< The game can reach a perfect score.
    bool topScore = false;
    bool topScoreDecreased = false;
    bool topScoreAchievementShown = false;
    bool pGAEarned = false; ///< Its perfect-game award has been handed out.
    bool postMortemCompleted = false;

    // On the market.
    std::int64_t fansAtLaunch = 0;
    SaleFlags saleFlags;
    int salesAnomaly = 0;
    std::optional<InterviewHypedType> interviewHyped;
    bool audienceMismatchShown = false;
    bool earlySalesEvent = false;
    bool noSalesEvents = false;
    bool isProfitable = false; ///< This week's sales of an MMO cover its maintenance.
    bool saleCancelled = false;
    bool pirated = false;
    double piracyRate = 0;
    int drmStrength = 0; ///< -1, 0 or 1.

    void describe(JsonFields& fields);
};

} // namespace bwk
