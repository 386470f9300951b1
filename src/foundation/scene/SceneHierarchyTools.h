#pragma once

#include "engine/scene/Component.h"

#include <string>
#include <string_view>
#include <vector>

/// Walks over the tree of scene objects, hidden ones included.
namespace bwk::SceneHierarchyTools {

// Search.

/// The `T` on the nearest object above this one.
template <class T>
T* FindParent(const SceneObject& object) {
    return object.parent() ? object.parent()->componentInParents<T>() : nullptr;
}

/// Every object of that name, depth first and from the last child to the first.
std::vector<SceneObject*> FindChildrenExtended(SceneObject& root, std::string_view name, bool allowRoot);
/// The first of those, or null.
SceneObject* FindChildExtended(SceneObject& root, std::string_view name, bool allowRoot = true);
/// The object at a path such as "header/title". Logs an error if there is none.
SceneObject* FindChild(const SceneObject& root, std::string_view path);
/// The first object, depth first, whose layout gives it this `tag` property.
SceneObject* FindChildWithTag(SceneObject& root, std::string_view tag);

void logMissingComponent(const std::type_info& type, std::string_view path);

/// The first `T` on or below the object at a path. Logs an error if there is none.
template <class T>
T* GetComponentInChildren(const SceneObject& root, std::string_view path) {
    const SceneObject* holder = root.tryFind(path);
    T* found = holder ? holder->componentInChildren<T>() : nullptr;
    if (!found)
        logMissingComponent(typeid(T), path);
    return found;
}

// List.
/// Level by level, with the root last.
std::vector<SceneObject*> GetAllChildObjects(SceneObject& root, bool includeRoot);
/// The names from below `root` down to `child`, joined by slashes.
std::string GetHierachyPath(const SceneObject& root, const SceneObject& child);

// Show and hide.
/// Only the direct children.
void SetAllChildrenActive(SceneObject& root, bool active);
/// The root and everything below it.
void SetActiveRecursively(SceneObject& root, bool active);

} // namespace bwk::SceneHierarchyTools
