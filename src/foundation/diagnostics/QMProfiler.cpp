/*
 * Pops the latest stored start and measures from it, so nested stretches close innermost first;
 * each StoreTime pairs with one LogTimeSinceStore.
 */
#include "foundation/diagnostics/QMProfiler.h"

#include "foundation/Logger.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::QMProfiler"};

} // namespace

std::optional<QMProfiler::WallClock::duration> QMProfiler::LogTimeSinceStore() {
    if (storedTimes.empty()) {
        logger.ErrorDefault("StoredDateTimes.Count == 0. Not used correctly. LogTimeSinceStore() should always be "
                            "called after StoreTime() has been called first.");
        return std::nullopt;
    }
    // Removed before measuring, so the enclosing stretch is next.
    const auto start = storedTimes.back();
    storedTimes.pop_back();
    return WallClock::now() - start;
}

} // namespace bwk
