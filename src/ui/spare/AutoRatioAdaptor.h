#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "foundation/Logger.h"

namespace bwk {

/// Undoes the uneven scaling of its object's ancestors, up to and including `outermost`, so that the object is scaled
/// alike in both directions.
class AutoRatioAdaptor : public Component {
public:
    explicit AutoRatioAdaptor(const SceneObject* outermost = nullptr) : outermost(outermost) {}

    void ApplyScale(Vec2 inherited) {
        if (inherited.x == 0 || inherited.y == 0)
            return Logger{"bwk::AutoRatioAdaptor"}.ErrorDefault("Cannot compute a uniform scale from a scale of 0.");
        object().setScale({1, inherited.x / inherited.y});
    }

    void lateUpdate() override {
        if (!std::exchange(ScaleComputed, true))
            ApplyScale(inheritedScale());
    }

    /// Clear it to have the scale worked out again.
    bool ScaleComputed = false;

private:
    Vec2 inheritedScale() const {
        Vec2 product{1, 1};
        for (const SceneObject* ancestor = object().parent(); ancestor; ancestor = ancestor->parent()) {
            product = {product.x * ancestor->scale().x, product.y * ancestor->scale().y};
            if (ancestor == outermost)
                break;
        }
        return product;
    }

    const SceneObject* outermost;
};

/// The same for everything between its object and the canvas.
class LayerCameraAutoRatioAdaptor : public AutoRatioAdaptor {
public:
    LayerCameraAutoRatioAdaptor() : AutoRatioAdaptor(&Scene::current().canvas()) {}
};

} // namespace bwk
