#include "ui/controls/ClickLock.h"

#include "engine/core/Engine.h"

#include <algorithm>

namespace bwk {

void ClickLock::lock(double seconds) {
    lockedUntil = std::max(lockedUntil.value_or(0), Engine::current().realTime() + seconds);
}

bool ClickLock::isLocked() const {
    return lockedUntil && Engine::current().realTime() < *lockedUntil;
}

} // namespace bwk
