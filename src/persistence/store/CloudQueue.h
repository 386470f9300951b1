#pragma once

#include "engine/core/Lifetime.h"

#include <deque>
#include <functional>

namespace bwk {

/// Sends cloud writes one at a time and in order, since the platform refuses a second while one is on its way.
class CloudQueue {
public:
    using Finished = std::function<void()>;
    /// Starts a request, and calls its argument once when that has been answered.
    using Request = std::function<void(Finished)>;

    void add(Request request);

private:
    void sendNext();

    std::deque<Request> waiting;
    bool sending = false;
    Lifetime lifetime;
};

} // namespace bwk
