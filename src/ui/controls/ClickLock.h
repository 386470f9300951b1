#pragma once

#include <optional>

namespace bwk {

/// Keeps a double tap from confirming twice: for a moment after a confirming action, no button answers. Nor does one
/// for a moment after the answers to a message have appeared.
class ClickLock {
public:
    /// It runs out by itself, in real time.
    void lock(double seconds);
    void unlock() { lockedUntil.reset(); }
    bool isLocked() const;

private:
    std::optional<double> lockedUntil;
};

} // namespace bwk
