#pragma once

#include "engine/canvas/Input.h"

namespace bwk::InputTools {

/// True in the frame in which Escape, or a device's back key, went down.
inline bool IsBackDown() {
    return Input::current().backPressed();
}

} // namespace bwk::InputTools
