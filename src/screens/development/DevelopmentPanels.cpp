/*
 * Registers the nine panels of the development screens with the catalogue, pairing each panel type
 * with a path.
 */
#include "screens/development/complete/PanelGameComplete.h"
#include "screens/development/concept/PanelDevelopNewGame.h"
#include "screens/development/console/PanelConsole.h"
#include "screens/development/contracts/PanelContractWork.h"
#include "screens/development/convention/PanelGameConvention.h"
#include "screens/development/convention/PanelGameConventionBooth.h"
#include "screens/development/engine/PanelCreateCustomEngine.h"
#include "screens/development/marketing/PanelMarketing.h"
#include "screens/development/stage/PanelDevelopmentStage.h"
#include "shell/PanelCatalogue.h"

namespace bwk {

// Each string equals the path of the panel's header without its extension. When a panel moves, its
// include and its string have to change together: a stale include stops the build, but the string
// is plain text that the compiler does not compare with the type.
void addDevelopmentPanels(PanelCatalogue& panels) {
    panels.add<PanelDevelopNewGame>("screens/development/concept/PanelDevelopNewGame");
    panels.add<PanelDevelopmentStage>("screens/development/stage/PanelDevelopmentStage");
    panels.add<PanelGameComplete>("screens/development/complete/PanelGameComplete");
    panels.add<PanelMarketing>("screens/development/marketing/PanelMarketing");
    panels.add<PanelCreateCustomEngine>("screens/development/engine/PanelCreateCustomEngine");
    panels.add<PanelConsole>("screens/development/console/PanelConsole");
    panels.add<PanelContractWork>("screens/development/contracts/PanelContractWork");
    panels.add<PanelGameConvention>("screens/development/convention/PanelGameConvention");
    panels.add<PanelGameConventionBooth>("screens/development/convention/PanelGameConventionBooth");
}

} // namespace bwk
