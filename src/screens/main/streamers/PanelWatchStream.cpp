/*
 * Shows a running stream, applies its effect and lets the crowd react to it. OnEnter resolves the
 * stream, streamer and game from the notification's id and closes at once if one is missing or the
 * stream is over. Otherwise the audience feeds the effect, and the two together set the happiness
 * of reactions and chat and the figures to count up. From then on the animation speed rises by
 * itself until a tap takes it to the top.
 */
#include "screens/main/streamers/PanelWatchStream.h"

#include "catalogue/genres/GameGenre.h"
#include "config/GameConfig.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamer.h"
#include "simulation/records/game/Game.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {

using namespace BWKExtensions;
using namespace GlobalLocalizationsDefinition;

namespace {

// The viewers warm up as the stream goes on, and type faster than they cheer.
constexpr float STREAMER_ANIMATION_SPEED_BASE = 1;
constexpr float STREAMER_ANIMATION_SPEED_MAX = 2.5f;
constexpr float WARM_UP_SECONDS = 15;
constexpr float CHAT_SPEED_FACTOR = 2;

} // namespace

void PanelWatchStream::OnEnter(const std::any& onEnterParams) {
    AbstractCrowdPanel::OnEnter(onEnterParams);
    StreamController& streams = services.streamController;
    const std::string streamId = enterParams && enterParams->notification ? enterParams->notification->id : "";
    const SaveDataStream* stream = streams.FindSavedStream(streamId);
    const Streamer* streamer = streams.FindStreamer(streamId);
    const GamePtr game = streams.FindGame(streamId);
    // A game that was saved on this screen opens it again, for a stream that has had its effect.
    if (!stream || stream->isStreamOver || !streamer || !game)
        return OnButtonClose();

    streams.SaveViewState(streamer->id, game->id, true);
    // The viewer count has to be known first, since the effect is worked out from it.
    const StreamAudience audience = streams.FindViewCount(streamId);
    const StreamEffect effect = streams.ProcessStreamEffect(streamId, audience.viewers, true);
    showStream(*streamer, *game);
    // Happiness is the share of the reach that watches, times the rating factor; a reach of zero
    // gives 0 instead of a division by zero.
    excite(audience.reach > 0 ? static_cast<float>(audience.viewers / audience.reach) * effect.gameRatingFactor : 0);
    StartCounting(audience.viewers, {effect.bonusHype, effect.bonusFans, effect.bonusSalesPercent});
}

void PanelWatchStream::OnUserClick(int clickCount) {
    AbstractCrowdPanel::OnUserClick(clickCount);
    // The rise is stopped first, or its next step would overwrite the top speed.
    speedingUp.stop();
    SetStreamerAnimationSpeed(STREAMER_ANIMATION_SPEED_MAX);
}

void PanelWatchStream::showStream(const Streamer& streamer, const Game& game) {
    const std::string header =
        ReplaceTag(LocalizeTerm("streamers/streamer_watch_header"), STREAMER_NAME_TAG_STR, streamer.NameLocalized());
    panelHeader->SetTextNoLoca(ReplaceTag(header, GAME_NAME_TAG_STR, game.title));
    // Picture names are built from the lower-case genre id, so an id of Puzzle would give
    // gameplay_puzzle_world; a game without a genre falls back on ACTION_STR.
    const std::string genre = toLocaleLowerCase(game.genre ? game.genre->id : GameGenre::ACTION_STR);
    imageWorld.setSource("gameplay_" + genre + "_world");
    imageControls.setSource("gameplay_" + genre + "_controls");
    imageFace.setSource(streamer.streamerFace);
    imageTopic.setSource(game.topic ? pictureOf(*game.topic, services.gameConfig) : "");
    textGame.setPlainText(game.title);
}

void PanelWatchStream::excite(float happiness) {
    streamUserReactions.Happiness = happiness;
    streamUserChat.Happiness = happiness;
    // The handle is kept so that OnUserClick can stop the rise before its 15 seconds are up.
    speedingUp = animations.start(IEnumeratorExtensions::LerpScaleable(
        STREAMER_ANIMATION_SPEED_BASE, STREAMER_ANIMATION_SPEED_MAX, WARM_UP_SECONDS,
        [this](float speed) { SetStreamerAnimationSpeed(speed); }));
}

void PanelWatchStream::SetStreamerAnimationSpeed(float speed) {
    streamUserReactions.AnimationSpeed = speed;
    // At the top speed of 2.5 the chat runs at 5.
    streamUserChat.AnimationSpeed = CHAT_SPEED_FACTOR * speed;
}

} // namespace bwk
