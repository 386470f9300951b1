#pragma once

#include "office/stage/WallText.h"

namespace bwk {

class BitmapAnimationX;

/// The line of code that types itself on a monitor, over two passes of the monitor's animation.
class ScreenTextAnimation : public WallText {
public:
    ScreenTextAnimation(const PlacedPanel& panel, int level);

    void follow(const BitmapAnimationX& monitor);

private:
    std::string_view line;
    int frameLastUpdate = 0;
    int frameCounter = 0;
};

} // namespace bwk
