#pragma once

#include "engine/core/Subscription.h"

#include <memory>
#include <utility>
#include <vector>

namespace bwk {

/// Ties callbacks and subscriptions to the object that has it as a member: none of them runs once that object is gone.
class Lifetime {
public:
    Lifetime() = default;

    // A copy of the owner is another object, with a life of its own.
    Lifetime(const Lifetime&) {}
    // NOLINTNEXTLINE(bugprone-unhandled-self-assignment): nothing is assigned.
    Lifetime& operator=(const Lifetime&) { return *this; }

    /// Wraps a callback so that it does nothing after this lifetime has ended.
    template <class Callback>
    auto guard(Callback callback) const {
        return [watched = watch(), callback = std::move(callback)](auto&&... args) {
            if (!watched.expired())
                callback(std::forward<decltype(args)>(args)...);
        };
    }

    /// Holds a subscription until this lifetime ends.
    void keep(Subscription subscription) { subscriptions.push_back(std::move(subscription)); }

    /// A handle that expires when this lifetime ends.
    std::weak_ptr<const void> watch() const { return token; }

    /// Ends everything tied to it so far, and starts afresh.
    void reset() {
        token = std::make_shared<char>();
        subscriptions.clear();
    }

private:
    std::shared_ptr<const void> token = std::make_shared<char>();
    std::vector<Subscription> subscriptions;
};

} // namespace bwk
