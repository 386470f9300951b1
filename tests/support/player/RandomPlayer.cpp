/*
 * Plays the game through its window by chance, and throws when the clock goes wrong or the office
 * can't be reached. act draws one habit by weight, carries it out through GameApplication, lets a
 * short pause pass and then asks the clock watch for a fault. returnToOffice repeats headForOffice
 * until the game has idled for a week and a menu opens, or gives up. The choices made here come
 * from the one generator whim, so a draw added, dropped or moved changes what a seed plays from
 * there on.
 */
#include "support/player/RandomPlayer.h"

#include "engine/core/Log.h"
#include "engine/system/UnreplayedRandom.h"
#include "foundation/RandomTools.h"
#include "framework/panels/AbstractUIPanel.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Concept.h"
#include "support/player/Office.h"
#include "support/player/Stages.h"

#include <fmt/format.h>

namespace bwk {
namespace {

// note drops the oldest entry beyond this, so an error lists at most 25 actions.
constexpr std::size_t REMEMBERED_ACTIONS = 25;
/// Far more than any chain of screens and messages takes.
constexpr int MOST_STEPS_WITHOUT_TIME = 400;
// Counts the steps in which time moves as well, so that a game that runs on but never settles
// still ends in an error.
constexpr int MOST_STEPS_HOME = 3'000;

// Repeats are weights: three of the seven entries are 0, so the next action often follows with no
// pause between.
constexpr double PAUSES[]{0, 0, 0, 0.1, 0.3, 0.6, 0.6};
constexpr double WAITS[]{1, 2, 4, 8, 12};
constexpr Vec2 WINDOW_SIZES[]{{1334, 750}, {1920, 1080}, {667, 375}, {1024, 768}, {2560, 1080}, {700, 1000}};
constexpr const char* TEXTS[]{
    "Moss",        "\n",      "\b\b\b\b",  " ",   "{0}{1} {[COST_TAG]}",
    "<b>&amp;</i", "Żółć 🚀", "\"\\/..%s", "{n}", "A very long name that goes on and on and on and on"};

/// The controls that lead on, and those that lead out of a screen. Of those in reach, a player takes the first.
constexpr std::string_view WAYS_ON[]{"buttonOption", "buttonYes",        "buttonConfirm",
                                     "buttonNext",   "buttonFinishGame", "buttonContinue"};
// buttonClose stands before buttonConfirm, so a screen that has both is closed, not confirmed.
constexpr std::string_view WAYS_OUT[]{"buttonSkipAnimation", "buttonOption", "sliderConfirm", "buttonContinue",
                                      "buttonStart",         "buttonClose",  "buttonConfirm"};

/// Tapped as often as other controls, these would keep the player from ever making a game.
constexpr std::string_view WAYS_ASTRAY[]{"buttonMainMenu", "buttonNew"};

// The order of the names decides, not that of the controls: with buttonNext and buttonYes both in
// reach, WAYS_ON gives buttonYes. Null when none matches.
SceneObject* firstNamed(const std::vector<SceneObject*>& controls, std::span<const std::string_view> names) {
    for (const std::string_view name : names) {
        if (const auto found = std::ranges::find(controls, name, &SceneObject::name); found != controls.end())
            return *found;
    }
    return nullptr;
}

} // namespace

// Seeds the two shared generators as well as whim, so that draws made through them repeat too.
RandomPlayer::RandomPlayer(GameApplication& app, int seed) : app(app), whim(seed) {
    UnreplayedRandom::seed(seed);
    RandomTools::SetSeed(seed);
}

void RandomPlayer::act() {
    struct Habit {
        int percent;
        void (RandomPlayer::*action)();
    };
    // The percentages must add up to 100: the search below has no other end, and with a smaller
    // sum a high roll would run past the table.
    static constexpr Habit HABITS[]{
        {40, &RandomPlayer::tapControl}, {5, &RandomPlayer::tapTwice},      {7, &RandomPlayer::tapAnywhere},
        {7, &RandomPlayer::tapPerson},   {14, &RandomPlayer::pressOn},      {7, &RandomPlayer::drag},
        {2, &RandomPlayer::turnWheel},   {4, &RandomPlayer::pressBack},     {3, &RandomPlayer::type},
        {1, &RandomPlayer::resize},      {1, &RandomPlayer::changeFocus},   {5, &RandomPlayer::wait},
        {2, &RandomPlayer::look},        {2, &RandomPlayer::changeCompany},
    };
    // Counted before the action, which may lead to another screen.
    ++actionsByPlace[place()];
    const Habit* habit = HABITS;
    // Takes each share off the roll until the rest falls inside one. A roll of 50 loses 40, then
    // 5, and the 5 left is below 7, so it taps anywhere.
    for (int roll = whim.genrand_N(100); roll >= habit->percent; ++habit)
        roll -= habit->percent;
    (this->*habit->action)();
    app.advance(pick(PAUSES));
    checkClock();
}

// Runs after each action and each step home, so lastActions still ends with what led up to the
// fault.
void RandomPlayer::checkClock() const {
    if (const std::string& fault = clockWatch.firstFault(); !fault.empty())
        throw std::runtime_error(fmt::format("{}, after:\n{}", fault, fmt::join(lastActions, "\n")));
}

void RandomPlayer::tapControl() {
    SceneObject* control = anyControl();
    // A control that leads astray is passed over nine times in ten. Then, as when nothing is in
    // reach, a person or any point is tapped instead.
    if (!control || (std::ranges::count(WAYS_ASTRAY, control->name()) > 0 && feelsLike(0.9)))
        return feelsLike(0.5) ? tapPerson() : tapAnywhere();
    // Read before the tap, which may change or remove the control.
    const bool isField = control->get<bool>("editsText");
    tap(*control);
    if (isField)
        type();
}

void RandomPlayer::tapTwice() {
    const Vec2 first = anyTarget();
    // Both points are fixed before the first tap, so the second can land on whatever the first
    // brings up.
    const Vec2 second = feelsLike(0.5) ? first : anyTarget();
    note(fmt::format("taps {:.0f},{:.0f} and at once {:.0f},{:.0f}", first.x, first.y, second.x, second.y));
    app.tapAt(first);
    app.tapAt(second);
}

void RandomPlayer::tapAnywhere() {
    const Vec2 point = anyPoint();
    note(fmt::format("taps {:.0f},{:.0f}", point.x, point.y));
    app.tapAt(point);
}

void RandomPlayer::tapPerson() {
    const std::shared_ptr<Company> company = app.services.gameManager.company;
    if (!company || !isInOffice())
        return tapAnywhere();
    const CharacterPtr person = pick(company->staff);
    const VisualsManager& office = app.services.visualsManager;
    note("taps " + person->name);
    // Aims at the person's table on the current level, so the tap goes there even if the person is
    // elsewhere.
    app.tapAt(
        office.gameCamera.WorldToScreenPoint(office.stage.GetTablePositionWorld(company->currentLevel, person->slot)));
}

void RandomPlayer::pressOn() {
    // Goes on to the ordinary buttons when this is no form or filling it in fails.
    if (feelsLike(0.4) && fillInForm())
        return;
    const SceneObject* control = firstNamed(app.tappableControls(), WAYS_ON);
    control ? tap(*control) : tapControl();
}

/// Chance alone would hardly ever get past the concept or a stage.
bool RandomPlayer::fillInForm() {
    const std::string screen = app.screen();
    const bool isConcept = screen == GameStates::DevelopNewGame;
    if (!isConcept && screen != GameStates::DevelopmentStage && screen != GameStates::LicenseFocusStage)
        return false;
    note("fills in the screen");
    // A failure midway does not undo the entries made so far; false only tells the caller to try
    // something else.
    try {
        if (isConcept && app.services.gameManager.HasAnyMovieLicensesUnlocked() && feelsLike(0.4))
            Player::pickShow(app);
        isConcept ? Player::designGame(app) : Player::confirmStage(app);
    } catch (const std::exception&) {
        // Another page is open, or something lies over the screen.
        return false;
    }
    return true;
}

void RandomPlayer::drag() {
    const Vec2 from = feelsLike(0.6) ? anyTarget() : anyPoint();
    const Vec2 to = feelsLike(0.4) ? anyTarget() : anyPoint();
    note(fmt::format("drags {:.0f},{:.0f} to {:.0f},{:.0f}", from.x, from.y, to.x, to.y));
    // Four drags in five are plain. The rest stop halfway, still pressed, while another action
    // runs, then go on to the end point chosen at the start, even if the window has changed size.
    if (feelsLike(0.8))
        return app.drag(from, to);

    // The other hand is not idle.
    app.press(from);
    app.moveTo(lerp(from, to, 0.5F));
    (this->*pick(std::array{&RandomPlayer::pressBack, &RandomPlayer::wait, &RandomPlayer::resize}))();
    app.moveTo(to);
    app.release();
}

void RandomPlayer::turnWheel() {
    const Vec2 point = anyPoint();
    note(fmt::format("turns the wheel at {:.0f},{:.0f}", point.x, point.y));
    app.turnWheel(point, static_cast<float>(whim.genrand_N(21) - 10));
}

void RandomPlayer::pressBack() {
    // In the office it leads astray too.
    if (isInOffice() && feelsLike(0.7))
        return wait();
    note("presses the back key");
    app.pressBack();
    // On the main menu it minimises the window, which the player brings back.
    app.frames(2);
    app.engine.setPaused(false);
    app.engine.setFocused(true);
}

void RandomPlayer::type() {
    const std::string text = pick(TEXTS);
    note("types " + text);
    app.type(text);
}

void RandomPlayer::changeFocus() {
    const bool minimises = feelsLike(0.5);
    note(minimises ? "minimises the window" : "looks at another window");
    app.engine.setFocused(false);
    // A minimised window is paused as well as out of focus; one merely left is not paused.
    app.engine.setPaused(minimises);
    app.advance(pick(PAUSES));
    app.engine.setPaused(false);
    app.engine.setFocused(true);
}

void RandomPlayer::resize() {
    const Vec2 size = pick(WINDOW_SIZES);
    note(fmt::format("resizes the window to {} x {}", size.x, size.y));
    app.canvas().resizeWindow(size);
    app.frame();
}

/// Sets out for a new game or a saved one, or saves. The whims that follow answer the questions on the way.
void RandomPlayer::changeCompany() {
    if (!isInOffice() || !app.isShown("buttonMainMenu"))
        return tapControl();
    // buttonLoad stands twice, so half the picks load a game.
    const std::string command = pick(std::array{"buttonNew", "buttonSave", "buttonLoad", "buttonLoad"});
    note("opens the menu for " + command);
    tap(app.find("buttonMainMenu"));
    app.advance(0.5);
    // Matches by the start of the name, so "slot_" fits any slot, and picks among the matches by
    // chance. Does nothing when none is in reach.
    const auto tapOneNamed = [this](std::string_view name) {
        std::vector<SceneObject*> controls = app.tappableControls();
        std::erase_if(controls, [name](const SceneObject* control) { return !control->name().starts_with(name); });
        if (!controls.empty())
            tap(*pick(controls));
    };
    tapOneNamed(command);
    app.advance(0.5);
    tapOneNamed("slot_");
}

void RandomPlayer::wait() {
    const double seconds = pick(WAITS);
    note(fmt::format("waits {} s", seconds));
    app.advance(seconds);
}

/// Nothing is drawn otherwise.
void RandomPlayer::look() {
    note("looks at the window");
    app.colorAt({});
}

void RandomPlayer::returnToOffice() {
    const GameManager& manager = app.services.gameManager;
    double idleSeconds = 0;
    // takesCommands is asked only once the idle week is full, as it taps the office to find out.
    // If it fails, the steps go on and the idle time is kept.
    for (int steps = 0, stepsWithoutTime = 0; idleSeconds < GameManager::SECONDS_PER_WEEK || !takesCommands();
         ++steps) {
        if (steps == MOST_STEPS_HOME || stepsWithoutTime == MOST_STEPS_WITHOUT_TIME)
            throw std::runtime_error(describeDeadEnd());
        const double timeBefore = manager.gameTime;
        headForOffice();
        checkClock();
        // gameTime is in milliseconds. Should the clock go back, as when an older game is loaded,
        // the floor of zero keeps that from being taken off the idle time.
        const double seconds = std::max(0.0, manager.gameTime - timeBefore) / 1000;
        stepsWithoutTime = seconds > 0 ? 0 : stepsWithoutTime + 1;
        // The week must be unbroken: work or a game in development starts it again from zero.
        idleSeconds = manager.IsIdle() && !manager.CurrentGame() ? idleSeconds + seconds : 0;
    }
}

bool RandomPlayer::isInOffice() const {
    return app.screen() == GameStates::Main && !app.services.gameManager.isGamePaused();
}

bool RandomPlayer::takesCommands() {
    if (!isInOffice())
        return false;
    tapPerson();
    app.advance(0.3);
    // An open menu is the proof. The room is tried only if the tap on a person opened none.
    if (!app.isShown("contextMenu") && !Player::tapRoom(app))
        return false;
    Player::closeMenu(app);
    return true;
}

// Tries the known ways first and leaves some steps to chance, so that a screen without a known way
// out can still be left. Each path ends with 0.4 s, so a step in the office lasts at least 1.4 s.
void RandomPlayer::headForOffice() {
    if (Player::canFinishGame(app)) {
        tap(app.find("buttonFinishGame"));
    } else if (isInOffice()) {
        // A person in need of a holiday, or a card that holds the work up, wants a look now and then.
        if (!tapWayOut() && feelsLike(0.02))
            tapControl();
        app.advance(1);
    } else if (app.screen() != GameStates::DevelopNewGame && fillInForm()) {
        // The concept screen is left out of the condition above, since filling it in would begin
        // another game.
        tapWayOut();
    } else if (app.isShown("contextMenu") && feelsLike(0.5)) {
        Player::closeMenu(app);
    } else if (feelsLike(0.2) || !tapWayOut()) {
        // Reached in a fifth of the steps that get this far, way out or not, and in the others
        // when there is none.
        feelsLike(0.7) ? tapControl() : tapAnywhere();
    }
    app.advance(0.4);
}

bool RandomPlayer::tapWayOut() {
    const SceneObject* control = firstNamed(app.tappableControls(), WAYS_OUT);
    if (control)
        tap(*control);
    return control != nullptr;
}

std::string RandomPlayer::place() const {
    for (const char* overlay : {"PanelTutorial", "PanelSaveGamesView", "PanelNotifications"}) {
        // An overlay counts as open when at least one child of its panel is active, and the first
        // in this order wins.
        const AbstractUIPanel* panel = app.services.gameController.GetUIPanel(overlay);
        if (std::ranges::any_of(panel->object().children(), &SceneObject::isActiveInHierarchy))
            return overlay;
    }
    const std::shared_ptr<Company> company = app.services.gameManager.company;
    const std::optional<int> zone = company ? company->flags.currentZone : std::nullopt;
    // The zone matters only on the main screen; one that is neither the office nor the hardware
    // lab is taken for the research lab.
    if (app.screen() == GameStates::Main && zone && zone != GameManager::OFFICE_ZONE)
        return zone == GameManager::HW_LAB_ZONE ? "the hardware lab" : "the research lab";
    return app.screen();
}

SceneObject* RandomPlayer::anyControl() {
    const std::vector<SceneObject*> controls = app.tappableControls();
    return controls.empty() ? nullptr : pick(controls);
}

Vec2 RandomPlayer::anyPoint() {
    // Fractions of the canvas: 0.5 and 0.25 on one of 1000 by 600 give 500, 150.
    const auto across = static_cast<float>(whim.random());
    const auto down = static_cast<float>(whim.random());
    return {across * app.canvas().size().x, down * app.canvas().size().y};
}

Vec2 RandomPlayer::anyTarget() {
    const SceneObject* control = anyControl();
    return control ? control->canvasRect().center() : anyPoint();
}

void RandomPlayer::tap(const SceneObject& control) {
    note("taps " + control.path());
    app.tapAt(control.canvasRect().center());
}

void RandomPlayer::note(const std::string& action) {
    // Written before the action is carried out, so the entry shows the screen it began on and is
    // there even if the action throws.
    lastActions.push_back(fmt::format("{:.2f} s, {}: {}", app.engine.realTime(), app.screen(), action));
    Log::info(lastActions.back());
    if (lastActions.size() > REMEMBERED_ACTIONS)
        lastActions.pop_front();
}

// Besides building the text it saves a screenshot, so it has to run at the dead end itself, before
// anything moves on.
std::string RandomPlayer::describeDeadEnd() const {
    const GameManager& manager = app.services.gameManager;
    app.screenshot("dead_end");
    return fmt::format(
        "No way back to the office from {} (state {}, paused {}, by the player {}, loading {}), after:\n{}\n"
        "The screen reads:\n{}",
        app.screen(), static_cast<int>(manager.state), manager.isGamePaused(), manager.playerPause,
        manager.loadInProgress, fmt::join(lastActions, "\n"), app.textOf(app.scene().canvas()));
}

} // namespace bwk
