#pragma once

#include "engine/core/routines/Scheduler.h"
#include "office/OfficePanels.h"
#include "office/model/OfficeModel.h"
#include "office/stage/GameCamera.h"
#include "office/stage/Stage.h"

namespace bwk {

class BubbleLayer;
class LabWorkerFigure;
class WidgetLabs;

/// The office as the player sees it: the one service through which the rules and the screens change the view.
/// After a hire, call `reloadAllCharacters`, `addComputer` and `refreshHiringButtons`.
class VisualsManager final : public OfficeModel {
public:
    explicit VisualsManager(PresentationServices& services);
    ~VisualsManager() override;
    /// Builds the empty stage, and takes a turn in every frame from now on.
    void Initialize();

    Stage stage;
    GameCamera gameCamera;

    // Staff.
    IStaffFigure& getCharacterOverlay(Character& character) { return figureOf(character); }
    /// Whose figure is at a point of the canvas; null for nobody's.
    CharacterPtr GetCharacterAtScreenPosition(Vec2 canvasPoint) const;
    void addComputer(const Character& character);
    void removeComputer(const Character& character);
    void removeStaff(Character& character) override;
    void refreshHiringButtons() override;

    // The office as a whole.
    void reset() override;
    void loadStage() override;
    void NextLevel() override;
    void installAirCon() override { stage.EnableAirCon(true); }
    void playWaterCooler() override { stage.PlayWaterCooler(); }

    // The labs.
    void putConsoleToPedestal() override;
    void updateProjectStatusCards() override;

    // The displays of the running work.
    void updatePoints() override;
    void updateReleaseReadyButton(bool forceStateUpdate) override;
    void startCreateEngine() override;
    void updateEngineStatus() override;
    void finishEngine() override;
    void startContract() override;
    void ForceFanCashLog() override;
    void ShowResearchCashLog(int amount) override;

private:
    std::shared_ptr<StaffFigure> makeFigure(CharacterPtr person) override;
    void onCrewsRebuilt() override;
    void playPong() override { stage.PlayPong(); }

    double canvasXOfOffice() const override;
    Placement placementOf(const Character& person) const override;
    Vec2 canvasPositionOfLabPlace(int zone, int workerId) const override;
    Vec2 canvasPositionOfCounter(const std::string& type) const override;
    void playBubbleSound(const std::string& type, bool hasArrived) override;
    void pulseCounter(const std::string& type) override;

    void drawFrame();
    void joinHeadsUpPanels();
    std::optional<int> firstFreeDesk() const;
    void _zoneChanged(int zone);
    void restoreSalesCards(const Company& company);
    Routine moveIn(int level);

    PresentationServices& services;
    OfficePanels panels;
    Handle<SceneObject> overlayLayer;
    Handle<BubbleLayer> bubbleLayer;
    Handle<WidgetLabs> widgetLabs;
    std::vector<std::unique_ptr<LabWorkerFigure>> currentCrewVisuals;
    Subscription frames;
    RoutineGroup moving;
};

} // namespace bwk
