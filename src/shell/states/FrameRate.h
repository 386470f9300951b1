#pragma once

namespace bwk {

/// Quiet screens save power at the default rate; those that move or scroll run at the high one.
enum class FrameRate { Default, High };

} // namespace bwk
