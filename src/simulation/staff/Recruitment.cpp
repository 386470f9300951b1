/*
 * Takes a search for staff from its payment to the new employee, and lets people go again.
 * startSearch charges the company and leaves the search in uiSettings.findStaffData. While it is
 * there, generateJobApplicants can rebuild the same list from its seed, and hire takes it away as
 * it fills the slot, so one search brings at most one employee. fire drops the leaver's research
 * and passes their shows and the names on their messages to a colleague.
 */
#include "simulation/staff/Recruitment.h"

#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "persistence/records/SaveDataCompany.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "simulation/BWK.h"
#include "simulation/BudgetCurve.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/ApplicantPool.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace bwk {

namespace {

constexpr Logger logger{"bwk::Recruitment"};

constexpr double COST_STEP = 10'000;
constexpr double LEAST_COST_STEPS = 2;
constexpr double MOST_COST_STEPS = 200;
constexpr double SHORTEST_SEARCH_WEEKS = 1.5;
constexpr double SEED_COUNT = 65'535;
/// For a result that comes without a search.
constexpr double FALLBACK_BUDGET = 0.1;

constexpr int MAX_ID_REDRAWS = 50;
constexpr double NEWCOMER_EFFICIENCY = 0.05;
/// Showing a newcomer round takes this much of everyone's efficiency.
constexpr double ONBOARDING_EFFORT = 0.4;
constexpr double WEEKS_UNTIL_FIRST_VACATION = 48;
constexpr std::size_t TEAM_FOR_MEDIUM_CONTRACTS = 3;

int drawSeed(Company& company) {
    // Cut to a whole number, so a draw of 0.5 gives 32,767.
    return BWKExtensions::FloorToInt(company.getRandom() * SEED_COUNT);
}

std::string newStaffId(const Company& company) {
    std::string id = Company::getGUID();
    // The number of redraws is limited, so that a clash that persists ends in a logged error and
    // not in an endless loop.
    for (int redraws = 0; redraws < MAX_ID_REDRAWS && company.ExistsStaffWithId(id); ++redraws)
        id = Company::getGUID();
    if (company.ExistsStaffWithId(id))
        logger.ErrorDefault("Fatal error. Unique staff id generation failed.");
    return id;
}

CharacterPtr makeEmployee(RulesServices& services, const ApplicantData& applicant, int slot) {
    GameManager& manager = services.gameManager;
    // Quality is cut to whole levels, so that quality and experience describe the same level. Were
    // LEVELS 10, a quality of 0.37 would give level 3, a quality of 0.3 and the experience for
    // level 3.
    const double level = std::floor(applicant.qualityFactor * ApplicantPool::LEVELS);
    const auto employee = std::make_shared<Character>(services);
    employee->id = newStaffId(services.company());
    employee->name = applicant.name;
    employee->sex = applicant.sex;
    employee->slot = slot;
    employee->salary = applicant.salary;
    employee->designFactor = applicant.designFactor;
    employee->technologyFactor = applicant.technologyFactor;
    employee->speedFactor = applicant.speedFactor;
    employee->researchFactor = applicant.researchFactor;
    employee->qualityFactor = level / ApplicantPool::LEVELS;
    employee->experience = LevelCalculator::getXpForLevel(level);
    // Character::updateEnergy raises this from tick to tick, so a newcomer gets up to speed over
    // time.
    employee->efficiency = NEWCOMER_EFFICIENCY;
    manager.setBodyAndHead(*employee);
    employee->flags.hiredTimestamp = manager.gameTime;
    // Once the game time has passed this point, Character::updateEnergy begins to drain the
    // employee's efficiency.
    employee->flags.nextVacation = manager.gameTime + WEEKS_UNTIL_FIRST_VACATION * GameManager::MILLISECONDS_PER_WEEK;
    employee->flags.workload = 0;
    return employee;
}

/// Those that are due or have yet to come, and those that wait on the cards beside the office.
NotificationList unreadMessages(RulesServices& services) {
    const Company& company = services.company();
    SaveDataCompany shown;
    // The messages already handed to the interface are reached by letting it write them into a
    // save record. This record is local and serves only to collect them.
    services.ui.storeMessages(shown);
    NotificationList unread = BWKExtensions::concat(company.notifications, company.activeNotifications);
    std::ranges::copy(shown.sideNotifications.delayedNotifications, std::back_inserter(unread));
    // A spawned card wraps its message, while the delayed ones above are messages themselves and
    // can be copied as they are.
    for (const SaveDataSpawnedSideNotification& card : shown.sideNotifications.spawnedNotifications)
        unread.push_back(card.notification);
    return unread;
}

/// A colleague speaks for the licensed shows of whoever leaves, and signs the messages that are still unread. In an
/// empty office the founder does.
void handOver(RulesServices& services, const Character& leaver) {
    const Company& company = services.company();
    // Needs a staff list that is not empty and no longer holds the leaver; otherwise a leaver at
    // its end would succeed themselves. That is why fire calls this after employee->fire().
    const CharacterPtr& successor = company.staff.back();
    // The current game may be null, which the check in the loop allows for.
    for (const GamePtr& game : BWKExtensions::concat(company.gameLog, GameList{company.currentGame}))
        if (game && game->NpcCharacterForChallenge && game->NpcCharacterForChallenge->id == leaver.id)
            game->NpcCharacterForChallenge = successor;
    // A message can run over several pages, each with a header of its own, so the chain is
    // followed to its end. Only headers change; a name within the text stays.
    for (const NotificationPtr& message : unreadMessages(services))
        for (NotificationPtr page = message; page; page = page->multiPageNext)
            page->header = StringExtensions::Replace(page->header, TextTags::plainName(leaver.NameLocalized()),
                                                     TextTags::plainName(successor->NameLocalized()));
}

} // namespace

std::span<const HireTest> Recruitment::hireTests() {
    // Static, because the span only points at the tests. generateJobApplicants also compares
    // iterators from separate calls, which works only if they share one array.
    static const HireTest tests[] = {
        {.id = "ComplexAlgorithms", .name = "Complex Algorithms", .minT = 0.6, .minD = 0},
        {.id = "GameDemo", .name = "Game Demo", .minT = 0.3, .minD = 0.3},
        {.id = "Showreel", .name = translatable("Showreel"), .minT = 0, .minD = 0.6},
    };
    return tests;
}

double Recruitment::searchCost(double budget) {
    // The curve's value is spread over 2 to 200 steps and cut to a whole step. A value of 0.5
    // gives 0.5 * 198 + 2 = 101 steps, or 1,010,000.
    return std::floor(costSliderEase(budget) * (MOST_COST_STEPS - LEAST_COST_STEPS) + LEAST_COST_STEPS) * COST_STEP;
}

double Recruitment::searchWeeks(double budget) {
    // Runs from 1.5 weeks at budget 0 to 3 weeks at budget 1.
    return SHORTEST_SEARCH_WEEKS + SHORTEST_SEARCH_WEEKS * budget;
}

void Recruitment::startSearch(RulesServices& services, int slot, double budget, const std::string& testId) {
    Company& company = services.company();
    const double costs = searchCost(budget);
    const double weeks = searchWeeks(budget);
    company.adjustCash(-costs, BWKExtensions::localize("Find Staff"));
    services.tutorial.hiringStaff(weeks);
    // Has no text of its own: the tag says what it is for, and it waits for the same number of
    // weeks that leads to targetWeek below.
    company.notifications.push_back(std::make_shared<Notification>(Notification::tagHireStaff, "", "", weeks));
    // The seed is drawn now and kept with the search, which settles the applicants from here on.
    // Any search stored earlier is overwritten.
    services.gameManager.uiSettings.findStaffData = {.costs = costs,
                                                     .ratio = budget,
                                                     .seed = drawSeed(company),
                                                     .slot = slot,
                                                     .startWeek = company.currentWeek,
                                                     .targetWeek = company.currentWeek + weeks,
                                                     .tests = testId};
}

std::vector<ApplicantData> Recruitment::generateJobApplicants(RulesServices& services) {
    FindStaffData fallback;
    fallback.ratio = FALLBACK_BUDGET;
    std::optional<FindStaffData>& running = services.gameManager.uiSettings.findStaffData;
    // A reference, so that a seed drawn below is stored in the running search and found again by
    // the next call. With the fallback it is lost on return, and each such call draws a new one.
    FindStaffData& search = running ? *running : fallback;
    if (!search.seed)
        search.seed = drawSeed(services.company());

    // An empty or unknown id matches none of the tests, and the pool then gets a default HireTest.
    const auto test = std::ranges::find(hireTests(), search.tests, &HireTest::id);
    ApplicantPool pool(services.company(), search.ratio, test == hireTests().end() ? HireTest() : *test,
                       BWKExtensions::FloorToInt(*search.seed));
    std::vector<ApplicantData> applicants = pool.draw();
    services.hooks.fire(BWK::Gameplay::STAFF_APPLICANTS_GENERATED);
    return applicants;
}

CharacterPtr Recruitment::hire(RulesServices& services, const ApplicantData& applicant) {
    GameManager& manager = services.gameManager;
    // Takes the search and clears it in one step, so a second call for the same search finds
    // nothing and returns null.
    const std::optional<FindStaffData> search = std::exchange(manager.uiSettings.findStaffData, std::nullopt);
    if (!search) {
        logger.ErrorDefault("Cannot hire without a running search.");
        return nullptr;
    }

    Company& company = services.company();
    const CharacterPtr employee = makeEmployee(services, applicant, search->slot);
    // Comes before the newcomer joins the list, so that they do not pay for their own arrival out
    // of an efficiency of only 0.05.
    for (const CharacterPtr& colleague : company.staff)
        colleague->adjustEfficiency(-ONBOARDING_EFFORT);
    company.staff.push_back(employee);

    services.tutorial.staffHired();
    services.hooks.fire(BWK::Gameplay::STAFF_HIRED);
    services.research.checkForNewResearch();
    // The newcomer is already counted here, so the hire that makes three opens the medium
    // contracts.
    if (company.staff.size() >= TEAM_FOR_MEDIUM_CONTRACTS)
        manager.enableMediumContracts();
    if (applicant.isFamous)
        services.achievements.activate(AchievementIds::hireSomeoneFamous);
    return employee;
}

void Recruitment::fire(RulesServices& services, const std::string& staffId) {
    // This pointer keeps the leaver alive for handOver, even once the staff list has let go of
    // them.
    const CharacterPtr employee = services.company().getStaffById(staffId);
    if (!employee)
        return;
    // Taken before employee->fire(), so that the contest check below still knows the work,
    // whatever that call clears.
    const ResearchItemPtr work = employee->currentResearch;
    std::erase(services.gameManager.currentResearches, work);
    employee->fire();
    handOver(services, *employee);
    // The others may have been waiting for this entry.
    if (work && work->id == services.training.codingContest->id)
        services.decisionNotifications.codingContestParticipationFinished();
    services.hooks.fire(BWK::Gameplay::STAFF_FIRED);
}

} // namespace bwk
