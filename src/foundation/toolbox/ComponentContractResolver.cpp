/*
 * Parses a component's JSON into a tree that keeps the member order, erases the scene's members
 * from its top level and prints it again.
 */
#include "foundation/toolbox/ComponentContractResolver.h"

#include <nlohmann/json.hpp>

namespace bwk::ComponentContractResolver {

std::string WithoutSceneMembers(std::string_view json) {
    nlohmann::ordered_json component = Json::parseTree(json);
    for (const std::string_view member : UNSERIALIZED_MEMBERS)
        component.erase(member);
    return Json::printTree(component);
}

} // namespace bwk::ComponentContractResolver
