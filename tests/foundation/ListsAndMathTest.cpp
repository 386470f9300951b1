/*
 * Covers the small list, callback, maths and easing helpers, chiefly at their edges: empty lists,
 * indices out of range, blank ids, crossed bounds and NaN. Several helpers share a name across
 * namespaces but differ in such cases, and the tests set them side by side, so one cannot be
 * swapped for the other unnoticed.
 */
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Ease.h"
#include "foundation/MathHelpers.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>

#include <map>

namespace bwk {
namespace {

using namespace BWKExtensions;
using testing::ElementsAre;

TEST(Lists, AnEmptyListGivesDefaults) {
    std::vector<int> empty;
    EXPECT_EQ(last(empty), 0);
    EXPECT_EQ(shift(empty), 0);
    EXPECT_EQ(average(empty), 0);
    EXPECT_TRUE(skip(empty, 1).empty());
    EXPECT_EQ(CommonExtensions::GetElementSafe(empty, 0), 0);
}

TEST(Lists, KeepTheirOrder) {
    std::vector list{3, 1, 3, 2, 1};
    EXPECT_THAT(except(list, {1}), ElementsAre(3, 3, 2));
    // Groups follow the first appearance of their key, not its size: 3, then 1, then 2.
    EXPECT_THAT(groupBy(list, std::identity()), ElementsAre(3, 3, 1, 1, 2));
    EXPECT_THAT(slice(list, 1, 3), ElementsAre(1, 3));
    // Both calls get the same negative index: this one still returns an element, the next one the
    // default.
    EXPECT_EQ(CommonExtensions::GetElementSafe(list, -3), 3);
    EXPECT_EQ(RandomTools::GetElementSafe(list, -3), 0);

    CommonExtensions::RemoveDuplicates(list);
    // Removing duplicates keeps the first of each, leaving 3, 1, 2; moving the 3 then gives 1, 2,
    // 3.
    MoveToBack(list, 3);
    EXPECT_EQ(CommonExtensions::ToString(list, ", "), "1, 2, 3");
    // A count that runs past the end removes only what is there.
    splice(list, 1, 5);
    EXPECT_THAT(list, ElementsAre(1));
}

TEST(Lists, FindDataKeepsNoRecordForABlankId) {
    std::map<std::string, int> records;
    FindData(records, "show") = 4;
    EXPECT_EQ(FindData(records, "show"), 4);

    const ExpectedError error("License id must not be null or whitespace");
    // The returned reference can be written to even for a blank id, but the 9 goes to no record,
    // and the next call starts from 0 again.
    FindData(records, " ") = 9;
    EXPECT_EQ(FindData(records, " "), 0);
    EXPECT_EQ(records.size(), 1u);
}

TEST(Callbacks, OnlyInvokeSafeWarnsOfAMissingOne) {
    LogCapture log;
    CommonExtensions::InvokeSafeNoWarning(std::function<void(int)>(), 1);
    CommonExtensions::InvokeSafe(std::function<void()>());
    EXPECT_THAT(log.lines, ElementsAre(testing::HasSubstr("Callback was null")));
}

TEST(Math, ClampsDefineCrossedBoundsAndNaN) {
    // With the minimum 5 above the maximum 2, this version lets the maximum win. MathHelpers tests
    // the maximum first and returns at once: 3 exceeds 2 and gives 2, while 0 does not and is then
    // raised to 5.
    EXPECT_EQ(Clamp(0, 5, 2), 2);
    EXPECT_EQ(MathHelpers::Clamp(0, 5, 2), 5);
    EXPECT_EQ(MathHelpers::Clamp(3, 5, 2), 2);
    EXPECT_TRUE(std::isnan(MathHelpers::Clamp01(NAN)));
    EXPECT_EQ(Mathd::Lerp(10, 20, 1.5), 20);
}

TEST(Math, Geometry) {
    EXPECT_EQ(MathHelpers::MedianSlow({4, 1, 3, 2}), 2.5f);
    // The target is 10 away, so it is pulled back along the same direction to distance 5.
    EXPECT_EQ(MathHelpers::GetConstrainedPosition({0, 0}, {6, 8}, 5), (Vec2{3, 4}));
    // The projection would fall at x = 9, beyond the segment, and is held at its end.
    EXPECT_EQ(MathHelpers::ClosestPointOnLine({0, 0}, {4, 0}, {9, 3}), (Vec2{4, 0}));
    EXPECT_EQ(VectorExtensions::Min({{1, 5}, {3, 2}}), (Vec2{1, 2}));
    EXPECT_FLOAT_EQ(VectorExtensions::SignedAngle({1, 0}, {0, -1}), -90);
}

TEST(Ease, CurvesRunFromZeroToOneThroughKnownPoints) {
    using namespace Ease;
    struct Case {
        Curve curve;
        double at, value;
    };
    // The in-out values can be checked from the plain curves: bounceInOut at 0.75 is half of
    // bounceOut at 0.5 plus a half, 0.3828125 + 0.5. Likewise bounceIn at 0.8 is 1 minus bounceOut
    // at 0.2, which is 1 - 0.3025.
    const Case cases[]{
        {linear, 0.3, 0.3},
        {quadIn, 0.5, 0.25},
        {quadOut, 0.5, 0.75},
        {quadInOut, 0.75, 0.875},
        {backIn, 0.5, -0.0875},
        {backOut, 0.5, 1.0875},
        {backInOut, 0.75, 1.0995313},
        {sineIn, 2.0 / 3, 0.5},
        {sineOut, 1.0 / 3, 0.5},
        {sineInOut, 1.0 / 3, 0.25},
        {bounceOut, 0.5, 0.765625},
        {bounceOut, 0.8, 0.94},
        {bounceIn, 0.8, 0.6975},
        {bounceInOut, 0.75, 0.8828125},
        {getPowInOut(3), 0.75, 0.9375},
    };
    for (const auto& [curve, at, value] : cases) {
        EXPECT_NEAR(curve(0), 0, 1e-12);
        EXPECT_NEAR(curve(at), value, 1e-6);
        EXPECT_NEAR(curve(1), 1, 1e-12);
    }
}

} // namespace
} // namespace bwk
