/*
 * Logs the warning for a null callback, so the header's templates need no log include.
 */
#include "foundation/CommonExtensions.h"

#include "engine/core/Log.h"

namespace bwk::CommonExtensions {

void warnOfMissingCallback() {
    Log::warning("System.Action.InvokeSafe(): Callback was null. Make sure this was intended.");
}

} // namespace bwk::CommonExtensions
