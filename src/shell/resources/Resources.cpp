/*
 * Holds a table that links a field name, a key and a sprite name, and looks entries up by any of
 * the three. The constructor fills it with the portrait layers; Add and AddMissingResources append
 * to the same vector, so a pointer or reference handed out earlier should not be kept across them.
 * Lookups scan from the front and the first match wins.
 */
#include "shell/resources/Resources.h"

#include "foundation/Logger.h"
#include "shell/resources/ResourceKeys.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Resources"};

/// A layer of the portrait that comes in several looks.
struct PortraitLayer {
    std::string_view fieldName;
    std::string_view fileName;
    std::vector<int> looks;
};

const std::vector<PortraitLayer>& portraitLayers() {
    static const std::vector<PortraitLayer> table{
        {"PreviewHands", "hands", {1, 4, 5, 9, 10, 12}},
        {"PreviewBody", "body", {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}},
        {"PreviewHead", "head", {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}},
    };
    return table;
}

} // namespace

// Makes 34 entries: four fixed layers, then 6 hands, 12 bodies and 12 heads. Look 4 of the hands
// becomes field "PreviewHands4", key "./images/player/hands4.png" and sprite
// "images/player/hands4".
Resources::Resources() {
    const auto add = [this](std::string fieldName, const std::string& key) {
        resources.push_back({std::move(fieldName), key, ResourceKeys::pictureName(key)});
    };
    add("PreviewChair", ResourceKeys::PreviewChair);
    add("PreviewDesk", ResourceKeys::PreviewDesk);
    add("PreviewPants1", ResourceKeys::PreviewPants1);
    add("PreviewPants9", ResourceKeys::PreviewPants9);
    for (const PortraitLayer& layer : portraitLayers())
        for (const int look : layer.looks)
            add(fmt::format("{}{}", layer.fieldName, look),
                fmt::format("./images/player/{}{}.png", layer.fileName, look));
}

// A text that is the key of one entry and the field name of another finds the former.
const ResourceType* Resources::operator[](std::string_view text) const {
    const ResourceType* byKey = find(&ResourceType::key, text);
    return byKey ? byKey : find(&ResourceType::fieldName, text);
}

ResourceType& Resources::Add(const std::string& key) {
    const auto known = std::ranges::find(resources, key, &ResourceType::key);
    // A new entry has its key alone; the field name and the sprite stay empty until the caller
    // sets them.
    return known == resources.end() ? resources.emplace_back(ResourceType{.key = key}) : *known;
}

void Resources::AddMissingResources() {
    char letter = 'A';
    for (const std::string& key : ResourceKeys::getLevelResources({ResourceKeys::LAST_LEVEL})) {
        const std::string fieldName = fmt::format("Level4Custom{}", letter++);
        // The letter moves on even when the name is taken, so a second call finds "Level4CustomA"
        // and its followers in place and adds nothing.
        if (!find(&ResourceType::fieldName, fieldName))
            resources.push_back({.fieldName = fieldName, .key = key});
    }
}

std::string Resources::FindResourceForResourceKey(std::string_view resourceKey) const {
    if (const ResourceType* entry = find(&ResourceType::key, resourceKey))
        return entry->sprite;
    logger.ErrorDefault(fmt::format("Failed to find resource for resourceKey {}", resourceKey));
    return {};
}

std::string Resources::FindResourceKeyForFieldName(std::string_view fieldName) const {
    if (const ResourceType* entry = find(&ResourceType::fieldName, fieldName))
        return entry->key;
    logger.ErrorDefault(fmt::format("Failed to find resource for fieldName {}", fieldName));
    return {};
}

std::string Resources::FindResourceKeyForSprite(std::string_view sprite) const {
    if (const ResourceType* entry = find(&ResourceType::sprite, sprite))
        return entry->key;
    logger.ErrorDefault(fmt::format("Failed to find resource for sprite {}", sprite));
    return {};
}

// The member pointer serves as the projection, so one search covers all three fields.
const ResourceType* Resources::find(std::string ResourceType::* field, std::string_view value) const {
    const auto found = std::ranges::find(resources, value, field);
    return found == resources.end() ? nullptr : &*found;
}

} // namespace bwk
