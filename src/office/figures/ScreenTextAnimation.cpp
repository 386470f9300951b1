/*
 * Types a line of code onto a monitor in step with the monitor's animation, one line for each of
 * the levels 1 to 4.
 */
#include "office/figures/ScreenTextAnimation.h"

#include "office/model/animation/BitmapAnimationX.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr int PASSES_PER_LINE = 2;
/// By level. Being code, they read the same in every language.
constexpr std::array<std::string_view, 4> LINES{"10 RUN", "play();", "ship(it);", "world.build();"};

} // namespace

ScreenTextAnimation::ScreenTextAnimation(const PlacedPanel& panel, int level)
    : WallText(panel), line(LINES.at(level - 1)) {
    object().set("centered", false);
    label.setPlainText(line);
    // The flag is set while the whole line is in the label; only then is the text emptied.
    object().set("keepsTextSize", true);
    label.setPlainText({});
}

void ScreenTextAnimation::follow(const BitmapAnimationX& monitor) {
    const int frame = monitor.currentFrame();
    const int frameCountMax = std::max(1, PASSES_PER_LINE * monitor.spriteSheet().getNumFrames());
    // When the animation wraps, say from frame 9 to 0, the difference is negative and counts as no
    // step.
    const int step = std::max(0, frame - std::exchange(frameLastUpdate, frame));
    // With 10 frames the maximum is 20, so at a count of 10 "play();" shows 7 * 10 / 20 = 3
    // letters. Past 20 the count starts again.
    frameCounter = step + (frameCounter <= frameCountMax ? frameCounter : 0);

    label.setPlainText(line.substr(0, line.size() * frameCounter / frameCountMax));
}

} // namespace bwk
