#pragma once

#include <functional>
#include <string_view>

/// For tests that try one thing over and over: briefly as a rule, and at length under scripts/soak.
namespace bwk::Soak {

/// The number in BRINDLEWICK_SOAK_ROUNDS, or else that of the short form.
int rounds(int shortForm);
/// The number in BRINDLEWICK_SOAK_SEED, or else 1.
int firstSeed();
/// Plays each round with the next seed. A failure, or an exception, names the seed that replays it.
void forEachSeed(int shortForm, const std::function<void(int seed)>& round);
/// Counts something that a long form has really done. scripts/soak prints the sums.
void tally(std::string_view what, int count = 1);

} // namespace bwk::Soak
