/*
 * Rejects a loaded save whose values lie outside what the game can handle, by throwing `JsonError`
 * with the key concerned. `check` goes from the company to the clock to the work in progress, and
 * this order matters: the clock is compared with a week that is already bounded, and stage
 * commands are dereferenced after null notifications were refused. Nothing is repaired or changed,
 * and the first broken rule ends the check. The ids of a game in development are also looked up in
 * the catalogue, as its work has to go on after loading.
 */
#include "persistence/records/SaveValidation.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/Topics.h"
#include "events/DialogOptions.h"
#include "events/Notification.h"
#include "foundation/json/JsonError.h"
#include "market/licences/LicenceCatalogue.h"
#include "persistence/records/SaveData.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/OfficeLevel.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk::SaveValidation {
namespace {

// The limits leave wide room above anything that a game played on for centuries reaches.
constexpr int MOST_DRAWS = 200'000'000;
// That is 480,000 weeks. `checkClock` adds the permitted lag to a week within this limit.
constexpr double LAST_WEEK = 48 * 10'000;
constexpr double LONGEST_GAME = 100;
/// The clock catches up week by week when it is ahead of the calendar.
constexpr double LARGEST_CALENDAR_LAG = 48 * 100;
/// Staff make their points one by one.
constexpr double HIGHEST_FACTOR = 1'000;
// Applied to single amounts, such as what a staff member has left to make, whereas
// `MOST_POINTS_MADE` applies to running totals.
constexpr double MOST_POINTS_OWED = 100'000;
constexpr double MOST_POINTS_MADE = 1e9;
constexpr double MOST_FANS_DUE = 1e15;

// Seven desks, so a staff member's slot runs from 0 to 6.
constexpr int DESK_COUNT = 7;
constexpr int LAST_ZONE = GameManager::RND_LAB_ZONE;

void require(bool holds, const std::string& key) {
    if (!holds)
        throw JsonError(key + ": is out of range");
}

// Both ends are allowed. A NaN fails both comparisons and is refused as well. For values that may
// be negative, callers pass the absolute value, so the limit holds on both sides of zero.
void requireUpTo(double value, double highest, const std::string& key) {
    require(value >= 0 && value <= highest, key);
}

template <class List>
void requireNoNull(const List& list, const std::string& key) {
    if (std::ranges::find(list, nullptr) != list.end())
        throw JsonError(key + ": has an empty entry");
}

// The null check comes first because the loop dereferences each entry.
void checkNotifications(const NotificationList& notifications, const std::string& key) {
    requireNoNull(notifications, key);
    for (const NotificationPtr& notification : notifications)
        requireUpTo(static_cast<double>(notification->options.size()), MOST_OPTIONS, key + ".options");
}

void checkStaff(const std::vector<SaveDataCharacter>& staff) {
    // A company needs at least one staff member and has no more of them than desks.
    require(!staff.empty() && std::ssize(staff) <= DESK_COUNT, "company.staff");
    for (const SaveDataCharacter& member : staff) {
        requireUpTo(member.slot, DESK_COUNT - 1, "company.staff.slot");
        requireUpTo(member.flags.body, Character::LOOK_COUNT, "company.staff.flags.body");
        requireUpTo(member.flags.head, Character::LOOK_COUNT, "company.staff.flags.head");
        for (const double factor : {member.designFactor, member.technologyFactor, member.researchFactor,
                                    member.speedFactor, member.qualityFactor, member.efficiency})
            requireUpTo(std::abs(factor), HIGHEST_FACTOR, "company.staff skill");
        // Unpacks the contract progress into three names, so that its parts can join the list
        // below and share one limit.
        const auto& [contractDesign, contractTechnology, contractResearch] = member.contractProgress;
        for (const double points : {member.dLeft, member.tLeft, member.rLeft, contractDesign, contractTechnology,
                                    contractResearch, member.engineProgress.points, member.engineProgress.research})
            requireUpTo(std::abs(points), MOST_POINTS_OWED, "company.staff points");
        // A staff member without a current feature has no share to check.
        if (const auto& share = member.currentFeature)
            for (const double points : {share->d, share->t, share->r, share->currentDf, share->currentTf,
                                        share->currentRf, share->currentD, share->currentT, share->currentR})
                requireUpTo(std::abs(points), MOST_POINTS_OWED, "company.staff.currentFeature");
    }
}

void checkCrew(const std::vector<ProjectWorkerVisualSaveData>& crew, const std::string& key) {
    for (const ProjectWorkerVisualSaveData& worker : crew)
        requireUpTo(worker.state.progressF, MOST_POINTS_OWED, key);
}

void checkCompany(const SaveDataCompany& company) {
    requireUpTo(static_cast<double>(company.name.size()), SaveGameData::LONGEST_NAME, "company.name");
    requireUpTo(company.randomCalled, MOST_DRAWS, "company.randomCalled");
    // A save without a seed passes, since the absent value counts as 0; a negative seed is
    // refused. The current zone below treats absence in the same way.
    require(company.seed.value_or(0) >= 0, "company.seed");
    requireUpTo(company.currentWeek, LAST_WEEK, "company.currentWeek");
    requireUpTo(company.currentLevel, OfficeLevel::HEADQUARTERS, "company.currentLevel");
    requireUpTo(std::abs(company.fansChange), MOST_FANS_DUE, "company.fansChange");
    requireUpTo(company.maxStaff, DESK_COUNT, "company.maxStaff");
    requireUpTo(company.flags.currentZone.value_or(0), LAST_ZONE, "company.flags.currentZone");
    checkNotifications(company.notifications, "company.notifications");
    checkNotifications(company.activeNotifications, "company.activeNotifications");
    checkNotifications(company.sideNotifications.delayedNotifications, "company.sideNotifications");
    // Each card's notification is wrapped in a list of one, so that it meets the same rules on
    // null and on the number of options as the waiting ones.
    for (const auto& card : company.sideNotifications.spawnedNotifications)
        checkNotifications({card.notification}, "company.sideNotifications");
    if (const auto& game = company.currentGame)
        for (const double points : {game->designPoints, game->technologyPoints, game->bugs})
            requireUpTo(std::abs(points), MOST_POINTS_MADE, "company.currentGame points");
    checkStaff(company.staff);
    checkCrew(company.hwCrew, "company.hwCrew");
    checkCrew(company.rndCrew, "company.rndCrew");
}

void checkClock(const SaveData& data) {
    const double week = data.gameTime / GameManager::MILLISECONDS_PER_WEEK;
    // The clock may run ahead of the calendar by 4,800 weeks at most: in week 100, a clock at week
    // 4,900 passes and one at 4,901 does not. A clock behind the calendar passes as long as it is
    // not negative.
    requireUpTo(week, data.company.value().currentWeek + LARGEST_CALENDAR_LAG, "gameTime");
    requireUpTo(data.flags.gameLengthModifier, LONGEST_GAME, "flags.gameLengthModifier");
}

// A template because the same rule serves the saved steps of a game's log and the live research
// items of the current plan.
template <class WorkItem>
void requireKnownArea(const WorkItem& step, Missions& missions, const std::string& key) {
    // Just focus and mission steps name an area in `Missions`. Other steps pass without a lookup.
    if (step.type == WorkItems::TYPE_FOCUS || step.missionType == WorkItems::MISSION)
        require(missions.findById(step.id) != nullptr, key);
}

/// A finished game may name what the catalogue no longer has, but one in development could not be finished.
void checkGameInDevelopment(const SaveDataCompany& company, RulesServices& services) {
    // Throws when there is no game, so the access to the value below cannot fail.
    require(company.currentGame.has_value(), "company.currentGame");
    const SaveDataGame& game = company.currentGame.value();
    const auto isPlatform = [&](const std::string& id) {
        // A platform may also be the company's own, which is in its licensed list and need not be
        // in the catalogue. Null entries of that list are skipped.
        return services.platforms.findById(id) ||
               std::ranges::any_of(company.licencedPlatforms, [&id](const auto& own) { return own && own->id == id; });
    };
    // `all_of` holds for an empty list, so a game without platforms has to be refused separately.
    require(!game.platforms.empty() && std::ranges::all_of(game.platforms, isPlatform),
            "company.currentGame.platforms");
    // The id may name either an ordinary topic or a licence.
    require(services.topics.findById(game.topic) || services.licences.find(game.topic), "company.currentGame.topic");
    require(services.gameGenre.findById(game.genre) != nullptr, "company.currentGame.genre");
    require(General::GetAudienceWeightInIndex(game.targetAudience) >= 0, "company.currentGame.targetAudience");
    requireUpTo(game.researchFactor, HIGHEST_FACTOR, "company.currentGame.researchFactor");
    for (const SavedWorkItem& step : game.featureLog)
        requireKnownArea(step, services.missions, "company.currentGame.featureLog");
}

void checkStageCommands(const NotificationList& notifications, Missions& missions) {
    const auto isArea = [&missions](const std::string& id) { return missions.findById(id) != nullptr; };
    for (const NotificationPtr& command : notifications) {
        // Notifications with another header are no stage commands and pass. A command needs
        // exactly the number of areas of one stage, each of them known.
        if (command->header == Notification::tagFeatureList)
            require(command->features.size() == WorkItems::MISSIONS_PER_STAGE &&
                        std::ranges::all_of(command->features, isArea),
                    "company.notifications.features");
    }
}

// One step of an area, of preparation or of bug fixing is enough. An empty log counts as no work.
bool hasBeenWorkedOn(const SaveDataGame& game) {
    return std::ranges::any_of(game.featureLog, [](const SavedWorkItem& step) {
        return step.missionType == WorkItems::MISSION || WorkItems::isPreparationOrBugFixing(step.missionType);
    });
}

void checkWork(const SaveData& data, RulesServices& services) {
    const SaveDataCompany& company = data.company.value();
    requireUpTo(std::abs(data.spawnedPoints), MOST_POINTS_MADE, "spawnedPoints");
    requireNoNull(data.currentResearches, "currentResearches");
    if (data.currentEngineDev)
        requireNoNull(data.currentEngineDev->parts, "currentEngineDev.parts");
    // While a game is still being defined, it has to exist and its log must show no development
    // work yet.
    if (data.state == GameManagerState::GameDefinition)
        require(company.currentGame && !hasBeenWorkedOn(*company.currentGame), "company.currentGame");
    for (const ResearchItemPtr& step : data.plannedFeatures)
        requireKnownArea(*step, services.missions, "plannedFeatures");
    if (data.currentFeature)
        requireKnownArea(*data.currentFeature, services.missions, "currentFeature");
    // An area at progress 0.5 is unfinished and one at 1 is done. An unfinished one calls for the
    // full check of the game, whatever the state.
    const bool hasUnfinishedArea = data.currentFeature && data.currentFeature->progress < 1;
    // The release state calls for the check just when a current game exists, so a save in that
    // state without one passes. In the other cases a missing game is refused by
    // `checkGameInDevelopment`.
    if (data.state == GameManagerState::PickWorkItems || data.state == GameManagerState::ExecuteWorkItems ||
        hasUnfinishedArea || (data.state == GameManagerState::ReleaseGame && company.currentGame))
        checkGameInDevelopment(company, services);
    // Relies on `checkCompany`, which has already refused null entries in both lists.
    checkStageCommands(company.notifications, services.missions);
    checkStageCommands(company.activeNotifications, services.missions);
}

} // namespace

void check(const SaveData& data, RulesServices& services) {
    // Without a company there is nothing to compare, and the save passes. The steps below read the
    // company's value without asking again.
    if (!data.company)
        return;
    checkCompany(*data.company);
    checkClock(data);
    checkWork(data, services);
}

} // namespace bwk::SaveValidation
