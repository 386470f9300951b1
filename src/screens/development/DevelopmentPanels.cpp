#include "app/PanelCatalogue.h"
#include "screens/development/complete/PanelGameComplete.h"
#include "screens/development/concept/PanelDevelopNewGame.h"
#include "screens/development/marketing/PanelMarketing.h"
#include "screens/development/stage/PanelDevelopmentStage.h"

namespace bwk {

void addDevelopmentPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelDevelopNewGame>("screens/development/concept/PanelDevelopNewGame");
    panels.add<PanelDevelopmentStage>("screens/development/stage/PanelDevelopmentStage");
    panels.add<PanelGameComplete>("screens/development/complete/PanelGameComplete");
    panels.add<PanelMarketing>("screens/development/marketing/PanelMarketing");
}

} // namespace bwk
