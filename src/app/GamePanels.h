#pragma once

#include "shell/PanelCatalogue.h"

namespace bwk {

/// The game's own panels. Each folder lists its own in its `...Panels.cpp`.
PanelCatalogue gamePanels();

} // namespace bwk
