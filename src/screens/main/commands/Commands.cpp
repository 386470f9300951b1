#include "screens/main/commands/Commands.h"

#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/MovieLicenseService.h"
#include "market/streamers/StreamersController.h"
#include "shell/GameController.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/PanelPromptYesNo.h"

#include <algorithm>

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

std::string caption(std::string_view key) {
    return localize(key, "menu item");
}

void inheritConcept(Game& game, const Game& base) {
    game.sequelTo = base.id;
    game.genre = base.genre;
    game.secondGenre = base.secondGenre;
    game.topic = base.topic;
    game.targetAudience = base.targetAudience;
    game.gameSize = base.gameSize;
    game.LicenseId = base.LicenseId;
}

/// An expansion pack must fit the MMO that it expands, and the show that this may be based on.
void lockAsExpansionPack(Game& game, const Game& base, const RulesServices& services) {
    ConceptRules::applyTopicRestrictions(game, services);
    LockedSettingsType& locked = game.flags.lockedSettings.value();
    locked.topic = locked.genre = locked.platform = locked.targetAudience = locked.mmo = true;
    locked.secondGenre = locked.secondGenre || game.secondGenre;
    game.flags.mmo = true;
    game.platforms = base.platforms;
}

} // namespace

std::vector<MenuCommand> Commands::forCompany() {
    const Company& company = services.company();
    const Research& research = services.research;
    const bool idle = isStudioIdle();
    return {
        {"icon_marketing", caption("btn_marketing"),
         company.isCurrentlyDevelopingGame() && company.hasResearched(research.Marketing), [this] { openMarketing(); }},
        {"icon_game_new", caption("Develop New Game..."), idle, [this] { developNewGame(); }},
        {"icon_sequel", caption("Develop Sequel..."),
         idle && company.hasResearched(research.Sequels) && !company.getPossibleGamesForSequel().empty(),
         [this] { chooseGameToFollow(FollowUp::Sequel); }},
        {"icon_expansion_pack", caption("Develop Expansion Pack..."),
         idle && company.hasResearched(research.expansionPack) && !company.getPossibleGamesForPack().empty(),
         [this] { chooseGameToFollow(FollowUp::ExpansionPack); }},
        {"icon_streamers", caption("btn_streamers"), services.streamersController.IsContextMenuEnabled(),
         [this] { openStreamers(); }},
        {"icon_engine", caption("Create Custom Engine..."), idle && company.canDevelopEngine(),
         [this] { openScreen(Notification::tagCreateEngine, services.company().name); }},
        {"icon_contract", caption("Find Contract Work..."), idle && company.flags.contractsEnabled,
         [this] { findContractWork(); }},
        {"icon_publishingdeal", caption("Find Publishing Deal..."), idle && company.flags.publishersEnabled,
         [this] { findPublishingDeal(); }},
        {"icon_staff", caption("Staff List..."), company.currentLevel > OfficeLevel::GARAGE,
         [this] { services.ui.showStaffList(); }},
        {"icon_game_history", caption("Game History..."), !company.gameLog.empty(), [this] { openGameHistory(); }},
    };
}

std::vector<MenuCommand> Commands::forPerson(const CharacterPtr& person) {
    if (!person)
        return {};
    const Company& company = services.company();
    const std::optional<PatchDataType>& patch = company.flags.patchData;
    const bool free = GameManager::IsValidStaffForCharacterCommand(person.get());
    const bool hasOffice = company.currentLevel > OfficeLevel::GARAGE;
    return {
        {"icon_patch", format(caption("Develop patch ({0})"), patch ? UI::getShortNumberString(patch->patchCost) : ""),
         free && patch && patch->patchAvailableUntil > services.gameManager.gameTime,
         [this, person] { developPatch(*person); }, true},
        {"icon_research", caption("Research..."), free && company.researchEnabled && person->canStartResearch(),
         [this, person] { openResearch(*person); }},
        {"icon_game_report", caption("Generate game report..."),
         free && std::ranges::any_of(company.gameLog, &Game::canDoPostMortem),
         [this, person] { chooseGameToReportOn(person); }},
        {"icon_train", caption("Train..."), free && hasOffice, [this, person] { openTraining(*person); }},
        {"icon_vacation", caption("Send on Vacation"), free && hasOffice && person->flags.needsVacation,
         [this, person] { sendOnVacation(*person); }, true},
        {"icon_staff_fire", caption("Fire..."), !person->IsBoss(),
         [this, person] { services.ui.showFireStaffPrompt(person); }},
    };
}

std::vector<MenuCommand> Commands::forLab(int zone) {
    const GameManager& manager = services.gameManager;
    const bool isHardwareLab = zone == GameManager::HW_LAB_ZONE;
    const ResearchItemPtr project = isHardwareLab ? manager.currentHwProject : manager.currentRnDProject;
    if (project)
        return {{"icon_project_cancel", caption("Cancel Project..."), true, [this, project] { askToCancel(project); }}};
    return {
        {"icon_project_start", caption("Start Project..."),
         !services.general.getAvailableProjects(services.company(), zone).empty(),
         [this] { services.ui.showGenericProjectWindow(); }},
        {"icon_console", caption("Develop Console..."), isHardwareLab && manager.canDevelopConsole(),
         [this] { developConsole(); }},
    };
}

bool Commands::isStudioIdle() const {
    const GameManager& manager = services.gameManager;
    // Right after a continue, a finished game can still be on its way to its release.
    const GamePtr game = manager.CurrentGame();
    const bool awaitsRelease = game && game->flags.devCompleted;
    // Whoever comes back from a holiday meanwhile is idle for a moment.
    const bool fulfilsContract = manager.currentContract && manager.currentContract->isGenericContract;
    return manager.IsIdle() && !awaitsRelease && !fulfilsContract && !manager.currentEngineDev &&
           std::ranges::any_of(services.company().staff, &Character::isIdle);
}

void Commands::openScreen(const char* header, const std::string& title) const {
    services.gameManager.ScheduleCompanyNotification(std::make_shared<Notification>(header), title);
    services.gameManager.showPendingNotifications();
}

void Commands::openMarketing() const {
    services.tutorial.marketing();
    openScreen(Notification::tagMarketingList);
}

void Commands::developNewGame() const {
    services.gameManager.flags.selectGameActive = false;
    services.gameManager.flags.createPack = false;
    services.gameManager.transitionToState(GameManagerState::CreateGame);
}

void Commands::chooseGameToFollow(FollowUp followUp) {
    services.gameManager.flags.createPack = followUp == FollowUp::ExpansionPack;
    pickGame({.forSequel = true}, [this] { startFollowUp(); });
}

/// `onLeft` runs once the main screen is back, unless another company has been loaded by then.
void Commands::pickGame(GameHistoryEnterParams request, std::function<void()> onLeft) {
    GameManager& manager = services.gameManager;
    const auto finish = lifetime.guard([&manager, gameId = manager.gameId, onLeft = std::move(onLeft)] {
        if (manager.gameId != gameId || !manager.company)
            return;
        manager.flags.selectGameActive = false;
        onLeft();
        manager.flags.selectedGameId.clear();
    });
    manager.flags.selectGameActive = true;
    request.callback = [&controller = services.gameController, finish] { controller.InvokeDelayedByOneFrame(finish); };
    services.gameController.ChangeStateNoFade(GameStates::GameHistory, std::move(request));
}

void Commands::startFollowUp() const {
    GameManager& manager = services.gameManager;
    const GamePtr base = services.company().getGameById(manager.flags.selectedGameId);
    if (!base) {
        manager.gameDefinitionCancelled();
        return;
    }
    manager.transitionToState(GameManagerState::CreateGame);
    Game& game = *manager.CurrentGame();
    inheritConcept(game, *base);
    MovieLicenseService& licences = services.movieLicenseService;
    licences.SetActiveLicense(base->LicenseId.empty() ? nullptr : licences.HasTopicId(base->LicenseId));
    if (manager.flags.createPack)
        lockAsExpansionPack(game, *base, services);
}

void Commands::openStreamers() const {
    services.tutorial.StreamerOpenMenu();
    services.tutorial.StreamerOpenMenuPage2();
    openScreen(Notification::tagStreamersList);
}

void Commands::findContractWork() const {
    services.tutorial.contracts();
    services.gameManager.uiSettings.selectedContractType = "generic";
    openScreen(Notification::tagFindContractWork, services.company().name);
}

void Commands::findPublishingDeal() const {
    services.gameManager.uiSettings.selectedContractType = ProjectContract::typeGameContract;
    services.tutorial.publishers();
    openScreen(Notification::tagFindContractWork, services.company().name);
}

void Commands::openGameHistory() const {
    services.gameManager.flags.selectGameActive = false;
    services.gameController.ChangeStateNoFade(GameStates::GameHistory, GameHistoryEnterParams{});
}

void Commands::developPatch(const Character& person) const {
    services.gameManager.uiSettings.selectedChar = person.id;
    if (std::optional<PatchDataType>& patch = services.company().flags.patchData) {
        services.training.patchGame->cost = patch->patchCost;
        patch->patchAvailableUntil = 0;
        services.gameManager.doResearch(*services.training.patchGame, WorkItems::TYPE_TRAINING);
    }
}

void Commands::openResearch(const Character& person) const {
    services.tutorial.researchMenu();
    services.gameManager.uiSettings.selectedChar = person.id;
    openScreen(Notification::tagResearch);
}

void Commands::chooseGameToReportOn(const CharacterPtr& person) {
    services.gameManager.flags.createPack = false;
    pickGame({.forPostMortem = true}, [this, personId = person->id] {
        if (const std::string& gameId = services.gameManager.flags.selectedGameId; !gameId.empty())
            services.ui.StartGameReport(gameId, services.company().getStaffById(personId).get());
    });
} // NOLINT(clang-analyzer-cplusplus.NewDeleteLeaks): the std::function owns it.

void Commands::openTraining(const Character& person) const {
    services.gameManager.uiSettings.selectedChar = person.id;
    // Until then, each of them has only the one course that was announced to the player.
    if (person.IsBoss() ? services.company().maxStaff >= 2 : person.flags.didWelcomeTraining)
        services.tutorial.training();
    openScreen(Notification::tagTraining);
}

void Commands::sendOnVacation(Character& person) const {
    person.goOnVacation();
}

void Commands::askToCancel(const ResearchItemPtr& project) const {
    const std::string warning = format("<b>{0}</b> {1} <b>{2}</b>", localize("Note:"),
                                       localize("All progress on the project will be"), localize("lost!"));
    services.ui.prompt().ShowWarning(localize("Do you really want to cancel this project?"), warning,
                                     [this, project] { services.gameManager.cancelProject(project); });
}

void Commands::developConsole() const {
    services.tutorial.devConsole();
    openScreen(Notification::tagDevelopConsole);
}

} // namespace bwk
