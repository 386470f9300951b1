#pragma once

#include "shell/PanelCatalogue.h"

namespace bwk {

struct PresentationServices;

/// What the panels of the heads-up display share.
namespace HeadsUpDisplay {

/// Whether a company is being run. On the title screen and in the menus the display has nothing to say.
bool isWanted(const PresentationServices& services);

/// Takes a part out of its panel and draws it in another layer. The panel must show and hide it from then on.
void raise(SceneObject& part, const AbstractUIPanel& panel, PanelLayer layer);

} // namespace HeadsUpDisplay
} // namespace bwk
