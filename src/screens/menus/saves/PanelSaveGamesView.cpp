#include "screens/menus/saves/PanelSaveGamesView.h"

#include "engine/canvas/widgets/ScrollView.h"
#include "engine/core/Engine.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Translatable.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/menus/OfficeBackdrop.h"
#include "screens/menus/saves/SaveFailures.h"
#include "screens/menus/saves/UnsavedProgress.h"
#include "screens/menus/saves/WidgetEmptySaveSlot.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "shell/services/InputTools.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::PanelSaveGamesView"};

} // namespace

void PanelSaveGamesView::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    panelHeader->buttonBack.SetCallback([this] { goBack(); });
    // Another player has signed in, and these are not their games.
    listen(services.sdkMediator.RequestGameReloadEvent, [this] { OnButtonClose(); });
}

void PanelSaveGamesView::OnEnter(const std::any&) {
    // It belongs to every screen, and each of them shows its panels as it is entered.
    SetPanelActive(isOpen);
}

void PanelSaveGamesView::SetVisible(bool visible) {
    if (std::exchange(isOpen, visible) != visible) {
        auto& statsBar = services.gameController.panelInRole<ICompanyHud>();
        if (visible)
            statsPanelOffset = statsBar.IsOffsetForCloseButton();
        statsBar.SetIsOffsetForCloseButton(visible || statsPanelOffset);
    }
    AbstractBWKPanel::SetVisible(visible);
    OfficeBackdrop::setBlurred(services, visible);
    if (visible)
        services.sdkMediator.HideVelmoraUi();
}

void PanelSaveGamesView::open(ViewState state, const std::string& title) {
    viewState = state;
    layoutContent.destroyChildren();
    panelHeader->SetText(title);
    panelHeader->SetIsButtonBackEnabled(state != ViewState::Mismatch);
    child("saveHint").setActive(state == ViewState::Save);
    child("slotList").setActive(state != ViewState::Mismatch);
    child("mismatch").setActive(state == ViewState::Mismatch);
    object().set("comparing", state == ViewState::Mismatch);
    saveSettings.Close();
    shareMenu.Close();
    SetVisible(true);
    attach<ScrollView>("list").scrollToStart();
}

WidgetSaveSlot& PanelSaveGamesView::CreateElement(const SaveGameData& save) {
    auto& row = layoutContent.spawn<WidgetSaveSlot>(WidgetSaveSlot::LAYOUT);
    row.object().setName("slot_" + save.slot);
    row.Initialize(save);
    return row;
}

void PanelSaveGamesView::OnUpdate() {
    if (isOpen && InputTools::IsBackDown() && services.gameController.GetIsBackButtonAllowedForSaveView())
        goBack();
}

void PanelSaveGamesView::goBack() {
    if (IsSettingsEnabled()) {
        saveSettings.Close();
        shareMenu.Close();
    } else if (viewState == ViewState::Load) {
        CloseLoadView();
    } else if (viewState == ViewState::Save) {
        // The form of the company that it was opened for is still there.
        OnButtonClose();
    }
}

void PanelSaveGamesView::OnButtonClose() {
    SetVisible(false);
    layoutContent.destroyChildren();
}

void PanelSaveGamesView::CloseLoadView() {
    OnButtonClose();
    OnButtonMainMenu();
}

void PanelSaveGamesView::CloseAndContinueGame() {
    ChangeStateNoFade(GameStates::Main);
    services.sound.playBackgroundMusic();
    OnButtonClose();
}

void PanelSaveGamesView::showSaveView(const std::vector<SaveGameData>& saves, Callback callback) {
    viewState = ViewState::Save;
    if (const std::optional<std::string> freeSlot = GameManager::FindEmptySlot(saves))
        return saveNewCompany(*freeSlot, callback);

    open(ViewState::Save, "Choose Save Slot");
    for (const SaveGameData& save : saves) {
        if (save.slot != DataStore::SAVE_SLOT_AUTO)
            CreateElement(save).button.SetCallback([this, save, callback] { askToOverwrite(save, callback); });
    }
}

void PanelSaveGamesView::askToOverwrite(const SaveGameData& save, const Callback& callback) {
    confirm(save.companyName + " - " + WidgetSaveSlot::timeSinceSaving(save),
            BWKExtensions::localize("Do you really want to overwrite this game?"),
            [this, slot = save.slot, callback] { saveNewCompany(slot, callback); });
}

void PanelSaveGamesView::saveNewCompany(const std::string& slot, const Callback& callback) {
    const auto dismiss = [this, callback] { OnShowSaveViewDismissed(callback); };
    const auto explainAndDismiss = [this, dismiss](const std::string& reason) {
        SaveFailures::explainFailedSave(services, reason, dismiss);
    };
    // A company that goes bankrupt in the garage starts again from this.
    const auto saveSnapshot = [=, this] {
        services.gameManager.Save(DataStore::snapshotId(slot, OfficeLevel::GARAGE), dismiss, explainAndDismiss);
    };
    services.gameManager.completeFounding(slot);
    setLoadingVisible(true);
    services.gameManager.Save(slot, saveSnapshot, explainAndDismiss, /*commit=*/false, /*saveKnowledge=*/false);
}

void PanelSaveGamesView::OnShowSaveViewDismissed(const Callback& callback) {
    OnButtonClose();
    InvokeSafeNoWarning(callback);
    setLoadingVisible(false);
}

void PanelSaveGamesView::showLoadView(const std::vector<SaveGameData>& saves) {
    open(ViewState::Load, "Load Game");
    if (std::ranges::none_of(saves, WidgetSaveSlot::isAutosave))
        layoutContent.instantiate(childTemplate("autosavePlaceholder"));
    for (const SaveGameData& save : saves)
        addLoadRow(save);
    if (shareGameController.IsShareFeatureEnabled)
        addFreeSlotRow(saves);
}

void PanelSaveGamesView::addLoadRow(const SaveGameData& save) {
    WidgetSaveSlot& row = CreateElement(save);
    const auto load = [this, save] {
        services.gameManager.ReloadGameUsingSlotData(save, [this] { CloseAndContinueGame(); }, loadFailureHandler());
    };
    row.button.SetCallback([this, slot = save.slot, load] {
        if (acceptsLoadClick())
            UnsavedProgress::askBeforeLeaving(services, slot, load);
    });
    row.buttonSettings.SetEnabled(true);
    row.buttonSettings.SetCallback([this, save] { shareGameController.ShowSettings(save, false); });
}

void PanelSaveGamesView::addFreeSlotRow(const std::vector<SaveGameData>& saves) {
    const std::optional<std::string> freeSlot = GameManager::FindEmptySlot(saves);
    if (!freeSlot)
        return;
    logger.InfoDefault("empty slot: " + *freeSlot);
    SaveGameData header;
    header.slot = *freeSlot;
    auto& row = layoutContent.spawn<WidgetEmptySaveSlot>(childTemplate("emptySlot"));
    row.buttonSettings.SetCallback([this, header] { shareGameController.ShowSettings(header, true); });
}

void PanelSaveGamesView::LoadSlot(const std::string& slot) {
    if (acceptsLoadClick())
        services.gameManager.ReloadGameUsingSlotId(slot, [this] { CloseAndContinueGame(); }, loadFailureHandler());
}

void PanelSaveGamesView::LoadFromJson(const std::string& json) {
    services.gameManager.loadActionData(
        json, [this] { CloseAndContinueGame(); },
        [](const std::string&) { logger.ErrorDefault("Failed to load savegame!"); });
}

std::vector<WidgetSaveSlot*> PanelSaveGamesView::debugLoadSlots() const {
    if (viewState != ViewState::Load)
        return {};
    return layoutContent.componentsInChildren<WidgetSaveSlot>();
}

bool PanelSaveGamesView::acceptsLoadClick() {
    const double now = Engine::current().realTime();
    if (timeRealLastLoadClick && now < *timeRealLastLoadClick + minTimeBetweenManualLoads) {
        logger.InfoDefault("Time between manual load clicks is too small. Not loading last clicked slot.");
        return false;
    }
    timeRealLastLoadClick = now;
    return true;
}

std::function<void(const std::string&)> PanelSaveGamesView::loadFailureHandler() {
    return [this](const std::string& reason) {
        OnButtonClose();
        SaveFailures::explainFailedLoad(services, reason, [this] { ChangeStateNoFade(GameStates::MainMenu); });
    };
}

void PanelSaveGamesView::ShowSaveGameMismatch(const SaveGameData& cloud, const SaveGameData& local,
                                              std::function<void(MismatchResolution)> onAnswer) {
    // An answer that leads to a load puts the loading overlay up by itself.
    const auto offer = [&](WidgetSaveSlot& row, const SaveGameData& copy, MismatchResolution answer) {
        row.Initialize(copy);
        row.button.SetCallback([this, onAnswer, answer] {
            OnButtonClose();
            InvokeSafeNoWarning(onAnswer, answer);
        });
    };
    setLoadingVisible(false);
    open(ViewState::Mismatch, translatable("Cloud"));
    offer(widgetSlotMismatchCloud, cloud, MismatchResolution::UseCloud);
    offer(widgetSlotMismatchLocal, local, MismatchResolution::UseLocal);
}

void PanelSaveGamesView::showShareMenu(const ShareMenu& menu) {
    shareMenu.UpdateUI(menu);
    shareMenu.Open();
}

void PanelSaveGamesView::confirm(const std::string& title, const std::string& text, Callback onYes) {
    services.ui.prompt().ShowWarning(title, text, std::move(onYes));
}

void PanelSaveGamesView::setLoadingVisible(bool visible) {
    if (visible)
        services.ui.fadeInTransitionOverlay();
    else
        services.ui.fadeOutTransitionOverlay();
}

} // namespace bwk
