// A studio that has done well by other people's shows is offered a film of one of its own hits.

#include "config/GameConfig.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/DecisionNotifications.h"
#include "events/themes/Theme.h"
#include "foundation/RandomTools.h"
#include "foundation/StringExtensions.h"
#include "simulation/ports/IGameUI.h"

namespace bwk::EventThemes {
namespace {

constexpr double HIT_SCORE = 8;
constexpr double HIT_PROFIT = 250'000;
// Counted from the planned premiere, not from the offer.
constexpr double WEEKS_BETWEEN_FILMS = 96;
constexpr int CANCELLED_PERCENT = 5;

// The values are the positions of the options in offerFilm(), so the two have to be kept in the
// same order.
enum FilmChoice { FEE_NOW, FEE_AT_PREMIERE, DECLINE };

/// The company's own profitable games that have not been filmed, whatever their score.
GameList filmableGames(EventContext& context) {
    // An empty licence marks a game as the company's own. The profit must be above 250,000, and
    // exactly that sum is not enough.
    return BWKExtensions::filter(context.company.gameLog, [](const GamePtr& game) {
        return StringExtensions::IsNullOrWhiteSpace(game->LicenseId) && !game->gameMovieGame &&
               game->profit() > HIT_PROFIT;
    });
}

GameList hits(EventContext& context) {
    return BWKExtensions::filter(filmableGames(context), [](const GamePtr& game) { return game->score >= HIT_SCORE; });
}

// Rounds up to a whole amount: 1,000,000 with a drawn 5 gives 50,000.
double randomPercentOf(double amount, int lowest, int end) {
    return BWKExtensions::FloorToInt(std::ceil(amount / 100 * UnreplayedRandom::range(lowest, end)));
}

// The key stored with the offer keeps the same producer from the letter to the premiere. Without
// one, the company that suits the current date is used.
std::string withProducer(EventContext& context, const std::string& text) {
    const std::string& key = context.flags.gameMovieCompanyKey;
    return TextTags::SetProperProductionTags(
        text, BWKExtensions::LocalizeTerm(
                  key.empty() ? context.services.general.GetProductionCompanyBasedOnDate() : key, "movie_companies"));
}

// The gameMovie week is deliberately absent from this list: interestsProducers() still needs it to
// keep films apart, even after an offer was declined.
void forgetFilm(EventContext& context) {
    auto& flags = context.flags;
    flags.movieGameMovie = false;
    flags.moreGameMovieMoney = false;
    flags.gameMovieGameId.clear();
    flags.gameMovieCompanyKey.clear();
    flags.gameMovieIncome = 0;
    flags.gameMovieIncomeVariance = 0;
}

// The offer.

bool interestsProducers(EventContext& context) {
    const int goodLicensedGames = BWKExtensions::count(context.company.gameLog, [&](const GamePtr& game) {
        return !game->LicenseId.empty() && game->score >= context.services.gameConfig.rateAppScoreThreshold;
    });
    // At least three good licensed games are needed, and no film may be under way. If the last
    // premiere was set for week 230, the next offer can come in week 326 at the earliest.
    return goodLicensedGames > 2 && !hits(context).empty() && !context.flags.movieGameMovie &&
           context.company.currentWeek >= context.flags.gameMovie + WEEKS_BETWEEN_FILMS;
}

NotificationPtr offerFilm(EventContext& context) {
    const GamePtr game = RandomTools::GetRandomElement(hits(context));
    if (!game)
        return nullptr;
    // The deal is written to the flags before the player has answered, so that answerFilmOffer()
    // finds the game and the sums there. Declining wipes them again through forgetFilm().
    auto& flags = context.flags;
    flags.gameMovieGameId = game->id;
    flags.gameMovieCompanyKey = context.services.general.GetProductionCompanyBasedOnDate();
    flags.movieGameMovie = true;
    flags.gameMovie = context.company.currentWeek + UnreplayedRandom::range(24, 40);
    flags.gameMovieIncome = randomPercentOf(game->profit(), 1, 12);
    // The supplement is a share of the fee, so the fee must be drawn first. A fee of 80,000 and a
    // drawn 50 give 40,000 extra, and the letter then offers 80,000 now or 120,000 at the
    // premiere.
    flags.gameMovieIncomeVariance = randomPercentOf(flags.gameMovieIncome, 20, 100);

    const std::string feeNow = shortAmount(flags.gameMovieIncome);
    const std::string feeLater = shortAmount(flags.gameMovieIncome + flags.gameMovieIncomeVariance);
    const std::string letter = storyText("challenge_gamemovie_letter0_text", feeNow, feeLater);
    return compose({.header = storyText("challenge_gamemovie_letter0_header"),
                    .text = withProducer(context, context.withNames(letter, game->title)),
                    .options = {storyText("challenge_gamemovie_letter0_option0", feeNow),
                                storyText("challenge_gamemovie_letter0_option1", feeLater),
                                storyText("challenge_gamemovie_letter0_option2")},
                    .source = EventIds::GAME_MOVIE_OFFER,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::Mandatory,
                    .preview = "Production Letter"});
}

void payFeeNow(EventContext& context) {
    const double fee = context.flags.gameMovieIncome;
    const auto receipt = compose({.header = storyText("challenge_gamemovie_letter0_option0_header"),
                                  .text = storyText("challenge_gamemovie_letter0_option0_text", shortAmount(fee)),
                                  .options = {uiText("btn_accept")},
                                  .icon = Icon::MoneyRelated});
    // The fee is a deferred action, so that a game saved while the receipt is open still pays it. Shown directly,
    // the receipt has to apply that action itself.
    receipt->adjustCash(fee, storyText("challenge_quellon_interview_reward_a_dash"));
    // The closure is stored in the receipt itself, so a shared pointer in it would keep the
    // receipt alive for ever; the weak one avoids that cycle. Clearing the actions after applying
    // them stops a second close from paying the fee twice.
    receipt->OnCloseAction = [&services = context.services, shown = std::weak_ptr(receipt)] {
        if (const auto page = shown.lock()) {
            page->applyActions(services);
            page->actions.clear();
        }
    };
    context.services.ui.showDialog(receipt, {});
}

void answerFilmOffer(EventContext& context, const Answer& answer) {
    const GamePtr game = context.company.getGameById(context.flags.gameMovieGameId);
    // A game that can no longer be found ends the deal just as declining does.
    if (!game || answer.decision == DECLINE) {
        forgetFilm(context);
        return;
    }
    // Takes the game out of filmableGames(), so it cannot be offered for filming a second time.
    game->gameMovieGame = true;
    if (answer.decision == FEE_NOW) {
        payFeeNow(context);
    } else {
        // The stored income now holds the full later sum, and moreGameMovieMoney tells
        // describePremiere() to pay it. After an immediate fee that flag is left alone.
        context.flags.gameMovieIncome += context.flags.gameMovieIncomeVariance;
        context.flags.moreGameMovieMoney = true;
    }
}

// The premiere.

bool isPremiereDue(EventContext& context) {
    // The premiere comes only after the planned week has passed: a film set for week 230 is due in
    // week 231.
    return context.flags.movieGameMovie && context.flags.gameMovie < context.company.currentWeek;
}

/// The critics' score out of 100: seldom a flop, mostly decent.
int drawReception() {
    // The two arrays run in parallel, so the weight 0.15 belongs to the scores from 90 up. Adding
    // or moving an entry in one requires the same in the other.
    constexpr float CHANCES[] = {0.05f, 0.15f, 0.3f, 0.5f};
    constexpr std::pair<int, int> SCORES[] = {{1, 40}, {90, 101}, {40, 60}, {60, 90}};
    const auto [lowest, end] = SCORES[DecisionNotifications::GetRandomWeightedIndex(CHANCES)];
    return UnreplayedRandom::range(lowest, end);
}

GamePtr filmedGame(EventContext& context) {
    if (!context.flags.gameMovieGameId.empty())
        return context.company.getGameById(context.flags.gameMovieGameId);
    // Older saves do not say which game it was.
    return RandomTools::GetRandomElement(
        BWKExtensions::filter(filmableGames(context), [](const GamePtr& game) { return game->score > 7; }));
}

void describePremiere(EventContext& context, Notification& news, const Game& game, int reception) {
    news.text = storyText("challenge_gamemovie_letter1_text", reception);
    if (context.flags.moreGameMovieMoney) {
        const double fee = context.flags.gameMovieIncome;
        news.text += "\n" + withProducer(context, storyText("challenge_gamemovie_letter1_text_a", shortAmount(fee)));
        news.adjustCash(fee, storyText("challenge_gamemovie_letter0_option0_dash"));
    }
    // The reception alone decides the sign, as the fans once won or lost by the game count without
    // theirs. With 10,000 of them, a reception of 80 brings 3,000 fans, 30 drives away 2,000 and
    // 50 changes nothing.
    const double fanChange = std::nearbyint(std::abs(game.fansChanged) * (static_cast<float>(reception - 50) / 100));
    // A change of a single fan is still applied below but not mentioned.
    if (std::abs(fanChange) > 1)
        news.text += "\n" + fanNews(fanChange);
    news.adjustFans(fanChange);
}

NotificationPtr reportPremiere(EventContext& context) {
    // Ends the trigger at once, while the other details of the film stay in the flags until
    // closePremiere(), because the text still needs them.
    context.flags.movieGameMovie = false;
    const int reception = drawReception();
    const GamePtr game = filmedGame(context);
    if (!game) {
        forgetFilm(context);
        return nullptr;
    }

    const auto news =
        compose({.header = context.withNames(storyText("challenge_gamemovie_letter1_header"), game->title),
                 .options = {uiText("btn_accept")},
                 .source = EventIds::GAME_MOVIE_RELEASE,
                 .urgency = Urgency::Mandatory});
    // A cancelled film skips describePremiere(), so it brings neither fans nor the fee that was
    // put off until the premiere.
    if (UnreplayedRandom::range(0, 100) < CANCELLED_PERCENT)
        news->text = storyText("challenge_gamemovie_letter1_text_canceled");
    else
        describePremiere(context, *news, *game, reception);
    // The tags are filled in last, so that both versions of the text get their names here.
    news->text = context.withNames(news->text, game->title);
    return news;
}

void closePremiere(EventContext& context, const Answer&) {
    forgetFilm(context);
}

// Only the offer is left to chance. The premiere follows from the week that offerFilm() stored.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::GAME_MOVIE_OFFER,
     .isRandomEvent = true,
     .trigger = interestsProducers,
     .build = offerFilm,
     .answer = answerFilmOffer},
    {.id = EventIds::GAME_MOVIE_RELEASE, .trigger = isPremiereDue, .build = reportPremiere, .answer = closePremiere},
};

} // namespace

EventTable filmEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
