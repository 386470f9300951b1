#pragma once

#include <cstdint>
#include <random>
#include <span>

namespace bwk {

/// The generator behind every draw that must come out the same after loading a save.
///
/// Saves store only a seed and a count of draws, so the stream and the way it is scaled must never change.
class MersenneTwister {
public:
    /// Seeds from the wall clock.
    MersenneTwister();
    /// A negative seed is logged and refused with `std::overflow_error`.
    explicit MersenneTwister(int seed);
    /// Only the low 32 bits count.
    explicit MersenneTwister(std::uint64_t seed);
    explicit MersenneTwister(std::span<const std::uint64_t> key);

    // Start over.
    void init_genrand(std::uint64_t seed);
    void init_by_array(std::span<const std::uint64_t> key);

    // Draw. Each of these takes exactly one number from the stream.
    std::uint32_t genrand_uint32();
    /// In [0, 1).
    double random();
    /// In [0, 1].
    double genrand_real1();
    /// In [0, count).
    int genrand_N(int count);
    /// -1 or +1.
    double randomSign();

    /// Makes a seed of any number: the nearest integer, halves to even. Throws `std::overflow_error` if there is none.
    static std::uint64_t ConvertToULong(double number);

private:
    std::mt19937 engine;
};

} // namespace bwk
