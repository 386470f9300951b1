#include "support/HeadlessGame.h"

#include "catalogue/research/ResearchItem.h"
#include "engine/system/UnreplayedRandom.h"
#include "foundation/RandomTools.h"
#include "simulation/GameFlags.h"
#include "simulation/General.h"
#include "simulation/WorkItems.h"
#include "simulation/records/LevelCalculator.h"
#include "support/standins/StandInScreens.h"

#include <cmath>
#include <stdexcept>

namespace bwk {
namespace {

constexpr double FRAME_SECONDS = 0.05;
constexpr double FRAMES_PER_WEEK = GameManager::SECONDS_PER_WEEK / FRAME_SECONDS;
constexpr double LONGEST_WORK_WEEKS = 150;

} // namespace

HeadlessGame::HeadlessGame(const HeadlessOptions& options)
    : rules(std::make_unique<Rules>(RulesPorts{ui, office, statusBar, sound, controller})), ui(rules->services()),
      office(rules->services(), ui), services(rules->services()), manager(services.gameManager), options(options) {
    engine.frameSeconds = FRAME_SECONDS;
    services.gameFlags.TUTORIAL_DISABLED = !options.tutorial;
    if (options.beforeInitialize)
        options.beforeInitialize(services);
    rules->Initialize();
    addStandInScreens(*this);

    // The first two frames only set the loop's clocks.
    manager.startDrawLoop();
    frame();
    frame();
    // Only now, since starting up draws more in a fresh data folder than in a used one.
    UnreplayedRandom::seed(options.seed);
    RandomTools::SetSeed(options.seed);
    if (options.foundCompany)
        foundCompany();
}

HeadlessGame::~HeadlessGame() {
    rules.reset();
}

void HeadlessGame::foundCompany() {
    manager._setupNewGame();
    manager.state = GameManagerState::Idle;
    manager.flags.gameLengthModifier = options.gameLengthModifier;
    company().name = "Thistledown";
    boss().name = "Robin Vale";
    boss().flags.body = boss().flags.head = 1;
    boss().startAnimations();
}

CharacterPtr HeadlessGame::hire(int level, double skill) {
    const auto person = std::make_shared<Character>(services);
    // Finds the lowest free number: with employee1 and employee3 on the staff, the newcomer
    // becomes employee2.
    person->slot = 1;
    while (company().ExistsStaffWithId("employee" + std::to_string(person->slot)))
        ++person->slot;
    person->id = "employee" + std::to_string(person->slot);
    person->name = "Employee " + std::to_string(person->slot);
    // At the default skill of 0.7 the factors are 0.84 for design, 0.7 for technology, 0.63 for
    // speed and 0.56 for research. Quality depends on level alone, 0.4 at level 2.
    person->designFactor = 1.2 * skill;
    person->technologyFactor = skill;
    person->speedFactor = 0.9 * skill;
    person->researchFactor = 0.8 * skill;
    person->qualityFactor = level / 5.0;
    person->experience = LevelCalculator::getXpForIntLevel(level);
    person->salary = level * Character::BASE_SALARY_PER_LEVEL;
    person->flags.hiredTimestamp = manager.gameTime;
    person->flags.nextVacation = manager.gameTime + Character::TIME_BETWEEN_VACATIONS;
    manager.setBodyAndHead(*person);
    company().staff.push_back(person);
    person->startAnimations();
    return person;
}

void HeadlessGame::resetLuck() {
    company().seed = 7;
    company().randomCalled = 0;
    company().restartRandom();
}

void HeadlessGame::frame() {
    engine.frame();
    manager.drawLoop();
    controller.endFrame();
    // Comes last, so that a question raised earlier in the frame is answered before the next one
    // begins.
    ui.react();
}

void HeadlessGame::advanceWeeks(double weeks) {
    for (long left = std::lround(weeks * FRAMES_PER_WEEK); left > 0; --left)
        frame();
}

bool HeadlessGame::advanceUntil(const std::function<bool()>& condition, double limitWeeks) {
    // The condition is tested before the first frame and again after the last, so one that already
    // holds costs no time and a limit of 0 merely tests it.
    for (long left = std::lround(limitWeeks * FRAMES_PER_WEEK); !condition(); --left) {
        if (left == 0)
            return false;
        frame();
    }
    return true;
}

void HeadlessGame::mustReach(const std::string& goal, const std::function<bool()>& condition) {
    if (!advanceUntil(condition, LONGEST_WORK_WEEKS))
        throw std::runtime_error("The game stalled on " + manager.DateNow().ToString() + ", before " + goal);
}

void HeadlessGame::jumpToWeek(double week) {
    // The clock, the week and the date must agree. The date is read from the company, so it
    // follows the new week. Each person's last update is forgotten because it dates from before
    // the jump.
    manager.gameTime = week * GameManager::MILLISECONDS_PER_WEEK;
    company().currentWeek = week;
    services.general.CurrentDate = company().getCurrentDate();
    for (const CharacterPtr& person : company().staff)
        person->lastUpdate.reset();
}

GamePtr HeadlessGame::startGame(GameConcept choices) {
    plan = std::move(choices);
    manager.transitionToState(GameManagerState::CreateGame);
    ui.react();
    return company().currentGame;
}

GamePtr HeadlessGame::finishGame() {
    // Holds the game itself, since it may no longer be the company's current one after the
    // release.
    const GamePtr game = company().currentGame;
    mustReach("the last bug", [&] { return game->flags.finished || (game->flags.releaseReady && game->bugs <= 0); });
    manager.ReleaseGame();
    mustReach("the release", [&] { return manager.IsIdle(); });
    return game;
}

GamePtr HeadlessGame::developGame(GameConcept choices) {
    startGame(std::move(choices));
    return finishGame();
}

void HeadlessGame::study(const ResearchItem& item, Character* student) {
    Character& person = student ? *student : boss();
    manager.uiSettings.selectedChar = person.id;
    manager.doResearch(item, item.isTraining ? WorkItems::TYPE_TRAINING : WorkItems::TYPE_RESEARCH);
    mustReach("the end of " + item.id, [&] { return person.state != CharacterState::Researching; });
}

} // namespace bwk
