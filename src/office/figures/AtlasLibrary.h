#pragma once

#include <map>
#include <memory>
#include <string>

namespace bwk {

class SpriteAtlas;

/// Shares each atlas among the sprites that use it, and lets it go with the last of them.
class AtlasLibrary {
public:
    std::shared_ptr<const SpriteAtlas> open(const std::string& name);

private:
    std::map<std::string, std::weak_ptr<const SpriteAtlas>> opened;
};

} // namespace bwk
