#pragma once

#include "catalogue/topics/TopicSliderValue.h"
#include "market/licences/shows/LicenseChallengeData.h"
#include "market/reviews/ReviewType.h"
#include "simulation/records/game/GameFlagsType.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace bwk {

/// Everything about a game that is plain data, shared by `Game` and its save record.
struct GameRecord {
    // The concept.
    std::string id;
    std::string title;
    std::string gameSize = "small";          ///< "small", "medium", "large" or "aaa".
    std::string targetAudience = "everyone"; ///< "young", "everyone" or "mature".
    std::string sequelTo;                    ///< The id of the game that this one follows or expands.
    GameState state = GameState::notStarted;
    GameFlagsType flags;

    // Development.
    double costs = 0;      ///< The maintenance of an MMO adds to them.
    double stageCosts = 0; ///< What the features of its stages cost, which the rules leave out.
    double hypePoints = 0;
    int technologyPoints = 0;
    int designPoints = 0;
    int bugs = 0;
    int freeBugCount = 0;
    double researchFactor = 1;

    // Reviews.
    double score = 0;
    double bonusScore = 0; ///< Won or lost by decisions.
    std::vector<ReviewType> reviews;
    bool reviewMessageDisplayed = false;

    // Sales so far, and in all.
    int releaseWeek = 0; ///< 0 before the release.
    double unitPrice = 0;
    double unitsSold = 0;
    double currentSalesCash = 0;
    double totalSalesCash = 0;
    double revenue = 0; ///< What the company has actually received.
    std::vector<double> salesCashLog;
    std::vector<double> maintenanceLog;
    double fansChanged = 0;
    double fansChangeTarget = 0;
    bool soldOut = false;
    bool firstSales = false; ///< The message on the first week is still due.
    std::vector<std::string> streamers;

    // The charts.
    int rank = 0;
    double initialSalesRank = 0;
    double currentSalesRank = 0;
    double topSalesRank = 0;

    // What has been prepared for next week.
    std::optional<double> nextSalesCash;
    std::optional<double> nextMaintenance;
    std::optional<double> nextfansChange;
    double nextSalesRank = 0;

    // The expansion pack that has been merged into this MMO.
    std::optional<double> packReleaseWeek;
    /// The sales that the next convention can still boost. Absent stands for all of them, and 0 for none.
    std::optional<double> confAmount;

    // The licensed show that the game is based on.
    std::string LicenseId;
    int LicenseIssueNumber = 0;
    double LicenseCost = 0;
    /// The show's preferred focus, followed by the player's.
    std::vector<TopicSliderValue> FocusPreferences;
    /// The challenge that the game answers, and whether its industry review has been scheduled.
    std::pair<std::string, bool> ChallengeId;
    /// The show's interview, and whether it has been scheduled.
    std::pair<std::string, bool> InterviewId;
    QuizData ChallengeQuiz;
    std::vector<LicenseChallengeSaveData> CompletedLicenseChallenges;
    std::string missionToCheck; ///< The focus area that a challenge asked for.
    bool awardedMovieLicenceRewardForThisRelease = false;
    bool gameMovieGame = false; ///< The game has been made into a film.
};

} // namespace bwk
