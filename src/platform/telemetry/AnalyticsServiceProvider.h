#pragma once

#include <string>
#include <vector>

namespace bwk {

class VelmoraSdkMediator;
struct RulesServices;

/// A reviewed game on a licensed show. `gameLength` is "Fast_30", "Default_35" or "Slow_42"; `date` is "y/m/w".
struct LicensedGameReport {
    std::string licenseId;
    float score = 0;
    std::string gameLength;
    std::string date;
    int numberOfIssues = 0;
    std::vector<std::string> rewards;
    double balance = 0;
    double fans = 0;
};

/// A stream that has taken place.
struct StreamReport {
    std::string date;
    std::string streamerId;
    std::string gameLength;
    float score = 0;
    float streamerIncome = 0;
    float streamerCost = 0;
    /// The platform knows this under the key "hasBeenSkipped".
    bool watched = false;
};

/// Reports the milestones of play to the platform. It takes only what it sends.
class AnalyticsServiceProvider {
public:
    explicit AnalyticsServiceProvider(RulesServices& services) : services(services) {}

    // The first-time player's course. Its start and the steps after the first game are sent once per device.
    void OnFtueGameStarted();
    void OnFtueGameFinished();
    void OnFtueGameEngineFinished();
    void OnFtueMarketingCampaignStarted();
    void OnFtuePublishingContractStarted();
    void OnFtueResearchCompleted();
    void OnFtuePublishingContractFinished();
    void OnFtueComplete();

    // The company's progress.
    /// `name` is "New Office", "Hardware lab" or "R&D lab".
    void OnProgressCheckpoint(int number, const std::string& name);
    void OnOfficeMoveFinished(int level);
    void OnGameComplete();

    // Events with details.
    void OnLocalizationChange(const std::string& langCode);
    void OnMovieLicenseEvent(const LicensedGameReport& report);
    void OnStreamViewed(const StreamReport& report);

    // The platform takes no events of the game's own naming, so these only check the name.
    void OnAchievementEvent();
    void SendEvent(const std::string& eventName);

private:
    void sendStepOnce(int number, const std::string& name, const std::string& description);

    RulesServices& services;
};

} // namespace bwk
