#pragma once

#include "engine/canvas/widgets/Animator.h"
#include "foundation/CommonExtensions.h"

namespace bwk::GUITools {

/// Calls back once a clip is no longer playing, or its animator is gone.
inline Routine DelayUntilAnimationFinished(Handle<Animator> animator, std::string clip,
                                           std::function<void()> callback) {
    while (animator && animator->isPlaying(clip))
        co_await nextFrame();
    CommonExtensions::InvokeSafe(callback);
}

} // namespace bwk::GUITools
