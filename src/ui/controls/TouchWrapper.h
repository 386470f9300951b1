#pragma once

#include "engine/canvas/Input.h"

namespace bwk {

/// The finger on the screen. The mouse counts as one.
namespace TouchWrapper {

inline bool IsTouching() {
    return Input::current().isTouching();
}

inline int TouchCount() {
    return IsTouching() ? 1 : 0;
}

/// In canvas units.
inline Vec2 TouchPosition() {
    return Input::current().pointerPosition();
}

} // namespace TouchWrapper

} // namespace bwk
