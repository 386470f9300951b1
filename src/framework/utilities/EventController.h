#pragma once

#include "engine/core/Event.h"

namespace bwk {

/// Passes reports of one kind on to whoever listens.
template <class T>
class EventController {
public:
    void Report(const T& gameEvent) const { OnEvent(gameEvent); }

    Event<const T&> OnEvent;
};

} // namespace bwk
