/*
 * Remembers the objects announced through Inject and finds them again by name. Direct lookups and
 * the references filled by LoadNested both end in GetInjectedGO, the latter trying again each
 * frame until the part turns up.
 */
#include "framework/panels/NestedControllerBehaviour.h"

#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "framework/utilities/ClassName.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::NestedControllerBehaviour"};

} // namespace

void NestedControllerBehaviour::Inject(SceneObject& nestedGO) {
    CommonExtensions::AddIfNotContains(injectedGOs, nestedGO);
}

SceneObject* NestedControllerBehaviour::GetInjectedGO(std::string_view injectedTemplateName, bool suppressError) const {
    for (const Handle<SceneObject>& nested : injectedGOs) {
        // Empty handles are passed over. If two objects share a name, the first in the list is
        // returned.
        if (nested && nested->name() == injectedTemplateName)
            return nested.get();
    }
    // LoadNested suppresses this error, because a part that is not there yet is normal while it
    // waits.
    if (!suppressError)
        logger.ErrorDefault(fmt::format("Failed to find injected gameobject of name '{}'.", injectedTemplateName));
    return nullptr;
}

void NestedControllerBehaviour::reportMissingComponent(const std::type_info& type,
                                                       std::string_view injectedTemplateName) {
    logger.ErrorDefault(fmt::format("Failed to find component of type '{}' on gameobject of name '{}'.",
                                    className(type), injectedTemplateName));
}

} // namespace bwk
