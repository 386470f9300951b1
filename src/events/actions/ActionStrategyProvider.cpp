/*
 * Turns the gains attached to an option into actions that run when the player chooses it.
 * challengeAction looks in a table of plain strategies first and then builds the actions that need
 * more than the gain, while interviewAction has a short choice of its own. The strategies look up
 * their game when they run, but experience and review matches are bound to a person or game when
 * the action is built. Actions hold the services by reference, so the services must outlive them.
 * The gains share amountOf and applied for their arithmetic.
 */
#include "events/actions/ActionStrategyProvider.h"

#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "engine/system/Unicode.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Promotions.h"

#include <cmath>

namespace bwk::ActionStrategyProvider {
namespace {

// The arithmetic of a gain.

bool multiplies(const GainTerms& gain) {
    return gain.applicationMethod == EApplication::Multiplication;
}

// Whatever is neither a product nor a percentage counts as a sum, and that includes
// EApplication::None. Code that must ignore None has to test for it separately, as bookCash and
// ExperienceAction do.
bool adds(const GainTerms& gain) {
    return !multiplies(gain) && gain.applicationMethod != EApplication::Percentage;
}

/// The same gain for something that is counted in whole numbers.
GainTerms truncated(GainTerms gain) {
    // Rounds towards zero, so 2.7 becomes 2 and -2.7 becomes -2. The parameter is a copy, and the
    // caller's gain keeps its fraction.
    gain.value = std::trunc(gain.value);
    return gain;
}

/// What the gain comes to against a base. Multiplying nothing would be no gain at all, so 0 counts as 1.
double amountOf(const GainTerms& gain, double base) {
    // The number behind effectType serves as a factor that gives the gain its direction. With a
    // factor of 1 and a base of 200, a value of 0.1 comes to 20 as a percentage and to 0.1 as a
    // sum.
    const double signedValue = gain.value * static_cast<int>(gain.effectType);
    if (multiplies(gain))
        return (base == 0 ? 1 : base) * signedValue;
    return adds(gain) ? signedValue : base * signedValue;
}

/// The base after the gain: a product replaces it, anything else is added.
double applied(const GainTerms& gain, double base) {
    // With a factor of 1, a base of 100 and a value of 0.2, a product leaves 20, a percentage 120
    // and a sum 100.2.
    return multiplies(gain) ? amountOf(gain, base) : base + amountOf(gain, base);
}

// Money and fans.

Game* lastRelease(RulesServices& services) {
    // The log keeps ownership, and callers must be ready for null.
    return BWKExtensions::last(services.company().gameLog).get();
}

/// Books a money gain and returns the change. A sum to add is counted in copies of the game.
std::optional<double> bookCash(Company& company, const GainTerms& gain, const Game* pricedBy) {
    // A sum cannot be turned into money without a game to price it, so it is skipped, as is a gain
    // without a method. The empty result tells CurrencyAction that there is nothing to record.
    if (gain.applicationMethod == EApplication::None || (adds(gain) && !pricedBy))
        return std::nullopt;
    // adjustCash takes a difference, but amountOf gives the new total for a product, so the
    // present cash is subtracted. Cash of 5000 times 1.5 is 7500, and 2500 is booked. A sum of
    // 1000 copies at a unit price of 20 books 20000, and a percentage is already a difference.
    double change = amountOf(gain, company.cash());
    if (adds(gain))
        change *= pricedBy->unitPrice;
    else if (multiplies(gain))
        change -= company.cash();
    company.adjustCash(change, BWKExtensions::LocalizeTerm(gain.stringKey, "license_challenge"));
    return change;
}

// Books the money and notes the change on the newest completed challenge, from where
// TextTags::SetExpensesTags adds it up. The challenge must therefore be on the game's list before
// this runs.
void CurrencyAction(RulesServices& services, const GainTerms& gain) {
    Game* game = subjectGame(services);
    const auto change = bookCash(services.company(), gain, game);
    // The show's owners may refund their challenges later.
    if (change && game && !game->CompletedLicenseChallenges.empty())
        game->CompletedLicenseChallenges.back().CashGain = *change;
}

// Prices by the last release even while another game is in development, and records nothing that
// could be refunded.
void InterviewCurrencyAction(RulesServices& services, const GainTerms& gain) {
    bookCash(services.company(), gain, lastRelease(services));
}

void FanBaseAction(RulesServices& services, const GainTerms& gain) {
    Company& company = services.company();
    const auto fans = static_cast<double>(company.fans());
    // A percentage keeps its fraction until the end, since 0.1 cut to a whole number would be
    // nothing: 1005 fans at 0.1 give 100.5, which is booked as 100.
    company.adjustFans(std::trunc(amountOf(multiplies(gain) ? truncated(gain) : gain, fans)));
}

void ResearchBoostAction(RulesServices& services, const GainTerms& gain) {
    Company& company = services.company();
    company.adjustRP(amountOf(truncated(gain), company.researchPoints()));
    services.gameManager.RedrawStatsPanel();
}

// The game.

void HypeImpactAction(RulesServices& services, const GainTerms& gain) {
    // A product may also reach the last release when nothing is in development. Other gains need a
    // game in development and are dropped without one.
    if (Game* game = multiplies(gain) ? subjectGame(services) : services.company().currentGame.get())
        game->hypePoints = applied(gain, game->hypePoints);
}

void ReviewImpactAction(RulesServices& services, const GainTerms& gain) {
    if (const auto& game = services.company().currentGame)
        game->bonusScore = applied(gain, game->bonusScore);
}

void SalesBoostAction(RulesServices& services, const GainTerms& gain) {
    // A factor keeps its fraction: a rank of 40 times 1.5 is 60, while a factor cut to 1 would
    // change nothing.
    if (const auto& game = services.company().currentGame)
        game->currentSalesRank = applied(multiplies(gain) ? gain : truncated(gain), game->currentSalesRank);
}

void InterviewSalesBoostAction(RulesServices& services, const GainTerms& gain) {
    Game* game = lastRelease(services);
    if (!game)
        return;
    // Works on a copy because the gain belongs to the action. A sum counts copies and is priced
    // before it is cut to whole money: 10 copies at 7.99 make 79.9 and then 79. Cutting first
    // would not remove the fraction that the price brings in.
    GainTerms terms = gain;
    if (adds(gain))
        terms.value *= game->unitPrice;
    game->totalSalesCash = applied(multiplies(gain) ? terms : truncated(terms), game->totalSalesCash);
}

template <int GameRecord::* points>
void PointsAction(RulesServices& services, const GainTerms& gain) {
    const auto game = services.company().currentGame;
    if (!game)
        return;
    int& count = (*game).*points;
    // Points never fall below zero: taking 5 from 12 leaves 7, but taking 5 from 3 leaves 0. The
    // product or percentage of a count may have a fraction, which is rounded down.
    count = std::max(0, BWKExtensions::FloorToInt(applied(truncated(gain), count)));
    services.gameManager.RedrawStatsPanel();
}

template <TargetAudience audience>
void AudienceAction(RulesServices& services, const GainTerms& gain) {
    const auto game = services.company().currentGame;
    if (!game || !game->topic)
        return;
    // The number behind the audience is its key in the weightings. A topic without weightings, or
    // without this key, stays as it is.
    const auto index = static_cast<int>(audience);
    const auto& weightings = game->topic->audienceWeightings;
    if (!weightings || !weightings->ValidKey(index))
        return;
    // Other games may share the topic, so this one gets a copy of its own.
    auto topic = std::make_shared<TopicType>(*game->topic);
    topic->audienceWeightings.value().set(index, applied(gain, (*weightings)[index]));
    // This has to come last, because weightings refers into the old topic, which may be destroyed
    // once the game lets go of it.
    game->topic = std::move(topic);
}

// Here the value is the version of a copy protection and not an amount. A version of 0, or one
// without a research item, adds nothing to the game.
void PiracyAction(RulesServices& services, const GainTerms& gain) {
    const auto game = services.company().currentGame;
    const auto version = static_cast<int>(gain.value);
    if (!game || version == 0)
        return;
    if (auto copyProtection = ResearchItem::GetDrmResearchItem(version))
        game->features.push_back(std::move(copyProtection));
}

// The effect type alone decides: None lets the finish button become active, and anything else
// releases the game in development, if there is one.
void GameAction(RulesServices& services, const GainTerms& gain) {
    if (gain.effectType == EEffect::None)
        services.gameManager.AllowFinishButtonActivation();
    else if (services.company().currentGame)
        services.gameManager.ReleaseGame();
}

void EnginePartAction(RulesServices& services, const GainTerms& gain) {
    // An instant reward belongs to the game in development, a later one to the game released last.
    const Game* game = gain.isInstant ? services.company().currentGame.get() : lastRelease(services);
    // try_emplace keeps an existing entry, so the first reward for a licence stands and later ones
    // are ignored.
    if (game && !game->LicenseId.empty())
        services.company().selectedMovieLicenseEnginePartReward.try_emplace(game->LicenseId, gain.stringKey);
}

void QuizEntryAction(RulesServices& services, const GainTerms&) {
    if (const auto& game = services.company().currentGame)
        game->RewardQuizPoint();
}

void SliderImpactAction(RulesServices& services, const GainTerms& gain) {
    if (const auto& game = services.company().currentGame)
        game->missionToCheck = gain.stringKey;
}

// Gains that are tied to a person or a game from the moment the question is asked.

OptionAction ExperienceAction(RulesServices& services, const GainTerms& gain, std::weak_ptr<Character> learner) {
    // The weak pointer does not keep the person alive, and someone who has left the staff by the
    // time the option is chosen gains nothing.
    return {[&services, gain, learner] {
        const auto person = learner.lock();
        const bool isStillHere = BWKExtensions::contains(services.company().staff, person);
        if (isStillHere && gain.applicationMethod != EApplication::None) {
            Promotions promotions(services);
            // giveExperience gets the difference and not the new total: 100 points times 1.5 are
            // 150, so 50 are given.
            promotions.giveExperience(person, applied(gain, person->Experience()) - person->Experience());
            promotions.announce();
        }
        // Cleared even when nobody gained anything, so that the next question does not inherit
        // this person.
        services.company().CharacterToAdvance.reset();
    }};
}

/// A point of review score for the game in development if the press will approve, and one off if not.
OptionAction ReviewMatchAction(RulesServices& services, std::function<bool(const Game&)> pleasesPress) {
    // Remembers the game that is in development now. If another one has taken its place when the
    // action runs, the score still goes to the game that was asked about, provided that it still
    // exists.
    return {[asked = std::weak_ptr(services.company().currentGame), pleasesPress = std::move(pleasesPress)] {
        if (const auto game = asked.lock())
            game->bonusScore += pleasesPress(*game) ? 1 : -1;
    }};
}

OptionAction ScoreAudienceReviewMatch(RulesServices& services, const std::string& challengeId,
                                      TextPredicate::EAudience audience, std::string_view audienceName) {
    // Both the licence's review reference and the game's own audience must match for the point;
    // otherwise one is lost. audienceName has to be lower case to be found, and it is a view, so
    // its characters must outlive the action. The string literals passed below do.
    return ReviewMatchAction(services, [&services, challengeId, audience, audienceName](const Game& game) {
        return services.licences.HasReviewReferenceForAudience(challengeId, audience) &&
               Unicode::toLower(game.targetAudience).find(audienceName) != std::string::npos;
    });
}

using Strategy = void (*)(RulesServices&, const GainTerms&);

// The gain is copied into the action, so the decision it came from need not exist any longer when
// the player chooses.
OptionAction toAction(Strategy strategy, RulesServices& services, const GainTerms& gain) {
    return {[strategy, &services, gain] { strategy(services, gain); }};
}

// Holds the abilities that need nothing beyond the services and the gain. Those that also depend
// on the challenge, the choice or a person are built in challengeAction.
constexpr std::pair<EAbility, Strategy> STRATEGIES[] = {
    {EAbility::Currency, CurrencyAction},
    {EAbility::FanBase, FanBaseAction},
    {EAbility::HypeImpact, HypeImpactAction},
    {EAbility::ReviewImpact, ReviewImpactAction},
    {EAbility::Piracy, PiracyAction},
    {EAbility::SalesBoost, SalesBoostAction},
    {EAbility::DesignBoost, PointsAction<&GameRecord::designPoints>},
    {EAbility::TechPointBoost, PointsAction<&GameRecord::technologyPoints>},
    {EAbility::BugsBoost, PointsAction<&GameRecord::bugs>},
    {EAbility::ResearchBoost, ResearchBoostAction},
    {EAbility::AudienceY, AudienceAction<TargetAudience::young>},
    {EAbility::AudienceE, AudienceAction<TargetAudience::everyone>},
    {EAbility::AudienceM, AudienceAction<TargetAudience::mature>},
    {EAbility::GameTitle, GameAction},
    {EAbility::EnginePart, EnginePartAction},
    {EAbility::QuizEntry, QuizEntryAction},
    {EAbility::SliderImpact, SliderImpactAction},
};

} // namespace

// The game in development comes first, then the last release. The result is borrowed from the
// company and may be null, so it should be fetched anew for each action and not stored.
Game* subjectGame(RulesServices& services) {
    const auto& current = services.company().currentGame;
    return current ? current.get() : lastRelease(services);
}

OptionAction challengeAction(RulesServices& services, const DecisionType& gain, const std::string& challengeId,
                             int choice) {
    for (const auto& [ability, strategy] : STRATEGIES)
        if (ability == gain.abilityType)
            return toAction(strategy, services, gain);

    using Audience = TextPredicate::EAudience;
    switch (gain.abilityType) {
        case EAbility::DialogView: return DialogueAction(services, gain);
        // The person is read now, while the question is being set up, because CharacterToAdvance
        // may have been cleared or changed when the action runs.
        case EAbility::RandomCharacterXp:
            return ExperienceAction(services, gain, services.company().CharacterToAdvance);
        case EAbility::CharacterXp: return ExperienceAction(services, gain, services.company().PlayerCharacter());
        case EAbility::ScoredReviewMatch:
            return ReviewMatchAction(services, [&services, challengeId, choice](const Game&) {
                return services.licences.HasReviewReference(challengeId, choice);
            });
        case EAbility::ScoreAudienceReviewMatchE:
            return ScoreAudienceReviewMatch(services, challengeId, Audience::Everyone, "everyone");
        case EAbility::ScoreAudienceReviewMatchM:
            return ScoreAudienceReviewMatch(services, challengeId, Audience::Mature, "mature");
        case EAbility::ScoreAudienceReviewMatchY:
            return ScoreAudienceReviewMatch(services, challengeId, Audience::Young, "young");
        // An action without a function does nothing when called, so callers need no special case
        // for an unknown ability.
        default: return {};
    }
}

// Currency and sales boosts have versions of their own here, which work on the last release, while
// the fan gain is shared with the challenges.
OptionAction interviewAction(RulesServices& services, const LicenseInterviewData::DecisionType& gain) {
    using Ability = LicenseInterviewData::EAbility;
    switch (gain.abilityType) {
        case Ability::DialogView: return InterviewDialogueAction(services, gain);
        case Ability::Currency: return toAction(InterviewCurrencyAction, services, gain);
        case Ability::FanBase: return toAction(FanBaseAction, services, gain);
        case Ability::SalesBoost: return toAction(InterviewSalesBoostAction, services, gain);
        default: return {};
    }
}

// Choosing the option only puts the gain on the company's list and applies nothing yet. The whole
// decision is copied, with the ability type that challengeAction needs to pick a strategy.
OptionAction DelayAction(RulesServices& services, const DecisionType& gain) {
    return {[&services, gain] { services.company().delayedNotificationActions.push_back(gain); }};
}

} // namespace bwk::ActionStrategyProvider
