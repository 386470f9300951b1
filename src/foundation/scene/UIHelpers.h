#pragma once

#include "engine/core/Geometry.h"

namespace bwk {

class Picture;
class SceneObject;

/// Small operations that panels and widgets share.
namespace BWKExtensions {

/// Moves a pop-up no further than it takes to lie on the reference screen (see `Canvas`), which fills the middle of the
/// window. One that is too large keeps its top right corner in.
void ClampElementToScreen(SceneObject& element);

/// Hides an object by scaling it to nothing: it keeps its room in a row, and its components keep running.
void SetActiveBWK(SceneObject& element, bool shown);

/// Shows a picture exactly when it has a source.
void EnableIfSpriteNotNull(Picture& picture);

void SetParent(SceneObject& child, SceneObject& parent, Vec2 scale, bool keepScreenPosition = true);

/// Lets an element swell by the share `height` and shrink back, after a delay in seconds.
void BumpAnimation(SceneObject& element, float duration, float height, float delay = 0);

} // namespace BWKExtensions
} // namespace bwk
