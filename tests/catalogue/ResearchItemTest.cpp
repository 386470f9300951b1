/*
 * Checks how a research item gets its points, duration and costs from its class, v, and from
 * figures stated in its JSON. It also covers items whose class is unknown and the name of a copy
 * protection item.
 */
#include "catalogue/research/ResearchItem.h"

#include "config/BalancingImporters.h"
#include "foundation/json/Json.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(ResearchItem, FiguresComeFromTheClassUnlessStated) {
    struct Case {
        const char* json;
        int points;
        double duration, devCost, researchCost;
        int enginePoints;
        double engineCost;
    };
    // In the third case the stated cost replaces only the research cost, while the class still
    // sets the points. In the fourth, 0 engine points make the engine cost 0 too, whatever is
    // stated. Without a class, as in the fifth, the stated cost serves for both costs and 9.9
    // points are cut to 9.
    const Case cases[]{
        {R"({"v": 6})", 80, 14'000, 60'000, 240'000, 40, 100'000},
        {R"({"v": 14})", 300, 30'000, 400'000, 1'600'000, 300, 500'000},
        {R"({"v": 2, "cost": 7000, "pointsCost": 1})", 15, 10'000, 10'000, 7'000, 15, 30'000},
        {R"({"v": 8, "enginePoints": 0, "engineCost": 90000})", 100, 16'000, 100'000, 400'000, 0, 0},
        {R"({"pointsCost": 9.9, "duration": 500, "cost": 50000})", 9, 500, 50'000, 50'000, 0, 0},
        {R"({"pointsCost": 0, "duration": 500})", 0, 500, 0, 0, 0, 0},
    };
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.json);
        // Through a save and back, which must keep an absent value apart from 0.
        const auto item = Json::read<ResearchItem>(Json::write(Json::read<ResearchItem>(expected.json)));
        EXPECT_EQ(item.getPointsCost(), expected.points);
        EXPECT_EQ(item.getDuration(), expected.duration);
        EXPECT_EQ(item.getDevCost(), expected.devCost);
        EXPECT_EQ(item.getResearchCost(), expected.researchCost);
        EXPECT_EQ(item.getEnginePoints(), expected.enginePoints);
        EXPECT_EQ(item.getEngineCost(), expected.engineCost);
    }
}

TEST(ResearchItem, AClassThatDoesNotExistIsRefused) {
    EXPECT_THROW(Json::read<ResearchItem>(R"({"v": 3})").getPointsCost(), std::invalid_argument);
    // An empty object has neither a class nor figures of its own, and is refused in the same way.
    EXPECT_THROW(ResearchItemImportable{"{}"}.CreateImportedType()->getDevCost(), std::invalid_argument);
}

TEST(ResearchItem, ANameWithoutATranslationIsShownAsItIs) {
    const ResearchItemPtr drm = ResearchItem::GetDrmResearchItem(3);
    EXPECT_EQ(drm->id, "DRMV3");
    EXPECT_EQ(drm->v, 6);
    EXPECT_EQ(drm->NameLocalized(), "Copy Protection V3");
}

} // namespace
} // namespace bwk
