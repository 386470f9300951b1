#pragma once

#include "engine/core/Geometry.h"
#include "foundation/MersenneTwister.h"
#include "support/player/ClockWatch.h"

#include <deque>
#include <map>
#include <string>

namespace bwk {

class GameApplication;
class SceneObject;

/// Does anything that a person at the window could, with no plan and no patience. A seed replays it exactly, and
/// BRINDLEWICK_VERBOSE prints every action.
class RandomPlayer {
public:
    RandomPlayer(GameApplication& app, int seed);

    /// One tap, drag, key, pause, change of focus or change of size.
    void act();
    /// Works through whatever is open, sees the game in development to its release, and lets a week pass in an office
    /// that takes commands. Throws, with the last actions and what the screen reads, when there is no way there.
    void returnToOffice();

    /// How many actions began on each screen, in each lab, and on what opens over them.
    std::map<std::string, int> actionsByPlace;

private:
    // The actions.
    void tapControl();
    void tapTwice();
    void tapAnywhere();
    void tapPerson();
    void pressOn();
    void drag();
    void turnWheel();
    void pressBack();
    void type();
    void changeFocus();
    void resize();
    void changeCompany();
    void wait();
    void look();

    // The way back.
    bool isInOffice() const;
    bool takesCommands();
    void headForOffice();
    bool tapWayOut();
    bool fillInForm();

    std::string place() const;
    SceneObject* anyControl();
    Vec2 anyPoint();
    Vec2 anyTarget();
    void tap(const SceneObject& control);
    void note(const std::string& action);
    std::string describeDeadEnd() const;
    void checkClock() const;
    bool feelsLike(double chance) { return whim.random() < chance; }
    template <class List>
    auto pick(const List& choices) {
        return choices[whim.genrand_N(static_cast<int>(std::size(choices)))];
    }

    GameApplication& app;
    ClockWatch clockWatch{app};
    MersenneTwister whim;
    std::deque<std::string> lastActions;
};

} // namespace bwk
