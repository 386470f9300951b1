/*
 * Reads an atlas's JSON list once, in the constructor, and turns each entry into a SpriteFrame
 * that frame hands out by reference. Such a reference is valid only as long as the atlas.
 */
#include "engine/world/SpriteAtlas.h"

#include "engine/scene/SceneObject.h"
#include "engine/system/Assets.h"

#include <nlohmann/json.hpp>

namespace bwk {

SpriteAtlas::SpriteAtlas(std::string atlasName) : name(std::move(atlasName)) {
    const std::string asset = "art/" + name + ".json";
    try {
        const auto list = nlohmann::json::parse(Assets::read(asset));
        const float pixelsPerUnit = list.value("pixelsPerUnit", SpriteFrame().pixelsPerUnit);
        for (const auto& [frameName, numbers] : list.at("frames").items()) {
            // Fewer than six numbers throw a JSON exception, which becomes a SceneError below like
            // any other fault in the list.
            const auto [x, y, width, height, pivotX, pivotY] = numbers.get<std::array<float, 6>>();
            // A layer that has nothing to show in a frame is trimmed to no size at all.
            const bool blank = width <= 0 || height <= 0;
            // A pivot of 20, 60 in a region of 40 by 80 becomes 0.5, 0.75. Blank frames skip this
            // division by zero but keep their name.
            frames[frameName] =
                blank ? SpriteFrame()
                      : SpriteFrame{name, {x, y, width, height}, {pivotX / width, pivotY / height}, pixelsPerUnit};
        }
    } catch (const nlohmann::json::exception& failure) {
        throw SceneError("Cannot read the atlas " + asset + ": " + failure.what());
    }
}

const SpriteFrame& SpriteAtlas::frame(std::string_view frameName) const {
    const auto found = frames.find(frameName);
    if (found == frames.end())
        throw SceneError("No frame named '" + std::string(frameName) + "' in the atlas " + name);
    return found->second;
}

} // namespace bwk
