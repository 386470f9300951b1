#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// A picture with a key, and the name that the code has for it.
struct ResourceType {
    std::string fieldName;
    std::string key;
    /// As a `Picture` names it. Empty for none.
    std::string sprite;
};

/// The table of the pictures that are asked for by name. It begins with the layers of the founder's portrait.
class Resources {
public:
    Resources();

    /// The entry with that key, or else the one with that field name. Null when there is neither.
    const ResourceType* operator[](std::string_view text) const;

    /// The entry with that key, which is made if need be.
    ResourceType& Add(const std::string& key);
    /// Names the pictures of the headquarters "Level4CustomA" and so on.
    void AddMissingResources();
    void Clear() { resources.clear(); }

    // Each is empty, with an error, when nothing is found.
    std::string FindResourceForResourceKey(std::string_view resourceKey) const;
    std::string FindResourceKeyForFieldName(std::string_view fieldName) const;
    std::string FindResourceKeyForSprite(std::string_view sprite) const;

private:
    const ResourceType* find(std::string ResourceType::* field, std::string_view value) const;

    std::vector<ResourceType> resources;
};

} // namespace bwk
