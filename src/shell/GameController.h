#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/core/Event.h"
#include "engine/core/Lifetime.h"
#include "framework/AbstractGameController.h"
#include "shell/states/FrameRate.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"

namespace bwk {

class LoadAppData;
class MultiSceneController;
enum class ExtendedSystemLanguage;
struct PresentationServices;

/// Carries the game from the start scene to the title screen, gives the simulation its turn in every frame, passes on
/// the player's leaving and returning, and offers the screens their small services.
class GameController final : public AbstractGameController, public IGameController {
public:
    using Callback = std::function<void()>;

    static constexpr char BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED[] = "userDeclinedSocialLogin";

    explicit GameController(PresentationServices& services) : services(services) {}

    // Starting up.
    /// Registers the screens, and starts them when the loader has finished.
    void Awake(std::string startupState, MultiSceneController& loader);
    /// For the title screen, once the data store is ready: loads the player's knowledge, and then starts the sound and
    /// the game manager.
    void OnAppActivated(Callback resourcesReady);
    void HideLoadingBar();

    // The language.
    /// Puts every text into the player's language, now and whenever the platform reports another.
    void startLocalization();
    /// Applies the offered language that comes closest to an ISO code.
    void SetLanguageBWK(const std::string& language);
    /// Raised whenever texts must be translated again.
    Event<> OnInitializeLocalization;
    void InvokeOnInitializeLoca() override;
    std::string deviceLanguage() const override;
    static std::string GetLanguageISOCode(ExtendedSystemLanguage language);
    /// The code itself if it is offered, else another form of its language, else English.
    static std::string closestLanguage(const std::string& wanted, const std::vector<std::string>& offered);

    // The frame rate. Every change of screen sets it anew.
    void SetFrameRate(FrameRate rate);
    FrameRate GetFrameRate() const { return frameRate; }

    // Signing in.
    bool SocialAuthenticationState() const;
    void AuthenticateSocialManager(std::function<void(bool success)> callback, bool resetUserDeclinedFlag);
    void SignOutSocialManager();
    void OnAuthenticateSocialFinished(bool success, const std::string& errors);

    // More delayed calls. An empty one is skipped.
    /// In real time, and never inside this call.
    void StartDelayedAction(Callback action, float delay);
    /// Waits two frames, so that one whole frame has been drawn in between.
    void InvokeDelayedByOneFrame(Callback callback) { InvokeDelayedByFramesTimed(std::move(callback), 2); }
    void InvokeDelayedByFramesTimed(Callback callback, int frames);

    // Whether the back key and the main-menu button may act, which they may not under a message or an overlay.
    bool GetIsBackButtonAllowed() const;
    bool GetIsBackButtonAllowedForSaveView() const;
    bool GetIsMainMenuButtonLocked() const;
    bool IsSplashScreenVisible() const;
    /// While it is set, the only way on is through the bankruptcy screen.
    bool IsBankrupt = false;

    // The features that are ticked on the design screens, which fill and clear these.
    ResearchItems selectedGameFeatures;
    ResearchItems selectedConsoleFeatures;
    /// The cost of the ticked features that the current game does not have yet.
    double _getGameFeatureCosts() const;

    // The display.
    static float DeviceDiagonalSizeInInches();
    static bool GetIsTablet();

    /// There is no store here to rate the game in, so the player is never asked to.
    static bool CanShowAppRatingDialogue() { return false; }

    // For developers.
    void LogInMemoryConsole(const std::string& message) override;
    void LogEventsConsole(const std::string& message);
    std::string consoleInMemory = "Console Started\n";
    std::string DebugLoadedResourceList;
    bool IsDebugUIEnabled = false;

    // As the rules see it.
    void changeScreen(const std::string& stateName) override { ChangeStateNoFade(stateName); }
    std::string currentScreen() const override;
    bool isBankrupt() const override { return IsBankrupt; }
    void setBankrupt(bool bankrupt) override { IsBankrupt = bankrupt; }
    double realTimeMilliseconds() const override;
    void invokeAtEndOfFrame(Callback action) override;
    void invokeAfterSeconds(Callback action, double seconds) override;
    void loadOfficeResources(int level, Callback onReady) override;

private:
    std::string StartupGameState() const override { return startupGameState; }
    void InitializeGameStates();
    void followEngine();
    void OnKnowledgeLoaded(const Callback& resourcesReady);

    void Update();
    void watchForDebugConsoleGesture();
    void FsmSystemOnStateEnter(const std::string& stateName);
    void OnApplicationFocus(bool hasFocus);
    void OnApplicationPause(bool paused);
    void saveOnLeaving(bool isLeaving);

    void OnUserLocaleChangedHandler();
    void startSigningIn();
    void ProcessAchievementsSettings();

    PresentationServices& services;
    std::string startupGameState;
    FrameRate frameRate = FrameRate::Default;
    Handle<LoadAppData> loadingBar;
    bool isSceneLoadFinished = false;
    bool isKnowledgeLoaded = false;
    float touchDownTime = 0;
    /// How long the window has been minimised or without the focus.
    double secondsAway = 0;
    Subscription knowledgeLoading;
    Subscription stateChanges;
    Lifetime lifetime;
};

} // namespace bwk
