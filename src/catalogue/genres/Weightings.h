#pragma once

#include <initializer_list>
#include <vector>

namespace bwk {

class JsonValue;

/// A list of how well something suits each genre or each audience. The player's knowledge fills such lists one value
/// at a time, so a list may be short and may have gaps; a gap reads as 0.
class AbstractWeightings {
public:
    AbstractWeightings() = default;
    AbstractWeightings(std::initializer_list<double> values);
    explicit AbstractWeightings(std::vector<double> values);

    /// Logs an error and gives 0 for a key outside the list.
    double operator[](int key) const;
    /// The value, or 0 when it was never set.
    double valueOrZero(int key) const;
    /// Grows the list as needed. Throws `std::out_of_range` for a negative key.
    void set(int key, double value);

    bool ValidKey(int key) const;
    bool IsInitialized(int key) const;
    double sum() const;

    bool operator==(const AbstractWeightings&) const = default;

    /// Written as an object; data files and desktop saves hold a bare list of numbers.
    void describe(JsonValue& value);

    std::vector<double> weights;
    /// Runs beside `weights`: whether each value was ever set.
    std::vector<bool> isInit;
};

/// Six values in the order of `EGenre`.
class GenreWeightings : public AbstractWeightings {
public:
    using AbstractWeightings::AbstractWeightings;
};

/// Three values in the order of `TargetAudience`.
class AudienceWeightings : public AbstractWeightings {
public:
    using AbstractWeightings::AbstractWeightings;
};

} // namespace bwk
