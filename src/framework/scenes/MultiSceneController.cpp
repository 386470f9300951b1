/*
 * Loads the listed scenes in one of three ways, chosen in awake, and raises OnLoadingFinished at
 * the end. Each way goes through load, which counts the scenes in loadedCount; the two that spread
 * over frames turn that count into a share of the list.
 */
#include "framework/scenes/MultiSceneController.h"

#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "engine/scene/Scene.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

JsonEnumNames jsonEnumNames(MultiSceneLoadMode) {
    static constexpr std::string_view names[] = {"AllAtOnce", "AllAtOnceAsync", "OneByOne"};
    return names;
}

void MultiSceneSetupData::describe(JsonFields& fields) {
    fields("startScene", startScene);
    fields.required("scenes", scenes);
    fields("loadMode", loadMode);
}

MultiSceneController::MultiSceneController(MultiSceneSetupData data) : setup(std::move(data)) {
    // This keeps the start scene from being loaded twice and also from counting towards the
    // progress.
    std::erase(setup.scenes, setup.startScene);
}

void MultiSceneController::awake() {
    switch (setup.loadMode) {
        case MultiSceneLoadMode::OneByOne: startRoutine(LoadScenesOneByOneCoroutine()); break;
        case MultiSceneLoadMode::AllAtOnceAsync: startRoutine(LoadScenesAsyncCoroutine()); break;
        case MultiSceneLoadMode::AllAtOnce:
            for (const std::string& sceneName : setup.scenes)
                load(sceneName);
            break;
    }
}

void MultiSceneController::start() {
    // The scenes were loaded in awake already; holding the event back until start leaves time to
    // subscribe to it.
    if (setup.loadMode == MultiSceneLoadMode::AllAtOnce)
        OnLoadingFinished();
}

Routine MultiSceneController::LoadScenesAsyncCoroutine() {
    co_await nextFrame();
    // Each scene becomes a task of its own on the main thread, with its own copy of the name.
    for (const std::string& sceneName : setup.scenes)
        Engine::current().mainThread.post(lifetime.guard([this, sceneName] { load(sceneName); }));
    co_await nextFrame();
    for (std::size_t reported = 0; reported < setup.scenes.size();) {
        // The exchange stores the new count and yields the old one, so a share is reported only
        // when it has changed. If two of four scenes load between two checks, there is one report
        // of 0.5. Looping on the reported count makes sure that the full share goes out before the
        // end.
        if (std::exchange(reported, loadedCount) != loadedCount)
            reportProgress();
        co_await nextFrame();
    }
    OnLoadingFinished();
}

Routine MultiSceneController::LoadScenesOneByOneCoroutine() {
    co_await nextFrame();
    for (const std::string& sceneName : setup.scenes) {
        load(sceneName);
        reportProgress();
        co_await nextFrame();
    }
    OnLoadingFinished();
}

void MultiSceneController::load(const std::string& sceneName) {
    guarded(sceneName.c_str(), [&] { Scene::current().load(sceneName); });
    // A scene that fails to load is counted too; otherwise the asynchronous loop would wait for it
    // forever.
    ++loadedCount;
}

void MultiSceneController::reportProgress() const {
    // The list can't be empty here, as both callers report only after a scene has been loaded.
    OnAsyncLoadingProgressChanged(static_cast<float>(loadedCount) / static_cast<float>(setup.scenes.size()));
}

} // namespace bwk
