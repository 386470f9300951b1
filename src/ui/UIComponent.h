#pragma once

#include "foundation/scene/CachedComponentsBehaviour.h"
#include "shell/PresentationServices.h"

namespace bwk {

/// The base of controls, rows, pages and widgets that need the game's services.
class UIComponent : public CachedComponentsBehaviour {
protected:
    PresentationServices& services = service<PresentationServices>();
};

} // namespace bwk
