/*
 * Loads the missions from a JSON asset, finds them by id and works out how much one counts for a
 * game. The lists are built anew on each call and point into the members, so changes made through
 * them reach the catalogue. The general factor multiplies the level bonus by the genre weighting,
 * which in turn puts the topic's overrides before the area's usual values.
 */
#include "catalogue/missions/Missions.h"

#include "catalogue/FindById.h"
#include "catalogue/genres/GameGenre.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "engine/system/Unicode.h"
#include "foundation/json/JsonAssets.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

void Missions::Initialize() {
    Json::readAssetInto("data/missions.json", *this);
}

void Missions::describe(JsonFields& fields) {
    fields.required("Stage1Missions", Stage1Missions);
    fields.required("Stage2Missions", Stage2Missions);
    fields.required("Stage3Missions", Stage3Missions);
    fields.required("MarketingMissions", MarketingMissions);
    fields.required("PreparationMission", PreparationMission);
    fields.required("BugFixingMission", BugFixingMission);
}

// The order is part of the data format: an area's position here is its column in a topic's
// `missionOverrides`. The pointers hold only as long as the stage vectors are not resized.
std::vector<BaseMission*> Missions::DevMissions() {
    std::vector<BaseMission*> areas;
    for (auto* stage : {&Stage1Missions, &Stage2Missions, &Stage3Missions}) {
        for (StageMission& area : *stage)
            areas.push_back(&area);
    }
    return areas;
}

std::vector<BaseMission*> Missions::AllMissions() {
    std::vector<BaseMission*> all = DevMissions();
    for (MarketingMission& action : MarketingMissions)
        all.push_back(&action);
    all.push_back(&PreparationMission);
    all.push_back(&BugFixingMission);
    return all;
}

BaseMission* Missions::findById(std::string_view id) {
    return bwk::findById(AllMissions(), id);
}

BaseMission* Missions::getMissionWithId(std::string_view id) {
    // The unlock rules ask ten times a week, always with the exact id.
    if (BaseMission* exact = findById(id))
        return exact;
    // Falls back to ignoring case; the first match in catalogue order wins.
    const std::string wanted = Unicode::toLower(id);
    for (BaseMission* mission : AllMissions()) {
        if (Unicode::toLower(mission->id) == wanted)
            return mission;
    }
    return nullptr;
}

double Missions::getMissionLevelBonus(const BaseMission& mission) const {
    return LevelCalculator::getLevelBonusFactor(mission.experience);
}

double Missions::getGeneralFactor(const Company& company, const BaseMission& mission) {
    // Prefers the catalogue's own mission to the one passed in, so that a copy's experience does
    // not decide the bonus.
    const BaseMission* found = findById(mission.id);
    const BaseMission& area = found ? *found : mission;
    // Returns before `currentGame` is touched; for any other mission the company must have one.
    if (area.missionType == BaseMission::TYPE_PREPARATION || area.missionType == BaseMission::TYPE_BUG_FIXING)
        return 1;
    return getMissionLevelBonus(area) * getGenreWeighting(area, *company.currentGame);
}

double Missions::getGenreWeighting(const BaseMission& mission, const Game& game) {
    const BaseMission* area = mission.genreWeightings ? &mission : findById(mission.id);
    if (!area || !area->genreWeightings)
        return 0;

    // By id, so that the copies that the stage screen works on get the topic's overrides too.
    const std::vector<BaseMission*> areas = DevMissions();
    // A mission that is not a focus area gets the column after the last one, where a row with one
    // cell for each area has no override.
    const std::size_t column = std::ranges::find(areas, area->id, &BaseMission::id) - areas.begin();
    return GameGenre::blend(game.genre, game.secondGenre, [&](int genre) {
        const double usual = (*area->genreWeightings)[genre];
        // Overrides replace a genre's value before the blend: with a usual 0.8, a cell of 1 gives
        // 1 and a cell of 0 leaves 0.8.
        return game.topic ? game.topic->missionOverrides.at(genre, column).value_or(usual) : usual;
    });
}

double Missions::getGenreWeighting(const ResearchItem& workItem, const Game& game) {
    const BaseMission* area = findById(workItem.id);
    return area ? getGenreWeighting(*area, game) : 0;
}

} // namespace bwk
