#include "foundation/MersenneTwister.h"

#include "engine/core/Engine.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Formatting.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::MersenneTwister"};

constexpr std::size_t TWIST_OFFSET = 397;
constexpr std::uint32_t MATRIX_A = 0x9908B0DF;
constexpr std::uint32_t UPPER_MASK = 0x80000000;
constexpr std::uint32_t LOWER_MASK = 0x7FFFFFFF;
constexpr double OUTPUT_RANGE = 0x1p32;

std::uint32_t scramble(std::uint32_t word, std::uint32_t multiplier) {
    return (word ^ (word >> 30)) * multiplier;
}

std::uint64_t millisecondsSinceEpoch() {
    using namespace std::chrono;
    const auto now = Engine::exists() ? Engine::current().wallTime() : system_clock::now();
    return duration_cast<milliseconds>(now.time_since_epoch()).count();
}

} // namespace

MersenneTwister::MersenneTwister() : MersenneTwister(millisecondsSinceEpoch()) {}

MersenneTwister::MersenneTwister(int seed) : MersenneTwister(ConvertToULong(seed)) {}

MersenneTwister::MersenneTwister(std::uint64_t seed) {
    init_genrand(seed);
}

MersenneTwister::MersenneTwister(std::span<const std::uint64_t> key) {
    init_by_array(key);
}

void MersenneTwister::init_genrand(std::uint64_t seed) {
    state[0] = static_cast<std::uint32_t>(seed);
    for (std::uint32_t i = 1; i < STATE_SIZE; ++i)
        state[i] = scramble(state[i - 1], 1812433253) + i;
    nextWord = STATE_SIZE;
}

void MersenneTwister::init_by_array(std::span<const std::uint64_t> key) {
    if (key.empty())
        throw std::invalid_argument("A generator's key needs at least one word");
    init_genrand(19650218);

    std::uint32_t position = 1;
    const auto mixIn = [&](std::uint32_t multiplier, std::uint64_t addend) {
        state[position] =
            static_cast<std::uint32_t>((state[position] ^ scramble(state[position - 1], multiplier)) + addend);
        if (++position == STATE_SIZE) {
            state.front() = state.back();
            position = 1;
        }
    };
    for (std::size_t round = 0; round < std::max(STATE_SIZE, key.size()); ++round) {
        const std::size_t keyIndex = round % key.size();
        mixIn(1664525, key[keyIndex] + keyIndex);
    }
    for (std::size_t round = 1; round < STATE_SIZE; ++round)
        mixIn(1566083941, -position);
    state.front() = UPPER_MASK;
}

std::uint32_t MersenneTwister::genrand_uint32() {
    if (nextWord == STATE_SIZE)
        refill();
    std::uint32_t word = state[nextWord++];
    word ^= word >> 11;
    word ^= (word << 7) & 0x9D2C5680;
    word ^= (word << 15) & 0xEFC60000;
    return word ^ (word >> 18);
}

double MersenneTwister::random() {
    return genrand_uint32() / OUTPUT_RANGE;
}

double MersenneTwister::genrand_real1() {
    return genrand_uint32() * (1 / (OUTPUT_RANGE - 1));
}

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
    if (!(rounded >= 0 && rounded < 0x1p64))
        throw std::overflow_error("A seed must fit an unsigned 64-bit integer");
    return static_cast<std::uint64_t>(rounded);
}

void MersenneTwister::refill() {
    for (std::size_t i = 0; i < STATE_SIZE; ++i) {
        const std::uint32_t joined = (state[i] & UPPER_MASK) | (state[(i + 1) % STATE_SIZE] & LOWER_MASK);
        state[i] = state[(i + TWIST_OFFSET) % STATE_SIZE] ^ (joined >> 1) ^ (joined & 1 ? MATRIX_A : 0);
    }
    nextWord = 0;
}

} // namespace bwk
