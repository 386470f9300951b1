#include "platform/achievements/AchievementCatalogue.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/topics/TopicType.h"
#include "engine/system/Unicode.h"
#include "foundation/helpers/Translatable.h"
#include "platform/achievements/AchievementIds.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

using Condition = std::function<bool(Company&)>;
using TitleTest = std::function<bool(const std::string&)>;

constexpr const char* TEAL = "#00AAAA";
constexpr const char* GOLD = "#FDD017";
constexpr const char* AMBER = "#F4B300";
constexpr const char* MAROON = "#4E0000";
constexpr bool HIDDEN = true;

/// What the platform allows a game to hand out in all, before rounding.
constexpr float TOTAL_POINTS = 700;
constexpr double SUCCESSFUL_SCORE = 7;
constexpr double GOOD_COMBINATION = 0.999;
constexpr int TOP_SCORES_FOR_CULT = 3;
constexpr std::size_t LARGEST_TEAM = 7;

Condition newestGame(std::function<bool(Game&)> test) {
    return [test](Company& company) { return !company.gameLog.empty() && test(*company.gameLog.back()); };
}

// Games

bool isGoodCombination(const Game& game) {
    return game.topic && game.genre &&
           GameGenre::getGenreWeighting(game.topic->genreWeightings, game.genre, game.secondGenre) > GOOD_COMBINATION;
}

bool hasCultStatus(Company& company) {
    return company.topScoreAchievements == TOP_SCORES_FOR_CULT &&
           newestGame([](const Game& game) { return game.flags.topScore && game.isOnSale(); })(company);
}

/// An expansion pack sells as part of the game that it expands.
Condition soldWithoutPublisher(double copies) {
    return [copies](const Company& company) {
        if (company.gameLog.empty())
            return false;
        const GamePtr& newest = company.gameLog.back();
        const GamePtr expanded = newest->flags.isExtensionPack ? company.getGameById(newest->sequelTo) : nullptr;
        const Game& sold = expanded ? *expanded : *newest;
        return !sold.flags.royaltyRate && sold.unitsSold >= copies;
    };
}

double averageReview(const Game& game) {
    double sum = 0;
    for (const ReviewType& review : game.reviews)
        sum += review.score;
    return game.reviews.empty() ? 0 : sum / static_cast<double>(game.reviews.size());
}

/// A game earns at most one of the two awards for perfection.
bool claimPerfectionAward(Game& game) {
    return !std::exchange(game.flags.pGAEarned, true);
}

bool isPerfect(Game& game) {
    return averageReview(game) == Game::PERFECT_SCORE && game.isOnSale() && claimPerfectionAward(game);
}

bool isBeyondPerfect(Game& game) {
    return averageReview(game) > Game::PERFECT_SCORE && (game.isOnSale() || game.soldOut) && claimPerfectionAward(game);
}

bool isThisVeryGame(const Game& game) {
    return game.isOnSale() && game.genre && game.genre->id == GameGenre::SIMULATION_STR && game.topic &&
           game.topic->id == "Game Dev" && game.title == "Brindlewick";
}

bool isVersatile(const Company& company) {
    const auto hasSuccessIn = [&](std::string_view genreId) {
        return std::ranges::any_of(company.gameLog, [&](const GamePtr& game) {
            return game->score >= SUCCESSFUL_SCORE && game->genre && game->genre->id == genreId;
        });
    };
    return std::ranges::all_of(std::array{GameGenre::ACTION_STR, GameGenre::ADVENTURE_STR, GameGenre::RPG_STR,
                                          GameGenre::SIMULATION_STR, GameGenre::STRATEGY_STR},
                               hasSuccessIn);
}

// The company

Condition engineCostingOver(double costs) {
    return [costs](const Company& company) {
        return std::ranges::any_of(company.engines, [&](const EnginePtr& engine) { return engine->costs > costs; });
    };
}

Condition staffAtLevel(int level) {
    return [quality = level / Character::LEVELS_PER_QUALITY](const Company& company) {
        return std::ranges::any_of(company.staff, [&](const auto& person) { return person->qualityFactor == quality; });
    };
}

/// The founder does not count.
bool hasDiverseStaff(const Company& company) {
    const auto& staff = company.staff;
    return staff.size() > 2 && std::any_of(staff.begin() + 2, staff.end(),
                                           [&](const auto& person) { return person->sex != staff[1]->sex; });
}

bool hasFullHouse(const Company& company) {
    return company.staff.size() == LARGEST_TEAM;
}

bool survivedPiratesInTheGarage(const Company& company) {
    return company.flags.pirateMode && company.currentLevel == OfficeLevel::OFFICE;
}

// Posters: each pays homage to a classic, and is earned by naming a game after it while it hangs on the wall.

TitleTest exactly(std::vector<std::string> forms) {
    return [forms](const std::string& title) { return std::ranges::count(forms, title) > 0; };
}

TitleTest inAnyCase(std::vector<std::string> forms) {
    return [matches = exactly(std::move(forms))](const std::string& title) { return matches(Unicode::toLower(title)); };
}

bool isRingWorldTitle(const std::string& title) {
    return Unicode::toLower(title).starts_with("halo");
}

bool isPaintingWolfTitle(const std::string& title) {
    return Unicode::toLower(title) == "okami" || title == "Ōkami" || title == "大神";
}

AchievementType poster(std::string id, std::string title, std::string description, int level, TitleTest matches) {
    const Condition namedAfterPoster = newestGame([matches](const Game& game) { return matches(game.title); });
    const Condition earned = [=](Company& company) {
        return company.currentLevel == level && (level != OfficeLevel::HEADQUARTERS || company.flags.rndLabUnlocked) &&
               namedAfterPoster(company);
    };
    return {std::move(id), std::move(title), std::move(description), AMBER, 150, earned, HIDDEN, true};
}

void scalePoints(std::vector<AchievementType>& catalogue) {
    int sum = 0;
    for (const AchievementType& achievement : catalogue)
        sum += achievement.value;
    const float factor = TOTAL_POINTS / static_cast<float>(sum);
    for (AchievementType& achievement : catalogue)
        achievement.value = static_cast<int>(std::ceil(factor * static_cast<float>(achievement.value)));
}

} // namespace

std::vector<AchievementType> buildAchievementCatalogue() {
    using namespace AchievementIds;
    const Condition granted;
    std::vector<AchievementType> catalogue{
        {"goodCombo", "Good Judgement", "Create a game with a good topic/genre combination.", TEAL, 10,
         newestGame(isGoodCombination)},
        {"cult", "Cult Status", "Set a new standard for the early gaming industry.", TEAL, 10, hasCultStatus},
        {"engine100K", "100K Engine", "Invest over 100K in a new game engine.", TEAL, 10, engineCostingOver(100'000)},
        {"engine500K", "500K Engine", "Invest over 500K in a new game engine.", TEAL, 10, engineCostingOver(500'000)},
        {"engine1M", "1M Engine", "Invest over one million in a new game engine.", TEAL, 10,
         engineCostingOver(1'000'000)},
        {"gold", translatable("Gold"), "Sell half a million copies of a game without the help of a publisher.", GOLD,
         50, soldWithoutPublisher(500'000)},
        {"platinum", translatable("Platinum"), "Sell one million copies of a game without the help of a publisher.",
         "#E5E4E2", 80, soldWithoutPublisher(1'000'000)},
        {"diamond", translatable("Diamond"), "Sell ten million copies of a game without the help of a publisher.",
         "white", 100, soldWithoutPublisher(10'000'000)},
        {"unobtainium", "Unobtainium (seriously?)",
         "Sell one hundred million copies of a game without the help of a publisher.", "#F4F4F4", 250,
         soldWithoutPublisher(100'000'000), HIDDEN},
        {"professional", translatable("Professional"), "Reach level 5 with a character.", GOLD, 50, staffAtLevel(5)},
        {"legend", translatable("Legend"), "Reach level 10 with a character.", GOLD, 100, staffAtLevel(10)},
        {"diversity", translatable("Diversity"), "Have male and female staff.", GOLD, 50, hasDiverseStaff},
        {hireSomeoneFamous, translatable("Famous"), "Hire someone famous.", GOLD, 50, granted},
        {"fullHouse", "Full House", "Have the maximum number of employees.", GOLD, 50, hasFullHouse},
        {finishedGame, translatable("Brindlewick"), "Finish Brindlewick.", GOLD, 200, granted},
        {"perfectGame", "Perfect Game", "Release a game with a clean score of 10.", MAROON, 100, newestGame(isPerfect)},
        {"perfectGame11", "Turn it up to 11", "Get a reviewer to give you a 11/10 rating.", MAROON, 100,
         newestGame(isBeyondPerfect)},
        {easterEggs, translatable("Detective"), "Find at least one of the easter eggs in the game.", AMBER, 150,
         granted},
        {lvl1EasterEgg, "Treasure Hunter", "Activate the hidden treasure in the garage.", AMBER, 150, granted, HIDDEN},
        poster("lvl2Poster1", "Hairball, reporting for space duty", "Little known fact: Cats go all aggro in space.",
               OfficeLevel::OFFICE, exactly({"Wing Commander", "wing commander"})),
        poster("lvl2Poster2", "Welcome to Mars", "How did I get here? Why is there a chainsaw? Who cares!",
               OfficeLevel::OFFICE, exactly({"doom", "DOOM", "Doom"})),
        poster("lvl3Poster1", "Best ride to work ever", "Workplace safety anyone?", OfficeLevel::RENOVATED_OFFICE,
               inAnyCase({"half life", "half-life"})),
        poster("lvl3Poster2", "Welcome to your hospital", "Patients are reminded not to die in the corridors.",
               OfficeLevel::RENOVATED_OFFICE, exactly({"Theme Hospital", "theme hospital"})),
        poster("lvl4Poster1", "Welcome Chief", "This world is round but different.", OfficeLevel::HEADQUARTERS,
               isRingWorldTitle),
        poster("lvl4Poster2", "The sky is not the limit.", "Welcome back, Fox. The squadron missed you.",
               OfficeLevel::HEADQUARTERS, inAnyCase({"star fox"})),
        poster("lvl4Poster3", "Painting with nature.", "Pay homage to a specific Japanese video game.",
               OfficeLevel::HEADQUARTERS, isPaintingWolfTitle),
        {"inception", translatable("Inception"), "Develop the game within the game.", AMBER, 150,
         newestGame(isThisVeryGame)},
        {fanBoy, translatable("Fan"), "Pick an inspired company name.", AMBER, 50, granted},
        {"versatile", translatable("Versatile"), "Release a successful game in each of the five main genres.", TEAL, 70,
         isVersatile},
        {cake, "Eat Cake", "Show them red barrels some action.", TEAL, 100, granted},
        {admirer, translatable("Admirer"), "Fun fact: we very nearly called ourselves Two Crows and a Deadline.",
         "green", 70, granted, HIDDEN},
        {writersBlock, "Writer's Block", "Naming games is sometimes difficult.", TEAL, 20, granted, HIDDEN},
        {"piracyLevel2", "Statistical Anomaly", "Reach level 2 in pirate mode.", GOLD, 100, survivedPiratesInTheGarage},
        {againstAllOdds, "Against all odds", "Beat all odds and finish the game in pirate mode.", MAROON, 100, granted},
    };
    scalePoints(catalogue);
    return catalogue;
}

} // namespace bwk
