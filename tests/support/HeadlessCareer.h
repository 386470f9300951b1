#pragma once

#include "foundation/MersenneTwister.h"
#include "support/HeadlessGame.h"

namespace bwk {

/// A player who runs a headless company year after year: makes games, researches, hires, trains, builds engines and
/// consoles, takes contracts, and answers offers at whim. Throws when any work stalls.
class HeadlessCareer {
public:
    HeadlessCareer(HeadlessGame& game, int seed);

    /// Plays until the year has begun, or the company is bankrupt.
    void playUntilYear(int year);
    bool isBankrupt() const { return game.controller.screen == GameStates::Bankruptcy; }

    /// Keeps the company in funds and research points, so that it gets to see everything.
    bool hasPatron = false;
    /// Saves and loads at some moment of every game's development.
    bool reloads = false;

private:
    void manageStaff();
    void studyWhatIsAffordable();
    void buildEngineIfDue();
    void runLabs();
    void takeJob();
    void makeGame();
    GameConcept dreamUpGame();
    void promote();
    void reload();
    void waitUntil(const std::string& goal, const std::function<bool()>& condition);
    bool feelsLike(double chance) { return whim.random() < chance; }
    bool canAfford(double price) const { return game.company().cash() > 3 * price; }

    HeadlessGame& game;
    RulesServices& services;
    MersenneTwister whim;
};

} // namespace bwk
