/*
 * Runs columns of viewer reactions that rise like a feed. The endless routine react() picks the
 * columns in turn, and each spawn adds a bubble at the foot and pushes all active ones in that
 * column up a step. A bubble that has climbed its steps raises OnTopFinished, which returns it to
 * its column's pool for the next spawn.
 */
#include "screens/main/streamers/StreamUserReactions.h"

#include "foundation/RandomTools.h"
#include "foundation/scene/IEnumeratorExtensions.h"

#include <algorithm>
#include <array>

namespace bwk {

namespace {

using enum StreamViewerEmotion;

constexpr float HAPPY_ABOVE = 0.7f;
constexpr float CONTENT_ABOVE = 0.2f;
// Repeated entries act as weights: with an even pick, Loves comes up two times in five here, once
// in five in the middle list and not at all in the last.
constexpr std::array EMOTIONS_HAPPY{Loves, Loves, Good, Good, Bad};
constexpr std::array EMOTIONS_OK{Loves, Good, Good, Good, Bad};
constexpr std::array EMOTIONS_BAD{Good, Good, Bad, Bad, Bad};

// In seconds.
constexpr float FIRST_REACTION_DELAY = 0.25f;
constexpr float SHORTEST_DELAY = 0.1f;

} // namespace

void StreamReactionBubble::Initialize(int steps, StreamViewerEmotion emotion) {
    // Bubbles are reused, so the count from the last climb has to be cleared.
    Index = 0;
    Steps = steps;
    object().set("emotion", static_cast<int>(emotion));
    SamplePosition(0);
}

void StreamReactionBubble::MoveUp(float duration) {
    startRoutine(IEnumeratorExtensions::LerpScaleable(
        0, 1, duration, [this](float progress) { SamplePosition(progress); }, {}, [this] { OnMoveUpFinished(); }));
}

void StreamReactionBubble::SamplePosition(float progress) {
    // With 4 steps, Index 2 and the curve at 0.5, climb is 2.5 / 4 = 0.625. The cap holds a bubble
    // at the top when overlapping moves would carry it past 1.
    object().set("climb", std::min(1.0f, (static_cast<float>(Index) + curveMove.evaluate(progress)) /
                                             static_cast<float>(Steps)));
}

void StreamReactionBubble::OnMoveUpFinished() {
    ++Index;
    SamplePosition(0);
    if (Index >= Steps)
        OnTopFinished();
}

StreamViewerEmotion StreamUserReaction::GetRandomEmotion(float happiness) {
    // Both bounds are exclusive: a happiness of exactly 0.7 draws from the middle list, and
    // exactly 0.2 from the bad one.
    return RandomTools::GetRandomElement(happiness > HAPPY_ABOVE     ? EMOTIONS_HAPPY
                                         : happiness > CONTENT_ABOVE ? EMOTIONS_OK
                                                                     : EMOTIONS_BAD);
}

void StreamUserReaction::SpawnReaction(float animationSpeed, float happiness, int steps) {
    StreamReactionBubble& newest = *activeReactions.emplace_back(&takeBubble());
    newest.setActive(true);
    newest.Initialize(steps, GetRandomEmotion(happiness));
    // The new bubble moves too, so its own spawn counts as its first step. The duration is one
    // second at speed 1 and half a second at speed 2; a speed of 0 has no valid duration.
    for (StreamReactionBubble* bubble : activeReactions)
        bubble->MoveUp(1 / animationSpeed);
}

void StreamUserReaction::onDisable() {
    // recycle() removes the front entry, which is what ends this loop.
    while (!activeReactions.empty())
        recycle(*activeReactions.front());
}

StreamReactionBubble& StreamUserReaction::takeBubble() {
    if (pool.empty()) {
        auto& made = object().spawn<StreamReactionBubble>(bubbleTemplate);
        // Subscribed once, when the bubble is made. Pooled bubbles keep the listener, so
        // subscribing again on reuse would recycle them twice.
        listen(made.OnTopFinished, [this, &made] { recycle(made); });
        return made;
    }
    StreamReactionBubble& used = *pool.front();
    pool.pop_front();
    return used;
}

void StreamUserReaction::recycle(StreamReactionBubble& bubble) {
    std::erase(activeReactions, &bubble);
    pool.push_back(&bubble);
    bubble.setActive(false);
}

Routine StreamUserReactions::react() {
    co_await waitScaled(FIRST_REACTION_DELAY);
    for (std::size_t turn = 0;; ++turn) {
        // Speed and happiness are read afresh on each turn, so changes show from the next spawn.
        // The layout must supply at least one column for the modulo.
        reactions[turn % reactions.size()]->SpawnReaction(AnimationSpeed, Happiness, steps);
        // A delay of 1 at speed 20 would be 0.05 seconds; the floor makes it 0.1.
        co_await waitScaled(std::max(SHORTEST_DELAY, delayBetweenSpawns / AnimationSpeed));
    }
}

} // namespace bwk
