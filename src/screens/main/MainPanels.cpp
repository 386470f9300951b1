#include "app/PanelCatalogue.h"
#include "screens/main/history/PanelGameHistory.h"
#include "screens/main/research/PanelResearch.h"
#include "screens/main/research/PanelTraining.h"
#include "screens/main/reviews/PanelReviews.h"

namespace bwk {

void addMainPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelGameHistory>("screens/main/history/PanelGameHistory");
    panels.add<PanelReviews>("screens/main/reviews/PanelReviews");
    panels.add<PanelResearch>("screens/main/research/PanelResearch");
    panels.add<PanelTraining>("screens/main/research/PanelTraining");
}

} // namespace bwk
