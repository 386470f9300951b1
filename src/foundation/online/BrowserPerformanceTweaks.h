#pragma once

#include "engine/canvas/Canvas.h"
#include "engine/scene/Component.h"

#include <functional>

namespace bwk {

/// For a game shown in a browser, which paces the frames itself: notes the screen and switches vertical sync off.
class BrowserPerformanceTweaks : public Component {
public:
    explicit BrowserPerformanceTweaks(std::function<void(bool)> setVerticalSync)
        : setVerticalSync(std::move(setVerticalSync)) {}

    void start() override {
        const Vec2 screen = Canvas::current().windowSize();
        ScreenRect = {0, 0, screen.x, screen.y};
        setVerticalSync(false);
    }

    Rect ScreenRect;

private:
    std::function<void(bool)> setVerticalSync;
};

} // namespace bwk
