#pragma once

#include <string>

namespace bwk {

class Game;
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
    /// The review has been read: the better the game, the more its sales rise.
    void applyReviewBoost(const std::string& gameId);

private:
    void drawPressSource();
    std::string fillTags(std::string text, Game& game) const;

    RulesServices& services;
};

} // namespace bwk
