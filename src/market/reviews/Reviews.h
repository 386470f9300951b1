#pragma once

#include "market/reviews/ReviewType.h"

#include <memory>
#include <string>
#include <vector>

namespace bwk {

class Character;
class Company;
class Game;
struct RulesServices;

/// Rates a game as it is released and has the four reviewers publish their verdicts. Scores are relative: a game is
/// measured against a barrier that rises with the studio's own best work.
class Reviews {
public:
    static constexpr double INITIAL_TOP_SCORE_BARRIER = 20;
    static constexpr double WEEKS_UNTIL_EVEN = 6;

    explicit Reviews(RulesServices& services) : services(services) {}

    // Reviewing the company's current game, before it joins the game log.
    /// Rates the game, stores the verdicts on it and queues the notices and news that present them.
    void reviewGame(Company& company);
    /// Sets the game's score and review flags, and returns the four verdicts.
    std::vector<ReviewType> rateGame(Company& company);
    /// The upper end of the scale for this game. Also notes on the game whether it may earn an eleven.
    double getMaxScorePossible(const Company& company, Game& game) const;
    /// The employees who worked on the game and are still finding their feet.
    std::vector<std::shared_ptr<Character>> getNewStaff(const Game& game) const;

    // The studio's record, in raw points.
    /// The raw score that earns a ten this week.
    double getCurrentTopScoreBarrier(const Company& company) const;
    /// Records the raw score if it beats the record.
    void updateTopScore(Company& company, double score) const;
    /// Awards a top score to the current game and records its raw score.
    void setTopScoreAchievement(Company& company, double score) const;

    // The verdicts.
    std::vector<ReviewType> getReviews(const Game& game, double finalScore,
                                       const std::vector<std::string>& positiveMessages,
                                       const std::vector<std::string>& negativeMessages) const;
    /// A stock line for a reviewer's score from 1 to 11; throws for any other score.
    std::string getGenericReviewMessage(const Game& game, int score) const;
    /// What a reviewer says about how well a licensed game caught the spirit of its show; may be empty.
    std::string GetFocusedTitlesReviewMessage(const Game& game) const;
    /// The few fans that a licensed game wins or loses by its score alone.
    void GainFanBase(double score) const;

private:
    RulesServices& services;
};

} // namespace bwk
