/*
 * Builds component JSON in two steps: `Serialize` writes the whole component, then
 * `WithoutSceneMembers` reads that text back and drops the members named in one shared list.
 * `ShouldSerialize` answers from the same list for a single name, so both agree on what is left
 * out. Since the filter works on finished text, the code that describes a component needs no
 * knowledge of it.
 */
#pragma once

#include "foundation/json/Json.h"

#include <algorithm>
#include <string_view>

/// Keeps the members that belong to the scene out of a component that is written as JSON.
namespace bwk::ComponentContractResolver {

// Names must match exactly, including case: "tag" is left out, but "Tag" would stay. A name added
// here also drops a component's own member of that name.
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

// True for a name that the search does not find: "speed" gives true, "camera" gives false.
constexpr bool ShouldSerialize(std::string_view member) {
    return std::ranges::find(UNSERIALIZED_MEMBERS, member) == std::ranges::end(UNSERIALIZED_MEMBERS);
}

/// Takes those members out of an object that is written already. What the others hold stays whole.
std::string WithoutSceneMembers(std::string_view json);

// The component must be written as a JSON object, because erasing by name from an array or a
// number makes the JSON library throw.
template <class T>
std::string Serialize(const T& component, const JsonContext& context = {}) {
    return WithoutSceneMembers(Json::write(component, context));
}

} // namespace bwk::ComponentContractResolver
