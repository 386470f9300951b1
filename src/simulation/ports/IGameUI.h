#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Company;
class Notification;
struct PlatformType;
enum class MismatchResolution;
struct AchievementType;
struct SaveDataCompany;
struct SaveDataSideNotification;
struct SaveGameData;

/// What the sales card of a game or an own console shows.
struct SalesCard {
    std::string id;
    std::string title;
    std::vector<double> salesCashLog;
    std::vector<double> maintenanceLog;
    std::optional<double> nextSalesCash;
    std::optional<double> nextMaintenance;
    std::optional<double> royaltyRate;
    double currentSalesCash = 0;
    double totalSalesCash = 0;
    double unitsSold = 0;
    double currentSalesRank = 0;
    double unitPrice = 0;
};

/// The screens, as the rules see them. Every callback may be empty.
class IGameUI {
public:
    using Callback = std::function<void()>;
    using NotificationPtr = std::shared_ptr<Notification>;
    using AnswerHandler = std::function<void(const NotificationPtr&, int selectedOption)>;

    virtual ~IGameUI() = default;

    /// Whether there is nothing in front of the office, or about to be. Only then does game time pass, and only then
    /// may anything open by itself.
    virtual bool isOfficeInFront() const = 0;

    // Messages and screen commands.
    /// Shows those of the company's due notifications whose time has come. The callback runs once the player has dealt
    /// with them.
    virtual void showNotifications(Callback callback) = 0;
    virtual void showTutorialPages(std::vector<NotificationPtr> pages) = 0;
    virtual void showConferenceBoothList(NotificationPtr notification, Callback callback) = 0;
    /// Opens the dialog at once, past the queue, with an answer handler of the caller's own.
    virtual void showDialog(NotificationPtr notification, AnswerHandler onAnswer) = 0;
    /// Refills the open dialog, for an answer that has a follow-up text.
    virtual void redrawNotification(NotificationPtr notification, const std::string& gameTitle) = 0;
    virtual void clearSideNotifications() = 0;
    virtual void showAchievements(const std::vector<const AchievementType*>& achievements) = 0;

    // The heads-up display.
    virtual void updateStatusBar(Company& company) = 0;
    virtual void pulsateHype(double addedPoints) = 0;
    virtual void repositionBoostOverlays() = 0;
    virtual void showSaving() = 0;

    // The cards of products on the market.
    virtual void addSalesCard(const SalesCard& card) = 0;
    virtual void updateSalesCard(const SalesCard& card) = 0;
    virtual void removeSalesCard(const std::string& id, bool animate) = 0;
    virtual void updateMaintenanceCard(const PlatformType& console) = 0;
    virtual void updateRepairPoints(const PlatformType& console) = 0;
    virtual void removeMaintenanceCard(const PlatformType& console) = 0;

    // Saved games.
    virtual void showSaveView(const std::vector<SaveGameData>& saves, Callback callback) = 0;
    virtual void showLoadView(const std::vector<SaveGameData>& saves) = 0;
    /// Asks which of two copies to keep. The dialog lifts the transition overlay and cannot be closed unanswered.
    virtual void showSaveMismatch(const SaveGameData& cloud, const SaveGameData& local,
                                  std::function<void(MismatchResolution)> onAnswer) = 0;
    /// Adds the messages that have been handed to the screens and still wait for the player.
    virtual void storeMessages(SaveDataCompany& data) = 0;
    virtual void loadSideNotifications(const SaveDataSideNotification& data) = 0;

    // The overlay that covers loading and moving.
    virtual void fadeInTransitionOverlay(Callback callback) = 0;
    virtual void fadeOutTransitionOverlay(Callback callback) = 0;
    virtual bool isTransitionVisible() const = 0;
};

} // namespace bwk
