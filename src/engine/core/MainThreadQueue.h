#pragma once

#include <functional>
#include <mutex>
#include <vector>

namespace bwk {

/// Work handed to the start of the next frame, from this thread or any other.
class MainThreadQueue {
public:
    void post(std::function<void()> work);

    /// Runs what was posted so far, in order. Whatever that posts waits for the next call.
    void drain();

private:
    std::mutex mutex;
    std::vector<std::function<void()>> pending;
};

} // namespace bwk
