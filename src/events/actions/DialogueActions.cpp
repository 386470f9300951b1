/*
 * Asks the follow-up question that a gain leads to, built from the challenge or interview found
 * under the gain's key. The lookup happens when the action is made, but the company, the game and
 * the learner are read when it runs. Running it fills a notification with text, options, their
 * actions and an effect source, and then either shows it at once or schedules it. Both kinds of
 * question share the steps for names, delay and delivery.
 */
#include "catalogue/genres/GameGenreType.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/actions/ActionStrategyProvider.h"
#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk::ActionStrategyProvider {
namespace {

using namespace TextTags;

// The speaker is the character stored on the game. When there is none, the text comes back with
// its NPC tags untouched.
std::string withNames(std::string text, const Company& company, const Game& game) {
    text = SetProperCompanyTitleTags(text, company.name);
    text = SetProperGameTitleTags(text, game.title);
    text = SetPlayerNameTags(text, company.PlayerName());
    const auto& speaker = game.NpcCharacterForChallenge;
    return speaker ? SetNpcNameTags(text, speaker->NameLocalized()) : text;
}

// Applied only to the description of a challenge; headers and interviews get names alone. A game
// without a genre keeps its genre tags unreplaced.
std::string withGameFacts(std::string text, const Game& game, GameManager& gameManager) {
    if (game.genre)
        text = SetProperGenreTags(text, game.genre->NameLocalized());
    text = SetRandomGenreTags(text, gameManager);
    text = SetPreviousRandomGenreTags(text, &game);
    text = SetCurrentPlatformTags(text, &game);
    return SetCurrentGameEngineTags(text, &game);
}

/// What challenges and interviews have in common.
template <typename Question>
NotificationPtr toNotification(const Question& question, const std::string& description, const Company& company,
                               const Game& game, double delay) {
    auto notification = std::make_shared<Notification>(withNames(question.LocalizedHeader(), company, game),
                                                       withNames(description, company, game));
    notification->options = question.LocalizedButtonStrings(&game);
    // A negative delay counts as none: -2 becomes 0, and ask then shows the question immediately.
    notification->weeksUntilFired = std::max(delay, 0.0);
    notification->isMandatory = true;
    return notification;
}

// Any delay above zero, even a fraction of a week, goes through the game manager's schedule. The
// question must be complete by now, since nothing is added to it afterwards.
void ask(RulesServices& services, const NotificationPtr& question, const Game& game) {
    if (question->weeksUntilFired > 0)
        services.gameManager.ScheduleCompanyNotification(question);
    else
        services.ui.redrawNotification(question, game.title);
}

// Takes the first matching gain in option order, or null. The pointer leads into the challenge's
// own data, and if several options train someone, only the first one's value is quoted in the
// question.
const DecisionType* findExperienceGain(const ChallengeEventData& challenge) {
    for (const auto& option : challenge.gainsCollection)
        for (const auto& gain : option.decisions)
            if (gain.abilityType == EAbility::RandomCharacterXp)
                return &gain;
    return nullptr;
}

void askChallenge(RulesServices& services, const ChallengeEventData& challenge, double delay) {
    Company& company = services.company();
    const Game* game = subjectGame(services);
    if (!game)
        return;

    const auto question = toNotification(challenge, challenge.LocalizedDescription(*game), company, *game, delay);
    question->text = withGameFacts(question->text, *game, services.gameManager);

    const DecisionType* experience = findExperienceGain(challenge);
    const CharacterPtr learner = experience ? company.GetAnyEmployee() : nullptr;
    // Assigned even when there is no learner, so that somebody chosen for an earlier question does
    // not remain in place for this one.
    company.CharacterToAdvance = learner;
    if (learner)
        question->text = SetCharacterTags(question->text, learner->NameLocalized(), experience->value);

    question->iconType = NotificationIconType::Challenges;
    question->category = NotificationCategory::Challenges;
    question->OptionActionsCollection = DecisionActionFactory(services).GetActions(challenge);
    question->ChallengeData =
        LicenseChallengeData{challenge.headerStringKey, game->LicenseId, game->LicenseIssueNumber};
    // A follow-up has no gains for being shown, and must not acquire any by being loaded.
    question->effectSource = EffectSource{.kind = EffectSource::Kind::Challenge,
                                          .headerKey = challenge.headerStringKey,
                                          .gameId = game->id,
                                          .learnerId = learner ? learner->id : "",
                                          .showActionApplied = true};
    ask(services, question, *game);
}

void askInterview(RulesServices& services, const LicenseInterviewData& interview, double delay) {
    const Company& company = services.company();
    // Interviews are about the last game in the log, whereas challenges prefer the one in
    // development. Without a logged game, nothing is asked.
    const auto game = BWKExtensions::last(company.gameLog);
    if (!game)
        return;

    const auto question = toNotification(interview, interview.LocalizedDescription(game.get()), company, *game, delay);
    question->iconType = NotificationIconType::LocalNewsAndMedia;
    question->OptionActionsCollection = DecisionActionFactory(services).GetActions(interview);
    question->effectSource = EffectSource{EffectSource::Kind::Interview, interview.headerStringKey, game->id};
    ask(services, question, *game);
}

/// Only a question that follows at once keeps the dialog open; otherwise its option could be chosen, and paid, twice.
OptionAction::Kind kindOf(const GainTerms& gain) {
    // This mirrors the test in ask: a value of 2 schedules the question and gives Effect, while 0
    // or -1 shows it now and gives Dialogue.
    return gain.value > 0 ? OptionAction::Kind::Effect : OptionAction::Kind::Dialogue;
}

} // namespace

// An unknown key gives an empty action here, before anything is shown.
OptionAction DialogueAction(RulesServices& services, const GainTerms& gain) {
    const ChallengeEventData* next = services.movieLicenseService.GetChallengeData(gain.stringKey);
    if (!next)
        return {};
    // The action holds a pointer to the challenge and a reference to the services, so both must
    // outlive it. Only the delay is copied.
    return {[&services, next, delay = gain.value] { askChallenge(services, *next, delay); }, kindOf(gain)};
}

// Works like DialogueAction, but looks the key up among the interviews of the licence catalogue.
OptionAction InterviewDialogueAction(RulesServices& services, const GainTerms& gain) {
    const LicenseInterviewData* next = services.licences.InterviewConfigById(gain.stringKey);
    if (!next)
        return {};
    return {[&services, next, delay = gain.value] { askInterview(services, *next, delay); }, kindOf(gain)};
}

} // namespace bwk::ActionStrategyProvider
