/*
 * Fills in the concept of a new game and weighs licensed shows and publishers' deals, all by one
 * measure. The free options are gathered first, then narrowed by whatever the game, show or deal
 * has settled, and bestIdea() scores each remaining combination through promiseOf(). Shows and
 * deals are accepted by comparing their best promise with that of the company's own best idea. The
 * random part of the score makes two searches over the same options differ a little. The concept
 * is filled in before development starts, because the choice of graphics depends on the engine.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "catalogue/topics/Topics.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Concept.h"
#include "support/player/Messages.h"
#include "support/player/career/Designer.h"

namespace bwk {
namespace {

using BWKExtensions::contains;
using BWKExtensions::filter;

/// Sales grow much faster than the quality of a game.
constexpr double QUALITY_EXPONENT = 4;
/// By size of game: what each owner of a platform brings in on average, most of whom never hear of the game.
constexpr double INCOME_PER_OWNER[]{0.2, 0.7, 0.9, 1.3};
/// A combination that has not been tried yields twice the research points, and teaches something.
constexpr double NOVELTY_BONUS = 1.2;
// Applies only when the very last game had the same topic and genre. An older match is neither
// rewarded nor punished.
constexpr double REPETITION_PENALTY = 0.1;
/// Few focus areas matter to a casual game, so a large team makes less of it.
constexpr double CASUAL_PENALTY = 0.5;
/// A platform's licence has to pay for itself over a few games.
constexpr double LICENCE_SHARE_OF_SPARE_CASH = 0.4;
/// A publisher's audience makes up for a somewhat worse idea than the company's own.
constexpr double DEAL_TOLERANCE = 0.45;
/// The fans of a show make up for a little less.
constexpr double SHOW_TOLERANCE = 0.6;
// Lowest score of the last game, made at the same size, that lets a later MMO go ahead.
constexpr double SCORE_IN_FORM = 8;
// Asked of topic and genre before an MMO is begun.
constexpr double GREAT_FIT = 0.95;
// Asked of second genres and second platforms, and of the areas in which an expert counts towards
// an AAA game.
constexpr double GOOD_FIT = 0.85;

// The enum's value is the index into its JSON names. Deals and platforms are checked against sizes
// by this name.
std::string nameOf(GameSize size) {
    return std::string(jsonEnumNames(size)[static_cast<std::size_t>(size)]);
}

// Topics are compared by id but genres by address, so both genres must come from the same
// catalogue.
bool combines(const Game& game, const TopicPtr& topic, const GameGenreType* genre) {
    return game.topic->id == topic->id && game.genre == genre;
}

// A game without locked settings gets a default set, which spares the callers a check.
LockedSettingsType locksOf(const Game& game) {
    return game.flags.lockedSettings.value_or(LockedSettingsType{});
}

} // namespace

Designer::Designer(GameApplication& app, Judgement& judgement)
    : app(app), services(app.services), judgement(judgement) {}

void Designer::designGame() {
    app.advance(0.6);
    const Company& company = services.company();
    const Game& game = *company.currentGame;
    // Comes before the locks, the size and the options are read, so that whatever picking a show
    // settles in the current game is kept to. A contract or a sequel rules a show out.
    if (!services.gameManager.currentContract && game.sequelTo.empty())
        considerLicensedShow();

    const LockedSettingsType locks = locksOf(game);
    const GameSize size = chooseSize(game);
    const Options options = optionsFor(game, size);
    const Idea idea = bestIdea(options).first;

    Player::ConceptChoices choices;
    // From here on, a choice is mostly filled in only where it differs from what the game already
    // has. Fields left empty are not touched by this plan.
    if (idea.topic != game.topic)
        choices.topic = idea.topic->NameLocalized();
    if (idea.genre != game.genre)
        choices.genre = idea.genre->NameLocalized();
    // The condition covers both tests before the question mark: a locked or already chosen second
    // genre means that none is looked for.
    if (const auto* second = locks.secondGenre || game.secondGenre ? nullptr : chooseSecondGenre(idea))
        choices.secondGenre = second->NameLocalized();
    // A second platform is considered only when the first is being chosen here, so a platform that
    // is already in place stays as it is.
    if (!locks.platform && !contains(game.platforms, idea.platform)) {
        choices.platforms = {idea.platform->NameLocalized()};
        if (const PlatformPtr second = chooseSecondPlatform(idea, options))
            choices.platforms.push_back(second->NameLocalized());
    }
    // The last engine in the company's list is the one to use, and wantsMmo() looks for MMO
    // support in that same engine.
    if (!company.engines.empty() && game.engine != company.engines.back())
        choices.engine = company.engines.back()->name;
    if (size != game.GameSize())
        choices.size = size;
    if (idea.audience != game.targetAudience)
        choices.audience = static_cast<TargetAudience>(audienceIndex(idea.audience));
    choices.mmo = !locks.mmo && wantsMmo(idea, size);

    Player::fillConcept(app, choices);
    // The graphics are chosen only now, since they are looked up for the engine that the game has
    // once the concept is filled in.
    Player::startDevelopment(app, chooseGraphics(game));
}

void Designer::considerLicensedShow() {
    constexpr double CHANCE = 0.5;
    const Company& company = services.company();
    // A condition on game size is held against the size within the player's reach, as the game has
    // none settled yet. Other conditions are handed the number of staff.
    const auto isMet = [&](const LicencePrerequisite& condition) {
        return condition.prerequisite == EPrerequisite::GameSize
                   ? judgement.sizeWithinReach() >= condition.gameSize()
                   : condition.HandlePrerequisiteOperation(static_cast<int>(company.staff.size()));
    };
    // A show qualifies when its conditions are met, five times its cost can be spared and no
    // logged game has used its licence. A show for 200'000 thus needs 1'000'000 to spare.
    const auto affordable = filter(company.movieLicenses, [&](const MovieLicenceData* show) {
        return std::ranges::all_of(show->restrictions.prerequisite, isMet) && judgement.canSpare(5 * show->cost) &&
               std::ranges::none_of(company.gameLog, [&](const GamePtr& made) { return made->LicenseId == show->id; });
    });
    if (affordable.empty() || !judgement.feelsLike(CHANCE))
        return;
    const MovieLicenceData& show = *affordable[judgement.pick(affordable.size())];
    Options options = freeOptions(judgement.sizeWithinReach());
    // Must be worked out before the options are narrowed to the show, or the show would be
    // compared with itself.
    const double ownPromise = bestIdea(options).second;
    options.topics = {show.ToTopic()};
    // Only the first of the permitted genres is considered.
    if (!show.restrictions.genres.empty())
        options.genres = {services.gameGenre.GetFrom(show.restrictions.genres.front())};
    // With an own promise of 1'000, the show has to exceed 600. A careless player takes it without
    // comparing.
    if (judgement.isCareless() || bestIdea(options).second > SHOW_TOLERANCE * ownPromise)
        Player::pickShow(app, options.topics.front()->NameLocalized());
}

// Keeps the game's present size when the wanted one is locked, when a chosen platform does not
// support it, or when it would take an MMO below large. Empty platform slots raise no objection.
GameSize Designer::chooseSize(const Game& game) const {
    LockedSettingsType locks = locksOf(game);
    const GameSize wanted = judgement.sizeWithinReach();
    const bool suitsPlatforms = std::ranges::all_of(game.platforms, [&](const PlatformPtr& platform) {
        return !platform || Platforms::doesPlatformSupportGameSize(*platform, nameOf(wanted));
    });
    const bool isTooSmall = game.flags.mmo && wanted < GameSize::large;
    return locks.gameSize[wanted] || !suitsPlatforms || isTooSmall ? game.GameSize() : wanted;
}

// Everything the company could choose at this size if nothing were settled. Until it can set an
// audience, the only one is "everyone".
Designer::Options Designer::freeOptions(GameSize size) const {
    const Company& company = services.company();
    Options options{.topics = company.topics,
                    .genres = services.general.getAvailableGenres(company),
                    .audiences = {"everyone"},
                    .platforms = {},
                    .size = size};
    if (company.canSetTargetAudience())
        options.audiences.assign(AUDIENCE_NAMES.begin(), AUDIENCE_NAMES.end());
    options.platforms = filter(services.platforms.getPlatformsOnMarket(company), [&](const PlatformPtr& platform) {
        // A licence that is already owned costs nothing more.
        const double licence = contains(company.licencedPlatforms, platform) ? 0 : platform->licencePrize;
        // The PC skips both money checks, but not the check on size below. Elsewhere, a licence
        // for 400'000 needs 400'000 / 0.4 = 1'000'000 to spare, and the cash must exceed four
        // times the development costs.
        const bool isAffordable =
            platform->id == Platforms::PC_STR || (judgement.canSpare(licence / LICENCE_SHARE_OF_SPARE_CASH) &&
                                                  company.cash() > 4 * static_cast<double>(platform->developmentCosts));
        return isAffordable && Platforms::doesPlatformSupportGameSize(*platform, nameOf(size));
    });
    return options;
}

// A settled choice becomes a list of one, so bestIdea() can only return it. Topic and genre count
// as settled once they are set, audience and platform only when locked. A locked platform replaces
// the filtered list and so is not tested for price or size. Audiences are views of text held
// elsewhere, so the game must outlive the options.
Designer::Options Designer::optionsFor(const Game& game, GameSize size) const {
    const LockedSettingsType locks = locksOf(game);
    Options options = freeOptions(size);
    if (game.topic)
        options.topics = {game.topic};
    if (game.genre)
        options.genres = {game.genre};
    if (locks.targetAudience)
        options.audiences = {game.targetAudience};
    if (locks.platform)
        options.platforms = {game.platforms.front()};
    return options;
}

// Tries every combination and keeps the first of equals. If any list is empty, the result is an
// empty idea with a promise of -1, which loses to every real one.
std::pair<Designer::Idea, double> Designer::bestIdea(const Options& options) {
    std::pair<Idea, double> best{{}, -1};
    for (const TopicPtr& topic : options.topics)
        for (const GameGenreType* genre : options.genres) {
            // Depends on the genre alone, so it is worked out once per genre rather than for every
            // audience and platform.
            const double expertise = options.size == GameSize::aaa ? expertiseIn(genre) : 1;
            for (const std::string_view audience : options.audiences)
                for (const PlatformPtr& platform : options.platforms) {
                    const Idea idea{topic, genre, audience, platform};
                    if (const double promise = expertise * promiseOf(idea, options.size); promise > best.second)
                        best = {idea, promise};
                }
        }
    return best;
}

/// Reviewers mark an AAA game down unless three of the areas that matter to its genre are in the hands of experts.
double Designer::expertiseIn(const GameGenreType* genre) const {
    constexpr int EXPERTS_EXPECTED = 3;
    constexpr double FACTOR_PER_MISSING_EXPERT = 0.6;
    // Only a veteran knows of this rule; others see no difference between genres here.
    if (!judgement.isVeteran())
        return 1;
    const int experts = BWKExtensions::count(services.company().staff, [&](const CharacterPtr& person) {
        const BaseMission* area =
            person->flags.expert.empty() ? nullptr : services.missions.findById(person->flags.expert);
        return area && GameGenre::getGenreWeighting(area->genreWeightings, genre) > GOOD_FIT;
    });
    // One expert leaves two missing and gives 0.6 * 0.6 = 0.36. With three or more the exponent is
    // 0 and the factor 1.
    return std::pow(FACTOR_PER_MISSING_EXPERT, std::max(0, EXPERTS_EXPECTED - experts));
}

// Multiplies quality by market, then adjusts for habit and novelty. A careless player gets a
// random number instead, so bestIdea() picks blindly.
double Designer::promiseOf(const Idea& idea, GameSize size) {
    if (judgement.isCareless())
        return judgement.random();
    const Company& company = services.company();
    // The square roots make a platform's fit count for less than the topic's: 0.81 there costs as
    // much as 0.9 here. With all four fits at 0.9 the quality is 0.729, and raised to the fourth
    // power about 0.28.
    const double quality = judgement.fit(*idea.topic, idea.genre) * judgement.fit(*idea.topic, idea.audience) *
                           std::sqrt(judgement.fit(*idea.platform, idea.genre)) *
                           std::sqrt(judgement.fit(*idea.platform, idea.audience));
    // The number of owners it takes to earn back the development costs. Costs of 20'000 at 0.2 per
    // owner use up 100'000 owners, which are then taken off the market.
    const double ownersWhoPayForIt =
        static_cast<double>(idea.platform->developmentCosts) / INCOME_PER_OWNER[static_cast<std::size_t>(size)];
    const double market = services.platforms.getMarketSize(*idea.platform, company) - ownersWhoPayForIt;
    // The floor of 1 keeps a platform that cannot pay its way in the running at a tiny promise, so
    // that quality still ranks such ideas.
    double promise = std::pow(quality, QUALITY_EXPONENT) * std::max(1.0, market);
    if (judgement.isVeteran() && idea.genre == &services.gameGenre.Casual && company.currentLevel > 1)
        promise *= CASUAL_PENALTY;
    const auto isAlike = [&](const GamePtr& earlier) { return combines(*earlier, idea.topic, idea.genre); };
    // A homebody gets no bonus for something new, yet is still held back from repeating the last
    // game.
    if (!judgement.isHomebody() && std::ranges::none_of(company.gameLog, isAlike))
        promise *= NOVELTY_BONUS;
    else if (!company.gameLog.empty() && isAlike(company.gameLog.back()))
        promise *= REPETITION_PENALTY;
    // A small random share, so that close ideas do not always rank the same way.
    return promise * (1 + 0.1 * judgement.random());
}

// Returns the first genre that suits both topic and platform, not the best one. Null means that
// the game keeps a single genre.
const GameGenreType* Designer::chooseSecondGenre(const Idea& idea) {
    constexpr double CHANCE = 0.3;
    if (!services.company().canUseMultiGenre() || !judgement.feelsLike(CHANCE))
        return nullptr;
    for (const GameGenreType* genre : services.general.getAvailableGenres(services.company())) {
        const double disagreement = GameGenre::getGoldenRatio(genre) - GameGenre::getGoldenRatio(idea.genre);
        // Genres whose golden ratios lie 0.7 or more apart, such as 0.4 and -0.4, are avoided by a
        // veteran. Others may walk into the clash.
        const bool isKnownToClash = judgement.isVeteran() && std::abs(disagreement) >= 0.7;
        if (genre != idea.genre && !isKnownToClash && judgement.fit(*idea.topic, genre) > GOOD_FIT &&
            judgement.fit(*idea.platform, genre) > GOOD_FIT)
            return genre;
    }
    return nullptr;
}

// Never calls for a new licence: only platforms already licensed qualify, and they must suit genre
// and audience. Beside a first market of 1'000'000, the second needs more than 700'000. The
// largest one left is taken.
PlatformPtr Designer::chooseSecondPlatform(const Idea& idea, const Options& options) {
    const Company& company = services.company();
    if (!company.canDevelopMultiPlatform())
        return nullptr;
    const auto marketOf = [&](const PlatformPtr& one) { return services.platforms.getMarketSize(*one, company); };
    const PlatformList suitable = filter(options.platforms, [&](const PlatformPtr& other) {
        return other != idea.platform && contains(company.licencedPlatforms, other) &&
               judgement.fit(*other, idea.genre) > GOOD_FIT && judgement.fit(*other, idea.audience) > GOOD_FIT &&
               marketOf(other) > 0.7 * marketOf(idea.platform);
    });
    return suitable.empty() ? nullptr : std::ranges::max(suitable, {}, marketOf);
}

bool Designer::wantsMmo(const Idea& idea, GameSize size) {
    const Company& company = services.company();
    // An MMO counts as running until it is sold out, and one running MMO is enough to rule out
    // another.
    const auto isRunningMmo = [](const GamePtr& game) { return game->flags.mmo && !game->soldOut; };
    // An MMO pays only if it is a hit, so once the studio has seen one through, it waits until it is in form.
    const bool isInForm = !company.gameLog.empty() && company.gameLog.back()->GameSize() == size &&
                          company.gameLog.back()->score >= SCORE_IN_FORM;
    // Lets a large MMO go ahead without a recent hit as long as the company has never made an
    // extension pack. Any other size depends on form.
    const bool isNewGround = size == GameSize::large && std::ranges::none_of(company.gameLog, [](const GamePtr& game) {
                                 return game->flags.isExtensionPack;
                             });
    return size >= GameSize::large && (isInForm || isNewGround) &&
           std::ranges::none_of(company.gameLog, isRunningMmo) &&
           judgement.canAffordMmo(size, company.currentGame->LicenseCost) &&
           General::hasEnginePart(*company.engines.back(), *services.research.MMOSupport) &&
           judgement.fit(*idea.topic, idea.genre) > GREAT_FIT;
}

ResearchItemPtr Designer::finestGraphics(const ResearchItems& features) {
    // Only graphics styles carry a tech level, which is how they are told from the other features.
    const ResearchItems styles =
        filter(features, [](const ResearchItemPtr& one) { return one->techLevel.has_value(); });
    if (styles.empty())
        return nullptr;
    // Between equals the 3D style wins by its id: it is the one that leads on.
    return std::ranges::max(
        styles, {}, [](const ResearchItemPtr& style) { return std::tuple(*style->techLevel, *style->v, style->id); });
}

// Counts on the engine offering at least one style, as the result is used without a check.
std::string Designer::chooseGraphics(const Game& game) const {
    return finestGraphics(services.gameManager.getAvailableGameFeatures(game.engine.get()))->NameLocalized();
}

// Applies the deal's terms to the free options and compares the outcome with the company's own
// best idea at the same size.
double Designer::worthOf(const ProjectContract& deal) {
    const Company& company = services.company();
    const GameSize size = judgement.sizeWithinReach();
    // A careless player overlooks a size that does not match, but not a disabled deal.
    if (deal.disabled || (!judgement.isCareless() && deal.gameSize != nameOf(size)))
        return 0;
    Options options = freeOptions(size);
    const double ownPromise = bestIdea(options).second;
    if (!deal.topic.empty())
        options.topics = {services.topics.findById(deal.topic)};
    if (!deal.genre.empty())
        options.genres = {services.gameGenre.findById(deal.genre)};
    if (!deal.gameAudience.empty())
        options.audiences = {deal.gameAudience};
    // Looks among licensed platforms only. A deal for any other leaves an empty list, a promise of
    // -1 and therefore a worth of 0.
    if (!deal.platform.empty())
        options.platforms =
            filter(company.licencedPlatforms, [&](const auto& one) { return one->id == deal.platform; });
    const double promise = bestIdea(options).second;
    // The royalty ranks the deals that pass but does not help one to pass. With an own promise of
    // 1'000, a deal at 500 clears 450 and at a rate of 0.2 is worth 100, while one at 400 is worth
    // 0 at any rate.
    return promise > DEAL_TOLERANCE * ownPromise ? promise * deal.royaltyRate : 0;
}

} // namespace bwk
