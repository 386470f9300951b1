#pragma once

#include <string>

namespace bwk {

class Game;
class Notification;
struct InterviewSource;
struct RulesServices;

/// What the press makes of the first game of a licensed show: a long review and an interview, each once.
class LicencePress {
public:
    static constexpr double INDUSTRY_REVIEW_DELAY = 4;
    static constexpr double INTERVIEW_DELAY = 5;

    explicit LicencePress(RulesServices& services) : services(services) {}

    /// Writes and schedules the industry review, if the game is owed one.
    void ProcessGameReview(Game& game);
    /// Schedules the interview, if the game is owed one.
    void InitGameInterview(Game& game);
    /// Makes reading the review raise the game's sales: the better the game, the more.
    void attachSalesBoost(Notification& review, const std::string& gameId);

private:
    std::string fillTags(std::string text, const Game& game, const InterviewSource& source) const;

    RulesServices& services;
};

} // namespace bwk
