/*
 * Turns game time into sprite numbers. `Tick` works out how many whole frames are owed and
 * advances one by one; when a pass is complete, the animation rewinds and the storyboard moves on
 * to its next entry. Once the storyboard has run out, `onAnimationEnded` is called from within the
 * tick, and may steer the player again.
 */
#include "office/model/animation/BitmapAnimationX.h"

#include <algorithm>
#include <cmath>

namespace bwk {

BitmapAnimationX::BitmapAnimationX(AnimationLayer layer, double speedFactor)
    : speedFactor(speedFactor), stack{layer}, sheet(*layer.data) {}

void BitmapAnimationX::gotoAndPlay(std::string_view name) {
    paused = false;
    _goto(name);
}

void BitmapAnimationX::gotoAndStop(std::string_view name) {
    paused = true;
    _goto(name);
}

void BitmapAnimationX::_goto(std::string_view name) {
    currentAnimationFrame = 0;
    if (const SpriteSheetAnimation* named = sheet.getAnimation(name))
        animation = named;
    if (animation)
        frame = animation->frames.front();
}

void BitmapAnimationX::playStoryBoard(StoryBoard names) {
    currentStoryBoard = std::move(names);
    if (currentStoryBoard->empty())
        paused = true;
    else
        playFirstEntry();
}

void BitmapAnimationX::playFirstEntry() {
    const std::string& entry = currentStoryBoard.value().front();
    if (entry == AnimationName::STOP)
        _stopAnimation();
    else
        gotoAndPlay(entry);
}

// At the end of a pass the frame has already been rewound to the first, so the last one is put
// back here before the animation is dropped.
void BitmapAnimationX::_stopAnimation() {
    if (animation)
        frame = animation->frames.back();
    animation = nullptr;
    currentAnimationFrame = 0;
    paused = true;
}

void BitmapAnimationX::Tick(double gameTime) {
    // The first tick, and those while paused, only note the time, so that a pause is not made up
    // for afterwards.
    if (!paused && animation && lastFrameTime && *lastFrameTime <= gameTime) {
        const double elapsed = (gameTime - *lastFrameTime) * (onFire ? 2 : 1);
        const double framesOwed = std::floor(elapsed * speedFactor * sheet.targetFPS() / 1000);
        // Leaving `lastFrameTime` alone lets short ticks add up. At 10 frames a second and normal
        // speed, ticks of 16 ms owe nothing until 100 ms have gathered.
        if (framesOwed < 1)
            return;
        // An end handler may start the next animation, which then gets the frames that are left.
        for (int step = 0; step < framesOwed && animation; ++step)
            advance();
    }
    lastFrameTime = gameTime;
}

void BitmapAnimationX::advance() {
    ++currentAnimationFrame;
    _normalizeFrame();
}

void BitmapAnimationX::_normalizeFrame() {
    if (currentAnimationFrame < std::ssize(animation->frames)) {
        frame = animation->frames[currentAnimationFrame];
        return;
    }
    // Pausing and rewinding come before the end is reported, because the next storyboard entry or
    // the handler may start something and must have the last word.
    paused = paused || !animation->loops();
    currentAnimationFrame = 0;
    frame = animation->frames.front();
    onAnimationEnd();
}

void BitmapAnimationX::onAnimationEnd() {
    if (!currentStoryBoard)
        return;
    StoryBoard& entries = *currentStoryBoard;
    if (!entries.empty())
        entries.erase(entries.begin());
    if (!entries.empty())
        playFirstEntry();

    // With "start", "loop" the first report comes after one pass of the loop. With "start",
    // "#stop" it comes as soon as the start is over, since a stopped player has no further ends to
    // report.
    const bool hasRunOut = entries.empty() || (entries.size() == 1 && entries.front() == AnimationName::STOP);
    if (hasRunOut && onAnimationEnded)
        onAnimationEnded();
}

BitmapAnimationSaveState BitmapAnimationX::saveState() const {
    // The sprite itself is not stored: loading derives it from the animation name and the position
    // within it.
    return {.alpha = alpha,
            .currentAnimation = std::string(currentAnimation()),
            .currentFrame = currentAnimationFrame,
            .paused = paused,
            .storyBoard = currentStoryBoard.value_or(StoryBoard())};
}

void BitmapAnimationX::loadState(BitmapAnimationSaveState state) {
    currentStoryBoard = std::move(state.storyBoard);
    animation = sheet.getAnimation(state.currentAnimation);
    paused = state.paused;
    alpha = state.alpha;
    if (!animation)
        return;
    // A saved frame past the end stands for the last, so that the end is reported by a tick and not by the load.
    currentAnimationFrame = std::clamp(state.currentFrame, 0, static_cast<int>(animation->frames.size()) - 1);
    frame = animation->frames[currentAnimationFrame];
}

} // namespace bwk
