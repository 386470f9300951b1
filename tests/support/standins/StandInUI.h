#pragma once

#include "events/EventsFwd.h"
#include "persistence/records/SaveGameData.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/CompanyRecord.h"

#include <deque>
#include <map>
#include <string_view>

namespace bwk {

struct RulesServices;

/// Screens that record what they are shown, and a player who reads and answers all of it within the frame.
class StandInUI : public IGameUI {
public:
    explicit StandInUI(RulesServices& services) : services(services) {}

    // How the player behaves.
    /// The option to take; the last one, which is usually "no", unless this is set.
    std::function<int(const Notification&)> choose;
    /// What the screen behind a command does. A command without an entry is only recorded.
    std::map<std::string, std::function<void(const Notification&)>> screens;
    /// While this is false, due notifications stay in the company's list.
    bool isReading = true;
    /// Deals with whatever has been shown.
    void react();

    // What the player has seen.
    NotificationList shown;
    NotificationList tutorialPages;
    NotificationList redrawn;
    std::vector<CashLogEntry> cashLog;
    std::vector<const AchievementType*> achievements;
    std::map<std::string, SalesCard> salesCards;
    /// The answer handler of the question which copy of a save to keep, while that is open.
    std::function<void(MismatchResolution)> openMismatch;
    /// How many pages had this in their header or text, or came from the event of this id.
    int timesShown(std::string_view fragment) const;
    /// The sum of the cash log's entries with this label.
    double booked(std::string_view label) const;

    // The port.
    bool isOfficeInFront() const override { return !isOverlayVisible && dialogs.empty(); }
    void showNotifications(Callback callback) override;
    void showTutorialPages(std::vector<NotificationPtr> pages) override;
    void showConferenceBoothList(NotificationPtr, Callback) override {}
    void showDialog(NotificationPtr notification, AnswerHandler onAnswer) override;
    void redrawNotification(NotificationPtr notification, const std::string&) override;
    void clearSideNotifications() override {}
    void showAchievements(const std::vector<const AchievementType*>& earned) override;
    void updateStatusBar(Company& company) override;
    void pulsateHype(double) override {}
    void repositionBoostOverlays() override {}
    void showSaving() override {}
    void addSalesCard(const SalesCard& card) override { salesCards[card.id] = card; }
    void updateSalesCard(const SalesCard& card) override { salesCards[card.id] = card; }
    void removeSalesCard(const std::string& id, bool) override { salesCards.erase(id); }
    void updateMaintenanceCard(const PlatformType& console) override;
    void updateRepairPoints(const PlatformType&) override {}
    void removeMaintenanceCard(const PlatformType&) override {}
    void showSaveView(const std::vector<SaveGameData>&, Callback) override {}
    void showLoadView(const std::vector<SaveGameData>&) override {}
    void showSaveMismatch(const SaveGameData&, const SaveGameData&,
                          std::function<void(MismatchResolution)> onAnswer) override;
    void storeMessages(SaveDataCompany&) override {}
    void loadSideNotifications(const SaveDataSideNotification&) override {}
    void fadeInTransitionOverlay(Callback callback) override { setOverlay(true, callback); }
    void fadeOutTransitionOverlay(Callback callback) override { setOverlay(false, callback); }
    bool isTransitionVisible() const override { return isOverlayVisible; }

private:
    int optionFor(const Notification& page) const;
    void read(const NotificationPtr& page);
    void setOverlay(bool visible, const Callback& callback);

    RulesServices& services;
    std::deque<std::pair<NotificationPtr, AnswerHandler>> dialogs;
    std::vector<Callback> callbacks;
    bool hasBeenCalled = false;
    bool isOverlayVisible = false;
};

} // namespace bwk
