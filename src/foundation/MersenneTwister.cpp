/*
 * Wraps the standard 32-bit Mersenne Twister and adds seeding from a key of several words.
 * Constructors seed the engine from the clock, a number or a key, and the drawing methods all take
 * their value from `genrand_uint32`, so each call moves the same sequence on by one step. Equal
 * seeds followed by equal calls therefore repeat the same results.
 */
#include "foundation/MersenneTwister.h"

#include "engine/core/Engine.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Formatting.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::MersenneTwister"};

constexpr double OUTPUT_RANGE = 0x1p32;
/// The seed that every key is mixed into.
constexpr std::uint32_t KEY_SEED = 19650218;

using State = std::array<std::uint32_t, std::mt19937::state_size>;

std::uint32_t scramble(std::uint32_t word, std::uint32_t multiplier) {
    return (word ^ (word >> 30)) * multiplier;
}

/// Hands a state to the standard generator, which takes one only from a seed sequence.
struct StateSequence {
    using result_type = std::uint32_t;

    // The end can be ignored because `std::mt19937` asks for exactly as many words as `State`
    // holds.
    template <class Iterator>
    void generate(Iterator begin, Iterator) const {
        std::ranges::copy(state, begin);
    }

    const State& state;
};

std::uint64_t millisecondsSinceEpoch() {
    using namespace std::chrono;
    // Falls back on the system clock so that a generator can be made before the engine exists.
    const auto now = Engine::exists() ? Engine::current().wallTime() : system_clock::now();
    return duration_cast<milliseconds>(now.time_since_epoch()).count();
}

} // namespace

MersenneTwister::MersenneTwister() : MersenneTwister(millisecondsSinceEpoch()) {}

MersenneTwister::MersenneTwister(int seed) : MersenneTwister(ConvertToULong(seed)) {}

MersenneTwister::MersenneTwister(std::uint64_t seed) : engine(static_cast<std::uint32_t>(seed)) {}

// The first seed is only provisional; `init_by_array` replaces the whole state.
MersenneTwister::MersenneTwister(std::span<const std::uint64_t> key) : MersenneTwister(std::uint64_t{KEY_SEED}) {
    init_by_array(key);
}

// Only the low 32 bits count, so seeds that differ by a multiple of 2^32 give the same sequence.
void MersenneTwister::init_genrand(std::uint64_t seed) {
    engine.seed(static_cast<std::uint32_t>(seed));
}

void MersenneTwister::init_by_array(std::span<const std::uint64_t> key) {
    if (key.empty())
        throw std::invalid_argument("A generator's key needs at least one word");
    State state{KEY_SEED};
    for (std::uint32_t i = 1; i < state.size(); ++i)
        state[i] = scramble(state[i - 1], std::mt19937::initialization_multiplier) + i;

    // Starts at 1 because each step reads the word before it. On wrapping, the last word is copied
    // to the front to serve as that predecessor.
    std::uint32_t position = 1;
    const auto mixIn = [&](std::uint32_t multiplier, std::uint64_t addend) {
        state[position] =
            static_cast<std::uint32_t>((state[position] ^ scramble(state[position - 1], multiplier)) + addend);
        if (++position == state.size()) {
            state.front() = state.back();
            position = 1;
        }
    };
    // Runs long enough to use every word of the key and to reach the whole state; a shorter key is
    // repeated.
    for (std::size_t round = 0; round < std::max(state.size(), key.size()); ++round) {
        const std::size_t keyIndex = round % key.size();
        mixIn(1664525, key[keyIndex] + keyIndex);
    }
    // The negated position wraps around, and the cast to 32 bits in `mixIn` turns adding it into a
    // subtraction.
    for (std::size_t round = 1; round < state.size(); ++round)
        mixIn(1566083941, -position);
    // A set top bit guarantees a state that is not all zero, from which the generator would yield
    // nothing but zeros.
    state.front() = 0x80000000;
    StateSequence sequence{state};
    engine.seed(sequence);
}

std::uint32_t MersenneTwister::genrand_uint32() {
    return static_cast<std::uint32_t>(engine());
}

// Never reaches 1, as the largest output is 2^32 - 1; `genrand_real1` divides by that value
// instead and can.
double MersenneTwister::random() {
    return genrand_uint32() / OUTPUT_RANGE;
}

double MersenneTwister::genrand_real1() {
    return genrand_uint32() * (1 / (OUTPUT_RANGE - 1));
}

// Gives 0 to `count` - 1 for a positive count: with 6, an output of 2^31 gives 3.
int MersenneTwister::genrand_N(int count) {
    return static_cast<int>(count / OUTPUT_RANGE * genrand_uint32());
}

double MersenneTwister::randomSign() {
    return random() < 0.5 ? -1 : 1;
}

std::uint64_t MersenneTwister::ConvertToULong(double number) {
    if (number < 0)
        logger.ErrorDefault("number to convert < 0. Random will not work as expected. number: " +
                            BWKExtensions::toText(number));
    const double rounded = std::nearbyint(number);
    // Written as a negation so that NaN, which fails both comparisons, is refused too.
    if (!(rounded >= 0 && rounded < 0x1p64))
        throw std::overflow_error("A seed must fit an unsigned 64-bit integer");
    return static_cast<std::uint64_t>(rounded);
}

} // namespace bwk
