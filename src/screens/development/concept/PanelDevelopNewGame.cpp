/*
 * Lets the player define the current game, from topic and genre to platforms, engine and features,
 * and then starts its development. Two controllers share the concept page as their start:
 * menuController opens the selection pages from it, and pagesController leads on to the graphics
 * page. The choices are written straight into the game, after which UpdateUI refreshes the page,
 * the cost and the header. OnEnter fetches the game, and closing, starting or leaving lets go of
 * it, so the methods that use it must run in between.
 */
#include "screens/development/concept/PanelDevelopNewGame.h"

#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/licences/MovieLicenseService.h"
#include "market/sales/Sales.h"
#include "office/GameStatusBar.h"
#include "persistence/AutoSaveService.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "shell/GameController.h"
#include "shell/services/ObserveInputFocus.h"
#include "simulation/ConceptRules.h"
#include "simulation/ports/GameStates.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr Logger logger{"bwk::PanelDevelopNewGame"};

// The tab numbers are positions in the list from topicTabs, so the two must be kept in the same
// order.
constexpr int TOPIC_TAB = 0;
constexpr int LICENCE_TAB = 1;
constexpr double WRITERS_BLOCK_SECONDS = 60;
constexpr int FRAMES_UNTIL_AUTOSAVE = 2;
/// Leaves a licensed game's focus screen the time to open.
constexpr int FRAMES_UNTIL_LICENSED_AUTOSAVE = 60;

std::vector<TabData> topicTabs() {
    return {{"glyph:lightbulb_outline", "tab_topics"}, {"glyph:local_movies", "tab_licences"}};
}

/// Shakes a button whose setting is locked.
bool refuses(BWKButtonContainer& button, bool isLocked) {
    // The lock is handed back unchanged, so a caller can shake the button and turn the press away
    // in one condition.
    if (isLocked)
        button.Shake();
    return isLocked;
}

} // namespace

PanelDevelopNewGame::PanelDevelopNewGame()
    : tabsBar(attach<WidgetTabBar>("tabsBar", topicTabs(), [this](int /*tab*/) {
          // The answer is the same for both tabs, as it depends on the unlocked licences alone.
          return services.gameManager.HasAnyMovieLicensesUnlocked();
      })) {}

void PanelDevelopNewGame::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    menuController.Initialize(
        {&conceptPage, &subPanelTopics, &subPanelMovies, &subPanelGenres, &subPanelPlatforms, &subPanelEngine}, *this);
    pagesController.Initialize({&conceptPage, &subPanelGameGraphics}, *this);

    wireConceptPage();
    watchNameField();
    panelHeader->buttonBack.SetCallback([this] { goBack(); });
    subPanelGameGraphics.buttonConfirm.SetCallback([this] { OnButtonStartDevelopment(); });
    listen(tabsBar.OnTabSelected, [this](int tab) { OnTabsSelectedHandler(tab); });
    listen(subPanelGameGraphics.OnSelectionChanged, [this] { UpdateUI(); });
    // The choice of tab is remembered from one opening of the panel to the next, but must not
    // carry over to another company.
    listen(services.gameManager.OnCompanyInitialized, [this] { wasMovieLicenceSelected = false; });
}

void PanelDevelopNewGame::wireConceptPage() {
    const auto wire = [this](const auto& buttons, void (PanelDevelopNewGame::*handler)(int)) {
        // The index is captured by value, since the callbacks run long after the loop. It reaches
        // the handler as a slot, a game size or an audience, so the order of the buttons matters.
        for (int index = 0; index < std::ssize(buttons); ++index)
            buttons[index]->SetCallback([this, handler, index] { (this->*handler)(index); });
    };
    wire(conceptPage.buttonsPickGenre, &PanelDevelopNewGame::OnButtonChangeToGenreSelection);
    wire(conceptPage.buttonsPickPlatform, &PanelDevelopNewGame::OnButtonChangeToPlatformSelection);
    wire(conceptPage.buttonsGameSize, &PanelDevelopNewGame::OnButtonGameSize);
    wire(conceptPage.togglesTargetAudience, &PanelDevelopNewGame::OnButtonTargetAudience);
    conceptPage.buttonTopic.SetCallback([this] { OnButtonPickTopicFromGameConcept(); });
    conceptPage.buttonPickEngine.SetCallback([this] { openPage(conceptPage.buttonPickEngine, subPanelEngine); });
    conceptPage.buttonMMO.SetCallback([this] { OnButtonToggleMMO(); });
    conceptPage.buttonNext.SetCallback([this] { OnButtonNext(); });
}

void PanelDevelopNewGame::watchNameField() {
    listen(conceptPage.inputName.object().getOrAdd<ObserveInputFocus>().onFocusTimer, [this](double seconds) {
        // Exactly 60 seconds is not enough. The second test keeps later reports of the timer from
        // activating the achievement again.
        if (seconds <= WRITERS_BLOCK_SECONDS || services.achievements.hasAchieved(AchievementIds::writersBlock))
            return;
        services.achievements.activate(AchievementIds::writersBlock);
        services.gameManager.checkAchievements();
    });
}

void PanelDevelopNewGame::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    const auto params = paramsAs<GameDefinitionEnterParams>(onEnterParams);
    // Returns before a game is fetched, which is why OnBackRequested checks for one.
    if (!params) {
        logger.ErrorDefault("enterParams == null. Fatal exception. Returning");
        return;
    }
    notification = params->notification;
    game = services.gameManager.CurrentGame();
    // The selected features live in the game controller and the allowed platforms in the
    // sub-panel, so what was left by an earlier definition has to be cleared.
    services.gameController.selectedGameFeatures.clear();
    subPanelPlatforms.allowedPlatforms.clear();
    if (game->targetAudience.empty())
        game->targetAudience = AUDIENCE_NAMES[static_cast<std::size_t>(TargetAudience::everyone)];

    conceptPage.UpdateUnlockedElements(services.company());
    pagesController.ChangeToStart();
    menuController.ChangeToStart();
    // Subscribed after both controllers have gone to their start, so the handler does not run on a
    // half-prepared panel. The restrictions and the first display are therefore called directly
    // below.
    pageChanges = menuController.OnSubPanelChanged.subscribe([this] { MenuControllerOnSubPanelChanged(); });

    // Kept for closeGameDefinition, which compares it with the final title to tell whether the
    // player chose a name.
    originalName = game->title;
    conceptPage.inputName.SetText(originalName);
    ProcessGameRestrictions();
    showCurrentPage();
}

void PanelDevelopNewGame::OnBackRequested() {
    if (!game)
        return;
    // Back closes the panel only from the concept page, where both controllers are at their start.
    // From elsewhere it returns towards that page.
    if (menuController.GetIsInStartPanel() && pagesController.GetIsInStartPanel())
        OnButtonClose();
    else
        goBack();
}

void PanelDevelopNewGame::OnLeave() {
    AbstractBWKPanel::OnLeave();
    // The subscription goes first, so that the page changes below cannot reach a handler that
    // reads the game.
    pageChanges = {};
    // A list that is still filling would ask for a game that is gone.
    SelectionList::StopAllCoroutines();
    menuController.ChangeSubPanelInternal(nullptr, 0);
    pagesController.ChangeSubPanelInternal(nullptr, 0);
    game = nullptr;
    notification = nullptr;
}

void PanelDevelopNewGame::OnButtonClose() {
    AbstractBWKPanel::OnButtonClose();
    SelectionList::StopAllCoroutines();
    services.ui.removeDueNotification(notification);
    // The game is let go before the manager hears of it, so a second close does not report the
    // cancellation again.
    if (std::exchange(game, nullptr))
        services.gameManager.gameDefinitionCancelled();
    ChangeStateNoFade(GameStates::Main);
}

void PanelDevelopNewGame::MenuControllerOnSubPanelChanged() {
    // The topic may have changed on the page just left, so the restrictions are worked out anew
    // before the concept page is shown.
    if (menuController.GetIsInStartPanel())
        ProcessGameRestrictions();
    showCurrentPage();
}

void PanelDevelopNewGame::showCurrentPage() {
    const AbstractSubPanel* page = menuController.CurrentSubPanel();
    const bool isOnConcept = menuController.GetIsInStartPanel() && pagesController.GetIsInStartPanel();
    const bool isTabbed = page == &subPanelTopics || page == &subPanelMovies;
    // The graphics page counts as scrolling too. There menuController is still at its start, but
    // pagesController is not, so isOnConcept is false.
    const bool scrolls = !isOnConcept && page != &subPanelGenres;

    services.gameController.SetFrameRate(scrolls ? FrameRate::High : FrameRate::Default);
    panelHeader->SetIsButtonBackEnabled(!isOnConcept);
    goCostValues.setActive(menuController.GetIsInStartPanel());
    // A contract hides the tabs, which keeps its topic page from leading to the licences.
    tabsBar.SetVisibility(isTabbed && !services.gameManager.currentContract,
                          page == &subPanelMovies ? LICENCE_TAB : TOPIC_TAB);
    UpdateUI();
}

void PanelDevelopNewGame::ProcessGameRestrictions() {
    // These two keep the locks that they came with.
    if (!services.gameManager.currentContract && !isExpansionPack())
        subPanelPlatforms.allowedPlatforms = ConceptRules::applyTopicRestrictions(*game, services);
}

void PanelDevelopNewGame::UpdateUI() {
    conceptPage.show(*game);
    UpdateGameDefinitionCost();
    SetGameConceptHeader();
}

// Refreshes the label and also returns the cost, which closeGameDefinition stores in the game.
double PanelDevelopNewGame::UpdateGameDefinitionCost() {
    const double cost = ConceptRules::costOf(*game, services.gameController._getGameFeatureCosts(), services);
    textCost.setText(
        BWKExtensions::format(BWKExtensions::LocalizeTerm("cost_formated", "ui"), UI::getShortNumberString(cost)));
    // A free game is not marked, even with a company in debt: at cost 0 and cash -500 the second
    // test alone would be true. A cost equal to the cash is still affordable.
    goCostValues.set("tooExpensive", cost > 0 && cost > services.company().cash());
    return cost;
}

void PanelDevelopNewGame::SetGameConceptHeader() {
    if (!menuController.GetIsInStartPanel() || game->sequelTo.empty())
        return;
    const GamePtr predecessor = services.company().getGameById(game->sequelTo);
    // The link is dropped when the earlier game cannot be found. From then on isExpansionPack is
    // false as well, and this method returns early.
    if (!predecessor)
        game->sequelTo.clear();
    else if (isExpansionPack())
        panelHeader->SetTextNoLoca(BWKExtensions::format(localize("{0} Expansion Pack"), predecessor->title));
    else
        panelHeader->SetTextNoLoca(BWKExtensions::format(localize("Sequel to {0}"), predecessor->title));
}

// A game without locked settings yields a default set, so callers can read a lock without checking
// first.
LockedSettingsType PanelDevelopNewGame::locks() const {
    return game->flags.lockedSettings.value_or(LockedSettingsType{});
}

bool PanelDevelopNewGame::isExpansionPack() const {
    return services.gameManager.flags.createPack && !game->sequelTo.empty();
}

// For genres and platforms, entryId is the slot that the choice will fill. The page is captured by
// reference, so it must be one of the panel's own members.
void PanelDevelopNewGame::openPage(BWKButtonContainer& pressed, AbstractSubPanel& page, int entryId) {
    pressed.LockInvokeUnlock([this, &page, entryId] { menuController.ChangeToSubPanel(page, entryId); });
}

void PanelDevelopNewGame::OnButtonPickTopicFromGameConcept() {
    if (refuses(conceptPage.buttonTopic, locks().topic))
        return;
    // A contract leads to the topics even if the licence tab was the last one used.
    if (wasMovieLicenceSelected && !services.gameManager.currentContract)
        openPage(conceptPage.buttonTopic, subPanelMovies);
    else
        openPage(conceptPage.buttonTopic, subPanelTopics);
}

void PanelDevelopNewGame::OnTabsSelectedHandler(int tab) {
    // Setting the flag first lets the tabs share the path of the topic button, including its
    // refusal when the topic is locked.
    wasMovieLicenceSelected = tab == LICENCE_TAB;
    if (wasMovieLicenceSelected)
        services.movieLicenseService.RequestCatalogueTutorial();
    OnButtonPickTopicFromGameConcept();
}

void PanelDevelopNewGame::OnButtonChangeToGenreSelection(int slot) {
    BWKButtonContainer& button = *conceptPage.buttonsPickGenre[slot];
    // The second genre needs a first one, so the press draws attention to the first button instead
    // of opening the list.
    if (slot == 1 && !game->genre)
        conceptPage.buttonsPickGenre[0]->Pulsate();
    else if (!refuses(button, slot == 0 ? locks().genre : locks().secondGenre))
        openPage(button, subPanelGenres, slot);
}

void PanelDevelopNewGame::OnButtonChangeToPlatformSelection(int slot) {
    BWKButtonContainer& button = *conceptPage.buttonsPickPlatform[slot];
    if (refuses(button, locks().platform))
        return;
    const int filled = game->platformCount();
    // Slots count from 0, so with two platforms on the market slot 2 has no third one to offer. An
    // entirely empty selection is exempt from this test.
    const bool isMarketTooSmall =
        !game->platforms.empty() && std::ssize(services.platforms.getPlatformsOnMarket(services.company())) <= slot;
    if (filled < slot || isMarketTooSmall)
        conceptPage.buttonsPickPlatform[std::min(filled, ConceptRules::PLATFORM_SLOTS - 1)]->Pulsate();
    else
        openPage(button, subPanelPlatforms, slot);
}

void PanelDevelopNewGame::OnButtonNext() {
    // The callback also handles a press on a disabled button, and answers it by pointing out what
    // is missing.
    if (!conceptPage.buttonNext.IsInteractable()) {
        conceptPage.IndicateMissingAssignments(*game);
        return;
    }
    pagesController.ChangeToNextPage();
    showCurrentPage();
}

void PanelDevelopNewGame::goBack() {
    if (!menuController.GetIsInStartPanel()) {
        // The subscription from OnEnter refreshes the display after this change. pagesController
        // has no such listener here, so its branch calls showCurrentPage itself.
        menuController.ChangeToStart();
        return;
    }
    pagesController.ChangeToStart();
    showCurrentPage();
}

void PanelDevelopNewGame::OnButtonGameSize(int index) {
    if (refuses(*conceptPage.buttonsGameSize[index], locks().gameSize[static_cast<GameSize>(index)]))
        return;
    game->gameSize = jsonEnumNames(GameSize{})[index];
    // The price is worked out from the game, so it has to follow the new size.
    game->unitPrice = Sales::getUnitPrice(*game);
    UpdateUI();
}

void PanelDevelopNewGame::OnButtonTargetAudience(int index) {
    if (refuses(*conceptPage.togglesTargetAudience[index], locks().targetAudience))
        return;
    game->targetAudience = AUDIENCE_NAMES[index];
    UpdateUI();
}

void PanelDevelopNewGame::OnButtonToggleMMO() {
    if (refuses(conceptPage.buttonMMO, locks().mmo))
        return;
    game->flags.mmo = !game->flags.mmo;
    UpdateUI();
}

void PanelDevelopNewGame::OnButtonStartDevelopment() {
    BWKButtonContainer& button = subPanelGameGraphics.buttonConfirm;
    // Without a selected feature the button shakes and development does not start.
    if (!refuses(button, services.gameController.selectedGameFeatures.empty() || !button.IsInteractable()))
        button.LockInvokeUnlock([this] { startDevelopment(); });
}

void PanelDevelopNewGame::startDevelopment() {
    SelectionList::StopAllCoroutines();
    // Reads and completes the game, so it must come before the exchange below lets go of it.
    closeGameDefinition();
    const bool isLicensed = !std::exchange(game, nullptr)->LicenseId.empty();
    // This comes before the change of state because OnLeave clears the notification.
    services.ui.removeDueNotification(notification);
    services.gameStatusBar.updateGameName();
    services.gameStatusBar.updateProgress(std::nullopt, false, std::nullopt);

    ChangeStateNoFade(GameStates::Main);
    // For a licensed game, this opens the focus screen instead.
    services.gameManager.notifyIdleState();
    services.gameController.InvokeDelayedByFrames([&autoSave = services.autoSave] { autoSave.RequestAutoSave(false); },
                                                  isLicensed ? FRAMES_UNTIL_LICENSED_AUTOSAVE : FRAMES_UNTIL_AUTOSAVE);
}

void PanelDevelopNewGame::closeGameDefinition() {
    game->title = conceptPage.inputName.Text();
    // The cost is taken while the platform list still has its empty slots and before
    // chooseFeatures and the flags below change the game.
    game->costs = UpdateGameDefinitionCost();
    ConceptRules::chooseFeatures(*game, services.gameController.selectedGameFeatures);
    game->flags.hasCustomName = game->title != originalName;
    // isExpansionPack reads the manager's current flag, and the answer is stored here so that the
    // game carries it from now on.
    game->flags.isExtensionPack = isExpansionPack();
    ConceptRules::noteNovelties(*game, services.company());
    // Empty slots hold null during the definition so that positions match the buttons. They are
    // removed last: A, null, B becomes A, B.
    std::erase(game->platforms, nullptr);
}

} // namespace bwk
