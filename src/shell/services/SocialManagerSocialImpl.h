#pragma once

#include "engine/core/routines/Scheduler.h"
#include "shell/services/ISocialManager.h"

namespace bwk {

struct RulesServices;

/// The social platform that is the publisher's. It signs the player in by itself, and never out.
class SocialManagerSocialImpl final : public ISocialManager {
public:
    explicit SocialManagerSocialImpl(RulesServices& services) : services(services) {}

    bool IsAuthenticated() const override;
    /// Calls back once the platform has a player, however long that takes.
    void Authenticate(std::function<void(bool, const std::string&)> callback) override;
    void SignOut() override;

    void UnlockAchievement(const std::string& id, Outcome callback) override;
    /// The platform hides no achievement, so this succeeds for each one that it knows.
    void RevealAchievement(const std::string& id, Outcome callback) override;
    void LoadAchievements(std::function<void(const std::vector<PlatformAchievement>&)> callback) override;
    void ShowAchievementsUI() override;
    void ResetAchievements(Outcome callback) override;

private:
    RulesServices& services;
    RoutineGroup routines;
};

} // namespace bwk
