#pragma once

#include "engine/core/Lifetime.h"
#include "engine/scene/Component.h"

#include <span>

namespace bwk {

class JsonFields;

enum class MultiSceneLoadMode { AllAtOnce, AllAtOnceAsync, OneByOne };
std::span<const std::string_view> jsonEnumNames(MultiSceneLoadMode);

/// The scenes that belong together, by the names given to `Scene::define`, and how to load them.
struct MultiSceneSetupData {
    /// The one that is loaded already; it is skipped should it be listed.
    std::string startScene = "main_multi_start";
    std::vector<std::string> scenes;
    MultiSceneLoadMode loadMode = MultiSceneLoadMode::OneByOne;

    void describe(JsonFields& fields);
};

/// Loads a set of scenes beside the start scene, beginning as it is created, and reports how far it has got.
class MultiSceneController : public Component {
public:
    explicit MultiSceneController(MultiSceneSetupData data);

    /// The share that is loaded, up to 1. Not raised when everything loads at once.
    Event<float> OnAsyncLoadingProgressChanged;
    /// For a share that somebody else works out. Setting it raises the event; loading leaves it alone.
    float AsyncLoadingProgress() const { return asyncLoadingProgress; }
    void SetAsyncLoadingProgress(float share) { OnAsyncLoadingProgressChanged(asyncLoadingProgress = share); }
    /// Raised once, and never before the frame after creation.
    Event<> OnLoadingFinished;

    void awake() override;
    void start() override;

private:
    Routine LoadScenesAsyncCoroutine();
    Routine LoadScenesOneByOneCoroutine();
    void load(const std::string& sceneName);
    void reportProgress() const;

    MultiSceneSetupData setup;
    std::size_t loadedCount = 0;
    float asyncLoadingProgress = 0;
    Lifetime lifetime;
};

} // namespace bwk
