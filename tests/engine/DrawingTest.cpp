#include "support/TestApplication.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

struct Spot {
    const char* what;
    Vec2 point;
    const char* colour;
};

constexpr Spot SPOTS[] = {
    {"the face", {200, 150}, "#ff0000"},
    {"the border", {200, 103}, "#0000ff"},
    {"the border round a corner", {114, 114}, "#0000ff"},
    {"beyond a corner", {105, 105}, "#ffffff"},
    {"the shadow", {200, 205}, "#000000"},
    {"a faded box", {450, 150}, "#cccccc"},
    {"the tip of a turned box", {650, 90}, "#00ff00"},
    {"where its corner was", {603, 103}, "#ffffff"},
    {"inside a clip", {840, 150}, "#ff0000"},
    {"outside it", {860, 150}, "#ffffff"},
    {"the filled half of a picture", {140, 350}, "#0000ff"},
    {"its other half", {160, 350}, "#ffffff"},
    {"the lower of two layers", {350, 350}, "#ff0000"},
    {"the upper one, where it is alone", {317, 350}, "#ff0000"},
};

TEST(DrawingTest, BoxesAndPicturesCoverWhatTheyShouldAtEveryScale) {
    for (const Vec2 window : {TestApplication::SMALL_WINDOW, TestApplication::LARGE_WINDOW}) {
        TestApplication app(window);
        app.show(TestApplication::testLayout("Shapes"));
        for (const auto& [what, point, colour] : SPOTS)
            EXPECT_EQ(app.colorAt(point).hex(), colour) << what << " at a height of " << window.y;
    }
}

TEST(DrawingTest, AChangedBoxIsDrawnAgainAndLeavesNothingBehind) {
    TestApplication app;
    app.show(TestApplication::testLayout("Shapes"));
    EXPECT_EQ(app.colorAt({200, 205}).hex(), "#000000");
    app.find("card").set("shadowDepth", 0.0);
    EXPECT_EQ(app.colorAt({200, 205}).hex(), "#ffffff");
    EXPECT_EQ(app.colorAt({450, 150}).hex(), "#cccccc");
}

TEST(DrawingTest, AHairlineBetweenTwoPixelsOutlivesAChangeBehindIt) {
    TestApplication app;
    app.show(TestApplication::testLayout("Shapes"));
    ASSERT_EQ(app.colorAt({550, 352}).hex(), "#0000ff");
    app.find("behind").set("color", "yellow");
    EXPECT_EQ(app.colorAt({550, 320}).hex(), "#ffff00");
    EXPECT_EQ(app.colorAt({550, 352}).hex(), "#0000ff");
}

} // namespace
} // namespace bwk
