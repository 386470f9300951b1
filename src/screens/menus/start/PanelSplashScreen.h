#pragma once

#include "engine/core/Lifetime.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

struct SaveGameData;

/// The title screen, where starting up ends: it waits for the player's profile and data, and then, on a tap, continues
/// the newest game or welcomes a new player.
class PanelSplashScreen : public AbstractBWKPanel {
public:
    // Seconds of real time after which the player is offered to go on without the platform.
    static constexpr double WAIT_FOR_SOCIAL_MANAGER_TIME_OUT = 10;
    static constexpr double WAIT_FOR_DATA_STORE_TIME_OUT = 15;

    static std::string GetSocialManagerName() { return "Velmora"; }

    /// Ends the wait for the player to sign in, whether or not they have.
    void OnSocialManagerAuthenticate();
    bool IsLoadComplete() const { return phase == Phase::Ready; }

private:
    enum class Phase { WaitingForSignIn, CloudDelay, WaitingForDataStore, LoadingData, Ready, Starting };

    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUpdate() override;
    void OnInitializeLocalization() override;
    void enterPhase(Phase next);

    // Starting up.
    void startDataStore();
    void OnDataStoreInit();
    void resourcesReady();
    bool usesCloud() const;

    // A platform that keeps the player waiting.
    void startTimeOut(double seconds);
    void ShowAuthenticationFailedPopUp();
    void ShowCloudServiceFailedPopUp();
    void offerToProceed(const char* title, const char* question, std::function<void()> proceed, double retrySeconds);

    // The tap.
    void OnButtonStart();
    void StartGame();
    void load(const SaveGameData& save, bool hasCloudCopy);
    void ChangeToNoFade();

    BWKButtonContainer& buttonStart = attach<BWKButtonContainer>("buttonStart");
    SceneObject& spinner = child("spinner");
    SceneObject& invitation = child("invitation");
    Label& textTapToStart = attach<Label>("textTapToStart");
    SceneObject& textCompanyName = child("textCompanyName");
    float cloudInitDelay = tuning<float>("cloudInitDelay");

    Phase phase = Phase::WaitingForSignIn;
    /// In real time. None while the prompt of this waiting period is open.
    std::optional<double> timeOut;
    bool hasSavedGame = false;
    /// What was asked for during one visit must not move a later one along.
    Lifetime visit;
};

} // namespace bwk
