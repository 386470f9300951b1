#pragma once

#include "engine/canvas/Input.h"

namespace bwk::InputTools {

/// True in the frame in which Escape, or a device's back key, went down.
inline bool IsBackDown() {
    return Input::current().backPressed();
}

/// The same for something that may open by itself, and has been in sight for so many seconds of real time. A key that
/// comes at once was meant for what was there before.
inline bool IsBackDown(double secondsInSight) {
    constexpr double TIME_TO_NOTICE = 0.5;
    return IsBackDown() && secondsInSight > TIME_TO_NOTICE;
}

} // namespace bwk::InputTools
