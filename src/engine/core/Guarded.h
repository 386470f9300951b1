#pragma once

namespace bwk {

/// Logs the exception being handled as an error.
void logCurrentException(const char* where);

/// The edge of a frame: runs `work`, logs whatever it throws and lets the game go on. False when it threw.
template <class Work>
bool guarded(const char* where, Work&& work) {
    try {
        work();
        return true;
    } catch (...) {
        logCurrentException(where);
        return false;
    }
}

} // namespace bwk
