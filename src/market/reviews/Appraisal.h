#pragma once

#include <string>
#include <vector>

namespace bwk {

class Company;
class Game;
struct FocusShare;
struct RulesServices;

/// What the reviewers find in the company's current game, before they compare it with anything.
class Appraisal {
public:
    static constexpr double RIDDLED_WITH_BUGS = 0.6;
    static constexpr double TOO_MANY_BUGS = 0.9;

    /// Goes through the game, and notes on it what the game report will want to explain.
    Appraisal(RulesServices& services, Company& company, Game& game);

    /// The game's points, weighed by everything below.
    double rawScore() const;

    // Remarks that a reviewer may quote.
    std::vector<std::string> positiveRemarks;
    std::vector<std::string> negativeRemarks;

    // The craft: how many things were done well and badly, and the share by which they move the points.
    int strengths = 0;
    int flaws = 0;
    double quality = 0;

    // The fit, where 1 is a good one.
    double topicFit = 1;
    double platformFit = 1;
    double audienceFit = 1;
    double bugFactor = 1;
    /// The technology levels between the game's oldest and newest console.
    int technologyGap = 0;

private:
    void judgeBalance();
    void judgeStrongFocus(const std::vector<FocusShare>& strong);
    void judgeOddFocus(const std::vector<FocusShare>& odd);
    void judgeNeglect(const std::vector<FocusShare>& neglected);
    void judgeTopic();
    void judgeRepetition();
    void judgePlatforms();
    void judgeAudience();
    void judgeSequel();
    void judgeBugs();
    void measureTechnologyGap();

    double totalPoints() const;
    /// The players of an MMO live with its flaws for years, so these count double.
    double severity() const;
    std::string remarkOn(const FocusShare& focus, const char* remark) const;

    RulesServices& services;
    Company& company;
    Game& game;
};

} // namespace bwk
