#include "engine/core/Event.h"

#include "engine/core/Lifetime.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(Event, ListenersMayChangeTheListWhileItIsRaised) {
    Event<char> event;
    std::string heard;
    Subscription first, second, late;
    first = event.subscribe([&](char letter) {
        first.reset();
        second.reset();
        late = event.subscribe([&](char next) { heard += next; });
        heard += letter;
    });
    second = event.subscribe([&](char) { heard += '!'; });

    event('a');
    event('b');
    EXPECT_EQ(heard, "ab");
}

TEST(Event, AListenerMayDestroyTheEvent) {
    auto event = std::make_unique<Event<>>();
    const Subscription subscription = event->subscribe([&] { event.reset(); });
    (*event)();
    EXPECT_EQ(event, nullptr);
}

TEST(Lifetime, NothingRunsOnceTheOwnerIsGone) {
    Event<int> event;
    int total = 0;
    const auto add = [&](int amount) { total += amount; };
    auto owner = std::make_unique<Lifetime>();
    owner->keep(event.subscribe(add));
    const std::function<void(int)> callback = owner->guard(add);

    event(1);
    callback(2);
    owner.reset();
    event(10);
    callback(20);
    EXPECT_EQ(total, 3);
}

} // namespace
} // namespace bwk
