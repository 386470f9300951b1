#pragma once

#include "engine/core/Guarded.h"
#include "engine/core/Subscription.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

namespace bwk {

/// Tells its listeners, in the order they subscribed, that something happened.
///
/// A listener may subscribe, unsubscribe, raise the event again or destroy it. Those who subscribe meanwhile are
/// first called the next time; those who unsubscribe are not called any more.
template <class... Args>
class Event {
public:
    using Handler = std::function<void(Args...)>;

    Event() = default;

    // Listeners belong to one object: a copy starts without any, and assignment keeps its own.
    Event(const Event&) {}
    Event& operator=(const Event&) { return *this; }

    /// Calls the handler for as long as the returned token lives.
    [[nodiscard]] Subscription subscribe(Handler handler) {
        std::erase_if(listeners, [](const auto& listener) { return listener.expired(); });
        auto listener = std::make_shared<Listener>();
        listener->handler = std::move(handler);
        listeners.push_back(listener);
        return Subscription(std::move(listener));
    }

    /// Raises the event. What a listener throws reaches the caller, and the listeners after it are not called.
    void operator()(Args... args) const {
        callEach([&](const Handler& handler) { handler(args...); });
    }
    /// Raises the event for listeners that have nothing to do with each other: what one throws is logged.
    void raiseGuarded(const char* where, Args... args) const {
        callEach([&](const Handler& handler) { guarded(where, [&] { handler(args...); }); });
    }

    bool hasListeners() const {
        return std::ranges::any_of(listeners, [](const auto& listener) { return !listener.expired(); });
    }
    void clear() { listeners.clear(); }

private:
    struct Listener : Subscription::Link {
        Handler handler;
    };

    template <class Call>
    void callEach(Call call) const {
        for (const auto& entry : std::vector(listeners)) {
            if (const auto listener = entry.lock(); listener && listener->active && listener->handler)
                call(listener->handler);
        }
    }

    std::vector<std::weak_ptr<Listener>> listeners;
};

} // namespace bwk
