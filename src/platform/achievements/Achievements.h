#pragma once

#include "engine/core/Lifetime.h"
#include "engine/core/routines/Scheduler.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/AchievementType.h"
#include "platform/sdk/PlatformAnswers.h"

#include <string>
#include <vector>

namespace bwk {

class Company;
struct RulesServices;

/// Finds out which achievements the player has earned, stores them, and keeps them in step with the platform's. They
/// belong to the player, not to a company.
class Achievements {
public:
    static constexpr const char* ACHIEVEMENTS_STR = "achievements";

    explicit Achievements(RulesServices& services) : services(services) {}
    void Initialize();

    // The catalogue, in the order in which it is checked and shown.
    const std::vector<AchievementType>& AllAchievements() const { return catalogue; }
    /// Null for an unknown id.
    const AchievementType* getWidthId(const std::string& id) const;

    // Earning.
    bool hasAchieved(const std::string& id) const;
    /// Grants an achievement of `AchievementIds`; it is completed at the next check.
    void activate(const std::string& id);
    std::vector<const AchievementType*> checkForNew(Company* company);
    /// Stores the achievement, unlocks it on the platform and saves.
    void complete(const AchievementType& achievement);
    void Complete(const std::vector<const AchievementType*>& achievements, bool shouldSave);
    /// True while playing a shared save whose achievements were switched off.
    bool areAchievementsDisabled() const;
    void resetAchievements();

    // The stored copies. One save and one load run at a time; further requests collapse into one that waits.
    void SavePlayerAchievements();
    void LoadPlayerAchievements();
    void OnApplicationFocus(bool hasFocus);
    void OnApplicationPause(bool isPaused);

    // The platform's list.
    void LoadNativeAchievements();
    void OnNativeAchievementsLoaded(const std::vector<PlatformAchievement>& entries);

private:
    bool isActivated(const std::string& id) const;
    void store(const AchievementType& achievement);
    void unlockOnPlatform(const std::string& id);
    void startWithPlayer();
    Routine loadOnceSignedIn();
    void restore(const std::string& localText, const std::string& cloudText);
    void saveEnded();
    void runQueuedSave();
    void saveWhenAllowed();
    void loadEnded();
    void dispatch(std::function<void()> action);

    /// What starts afresh with every player.
    struct PlayerState {
        std::vector<std::string> manuallyActivated;
        bool hasLoaded = false;
        bool isSaveInProgress = false;
        bool isSaveQueued = false;
        bool isLoadInProgress = false;
        bool isLoadQueued = false;
    };

    RulesServices& services;
    std::vector<AchievementType> catalogue;
    PlayerState player;
    Lifetime playerLifetime;
    Subscription reloadRequest;
    RoutineHandle saveRetry;
    RoutineGroup playerRoutines;
};

} // namespace bwk
