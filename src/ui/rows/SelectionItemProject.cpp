/*
 * Fills a row from a research item with its translated name and description, its size and its
 * icon.
 */
#include "ui/rows/SelectionItemProject.h"

#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"

namespace bwk {

void SelectionItemProject::OnSetContent(const ResearchItemPtr& project, const std::any&) {
    text.setPlainText(project->NameLocalized());
    textDescription.setText(project->DescriptionLocalized());
    // The size is the item's pointsCost, so 40 reads "Project Size: 40" in English.
    textSize.setPlainText(BWKExtensions::localize("Project Size: ") + BWKExtensions::toText(project->pointsCost));
    imageIcon.setSource(services.gameConfig.GetProjectIcon(project->iconUri));
}

} // namespace bwk
