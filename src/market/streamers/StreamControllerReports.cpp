/*
 * Turns the stored results of streams into figures, localized sentences, a postmortem story and a
 * telemetry event. CreatePostmortemStory drives it: it joins the sales text with the fan text and
 * one newly learned taste, schedules the story and then reports the stream. The figures come from
 * the saved records, so a stream's effect must be stored first. The genre and topic insights are
 * not plain getters: each also marks its fact as known to the company, and so returns text only
 * the first time.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/topics/Topics.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;
using namespace GlobalLocalizationsDefinition;

namespace {

std::string withStreamerName(const std::string& text, const Streamer& streamer) {
    return ReplaceTag(text, STREAMER_NAME_TAG_STR, streamer.NameLocalized());
}

} // namespace

std::string StreamController::LocalizeStreamerText(const std::string& key, const Streamer& streamer, const Game& game) {
    return TextTags::SetProperGameTitleTags(withStreamerName(Localized(key), streamer), game.title);
}

std::int64_t StreamController::GetFanGain(const Game& game, const Streamer& streamer) const {
    const SaveDataStream* stream = FindSaveData(streamer.id, game.id);
    return stream ? stream->fanGain : 0;
}

// Sums the streams of the given streamers for one game and skips those without a record. The
// pointers must not be null, and a streamer listed twice is counted twice.
StreamSalesInsight StreamController::GetSalesInsight(const Game& game,
                                                     const std::vector<const Streamer*>& streamers) const {
    StreamSalesInsight insight;
    for (const Streamer* streamer : streamers) {
        if (const SaveDataStream* stream = FindSaveData(streamer->id, game.id)) {
            // A publisher keeps the rest.
            insight.additionalSales += stream->additionalSales * game.flags.royaltyRate.value_or(1);
            insight.expenses += stream->expenses;
        }
    }
    // The booking cost is borne in full, whatever the royalty rate. Additional sales of 100,000 at
    // a rate of 0.3 bring in 30,000; after expenses of 20,000 the net gain is 10,000.
    insight.netGain = insight.additionalSales - insight.expenses;
    return insight;
}

std::string StreamController::GetStreamerSalesInsight(const Game& game, const Streamer& streamer) const {
    const auto [sales, expenses, netGain] = GetSalesInsight(game, {&streamer});
    // Breaking even exactly uses the negative text.
    const char* key = netGain > 0 ? Streamers::postmortemPositive : Streamers::postmortemNegative;
    std::string text = LocalizeStreamerText(key, streamer, game);
    text = ReplaceTag(text, ADDITIONAL_SALES_TAG_STR, ToShortNumberString(sales));
    text = ReplaceTag(text, EXPENSES_TAG_STR, ToShortNumberString(expenses));
    // The sign is dropped because the choice of text already tells a gain from a loss.
    return ReplaceTag(text, NET_GAIN_TAG_STR, ToShortNumberString(std::abs(netGain)));
}

std::string StreamController::GetStreamerFanInsight(const Game& game, const Streamer& streamer) const {
    const std::int64_t fans = GetFanGain(game, streamer);
    // Empty text makes the postmortem leave the line out.
    if (fans <= 0)
        return {};
    return ReplaceTag(LocalizeStreamerText(Streamers::postmortemFanGain, streamer, game), FOLLOWERS_COUNT_TAG_STR,
                      ToShortNumberString(static_cast<double>(fans)));
}

std::string StreamController::GetStreamerGenreInsight(const Game& game, const Streamer& streamer) {
    Company& company = services.company();
    // Knowledge is held for the pair of streamer and genre, so a later stream of another genre can
    // still teach something.
    if (Knowledge::HasStreamerGenreWeightingKnowledge(company, streamer, game.genre))
        return {};
    services.knowledge.SetStreamerGenreWeightingKnowledge(company, streamer, game.genre);
    const double taste = GameGenre::getGenreWeighting(streamer.genreWeightings, game.genre);
    const std::string text = withStreamerName(Knowledge::GetStreamerGenreMatchLocalized(taste, true), streamer);
    return TextTags::SetProperGenreTags(text, game.genre->NameLocalized());
}

// Unlike the genre, the favorite topic belongs to the streamer alone, so no game is needed and
// there is one such fact to learn for each streamer.
std::string StreamController::GetStreamerTopicInsight(const Streamer& streamer) {
    Company& company = services.company();
    if (Knowledge::HasStreamerTopicKnowledge(company, streamer))
        return {};
    services.knowledge.SetStreamerTopicKnowledge(company, streamer);
    const std::string text = withStreamerName(Knowledge::GetStreamerTopicMatchLocalized(), streamer);
    return TextTags::SetProperTopicTags(text, services.topics.GetTopicNameLocalized(streamer.favoriteTopicId));
}

/// Each stream gives away one thing about the streamer, while there is anything left to learn.
std::string StreamController::revealTaste(const Game& game, const Streamer& streamer) {
    const bool topicFirst = UnreplayedRandom::range(0, 2) == 1;
    // The second kind is tried only if the first has nothing new. Calling both up front would mark
    // both facts as known while showing just one.
    for (const bool topic : {topicFirst, !topicFirst}) {
        if (auto insight = topic ? GetStreamerTopicInsight(streamer) : GetStreamerGenreInsight(game, streamer);
            !insight.empty())
            return insight;
    }
    return {};
}

void StreamController::CreatePostmortemStory(const Game& game, const Streamer& streamer, bool isUserWatching) {
    std::string text = GetStreamerSalesInsight(game, streamer);
    // The braces evaluate from left to right, and revealTaste changes what the company knows, so
    // this list must be built only once for a stream. Empty insights are skipped so that they
    // leave no blank lines.
    for (const std::string& insight : {GetStreamerFanInsight(game, streamer), revealTaste(game, streamer)}) {
        if (!insight.empty())
            text += "\n" + insight;
    }
    const NotificationPtr story = Story{.header = Localized(Streamers::postmortemHeader),
                                        .text = text,
                                        .icon = NotificationIconType::Streamers,
                                        .mandatory = true,
                                        .preview = "Content Creators"}
                                      .toNotification();
    // Here isUserWatching only decides on the animation; the telemetry below does not use it.
    story->skipAnimation = !isUserWatching;
    services.gameManager.ScheduleActiveNotification(story);

    const StreamSalesInsight insight = GetSalesInsight(game, {&streamer});
    // The income is the studio's share after royalties. The watched flag comes from the saved
    // record, so SaveViewState must have run before this point for a viewing to be counted.
    services.telemetry.OnStreamViewed({.date = services.company().getCurrentDate().ToString(),
                                       .streamerId = streamer.id,
                                       .gameLength = toString(services.gameManager.GameLength()),
                                       .score = static_cast<float>(game.score),
                                       .streamerIncome = static_cast<float>(insight.additionalSales),
                                       .streamerCost = static_cast<float>(insight.expenses),
                                       .watched = GetViewState(game.id, streamer.id)});
}

} // namespace bwk
