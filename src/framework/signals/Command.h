#pragma once

#include "framework/signals/Signal.h"

namespace bwk {

/// An action that runs whenever its signal is dispatched, until it is disposed or destroyed.
class Command {
public:
    /// Without a signal the command only runs when called. The signal must outlive it.
    explicit Command(Signal<>* signal) : signal(signal) {
        if (signal)
            signal->AddListener(listener);
    }
    Command(const Command&) = delete;
    Command& operator=(const Command&) = delete;
    virtual ~Command() { Dispose(); }

    virtual void Execute() {}

    void Dispose() {
        if (signal)
            signal->RemoveListener(listener);
    }

private:
    Signal<>* signal;
    Signal<>::Handle listener = Signal<>::listener([this] { Execute(); });
};

} // namespace bwk
