/*
 * Answers sign-in and achievement requests through the SDK mediator in `services`. Signing in is a
 * wait rather than a request: a routine polls until the mediator reports a player, then calls
 * back. Achievement lists pass through a mapping that turns native ids into the game's own, and
 * revealing builds on that list, so it answers when the list arrives.
 */
#include "shell/services/SocialManagerSocialImpl.h"

#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/AchievementMapping.h"
#include "simulation/RulesServices.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::SocialManagerSocialImpl"};

} // namespace

bool SocialManagerSocialImpl::IsAuthenticated() const {
    // Initialization is tested first, and `&&` stops there, so the mediator is not asked about a
    // player before it is ready.
    return services.sdkMediator.IsInitialized() && services.sdkMediator.IsAuthenticated();
}

void SocialManagerSocialImpl::Authenticate(std::function<void(bool, const std::string&)> callback) {
    if (IsAuthenticated())
        return;
    // The wait has no time limit and reads `this`, so it is started in the group that this object
    // owns.
    routines.start(callAfter(waitUntil([this] { return IsAuthenticated(); }), [callback = std::move(callback)] {
        CommonExtensions::InvokeSafeNoWarning(callback, true, "");
    }));
}

void SocialManagerSocialImpl::SignOut() {
    logger.ErrorServices("Signing out is not possible on the current platform.");
}

void SocialManagerSocialImpl::UnlockAchievement(const std::string& id, Outcome callback) {
    services.sdkMediator.UnlockAchievement(id, std::move(callback));
}

void SocialManagerSocialImpl::RevealAchievement(const std::string& id, Outcome callback) {
    LoadAchievements([id, callback = std::move(callback)](const std::vector<PlatformAchievement>& entries) {
        // `name` already holds the game's own id here, because LoadAchievements has replaced the
        // native one.
        const bool isKnown = std::ranges::count(entries, id, &PlatformAchievement::name) > 0;
        if (!isKnown)
            logger.ErrorServices("Unable to reveal achievement " + id);
        CommonExtensions::InvokeSafeNoWarning(callback, isKnown);
    });
}

void SocialManagerSocialImpl::LoadAchievements(std::function<void(const std::vector<PlatformAchievement>&)> callback) {
    services.sdkMediator.GetAchievements([callback = std::move(callback)](std::vector<PlatformAchievement> entries) {
        const AchievementMapping mapping = AchievementMapping::shipped();
        for (PlatformAchievement& entry : entries)
            entry.name = mapping.GetIdFromNativeId(entry.name);
        callback(entries);
    });
}

void SocialManagerSocialImpl::ShowAchievementsUI() {
    services.sdkMediator.ShowAchievementPanel();
}

void SocialManagerSocialImpl::ResetAchievements(Outcome) {
    logger.ErrorServices("ResetAchievements not implemented for Velmora");
}

} // namespace bwk
