#pragma once

#include "platform/sdk/PlatformAnswers.h"

#include <functional>
#include <string>
#include <vector>

namespace bwk {

/// Signing in, and achievements as a social platform keeps them. Achievements go by the game's own ids.
class ISocialManager {
public:
    using Outcome = std::function<void(bool success)>;

    virtual ~ISocialManager() = default;

    // The player.
    virtual bool IsAuthenticated() const = 0;
    virtual void Authenticate(std::function<void(bool success, const std::string& error)> callback) = 0;
    virtual void SignOut() = 0;

    // Achievements.
    virtual void UnlockAchievement(const std::string& id, Outcome callback) = 0;
    virtual void RevealAchievement(const std::string& id, Outcome callback) = 0;
    virtual void LoadAchievements(std::function<void(const std::vector<PlatformAchievement>&)> callback) = 0;
    virtual void ShowAchievementsUI() = 0;
    virtual void ResetAchievements(Outcome callback) = 0;
};

} // namespace bwk
