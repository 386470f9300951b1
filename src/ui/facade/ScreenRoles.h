#pragma once

#include "catalogue/topics/TopicSliderValue.h"
#include "events/EventsFwd.h"
#include "events/NotificationKinds.h"
#include "shell/PanelRoles.h"
#include "simulation/ports/IGameUI.h"

namespace bwk {

// What `UI` asks of the panels built on top of it. A panel takes on a role by deriving from it, and `UI::panelInRole`
// finds it. Those that extend a role of app/PanelRoles.h stand for both.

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
class INotificationDialog : public IMessageBox {
public:
    using ClickHandler = std::function<void(NotificationPtr, std::function<void()> callback, int selectedOption)>;

    /// Either handler may be empty.
    virtual void ShowGenericNotification(NotificationPtr notification, ClickHandler onClick,
                                         std::function<void()> callback) = 0;
    /// For a page that comes past the queues. The handler may be empty.
    virtual void ShowReply(NotificationPtr notification, IGameUI::AnswerHandler onAnswer) = 0;
    virtual void ShowNotification(SimpleMessage message) = 0;
    virtual void Redraw(NotificationPtr notification, const std::string& gameTitle) = 0;
};

/// `PanelSideNotifications`.
class ISideNotifications : public IMessageStack {
public:
    /// Whether any of its cards will open by itself.
    virtual bool isCardAboutToOpen() const = 0;
    virtual void Spawn(NotificationPtr notification) = 0;
    virtual void Clear() = 0;
    virtual void Store(SaveDataSideNotification& data) = 0;
    virtual void Load(const SaveDataSideNotification& data) = 0;
};

/// `PanelTutorial`.
class ITutorialOverlay {
public:
    virtual ~ITutorialOverlay() = default;
    virtual void ShowMessageDelayed(NotificationList pages) = 0;
    virtual NotificationList unreadPages() const = 0;
};

/// `PanelAchievements`.
class IAchievementPopup {
public:
    virtual ~IAchievementPopup() = default;
    virtual void ShowAchievements(const std::vector<const AchievementType*>& achievements) = 0;
};

/// `PanelSaveGamesView`.
class ISaveGamesView {
public:
    virtual ~ISaveGamesView() = default;
    virtual void showSaveView(const std::vector<SaveGameData>& saves, std::function<void()> callback) = 0;
    virtual void showLoadView(const std::vector<SaveGameData>& saves) = 0;
    virtual void ShowSaveGameMismatch(const SaveGameData& cloud, const SaveGameData& local,
                                      std::function<void(MismatchResolution)> onAnswer) = 0;
};

/// `PanelMain`.
class ISavingIndicator {
public:
    virtual ~ISavingIndicator() = default;
    virtual void ShowSaving() = 0;
};

/// `PanelStats`.
class ICompanyHud : public IStatsBar {
public:
    virtual void updateStatusBar(Company& company) = 0;
    virtual void resetStatusBar() = 0;
    virtual void ShakeCashWidget() = 0;
};

/// `PanelGameStats`.
class IProjectHud {
public:
    virtual ~IProjectHud() = default;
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
class IEventsHud : public IDebugConsole {
public:
    virtual void updateStatusBar(Company& company) = 0;
    virtual void resetGameEvents() = 0;
    virtual void PulsateHype(double additionalHypePoints) = 0;
    virtual ISalesCards& salesCards() = 0;
    virtual IMaintenanceCards& maintenanceCards() = 0;
};

} // namespace bwk
