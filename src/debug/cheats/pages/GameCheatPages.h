#pragma once

#include "debug/cheats/CheatPage.h"
#include "shell/PresentationServices.h"

namespace bwk {

class CheatService;

/// Makes the game's own cheat pages.
CheatPages gameCheatPages(PresentationServices& services, CheatService& registry);

} // namespace bwk
