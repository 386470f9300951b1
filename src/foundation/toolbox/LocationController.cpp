/*
 * Makes the identifier from the digest of the current time on first use, writes it to the file and
 * keeps it in memory, so later calls need no file access.
 */
#include "foundation/toolbox/LocationController.h"

#include "engine/system/Files.h"
#include "foundation/toolbox/CryptoTools.h"
#include "foundation/toolbox/Ticks.h"

namespace bwk {

const std::string& LocationController::GetLocationId() {
    if (locationText.empty()) {
        if (!Files::exists(locationFile))
            Files::write(locationFile, CryptoTools::MD5(std::to_string(currentTicks())));
        // Read back even after a fresh write, so the answer is what the file holds. If reading
        // fails the text stays empty, and the next call tries again.
        locationText = Files::read(locationFile).value_or("");
    }
    return locationText;
}

} // namespace bwk
