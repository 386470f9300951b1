/*
 * Connects the settings page to the services that hold the values. Each switch is a pair of
 * functions, one to read and one to store, and after a change showSettings reads everything again,
 * so the page keeps no copy that could go stale. Leaving the page commits the data store.
 */
#include "screens/menus/mainmenu/SubPanelSettings.h"

#include "config/SettingsGameplay.h"
#include "foundation/BWKExtensions.h"
#include "foundation/localization/LocalizationService.h"
#include "foundation/online/ReplayKitBridge.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

using BWKExtensions::localize;

void SubPanelSettings::OnInit() {
    addSwitch(
        "toggleGameplayHints", [this] { return services.gameManager.areHintsEnabled(); },
        [this](bool on) { services.gameManager.setHintsEnabled(on); });
    addSwitch(
        "toggleAudioSoundEffects", [this] { return services.sound.getFxAllowed(); },
        [this](bool on) { services.sound.allowFx(on); });
    addSwitch(
        "toggleAudioMusic", [this] { return services.sound.getMusicAllowed(); },
        [this](bool on) { services.sound.allowMusic(on); });
    // Reads as off where recording is unavailable, whatever the stored flag says; the row is
    // hidden there as well.
    addSwitch(
        "toggleGameplayRecordingControls",
        [this] { return screenRecorder.IsReplayKitAvailable() && screenRecorder.isReplayKitNativeUIVisible; },
        [this](bool on) { screenRecorder.isReplayKitNativeUIVisible = on; });
    child("toggleGameplayRecordingControls").setActive(screenRecorder.IsReplayKitAvailable());
    followScreenRecorder();

    // Grouped because exactly one tutorial mode applies at a time.
    BWKToggleContainer::Group(tutorialToggles);
    // A toggle's position is the mode number that gets stored. The same position picks its name in
    // tutorialModes and is what tutorialModeIndex returns, so all three must keep the same order.
    for (std::size_t mode = 0; mode < tutorialToggles.size(); ++mode) {
        tutorialToggles[mode]->SetCallback([this, mode] {
            services.settingsGameplay.setTutorialMode(static_cast<int>(mode));
            showSettings();
        });
    }
    buttonPrivacy.SetCallback([this] { OnButtonPrivacy(); });
}

// Binds a toggle to a value kept elsewhere. A press stores the opposite of what isOn reports at
// that moment.
void SubPanelSettings::addSwitch(const char* name, std::function<bool()> isOn, std::function<void(bool)> store) {
    auto& toggle = attach<BWKToggleContainer>(name);
    // isOn is copied here and moved only below. Moving it here instead would leave the switch
    // without a way to read its value.
    toggle.SetCallback([this, isOn, store = std::move(store)] {
        store(!isOn());
        showSettings();
    });
    switches.push_back({toggle, std::move(isOn)});
}

void SubPanelSettings::OnInitializeLocalization() {
    for (std::size_t mode = 0; mode < tutorialToggles.size(); ++mode)
        tutorialToggles[mode]->SetText(localize(SettingsGameplay::tutorialModes.at(mode)));
}

void SubPanelSettings::OnEnter() {
    const std::optional<LanguageType>& language = services.localization.CurrentLocalization();
    const std::string languageName = language ? language->NameLocalized() : "";
    // Falls back to English both when no language is set and when its name is empty.
    buttonLanguage.SetText(languageName.empty() ? "English" : languageName);
    showSettings();
}

void SubPanelSettings::OnLeave() {
    services.dataStore.commit();
}

// Redraws all controls, not just the changed one, so it may be called after any change.
void SubPanelSettings::showSettings() {
    for (const Switch& setting : switches) {
        const bool isOn = setting.isOn();
        setting.toggle.SetSelected(isOn);
        setting.toggle.SetText(localize(isOn ? "On" : "Off"));
    }
    tutorialToggles.at(tutorialModeIndex())->SetIsSelected(true);
    // Opting out can't be undone on this page: once done, the button is greyed out and only
    // shakes.
    buttonPrivacy.SetIsInteractable(!services.sdkMediator.HasOptedOutOfTelemetry());
}

// Off is tested first and so wins over the other modes. The result is 2 for off, 1 for always and
// 0 for anything else.
std::size_t SubPanelSettings::tutorialModeIndex() const {
    if (services.settingsGameplay.isTutorialOff())
        return 2;
    return services.settingsGameplay.alwaysShowTutorials() ? 1 : 0;
}

void SubPanelSettings::OnButtonPrivacy() {
    if (!buttonPrivacy.IsInteractable())
        return buttonPrivacy.Shake();
    // Runs only if the player agrees; the other callback does nothing. The redraw then greys out
    // the button.
    const auto optOut = [this] {
        services.sdkMediator.OptOutOfTelemetry();
        showSettings();
    };
    services.ui.prompt().ShowNotification(
        localize("Analytics Opt-Out"),
        localize(
            "Analytics and performance reports help us to improve the game. Are you sure that you want to opt out?"),
        "", optOut, [] {});
}

// Mutes the game while the recording's preview is open. Restoring the sound counts on
// getMasterVolume still reporting the player's own level after the mute.
void SubPanelSettings::followScreenRecorder() {
    screenRecorder.useNativeOverlay = true;
    listen(screenRecorder.PreShowPreview, [this] { services.sound.setMasterVolume(0, true); });
    listen(screenRecorder.PreviewCompleted,
           [this] { services.sound.setMasterVolume(services.sound.getMasterVolume(), true); });
}

} // namespace bwk
