/*
 * Loads and releases the large pictures by key and announces both steps to listeners. loadedKeys
 * is the record of what is held: load adds to it, removeResources takes from it, and the name
 * lookup relies on it. The order around the events matters: holders get their pictures after
 * loading and give them up before the release.
 */
#include "shell/resources/ResourceManager.h"

#include "config/GameConfig.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/world/Sprite.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "shell/PresentationServices.h"
#include "shell/resources/ResourceKeys.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::ResourceManager"};

} // namespace

void ResourceManager::ensureResources(Keys keys, std::function<void()> callback) {
    if (keys.empty()) {
        CommonExtensions::InvokeSafe(callback);
        return;
    }
    // Has to come before the next line, which moves the keys away.
    OnBeforeLoadResources(keys);
    routines.start(load(std::move(keys), std::move(callback)));
}

void ResourceManager::removeResources(const Keys& keys) {
    if (keys.empty())
        return;
    OnBeforeUnloadResources(keys);
    for (const std::string& key : keys) {
        Picture::release(ResourceKeys::pictureName(key));
        if (loadedKeys.erase(key) == 0 && services.gameConfig.isVerboseResourceManager)
            logger.WarnDefault(fmt::format("Object with key {} is not in the loadedResourcesMap. Cannot unload.", key));
    }
    OnAfterUnloadResources(keys);
}

std::string ResourceManager::GetLoadedResource(const std::string& key) const {
    if (IsLoaded(key))
        return ResourceKeys::pictureName(key);
    logger.ErrorDefault(fmt::format("Failed to find loaded resource with key {} in loadedResourcesMap", key));
    return {};
}

Routine ResourceManager::load(Keys keys, std::function<void()> callback) {
    // Even if every key is loaded already, the callback waits for the end of the frame.
    co_await endOfFrame();
    for (const std::string& key : keys) {
        if (IsLoaded(key)) {
            logger.WarnDefault(fmt::format(
                "Resource with key \"{}\" is already in loadedResourcesMap. Skipping, not loading it twice.", key));
            // No frame is spent on such a key, while a failed load does cost one.
            continue;
        }
        if (Sprite::load(ResourceKeys::pictureName(key)))
            loadedKeys.insert(key);
        else
            logger.ErrorDefault("Failed to load resource " + key);
        co_await nextFrame();
    }
    // Carries the full list, with failed and already loaded keys.
    OnAfterLoadResources(keys);
    CommonExtensions::InvokeSafe(callback);
}

} // namespace bwk
