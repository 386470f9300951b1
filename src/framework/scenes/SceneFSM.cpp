/*
 * Swaps one scene for another by name, unloading the old one first, and remembers the name it
 * replaced so that the switch can be reversed.
 */
#include "framework/scenes/SceneFSM.h"

#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"

namespace bwk {

void SceneFSM::SwitchState(const std::string& targetState) {
    Engine::current().timeScale = 1;
    replaceScene(targetState);
}

// The name is taken by value because SwitchToPreviousState passes previousState, which is
// overwritten before the load.
void SceneFSM::replaceScene(std::string sceneName) {
    Scene& scene = Scene::current();
    if (scene.isLoaded(currentState))
        scene.unload(currentState);
    previousState = std::exchange(currentState, std::move(sceneName));
    scene.load(currentState);
}

} // namespace bwk
