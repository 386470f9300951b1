#pragma once

#include "engine/core/Event.h"

#include <string>
#include <vector>

namespace bwk {

struct ChallengeEventData;
struct EffectSource;
class Game;
struct MovieLicenceData;
class Notification;
struct RulesServices;

/// Puts licensed shows on offer as their dates come, and lets a show's owners meddle with the first game made of it.
class MovieLicenseService {
public:
    static constexpr int MAX_STAGES = 3;

    explicit MovieLicenseService(RulesServices& services) : services(services) {}
    void Initialize();

    // The company's licences.
    /// The weekly step: announces the shows whose date has come.
    void OnTimeUpdateHandler();
    /// The company's licence of that id, or null: a game with such a topic is a licensed game.
    const MovieLicenceData* HasTopicId(const std::string& topicId) const;
    /// No game of this licence has been released.
    bool IsFirstAttemptAtLicense(const std::string& licenseId) const;
    /// More than one game of this licence has been released.
    bool IsSecondAttemptAtLicense(const std::string& licenseId) const;

    // The licence of the game in development.
    const MovieLicenceData* ActiveLicense() const { return activeLicense; }
    /// Lines up the licence's challenges for the current game; null makes it an ordinary game again.
    void SetActiveLicense(const MovieLicenceData* licence);
    void Invalidate();

    // Challenges.
    /// The finished game had challenges left when bug fixing began.
    bool HasActiveChallenge() const { return hasActiveChallenge; }
    const ChallengeEventData* GetChallengeData(const std::string& headerKey) const;
    /// If the notification is a challenge, notes the answer on the current game, or else on the last release. The
    /// dialog calls this before it runs the option's actions.
    void SaveChallengeProgress(const Notification& question, int option);
    /// A development stage, 1 to 3, has begun; the preparation before the first one has no focus areas.
    void OnStageExecutionHandler(int stage, bool hasMissions);
    /// The last stage is done and bug fixing begins.
    void OnGameReleased();
    /// Gives a loaded notification back the effects that a save cannot hold. The company's own lists are seen to
    /// when it is initialised; whoever else restores notifications calls this.
    void restoreEffects(Notification& notification);

    // Tutorials, each shown once.
    void RequestMovieNewsTutorial();
    void RequestCatalogueTutorial();
    void RequestLicenseFocusTutorial();
    void RequestIndustryReviewTutorial();

private:
    void OnCompanyInitializedHandler();
    void announce(const MovieLicenceData& licence);
    /// The current game until it is released, else null.
    Game* gameInDevelopment() const;
    /// The same, but only if it is a game of the active licence.
    Game* licensedGame() const;
    void raiseChallenge(const ChallengeEventData& challenge, Game& game);
    void attachEffects(Notification& notification, const ChallengeEventData& challenge, const Game& game);
    void restoreChallenge(Notification& notification, const EffectSource& source);
    void ScheduleTutorial(const std::string& id, const std::string& headerKey, const std::string& textKey);

    RulesServices& services;
    const MovieLicenceData* activeLicense = nullptr;
    /// The active licence's challenges that have not been raised yet.
    std::vector<const ChallengeEventData*> pendingChallenges;
    bool hasActiveChallenge = false;
    std::vector<Subscription> subscriptions;
};

} // namespace bwk
