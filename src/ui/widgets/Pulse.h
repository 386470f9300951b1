#pragma once

#include "engine/core/routines/Routine.h"

namespace bwk {

class SceneObject;

/// Swells an object by a tenth and lets it shrink back, to catch the eye. Schedule it on one of the object's
/// components.
Routine pulse(SceneObject& target, float seconds);

} // namespace bwk
