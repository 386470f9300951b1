/*
 * Turns three slider positions into shares of time, compares two sets of sliders and maps them to
 * JSON. The positions are the stored state; the shares and the translated names are worked out
 * from them on each call. The JSON form writes those derived values out but does not read them
 * back, so they cannot drift from the positions.
 */
#include "catalogue/topics/TopicSliderValue.h"

#include "foundation/helpers/Localize.h"
#include "foundation/json/JsonFields.h"

#include <limits>

namespace bwk {
namespace {

constexpr float WHOLE = 100;
constexpr float SMALLEST_SHARE = 10;

std::string axisName(const std::string& term) {
    return BWKExtensions::LocalizeTerm(term, "movie_license");
}

} // namespace

std::string TopicSliderValue::xNameLocalized() const {
    return axisName(xName);
}

std::string TopicSliderValue::yNameLocalized() const {
    return axisName(yName);
}

std::string TopicSliderValue::zNameLocalized() const {
    return axisName(zName);
}

double TopicSliderValue::Percentage(std::span<const float> values, int index) {
    // This also catches an empty list, so the divisions by the count below never meet a zero.
    if (index < 0 || index >= std::ssize(values))
        return std::numeric_limits<double>::lowest();

    const auto count = static_cast<float>(values.size());
    float total = 0;
    for (const float value : values)
        total += value * WHOLE;
    // With every slider at 0 there is no proportion to split by, and the division further down
    // would be by zero. Three sliders get 33.3 each.
    if (total == 0)
        return WHOLE / count;

    // Three sliders reserve 30 of the 100 percent, which leaves 70 to split. For 0.8, 0.4 and 0.4
    // the total is 160, so one percent stands for about 2.29. The first slider gets 80 / 2.29 + 10
    // = 45 and the others 27.5 each, which adds up to 100.
    const float totalPerPercent = total / (WHOLE - SMALLEST_SHARE * count);
    return values[index] * WHOLE / totalPerPercent + SMALLEST_SHARE;
}

TopicSliderValue TopicSliderValue::operator-(const TopicSliderValue& other) const {
    TopicSliderValue difference;
    difference.xValue = xValue - other.xValue;
    difference.yValue = yValue - other.yValue;
    difference.zValue = zValue - other.zValue;
    // A new object starts with a tolerance of 0.1, so without this line two equal sets would still
    // seem to differ.
    difference.toleranceValue = toleranceValue - other.toleranceValue;
    return difference;
}

void TopicSliderValue::describe(JsonFields& fields) {
    fields.nullWhenEmpty("xName", xName);
    fields("xValue", xValue);
    fields.nullWhenEmpty("yName", yName);
    fields("yValue", yValue);
    fields.nullWhenEmpty("zName", zName);
    fields("zValue", zValue);
    fields("toleranceValue", toleranceValue);
    // The entries below are computed from the fields above and have nowhere to be stored when
    // reading.
    if (fields.reading())
        return;
    fields.writeOnly("xNameLocalized", xNameLocalized());
    fields.writeOnly("yNameLocalized", yNameLocalized());
    fields.writeOnly("zNameLocalized", zNameLocalized());
    fields.writeOnly("PercentageX", PercentageX());
    fields.writeOnly("PercentageY", PercentageY());
    fields.writeOnly("PercentageZ", PercentageZ());
}

void TopicGenreSliderValue::describe(JsonFields& fields) {
    fields("genre", genre);
    // The base version is hidden by this one and must be called by name. It adds its fields to the
    // same object, beside the genre.
    TopicSliderValue::describe(fields);
}

} // namespace bwk
