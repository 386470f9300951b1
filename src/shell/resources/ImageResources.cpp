/*
 * Keeps the pictures of the holders below one object in step with what the resource manager has
 * loaded. At construction the holders are gathered once and matched against the present state;
 * from then on two events drive the rest. A finished load reaches show and a coming unload reaches
 * release, and both pick their holders by key through holdersOf.
 */
#include "shell/resources/ImageResources.h"

#include "foundation/Logger.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "shell/resources/ResourceManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::ImageResources"};

} // namespace

// The picture is swapped in a copy of the frame, so unloading with an empty name keeps the rest of
// the frame for the next picture.
void SpriteRendererResource::SetLoadedResource(const std::string& picture) {
    SpriteFrame frame = sprite.frame();
    frame.picture = picture;
    sprite.setFrame(frame);
}

ImageResources::ImageResources() {
    for (AbstractImageResource* holder : object().componentsInChildren<AbstractImageResource>())
        collect(*holder);
    listen(services.resourceManager.OnAfterLoadResources, [this](const auto& keys) { show(keys); });
    listen(services.resourceManager.OnBeforeUnloadResources, [this](const auto& keys) { release(keys); });
}

void ImageResources::collect(AbstractImageResource& holder) {
    if (holder.ResourceKey.empty())
        logger.ErrorDefault("resourceKey == null or empty on gO: " + holder.object().name());
    if (holder.IsLoaded()) {
        logger.WarnDefault("imageResource.IsLoaded == true. Make sure this is false for builds when the game starts.");
        services.gameController.DebugLoadedResourceList +=
            fmt::format("imageResource.IsLoaded == true for resource on gameObject {} - {}\n", holder.object().name(),
                        holder.GetResource());
        holder.UnloadResource();
    }
    // A picture loaded before this object existed has had its event already, so it is fetched
    // here.
    if (services.resourceManager.IsLoaded(holder.ResourceKey))
        holder.SetLoadedResource(services.resourceManager.GetLoadedResource(holder.ResourceKey));
    holders.emplace_back(holder);
}

// The keys include those that failed to load; for them GetLoadedResource logs an error and the
// holder is left empty.
void ImageResources::show(const std::vector<std::string>& keys) const {
    for (AbstractImageResource* holder : holdersOf(keys))
        holder->SetLoadedResource(services.resourceManager.GetLoadedResource(holder->ResourceKey));
}

void ImageResources::release(const std::vector<std::string>& keys) const {
    for (AbstractImageResource* holder : holdersOf(keys))
        holder->UnloadResource();
}

std::vector<AbstractImageResource*> ImageResources::holdersOf(const std::vector<std::string>& keys) const {
    std::vector<AbstractImageResource*> found;
    for (const Handle<AbstractImageResource>& holder : holders) {
        if (holder && std::ranges::count(keys, holder->ResourceKey) > 0)
            found.push_back(holder.get());
    }
    return found;
}

} // namespace bwk
