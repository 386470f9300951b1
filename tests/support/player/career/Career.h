#pragma once

#include "engine/core/Event.h"
#include "support/player/career/Activities.h"
#include "support/player/career/Agenda.h"
#include "support/player/career/Designer.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Notification;
class PanelNotifications;
class PanelSideNotifications;
class SceneObject;

struct CareerSettings {
    int seed = 1;
    /// 30, 35 or 42.
    int years = 35;
    PlayerSkill skill = PlayerSkill::Good;
    bool pirateMode = false;
    /// Leaves off when this year begins, with the game still running.
    std::optional<int> stopYear{};
};

enum class CareerOutcome { Finished, Bankrupt, Stopped };

/// A scripted player who plays the real application from the title screen to the final score. It reads the company's
/// books, but changes nothing except by tapping, dragging and typing. It throws when the game stalls.
class Career {
public:
    Career(GameApplication& app, CareerSettings settings);

    /// Founds a company from the title screen of a new player.
    void begin();
    /// Goes from the title screen into the newest saved game, whichever screen was open in it.
    void resume();
    /// Does the next thing that the screen calls for, or waits a moment. It goes on with whichever company is running.
    void step();
    CareerOutcome play();

    /// Absent while the career goes on.
    std::optional<CareerOutcome> outcome;
    /// The year of each move to a better office.
    std::vector<int> officeYears;
    Activities activities;

private:
    bool hasMessage() const;
    void readMessage();
    int chooseAnswer(const Notification& question);
    void workScreen(const std::string& screen);
    void runOffice();
    void watchProgress();

    GameApplication& app;
    PresentationServices& services;
    CareerSettings settings;
    Judgement judgement;
    Designer designer{app, judgement};
    Agenda agenda{app, judgement, designer};

    PanelNotifications& dialog;
    SceneObject& tutorial;
    PanelSideNotifications& sideStack;
    SceneObject& sideCards;
    /// Begun, and waiting for its screen.
    std::optional<Errand> errand;

    int officeLevel = 0;
    double lastWeek = 0;
    int stepsInThisWeek = 0;
};

} // namespace bwk
