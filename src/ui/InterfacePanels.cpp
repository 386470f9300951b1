#include "shell/PanelCatalogue.h"
#include "ui/panels/PanelLoading.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

void addInterfacePanels(PanelCatalogue& panels) {
    panels.add<PanelPromptYesNo>("ui/PanelPromptYesNo", PanelLayer::Prompt);
    panels.add<PanelLoading>("ui/PanelLoading", PanelLayer::Curtain);
}

} // namespace bwk
