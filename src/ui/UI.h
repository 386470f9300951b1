#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/core/Event.h"
#include "framework/panels/AbstractUIPanel.h"
#include "simulation/ITickListener.h"
#include "simulation/ports/IGameUI.h"
#include "ui/controls/ClickLock.h"

#include <any>

namespace bwk {

class Character;
class IMaintenanceCards;
class ISalesCards;
class PanelPromptYesNo;
struct PresentationServices;

/// Narrows the features that a screen offers.
struct FeatureListOptions {
    std::function<bool(const ResearchItem&)> filter{};
    /// Empty for all.
    std::vector<std::string> categories{};
};

/// The one way from the simulation to the screens: it opens what due notifications ask for, passes news on to the
/// heads-up display, and offers the screens a few services that they share.
class UI final : public IGameUI, public ITickListener {
public:
    explicit UI(PresentationServices& services) : services(services) {}
    void Initialize();

    // What is open.
    /// The question box that all screens share.
    PanelPromptYesNo& prompt() const;
    /// Whether the concept screen, the save view or the game history is open.
    bool isModalContentOpen() const;
    bool isOfficeInFront() const override;

    // Due notifications. Answers and callbacks may call back into any of these.
    void showNotifications(Callback callback) override;
    /// Opens the dialog, or the convention screen that a side card stands for.
    void showGenericNotification(NotificationPtr notification, Callback callback = {});
    /// Passes the player's answer on, and shows the next page or message.
    void notificationOKClick(NotificationPtr notification, Callback callback, int selectedOption);
    /// Takes it off the company's due list, if there is a company and it is on it.
    void removeDueNotification(NotificationPtr notification);
    void showGameDefinitionCancelled(NotificationPtr notification);

    // Opening screens and messages directly.
    void _showGameDefinition(NotificationPtr notification, Callback callback, bool ignoreSequelFlag = false);
    void showConferenceBoothList(NotificationPtr notification, Callback callback) override;
    /// For the lab that the player is looking at, whose zone the screen gets as a `std::optional<int>`.
    void showGenericProjectWindow();
    void showStaffList(Callback callback = {});
    /// The screen gets the person as a `CharacterPtr`.
    void showFireStaffPrompt(std::shared_ptr<Character> staff);
    /// The screen gets the desk as an `int`. Nothing happens while a search runs.
    void showFindStaffWindow(int slot);
    bool isStaffSearchInProgress() const;
    void showDialog(NotificationPtr notification, AnswerHandler onAnswer) override;
    void redrawNotification(NotificationPtr notification, const std::string& gameTitle) override;
    void showTutorialPages(std::vector<NotificationPtr> pages) override;
    void showAchievements(const std::vector<const AchievementType*>& achievements) override;
    void clearSideNotifications() override;

    /// Sets an employee to analyse a released game. The report comes as a message.
    void StartGameReport(const std::string& gameId, Character* analyst);

    // Questions.
    /// Offers the platform's licence, with a word of warning if there is one. Nothing happens for a name that the
    /// company does not know.
    void buyPlatform(const std::string& platformName, std::function<void(bool bought)> callback,
                     const std::string& warning = {});
    /// Not while an expansion pack for it is in the making.
    bool canTakeOffMarket(const std::string& id) const;
    /// Offers to take an MMO or an own console off the market, if that is possible.
    void salesContainerClick(const std::string& id);

    // The heads-up display.
    void reset();
    void updateStatusBar(Company& company) override;
    void pulsateHype(double addedPoints) override;
    void showSaving() override;
    /// Moves the stats bar out of a screen's way, or back into its corner.
    void offsetStatsBar(bool isOffset);
    // For what the company cannot afford.
    void ShakeCashWidget();
    void ShakeResearchWidget();

    // The cards of products on the market.
    void addSalesCard(const SalesCard& card) override;
    void updateSalesCard(const SalesCard& card) override;
    void removeSalesCard(const std::string& id, bool animate) override;
    void clearSalesCards();
    void updateMaintenanceCard(const PlatformType& console) override;
    void updateRepairPoints(const PlatformType& console) override;
    void removeMaintenanceCard(const PlatformType& console) override;
    void clearMaintenanceCards();

    // The boost overlays of the staff, which listen to these.
    /// With the milliseconds of game time that have passed.
    Event<double> OnBoostAnimationTick;
    Event<> OnRepositionBoostOverlays;
    void repositionBoostOverlays() override { OnRepositionBoostOverlays(); }
    bool isGameTime() const override { return true; }
    void tick(double deltaMilliseconds) override { OnBoostAnimationTick(deltaMilliseconds); }

    // Saved games.
    void showSaveView(const std::vector<SaveGameData>& saves, Callback callback) override;
    void showLoadView(const std::vector<SaveGameData>& saves) override;
    void showSaveMismatch(const SaveGameData& cloud, const SaveGameData& local,
                          std::function<void(MismatchResolution)> onAnswer) override;
    void storeMessages(SaveDataCompany& data) override;
    void loadSideNotifications(const SaveDataSideNotification& data) override;

    // The overlay that covers loading and moving. The callbacks run at once.
    void fadeInTransitionOverlay(Callback callback = {}) override;
    void fadeOutTransitionOverlay(Callback callback = {}) override;
    bool isTransitionVisible() const override;

    // Numbers: "1.2M", "1,234.5" and "12.5%".
    static std::string getShortNumberString(double value);
    static std::string getLongNumberString(double value);
    static std::string getPercentNumberString(double value);

    // Look-ups.
    /// The picture for a notification's image name; empty when there is none.
    std::string GetOptionalNotificationImage(const std::string& imageName) const;
    /// The features that the current game can have, by category or else with the highest tech level first.
    ResearchItems _updateFeatureListContainer(const FeatureListOptions& options = {}, bool sort = false) const;

    ClickLock clickLock;
    /// The parts that are ticked on the engine screen.
    ResearchItems selectedEngineParts;

private:
    ISalesCards& salesCards() const;
    IMaintenanceCards& maintenanceCards() const;

    /// What a notification asks for whose header is a command.
    struct Command;
    /// Null for a message.
    static const Command* commandOf(const Notification& notification);
    static bool isUserAction(const Notification& notification);
    bool mustWait(const Notification& notification) const;
    void dispatch(NotificationPtr notification, Callback callback);
    void openScreen(const char* stateName, std::any enterParams);
    void openConceptScreen(const NotificationPtr& command, const Callback& callback);
    void _showFeatureList(const NotificationPtr& command, const Callback& callback);
    void ShowFocusFeatureList(const NotificationPtr& command, const Callback& callback);
    void showCreateEngineMenu(const NotificationPtr& command, const Callback& callback);
    void showReviewWindow(const NotificationPtr& command, const Callback& callback);
    void _showReleaseGame(const NotificationPtr& command, const Callback& callback);
    void showPlatformReleaseNews(const NotificationPtr& command, const Callback& callback);
    void showPostMortemComplete(const NotificationPtr& command, const Callback& callback);
    void SpawnSideNotificationForMenuNotification(const NotificationPtr& command, const Callback& callback);
    void dropCommand(const NotificationPtr& command, const Callback& callback);
    void showMessage(const NotificationPtr& message, const Callback& callback);
    void putOnSideStack(const NotificationPtr& notification);
    void askToTakeOffMarket(const std::string& productName, Callback takeOff);

    PresentationServices& services;
};

} // namespace bwk
