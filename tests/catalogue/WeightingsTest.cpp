/*
 * Exercises small catalogue value types directly, without starting the game: genre weightings with
 * gaps and their JSON form, ratios for one or two genres, the sharing out of three topic sliders,
 * and the comparisons of a licence prerequisite. Where a call reports a problem yet still returns
 * a value, an ExpectedError holding text of the message is declared first, in the same scope.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/json/Json.h"
#include "support/ExpectedError.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(Weightings, GrowWithGapsThatReadAsNotSet) {
    GenreWeightings learned;
    learned.set(2, 0.9);
    // Setting index 2 on an empty object also creates slots 0 and 1. Their false flags tell a gap
    // from a stored zero.
    EXPECT_EQ(Json::write(learned), R"({"weights":[0.0,0.0,0.9],"isInit":[false,false,true]})");
    EXPECT_EQ(Json::read<GenreWeightings>(Json::write(learned)), learned);
    EXPECT_THROW(learned.set(-1, 1), std::out_of_range);
    EXPECT_EQ(learned.valueOrZero(5), 0);

    // Reading an unset key with the index operator is reported, unlike valueOrZero above, though
    // both give 0.
    const ExpectedError expected("Key should not be invalid!");
    EXPECT_EQ(learned[5], 0);
}

TEST(Weightings, SurviveASaveWhoseFlagsAreTooFew) {
    // Index 2 has a weight but no flag, so it reads as not set. The later set has to cope with a
    // flag list shorter than the weights.
    auto damaged = Json::read<GenreWeightings>(R"({"weights":[1,1,1],"isInit":[]})");
    EXPECT_FALSE(damaged.IsInitialized(2));
    damaged.set(2, 0.7);
    EXPECT_EQ(damaged.valueOrZero(2), 0.7);
}

TEST(Genres, ASecondGenreCountsOneThird) {
    const GameGenre genres;
    // A bare array is read as well, with each entry counting as set.
    const auto weightings = Json::read<GenreWeightings>("[1, 0.6, 0.7, 0.8, 0.9, 0.6]");
    EXPECT_EQ(GameGenre::getGenreWeighting(weightings, &genres.Strategy), 0.9);
    // The first genre weighs double: (2 * 1 + 0.7) / 3 = 0.9.
    EXPECT_DOUBLE_EQ(GameGenre::getGenreWeighting(weightings, &genres.Action, &genres.RPG), 0.9);
    // Order matters. Both results fit 1.8 for Action and 0.4 for Adventure: 3.6 + 0.4 = 4.0 and
    // 0.8 + 1.8 = 2.6, each over 3.
    EXPECT_DOUBLE_EQ(GameGenre::getGoldenRatio(&genres.Action, &genres.Adventure), 4.0 / 3);
    EXPECT_DOUBLE_EQ(GameGenre::getGoldenRatio(&genres.Adventure, &genres.Action), 2.6 / 3);
}

TEST(Genres, AMissingListIsNeutralAndAnUnknownGenreAnError) {
    const GameGenre genres;
    const GameGenreType unknown{"casual", "casual"};
    EXPECT_EQ(GameGenre::getIndexOf(&unknown), -1);
    // An unknown id still yields Action here, so the index of -1 is what reveals it.
    EXPECT_EQ(unknown.GenreType(), EGenre::Action);
    EXPECT_EQ(genres.GetFromIndex(6), nullptr);
    EXPECT_THROW(GameGenre::getGoldenRatio(&unknown), std::invalid_argument);

    const ExpectedError expected("weightings undefined");
    EXPECT_EQ(GameGenre::getGenreWeighting(std::nullopt, &genres.Action), 1);
}

TEST(TopicSliders, EachKeepsTenPercentAndAllAtZeroShareEvenly) {
    using Triple = std::array<float, 3>;
    // Each slider gets 10 and the remaining 70 is split by value: 0.5 of a sum of 1 gives 10 + 35
    // = 45. With a sum of zero there is nothing to divide by, so the shares are equal.
    const std::pair<Triple, Triple> cases[]{
        {{1, 0, 0}, {80, 10, 10}},
        {{0.5F, 0.25F, 0.25F}, {45, 27.5F, 27.5F}},
        {{1, 1, 1}, {33.333336F, 33.333336F, 33.333336F}},
        {{0, 0, 0}, {33.333332F, 33.333332F, 33.333332F}},
    };
    for (const auto& [values, shares] : cases) {
        for (int index = 0; index < 3; ++index)
            EXPECT_FLOAT_EQ(TopicSliderValue::Percentage(values, index), shares[index]);
    }
    // An index past the three sliders gives the lowest double instead of an exception.
    EXPECT_EQ(TopicSliderValue::Percentage(Triple{1, 1, 1}, 3), std::numeric_limits<double>::lowest());
}

TEST(LicencePrerequisites, OnlyGreaterAndEqualCanBeMet) {
    const auto needs = [](EOperation operation, std::string value) {
        return LicencePrerequisite{EPrerequisite::Employees, operation, std::move(value)};
    };
    EXPECT_TRUE(needs(EOperation::GreaterThan, "4").HandlePrerequisiteOperation(5));
    EXPECT_FALSE(needs(EOperation::GreaterThan, "4").HandlePrerequisiteOperation(4));
    EXPECT_TRUE(needs(EOperation::Equals, "4").HandlePrerequisiteOperation(4));
    EXPECT_FALSE(needs(EOperation::LessEquals, "4").HandlePrerequisiteOperation(4));

    const ExpectedError expected("'four' cant be casted");
    // Text that is no number is reported and counts as not met; nothing is thrown.
    EXPECT_FALSE(needs(EOperation::Equals, "four").HandlePrerequisiteOperation(4));
}

} // namespace
} // namespace bwk
