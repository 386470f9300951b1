/*
 * Turns the appraisal of a game into its score and the four verdicts. Rating takes the raw points
 * as a share of the studio's barrier, then applies a floor for good teams, the scale for the
 * game's size, the luck of top results and a damper for young studios. The order matters, since
 * each step works on the score left by the one before. On the way it updates the studio's record,
 * which sets the barrier for later games, so rating a game twice would not give the same result.
 * Remarks added to the appraisal reach the reviewers through getReviews.
 */
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "foundation/BWKExtensions.h"
#include "market/news/Media.h"
#include "market/reviews/Appraisal.h"
#include "market/reviews/FocusShare.h"
#include "market/reviews/Reviews.h"
#include "market/sales/Sales.h"
#include "simulation/BWK.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr double LOWEST_SCORE = 1;
constexpr double TOP_SCORE = 9;
/// At or below this, a platform or an audience counts against a game.
constexpr double WEAK_FIT = 0.8;

/// A game that scores no more than this has flopped. More platforms are more work, so they are given some slack.
double flopScore(const Game& game) {
    // One platform gives 5.0, three give 4.6.
    return 5.2 - 0.2 * static_cast<double>(game.platforms.size());
}

// A game lifted by raiseToFloor still counts as a flop, because its flag keeps the lower score it
// had before.
bool hasFlopped(const GamePtr& game) {
    return game->score <= flopScore(*game) || game->flags.scoreWithoutBrackets != 0;
}

// Anyone with less than one game behind them counts as fully committed, so that beginners don't
// pull the average down.
double teamContribution(const Company& company, const Game& game) {
    return average(company.staff, [&](const CharacterPtr& member) {
        return member->flags.gamesContributed < 1 ? 1 : game.getRatioWorked(*member);
    });
}

std::string sequelVerdict(const Game& game, double score) {
    const bool isPack = game.flags.isExtensionPack;
    if (score <= 4)
        return isPack ? localize("What a horrible expansion pack!") : localize("What a horrible sequel!");
    if (score <= 7)
        return isPack ? localize("Average expansion pack.") : localize("Average sequel.");
    return isPack ? localize("Great expansion pack.") : localize("Great sequel!");
}

/// The road of one game from the reviewers' appraisal to its score.
class Rating {
public:
    Rating(const Reviews& reviews, Company& company, Game& game, Appraisal& appraisal)
        : reviews(reviews), company(company), game(game), appraisal(appraisal), rawScore(appraisal.rawScore()) {}

    double run() {
        score = std::clamp(shareOfBarrier() * Game::PERFECT_SCORE, LOWEST_SCORE, Game::PERFECT_SCORE);
        // Must be set before isWellMadeFlop, which reads it.
        game.flags.teamContribution = teamContribution(company, game);
        if (isWellMadeFlop()) {
            raiseToFloor();
            lowerRecordAfterSlump();
        }
        limitToScale();
        if (score >= TOP_SCORE)
            settleTopResult();
        if (company.getGameById(game.sequelTo))
            appraisal.negativeRemarks.push_back(sequelVerdict(game, score));
        if (company.topScoreAchievements <= 1 && company.getCurrentDate().year <= 3)
            dampEarlySuccess();
        // A damped top result can't be counted twice: even a 10 loses at least 1.05 and arrives
        // here below 9.
        if (score >= TOP_SCORE)
            reviews.setTopScoreAchievement(company, rawScore);
        return finalScore();
    }

private:
    /// A poor match of topic, or of platform and audience, keeps a game from the top.
    double shareOfBarrier() {
        constexpr double DECENT_SHARE = 0.6;
        constexpr double GOOD_SHARE = 0.7;
        constexpr double POOR_FIT = 0.7;
        const double barrier = reviews.getCurrentTopScoreBarrier(company);
        double share = rawScore / barrier;
        // Halves whatever lies above 0.6, so a share of 0.9 becomes 0.75.
        if (share >= DECENT_SHARE && (appraisal.topicFit <= POOR_FIT || appraisal.audienceFit <= POOR_FIT))
            share = (share - DECENT_SHARE) * 0.5 + DECENT_SHARE;
        if (share <= GOOD_SHARE)
            return share;
        for (const auto& platform : game.platforms) {
            const auto& audiences = platform->audienceWeightings;
            if (Platforms::getPlatformsAudienceWeighting(audiences, game.targetAudience, false) <= WEAK_FIT) {
                // Only the first weak platform counts. The raw score itself is changed, so the
                // studio's record will later use the weighted value too.
                rawScore *= Platforms::getPlatformsAudienceWeighting(audiences, game.targetAudience, true);
                return rawScore / barrier;
            }
        }
        return share;
    }

    /// The team did everything right, and only falls short of its own earlier record.
    bool isWellMadeFlop() const {
        constexpr double COMMITTED_TEAM = 0.8;
        // A lastTopScore of 0 means that there is no record to fall short of.
        return company.lastTopScore > 0 && game.flags.teamContribution >= COMMITTED_TEAM &&
               appraisal.strengths > appraisal.flaws && score <= flopScore(game);
    }

    double teamFloor() const {
        const int workers = static_cast<int>(game.flags.staffContribution.size());
        const int misfit = std::abs(General::GetOptimalTeamSize(game) - workers);
        // Being one person off the optimal size costs nothing. Three off with one newcomer gives 6
        // - 2 - 0.5 = 3.5.
        return 6 - std::max(0, misfit - 1) - 0.5 * static_cast<double>(reviews.getNewStaff(game).size());
    }

    void raiseToFloor() {
        constexpr double HIGHEST_FLOOR = 7.7;
        // Four strengths, one flaw and a team floor of 6 start at 7.5, before the deductions and
        // the random draw.
        double floor = 0.5 * appraisal.strengths - 0.5 * appraisal.flaws + teamFloor();
        if (appraisal.bugFactor <= Appraisal::RIDDLED_WITH_BUGS)
            floor -= 1;
        else if (appraisal.bugFactor < Appraisal::TOO_MANY_BUGS)
            floor -= 0.5;
        for (const double fit : {appraisal.platformFit, appraisal.audienceFit}) {
            if (fit <= WEAK_FIT)
                floor -= 1 - fit;
        }
        floor -= 2 * appraisal.technologyGap;
        // The draw comes off before the cap, so a floor of 9 with a draw of 0.5 still ends at 7.7.
        floor = std::min(floor - company.getRandom(), HIGHEST_FLOOR);
        if (score < floor) {
            game.flags.scoreWithoutBrackets = score;
            score = floor;
        }
    }

    /// After three flops in a row the reviewers stop measuring a studio against its glory days.
    void lowerRecordAfterSlump() {
        constexpr std::ptrdiff_t SLUMP_LENGTH = 3;
        const GameList& log = company.gameLog;
        // The log must hold more than three games, so a studio whose only three games flopped
        // keeps its record.
        if (std::ssize(log) > SLUMP_LENGTH && std::all_of(log.end() - SLUMP_LENGTH, log.end(), hasFlopped)) {
            company.lastTopScore = rawScore;
            game.flags.topScoreDecreased = true;
        }
    }

    void limitToScale() {
        // A large game at technology level 2 can reach 9 of 10, so a score of 8 shrinks to 7.2.
        // The call is needed at every size, as it also sets a flag on the game.
        const double scale = reviews.getMaxScorePossible(company, game) / Game::PERFECT_SCORE;
        if (game.GameSize() >= GameSize::large && scale < 1)
            appraisal.negativeRemarks.push_back(localize("Technology is not state of the art."));
        score *= scale;
    }

    /// A top result stands only if it was crafted by a seasoned team; otherwise it is down to the day's mood.
    void settleTopResult() {
        constexpr double WELL_CRAFTED = 0.1;
        // Good craft or a lucky draw lets the score stand, but only if no newcomers took part.
        if (appraisal.quality >= WELL_CRAFTED || company.getRandom() >= 0.8) {
            const auto newcomers = reviews.getNewStaff(game);
            if (newcomers.empty())
                return;
            game.flags.newStaffIds = map(newcomers, &Character::id);
        }
        const auto newcomers = static_cast<double>(game.flags.newStaffIds.size());
        const double mood = company.getRandom();
        // One newcomer allows 8.15 to 9.1, two only up to about 8.63, and none 8.45 to 9.1.
        score = newcomers >= 1 ? 8.15 + 0.95 / newcomers * mood : 8.45 + mood * 0.65;
        if (company.getRandom() < 0.1)
            score = TOP_SCORE + 0.25 * company.getRandom();
        // The record rises even if the new score is below 9. Should it still be a top score, the
        // later update with the same raw score changes nothing.
        reviews.updateTopScore(company, rawScore);
    }

    /// The press is wary of calling a young studio's game a masterpiece.
    void dampEarlySuccess() {
        if (score <= 8.5)
            return;
        const double wariness = company.getRandom();
        if (score < TOP_SCORE) {
            score -= 0.2 * wariness + 0.4;
            return;
        }
        // Has to be recorded before the score drops below 9, where run would no longer notice it.
        reviews.setTopScoreAchievement(company, rawScore);
        score -= (score == Game::PERFECT_SCORE ? 0.45 : 0.2) * wariness + 1.05;
    }

    /// The studio's third top score is its masterpiece.
    double finalScore() const {
        // Tests for exactly three, so run must have counted this game's achievement already, and a
        // fourth gets no such lift.
        const bool isMasterpiece = game.flags.topScore && company.topScoreAchievements == 3;
        const auto withBonus = static_cast<float>((isMasterpiece ? Game::PERFECT_SCORE : score) + game.GetBonusScore());
        return std::clamp<float>(withBonus, LOWEST_SCORE, Game::PERFECT_SCORE);
    }

    const Reviews& reviews;
    Company& company;
    Game& game;
    Appraisal& appraisal;
    double rawScore;
    double score = 0;
};

/// The press always covers a studio's first sequel, and every other one after that.
void coverSequel(Company& company, const Game& game) {
    if (!company.getGameById(game.sequelTo))
        return;
    const bool isFirst = std::ranges::all_of(company.gameLog, [](const auto& old) { return old->sequelTo.empty(); });
    // Later sequels are covered by an even draw, not in strict alternation.
    if (company.getRandom() > 0.5 && !isFirst)
        return;
    if (game.flags.isExtensionPack)
        Media::createExtensionPackStory(company, game);
    else
        Media::createSequelStory(company, game);
}

/// How many of the areas that matter to the game were in the hands of a specialist.
int countExperts(Missions& missions, const Company& company, const Game& game) {
    return count(missions.DevMissions(), [&](const BaseMission* area) {
        const auto responsible = game.flags.featureResponsibility.find(area->id);
        if (responsible == game.flags.featureResponsibility.end() ||
            missions.getGenreWeighting(*area, game) < FocusShare::IMPORTANT_WEIGHTING)
            return false;
        // The responsible employee may no longer be found on the staff, and then the area has no
        // expert.
        const CharacterPtr member = company.getStaffById(responsible->second);
        return member && member->flags.expert == area->id;
    });
}

// Expecting 5 and getting 3.5 costs 1.5; a surplus costs nothing, and no gap costs more than 3.
double shortfall(double expected, double actual) {
    return std::clamp(expected - actual, 0.0, 3.0);
}

} // namespace

std::vector<ReviewType> Reviews::rateGame(Company& company) {
    Game& game = *company.currentGame;
    services.hooks.fire(BWK::Gameplay::BEFORE_GAME_REVIEW);

    Appraisal appraisal(services, company, game);
    game.score = Rating(*this, company, game, appraisal).run();
    coverSequel(company, game);

    // Has to follow the rating, which adds its own remarks on sequels and technology.
    auto reviews = getReviews(game, game.score, appraisal.positiveRemarks, appraisal.negativeRemarks);
    if (!game.FocusPreferences.empty()) {
        // Replaces the second reviewer's words but leaves the score, so getReviews must return at
        // least two verdicts.
        if (std::string focusLine = GetFocusedTitlesReviewMessage(game); !focusLine.empty())
            reviews[1].message = std::move(focusLine);
        GainFanBase(game.score);
    }
    services.hooks.fire(BWK::Gameplay::AFTER_GAME_REVIEW);
    return reviews;
}

double Reviews::getMaxScorePossible(const Company& company, Game& game) const {
    const int experts = countExperts(services.missions, company, game);
    if (experts >= 2)
        game.flags.psEnabled = true;

    switch (game.GameSize()) {
        case GameSize::small: return company.currentLevel > OfficeLevel::GARAGE ? TOP_SCORE : Game::PERFECT_SCORE;
        case GameSize::medium: return company.fans() <= Sales::MediumTargetFans ? TOP_SCORE : Game::PERFECT_SCORE;
        case GameSize::large: return Game::PERFECT_SCORE - shortfall(3, game.flags.techLevel);
        case GameSize::aaa:
            // Technology level 4 with two experts gives 10 - (1 + 0.6) = 8.4.
            return Game::PERFECT_SCORE - (shortfall(5, game.flags.techLevel) + 0.6 * shortfall(3, experts));
    }
    return Game::PERFECT_SCORE;
}

std::vector<CharacterPtr> Reviews::getNewStaff(const Game& game) const {
    // The first on the staff list never counts as new. The others must have worked on this game
    // and have between 0.2 and 2 games behind them, limits included.
    return filter(skip(services.company().staff, 1), [&](const CharacterPtr& employee) {
        const double games = employee->flags.gamesContributed;
        return game.flags.staffContribution.contains(employee->id) && games >= 0.2 && games <= 2;
    });
}

} // namespace bwk
