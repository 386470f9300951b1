#pragma once

#include "persistence/sharing/ShareGameController.h"
#include "screens/menus/saves/WidgetPopupSaveSettings.h"
#include "screens/menus/saves/WidgetPopupShareMenu.h"
#include "screens/menus/saves/WidgetSaveSlot.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The save slots, which can open over any screen: to find a new company a slot, to load a game, or to choose between
/// two copies of one that disagree.
class PanelSaveGamesView : public AbstractBWKPanel, public ISaveGamesView, private IShareView {
public:
    using Callback = std::function<void()>;
    enum class ViewState { Save, Load, Mismatch };

    /// In seconds of real time.
    static constexpr double minTimeBetweenManualLoads = 0.1;

    // The three views.
    /// With a free slot the company is saved there at once, and nothing is shown. Otherwise the player gives one up.
    void showSaveView(const std::vector<SaveGameData>& saves, Callback callback) override;
    void showLoadView(const std::vector<SaveGameData>& saves) override;
    void ShowSaveGameMismatch(const SaveGameData& cloud, const SaveGameData& local,
                              std::function<void(MismatchResolution)> onAnswer) override;
    void SetVisible(bool visible) override;

    // Loading.
    void LoadSlot(const std::string& slot) override;
    void LoadFromJson(const std::string& json);
    void CloseAndContinueGame();
    /// The rows of the load view.
    std::vector<WidgetSaveSlot*> debugLoadSlots() const;

    /// Whether the popup of a slot, or the share popup, is open.
    bool IsSettingsEnabled() const { return saveSettings.IsEnabled() || shareMenu.IsEnabled(); }

    ShareGameController shareGameController{services, *this};

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override {}
    void OnUpdate() override;
    void OnButtonClose() override;
    void goBack();

    void open(ViewState state, const std::string& title);
    WidgetSaveSlot& CreateElement(const SaveGameData& save);
    void CloseLoadView();

    // Saving a new company.
    void askToOverwrite(const SaveGameData& save, const Callback& callback);
    void saveNewCompany(const std::string& slot, const Callback& callback);
    void OnShowSaveViewDismissed(const Callback& callback);

    // Loading.
    void addLoadRow(const SaveGameData& save);
    void addFreeSlotRow(const std::vector<SaveGameData>& saves);
    bool acceptsLoadClick();
    std::function<void(const std::string& reason)> loadFailureHandler();

    // As the share controller sees it.
    void showSlotActions(const SlotActions& actions) override { saveSettings.show(actions); }
    void hideSlotActions() override { saveSettings.Close(); }
    void showShareMenu(const ShareMenu& menu) override;
    void updateShareMenu(const ShareMenu& menu) override { shareMenu.UpdateUI(menu); }
    void confirm(const std::string& title, const std::string& text, Callback onYes) override;
    void setLoadingVisible(bool visible) override;

    SceneObject& layoutContent = child("rows");
    WidgetSaveSlot& widgetSlotMismatchCloud = attach<WidgetSaveSlot>("slotCloud");
    WidgetSaveSlot& widgetSlotMismatchLocal = attach<WidgetSaveSlot>("slotLocal");
    WidgetPopupSaveSettings& saveSettings = attach<WidgetPopupSaveSettings>("popupSaveSettings", shareGameController);
    WidgetPopupShareMenu& shareMenu = attach<WidgetPopupShareMenu>("popupShareMenu", shareGameController);

    ViewState viewState = ViewState::Load;
    bool isOpen = false;
    /// How the company's figures stood before it opened.
    bool statsPanelOffset = false;
    std::optional<double> timeRealLastLoadClick;
};

} // namespace bwk
