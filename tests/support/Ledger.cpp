/*
 * Records a career as text, one line for each year that ends and a closing line of totals, and
 * compares it with lines pinned in a test. The draw count in each year's line shows a change in
 * the use of random numbers even where money and fans agree.
 */
#include "support/Ledger.h"

#include "foundation/BWKExtensions.h"
#include "simulation/BWK.h"
#include "simulation/CareerStatistics.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <fmt/ranges.h>
#include <gtest/gtest.h>

#include <algorithm>

namespace bwk {

using BWKExtensions::sum;

Ledger::Ledger(RulesServices& services)
    : services(services), weeks(services.hooks.OnFired.subscribe([this](std::string_view key) {
          if (key == BWK::Gameplay::WEEK_PROCEEDED)
              noteYear();
      })) {}

void Ledger::noteYear() {
    const Company& company = services.company();
    // The current year is not over yet: in year 3 two years are, so with one line noted, "Year 2"
    // is added. Later weeks of year 3 find two lines and add nothing.
    const int yearsOver = company.getCurrentDate().year - 1;
    if (yearsOver > std::ssize(years))
        years.push_back(fmt::format("Year {}: {} games, cash {:.0f}, {} fans, {} draws", yearsOver,
                                    company.gameLog.size(), company.cash(), company.fans(), company.randomCalled));
}

std::string Ledger::closingLine() const {
    const Company& company = services.company();
    const GameList& games = company.gameLog;
    const double finalScore = sum(CareerStatistics::generateAnimationItems(company),
                                  [](const auto& item) { return item.scores() ? item.value : 0; });
    return fmt::format("In all: {:.0f}+{:.0f} points, scores {:.2f}, revenue {:.0f}, costs {:.0f}, salaries {:.0f}, "
                       "final score {:.0f}",
                       sum(games, &Game::designPoints), sum(games, &Game::technologyPoints), sum(games, &Game::score),
                       sum(games, &Game::revenue), sum(games, &Game::costs), sum(company.staff, &Character::salary),
                       finalScore);
}

void Ledger::expect(std::string_view pinnedLines) const {
    // The text begins and ends with a line break, and the pinned text must do the same to match.
    const std::string lines = fmt::format("\n{}\n{}\n", fmt::join(years, "\n"), closingLine());
    const auto difference = std::ranges::mismatch(lines, pinnedLines);
    // Both must be used up, since one text may be just the beginning of the other.
    if (difference.in1 == lines.end() && difference.in2 == pinnedLines.end())
        return;
    const auto lineAt = [](std::string_view text, std::size_t position) {
        // Searching from just before the position shows the line that a differing line break ends,
        // not the next one. In "\nab\ncd\n" position 5 gives start 4 and the line "cd".
        const std::size_t start = text.rfind('\n', position - 1) + 1;
        return text.substr(start, text.find('\n', start) - start);
    };
    const std::size_t position = difference.in1 - lines.begin();
    ADD_FAILURE() << "The career has changed. The first difference:\n  pinned: " << lineAt(pinnedLines, position)
                  << "\n  now:    " << lineAt(lines, position) << "\nThe lines to pin, if that was meant:" << lines;
}

} // namespace bwk
