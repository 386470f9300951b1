/*
 * Keeps a list of things to do in the game and strikes off those that have been seen done. Each
 * entry pairs a name with a test on the company, its games, its staff, the work in hand or the
 * screen. The constructor opens all entries, observe removes those whose test holds at that
 * moment, and untried names the rest. Some evidence, such as a screen or a vacation, lasts only a
 * while, so observe has to be called often during play.
 */
#include "support/player/career/Activities.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"

namespace bwk {
namespace {

using Evidence = std::function<bool(GameApplication&)>;

// This and the next three turn a plain function on one record into a test on the whole
// application. The record is looked up anew at each call, so the test still holds good after
// another company is loaded.
Evidence inCompany(bool (*shows)(const Company&)) {
    return [shows](GameApplication& app) { return shows(app.services.company()); };
}

// One game in gameLog is enough. A game that is not in that log goes unseen, which is why
// thrown-away games have a test of their own.
Evidence inGame(bool (*shows)(const Game&)) {
    return [shows](GameApplication& app) {
        return std::ranges::any_of(app.services.company().gameLog, [&](const GamePtr& game) { return shows(*game); });
    };
}

Evidence inPerson(bool (*shows)(const Character&)) {
    return [shows](GameApplication& app) {
        return std::ranges::any_of(app.services.company().staff, [&](const CharacterPtr& one) { return shows(*one); });
    };
}

Evidence inWork(bool (*shows)(const GameManager&)) {
    return [shows](GameApplication& app) { return shows(app.services.gameManager); };
}

// Keeps the pointer, not a copy, so the name must outlive the test. The constants of GameStates
// do.
Evidence onScreen(const char* screen) {
    return [screen](GameApplication& app) { return app.screen() == screen; };
}

// A person without current work is at work on nothing, so the null check comes first.
bool isAtWorkOn(const Character& person, std::string_view id) {
    return person.currentResearch && person.currentResearch->id == id;
}

} // namespace

// The name is what untried reports; the test only looks and changes nothing.
struct Activities::Activity {
    const char* name;
    Evidence isDone;
};

Activities::Activities() {
    using Books = const Company&;
    using Made = const Game&;
    using Person = const Character&;
    using Work = const GameManager&;
    // Static, so the table is built once and the pointers in open stay valid as long as the
    // program runs. The lambdas capture nothing, which lets them turn into the plain function
    // pointers that the helpers take. The short type names above stand for references, so no
    // record is copied.
    static const Activity ALL[]{
        {"contract work", inWork([](Work work) { return work.currentContract && !work.company->currentGame; })},
        {"publisher", inGame([](Made game) { return game.flags.royaltyRate.has_value(); })},
        {"licensed show", inGame([](Made game) { return !game.LicenseId.empty(); })},
        {"sequel", inGame([](Made game) { return !game.sequelTo.empty() && !game.flags.isExtensionPack; })},
        {"second genre", inGame([](Made game) { return game.secondGenre != nullptr; })},
        {"second platform", inGame([](Made game) { return game.platforms.size() > 1; })},
        {"AAA game", inGame([](Made game) { return game.GameSize() == GameSize::aaa; })},
        {"MMO", inGame([](Made game) { return game.flags.mmo; })},
        {"expansion pack", inGame([](Made game) { return game.flags.isExtensionPack; })},
        {"taking off the market", inGame([](Made game) { return game.flags.saleCancelled; })},
        {"throwing a game away", inCompany([](Books company) { return !company.trashedGames.empty(); })},
        {"game report", inGame([](Made game) { return game.flags.postMortemCompleted; })},
        {"patch", inPerson([](Person one) { return isAtWorkOn(one, "patchGame"); })},
        {"game history", onScreen(GameStates::GameHistory)},

        {"marketing", onScreen(GameStates::Marketing)},
        {"convention", onScreen(GameStates::GameConvention)},
        {"streamer", onScreen(GameStates::WatchStream)},

        {"research", inCompany([](Books company) { return !company.researchCompleted.empty(); })},
        {"new topic", inPerson([](Person one) { return isAtWorkOn(one, "New Topic"); })},
        {"engine", inCompany([](Books company) { return !company.engines.empty(); })},

        {"hiring", inCompany([](Books company) { return company.staff.size() > 1; })},
        {"staff list", onScreen(GameStates::StaffList)},
        {"firing", inCompany([](Books company) {
             // The id alone is not enough, as it may be set while the person is still on the
             // staff. Firing counts once an id is set and no one on the staff has it.
             return !company.flags.fireEmployeeId.empty() && !company.getStaffById(company.flags.fireEmployeeId);
         })},
        {"training", inPerson([](Person one) { return one.currentResearch && one.currentResearch->isSkillTraining; })},
        {"expert", inPerson([](Person one) { return !one.flags.expert.empty(); })},
        {"boost", inPerson([](Person one) { return one.onFire; })},
        {"vacation", inPerson([](Person one) { return one.state == CharacterState::Vacation; })},

        {"R&D project", inWork([](Work work) { return work.currentRnDProject != nullptr; })},
        {"AAA campaign", inGame([](Made game) { return game.flags.AAAMarketingCompleted; })},
        {"AAA hardware", inGame([](Made game) { return game.flags.AAACustomHardwareCompleted; })},
        {"console", inCompany([](Books company) { return company.getLatestCustomConsole() != nullptr; })},
    };
    // Each object starts with the full list and strikes off its own copy of the pointers, so two
    // of them do not affect each other.
    for (const Activity& activity : ALL)
        open.push_back(&activity);
}

// An activity once struck off is not tested again, so it stays done even when its evidence is
// gone, as when a person returns from vacation.
void Activities::observe(GameApplication& app) {
    std::erase_if(open, [&app](const Activity* activity) { return activity->isDone(app); });
}

// The names come in the order of the table, since striking off keeps the order of the rest. Empty
// once everything has been seen.
std::vector<std::string> Activities::untried() const {
    return BWKExtensions::map(open, [](const Activity* activity) { return std::string(activity->name); });
}

} // namespace bwk
