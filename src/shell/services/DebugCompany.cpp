/*
 * Builds a company and finished games filled with made-up data. CreateDebugCompany comes first: it
 * installs the company in the game manager, and the game functions then reach it through the
 * services. Games draw on what it set up, namely the staff, the topics and the platforms.
 * DebugCreateTestGame just returns its game, while DebugCreateGameLibrary also enters its games in
 * the company's log.
 */
#include "shell/services/DebugCompany.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "events/tutorial/TutorialMessages.h"
#include "foundation/CommonExtensions.h"
#include "foundation/RandomTools.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

namespace bwk::DebugCompany {
namespace {

constexpr std::array STAFF_NAMES{"Ada Trial", "Bo Sample", "Cy Dummy"};
constexpr std::array AUDIENCES{"young", "everyone", "mature"};
constexpr int ENGINE_COUNT = 13;
constexpr int REVIEW_COUNT = 5;
/// Scores run through 0 to 11, so that a list shows every one of them.
constexpr int SCORE_COUNT = 12;

// Tops the staff up to three, then renames and seats the first three, so people who were there
// already stay under a new name. The text given to CreateInitialCharacter is the head count so
// far, "0" for the first of an empty company.
void hireStaff(Company& company) {
    while (company.staff.size() < STAFF_NAMES.size())
        company.staff.push_back(company.CreateInitialCharacter(std::to_string(company.staff.size())));
    for (std::size_t desk = 0; desk < STAFF_NAMES.size(); ++desk) {
        company.staff[desk]->name = STAFF_NAMES[desk];
        company.staff[desk]->slot = static_cast<int>(desk);
    }
}

void unlockCatalogue(RulesServices& services, Company& company) {
    const Research& research = services.research;
    company.features.insert(company.features.end(), {research.simpleSounds, research.mono});
    for (const ResearchItemPtr& item :
         {research.MediumSizeGames, research.LargeSizeGames, research.AAA, research.MultiGenre, research.MultiPlatform,
          research.MMO, research.TargetAudience})
        CommonExtensions::AddIfNotContains(company.researchCompleted, item);
    for (const PlatformPtr& platform : services.platforms.allPlatforms()) {
        // Written through the pointer, so the listed platform itself changes and not a copy for
        // this company.
        platform->published = Date{1, 1, 1};
        CommonExtensions::AddIfNotContains(company.availablePlatforms, platform);
    }
    company.topics = services.general.GetTopicOrder(company);
}

void buildEngines(Company& company) {
    company.engines.clear();
    // Counts down, so the highest id comes first: id 12 is "Test Rig 3.0" (0.6 + 0.2 * 12), and
    // the last, id 0, is "Test Rig 0.6".
    for (int generation = ENGINE_COUNT - 1; generation >= 0; --generation) {
        auto engine = std::make_shared<EngineType>();
        engine->id = generation;
        engine->name = fmt::format("Test Rig {:.1f}", 0.6 + 0.2 * generation);
        company.engines.push_back(std::move(engine));
    }
}

void logWork(RulesServices& services, Game& game) {
    for (const BaseMission* focusArea : services.missions.DevMissions()) {
        auto work = std::make_shared<ResearchItem>();
        work->id = focusArea->id;
        work->type = WorkItems::TYPE_FOCUS;
        work->missionType = WorkItems::MISSION;
        game.featureLog.push_back(std::move(work));
    }
    game.technologyPoints = 12;
    game.designPoints = 5;
    game.flags.devTime = 10'000;
    // Everyone gets the same share, 10'000 * 1000 = 10'000'000, under the member's id, so the ids
    // have to differ.
    for (const CharacterPtr& member : services.company().staff)
        game.flags.staffContribution[member->id] = game.flags.devTime * 1000;
}

} // namespace

Company& CreateDebugCompany(RulesServices& services) {
    // Has to be in place before services.company() is asked for on the next line.
    services.gameManager.company = std::make_shared<Company>(services, "debug_company");
    Company& company = services.company();
    company.uid = Company::getGUID();
    // Set ahead of restartRandom, so that the restart takes place with this seed.
    company.seed = 1;
    company.restartRandom();
    company.currentWeek = 1;
    company.currentLevel = OfficeLevel::OFFICE;
    company.setCash(500'000);
    company.setResearchPoints(1'000);
    hireStaff(company);
    unlockCatalogue(services, company);
    buildEngines(company);
    for (const TutorialMessage& message : TutorialMessages::getAll())
        company.tutorialMessagesShown.push_back(message.id);
    return company;
}

GamePtr DebugCreateTestGame(RulesServices& services, int debugId) {
    Company& company = services.company();
    const auto game = std::make_shared<Game>(services, company);
    game->id = game->title = fmt::format("Game #{}", debugId);
    game->gameSize = "medium";
    // The remainder keeps the index inside the list for ids from 0 up: with 10 topics, id 23 takes
    // topics[3]. The list must not be empty, which is why the catalogue is unlocked beforehand.
    game->topic = company.topics.at(static_cast<std::size_t>(debugId) % company.topics.size());
    game->targetAudience = RandomTools::GetRandomElement(AUDIENCES);
    game->platforms = {RandomTools::GetRandomElement(company.availablePlatforms)};
    game->genre = RandomTools::GetRandomElement(services.gameGenre.getAll());
    logWork(services, *game);

    // Five equal reviews, so the game's score agrees with each of them. Id 14 gives 14 % 12 = 2.
    ReviewType review;
    review.score = debugId % SCORE_COUNT;
    game->reviews.assign(REVIEW_COUNT, review);
    game->score = review.score;
    game->reviewMessageDisplayed = true;
    game->releaseWeek = debugId;
    return game;
}

// Numbering starts at 0 on each call, so a second call repeats the ids and titles of the first. A
// count of 0 adds nothing.
void DebugCreateGameLibrary(RulesServices& services, int count) {
    for (int debugId = 0; debugId < count; ++debugId)
        services.company().gameLog.push_back(DebugCreateTestGame(services, debugId));
}

} // namespace bwk::DebugCompany
