#pragma once

#include "catalogue/missions/BaseMission.h"

#include <string_view>
#include <vector>

namespace bwk {

class Company;
class Game;
struct RulesServices;

/// The focus areas of the three development stages, the steps before and after them, and the marketing actions.
class Missions {
public:
    explicit Missions(RulesServices& services) : services(services) {}

    /// Reads `assets/data/missions.json`. The records keep their addresses from then on.
    void Initialize();
    void describe(JsonFields& fields);

    // Finding records.
    /// The focus areas, stage by stage.
    std::vector<BaseMission*> DevMissions();
    /// The focus areas, the marketing actions, the preparation and the bug fixing.
    std::vector<BaseMission*> AllMissions();
    std::vector<BaseMission*> getAllMissions() { return AllMissions(); }
    /// Null when no record has exactly this id.
    BaseMission* findById(std::string_view id);
    /// As `findById`, but ignoring letter case.
    BaseMission* getMissionWithId(std::string_view id);

    // How much a focus area is worth.
    double getMissionLevelBonus(const BaseMission& mission) const;
    /// The level bonus times the weighting for the company's current game; 1 for preparation and bug fixing.
    double getGeneralFactor(const Company& company, const BaseMission& mission);
    /// How much an area matters for a game's genres, with its topic's overrides.
    double getGenreWeighting(const BaseMission& mission, const Game& game);
    /// The same for the area that an entry of a feature log stands for.
    double getGenreWeighting(const ResearchItem& workItem, const Game& game);

    // Marketing.
    /// What is left of an action's effect after it has been used on the current game before.
    static double getRepeatMissionModifier(const Company& company, const BaseMission& mission);
    /// Pays for an action and adds its hype to the company's current game.
    void executePublishingMission(Company& company, const MarketingMission& action);

    std::vector<StageMission> Stage1Missions;
    std::vector<StageMission> Stage2Missions;
    std::vector<StageMission> Stage3Missions;
    std::vector<MarketingMission> MarketingMissions;
    BaseMission PreparationMission;
    BaseMission BugFixingMission;

private:
    RulesServices& services;
};

} // namespace bwk
