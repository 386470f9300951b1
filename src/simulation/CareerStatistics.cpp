/*
 * Turns a company's records into text lines with bonuses. `generateAnimationItems` hands one list
 * to the helpers in turn, and each appends to it, so the order of calls is the order on screen.
 * Counts go through `tally`, which multiplies them by a rate, and all lines are built by `line`,
 * which fills a localized pattern once as rich text and once in plain parts. Records that do not
 * exist yet, such as a favourite among topics used once, give no line, while a count of 0 does.
 */
#include "simulation/CareerStatistics.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/TopicType.h"
#include "engine/canvas/Markup.h"
#include "engine/system/Unicode.h"
#include "foundation/BWKExtensions.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <utility>

namespace bwk::CareerStatistics {
namespace {

using BWKExtensions::ToShortNumberString;
using Items = std::vector<AnimationItem>;

// What each thing is worth.
constexpr double PER_DISCOVERY = 100;
constexpr double PER_POINT = 10;
constexpr double PER_GOOD_GAME = 100'000;
constexpr double PER_TOP_HIT = 2'000'000;
constexpr double PER_PUBLISHED_GAME = 1'000;
constexpr double PER_SELF_PUBLISHED_GAME = 5'000;
constexpr double PER_BEST_SELLER_STAR = 1'000'000;
constexpr double PER_FAN = 4;
constexpr double PER_CREDIT = 0.01;
// Reached at 555,555,500 in cash, as a hundredth of that is 5,555,555; more cash adds nothing.
constexpr double MOST_FOR_CASH = 5'555'555;
constexpr double PER_CONSOLE_SUCCESS = 1'000'000;

// Between these two a game counts as good, and from `TOP_SCORE` up as a hit. A score of exactly
// 7.6 is neither.
constexpr double GOOD_SCORE = 7.6;
constexpr double TOP_SCORE = 9;

struct SizeLine {
    GameSize size;
    const char* label;
    double perStar;
};
constexpr SizeLine SIZE_LINES[] = {
    {GameSize::small, "Small games: {0}", 100},
    {GameSize::medium, "Medium games: {0}", 5'000},
    {GameSize::large, "Large games: {0}", 10'000},
    {GameSize::aaa, "AAA games: {0}", 50'000},
};

/// Sets off all that follows the colon, and what stands in brackets before it.
std::string markUp(std::string label) {
    static const std::string OPEN = "<style=\"END\">";
    static const std::string CLOSE = "</style>";
    const std::size_t colon = label.find(':');
    if (colon == std::string::npos)
        return label;
    // Both insertions lie behind the colon, so `colon` and any brackets before it keep their
    // positions for the steps below.
    label.insert(colon + 1, OPEN).append(CLOSE);
    const std::size_t opening = label.find('(');
    // Works from the back, so that `opening` still points at its bracket once the closing tag is
    // in. Brackets behind the colon, as in "Best seller: {0} ({1} units)", fail the test and are
    // covered by the first pair of tags.
    if (const std::size_t closing = label.find(')'); opening < closing && closing < colon)
        label.insert(closing + 1, CLOSE).insert(opening, OPEN);
    return label;
}

/// Cuts what stands in brackets out of a text.
std::string takeBracketed(std::string& text) {
    const std::size_t opening = text.find('(');
    const std::size_t closing = text.find(')');
    if (opening >= closing || closing == std::string::npos)
        return "";
    const std::string inside = text.substr(opening + 1, closing - opening - 1);
    text.erase(opening, closing + 1 - opening);
    return inside;
}

/// The label is taken apart before it is filled, so that a colon or a tag in a title is just part of the title.
template <class... Values>
AnimationItem line(const char* label, double bonus, const Values&... values) {
    const std::string text = BWKExtensions::localize(label);
    const std::size_t colon = std::min(text.find(':'), text.size());
    std::string name = text.substr(0, colon);
    std::string figure = text.substr(std::min(colon + 1, text.size()));
    // From "Most expensive ({0}): {1}" this leaves the name "Most expensive ", the holder "{0}"
    // and the figure " {1}"; `fill` trims the spaces before it puts in the values.
    std::string holder = takeBracketed(name);
    // A best seller stands after the colon, and its figure in the brackets.
    if (const std::string bracketed = takeBracketed(figure); !bracketed.empty())
        holder = std::exchange(figure, bracketed);

    const auto fill = [&](const std::string& part) {
        return BWKExtensions::format(Unicode::trim(part), BWKExtensions::toText(values)...);
    };
    // The values are escaped for the rich text alone, because the other parts are plain text,
    // where an escape would show.
    return {.label = BWKExtensions::format(markUp(text), Markup::escape(BWKExtensions::toText(values))...),
            .value = bonus,
            .name = fill(name),
            .figure = fill(figure),
            .holder = fill(holder)};
}

template <class Count>
AnimationItem tally(const char* label, Count count, double bonusEach) {
    const auto number = static_cast<double>(count);
    return line(label, number * bonusEach, BWKExtensions::ToLongNumberString(number));
}

/// What the studio itself has made of a game, while `Game::profit` includes the share that a publisher kept.
double profitOf(const GamePtr& game) {
    // With sales of 100,000, a royalty rate of 0.2 and costs of 15,000 this gives 5,000; a game
    // without a rate keeps all its sales.
    return game->totalSalesCash * game->flags.royaltyRate.value_or(1) - game->fullCosts();
}

void addExtremes(Items& items, const GameList& games) {
    if (games.empty())
        return;
    const GamePtr dearest = std::ranges::max(games, {}, &Game::fullCosts);
    const auto [worst, best] = std::ranges::minmax(games, {}, profitOf);
    items.push_back(line("Most expensive ({0}): {1}", 0, dearest->title, ToShortNumberString(dearest->fullCosts())));
    items.push_back(line("Most profitable ({0}): {1}", 0, best->title, ToShortNumberString(profitOf(best))));
    // A single game is both best and worst, so it is named once.
    if (games.size() > 1)
        items.push_back(line("Least profitable ({0}): {1}", 0, worst->title, ToShortNumberString(profitOf(worst))));
}

/// Names every one that shares the highest count, unless nothing came twice.
void addFavourite(Items& items, const char* label, const std::vector<std::string>& names) {
    std::ptrdiff_t highest = 0;
    for (const std::string& name : names)
        highest = std::max(highest, std::ranges::count(names, name));
    if (highest < 2)
        return;
    std::string favourites;
    for (const std::string& name : names) {
        // Compares addresses to tell whether this is the first of its equals, so a repeated name
        // is listed once. Topics A, B, A, B, C give "A, B" with a count of 2.
        const bool isFirstMention = &*std::ranges::find(names, name) == &name;
        if (isFirstMention && std::ranges::count(names, name) == highest)
            favourites += (favourites.empty() ? "" : ", ") + name;
    }
    items.push_back(line(label, 0, favourites, highest));
}

void addPoints(Items& items, const char* label, const GameList& games, int Game::* points) {
    std::int64_t total = 0;
    for (const GamePtr& game : games)
        total += (*game).*points;
    items.push_back(tally(label, total, PER_POINT));
}

/// A game counts by its score and by how well its topic suits its genres.
void addSizes(Items& items, const GameList& games) {
    for (const SizeLine& size : SIZE_LINES) {
        int count = 0;
        double bonus = 0;
        for (const GamePtr& game : games) {
            if (game->GameSize() != size.size)
                continue;
            ++count;
            // A medium game with a score of 8 and a weighting of 0.9 adds 8 * 5,000 * 0.9 =
            // 36,000. The topic is read without a test, so a logged game must have one.
            bonus += game->score * size.perStar *
                     GameGenre::getGenreWeighting(game->topic->genreWeightings, game->genre, game->secondGenre);
        }
        items.push_back(line(size.label, bonus, count));
    }
}

void addReception(Items& items, const GameList& games) {
    using std::ranges::count_if;
    const auto good =
        count_if(games, [](const GamePtr& game) { return game->score > GOOD_SCORE && game->score < TOP_SCORE; });
    const auto hits = count_if(games, [](const GamePtr& game) { return game->score >= TOP_SCORE; });
    // A royalty rate is what marks a game as published by someone else; the rest of the log counts
    // as self-published.
    const auto published = count_if(games, [](const GamePtr& game) { return game->flags.royaltyRate.has_value(); });
    items.push_back(tally("Good games: {0}", good, PER_GOOD_GAME));
    items.push_back(tally("Top hits: {0}", hits, PER_TOP_HIT));
    items.push_back(tally("Publishers used: {0}", published, PER_PUBLISHED_GAME));
    items.push_back(tally("Self-published games: {0}", std::ssize(games) - published, PER_SELF_PUBLISHED_GAME));
}

void addLegacy(Items& items, const Company& company) {
    if (const GamePtr best = company.getBestSeller())
        items.push_back(line("Best seller: {0} ({1} units)", best->score * PER_BEST_SELLER_STAR, best->title,
                             ToShortNumberString(best->unitsSold)));
    const auto fans = static_cast<double>(company.fans());
    items.push_back(line("Fans: {0}", fans * PER_FAN, ToShortNumberString(fans)));
    // The clamp touches the bonus alone: debts are shown as they are but take nothing away.
    items.push_back(line("Cash: {0}", std::clamp(company.cash() * PER_CREDIT, 0.0, MOST_FOR_CASH),
                         ToShortNumberString(company.cash())));
    // The line shows how many there are, but the bonus follows their success: factors of 0.5 and
    // 1.5 together earn 2,000,000.
    const PlatformList consoles = BWKExtensions::filter(company.licencedPlatforms, &PlatformType::isCustom);
    items.push_back(line("Custom consoles: {0}",
                         BWKExtensions::sum(consoles, &PlatformType::successFactor) * PER_CONSOLE_SUCCESS,
                         consoles.size()));
}

} // namespace

std::vector<AnimationItem> generateAnimationItems(const Company& company) {
    const GameList& games = company.gameLog;
    Items items;
    addExtremes(items, games);
    addFavourite(items, "Most used topic ({0}): {1}",
                 BWKExtensions::map(games, [](const GamePtr& game) { return game->topic->NameLocalized(); }));
    addFavourite(items, "Most used genre ({0}): {1}",
                 BWKExtensions::map(games, [](const GamePtr& game) { return game->genre->NameLocalized(); }));
    items.push_back(tally("Researched topics: {0}", company.topics.size(), PER_DISCOVERY));
    items.push_back(tally("Total research completed: {0}", company.researchCompleted.size(), PER_DISCOVERY));
    addPoints(items, "Design points generated: {0}", games, &Game::designPoints);
    addPoints(items, "Technology points generated: {0}", games, &Game::technologyPoints);
    addSizes(items, games);
    addReception(items, games);
    addLegacy(items, company);
    return items;
}

} // namespace bwk::CareerStatistics
