#pragma once

#include "catalogue/genres/EGenre.h"

#include <array>
#include <map>
#include <span>
#include <string>

namespace bwk {

/// Three named focus sliders: what a licensed show asks for, or what the player has set.
struct TopicSliderValue {
    static constexpr double OPTIMAL_TIME_PERCENTAGE_BASE = 0.4;
    static constexpr double IRRATIONAL_TIME_PERCENTAGE_BASE = 0.2;
    /// The slider value that each hint symbol stands for.
    static inline const std::map<std::string, double> WeightingsTable{
        {"+++", 0.8}, {"++", 0.6}, {"-", 0.4}, {"--", 0.2}, {"---", 0.0}};

    std::string xName;
    float xValue = 0;
    std::string yName;
    float yValue = 0;
    std::string zName;
    float zValue = 0;
    float toleranceValue = 0.1F;

    std::string xNameLocalized() const;
    std::string yNameLocalized() const;
    std::string zNameLocalized() const;

    std::array<float, 3> GetAbsoluteValues() const { return {xValue, yValue, zValue}; }

    /// One slider's share of the time in percent. Each keeps 10 and the rest is split in proportion, or evenly when
    /// all stand at 0. Gives the lowest double for an index outside the list.
    static double Percentage(std::span<const float> values, int index);
    double PercentageX() const { return Percentage(GetAbsoluteValues(), 0); }
    double PercentageY() const { return Percentage(GetAbsoluteValues(), 1); }
    double PercentageZ() const { return Percentage(GetAbsoluteValues(), 2); }

    /// The differences of the values and of the tolerance, without names.
    TopicSliderValue operator-(const TopicSliderValue& other) const;

    void describe(JsonFields& fields);
};

/// The sliders that go with one genre.
struct TopicGenreSliderValue : TopicSliderValue {
    EGenre genre = EGenre::Action;

    void describe(JsonFields& fields);
};

} // namespace bwk
