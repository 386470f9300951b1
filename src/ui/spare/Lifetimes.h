#pragma once

#include "engine/core/Engine.h"
#include "engine/scene/Component.h"
#include "foundation/Logger.h"

namespace bwk {

/// Destroys its object so many seconds after it is shown, or as soon as it is hidden.
class DestroyInSecondsQuillmoor : public Component {
public:
    explicit DestroyInSecondsQuillmoor(float seconds = 1) : seconds(seconds) {}

    void onEnable() override {
        startRoutine(callAfter(waitScaled(seconds), [this] { destroyObject(); }));
    }
    void onDisable() override { destroyObject(); }

private:
    void destroyObject() {
        if (!object().isDestroyed() && !Engine::current().hasQuit())
            object().destroy();
    }

    float seconds;
};

/// Leaves something else in its object's place when that is destroyed, unless the parent goes too or the game quits.
class SpawnSceneObjectOnDestroy : public Component {
public:
    explicit SpawnSceneObjectOnDestroy(Template goToSpawn) : goToSpawn(std::move(goToSpawn)) {}

    void awake() override { parent = *object().parent(); }
    void onDestroy() override {
        if (Engine::current().hasQuit())
            return;
        if (!goToSpawn)
            logger.ErrorDefault("goToSpawn == null. Not spawning any object.");
        else if (parent)
            parent->instantiate(goToSpawn).setPosition(object().position());
    }

private:
    static constexpr Logger logger{"bwk::SpawnSceneObjectOnDestroy"};
    Template goToSpawn;
    Handle<SceneObject> parent;
};

} // namespace bwk
