#pragma once

#include "catalogue/CatalogueFwd.h"
#include "market/sales/InterviewSource.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Company;
class Game;
struct RulesServices;

/// The press's reactions to a game on sale. Each posts a story and gives a factor by which the week's sales rise or
/// fall.
class SalesEvents {
public:
    explicit SalesEvents(RulesServices& services) : services(services) {}

    /// Looks for this week's event, of which there is at most one, and gives its factor.
    std::optional<double> getSalesAnomaly(Company& company, Game& game);

    // The events.
    /// A sales milestone of the company or of the whole industry.
    static std::optional<double> getSaleRecord(Company& company, Game& game);
    /// The verdict on what the player promised in an interview; 0 when nobody cares.
    double getHypedGameEvent(Company& company, const Game& game) const;
    /// Praise for a game that set a new standard.
    std::optional<double> getTopScoreSalesEvent(Company& company, Game& game) const;

    // A glowing review of the focus area in which the game shines; none when it shines in none.
    std::optional<std::string> generateReviewMessage(Company& company, const Game& game) const;
    /// One sentence on the focus area, with "{1}" for the game's title; empty for an unknown area.
    static std::string getCoreReviewMessageFromMission(Company& company, const ResearchItem& focusArea);

    /// The journalists at work this year: magazines from the start, later television and blogs too.
    static std::vector<InterviewSource> getPossibleSources(const Company& company);

private:
    void reportAudienceMismatch(Company& company, Game& game) const;

    RulesServices& services;
};

} // namespace bwk
