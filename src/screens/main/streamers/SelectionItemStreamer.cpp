/*
 * Fills a streamer's row in two parts. OnSetContent writes what depends on the streamer alone,
 * then hands the chosen game to UpdateUIGame, which can also be called by itself when the game
 * changes. That second part sets the match marks and isBooked, which IsSelectable later reads.
 * Content() must therefore be set before either of them runs.
 */
#include "screens/main/streamers/SelectionItemStreamer.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/topics/TopicType.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/UIHelpers.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "simulation/General.h"
#include "simulation/records/game/Game.h"
#include "ui/facade/EnterParams.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

/// The chart leads in with these shares of the first known reach, so that even a newcomer's has a slope.
constexpr double LEAD_IN[] = {0.2, 0.33};

// A null game matches nothing. A null genre would equal the empty second genre of a game that has
// just one, so pass a real genre.
bool IsMatchingGenre(const GamePtr& game, const GameGenreType* genre) {
    return game && (game->genre == genre || game->secondGenre == genre);
}

} // namespace

void SelectionItemStreamer::OnSetContent(const ContentType& streamer, const std::any& setContentParams) {
    const Company& company = services.company();
    multiSelectionGroup = streamer->id;
    textName.setPlainText(streamer->NameLocalized());
    imageFace.setSource(streamer->streamerFace);
    textAudience.setPlainText(ReplaceTag(LocalizeTerm("streamers/streamer_audience_caption"),
                                         GlobalLocalizationsDefinition::STREAMER_NAME_TAG_STR,
                                         streamer->NameLocalized()));
    genreRating.ApplyRating(services.knowledge.GetStreamerGenreHintHtml(company, *streamer),
                            services.general.getAvailableGenres(company));
    // The preference text stays empty until the company has learned this streamer's topics;
    // topicMatches below obeys the same condition, so the row gives nothing away early.
    textTopicPreference.setPlainText(isTopicKnown() ? LocalizeTerm(streamer->topicPreferenceLoca) : "");
    widgetCost.UpdateCost(services.streamersController.FindCost(streamer->id));
    textCurrentReach.setPlainText(ToShortNumberString(services.streamersController.FindReach(streamer->id)));
    UpdateReachHistory();
    // Parameters that hold no GamePtr count as no chosen game, which clears the game marks and
    // leaves the row unbooked.
    UpdateUIGame(paramsAs<GamePtr>(setContentParams).value_or(nullptr));
}

void SelectionItemStreamer::UpdateUIGame(const GamePtr& game) {
    const Streamer& streamer = *Content();
    // Widgets and genres are paired by position, so the layout needs a genreMatch for each genre,
    // in the order of getAll(); at() throws if there are too few.
    for (std::size_t index = 0; const GameGenreType* genre : services.gameGenre.getAll())
        genreMatches.at(index++)->SetIsMatchingChoice(IsMatchingGenre(game, genre));

    const auto wanted = services.streamersController.GetPreferredAudienceGenres(streamer.id);
    // The loop runs over the icons, not the genres: with three icons and two wanted genres the
    // third gets an empty source, and genres beyond the last icon are not shown.
    for (std::size_t index = 0; index < audienceGenreIcons.size(); ++index) {
        audienceGenreIcons[index]->setSource(index < wanted.size() ? services.gameConfig.GetGenreIcon(wanted[index]->id)
                                                                   : "");
        EnableIfSpriteNotNull(*audienceGenreIcons[index]);
    }
    // Only the first preferred genre decides the match, though several may be shown; the empty
    // check must come before front().
    object().set("audienceMatches", !wanted.empty() && IsMatchingGenre(game, wanted.front()));
    object().set("topicMatches", game && isTopicKnown() && streamer.IsFavoriteTopic(game->topic.get()));

    isBooked = game && contains(game->streamers, streamer.id);
    SetIsInteractable(!isBooked);
}

bool SelectionItemStreamer::IsSelectable() {
    // A booked streamer is turned down before the cost check, so its animation does not play for a
    // row that could not be chosen anyway.
    return !isBooked && widgetCost.CheckCanAffordAndAnimate(services.streamersController.FindCost(Content()->id));
}

void SelectionItemStreamer::UpdateReachHistory() {
    std::vector<double> history = services.streamersController.FindReachHistory(Content()->id);
    // A first reach of 100 puts 20 and 33 in front of it. Without any history, 1 stands in and the
    // chart gets just 0.2 and 0.33.
    const double first = history.empty() ? 1 : history.front();
    history.insert(history.begin(), {LEAD_IN[0] * first, LEAD_IN[1] * first});
    reachHistory.Set(history);
}

bool SelectionItemStreamer::isTopicKnown() const {
    return Knowledge::HasStreamerTopicKnowledge(services.company(), *Content());
}

} // namespace bwk
