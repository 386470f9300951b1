/*
 * Names an unnamed player with the translated word for "Player".
 */
#include "catalogue/platforms/PlatformShim.h"

#include "foundation/helpers/Localize.h"

namespace bwk::PlatformShim {

std::string getUserName() {
    return BWKExtensions::localize("Player");
}

} // namespace bwk::PlatformShim
