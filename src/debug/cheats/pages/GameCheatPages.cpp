/*
 * Creates the cheat pages and returns them as shared pointers in one list. Pages keep references
 * to `services` and `registry`, so both must outlive them.
 */
#include "debug/cheats/pages/GameCheatPages.h"

#include "debug/cheats/pages/CompanyCheats.h"
#include "debug/cheats/pages/SettingsCheats.h"
#include "debug/cheats/pages/StorageCheats.h"

namespace bwk {

CheatPages gameCheatPages(PresentationServices& services, CheatService& registry) {
    // "Gameplay" is a plain page that gets no entries here; the others declare theirs in their
    // constructors.
    return {
        std::make_shared<CheatSettingsCheatView>(registry), std::make_shared<CheatPage>("Gameplay"),
        std::make_shared<GameResourcesCheatView>(services), std::make_shared<GameSettingsCheatView>(services),
        std::make_shared<GameTimeCheatsView>(services),     std::make_shared<LocalizationCheat>(services),
        std::make_shared<VelmoraCheatView>(services),       std::make_shared<ResearchCheatView>(services),
        std::make_shared<SavegamesCheatView>(services),     std::make_shared<StreamersCheatView>(services),
    };
}

} // namespace bwk
