#include "app/PanelCatalogue.h"
#include "screens/development/concept/PanelDevelopNewGame.h"

namespace bwk {

void addDevelopmentPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelDevelopNewGame>("screens/development/concept/PanelDevelopNewGame");
}

} // namespace bwk
