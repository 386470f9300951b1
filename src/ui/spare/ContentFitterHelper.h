#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Pads a `Row` so that its last item can be scrolled all the way to the left of the view.
class ContentFitterHelper : public Component {
public:
    explicit ContentFitterHelper(SceneObject* viewPort) : viewPort(viewPort) {}

    void update() override;

private:
    Handle<SceneObject> viewPort;
    Handle<SceneObject> filler;
};

} // namespace bwk
