#pragma once

namespace bwk {

/// The multiplier that the debug menu's time buttons store. Fast-forwarding is switched off, so time keeps its pace.
struct FastForwardTime {
    double timeModifier = 20;

    static constexpr double TimeModifier() { return 1; }
    static constexpr bool IsFastForwardKey() { return false; }
};

} // namespace bwk
