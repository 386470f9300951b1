#pragma once

#include <algorithm>
#include <string_view>

/// Keeps the members that belong to the scene out of a component that is written as JSON.
namespace bwk::ComponentContractResolver {

constexpr std::string_view UNSERIALIZED_MEMBERS[]{"gameObject",
                                                  "rigidbody",
                                                  "rigidbody2D",
                                                  "camera",
                                                  "light",
                                                  "animation",
                                                  "constantForce",
                                                  "renderer",
                                                  "audio",
                                                  "guiText",
                                                  "networkView",
                                                  "guiElement",
                                                  "guiTexture",
                                                  "collider",
                                                  "collider2D",
                                                  "hingeJoint",
                                                  "particleEmitter",
                                                  "particleSystem",
                                                  "hideFlags",
                                                  "useGUILayout",
                                                  "isActiveAndEnabled",
                                                  "transform",
                                                  "tag",
                                                  "enabled",
                                                  "name"};

constexpr bool ShouldSerialize(std::string_view member) {
    return std::ranges::find(UNSERIALIZED_MEMBERS, member) == std::ranges::end(UNSERIALIZED_MEMBERS);
}

} // namespace bwk::ComponentContractResolver
