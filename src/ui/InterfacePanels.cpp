#include "app/PanelCatalogue.h"

namespace bwk {

void addInterfacePanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
}

} // namespace bwk
