#pragma once

#include "engine/core/Geometry.h"

/// Chooses the reference screen (see `Canvas`). The canvas itself always fits the window, by its width or by its
/// height.
namespace bwk::AutoCanvasScaler {

/// 1920 x 1080 on a display the size of a tablet or more, else 1334 x 750.
Vec2 GetReferenceResolution();

/// Gives the canvas that resolution. The controller does so at the start, and whenever the window changes.
void CheckUIScale();

} // namespace bwk::AutoCanvasScaler
