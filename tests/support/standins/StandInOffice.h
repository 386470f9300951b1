#pragma once

#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/RecordsFwd.h"

#include <array>
#include <functional>
#include <memory>

namespace bwk {

class StandInOffice;
class StandInUI;

/// A figure that goes through its poses on a timer, and delivers each bubble when its time is up.
class StandInFigure : public IStaffFigure {
public:
    StandInFigure(StandInOffice& office, CharacterPtr person);

    void startPose(StaffPose newPose) override;
    void startSitBackLoop() override;
    void continuePose(StaffPose) override {}
    void endPose(StaffPose) override;
    double sitBackAlpha() const override { return alpha; }
    void setSitBackAlpha(double value) override { alpha = value; }
    void setOnFire(bool) override {}
    void playPong() override { hasPlayedPong = true; }
    void spawnPoint(const SpawnedPoint& point) override;
    void spawnBugRemovePoint(const SpawnedPoint& point) override;
    void startResearching() override {}
    void finishResearching() override;
    void animateTrainingProgress(const std::vector<UpdateFactorType>& updates) override;
    void showSkillGain(const TrainingAnimationData&) override {}
    void saySomething(const std::string& message, std::optional<double>) override { said.push_back(message); }
    void refreshName() override {}
    CharacterIconState iconState() const override { return icon; }
    void setIconState(CharacterIconState state) override { icon = state; }
    void setHighlighted(bool) override {}
    void storeLook() override;

    void animate(double gameMilliseconds);

    const CharacterPtr person;
    std::vector<std::string> said;
    bool hasPlayedPong = false;

private:
    enum class Phase { Still, Looping, Leaving };

    void launch(const SpawnedPoint& point, double flightTime);

    StandInOffice& office;
    Phase phase = Phase::Still;
    double timeLeft = 0;
    double alpha = 1;
    CharacterIconState icon;
};

/// An office without pictures. It keeps the timing that the rules depend on: poses, bubbles and the work of the labs.
class StandInOffice : public IOfficeView {
public:
    StandInOffice(RulesServices& services, StandInUI& ui) : services(services), ui(ui) {}

    StandInFigure& figureOf(Character& character) override;
    StandInFigure* findFigure(const Character& character) override;
    void removeStaff(Character& character) override;
    void refreshHiringButtons() override {}
    void reset() override;
    void loadStage() override {}
    void NextLevel() override {}
    void installAirCon() override {}
    void playWaterCooler() override {}
    void tickTweens(double gameMilliseconds) override;
    void clearTweens() override { timers.clear(); }
    void tickLabCrews() override;
    void refreshLabCrew() override {}
    void storeLabCrews(Company&) override {}
    void putConsoleToPedestal() override {}
    void updateProjectStatusCards() override {}
    void updatePoints() override {}
    void updateReleaseReadyButton(bool) override {}
    void startCreateEngine() override {}
    void updateEngineStatus() override {}
    void finishEngine() override;
    void startContract() override {}
    void ForceFanCashLog() override;
    void ShowResearchCashLog(int) override {}

    /// Runs the action after so much game time, unless the office is reset first.
    void after(double gameMilliseconds, std::function<void()> action);

    RulesServices& services;

private:
    struct Timer {
        double timeLeft;
        std::function<void()> action;
    };

    StandInUI& ui;
    std::vector<std::shared_ptr<StandInFigure>> figures;
    std::vector<Timer> timers;
    double lastLabTick = 0;
};

} // namespace bwk
