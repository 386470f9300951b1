#include "foundation/scene/SceneHierarchyTools.h"

#include "engine/core/TypeName.h"
#include "foundation/Logger.h"

#include <fmt/format.h>

namespace bwk::SceneHierarchyTools {
namespace {

constexpr Logger logger{"bwk::SceneHierarchyTools"};

void appendChildren(std::vector<SceneObject*>& list, const SceneObject& parent) {
    std::ranges::copy(parent.children(), std::back_inserter(list));
}

} // namespace

std::vector<SceneObject*> FindChildrenExtended(SceneObject& root, std::string_view name, bool allowRoot) {
    std::vector<SceneObject*> found;
    for (std::vector pending{&root}; !pending.empty();) {
        SceneObject* object = pending.back();
        pending.pop_back();
        if (object->name() == name && (allowRoot || object != &root))
            found.push_back(object);
        appendChildren(pending, *object);
    }
    return found;
}

SceneObject* FindChildExtended(SceneObject& root, std::string_view name, bool allowRoot) {
    const auto found = FindChildrenExtended(root, name, allowRoot);
    return found.empty() ? nullptr : found.front();
}

SceneObject* FindChild(const SceneObject& root, std::string_view path) {
    SceneObject* found = root.tryFind(path);
    if (!found)
        logger.ErrorDefault(fmt::format("Failed to find transformPoint for path '{}'", path));
    return found;
}

SceneObject* FindChildWithTag(SceneObject& root, std::string_view tag) {
    if (root.has("tag") && root.get<std::string>("tag") == tag)
        return &root;
    for (SceneObject* child : root.children())
        if (SceneObject* found = FindChildWithTag(*child, tag))
            return found;
    return nullptr;
}

void logMissingComponent(const std::type_info& type, std::string_view path) {
    logger.ErrorDefault(
        fmt::format("Unable to find component '{}' as child within '{}'", readableTypeName(type.name()), path));
}

std::vector<SceneObject*> GetAllChildObjects(SceneObject& root, bool includeRoot) {
    std::vector<SceneObject*> objects = root.children();
    for (std::size_t visited = 0; visited < objects.size(); ++visited)
        appendChildren(objects, *objects[visited]);
    if (includeRoot)
        objects.push_back(&root);
    return objects;
}

std::string GetHierachyPath(const SceneObject& root, const SceneObject& child) {
    const SceneObject* parent = child.parent();
    return parent && parent != &root ? GetHierachyPath(root, *parent) + '/' + child.name() : child.name();
}

void SetAllChildrenActive(SceneObject& root, bool active) {
    for (SceneObject* child : root.children())
        child->setActive(active);
}

void SetActiveRecursively(SceneObject& root, bool active) {
    for (SceneObject* object : GetAllChildObjects(root, true))
        object->setActive(active);
}

} // namespace bwk::SceneHierarchyTools
