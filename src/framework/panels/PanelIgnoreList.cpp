/*
 * Decides from the name of the running build which parts of a panel to destroy, by comparing it
 * with the names on each list.
 */
#include "framework/panels/PanelIgnoreList.h"

#include "foundation/StringExtensions.h"
#include "framework/utilities/BuildInfo.h"

#include <algorithm>

namespace bwk {

std::vector<std::string> PanelIgnoreList::BuildConfigurations() const {
    if (buildConfiguration.empty())
        return {};
    // Turning commas into semicolons lets one split handle both: "A,B;C" gives "A", "B" and "C".
    return StringExtensions::Split(StringExtensions::Replace(buildConfiguration, ",", ";"), ";");
}

void PanelIgnoreList::ApplyIgnoreList(const std::vector<PanelIgnoreList>& ignoreLists) {
    const BuildInfo* build = ignoreLists.empty() ? nullptr : BuildInfo::Instance();
    if (!build || build->buildConfiguration.empty())
        return;
    for (const PanelIgnoreList& list : ignoreLists) {
        const bool isListed = std::ranges::count(list.BuildConfigurations(), build->buildConfiguration) > 0;
        // Parts stay when both flags agree. In build "C", a white list of "A;B" gives false
        // against true, so its parts go; a black list of "A;B" gives false twice, so they stay.
        if (isListed == list.isWhiteList)
            continue;
        for (SceneObject* part : list.gameObjects)
            part->destroy();
    }
}

} // namespace bwk
