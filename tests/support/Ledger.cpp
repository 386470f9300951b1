#include "support/Ledger.h"

#include "foundation/BWKExtensions.h"
#include "simulation/CareerStatistics.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

namespace bwk {

using BWKExtensions::sum;

std::string ledgerOf(const Company& company) {
    const GameList& games = company.gameLog;
    const double finalScore = sum(CareerStatistics::generateAnimationItems(company),
                                  [](const auto& item) { return item.scores() ? item.value : 0; });
    return fmt::format(
        "{} games, {:.0f}+{:.0f} points, scores {:.2f}, revenue {:.0f}, costs {:.0f}, cash {:.0f}, {} fans, "
        "salaries {:.0f}, {} draws, final score {:.0f}",
        games.size(), sum(games, &Game::designPoints), sum(games, &Game::technologyPoints), sum(games, &Game::score),
        sum(games, &Game::revenue), sum(games, &Game::costs), company.cash(), company.fans(),
        sum(company.staff, &Character::salary), company.randomCalled, finalScore);
}

} // namespace bwk
