/*
 * Forwards draws to UnreplayedRandom, whose state all callers share; RangeNotSameTwice redraws
 * through Range.
 */
#include "foundation/RandomTools.h"

#include "engine/system/UnreplayedRandom.h"

namespace bwk::RandomTools {

void SetSeed(int seed) {
    UnreplayedRandom::seed(static_cast<std::uint32_t>(seed));
}

double Value() {
    return UnreplayedRandom::value();
}

int Range(int min, int max) {
    return UnreplayedRandom::range(min, max);
}

int RangeNotSameTwice(int min, int max, int last) {
    // Subtracted in 64 bits so that a wide range cannot overflow. With one value, as in 3 to 4,
    // redrawing would never end.
    const bool hasChoice = std::int64_t{max} - min >= 2;
    int drawn = Range(min, max);
    while (hasChoice && drawn == last)
        drawn = Range(min, max);
    return drawn;
}

bool ThrowCoin(float probability) {
    return probability > 0 && UnreplayedRandom::range(0.0f, 1.0f) <= probability;
}

} // namespace bwk::RandomTools
