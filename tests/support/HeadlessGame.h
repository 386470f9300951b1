#pragma once

#include "simulation/GameManager.h"
#include "simulation/Rules.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/SteppedEngine.h"
#include "support/standins/StandInOffice.h"
#include "support/standins/StandInShell.h"
#include "support/standins/StandInUI.h"

#include <array>
#include <functional>

namespace bwk {

/// What the player chooses for a game. Whatever is left empty, or is fixed by a contract, chooses itself.
struct GameConcept {
    std::string title = {};
    TopicPtr topic = {};
    const MovieLicenceData* licence = nullptr;
    const GameGenreType* genre = nullptr;
    PlatformList platforms = {};
    std::string size = "small";
    std::string audience = "everyone";
    EnginePtr engine = {};
    ResearchItems features = {};
    /// The three sliders of every stage; without them each area gets the time that suits the genre.
    std::optional<std::array<float, 3>> sliders = {};
    /// Any last change to the game, before it is priced and begun.
    std::function<void(Game&)> adjust = {};
    /// Leaves the concept screen without starting.
    bool cancel = false;
    /// Throws the finished game away.
    bool trash = false;
};

struct HeadlessOptions {
    int seed = 1;
    bool foundCompany = true;
    bool tutorial = false;
    /// The screens offer 1, 1.16667 and 1.4.
    float gameLengthModifier = 1;
    /// Runs when the services are built but not yet initialised, for example to give them another platform.
    std::function<void(RulesServices&)> beforeInitialize = {};
};

/// The rules over the shipped data, with a stand-in for every port. One at a time.
///
///     HeadlessGame game;
///     const GamePtr released = game.developGame({.title = "Moss"});
///     game.advanceWeeks(8);
///     EXPECT_GT(released->revenue, 0);
class HeadlessGame {
public:
    explicit HeadlessGame(const HeadlessOptions& options = {});
    ~HeadlessGame();

    // The company.
    void foundCompany();
    Company& company() { return services.company(); }
    Character& boss() { return *company().staff.front(); }
    /// Adds a rested employee of that level. The factor is that of their technology skill; no two skills are equal.
    CharacterPtr hire(int level = 2, double skill = 0.7);

    /// From here the company's random numbers are 0.0763, 0.2273, 0.7799, 0.3190, 0.4384, 0.9782 and so on.
    void resetLuck();

    // Time.
    void frame();
    /// Runs the frames of so many weeks of real time, which is game time unless the game is paused.
    void advanceWeeks(double weeks);
    /// False when the condition still does not hold after that many weeks.
    [[nodiscard]] bool advanceUntil(const std::function<bool()>& condition, double limitWeeks = 60);
    /// Moves the clock without stepping the weeks between.
    void jumpToWeek(double week);

    // Games. The stage and release screens answer themselves, according to `plan`.
    /// Goes through the concept screen; null when the concept is cancelled.
    GamePtr startGame(GameConcept choices = {});
    /// Plays the current game to its last bug, and releases it. Throws if development stalls.
    GamePtr finishGame();
    GamePtr developGame(GameConcept choices = {});
    GameConcept plan;

    /// Has someone, or the boss, research or train an item to the end, at its usual price.
    void study(const ResearchItem& item, Character* student = nullptr);

    SteppedEngine engine;

private:
    // Built first, since the stand-ins need its services; it does not call them before it is initialised.
    std::unique_ptr<Rules> rules;

public:
    StandInUI ui;
    StandInOffice office;
    StandInStatusBar statusBar;
    StandInSound sound;
    StandInController controller;
    RulesServices& services;
    GameManager& manager;

private:
    void mustReach(const std::string& goal, const std::function<bool()>& condition);

    HeadlessOptions options;
};

} // namespace bwk
