#pragma once

#include "engine/core/Geometry.h"
#include "engine/scene/Handle.h"
#include "office/model/LabCrews.h"

namespace bwk {

class SceneObject;
class SpriteSheetX;
class Stage;
class WidgetCharacterOverlay;

/// A lab worker as the player sees them, with a bar overhead while they gain or lose speed.
class LabWorkerFigure {
public:
    LabWorkerFigure(LabCrews::Worker worker, Stage& stage, SceneObject& overlayLayer);
    LabWorkerFigure(const LabWorkerFigure&) = delete;
    LabWorkerFigure& operator=(const LabWorkerFigure&) = delete;
    ~LabWorkerFigure();

    /// Once a frame, after the camera has moved.
    void draw();

private:
    LabCrews::Worker worker;
    Vec2 place;
    SceneObject& overlayLayer;
    Handle<SpriteSheetX> sheet;
    Handle<WidgetCharacterOverlay> widgetCharacterOverlay;
    bool hadMarks = false;
};

} // namespace bwk
