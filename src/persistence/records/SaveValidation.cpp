#include "persistence/records/SaveValidation.h"

#include "foundation/json/JsonError.h"
#include "persistence/records/SaveData.h"
#include "simulation/GameManager.h"

#include <algorithm>

namespace bwk::SaveValidation {
namespace {

// The limits leave wide room above anything that a game played on for centuries reaches.
constexpr int MOST_DRAWS = 200'000'000;
constexpr double LAST_WEEK = 48 * 10'000;
constexpr double HIGHEST_SPEED = 1'000;
constexpr double LONGEST_GAME = 100;
/// The clock catches up week by week when it is ahead of the calendar.
constexpr double LARGEST_CALENDAR_LAG = 48 * 100;

constexpr int OFFICE_COUNT = 4;
constexpr int DESK_COUNT = 7;
constexpr int LOOK_COUNT = 12;
constexpr int LAST_ZONE = GameManager::RND_LAB_ZONE;

void require(bool holds, const std::string& key) {
    if (!holds)
        throw JsonError(key + ": is out of range");
}

void requireUpTo(double value, double highest, const std::string& key) {
    require(value >= 0 && value <= highest, key);
}

template <class List>
void requireNoNull(const List& list, const std::string& key) {
    if (std::ranges::find(list, nullptr) != list.end())
        throw JsonError(key + ": has an empty entry");
}

void checkStaff(const std::vector<SaveDataCharacter>& staff) {
    require(!staff.empty() && std::ssize(staff) <= DESK_COUNT, "company.staff");
    for (const SaveDataCharacter& member : staff) {
        requireUpTo(member.slot, DESK_COUNT - 1, "company.staff.slot");
        requireUpTo(member.flags.body, LOOK_COUNT, "company.staff.flags.body");
        requireUpTo(member.flags.head, LOOK_COUNT, "company.staff.flags.head");
    }
}

void checkCompany(const SaveDataCompany& company) {
    requireUpTo(company.randomCalled, MOST_DRAWS, "company.randomCalled");
    require(company.seed.value_or(0) >= 0, "company.seed");
    requireUpTo(company.currentWeek, LAST_WEEK, "company.currentWeek");
    requireUpTo(company.currentLevel, OFFICE_COUNT, "company.currentLevel");
    requireUpTo(company.maxStaff, DESK_COUNT, "company.maxStaff");
    requireUpTo(company.flags.currentZone.value_or(0), LAST_ZONE, "company.flags.currentZone");
    requireNoNull(company.notifications, "company.notifications");
    requireNoNull(company.activeNotifications, "company.activeNotifications");
    requireNoNull(company.sideNotifications.delayedNotifications, "company.sideNotifications");
    for (const auto& card : company.sideNotifications.spawnedNotifications)
        require(card.notification != nullptr, "company.sideNotifications");
    checkStaff(company.staff);
}

void checkClock(const SaveData& data) {
    const double week = data.gameTime / GameManager::MILLISECONDS_PER_WEEK;
    requireUpTo(week, data.company->currentWeek + LARGEST_CALENDAR_LAG, "gameTime");
    requireUpTo(data.timeModifier, HIGHEST_SPEED, "timeModifier");
    requireUpTo(data.oldTimeModifier, HIGHEST_SPEED, "oldTimeModifier");
    requireUpTo(data.flags.gameLengthModifier, LONGEST_GAME, "flags.gameLengthModifier");
}

void checkWork(const SaveData& data) {
    requireNoNull(data.currentResearches, "currentResearches");
    if (data.currentEngineDev)
        requireNoNull(data.currentEngineDev->parts, "currentEngineDev.parts");
    const bool isDeveloping =
        data.state == GameManagerState::PickWorkItems || data.state == GameManagerState::ExecuteWorkItems;
    if (isDeveloping && !data.company->currentGame)
        throw JsonError("company.currentGame: is missing");
}

} // namespace

void check(const SaveData& data) {
    if (!data.company)
        return;
    checkCompany(*data.company);
    checkClock(data);
    checkWork(data);
}

} // namespace bwk::SaveValidation
