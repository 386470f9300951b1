/*
 * Chains queued requests, the finish callback of one starting the next.
 */
#include "persistence/store/CloudQueue.h"

namespace bwk {

void CloudQueue::add(Request request) {
    waiting.push_back(std::move(request));
    if (!sending)
        sendNext();
}

void CloudQueue::sendNext() {
    sending = !waiting.empty();
    if (!sending)
        return;
    // Taken out before the call, because a request may finish at once and re-enter this method.
    const Request request = std::move(waiting.front());
    waiting.pop_front();
    request(lifetime.guard([this] { sendNext(); }));
}

} // namespace bwk
