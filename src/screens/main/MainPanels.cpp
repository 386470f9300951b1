#include "app/PanelCatalogue.h"
#include "screens/main/history/PanelGameHistory.h"

namespace bwk {

void addMainPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelGameHistory>("screens/main/history/PanelGameHistory");
}

} // namespace bwk
