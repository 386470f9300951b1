/*
 * Converts between world and canvas coordinates and keeps the world's scene object placed to
 * match. A new position, a new size or a resized canvas each end in aim, which derives scale and
 * position anew from center, halfHeight and the canvas.
 */
#include "engine/world/Camera.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/GameWindow.h"
#include "engine/core/CurrentInstance.h"
#include "engine/scene/SceneObject.h"

namespace bwk {

namespace {
CurrentInstance<Camera> currentCamera("Camera");
constexpr float SMALLEST_SIZE = 0.01f;
} // namespace

Camera::Camera(Canvas& canvas, SceneObject& world)
    : canvas(canvas), world(world), resizing(canvas.onResized.subscribe([this] { aim(); })) {
    currentCamera.set(*this);
}

Camera::~Camera() {
    currentCamera.reset();
}

Camera& Camera::current() {
    return currentCamera.get();
}

void Camera::setPosition(Vec2 point) {
    center = point;
    aim();
}

void Camera::setOrthographicSize(float size) {
    // A size of 0 would make canvasUnitsPerUnit divide by zero.
    halfHeight = std::max(size, SMALLEST_SIZE);
    aim();
}

Rect Camera::visibleArea() const {
    const Vec2 corner = canvasToWorld({});
    const Vec2 size = canvas.size() / canvasUnitsPerUnit();
    return {corner.x, corner.y, size.x, size.y};
}

Vec2 Camera::worldToCanvas(Vec2 point) const {
    return (point - center) * canvasUnitsPerUnit() + canvas.size() / 2;
}

Vec2 Camera::canvasToWorld(Vec2 point) const {
    return (point - canvas.size() / 2) / canvasUnitsPerUnit() + center;
}

float Camera::canvasUnitsPerUnit() const {
    // The height alone decides the scale: a canvas 1080 high with a halfHeight of 6 gives 90, and
    // a wider canvas shows more world.
    return canvas.size().y / (2 * halfHeight);
}

void Camera::aim() {
    const auto pixelsPerCanvasUnit = static_cast<float>(canvas.window().canvasItem().scale());
    world.setScale(canvasUnitsPerUnit() * pixelsPerCanvasUnit);
    // The world's origin goes where worldToCanvas puts it, converted to the window's pixels.
    world.setPosition(worldToCanvas({}) * pixelsPerCanvasUnit);
}

} // namespace bwk
