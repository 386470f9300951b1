#include "foundation/scene/UIHelpers.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/core/Engine.h"
#include "foundation/scene/Interpolation.h"

#include <algorithm>
#include <numbers>

namespace bwk::BWKExtensions {

void ClampElementToScreen(SceneObject& element) {
    const Canvas& canvas = Canvas::current();
    const Vec2 window = canvas.size();
    const Vec2 reference = canvas.referenceSize;
    const Vec2 screen = reference * std::min(window.x / reference.x, window.y / reference.y);
    const Vec2 nearest = (window - screen + element.size()) / 2;
    const Vec2 furthest = window - nearest;
    const Vec2 center = element.canvasRect().center();
    element.setCanvasCenter(
        {std::min(std::max(center.x, nearest.x), furthest.x), std::max(std::min(center.y, furthest.y), nearest.y)});
}

void SetActiveBWK(SceneObject& element, bool shown) {
    element.setScale(shown ? 1.0f : 0.0f);
}

void EnableIfSpriteNotNull(Picture& picture) {
    picture.setActive(!picture.source().empty());
}

void SetParent(SceneObject& child, SceneObject& parent, Vec2 scale, bool keepScreenPosition) {
    child.setParent(parent, keepScreenPosition);
    child.setScale(scale);
}

void BumpAnimation(SceneObject& element, float duration, float height, float delay) {
    const auto swell = [target = Handle(element), height](float progress) {
        if (target)
            target->setScale(static_cast<float>(1 + height * std::sin(std::numbers::pi * progress)));
    };
    Engine::current().scheduler.start(FromToLerpCoroutineGameTime(0, 1, duration, delay, swell));
}

} // namespace bwk::BWKExtensions
