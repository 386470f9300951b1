#pragma once

namespace bwk {

class Character;
class Company;
class IStaffFigure;

/// The office with its figures and labs, as the rules see it.
class IOfficeView {
public:
    virtual ~IOfficeView() = default;

    // Staff figures.
    /// The person's figure, which is created if there is none yet.
    virtual IStaffFigure& figureOf(Character& character) = 0;
    virtual IStaffFigure* findFigure(const Character& character) = 0;
    virtual void removeStaff(Character& character) = 0;
    virtual void refreshHiringButtons() = 0;

    // The office as a whole.
    /// Rebuilds everything from the running company.
    virtual void reset() = 0;
    virtual void loadStage() = 0;
    /// Moves into the office of the company's (already raised) level.
    virtual void NextLevel() = 0;
    virtual void installAirCon() = 0;
    virtual void playWaterCooler() = 0;

    // Whatever moves in game time, point bubbles above all.
    virtual void tickTweens(double gameMilliseconds) = 0;
    virtual void clearTweens() = 0;

    // The labs.
    /// Lets the hardware crew and then the R&D crew work up to the current game time.
    virtual void tickLabCrews() = 0;
    virtual void refreshLabCrew() = 0;
    /// Writes the living crews into the company's `rndCrew` and `hwCrew`, ready to be saved.
    virtual void storeLabCrews(Company& company) = 0;
    virtual void putConsoleToPedestal() = 0;
    virtual void updateProjectStatusCards() = 0;

    // The displays of the running work.
    virtual void updatePoints() = 0;
    virtual void updateReleaseReadyButton(bool forceStateUpdate) = 0;
    virtual void startCreateEngine() = 0;
    virtual void updateEngineStatus() = 0;
    virtual void finishEngine() = 0;
    virtual void startContract() = 0;

    // The log of gains and losses.
    /// Shows the pending cash log and fan change now; showing the fan change is what adds it to the fans.
    virtual void ForceFanCashLog() = 0;
    virtual void ShowResearchCashLog(int amount) = 0;
};

} // namespace bwk
