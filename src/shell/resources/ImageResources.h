#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "engine/world/Sprite.h"

namespace bwk {

struct PresentationServices;

/// Shows one of the large pictures for as long as the `ResourceManager` has it loaded.
class AbstractImageResource : public Component {
public:
    explicit AbstractImageResource(std::string resourceKey) : ResourceKey(std::move(resourceKey)) {}

    const std::string ResourceKey;

    /// The name of the picture that it shows; empty for none.
    virtual std::string GetResource() const = 0;
    virtual void SetLoadedResource(const std::string& picture) = 0;
    bool IsLoaded() const { return !GetResource().empty(); }
    void UnloadResource() { SetLoadedResource({}); }
};

/// On a `Picture` of a layout.
class ImageResource : public AbstractImageResource {
public:
    using AbstractImageResource::AbstractImageResource;

    std::string GetResource() const override { return image.source(); }
    void SetLoadedResource(const std::string& picture) override { image.setSource(picture); }

private:
    Picture& image = attachHere<Picture>();
};

/// On a `Sprite` in the world, a backdrop or a piece of furniture alike. The sprite keeps its pivot and scale.
class SpriteRendererResource : public AbstractImageResource {
public:
    using AbstractImageResource::AbstractImageResource;

    std::string GetResource() const override { return sprite.frame().picture; }
    void SetLoadedResource(const std::string& picture) override;

private:
    Sprite& sprite = attachHere<Sprite>();
};

/// Hands the holders below its object their pictures as these are loaded, and takes them away before they are
/// unloaded. Add it after the holders.
class ImageResources : public Component {
public:
    ImageResources();

private:
    void collect(AbstractImageResource& holder);
    void show(const std::vector<std::string>& keys) const;
    void release(const std::vector<std::string>& keys) const;
    std::vector<AbstractImageResource*> holdersOf(const std::vector<std::string>& keys) const;

    PresentationServices& services = service<PresentationServices>();
    std::vector<Handle<AbstractImageResource>> holders;
};

} // namespace bwk
