#pragma once

#include "catalogue/CatalogueFwd.h"
#include "config/UISettings.h"
#include "engine/core/Event.h"
#include "engine/core/Lifetime.h"
#include "persistence/records/SaveGameData.h"
#include "simulation/ITickListener.h"
#include "simulation/records/GameManagerFlags.h"
#include "simulation/records/GameManagerState.h"
#include "simulation/records/WorkInProgress.h"

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Character;
class Company;
class Game;
class Notification;
enum class CharacterOrientation;
enum class Sex;
struct BlobReadAnswer;
struct Date;
struct EngineType;
struct LicenseChallengeSaveData;
struct MovieLicenceData;
struct ProjectContract;
struct RulesServices;
struct SaveData;
struct SaveDataSideNotification;
struct UnsavedCompany;

/// The class of a game's length, as telemetry names it.
enum class GameLengthType { Fast_30, Default_35, Slow_42 };
std::string toString(GameLengthType length);

/// The centre of the simulation: it owns the running company, the game time, the development state machine and every
/// piece of work in progress.
class GameManager : public ITickListener, public WorkInProgress {
public:
    using Callback = std::function<void()>;
    using FailureCallback = std::function<void(const std::string& reason)>;
    using NotificationPtr = std::shared_ptr<Notification>;

    static constexpr int VERSION = 7;
    static constexpr int SECONDS_PER_WEEK = 4;
    static constexpr double MILLISECONDS_PER_WEEK = SECONDS_PER_WEEK * 1000;
    static constexpr int HW_LAB_ZONE = 0;
    static constexpr int OFFICE_ZONE = 1;
    static constexpr int RND_LAB_ZONE = 2;
    static constexpr const char* CUSTOM_CONSOLE_ID = "custom console";

    explicit GameManager(RulesServices& services) : services(services) {}
    void Initialize();

    // The running game.
    std::shared_ptr<Company> company;
    GameManagerFlags flags;
    GameManagerState state = GameManagerState::GameStarting;
    UISettings uiSettings;
    /// Drawn anew for each new or loaded game, so that whatever was started for an earlier one can tell.
    double gameId = 0;
    bool loadInProgress = false;

    // The clock.
    double gameTime = 0;
    /// Stops the clock until it is cleared, for tests and tools: no button does, so a save's own is never restored.
    bool playerPause = false;

    // Events.
    Event<> OnCompanyInitialized;
    /// Time runs again.
    Event<> OnResume;
    /// The stage number and the chosen focus areas, which are none for preparation and bug fixing.
    Event<int, const std::vector<StageMission>&> OnExecuteStage;
    Event<> OnGameReady;
    Event<> OnDevCompleted;

    // Running the clock.
    void startDrawLoop();
    /// Call it once a frame.
    void drawLoop();
    void AddTickListener(ITickListener& listener);
    void RemoveTickListener(ITickListener& listener);
    bool isGameTime() const override { return true; }
    void tick(double deltaMilliseconds) override;
    double getCurrentWeekFractional() const { return gameTime / MILLISECONDS_PER_WEEK; }
    void checkAchievements();

    /// Game time passes only while there is nothing in front of the office, so no screen has to stop it.
    bool isGamePaused() const;

    // Notifications.
    /// Brings due notifications to the screen; the callback runs once the player has dealt with them.
    void showPendingNotifications(Callback callback = {});
    /// Fills the text tags and files the notification until its delay has run out.
    void ScheduleCompanyNotification(const NotificationPtr& notification, const std::string& gameTitle = {});
    void ScheduleCompanyNotification(const NotificationPtr& notification, const Game& game);
    /// Fills the text tags and makes the notification due at once, page by page.
    void ScheduleActiveNotification(const NotificationPtr& notification, const std::string& gameTitle = {});
    void ScheduleActiveNotification(const NotificationPtr& notification, const Game& game);
    /// Fills the text tags of header and body. The form with a game can also fill those of an unreleased one.
    void SetNotificationStrings(Notification& notification, const std::string& gameTitle = {});
    void SetNotificationStrings(Notification& notification, const Game& game);
    /// Withdraws a due command to open the concept screen.
    void InvalidateGameDefinitionTag();
    /// Notes a review line that an answer has earned the current game.
    void AddReviewMessage(const std::string& message);

    // The road of one game.
    void transitionToState(GameManagerState newState);
    /// The work in hand has run out: moves on to the next state.
    void notifyIdleState();
    /// Plans a stage from the player's sliders, or a single step such as bug fixing, and starts on it.
    void executeFeatures(const std::vector<StageMission>& features, const BaseMission* focus = nullptr);
    void showFeatureList();
    void ShowFocusedFeatureList();
    /// Schedules the game-complete screen.
    void releaseGame();
    /// Ends bug fixing now.
    void ReleaseGame();
    void gameDefinitionCancelled();
    void workEnded(Character& character);
    void AllowFinishButtonActivation();
    void PreventFinishButtonActivation() { allowFinishButton = false; }
    bool IsFinishButtonAllowed() const { return allowFinishButton; }
    bool IsIdle() const { return state == GameManagerState::Idle; }
    std::shared_ptr<Game> CurrentGame() const;
    int getDevFeatureLogCount() const;
    int getCurrentDevStage() const;

    // Work items and the progress of the game.
    void finishCurrentMission();
    /// 1 when the planned work is done; not clamped.
    double getCurrentGameProgress() const;
    void updateCurrentHypePoints();
    int ConvertHypePointsForDisplay(double points) const;
    int staffCountWorkingOnFeature(const ResearchItem& feature) const;
    bool isAnimationSwitchAllowed(const Character& character) const;
    ResearchItems getAvailableGameFeatures(const EngineType* engine) const;

    // Point bubbles.
    void increaseSpawnedPoints() { ++spawnedPoints; }
    void decreaseSpawnedPoints();
    void decreaseBugs(int amount);
    void RedrawStatsPanel();

    // Research and training, by the employee named in `uiSettings.selectedChar`.
    /// The type is "research" or "training".
    void doResearch(const ResearchItem& item, const std::string& type);
    void researchTopic(const TopicType& topic);
    void codingContest(const ResearchItem& item, const std::string& type);
    void increaseResearchProgress(Character& researcher, double progress);
    void finishResearch(Character& researcher);

    // Building an engine.
    void createEngine(const std::string& name, const ResearchItems& parts);
    void increaseEnginePoints();
    void increaseDisplayEnginePoints(const Character* builder, double amount);
    void finishEngine();

    // Contracts.
    void startContract(const ProjectContract& offer);
    void finishContract(bool failed);
    /// Sends the staff of a generic contract back to rest.
    void contractFinished(bool success);
    void enableContracts();
    void enableMediumContracts();
    void enableLargeContracts(double weeksUntilFired);

    // The labs.
    void startProject(const ResearchItem& project);
    void finishProject(ResearchItemPtr project);
    void cancelProject(ResearchItemPtr project);
    bool canDevelopConsole() const;
    std::int64_t getMaxRndBudget() const;
    std::int64_t getMaxHwBudget() const;
    double getLabCostPerMonth(int zone) const;
    /// In the order action, adventure, RPG, simulation, strategy, casual.
    std::array<double, 6> getCalculatedPlatformGenreWeightings() const;
    /// In the order young, everyone, mature.
    std::array<double, 3> getCalculatedPlatformAudienceWeightings() const;

    // Debt.
    void checkGameOver();
    /// Offers a rescue if there is one, and otherwise ends the company.
    void gameOver();

    // The company and its staff.
    void buyPlatform(PlatformPtr platform);
    void setBodyAndHead(Character& character);
    int getNewBody(Sex sex, CharacterOrientation orientation);
    int getNewHead(Sex sex, CharacterOrientation orientation);
    void SetStaffHighlighting(bool highlighted);
    static bool IsValidStaffForCharacterCommand(const Character* staff);
    double getUniqueSalesRank(double rank, const Game& game) const;
    std::vector<const GameGenreType*> GetAvailableGenres() const;
    bool IsValidCompany() const;

    // Licensed shows.
    void AppendUnlockedMovieLicense(const MovieLicenceData* licence);
    void AppendLicenseChallenges(const LicenseChallengeSaveData& challenge);
    bool HasAnyMovieLicensesUnlocked() const;

    // The calendar and the length of the game.
    Date DateNow() const;
    float GameLengthModifier() const { return flags.gameLengthModifier; }
    GameLengthType GameLength() const { return GameLengthFromFloat(flags.gameLengthModifier); }
    GameLengthType GameLengthFromFloat(float modifier) const;

    // Small services for the screens.
    bool GetIsAutoPopup(const Notification& notification) const;
    void HideLoadingScreen(Callback action);
    void ResetPreferredLanguage() { preferredLanguage.clear(); }

    // Beginning and ending a game. This and the following groups are built in persistence/flows/.
    /// Listens for the platform's request to start over.
    void init();
    /// Founds a company behind the transition overlay, once the garage's pictures are ready.
    void startNewGame();
    /// Founds a company at once, with its welcome messages.
    void _startNewGame();
    void _setupNewGame();
    /// The new company has a slot, and the game begins.
    void completeFounding(const std::string& slot);
    /// Until then the company is a form to fill in, which must not take an earlier career's place in the autosave.
    bool isFounded() const { return company && state != GameManagerState::GameStarting; }
    /// Loads the newest save, or opens the welcome screen when there is none.
    void continueGame();
    /// Takes the company back to the day on which it moved into its office.
    void restartLevel();
    /// Another player has signed in: drops the game and returns to the title screen.
    void ReloadGame();
    void InvalidateGameSession(const Callback& callback = {});
    bool IsReloading = false;
    /// Whether the player has said if this company may use what earlier ones learned.
    bool useKnowledgeAnswered = false;

    // Saving. A save that reaches the device but not the cloud has succeeded.
    void Save(const std::string& slot, Callback callback = {}, FailureCallback failure = {}, bool commit = true,
              bool saveKnowledge = true);
    void AutoSave(Callback callback = {});
    /// Saves to the company's own slot, if it has one.
    void saveActualGame();
    void testSaveLoad(Callback callback);
    SaveData getCurrentGamePersistableData();
    std::string GetCurrentGamePersistableDataString();

    // Loading. A save that is refused leaves the running game as it was, behind the overlay.
    void ReloadGameUsingSlotId(const std::string& slot, Callback success, FailureCallback failure, bool noFade = false);
    void ReloadGameUsingSaveData(std::shared_ptr<SaveData> data, Callback success, FailureCallback failure,
                                 bool noFade = false);
    /// Loads the slot's local or cloud copy, asking the player which when they differ.
    void reloadGameComparingCopies(const std::string& slot, Callback success, FailureCallback failure,
                                   bool noFade = false);
    /// The same for the load view, which afterwards brings both copies and the autosave up to date.
    void ReloadGameUsingSlotData(const SaveGameData& header, Callback success, FailureCallback failure,
                                 bool noFade = false);
    /// Loads a slot, goes on playing, and saves.
    void ReloadGame(const std::string& slot);
    /// Loads without fading first.
    void LoadAction(const std::string& slot, Callback success, FailureCallback failure, bool tryCloud);
    void loadActionData(const std::string& text, Callback success, FailureCallback failure);

    // The saved games.
    /// The autosave, then the manual slots from the newest to the oldest.
    std::vector<SaveGameData> GetSaveGames();
    std::optional<SaveGameData> GetGameToContinue();
    /// The lowest manual slot that none of the saves is in.
    static std::optional<std::string> FindEmptySlot(const std::vector<SaveGameData>& saves);
    void OpenSaveView(Callback callback);
    void openLoadView();
    /// Says why a save could not be loaded. Then the player chooses another, or founds a company if there is none.
    void offerOtherSaves(const std::string& failedSlot, const std::string& reason);
    /// The company that would lose its latest state if another were founded, or loaded from the given slot. Before
    /// there is a founded company, it is the autosave's.
    std::optional<UnsavedCompany> findUnsavedCompany(const std::string& nextSlot = {});
    /// Saves that company to its own slot.
    void saveToOwnSlot(Callback callback, FailureCallback failure);
    /// What the running company would destroy by saving to its own slot: a later day of it, or another company.
    std::optional<SaveGameData> findSaveToLose() const;
    /// Compares the running game's slot with its cloud copy, and asks the player when they differ.
    void VerifySavesStatus();

    // The player's switches and language.
    bool areHintsEnabled();
    void setHintsEnabled(bool enabled);
    bool areRecordingToolsEnabled();
    void setRecordingToolsEnabled(bool enabled);
    std::string getPreferredLanguage();
    void setPreferredLanguage(const std::string& languageCode);
    /// Call it whenever the player leaves.
    void SaveSettings();

private:
    void SaveAction(const std::string& slot, Callback callback, FailureCallback failure, bool commit);
    void writeSlot(const std::string& slot, std::string body, SaveGameData header, Callback callback,
                   FailureCallback failure, bool commit);
    std::string bodyIn(const std::string& slot) const;
    void coverForLoading(bool noFade);
    void afterFade(bool noFade, Callback action);
    void continueLoad(SaveData& data, Callback success, const FailureCallback& failure);
    void restore(const SaveData& data);
    void restoreExperience(const SaveData& data);
    void restoreClockAndChoices(const SaveData& data);
    void restoreWork(const SaveData& data);
    void restoreSideNotifications(const SaveDataSideNotification& stack);
    void forgetExperience();
    void replaceCompany(std::shared_ptr<Company> successor);
    void rebuildOffice();
    void resumeGame();
    void moveIntoFreeSlot();
    void chooseCopy(const std::string& key, const BlobReadAnswer& answer, Callback success, FailureCallback failure);
    void ChangeToNoFade(const std::string& loadedSlot);
    void verifyAgainstCloud(const BlobReadAnswer& answer);

    void DoUpdate(bool isPaused);
    void advanceTime(double deltaMilliseconds);
    void runTenthOfWeekDuties();
    void updateCharacters();

    void createGame();
    void showGameDefinition();
    void pickWorkItems();
    void startDevelopment();
    void prepareDevelopment();
    void startBugFixing();
    void executeWorkItems();
    double drawScreenDelay();
    bool headForRelease();

    void updateFeatures();
    void announceWorkItem(const ResearchItem& item);
    void updateGameProgress();

    Character* selectedResearcher() const;
    void payResearchItemCost(const ResearchItem& item);
    void startResearch(Character& researcher, ResearchItemPtr activity);
    bool completeTopicResearch(Character& researcher, const ResearchItem& activity);
    bool completeItemResearch(Character& researcher, const ResearchItem& activity);
    void finishTraining(Character& trainee, const ResearchItem& activity);

    void updateContractProgress();
    void contractCancelled();
    void setContractRequirements(Game& game);

    void projectTick(double deltaMilliseconds);
    void calculateFractionalLabCosts(double deltaMilliseconds);
    void finishCustomConsole(const ResearchItem& project);

    RulesServices& services;
    std::vector<ITickListener*> tickListeners;
    std::optional<double> previousDrawCall;
    std::optional<double> previousUpdate;
    bool isDrawLoopStarted = false;
    bool isSkippableFrame = false;
    bool wasPaused = false;
    bool allowFinishButton = true;
    std::string preferredLanguage;
    /// The company before this one, until the office has let go of it.
    std::shared_ptr<Company> retiredCompany;
    Subscription reloadRequests;
    Lifetime lifetime;
};

} // namespace bwk
