#pragma once

#include <memory>
#include <utility>

namespace bwk {

/// Keeps a listener subscribed to an `Event`. Destroying, resetting or overwriting it unsubscribes; it may outlive
/// the event.
class Subscription {
public:
    struct Link {
        bool active = true;
    };

    Subscription() = default;
    explicit Subscription(std::shared_ptr<Link> link) : link(std::move(link)) {}
    Subscription(Subscription&&) noexcept = default;
    Subscription& operator=(Subscription&& other) noexcept {
        Subscription taken(std::move(other));
        std::swap(link, taken.link);
        return *this;
    }
    ~Subscription() { reset(); }

    void reset() {
        if (const auto ended = std::exchange(link, nullptr))
            ended->active = false;
    }
    explicit operator bool() const { return link != nullptr; }

private:
    std::shared_ptr<Link> link;
};

} // namespace bwk
