/*
 * Collects calls under a mutex and runs them outside it, from a swapped-out list, so that a
 * running call may post again without deadlock.
 */
#include "engine/core/MainThreadQueue.h"

#include "engine/core/Guarded.h"

namespace bwk {

void MainThreadQueue::post(std::function<void()> work) {
    const std::lock_guard lock(mutex);
    pending.push_back(std::move(work));
}

void MainThreadQueue::drain() {
    std::vector<std::function<void()>> due;
    {
        const std::lock_guard lock(mutex);
        due.swap(pending);
    }
    for (const auto& work : due)
        guarded("a queued call", work);
}

} // namespace bwk
