#pragma once

#include "engine/core/Curve.h"
#include "engine/core/routines/Scheduler.h"
#include "engine/scene/Component.h"

#include <deque>

namespace bwk {

enum class StreamViewerEmotion { Loves, Good, Bad };

/// One viewer's reaction, climbing its column step by step.
class StreamReactionBubble : public Component {
public:
    /// Puts it at the foot of its column.
    void Initialize(int steps, StreamViewerEmotion emotion);
    /// Moves may overlap; each one that finishes counts as a step.
    void MoveUp(float duration);

    Event<> OnTopFinished;

private:
    void SamplePosition(float progress);
    void OnMoveUpFinished();

    Curve curveMove = Curve::easeInOut();
    int Index = 0;
    int Steps = 1;
};

/// A column of reactions, in which each new one pushes the others up.
class StreamUserReaction : public Component {
public:
    explicit StreamUserReaction(Template bubbleTemplate) : bubbleTemplate(std::move(bubbleTemplate)) {}

    static StreamViewerEmotion GetRandomEmotion(float happiness);
    void SpawnReaction(float animationSpeed, float happiness, int steps);

    void onDisable() override;

private:
    StreamReactionBubble& takeBubble();
    void recycle(StreamReactionBubble& bubble);

    Template bubbleTemplate;
    std::vector<StreamReactionBubble*> activeReactions;
    std::deque<StreamReactionBubble*> pool;
};

/// Feeds its columns in turn for as long as it is shown, on a `Reactions` of the layout.
class StreamUserReactions : public Component {
public:
    void onEnable() override { startRoutine(react()); }

    float Happiness = 1;
    /// Above 0.
    float AnimationSpeed = 1;

private:
    Routine react();

    int steps = tuning<int>("steps");
    float delayBetweenSpawns = tuning<float>("delayBetweenSpawns");
    std::vector<StreamUserReaction*> reactions = attachAll<StreamUserReaction>("column", childTemplate("bubble"));
};

} // namespace bwk
