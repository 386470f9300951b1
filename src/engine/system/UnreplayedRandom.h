#pragma once

#include <cstdint>
#include <string>

/// Chance that no save records, for whatever need not come out the same after a load. Tests seed it.
namespace bwk::UnreplayedRandom {

void seed(std::uint32_t seed);

/// From 0 up to, but not including, 1.
double value();

/// From `lowest` up to, but not including, `end`; `lowest` if the range is empty.
int range(int lowest, int end);

/// From `lowest` to `highest`.
float range(float lowest, float highest);

/// A new GUID in the form "3f2504e0-4f89-41d3-9a0c-0305e82c3301".
std::string guid();

} // namespace bwk::UnreplayedRandom
