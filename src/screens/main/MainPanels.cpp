/*
 * Registers the panels of the main screen with the catalogue, each as a panel type with its path
 * and, for some, a layer. The type is a template argument, which is why the header of each panel
 * is included here. A new panel needs both its include and its entry in the list.
 */
#include "screens/main/commands/PanelMain.h"
#include "screens/main/commands/PanelProject.h"
#include "screens/main/history/PanelGameHistory.h"
#include "screens/main/hud/PanelAchievements.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "screens/main/hud/PanelGameStats.h"
#include "screens/main/hud/PanelStats.h"
#include "screens/main/research/PanelResearch.h"
#include "screens/main/research/PanelTraining.h"
#include "screens/main/reviews/PanelReviews.h"
#include "screens/main/staff/PanelFindStaff.h"
#include "screens/main/staff/PanelFireEmployee.h"
#include "screens/main/staff/PanelHireStaff.h"
#include "screens/main/staff/PanelStaffList.h"
#include "screens/main/streamers/PanelStreamers.h"
#include "screens/main/streamers/PanelWatchStream.h"
#include "shell/PanelCatalogue.h"

namespace bwk {

// The paths are plain strings that repeat the folder and class name of the panel. The compiler
// does not compare them with the type, so a renamed or moved panel needs a look at both.
void addMainPanels(PanelCatalogue& panels) {
    // Without a layer, a panel gets the default of `add`, as do the research, training, staff and
    // streamer panels below.
    panels.add<PanelGameHistory>("screens/main/history/PanelGameHistory");
    panels.add<PanelReviews>("screens/main/reviews/PanelReviews");
    panels.add<PanelResearch>("screens/main/research/PanelResearch");
    panels.add<PanelTraining>("screens/main/research/PanelTraining");
    panels.add<PanelMain>("screens/main/commands/PanelMain", PanelLayer::Office);
    panels.add<PanelProject>("screens/main/commands/PanelProject", PanelLayer::Screen);
    // Shares its layer with `PanelGameStats`; the other layers named here have one panel each.
    panels.add<PanelGameEvents>("screens/main/hud/PanelGameEvents", PanelLayer::Hud);
    panels.add<PanelGameStats>("screens/main/hud/PanelGameStats", PanelLayer::Hud);
    panels.add<PanelStats>("screens/main/hud/PanelStats", PanelLayer::StatusBar);
    panels.add<PanelAchievements>("screens/main/hud/PanelAchievements", PanelLayer::Toast);
    panels.add<PanelFindStaff>("screens/main/staff/PanelFindStaff");
    panels.add<PanelHireStaff>("screens/main/staff/PanelHireStaff");
    panels.add<PanelStaffList>("screens/main/staff/PanelStaffList");
    panels.add<PanelFireEmployee>("screens/main/staff/PanelFireEmployee");
    panels.add<PanelStreamers>("screens/main/streamers/PanelStreamers");
    panels.add<PanelWatchStream>("screens/main/streamers/PanelWatchStream");
}

} // namespace bwk
