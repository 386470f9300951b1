/*
 * Checks the random number generator against known streams and the picking, shuffling and seeding
 * helpers against fixed draws. The generator is compared number by number with the standard
 * library, while the helpers that accept a source of numbers get a loaded die, so that their
 * results and their number of draws can be foretold. The static tools share one seeded state and
 * are tested by repeating a seed or by staying within limits.
 */
#include "foundation/MersenneTwister.h"
#include "foundation/RandomTools.h"
#include "foundation/helpers/RandomPicks.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

#include <random>

namespace bwk {
namespace {

using testing::ElementsAre;

/// Draws like a company, but always the same number.
struct LoadedDie {
    double getRandom() {
        ++draws;
        return value;
    }

    double value;
    int draws = 0;
};

TEST(MersenneTwister, GivesTheStandardStream) {
    MersenneTwister ours(5489);
    // The upper 32 bits of a seed must not count: 5489 + 7 * 2^32 has to give the same stream as
    // 5489.
    MersenneTwister withHighBits(std::uint64_t{5489} + (std::uint64_t{7} << 32));
    std::mt19937 standard(5489); // NOLINT(bugprone-random-generator-seed): a known stream is the point.
    for (int i = 0; i < 2000; ++i) {
        const auto expected = standard();
        ASSERT_EQ(ours.genrand_uint32(), expected);
        ASSERT_EQ(withHighBits.random(), expected / 4294967296.0);
    }
}

TEST(MersenneTwister, SeedsFromAKey) {
    MersenneTwister generator(std::vector<std::uint64_t>{0x123, 0x234, 0x345, 0x456});
    EXPECT_EQ(generator.genrand_uint32(), 1067595299u);
    EXPECT_EQ(generator.genrand_uint32(), 955945823u);
}

TEST(MersenneTwister, ScalesOneOutputForEachDraw) {
    MersenneTwister generator(5489); // 0.815, 0.135, 0.906
    // 0.815 * 10 = 8.15 is cut to 8. Of the next two draws, 0.135 lies below one half and gives
    // -1, and 0.906 lies above it and gives 1.
    EXPECT_EQ(generator.genrand_N(10), 8);
    EXPECT_EQ(generator.randomSign(), -1);
    EXPECT_EQ(generator.randomSign(), 1);
}

TEST(MersenneTwister, RefusesANegativeSeed) {
    const ExpectedError error("Random will not work as expected. number: -3");
    EXPECT_THROW(MersenneTwister(-3), std::overflow_error);
}

TEST(RandomPicks, TakeExactlyOneDrawEvenFromAnEmptyList) {
    const std::vector list{1, 2, 3};
    LoadedDie low{0};
    // The largest double below 1 must still pick the last item and not run past the end.
    LoadedDie high{std::nextafter(1.0, 0.0)};
    EXPECT_EQ(BWKExtensions::pickRandom(list, low), 1);
    EXPECT_EQ(BWKExtensions::pickRandom(list, &high), 3);
    EXPECT_EQ(BWKExtensions::pickRandom(std::vector<int*>{}, low), nullptr);
    EXPECT_EQ(BWKExtensions::randomSign(low), -1);
    EXPECT_EQ(BWKExtensions::randomSign(LoadedDie{0.5}), 1);
    EXPECT_EQ(low.draws, 3);
    // A null source still has to yield an item of the list.
    EXPECT_THAT(list, testing::Contains(BWKExtensions::pickRandom(list, std::shared_ptr<LoadedDie>())));
}

TEST(RandomPicks, ShuffleFromTheFrontWithADrawForEveryItem) {
    std::vector list{1, 2, 3, 4};
    LoadedDie die{0.5};
    // Swapping position i with i + floor(0.5 * (4 - i)) gives 3 2 1 4, then 3 1 2 4, then 3 1 4 2.
    EXPECT_THAT(BWKExtensions::shuffle(list, die), ElementsAre(3, 1, 4, 2));
    EXPECT_EQ(die.draws, 4);
}

TEST(RandomTools, RepeatAfterTheSameSeed) {
    const auto shuffled = [] {
        std::vector list{1, 2, 3, 4, 5, 6, 7, 8};
        RandomTools::SetSeed(7);
        RandomTools::Shuffle(list);
        return list;
    };
    EXPECT_EQ(shuffled(), shuffled());
    // Without this check, a shuffle that moved nothing would pass as repeatable.
    EXPECT_FALSE(std::ranges::is_sorted(shuffled()));
}

TEST(RandomTools, KeepToTheirLimits) {
    // Here 0 is the only number to choose, so it comes back although it is the one to avoid.
    // Likewise, a list holding nothing but the excluded element yields a default value, 0.
    EXPECT_EQ(RandomTools::RangeNotSameTwice(0, 1, 0), 0);
    EXPECT_EQ(RandomTools::GetRandomElement(std::vector{5}, 5), 0);
    for (int i = 0; i < 50; ++i) {
        EXPECT_NE(RandomTools::RangeNotSameTwice(0, 3, 1), 1);
        EXPECT_TRUE(RandomTools::ThrowCoin(1));
        EXPECT_FALSE(RandomTools::ThrowCoin(0));
    }
}

} // namespace
} // namespace bwk
