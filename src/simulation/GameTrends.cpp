/*
 * Runs a company's market as a chain of periods kept in `company.flags.trends`, and turns the
 * present one into a factor for a game. Both `updateTrends` and `getCurrentTrendFactor` go through
 * `getSettings`, which starts the first period if there is none. Outside the garage, a new period
 * clears or draws a trend and queues a press story about the change. Saves replay the company's
 * random draws by number, so their count and order must be kept.
 */
#include "simulation/GameTrends.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace bwk {
namespace {

using BWKExtensions::localize;
using BWKExtensions::pickRandom;

// The kinds of trend, as saves spell them.
constexpr char GENRE[] = "genre";
constexpr char NEW_TOPICS[] = "newTopics";
constexpr char AUDIENCE[] = "audience";
constexpr char STRANGE_COMBOS[] = "strangeCombos";

// A period is 24 weeks plus a random share of 12: a draw of 0.5 gives 0.5 * 12 + 24 = 30 weeks.
constexpr double SHORTEST_PERIOD_WEEKS = 24;
constexpr double PERIOD_SPREAD_WEEKS = 12;
constexpr double CHANCE_OF_CALM = 0.5;
constexpr double ON_TREND_FACTOR = 1.2;

/// Empty for a trend that the press does not notice.
std::string storyOf(const TrendType& trend, const GameGenre& genres, Company& company) {
    if (trend.type == GENRE) {
        const std::array texts{localize("It seems that {0} games are especially popular at the moment."),
                               localize("There is a clear trend towards {0} games recently.")};
        return BWKExtensions::format(pickRandom(texts, company), genres.findById(trend.genre)->NameLocalized());
    }
    if (trend.type == NEW_TOPICS)
        return localize("It seems that the market responds particularly well to games with new topics at the moment.");
    if (trend.type == STRANGE_COMBOS) {
        return localize("Analysts have observed a strange trend lately where players around the world seem to have "
                        "developed a curious taste for unusual games.{n}As one player put it: 'Sometimes you just want "
                        "to play something unique. A game based on an idea that's not the usual Military/Action game "
                        "or Fantasy/RPG just to name two examples.\nI really hope companies bring some unique games to "
                        "market soon. I would definitely prefer them right now.'{n}This new trend promises to bring an "
                        "interesting challenge to game developers as topic/genre combinations which used to work well "
                        "will suddenly be less favorable while more outlandish ideas might flourish.");
    }
    // An audience trend ends up here, so it starts without a notification.
    return {};
}

std::string storyOfCalm(Company& company) {
    // Picked from a list of one, because saves replay the draws by their number.
    const std::array texts{
        localize("It seems that the market has normalized again with no particular strong trends at the moment.")};
    return pickRandom(texts, company);
}

/// The worse topic and genre go together, the better the game does.
double strangenessFactor(const Game& game) {
    // Nothing is interpolated between the listed fits: a perfect 1 lowers the factor to 0.85, 0.8
    // gives 1.2, and an unlisted 0.7 falls through to 1.4.
    constexpr std::pair<double, double> FACTOR_BY_FIT[] = {{1, 0.85}, {0.9, 1.1}, {0.8, 1.2}};
    constexpr double OUTLANDISH_FACTOR = 1.4;
    const double fit = GameGenre::getGenreWeighting(game.topic->genreWeightings, game.genre);
    for (const auto& [listedFit, factor] : FACTOR_BY_FIT) {
        if (BWKExtensions::Approximately(fit, listedFit, 0.001))
            return factor;
    }
    return OUTLANDISH_FACTOR;
}

bool isOnTrend(const Game& game, const TrendType& trend, const Company& company) {
    if (trend.type == GENRE)
        return game.genre->id == trend.genre;
    if (trend.type == AUDIENCE)
        return game.targetAudience == trend.audience;
    // Logged games without a topic are skipped, but the game being judged must have one. If it
    // were already in the log, it would match itself and no longer count as new.
    const auto hasSameTopic = [&](const GamePtr& earlier) {
        return earlier->topic && earlier->topic->id == game.topic->id;
    };
    return trend.type == NEW_TOPICS && std::ranges::none_of(company.gameLog, hasSameTopic);
}

} // namespace

TrendSettings& GameTrends::getSettings(Company& company) {
    if (!company.flags.trends) {
        // The settings must exist first, since `generateNewTrend` takes them with `value()`, which
        // throws on an empty optional.
        company.flags.trends.emplace();
        generateNewTrend(company);
    }
    return *company.flags.trends;
}

void GameTrends::updateTrends(Company& company) {
    // However long ago the period ended, one call starts one new period, measured from now and not
    // from the old end.
    if (getSettings(company).expireBy <= services.gameManager.gameTime)
        generateNewTrend(company);
}

void GameTrends::generateNewTrend(Company& company) {
    TrendSettings& settings = company.flags.trends.value();
    const double weeks = company.getRandom() * PERIOD_SPREAD_WEEKS + SHORTEST_PERIOD_WEEKS;
    settings.expireBy = services.gameManager.gameTime + weeks * GameManager::MILLISECONDS_PER_WEEK;
    // In the garage only the end of the period moves and no story appears, yet the draw for the
    // length has been spent.
    if (company.currentLevel == OfficeLevel::GARAGE)
        return;

    // A trend is always followed by a period without one.
    const bool hadTrend = settings.currentTrend.has_value();
    settings.currentTrend.reset();
    // The chance is drawn only if no trend has just ended. A draw of 0.3 keeps the market calm;
    // 0.5 or more goes on to `drawTrend`, which may still return nothing.
    if (!hadTrend && company.getRandom() >= CHANCE_OF_CALM)
        settings.currentTrend = drawTrend(company);
    generateTrendStory(company, hadTrend, settings.currentTrend);
}

std::optional<TrendType> GameTrends::drawTrend(Company& company) const {
    TrendType trend;
    // One roll picks the kind: 0.3 a genre, 0.6 new topics, 0.8 an audience, 0.97 strange
    // combinations. For a company that cannot set a target audience, 0.8 also fails the test
    // against 0.96 and gives no trend.
    const double roll = company.getRandom();
    if (roll <= 0.5) {
        trend.type = GENRE;
        trend.genre = pickRandom(services.general.getAvailableGenres(company), company)->id;
    } else if (roll <= 0.7) {
        trend.type = NEW_TOPICS;
    } else if (roll <= 0.95 && company.canSetTargetAudience()) {
        trend.type = AUDIENCE;
        trend.audience = pickRandom(AUDIENCE_NAMES, company);
    } else if (roll >= 0.96) {
        trend.type = STRANGE_COMBOS;
        trend.strength = 1;
    } else {
        return std::nullopt;
    }
    trend.label = getLabel(trend);
    return trend;
}

std::string GameTrends::getLabel(const TrendType& trend) const {
    // The lookup runs for every kind but counts only for a genre trend. An id that is not found
    // falls through to the label stored in the trend.
    const GameGenreType* genre = services.gameGenre.findById(trend.genre);
    if (trend.type == GENRE && genre)
        return localize("Popular genre: ") + genre->NameLocalized();
    if (trend.type == NEW_TOPICS)
        return localize("Popular: New topics");
    if (trend.type == AUDIENCE)
        return localize("Strong audience: ") + General::GetAudienceLabel(trend.audience);
    if (trend.type == STRANGE_COMBOS)
        return localize("Trend: Strange combinations");
    return trend.label;
}

void GameTrends::generateTrendStory(Company& company, bool hadTrend, const std::optional<TrendType>& newTrend) const {
    // Calm after calm is no news; calm after a trend gets the story of its own below.
    if (!hadTrend && !newTrend)
        return;
    std::string text = newTrend ? storyOf(*newTrend, services.gameGenre, company) : storyOfCalm(company);
    if (text.empty())
        return;
    const auto story = std::make_shared<Notification>(localize("Market Analysis", "heading"), std::move(text));
    story->iconType = NotificationIconType::IndustryNews;
    company.notifications.push_back(story);
}

double GameTrends::getCurrentTrendFactor(const Game& game) {
    Company& company = services.company();
    // This may begin the first period, with its draws and story, so asking for a factor can change
    // the company.
    const std::optional<TrendType>& trend = getSettings(company).currentTrend;
    if (!trend)
        return 1;
    if (trend->type == STRANGE_COMBOS)
        return strangenessFactor(game);
    return isOnTrend(game, *trend, company) ? ON_TREND_FACTOR : 1;
}

} // namespace bwk
