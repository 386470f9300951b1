/*
 * Raises the questions that a show's owners ask during development, records the answers and
 * rebuilds the questions' effects after a load. A challenge leaves pendingChallenges either when
 * its stage begins or when bug fixing starts, then passes through raiseChallenge to become a
 * notification. Callbacks are attached by attachEffects for new and loaded questions alike, guided
 * by the effectSource that the notification carries. A question that leads to the release also
 * holds back the finish button.
 */
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/LicencePress.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

// Both parts must match: a FinishStage challenge of stage 1 or 2 is not raised when bug fixing
// begins.
bool isFinishing(const ChallengeEventData* challenge) {
    return challenge->executionStage == MovieLicenseService::MAX_STAGES &&
           challenge->executionOrder == EExecutionOrder::FinishStage;
}

/// Whether the challenge, or a question that may follow from it, gives the go-ahead for the release.
bool leadsToRelease(const LicenceCatalogue& catalogue, const std::string& headerKey) {
    // The list grows while it is walked, so the loop goes by index; push_back would invalidate
    // iterators. Each key is added once, which ends the walk even when questions refer back to
    // each other: if A opens B and B opens A, the list stops at A and B.
    std::vector<std::string> reachable{headerKey};
    for (std::size_t index = 0; index < reachable.size(); ++index) {
        const ChallengeEventData* challenge = catalogue.ChallengesById(reachable[index]);
        // A key without a challenge is a dead end, but the other keys are still followed.
        if (!challenge)
            continue;
        for (const DecisionGain& option : challenge->gainsCollection) {
            for (const DecisionType& gain : option.decisions) {
                if (gain.abilityType == EAbility::GameTitle)
                    return true;
                if (gain.abilityType == EAbility::DialogView && !contains(reachable, gain.stringKey))
                    reachable.push_back(gain.stringKey);
            }
        }
    }
    return false;
}

} // namespace

const ChallengeEventData* MovieLicenseService::GetChallengeData(const std::string& headerKey) const {
    return services.licences.ChallengesById(headerKey);
}

void MovieLicenseService::SaveChallengeProgress(const Notification& question, int option) {
    const auto& challenge = question.ChallengeData;
    // Ordinary notifications carry no ChallengeData and are ignored here. An option without an
    // entry in the actions collection is not recorded either.
    if (!challenge || question.options.empty() || !question.OptionActionsCollection.contains(option))
        return;
    services.gameManager.AppendLicenseChallenges({.ChallengeId = challenge->ChallengeId,
                                                  .LicenseId = challenge->LicenseId,
                                                  .LicenseIssueNumber = challenge->LicenseIssueNumber,
                                                  .ChoiceIdx = option,
                                                  .MadeAtDate = services.gameManager.DateNow()});
}

/// Only the first challenge listed for a stage is considered.
void MovieLicenseService::OnStageExecutionHandler(int stage, bool hasMissions) {
    Game* game = licensedGame();
    const auto next = std::ranges::find(pendingChallenges, stage, &ChallengeEventData::executionStage);
    // When a stage has no missions, the challenge is not consumed: it stays pending and still
    // counts as left over when bug fixing begins.
    if (!game || !hasMissions || next == pendingChallenges.end() ||
        (*next)->executionOrder != EExecutionOrder::DuringStage)
        return;
    // Taken before the erase, which invalidates the iterator. The erase removes only a pointer
    // from the list, so the reference to the challenge itself stays good.
    const ChallengeEventData& challenge = **next;
    pendingChallenges.erase(next);
    raiseChallenge(challenge, *game);
}

// The order matters. licensedGame depends on activeLicense, and both hasActiveChallenge and the
// finishing list depend on pendingChallenges, so all three are read before the service's state is
// cleared. After this, the service is ready for the next game.
void MovieLicenseService::OnGameReleased() {
    Game* game = licensedGame();
    hasActiveChallenge = game && !pendingChallenges.empty();
    const auto finishing = filter(pendingChallenges, isFinishing);
    pendingChallenges.clear();
    activeLicense = nullptr;
    if (!game)
        return;

    // Counted before the question is raised, so a finishing challenge carries the number that
    // includes this game: a count of 0 becomes 1 and the question says 1. Questions raised during
    // a stage carry the count before it.
    ++services.licences.find(game->LicenseId)->NumberOfIssues;
    if (finishing.empty())
        return;
    // The button is held before the question goes out, so the game cannot be finished ahead of the
    // answer. Only the first finishing challenge is asked; others were dropped with the cleared
    // list.
    services.gameManager.PreventFinishButtonActivation();
    raiseChallenge(*finishing.front(), *game);
    services.gameManager.showPendingNotifications();
}

void MovieLicenseService::raiseChallenge(const ChallengeEventData& challenge, Game& game) {
    const bool isDuringStage = challenge.executionOrder == EExecutionOrder::DuringStage;
    const NotificationPtr question = challenge.ToNotification(game, isDuringStage);
    // Without a speaker, the name tags are left in the text as they are.
    if (game.NpcCharacterForChallenge) {
        for (std::string* text : {&question->header, &question->text})
            *text = TextTags::SetNpcNameTags(*text, game.NpcCharacterForChallenge->NameLocalized());
    }
    // The header key doubles as the challenge's id, the same key that GetChallengeData looks up.
    // SaveChallengeProgress later copies these three values into the recorded answer.
    question->ChallengeData = LicenseChallengeData{challenge.headerStringKey, game.LicenseId,
                                                   services.licences.find(game.LicenseId)->NumberOfIssues};
    attachEffects(*question, challenge, game);
    if (isDuringStage)
        services.gameManager.ScheduleCompanyNotification(question, game);
    else
        services.gameManager.ScheduleActiveNotification(question, game);
}

// Expects the notification to have its effectSource already, as value() throws on an empty
// optional. The option actions are rebuilt each time, but the gains for showing the question are
// skipped once showActionApplied is set, so a reloaded question does not pay them twice.
void MovieLicenseService::attachEffects(Notification& notification, const ChallengeEventData& challenge,
                                        const Game& game) {
    const DecisionActionFactory factory(services);
    notification.OptionActionsCollection = factory.GetActions(challenge);
    if (notification.effectSource.value().showActionApplied)
        return;
    const auto gains =
        map(challenge.popUpGains(game), [&](const auto& gain) { return factory.CreateDecisionAction(gain); });
    // The gains are worked out now and captured by value, so the action still has them after this
    // method returns.
    notification.OnShowAction = [gains] {
        for (const OptionAction& gain : gains)
            gain();
    };
}

// Covers both the waiting notifications and the active ones. The lists hold pointers, so the
// effects land on the company's own notifications.
void MovieLicenseService::OnCompanyInitializedHandler() {
    const Company& company = services.company();
    for (const NotificationPtr& notification : concat(company.notifications, company.activeNotifications))
        restoreEffects(*notification);
}

void MovieLicenseService::restoreEffects(Notification& notification) {
    // Comes before the test for a source, because a first page without effects may lead to a page
    // that has some.
    if (notification.multiPageNext)
        restoreEffects(*notification.multiPageNext);
    if (!notification.effectSource)
        return;
    const EffectSource& source = *notification.effectSource;
    switch (source.kind) {
        case EffectSource::Kind::Challenge: restoreChallenge(notification, source); break;
        case EffectSource::Kind::Interview:
            // If the catalogue no longer knows the interview, the notification keeps its text but
            // gets no actions.
            if (const LicenseInterviewData* interview = services.licences.InterviewConfigById(source.headerKey)) {
                notification.OptionActionsCollection = DecisionActionFactory(services).GetActions(*interview);
                notification.imageSprite = interview->icon;
            }
            break;
        case EffectSource::Kind::IndustryReview:
            services.licencePress.attachSalesBoost(notification, source.gameId);
            break;
        case EffectSource::Kind::Announcement:
            notification.OnCloseAction = [this] { RequestMovieNewsTutorial(); };
            break;
    }
}

// Rebuilds a loaded question from the ids in its source. The game may be the one in development or
// an earlier one of the company; if the game or the challenge cannot be found, the notification is
// left as it was loaded.
void MovieLicenseService::restoreChallenge(Notification& notification, const EffectSource& source) {
    Company& company = services.company();
    const Game* unreleased = gameInDevelopment();
    const bool isUnreleased = unreleased && unreleased->id == source.gameId;
    const Game* game = isUnreleased ? unreleased : company.getGameById(source.gameId).get();
    const ChallengeEventData* challenge = GetChallengeData(source.headerKey);
    if (!game || !challenge)
        return;

    company.CharacterToAdvance = company.getStaffById(source.learnerId);
    attachEffects(notification, *challenge, *game);
    notification.imageSprite = challenge->icon;
    // A load frees the release button, so a question that was holding it up has to do so again.
    if (isUnreleased && challenge->executionOrder != EExecutionOrder::DuringStage &&
        leadsToRelease(services.licences, source.headerKey)) {
        // Brings back the two things that OnGameReleased set up, the flag and the held button.
        // Questions about a released game, those asked during a stage and those that never reach
        // the GameTitle decision leave the button free.
        hasActiveChallenge = true;
        services.gameManager.PreventFinishButtonActivation();
    }
}

} // namespace bwk
