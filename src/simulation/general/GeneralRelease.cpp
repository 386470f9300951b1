/*
 * Ends the current game's development, either by releasing it or by trashing it. A release dates
 * the game, has it reviewed, works out its sales and logs it, while trashing only stores it in a
 * list of its own. Both paths end in closeDevelopment, which empties the current-game slot,
 * cancels projects that promote the game and settles its contract and bailout. Both need
 * company.currentGame to be set, and both keep their own handle because the slot is cleared on the
 * way.
 */
#include "catalogue/research/LabProjectRules.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "events/DecisionNotifications.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/reviews/Reviews.h"
#include "market/sales/Sales.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

constexpr std::size_t GAMES_BEFORE_CONTRACTS = 3;

void openResearch(RulesServices& services, Company& company, double weeksUntilOnSale) {
    company.researchEnabled = true;
    company.availableResearch = BWKExtensions::concat(company.availableResearch, services.research.BasicItems());
    services.tutorial.firstGameFinished(weeksUntilOnSale + 0.4 + 1);
}

// The braces copy both handles, so cancelling a project may clear the manager's own without
// disturbing the loop.
void endPromotions(RulesServices& services) {
    GameManager& manager = services.gameManager;
    for (const auto& project : {manager.currentHwProject, manager.currentRnDProject})
        if (project && promotesTheCurrentGame(*project, services.research))
            manager.cancelProject(project);
}

/// Takes the game off the desks, and settles with whoever has a stake in it.
void closeDevelopment(RulesServices& services, Company& company, Game& game, double weeksUntilOnSale) {
    company.flags.featureResponsibility = game.flags.featureResponsibility;
    company.currentGame = nullptr;
    endPromotions(services);

    GameManager& manager = services.gameManager;
    // The argument means failure. A game that was never released fails the deal at any score; a
    // released one fails only below the minimum, so with a minScore of 6 a 5.9 fails and a 6
    // passes.
    if (const auto deal = manager.currentContract; deal && deal->type == ProjectContract::typeGameContract)
        manager.finishContract(game.state != GameState::released || game.score < deal->minScore);
    if (game.flags.miniBailoutAmount.value_or(0) > 0)
        services.decisionNotifications.event(EventIds::IN_DEV_BAILOUT).triggerPayBack(game, weeksUntilOnSale);
}

} // namespace

void General::releaseGame(Company& company) {
    const GamePtr game = company.currentGame;
    services.hooks.fire(BWK::Gameplay::BEFORE_RELEASE_GAME);
    game->state = GameState::released;
    // Sales start with the next whole week: at week 10.3 that is week 11, 0.7 weeks away, and at
    // exactly 10 it is a full week away.
    game->releaseWeek = BWKExtensions::FloorToInt(company.currentWeek) + 1;
    const double weeksUntilOnSale = game->releaseWeek - company.currentWeek;
    for (const CharacterPtr& person : company.staff)
        person->flags.gamesContributed += game->getRatioWorked(*person);

    services.tutorial.gameReleased();
    services.reviews.reviewGame(company);
    services.sales.calculateSales(company, *game);
    if (company.gameLog.empty())
        openResearch(services, company, weeksUntilOnSale);
    company.gameLog.push_back(game);
    // The game has to be logged by now: it counts towards the three, and enableContracts quotes
    // the last entry of the log in its letter.
    if (!company.flags.contractsEnabled && company.gameLog.size() >= GAMES_BEFORE_CONTRACTS)
        services.gameManager.enableContracts();
    closeDevelopment(services, company, *game, weeksUntilOnSale);

    company.flags.zor583 |= game->title == "zor583tiv";
    company.flags.wumpaxle |= game->title == "wumpaxle";
    services.hooks.fire(BWK::Gameplay::AFTER_RELEASE_GAME);
}

// The state is left as it was, not set to released, which is what makes closeDevelopment fail a
// publishing deal.
void General::trashGame(Company& company) {
    const GamePtr game = company.currentGame;
    company.trashedGames.push_back(game);
    closeDevelopment(services, company, *game, 0);
}

} // namespace bwk
