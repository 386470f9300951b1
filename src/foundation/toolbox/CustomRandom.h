#pragma once

#include "foundation/MersenneTwister.h"

#include <algorithm>
#include <cmath>

namespace bwk {

/// A private stream of random numbers, seeded from the clock unless it is given a seed.
class CustomRandom {
public:
    CustomRandom() = default;
    explicit CustomRandom(int seed) { SetSeed(seed); }

    void SetSeed(int seed) { generator.init_genrand(static_cast<std::uint32_t>(seed)); }

    /// In [0, 1): narrowing the highest draws to `float` must not round them up to 1.
    float Value() { return std::min(static_cast<float>(generator.random()), std::nextafter(1.0f, 0.0f)); }
    float Range(float min, float max) { return static_cast<float>(generator.random() * (max - min) + min); }
    /// In [min, max).
    int Range(int min, int max) {
        return static_cast<int>(min + std::floor(generator.random() * (static_cast<double>(max) - min)));
    }

private:
    MersenneTwister generator;
};

} // namespace bwk
