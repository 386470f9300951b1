#pragma once

#include "catalogue/topics/TopicSliderValue.h"
#include "events/EventsFwd.h"
#include "events/NotificationKinds.h"
#include "framework/panels/PanelRole.h"
#include "simulation/ports/IGameUI.h"

namespace bwk {

// What the shell and the interface ask of the panels that are always there. Each panel named here derives from its
// role.

/// A message with a single "OK". Its texts are already translated.
struct SimpleMessage {
    std::string title{};
    std::string text{};
    std::string imageName{};
    bool isRTL = false;
    NotificationIconType icon = NotificationIconType::Info;
    std::function<void()> onOk{};
    std::vector<TopicGenreSliderValue> genrePreferences{};
    std::vector<TopicSliderValue> focusValues{};
};

/// `PanelNotifications`.
class INotificationDialog : public PanelRole {
public:
    using ClickHandler = std::function<void(NotificationPtr, std::function<void()> callback, int selectedOption)>;

    /// Whether its box is open.
    virtual bool IsNotificationVisible() const = 0;
    /// Either handler may be empty.
    virtual void ShowGenericNotification(NotificationPtr notification, ClickHandler onClick,
                                         std::function<void()> callback) = 0;
    /// For a page that comes past the queues. The handler may be empty.
    virtual void ShowReply(NotificationPtr notification, IGameUI::AnswerHandler onAnswer) = 0;
    virtual void ShowNotification(SimpleMessage message) = 0;
    virtual void Redraw(NotificationPtr notification, const std::string& gameTitle) = 0;
};

/// `PanelPromptYesNo`.
class IPrompt : public PanelRole {
public:
    /// Whether its box is open.
    virtual bool IsNotificationVisible() const = 0;
};

/// `PanelSideNotifications`.
class ISideNotifications : public PanelRole {
public:
    /// Whether a card is on its way into the dialog.
    virtual bool IsNotificationPending() const = 0;
    /// Whether any of its cards will open by itself.
    virtual bool isCardAboutToOpen() const = 0;
    virtual void Spawn(NotificationPtr notification) = 0;
    virtual void Clear() = 0;
    virtual void Store(SaveDataSideNotification& data) = 0;
    virtual void Load(const SaveDataSideNotification& data) = 0;
};

/// `PanelTutorial`.
class ITutorialOverlay : public PanelRole {
public:
    virtual void ShowMessageDelayed(NotificationList pages) = 0;
    virtual void ShowMessage(const NotificationList& pages) = 0;
    virtual NotificationList unreadPages() const = 0;
    /// Whether a page is open, or was until so recently that a tap or a key may still be meant for it.
    virtual bool isInTheWay() const = 0;
};

/// `PanelAchievements`.
class IAchievementPopup : public PanelRole {
public:
    virtual void ShowAchievements(const std::vector<const AchievementType*>& achievements) = 0;
};

/// `PanelSaveGamesView`.
class ISaveGamesView : public PanelRole {
public:
    virtual void showSaveView(const std::vector<SaveGameData>& saves, std::function<void()> callback) = 0;
    virtual void showLoadView(const std::vector<SaveGameData>& saves) = 0;
    virtual void ShowSaveGameMismatch(const SaveGameData& cloud, const SaveGameData& local,
                                      std::function<void(MismatchResolution)> onAnswer) = 0;
};

/// `PanelLoading`, which is only shown and hidden.
class ILoadingOverlay : public PanelRole {};

/// `PanelMain`.
class IContextMenu : public PanelRole {
public:
    virtual bool isMenuOpen() const = 0;
};

/// `PanelMain`.
class ISavingIndicator : public PanelRole {
public:
    virtual void ShowSaving() = 0;
};

/// `PanelStats`.
class ICompanyHud : public PanelRole {
public:
    virtual void SetIsOffsetForCloseButton(bool isOffset) = 0;
    virtual bool IsOffsetForCloseButton() const = 0;
    virtual void updateStatusBar(Company& company) = 0;
    virtual void resetStatusBar() = 0;
    virtual void ShakeCashWidget() = 0;
};

/// `PanelGameStats`.
class IProjectHud : public PanelRole {
public:
    virtual void ShakeResearchWidget() = 0;
};

/// The container of the sales cards.
class ISalesCards {
public:
    virtual ~ISalesCards() = default;
    /// For a product in its first week.
    virtual void addInitialSalesCard(const SalesCard& card) = 0;
    /// For one that has been selling for longer.
    virtual void addLoadedSalesCard(const SalesCard& card) = 0;
    virtual void updateSalesCard(const SalesCard& card) = 0;
    virtual void removeSalesCard(const std::string& id, bool animate) = 0;
    virtual void clearSalesCards() = 0;
};

/// The container of the cards that show the repairs which own consoles need.
class IMaintenanceCards {
public:
    virtual ~IMaintenanceCards() = default;
    virtual void updateMaintenanceCard(const PlatformType& console) = 0;
    virtual void updateRepairPoints(const PlatformType& console) = 0;
    virtual void removeMaintenanceCard(const PlatformType& console) = 0;
    virtual void clearMaintenanceCards() = 0;
};

/// `PanelGameEvents`.
class IEventsHud : public PanelRole {
public:
    virtual void updateStatusBar(Company& company) = 0;
    virtual void resetGameEvents() = 0;
    virtual void PulsateHype(double additionalHypePoints) = 0;
    virtual ISalesCards& salesCards() = 0;
    virtual IMaintenanceCards& maintenanceCards() = 0;
    // The console for developers.
    virtual void LogDebug(const std::string& message) = 0;
    virtual void SetIsDebugConsoleEnabled(bool enabled) = 0;
};

} // namespace bwk
