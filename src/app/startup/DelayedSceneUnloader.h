#pragma once

#include "engine/scene/Scene.h"

namespace bwk {

/// Unloads a scene that is only needed while the game starts, once that is safely over.
class DelayedSceneUnloader : public Component {
public:
    /// In seconds of scaled time.
    static constexpr double UNLOAD_DELAY = 10.77;

    explicit DelayedSceneUnloader(std::string sceneId) : sceneId(std::move(sceneId)) {}

    void onEnable() override {
        startRoutine(callAfter(waitScaled(UNLOAD_DELAY), [this] { Scene::current().unload(sceneId); }));
    }

private:
    std::string sceneId;
};

} // namespace bwk
