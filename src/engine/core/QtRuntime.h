#pragma once

/// Qt's own application object, which windows, the network and the clipboard all need. Qt cannot be restarted cleanly,
/// so it is made once and stays until the process ends.
namespace bwk::QtRuntime {

/// Only the first call counts. From then on, what Qt warns of goes to the log, and a QML warning is an error.
void start(bool offscreen);

/// Lets Qt deliver input, timers and network replies. Does nothing before `start`.
void processEvents();

} // namespace bwk::QtRuntime
