#include "office/stage/Stage.h"

#include "config/GameConfig.h"
#include "engine/scene/Scene.h"
#include "foundation/Logger.h"
#include "office/model/LabCrews.h"
#include "office/stage/StageLevel.h"
#include "office/stage/StageProp.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "shell/PresentationServices.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Stage"};

constexpr double PONG_VOLUME = 0.5;
constexpr double SECONDS_UNTIL_EASTER_EGG = 5;

/// A screen in a lab, and the worker who switches it on.
struct LabScreen {
    Prop prop;
    int zone;
    int workerId;
};

constexpr LabScreen LAB_SCREENS[] = {
    {Prop::HardwareTv, GameManager::HW_LAB_ZONE, 0},
    {Prop::HardwareScreenWall, GameManager::HW_LAB_ZONE, 2},
    {Prop::ResearchRightScreen, GameManager::RND_LAB_ZONE, 0},
    {Prop::ResearchLeftScreen, GameManager::RND_LAB_ZONE, 1},
};

} // namespace

void Stage::Initialize() {
    plan = OfficePlan::Load();
    SceneObject& root = Scene::current().world().createChild("stage");
    // Among sprites of one sorting order the later is on top, so people come after the room.
    rooms = root.createChild("rooms");
    content = root.createChild("content");
}

StageLevel* Stage::GetCurrentStageLevel() const {
    return shownLevel.get();
}

StageProp* Stage::prop(Prop name) const {
    return shownLevel ? shownLevel->prop(name) : nullptr;
}

void Stage::LoadStage() {
    const Company& company = services.company();
    const LevelPlan* level = plan.GetStageLevel(company.currentLevel);
    if (!level)
        return;
    if (!shownLevel || &shownLevel->plan != level)
        buildRoom(*level);

    if (company.currentLevel >= OfficeLevel::HEADQUARTERS) {
        for (const int lab : {GameManager::HW_LAB_ZONE, GameManager::RND_LAB_ZONE})
            shownLevel->EnableZone(lab, GetIsZoneUnlocked(lab));
    }
    shownLevel->DisableAllComputers();
    for (const CharacterPtr& person : company.staff)
        shownLevel->showComputer(person->slot, true);
    if (!GetIsZoneUnlocked(GameManager::HW_LAB_ZONE))
        UpdateConsole({});
    updateCompanyNameInOffice();
    EnableAirCon(company.flags.airConInstalled);
    if (StageProp* printer = prop(Prop::Printer))
        printer->run(GetIsZoneUnlocked(GameManager::RND_LAB_ZONE));
}

void Stage::buildRoom(const LevelPlan& level) {
    rooms->destroyChildren();
    shownLevel = rooms->createChild(fmt::format("level{}", level.level)).add<StageLevel>(level, sheets, atlases);
    if (StageProp* pong = prop(Prop::Pong))
        pong->listen(pong->onFrame, [this](int frame) { playPongSound(frame); });
}

void Stage::updateCompanyNameInOffice() {
    if (shownLevel)
        shownLevel->UpdateCompanyName(services.company().name);
}

void Stage::showComputer(int slot, bool shown) {
    if (shownLevel)
        shownLevel->showComputer(slot, shown);
}

void Stage::UpdateConsole(const std::string& platformImage) {
    if (shownLevel)
        shownLevel->SetGameConsole(platformImage.empty() ? "" : services.gameConfig.GetPlatformIcon(platformImage));
}

Vec2 Stage::GetTablePositionWorld(int level, int slot) const {
    const LevelPlan* room = plan.GetStageLevel(level);
    if (room && slot >= 0 && slot < std::ssize(room->desks))
        return room->desks[slot].position;
    if (room)
        logger.ErrorDefault(fmt::format("Invalid slot index {} for levelId {}", slot, level));
    return {};
}

Vec2 Stage::GetZoneWorkerPosition(int zone, int workerId) const {
    const std::vector<ZonePlan>& zones = plan.GetStageLevel(OfficeLevel::HEADQUARTERS)->zones;
    if (zone >= 0 && zone < std::ssize(zones) && workerId >= 0 && workerId < std::ssize(zones[zone].workers))
        return zones[zone].workers[workerId];
    logger.ErrorDefault(fmt::format("Invalid index {} for workerPositionId in zone {}", workerId, zone));
    return {};
}

bool Stage::GetIsZoneUnlocked(int zone) const {
    return zone == GameManager::OFFICE_ZONE || LabCrews::isLabOpen(services.company(), zone);
}

void Stage::PlayPong() {
    if (StageProp* pong = prop(Prop::Pong))
        pong->playOnce();
    if (!routines.isRunning())
        routines.start(awardEasterEgg());
}

Routine Stage::awardEasterEgg() {
    co_await waitScaled(SECONDS_UNTIL_EASTER_EGG);
    services.achievements.activate(AchievementIds::lvl1EasterEgg);
    services.gameManager.checkAchievements();
}

void Stage::playPongSound(int frame) const {
    const GameManager& manager = services.gameManager;
    if (!manager.company || manager.company->flags.currentZone != GameManager::OFFICE_ZONE || manager.isGamePaused())
        return;
    for (const PongCue& cue : plan.pongCues) {
        if (cue.frame == frame)
            services.sound.playSoundOnce(cue.sound, PONG_VOLUME);
    }
}

void Stage::PlayWaterCooler() {
    if (StageProp* bubbles = prop(Prop::WaterCooler))
        bubbles->playOnce();
}

void Stage::EnableAirCon(bool active) {
    for (const Prop name : {Prop::FirstAirConditioner, Prop::SecondAirConditioner}) {
        if (StageProp* airConditioner = prop(name))
            airConditioner->run(active);
    }
}

void Stage::animateProps(const LabCrews& crews) {
    const std::optional<int> zoneInView = services.company().flags.currentZone;
    for (const LabScreen& screen : LAB_SCREENS) {
        if (StageProp* shown = prop(screen.prop))
            shown->run(crews.isPresent(screen.zone, screen.workerId), zoneInView == screen.zone);
    }
}

} // namespace bwk
