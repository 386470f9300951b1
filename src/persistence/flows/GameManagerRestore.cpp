#include "catalogue/missions/Missions.h"
#include "catalogue/research/LabProjectRules.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/Notification.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenseService.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/ports/IStatusBar.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::GameManager"};

bool holdsCommand(const NotificationList& notifications, std::string_view header) {
    return std::ranges::any_of(notifications, [header](const auto& entry) { return entry->header == header; });
}

bool isAnyoneWorking(const Company& company) {
    return std::ranges::any_of(company.staff,
                               [](const CharacterPtr& member) { return member->working && !member->currentResearch; });
}

/// The bubbles of someone who was dismissed just before the save are not in it. Their points have to be made again,
/// or the work would wait for them for ever. Gives how many of those still to arrive are also still to be made.
double pointsToMake(const Company& company, const std::string& type, double toArrive, double toMake) {
    double underWay = 0;
    for (const CharacterPtr& member : company.staff)
        underWay += static_cast<double>(std::ranges::count(member->spawnedPoints, type, &SpawnedPoint::type));
    return std::max(toMake, toArrive - underWay);
}

void reopenLostPoints(EngineDevType& engine, const Company& company) {
    engine.remainingPoints =
        pointsToMake(company, StaffWork::Point::ENGINE, engine.remainingPointsDisplay, engine.remainingPoints);
}

void reopenLostPoints(ProjectContract& contract, const Company& company) {
    using namespace StaffWork;
    contract.remainingD = pointsToMake(company, Point::DESIGN, contract.visualDRemaining, contract.remainingD);
    contract.remainingT = pointsToMake(company, Point::TECHNOLOGY, contract.visualTRemaining, contract.remainingT);
    contract.spawnedD = contract.requiredD - contract.remainingD;
    contract.spawnedT = contract.requiredT - contract.remainingT;
}

} // namespace

void GameManager::continueLoad(SaveData& data, Callback success, const FailureCallback& failure) {
    const auto attempt = [this, failure](const Callback& step) {
        try {
            step();
            return true;
        } catch (const std::exception& error) {
            logger.WarnDefault(std::string("Could not initialize loaded game! Exception: ") + error.what());
            // Half a company must neither be played nor take the whole one's place in the autosave.
            if (loadInProgress)
                InvalidateGameSession({});
            InvokeSafeNoWarning(failure, SaveData::CORRUPT_SLOT);
            return false;
        }
    };
    const auto resumeAndReport = lifetime.guard([this, attempt, success] {
        if (attempt([this] { resumeGame(); }))
            InvokeSafeNoWarning(success);
    });
    const auto onPicturesReady = lifetime.guard([this, attempt, resumeAndReport] {
        if (!attempt([this] { rebuildOffice(); }))
            return;
        if (services.ui.isTransitionVisible())
            services.ui.fadeOutTransitionOverlay(resumeAndReport);
        else
            resumeAndReport();
    });

    if (data.version != VERSION)
        SaveGameMigrator::migrate(data);
    if (!attempt([&] { restore(data); }))
        return;
    services.controller.loadOfficeResources(company->currentLevel, onPicturesReady);
    services.controller.InvokeOnInitializeLoca();
}

void GameManager::restore(const SaveData& data) {
    services.hooks.fire(BWK::Saves::LOADING);
    auto loaded = std::make_shared<Company>(services);
    loaded->load(data.company.value());

    loadInProgress = true;
    restoreExperience(data);
    replaceCompany(std::move(loaded));
    services.controller.setBankrupt(data.isBankrupt);
    restoreClockAndChoices(data);
    restoreWork(data);
    gameId = UnreplayedRandom::value();

    if (const GamePtr& game = company->currentGame; game && !game->LicenseId.empty())
        services.movieLicenseService.SetActiveLicense(services.licences.find(game->LicenseId));
    restoreSideNotifications(data.company.value().sideNotifications);
    OnCompanyInitialized();
    services.sdkMediator.InGameEventNewGame();
    services.hooks.fire(BWK::Saves::LOADED);
}

void GameManager::restoreExperience(const SaveData& data) {
    forgetExperience();
    for (const SavedMission& saved : data.missionXP) {
        if (BaseMission* mission = services.missions.findById(saved.id)) {
            mission->experience = saved.xp;
            mission->percentage = saved.percentage;
        }
    }
    for (const SavedFeature& saved : data.featureXP) {
        if (const ResearchItemPtr item = services.research.findById(saved.id))
            item->experience = saved.experience;
    }
}

void GameManager::restoreClockAndChoices(const SaveData& data) {
    gameTime = data.gameTime;
    state = data.state;
    uiSettings = data.uiSettings;
    flags = data.flags;
    if (flags.gameLengthModifier == 0)
        flags.gameLengthModifier = services.gameConfig.defaultGameLengthModifier;
}

void GameManager::restoreWork(const SaveData& data) {
    static_cast<WorkInProgress&>(*this) = data;
    if (currentEngineDev)
        reopenLostPoints(*currentEngineDev, *company);
    if (currentContract)
        reopenLostPoints(*currentContract, *company);
    // Version 1.0 let a campaign outlast its game, and promote the next one.
    for (ResearchItemPtr* project : {&currentHwProject, &currentRnDProject}) {
        if (*project && !company->currentGame && promotesTheCurrentGame(**project, services.research))
            project->reset();
    }
    for (const ResearchItemPtr& research : currentResearches) {
        if (const CharacterPtr researcher = company->getStaffById(research->staffId))
            researcher->currentResearch = research;
    }
}

void GameManager::restoreSideNotifications(const SaveDataSideNotification& stack) {
    for (const SaveDataSpawnedSideNotification& card : stack.spawnedNotifications)
        services.movieLicenseService.restoreEffects(*Notification::load(card.notification));
    for (const NotificationPtr& waiting : stack.delayedNotifications)
        services.movieLicenseService.restoreEffects(*Notification::load(waiting));
    services.ui.loadSideNotifications(stack);
}

void GameManager::rebuildOffice() {
    const Company& loaded = services.company();
    services.office.reset();
    retiredCompany.reset();

    const bool isReleasing = state == GameManagerState::ReleaseGame;
    const bool isDeveloping = state == GameManagerState::PickWorkItems || state == GameManagerState::ExecuteWorkItems ||
                              (!isReleasing && spawnedPoints > 0);
    if (isDeveloping && loaded.currentGame) {
        services.statusBar.startDevelopment();
        updateGameProgress();
    }

    for (const CharacterPtr& member : loaded.staff) {
        if (member->state == CharacterState::Researching && member->currentResearch)
            services.office.figureOf(*member).startResearching();
    }
    if (currentEngineDev)
        services.office.startCreateEngine();
    if (currentContract && currentContract->type != "gameContract")
        services.office.startContract();
}

void GameManager::resumeGame() {
    const Company& loaded = services.company();
    const bool isReleaseWaiting = holdsCommand(loaded.notifications, Notification::tagReleaseGame) ||
                                  holdsCommand(loaded.activeNotifications, Notification::tagReleaseGame);
    if (!isReleaseWaiting) {
        const bool isReleasing = state == GameManagerState::ReleaseGame;
        // Whatever the staff were doing, or the finished game would never come out.
        if (loaded.currentGame && (isReleasing || (IsIdle() && loaded.currentGame->flags.devCompleted)))
            releaseGame();
        if (isReleasing && !(loaded.currentGame && isAnyoneWorking(loaded)))
            notifyIdleState();
    }

    const bool isStageScreenDue = state == GameManagerState::PickWorkItems &&
                                  holdsCommand(loaded.activeNotifications, Notification::tagFeatureList);
    if (state == GameManagerState::ReleaseGame || isStageScreenDue)
        showPendingNotifications();
    else
        transitionToState(state);
    loadInProgress = false;
    updateContractProgress();
    if (isFounded() && loaded.slot.empty() && !services.controller.isBankrupt())
        moveIntoFreeSlot();
}

/// Earlier versions could leave a company without a slot, and with it without a way to save.
void GameManager::moveIntoFreeSlot() {
    const std::optional<std::string> freeSlot = FindEmptySlot(GetSaveGames());
    if (!freeSlot)
        return;
    company->slot = *freeSlot;
    Save(*freeSlot, {}, {}, /*commit=*/false, /*saveKnowledge=*/false);
    Save(DataStore::snapshotId(*freeSlot, company->currentLevel));
}

} // namespace bwk
