#pragma once

#include "engine/core/Event.h"
#include "engine/core/routines/Scheduler.h"
#include "shell/resources/Resources.h"

#include <set>

namespace bwk {

struct PresentationServices;

/// Knows which of the large pictures are in use, so that only the current office's are held. It tells the holders
/// (`ImageResources`) when to take theirs and when to let go.
class ResourceManager {
public:
    using Keys = std::vector<std::string>;

    explicit ResourceManager(PresentationServices& services) : services(services) {}

    /// Loads what is not loaded yet, one picture a frame, and calls back even if some failed. Without keys it calls
    /// back at once.
    void ensureResources(Keys keys, std::function<void()> callback);
    void removeResources(const Keys& keys);

    bool IsLoaded(const std::string& key) const { return loadedKeys.contains(key); }
    /// The picture's name; empty, with an error, for a key that is not loaded.
    std::string GetLoadedResource(const std::string& key) const;

    /// The pictures that are asked for by name.
    Resources resources;

    Event<const Keys&> OnBeforeLoadResources;
    Event<const Keys&> OnAfterLoadResources;
    Event<const Keys&> OnBeforeUnloadResources;
    Event<const Keys&> OnAfterUnloadResources;

private:
    Routine load(Keys keys, std::function<void()> callback);

    PresentationServices& services;
    std::set<std::string> loadedKeys;
    RoutineGroup routines;
};

} // namespace bwk
