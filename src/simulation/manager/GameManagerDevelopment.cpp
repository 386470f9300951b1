#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/ResearchItem.h"
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/licences/MovieLicenceData.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStatusBar.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

using WorkItems::MISSIONS_PER_STAGE;

constexpr Logger logger{"bwk::GameManager"};

/// The preparation and the focus areas of all stages.
constexpr int STEPS_BEFORE_BUG_FIXING = 1 + Game::STAGE_COUNT * MISSIONS_PER_STAGE;
constexpr double FINISHING_TUTORIAL_DELAY = 0.2;

bool isScheduled(const Company& company, std::string_view command) {
    return std::ranges::any_of(company.notifications, [&](const auto& pending) { return pending->header == command; });
}

NotificationPtr makeCommand(const char* command, double weeksUntilFired = 0) {
    return std::make_shared<Notification>(command, "", "", weeksUntilFired);
}

int stageAfter(int stepsDone) {
    return std::min(stepsDone / MISSIONS_PER_STAGE + 1, Game::STAGE_COUNT);
}

std::vector<StageMission>& missionsOfStage(Missions& missions, int stage) {
    if (stage == 1)
        return missions.Stage1Missions;
    return stage == 2 ? missions.Stage2Missions : missions.Stage3Missions;
}

ResearchItemPtr makeWorkItem(const std::string& missionId, const std::string& missionType) {
    auto item = std::make_shared<ResearchItem>();
    item->type = WorkItems::TYPE_FOCUS;
    item->id = missionId;
    item->missionType = missionType;
    return item;
}

/// Research is nobody else's concern: a release does not wait for it.
bool isBusy(const CharacterPtr& person) {
    return person->working && !person->currentResearch;
}

} // namespace

GamePtr GameManager::CurrentGame() const {
    return company ? company->currentGame : nullptr;
}

int GameManager::getDevFeatureLogCount() const {
    const GamePtr game = CurrentGame();
    if (!game)
        return 0;
    return BWKExtensions::count(game->featureLog, [](const ResearchItemPtr& entry) {
        return entry->missionType == WorkItems::MISSION || WorkItems::isPreparationOrBugFixing(entry->missionType);
    });
}

int GameManager::getCurrentDevStage() const {
    const int stepsDone = getDevFeatureLogCount();
    if (stepsDone >= Game::STAGE_COUNT * MISSIONS_PER_STAGE && stepsDone != STEPS_BEFORE_BUG_FIXING)
        logger.ErrorDefault("Invalid feature log count, returning last stage");
    return stageAfter(stepsDone);
}

void GameManager::transitionToState(GameManagerState newState) {
    switch (newState) {
        case GameManagerState::GameStarting: break;
        case GameManagerState::Idle: state = newState; break;
        case GameManagerState::CreateGame: createGame(); break;
        case GameManagerState::GameDefinition: showGameDefinition(); break;
        case GameManagerState::PickWorkItems: pickWorkItems(); break;
        case GameManagerState::ExecuteWorkItems:
            state = newState;
            executeWorkItems();
            break;
        case GameManagerState::ReleaseGame:
            for (const CharacterPtr& person : company->staff) {
                if (person->isIdle() || person->state == CharacterState::Working)
                    person->endWorking();
            }
            state = newState;
            break;
    }
}

void GameManager::notifyIdleState() {
    switch (state) {
        case GameManagerState::GameStarting: logger.ErrorDefault("Unexpected state: GameStarting"); break;
        case GameManagerState::Idle: break;
        case GameManagerState::CreateGame:
        case GameManagerState::GameDefinition:
        case GameManagerState::ExecuteWorkItems: transitionToState(GameManagerState::PickWorkItems); break;
        case GameManagerState::PickWorkItems: transitionToState(GameManagerState::ExecuteWorkItems); break;
        case GameManagerState::ReleaseGame: transitionToState(GameManagerState::Idle); break;
    }
}

void GameManager::createGame() {
    AllowFinishButtonActivation();
    state = GameManagerState::CreateGame;
    if (!flags.sequel)
        services.tutorial.createGame();
    if (company->canSetTargetAudience())
        services.tutorial.targetAudience();

    const GamePtr game = company->createNewGame();
    if (currentContract)
        setContractRequirements(*game);
    state = GameManagerState::GameDefinition;
    showGameDefinition();
}

void GameManager::showGameDefinition() {
    company->activeNotifications.push_back(makeCommand(Notification::tagGameDefinition));
    showPendingNotifications();
}

void GameManager::gameDefinitionCancelled() {
    services.hooks.fire(BWK::Gameplay::GAME_DEFINITION_CANCELED);
    // The hype from conventions and streams goes on waiting for a game.
    if (const GamePtr dropped = std::exchange(company->currentGame, nullptr))
        company->conferenceHype = dropped->hypePoints;
    if (currentContract)
        contractCancelled();
    transitionToState(GameManagerState::Idle);
}

void GameManager::pickWorkItems() {
    if (state == GameManagerState::GameDefinition)
        startDevelopment();
    state = GameManagerState::PickWorkItems;

    const int stepsDone = getDevFeatureLogCount();
    if (stepsDone == 0) {
        prepareDevelopment();
    } else if (stepsDone < STEPS_BEFORE_BUG_FIXING) {
        showFeatureList();
    } else if (stepsDone == STEPS_BEFORE_BUG_FIXING) {
        startBugFixing();
    } else {
        company->currentGame->flags.devCompleted = true;
        transitionToState(GameManagerState::ReleaseGame);
        OnDevCompleted();
    }
}

void GameManager::startDevelopment() {
    Game& game = *company->currentGame;
    game.hypePoints += std::exchange(company->flags.nextGameHypeBonus, 0);
    company->setCash(company->cash() - game.costs);
    company->cashLog.push_back({-game.costs, game.title});
    for (const CharacterPtr& person : company->staff) {
        if (person->isIdle())
            person->startWorking();
    }
}

void GameManager::prepareDevelopment() {
    services.statusBar.updateStatusMessage({});
    services.statusBar.startDevelopment();
    // A licensed game asks for its focus first, and comes back here from that screen.
    if (!company->currentGame->LicenseId.empty() && services.controller.currentScreen() == GameStates::DevelopNewGame) {
        ShowFocusedFeatureList();
        return;
    }
    services.office.putConsoleToPedestal();
    executeFeatures({}, &services.missions.PreparationMission);
}

void GameManager::startBugFixing() {
    const GamePtr game = company->currentGame;
    OnGameReady();
    executeFeatures({}, &services.missions.BugFixingMission);
    game->flags.releaseReady = true;
    services.tutorial.finishingPhase(FINISHING_TUTORIAL_DELAY);
    if (allowFinishButton)
        services.office.updateReleaseReadyButton(false);
}

void GameManager::AllowFinishButtonActivation() {
    allowFinishButton = true;
    services.office.updateReleaseReadyButton(false);
}

/// A breath of 0.125 to 0.2 weeks between the end of some work and the screen that follows it.
double GameManager::drawScreenDelay() {
    return (company->getRandom() * 0.3 + 0.5) * 0.25;
}

void GameManager::showFeatureList() {
    Game& game = *company->currentGame;
    game.state = GameState::development;
    if (isScheduled(*company, Notification::tagFeatureList))
        return;

    const double delay = drawScreenDelay();
    const int stage = stageAfter(getDevFeatureLogCount());
    services.tutorial.devPhases(delay);
    if (game.isStaffResponsibilityEnabled())
        services.tutorial.staffResponsibility(delay);
    if (stage == Game::STAGE_COUNT)
        services.tutorial.additionalFeatures(delay);

    const auto& missions = missionsOfStage(services.missions, stage);
    const auto hasHint = [&](const StageMission& mission) {
        return services.knowledge.getMissionWeightingHint(mission, game).has_value();
    };
    if (!company->flags.missionHintsShown && std::ranges::any_of(missions, hasHint)) {
        company->flags.missionHintsShown = true;
        services.tutorial.missionHints(delay);
    }

    const NotificationPtr command = makeCommand(Notification::tagFeatureList, delay);
    command->features = BWKExtensions::map(missions, &StageMission::id);
    company->notifications.push_back(command);
    showPendingNotifications();
}

void GameManager::ShowFocusedFeatureList() {
    company->currentGame->state = GameState::development;
    if (isScheduled(*company, Notification::TAG_FEATURE_FOCUS_LIST))
        return;

    services.movieLicenseService.RequestLicenseFocusTutorial();
    const NotificationPtr command = makeCommand(Notification::TAG_FEATURE_FOCUS_LIST);
    if (const MovieLicenceData* licence = services.movieLicenseService.ActiveLicense())
        command->FocusValues = licence->ToPreferencesNotification()->FocusValues;

    if (!company->flags.missionHintsShown && !command->FocusValues.empty()) {
        const TopicSliderValue& sliders = command->FocusValues.front();
        const auto isKnown = [&](const std::string& area) {
            return Knowledge::HasMissionWeightingKnowledge(area, *this);
        };
        if (isKnown(sliders.xName) || isKnown(sliders.yName) || isKnown(sliders.zName)) {
            company->flags.missionHintsShown = true;
            services.tutorial.missionHints(0);
        }
    }
    company->notifications.push_back(command);
    showPendingNotifications();
}

void GameManager::executeFeatures(const std::vector<StageMission>& features, const BaseMission* focus) {
    for (const CharacterPtr& person : company->staff) {
        if (person->state == CharacterState::Working) {
            person->state = CharacterState::Idle;
            person->currentFeature = nullptr;
        }
    }

    plannedFeatures.clear();
    if (!features.empty()) {
        auto& missions = missionsOfStage(services.missions, getCurrentDevStage());
        for (std::size_t index = 0; index < missions.size(); ++index) {
            missions[index].percentage = features.at(index).percentage;
            plannedFeatures.push_back(makeWorkItem(missions[index].id, WorkItems::MISSION));
        }
    }
    if (focus)
        plannedFeatures.push_back(makeWorkItem(focus->id, focus->missionType));

    transitionToState(GameManagerState::ExecuteWorkItems);
    OnExecuteStage(getCurrentDevStage(), features);
}

void GameManager::executeWorkItems() {
    if (plannedFeatures.empty()) {
        if (!currentFeature)
            notifyIdleState();
        return;
    }
    for (const ResearchItemPtr& item : plannedFeatures) {
        item->progress = 0;
        item->duration = services.general.getDuration(*company->currentGame, *item);
    }
    if (currentFeature && currentFeature->progress < 1)
        return;
    currentFeature = BWKExtensions::shift(plannedFeatures);
    currentFeature->startTime = gameTime;
}

void GameManager::workEnded(Character& character) {
    if (!company)
        return;
    if (std::ranges::none_of(company->staff, isBusy)) {
        if (state != GameManagerState::ReleaseGame)
            finishEngine();
        else if (headForRelease())
            return;
    }
    // Someone who has been sent to research just as their last work ended has only begun.
    if (character.currentResearch && !character.working) {
        character.currentResearch = nullptr;
        finishResearch(character);
    }
}

/// Schedules the release, and tells whether there were messages to show first.
bool GameManager::headForRelease() {
    if (company->currentGame)
        releaseGame();
    company->calculateCurrentNofitications();
    if (company->activeNotifications.empty())
        return false;
    showPendingNotifications([this] {
        if (company && state == GameManagerState::ReleaseGame)
            transitionToState(GameManagerState::ReleaseGame);
    });
    return true;
}

void GameManager::releaseGame() {
    if (isScheduled(*company, Notification::tagReleaseGame))
        return;
    const double delay = drawScreenDelay();
    services.tutorial.gameDevCompleted(delay);
    company->notifications.push_back(makeCommand(Notification::tagReleaseGame, delay));
}

void GameManager::ReleaseGame() {
    if (currentFeature)
        currentFeature->progress = 1;
    if (const GamePtr game = CurrentGame())
        game->flags.finished = true;
}

} // namespace bwk
