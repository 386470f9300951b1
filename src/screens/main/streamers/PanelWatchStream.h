/*
 * Declares the crowd panel on which a streamer plays a game. Hooks of the base class drive it:
 * entering, clicks and the end of the visitor count, which is what enables the button here.
 */
#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "screens/main/streamers/StreamUserReactions.h"
#include "ui/panels/AbstractCrowdPanel.h"

namespace bwk {

class Game;
struct Streamer;

/// A streamer plays one of the company's games: credits what the viewers bring, and shows them reacting.
class PanelWatchStream : public AbstractCrowdPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnUserClick(int clickCount) override;
    void OnCountVisitorsFinished() override { EnableButton(); }

    void showStream(const Streamer& streamer, const Game& game);
    void excite(float happiness);
    void SetStreamerAnimationSpeed(float speed);

    // Reactions and chat share one type but are separate objects, so Happiness and AnimationSpeed
    // have to be set on each of them.
    StreamUserReactions& streamUserReactions = attach<StreamUserReactions>("reactions");
    StreamUserReactions& streamUserChat = attach<StreamUserReactions>("chat");
    Picture& imageWorld = attach<Picture>("imageWorld");
    Picture& imageControls = attach<Picture>("imageControls");
    Picture& imageFace = attach<Picture>("imageFace");
    Picture& imageTopic = attach<Picture>("imageTopic");
    Label& textGame = attach<Label>("textGame");
    RoutineHandle speedingUp;
};

} // namespace bwk
