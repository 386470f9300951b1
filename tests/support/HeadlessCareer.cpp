/*
 * Plays a company in turns: a turn runs one week, then goes through staff, study, engine, labs,
 * contract work and a game. Study, engines, contracts and games block until they are done, so one
 * turn can cover many weeks, while lab projects run on in the background. The choices draw on one
 * generator, `whim`, so adding, dropping or moving a draw changes the choices after it. Prices go
 * through `canAfford`, which asks for more than three times the sum in cash.
 */
#include "support/HeadlessCareer.h"

#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContracts.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "simulation/General.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/EngineType.h"

#include <algorithm>
#include <set>
#include <stdexcept>

namespace bwk {
namespace {

using BWKExtensions::filter;
using BWKExtensions::pickRandom;

constexpr std::size_t NEW_PARTS_PER_ENGINE = 4;
constexpr double LONGEST_WAIT_WEEKS = 200;

// For these events the career picks the first option without a draw, so whim cannot turn down a
// move, a lab or a bailout.
bool isAlwaysWelcome(const std::string& eventId) {
    using namespace EventIds;
    return std::set<std::string>{MOVE_TO_LEVEL_2, MOVE_TO_LEVEL_3, MOVE_TO_LEVEL_4, UNLOCK_HW_LAB,
                                 UNLOCK_RND_LAB,  BAILOUT,         MINI_BAILOUT,    IN_DEV_BAILOUT}
        .contains(eventId);
}

/// Items of one group exclude each other; the last, which is the most advanced, stays.
ResearchItems bestOfEachGroup(const ResearchItems& items) {
    // Relies on the items coming in order from least to most advanced. For A and C of one group
    // with an ungrouped B between them, C drives out A and the result is B, C. Items with an empty
    // group never drive each other out.
    ResearchItems kept;
    for (const ResearchItemPtr& item : items) {
        std::erase_if(kept, [&](const auto& rival) { return !item->group.empty() && rival->group == item->group; });
        kept.push_back(item);
    }
    return kept;
}

} // namespace

HeadlessCareer::HeadlessCareer(HeadlessGame& game, int seed) : game(game), services(game.services), whim(seed) {
    // The handler keeps `this`, so the career must live for as long as the game can still ask
    // questions.
    game.ui.choose = [this](const Notification& question) {
        return isAlwaysWelcome(question.sourceId) ? 0 : whim.genrand_N(static_cast<int>(question.options.size()));
    };
    game.ui.screens[Notification::tagBoothPicker] = [&game](const Notification&) {
        // Takes the place of the booth picker: the first booth is chosen, and both its stand
        // factor and its cost are booked here. This needs a company with at least one booth.
        const Booth& booth = game.company().booths.front();
        game.company().conferenceStandFactor = booth.standFactor;
        game.company().adjustCash(-static_cast<double>(booth.cost), booth.name);
    };
}

void HeadlessCareer::playUntilYear(int year) {
    // Every week, since a long game with both labs running costs more than any one gift.
    const Subscription patronage = services.general.OnTimeUpdated.subscribe([this](const Date& today) {
        if (!hasPatron)
            return;
        // Raises cash and points to a floor and never lowers them. In year 3 at level 2 the floor
        // is 1e6 * 3 * 2 = 6 million in cash and 100 * 2 = 200 points.
        Company& company = game.company();
        company.setCash(std::max(company.cash(), 1e6 * today.year * company.currentLevel));
        company.setResearchPoints(std::max(company.researchPoints(), 100 * company.currentLevel));
    });
    // Year and bankruptcy are tested between turns, so play can end well after the year began,
    // once the last game of the turn is out.
    while (game.manager.DateNow().year < year && !isBankrupt()) {
        game.advanceWeeks(1);
        manageStaff();
        studyWhatIsAffordable();
        buildEngineIfDue();
        runLabs();
        takeJob();
        makeGame();
    }
}

// Turns a stall into an exception that names the date and the goal, instead of letting a test run
// without end.
void HeadlessCareer::waitUntil(const std::string& goal, const std::function<bool()>& condition) {
    if (!game.advanceUntil(condition, LONGEST_WAIT_WEEKS))
        throw std::runtime_error("The career stalled on " + game.manager.DateNow().ToString() + ", before " + goal);
}

void HeadlessCareer::manageStaff() {
    Company& company = game.company();
    // The bar rises with the staff: with 3 people the price is 1.8 million, so cash must exceed
    // 5.4 million. At company level 2 the newcomer has level 4 and skill 0.4 + 0.6 = 1.0.
    if (std::ssize(company.staff) < company.maxStaff && canAfford(600'000.0 * std::ssize(company.staff)))
        game.hire(2 * company.currentLevel, 0.4 + 0.3 * company.currentLevel);
    for (const CharacterPtr& person : company.staff) {
        if (person->flags.needsVacation && person->isIdle())
            person->goOnVacation();
    }
}

void HeadlessCareer::studyWhatIsAffordable() {
    Company& company = game.company();
    GameManager& manager = game.manager;
    // An item also counts as out of reach while someone is researching it, so two people do not
    // take up the same one.
    const auto isWithinReach = [&](const ResearchItemPtr& item) {
        return item->getPointsCost() <= company.researchPoints() && canAfford(item->getResearchCost()) &&
               std::ranges::find(manager.currentResearches, item->id, &ResearchItem::id) ==
                   manager.currentResearches.end();
    };
    // Takes a pointer to the flag, so that one test serves both kinds of specialist.
    const auto nobodyIs = [&company](bool CharacterFlagsType::* specialist) {
        return std::ranges::none_of(company.staff, [&](const CharacterPtr& one) { return one->flags.*specialist; });
    };
    // Each lab needs its own kind of specialist, and nobody can be both.
    const auto opensDoors = [&](const ResearchItemPtr& course) {
        const Training& training = services.training;
        return course == training.managementL1 ||
               (course == training.designSpecialist && nobodyIs(&CharacterFlagsType::designSpecialist)) ||
               (course == training.techSpecialist && nobodyIs(&CharacterFlagsType::technologySpecialist));
    };
    for (const CharacterPtr& person : filter(company.staff, &Character::isIdle)) {
        if (!company.researchEnabled)
            return;
        // `doResearch` and `researchTopic` are not told who does the work, so the person must be
        // selected first.
        manager.uiSettings.selectedChar = person->id;
        const ResearchItems items = filter(company.availableResearch, [&](const ResearchItemPtr& item) {
            return item != services.research.ResearchTopicItem && isWithinReach(item);
        });
        const TopicList topics = services.general.GetTopicsAvailableForResearch(company);
        // A course may carry its own condition; one without it is open to anybody who can pay.
        const ResearchItems courses = filter(services.training.getAvailableTraining(*person), [&](const auto& course) {
            return isWithinReach(course) && (!course->canUseTraining || course->canUseTraining(*person, company));
        });
        const auto urgent = std::ranges::find_if(courses, opensDoors);
        // Courses need a level above 1, and one that opens doors goes before everything else.
        // Otherwise, when courses, topics and items are all on offer, a course has a chance of
        // 0.3, a topic 0.7 * 0.25 = 0.175, and the first item the remaining 0.525. Without items a
        // course is certain, and no draw is made for it.
        if (company.currentLevel > 1 && urgent != courses.end())
            manager.doResearch(**urgent, WorkItems::TYPE_TRAINING);
        else if (company.currentLevel > 1 && !courses.empty() && (items.empty() || feelsLike(0.3)))
            manager.doResearch(*pickRandom(courses, whim), WorkItems::TYPE_TRAINING);
        else if (!topics.empty() && isWithinReach(services.research.ResearchTopicItem) && feelsLike(0.25))
            manager.researchTopic(*topics.front());
        else if (!items.empty())
            manager.doResearch(*items.front(), WorkItems::TYPE_RESEARCH);
    }
    // Waits for everyone at once, so that the engine step that follows can count parts researched
    // in this turn.
    waitUntil("the end of research", [&] { return manager.currentResearches.empty(); });
}

void HeadlessCareer::buildEngineIfDue() {
    const Company& company = game.company();
    const ResearchItems parts = services.general.getAvailableEngineParts(company);
    const std::size_t newParts = BWKExtensions::except(parts, company.engineParts).size();
    // The first engine needs one new part, later ones four. With 6 parts available and 3 of them
    // in `company.engineParts`, 3 are new and a second engine is not yet due. The price covers all
    // the parts, not just the new ones.
    const bool isDue = company.engines.empty() ? newParts > 0 : newParts >= NEW_PARTS_PER_ENGINE;
    if (!isDue || !canAfford(BWKExtensions::sum(parts, &ResearchItem::getEngineCost)))
        return;
    game.manager.createEngine("Loom " + std::to_string(company.engines.size() + 1), parts);
    waitUntil("the end of the engine", [&] { return !game.manager.currentEngineDev; });
}

// Starts projects without waiting for them; they advance during the waits of the other steps.
void HeadlessCareer::runLabs() {
    Company& company = game.company();
    GameManager& manager = game.manager;
    if (company.flags.rndLabUnlocked && !manager.currentRnDProject) {
        const ResearchItems projects = services.general.getAvailableProjects(company, GameManager::RND_LAB_ZONE);
        company.flags.rndBudget = projects.empty() ? 0 : 1;
        // The hardware project is taken as soon as it is offered, and others are drawn at random.
        if (BWKExtensions::contains(projects, services.research.hardware))
            manager.startProject(*services.research.hardware);
        else if (!projects.empty())
            manager.startProject(*pickRandom(projects, whim));
    }
    // The first console starts as soon as one can be developed. Later ones have a chance of 0.1
    // per turn, drawn only when a console already exists.
    if (manager.canDevelopConsole() && (!company.getLatestCustomConsole() || feelsLike(0.1))) {
        ResearchItem console;
        console.id = GameManager::CUSTOM_CONSOLE_ID;
        console.name = "Kestrel";
        console.techLevel = 6;
        console.pointsCost = 3'000;
        console.qF = whim.random();
        console.features = BWKExtensions::map(services.general.getAvailableFeaturesForConsole(), &ResearchItem::id);
        manager.startProject(console);
    }
    // Comes after the console has had its chance to start, so that a project begun in this turn
    // gets its budget at once.
    company.flags.hwBudget = manager.currentHwProject ? 1 : 0;
}

void HeadlessCareer::takeJob() {
    // No draw is made while contracts are disabled, so unlocking them shifts the later choices.
    if (!game.company().flags.contractsEnabled || !feelsLike(0.3))
        return;
    const auto offers = services.projectContracts.getAvailable(game.company(), "generic");
    if (offers.empty())
        return;
    game.manager.startContract(offers.front());
    waitUntil("the end of the contract", [&] { return !game.manager.currentContract; });
}

GameConcept HeadlessCareer::dreamUpGame() {
    Company& company = game.company();
    // Loops over a copy, so that a purchase may change the company's own list. The factor of ten
    // comes on top of the three in `canAfford`: a licence of 20'000 is bought with more than
    // 600'000 in cash, and each purchase lowers the cash for the next test.
    for (const PlatformPtr& platform : std::vector(company.availablePlatforms)) {
        if (canAfford(10.0 * static_cast<double>(platform->licencePrize)) &&
            services.platforms.getMarketSize(*platform, company) > 0)
            game.manager.buyPlatform(platform);
    }

    GameConcept idea;
    // Tries the sizes from the largest down, so a failed condition or draw falls through to the
    // next. Cash must exceed 90 million, 9 million and 900'000 in turn; below that the default
    // "small" stays.
    if (company.canDevelopAAAGames() && canAfford(3e7) && feelsLike(0.5))
        idea.size = "aaa";
    else if (company.canDevelopLargeGames() && company.staff.size() >= 5 && canAfford(3e6))
        idea.size = "large";
    else if (company.canDevelopMediumGames() && company.staff.size() >= 3 && canAfford(3e5))
        idea.size = "medium";
    if (company.canSetTargetAudience())
        idea.audience = AUDIENCE_NAMES[whim.genrand_N(AUDIENCE_NAMES.size())];
    if (hasPatron && feelsLike(0.3))
        idea.licence = pickRandom(company.movieLicenses, whim);
    if (company.canDevelopMMOGames() && !company.isMMOInSale() && feelsLike(0.5))
        idea.adjust = [](Game& made) { made.flags.mmo = true; };
    idea.engine = BWKExtensions::last(company.engines);
    // Drops features with a condition of their own. Those with a tech level pass at any price,
    // while the others need cash above thirty times their cost, such as 150'000 for a cost of
    // 5'000. The group filter runs last, so an unaffordable feature cannot push out an affordable
    // rival.
    idea.features =
        bestOfEachGroup(filter(game.manager.getAvailableGameFeatures(idea.engine.get()), [&](const auto& feature) {
            return !feature->canUse && (feature->techLevel || canAfford(10 * feature->getDevCost()));
        }));
    return idea;
}

void HeadlessCareer::makeGame() {
    Company& company = game.company();
    game.plan = dreamUpGame();
    const auto deals = company.flags.publishersEnabled && feelsLike(0.3)
                           ? filter(services.projectContracts.getAvailable(company, ProjectContract::typeGameContract),
                                    [](const ProjectContract& deal) { return !deal.disabled; })
                           : std::vector<ProjectContract>{};
    if (deals.empty()) {
        game.startGame(game.plan);
    } else {
        game.plan.licence = nullptr;
        game.manager.startContract(deals.front());
        game.ui.react();
    }
    // A random wait of up to six weeks makes the campaign and the reload fall at different moments
    // of development.
    game.advanceWeeks(whim.random() * 6);
    promote();
    if (reloads)
        reload();
    // Asks for the company afresh, since a load may have replaced the object behind `company`. The
    // test is needed because `finishGame` uses the current game without checking it.
    if (game.company().currentGame)
        game.finishGame();
}

void HeadlessCareer::promote() {
    Company& company = game.company();
    const MarketingMission& campaign = services.missions.MarketingMissions.front();
    if (company.hasResearched(services.research.Marketing) && company.currentGame && canAfford(campaign.cost))
        services.missions.executePublishingMission(company, campaign);

    StreamersController& streamers = services.streamersController;
    const GamePtr onSale = BWKExtensions::last(streamers.FindGamesForStream());
    // The streamer is picked before the conditions are tested, so whim is consulted even when
    // nobody is hired.
    const Streamer* streamer = pickRandom(streamers.FindUnlockedStreamers(), whim);
    if (hasPatron && onSale && streamer && onSale->streamers.empty())
        streamers.AddStreamers(*onSale, {streamer->id});
}

void HeadlessCareer::reload() {
    // The end of the load is reported through the callback, so frames must keep running until the
    // flag is set.
    bool isDone = false;
    game.manager.testSaveLoad([&] { isDone = true; });
    waitUntil("the end of a load", [&] { return isDone; });
}

} // namespace bwk
