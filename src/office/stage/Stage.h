#pragma once

#include "engine/core/routines/Scheduler.h"
#include "engine/scene/Handle.h"
#include "office/figures/AtlasLibrary.h"
#include "shell/resources/OfficePlan.h"

namespace bwk {

class AnimationSpriteSheets;
class LabCrews;
class SceneObject;
class StageLevel;
class StageProp;
struct PresentationServices;

/// The root of the office scene. It shows the room that the company occupies, and no other, and knows where things
/// stand in it. Positions are in the world.
class Stage {
public:
    Stage(PresentationServices& services, const AnimationSpriteSheets& sheets) : services(services), sheets(sheets) {}
    void Initialize();

    // The room.
    /// Shows the company's room with its labs, computers, sign and props as they are now.
    void LoadStage();
    /// Null before the first company.
    StageLevel* GetCurrentStageLevel() const;
    void updateCompanyNameInOffice();
    /// Shows or hides the computer on a desk. The player's own is always there.
    void showComputer(int slot, bool shown);
    /// Puts a platform's picture on the hardware lab's pedestal; an empty name clears it.
    void UpdateConsole(const std::string& platformImage);

    // Places. One that does not exist is logged, and answered with the origin.
    Vec2 GetTablePositionWorld(int level, int slot) const;
    Vec2 GetZoneWorkerPosition(int zone, int workerId) const;
    Vec2 GetZoneCenter(int zone) const { return plan.zoneCenters.at(zone); }
    bool GetIsZoneUnlocked(int zone) const;

    // Props.
    /// Plays the garage's hidden game of table tennis, unless it is running.
    void PlayPong();
    void PlayWaterCooler();
    void EnableAirCon(bool active);
    /// Once a frame: the labs' screens are on while their operators are there, and move while they are looked at.
    void animateProps(const LabCrews& crews);

    // For the figures.
    SceneObject& goContent() const { return *content; }
    OfficePlan plan;
    AtlasLibrary atlases;

private:
    void buildRoom(const LevelPlan& level);
    StageProp* prop(Prop name) const;
    void playPongSound(int frame) const;
    Routine awardEasterEgg();

    PresentationServices& services;
    const AnimationSpriteSheets& sheets;
    Handle<SceneObject> rooms;
    Handle<SceneObject> content;
    Handle<StageLevel> shownLevel;
    RoutineGroup routines;
};

} // namespace bwk
