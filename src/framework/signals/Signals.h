#pragma once

#include "framework/signals/Command.h"

namespace bwk {

class SystemInitializationCompleteSignal : public Signal<> {};

class SystemInitializationCompleteCommand : public Command {
public:
    explicit SystemInitializationCompleteCommand(SystemInitializationCompleteSignal* signal) : Command(signal) {}
};

/// The application's signals, each with its command bound to it.
class Signals {
public:
    SystemInitializationCompleteSignal systemInitializationComplete;

private:
    SystemInitializationCompleteCommand systemInitializationCompleteCommand{&systemInitializationComplete};
};

} // namespace bwk
