/*
 * Turns the catalogue's true weightings into what a scripted player believes, and the company's
 * cash into what they dare to spend. Every fit and importance goes through believe, which decides
 * by skill, and by what the company has learned, whether the truth shows. The money side rests on
 * largestWithinReach: it finds the biggest game the company can carry, and spareCash then holds
 * back the price of one. Nothing is cached, so answers follow the company's present state.
 */
#include "support/player/career/Judgement.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/player/career/Designer.h"

namespace bwk {
namespace {

// The lowest belief that a careless player can draw.
constexpr double WORST_FIT = 0.6;
constexpr double MIDDLING_FIT = 0.8;
// Used twice: as the running costs to hold back, and as the most that expected sales may count
// for.
constexpr double MONTHS_IN_RESERVE = 4;
constexpr double WEEKS_OF_SALES_EXPECTED = 3;
constexpr double SHARE_OF_SALES_COUNTED_ON = 0.5;

// Research, staff, budget and tech level are firm demands. Experts and feature worth only make
// success likely, and are waived when time is running out.
struct SizeNeeds {
    bool (Company::*isResearched)() const;
    std::size_t staff;
    /// For the concept and its features.
    double budget;
    /// What the whole game costs. It is never spent on anything else, in case the present game flops.
    double reserve;
    /// Of the latest engine. Reviewers mark down a big game that looks dated.
    int techLevel;
    /// Of the latest engine. Reviewers expect more of a bigger game, and room for features is all that it has more of.
    double featureWorth;
    int experts;
    GameSize size;
};

constexpr double SMALL_GAME_RESERVE = 30'000;
constexpr double MEDIUM_GAME_RESERVE = 350'000;
// Ordered from largest to smallest, because the search stops at the first size that fits. A zero
// demands nothing.
constexpr SizeNeeds LARGER_SIZES[]{
    {&Company::canDevelopAAAGames, 6, 40'000'000, 40'000'000, 5, Judgement::WORTH_FOR_AAA, 2, GameSize::aaa},
    {&Company::canDevelopLargeGames, 5, 4'000'000, 10'000'000, 3, 0, 0, GameSize::large},
    {&Company::canDevelopMediumGames, 2, 250'000, MEDIUM_GAME_RESERVE, 0, 0, 0, GameSize::medium},
};

/// Nobody retires without having tried.
bool isNowOrNever(const Company& company, GameSize size) {
    constexpr int YEAR_OF_LAST_CHANCE = 32;
    // An empty log also counts as never having tried.
    return company.getCurrentDate().year >= YEAR_OF_LAST_CHANCE &&
           std::ranges::none_of(company.gameLog, [size](const GamePtr& game) { return game->GameSize() == size; });
}

const SizeNeeds* largestWithinReach(const Company& company) {
    // Without an engine both tech level and worth are 0, which rules out all but a medium game.
    const ResearchItems parts = company.engines.empty() ? ResearchItems{} : company.engines.back()->convertedParts;
    const ResearchItemPtr graphics = Designer::finestGraphics(parts);
    const int techLevel = graphics ? graphics->techLevel.value() : 0;
    const int experts = BWKExtensions::count(company.staff, [](const auto& one) { return !one->flags.expert.empty(); });
    for (const SizeNeeds& needs : LARGER_SIZES) {
        const bool isPossible = (company.*needs.isResearched)() && company.staff.size() >= needs.staff &&
                                company.cash() >= needs.budget && techLevel >= needs.techLevel;
        const bool isPromising = experts >= needs.experts && Judgement::worthOf(parts) >= needs.featureWorth;
        // The last chance excuses a lack of experts or features, but never a lack of money, staff,
        // research or graphics.
        if (isPossible && (isPromising || isNowOrNever(company, needs.size)))
            return &needs;
    }
    return nullptr;
}

/// The sales card shows well enough how the latest game is going.
double salesToCome(const Company& company) {
    // Only the latest game counts, even if an older one were still selling.
    if (company.gameLog.empty() || !company.gameLog.back()->isOnSale())
        return 0;
    const double toCome = WEEKS_OF_SALES_EXPECTED * company.gameLog.back()->nextSalesCash.value_or(0);
    // With 100,000 due next and monthly costs of 50,000, the 300,000 expected is cut to 200,000.
    // One hit therefore cannot talk the player into spending far ahead.
    return std::clamp(toCome, 0.0, General::getMonthlyCosts(company) * MONTHS_IN_RESERVE);
}

} // namespace

// Careless players ignore the truth and get a new number between 0.6 and 1 at each call, so keep
// the result where it has to stay the same. A fair player assumes 0.8 until the company has seen
// the real figure.
double Judgement::believe(double truth, bool hasBeenShown) {
    if (isCareless())
        return WORST_FIT + (1 - WORST_FIT) * random();
    return isVeteran() || hasBeenShown ? truth : MIDDLING_FIT;
}

// Counts as known once the company's knowledge holds this very pair of topic and genre.
double Judgement::fit(const TopicType& topic, const GameGenreType* genre) {
    const bool isKnown = std::ranges::any_of(services.company().knowledge->combos, [&](const KnowledgeItemType& combo) {
        return combo.topicId == topic.id && combo.genreId == genre->id;
    });
    return believe(GameGenre::getGenreWeighting(topic.genreWeightings, genre), isKnown);
}

double Judgement::fit(const TopicType& topic, std::string_view audience) {
    return believe(General::GetAudienceWeighting(topic.audienceWeightings, std::string(audience)),
                   Knowledge::hasTopicAudienceWeightingKnowledge(services.company(), topic, audience));
}

double Judgement::fit(const PlatformType& platform, const GameGenreType* genre) {
    return believe(GameGenre::getGenreWeighting(platform.genreWeightings, genre),
                   Knowledge::hasPlatformGenreWeightingKnowledge(services.company(), platform, genre));
}

double Judgement::fit(const PlatformType& platform, std::string_view audience) {
    return believe(Platforms::getPlatformsAudienceWeighting(platform.audienceWeightings, audience, true),
                   Knowledge::hasPlatformAudienceWeightingKnowledge(services.company(), platform, audience));
}

// What is known depends on the game as well as on the area, so one area can be known for one game
// and assumed for another.
double Judgement::importance(const BaseMission& area, const Game& game) {
    return believe(services.missions.getGenreWeighting(area, game),
                   Knowledge::hasMissionWeightingKnowledge(services.company(), area.id, game, true));
}

double Judgement::worthOf(const ResearchItems& features) {
    // Parts with a tech level count for nothing here, since they are judged by that level instead.
    // A missing value counts as 0.
    return BWKExtensions::sum(features,
                              [](const ResearchItemPtr& one) { return one->techLevel ? 0 : one->v.value_or(0); });
}

GameSize Judgement::sizeWithinReach() const {
    // Null means that no larger size is within reach, so a small game is always the fallback.
    const SizeNeeds* needs = largestWithinReach(services.company());
    return needs ? needs->size : GameSize::small;
}

double Judgement::spareCash() const {
    const Company& company = services.company();
    // No reserve, debt or running costs are held back, so the whole balance can go at once.
    if (isCareless())
        return company.cash();
    const SizeNeeds* needs = largestWithinReach(company);
    // Small games do not pay for an office, even while there is no team for a larger one.
    const double nextGame = needs                      ? needs->reserve
                            : company.currentLevel > 1 ? MEDIUM_GAME_RESERVE
                                                       : SMALL_GAME_RESERVE;
    // The payback is owed only while a bailout is outstanding.
    const double debt = company.flags.bailoutAmount > 0 ? company.flags.bailoutPaybackAmount : 0;
    // May be negative, and then canSpare allows only what is free. In the garage, with 100,000 in
    // cash, monthly costs of 8,000 and neither debt nor sales, 100,000 - 30,000 - 32,000 leaves
    // 38,000.
    return company.cash() - nextGame - debt - MONTHS_IN_RESERVE * General::getMonthlyCosts(company) +
           SHARE_OF_SALES_COUNTED_ON * salesToCome(company);
}

} // namespace bwk
