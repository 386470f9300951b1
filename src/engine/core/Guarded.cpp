/*
 * Turns the exception in flight into a logged error.
 */
#include "engine/core/Guarded.h"

#include "engine/core/Log.h"

#include <fmt/format.h>

namespace bwk {

void logCurrentException(const char* where) {
    try {
        // Rethrows the current exception to learn its type; outside a `catch` this would
        // terminate.
        throw;
    } catch (const std::exception& failure) {
        Log::error(fmt::format("Exception in {}: {}", where, failure.what()));
    } catch (...) {
        Log::error(fmt::format("Unknown exception in {}", where));
    }
}

} // namespace bwk
