#pragma once

#include "config/ScrollViewConfig.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "ui/UIComponent.h"

namespace bwk {

/// Makes a `ScrollView` glide like all others, faster after each quick swipe, and fades its bar while it rests if the
/// game is set to. A panel gives one to every scroll view of its layout.
class ScrollRectVelocity : public UIComponent {
public:
    ScrollRectVelocity();
    static void addToAllIn(const SceneObject& root);

    /// The game's own settings, to begin with.
    ScrollViewConfig settings;

    void onEnable() override;
    void update() override;
    void lateUpdate() override;

private:
    void finishSwipe();
    bool isScrollingFast() const;

    ScrollView& scrollRect = attachHere<ScrollView>();
    SceneObject& scrollbar = child("scrollbar");
    std::size_t multiSwipeCount = 0;
    double timeRealStartTouch = 0;
    bool isScrollbarFadingIn = false;
};

} // namespace bwk
