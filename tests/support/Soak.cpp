#include "support/Soak.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <iostream>

namespace bwk::Soak {
namespace {

constexpr char ROUNDS[] = "BRINDLEWICK_SOAK_ROUNDS";
constexpr char SEED[] = "BRINDLEWICK_SOAK_SEED";

int numberFromEnvironment(const char* variable, int fallback) {
    const char* text = std::getenv(variable);
    return text && *text ? std::stoi(text) : fallback;
}

} // namespace

int rounds(int shortForm) {
    return numberFromEnvironment(ROUNDS, shortForm);
}

int firstSeed() {
    return numberFromEnvironment(SEED, 1);
}

void forEachSeed(int shortForm, const std::function<void(int seed)>& round) {
    const int end = firstSeed() + rounds(shortForm);
    for (int seed = firstSeed(); seed < end; ++seed) {
        const std::string replay = std::string(SEED) + "=" + std::to_string(seed);
        // Beforehand, since a crash leaves no chance to say it.
        if (std::getenv(ROUNDS))
            std::cout << replay << std::endl;
        SCOPED_TRACE(replay);
        EXPECT_NO_THROW(round(seed));
    }
}

void tally(std::string_view what, int count) {
    if (std::getenv(ROUNDS))
        std::cout << "tally\t" << what << '\t' << count << std::endl;
}

} // namespace bwk::Soak
