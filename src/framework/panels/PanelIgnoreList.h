#pragma once

#include "engine/scene/SceneObject.h"

namespace bwk {

/// Parts of a panel that exist only in some kinds of build (a white list), or in all but some (a black list).
struct PanelIgnoreList {
    /// One or more names, separated by "," or ";".
    std::string buildConfiguration;
    bool isWhiteList = false;
    std::vector<SceneObject*> gameObjects;

    std::vector<std::string> BuildConfigurations() const;

    /// Destroys the parts that the running build does without. A build without a name keeps everything.
    static void ApplyIgnoreList(const std::vector<PanelIgnoreList>& ignoreLists);
};

} // namespace bwk
