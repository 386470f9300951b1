#include "ui/controls/ClickLock.h"

#include "engine/core/Engine.h"

namespace bwk {

void ClickLock::lock(double seconds) {
    lockedUntil = Engine::current().realTime() + seconds;
}

bool ClickLock::isLocked() const {
    return lockedUntil && Engine::current().realTime() < *lockedUntil;
}

} // namespace bwk
