#pragma once

#include "engine/core/Event.h"
#include "engine/core/Geometry.h"

namespace bwk {

class Canvas;
class SceneObject;

/// The orthographic view of the world. The world is measured in units of its own, with y running down as on the canvas:
/// to raise something, lower its y.
class Camera {
public:
    Camera(Canvas& canvas, SceneObject& world);
    Camera(const Camera&) = delete;
    Camera& operator=(const Camera&) = delete;
    ~Camera();

    /// Throws when there is none.
    static Camera& current();

    /// The point of the world in the middle of the window.
    Vec2 position() const { return center; }
    void setPosition(Vec2 point);
    /// Half the height of the view, in world units.
    float orthographicSize() const { return halfHeight; }
    void setOrthographicSize(float size);
    Rect visibleArea() const;

    Vec2 worldToCanvas(Vec2 point) const;
    Vec2 canvasToWorld(Vec2 point) const;

private:
    float canvasUnitsPerUnit() const;
    void aim();

    Canvas& canvas;
    SceneObject& world;
    Vec2 center;
    float halfHeight = 6;
    Subscription resizing;
};

} // namespace bwk
