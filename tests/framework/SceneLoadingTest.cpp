/*
 * Checks how scenes are loaded, reported on and replaced, using small empty scenes defined by name
 * in a test application. Loading moves on as frames are stepped, so the tests subscribe first, run
 * frames and then compare the reports and the loaded scenes. They also cover objects made at
 * start-up and the way back to an earlier scene.
 */
#include "framework/scenes/MultiSceneController.h"
#include "framework/scenes/SceneFSM.h"
#include "framework/utilities/ApplicationStartHelper.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

class SceneLoading : public testing::Test {
protected:
    SceneLoading() {
        for (const char* name : {"start", "hall", "yard"})
            app.scene().define(name, [](SceneObject&) {});
    }

    TestApplication app;
};

TEST_F(SceneLoading, EveryModeSkipsTheStartSceneAndFinishesOnceAfterItsProgress) {
    // No share can be negative, so -1 marks the end in the same list, which then also proves the
    // order.
    constexpr float FINISHED = -1;
    const std::pair<MultiSceneLoadMode, std::vector<float>> cases[] = {
        {MultiSceneLoadMode::OneByOne, {0.5f, 1, FINISHED}},
        {MultiSceneLoadMode::AllAtOnceAsync, {1, FINISHED}},
        {MultiSceneLoadMode::AllAtOnce, {FINISHED}},
    };
    for (const auto& [mode, expected] : cases) {
        std::vector<float> reports;
        auto& loader = app.scene().canvas().createChild("loader").add<MultiSceneController>(
            MultiSceneSetupData{"start", {"hall", "start", "yard"}, mode});
        const auto progress =
            loader.OnAsyncLoadingProgressChanged.subscribe([&](float share) { reports.push_back(share); });
        const auto finish = loader.OnLoadingFinished.subscribe([&] { reports.push_back(FINISHED); });
        app.frames(10);

        EXPECT_EQ(reports, expected);
        EXPECT_FALSE(app.scene().isLoaded("start"));
        for (const char* name : {"hall", "yard"}) {
            EXPECT_TRUE(app.scene().isLoaded(name));
            // The next mode must find neither scene loaded, or its own check would prove nothing.
            app.scene().unload(name);
        }
    }
}

TEST_F(SceneLoading, AShareThatSomebodyElseWorksOutIsReportedToo) {
    auto& loader = app.scene().canvas().createChild("loader").add<MultiSceneController>(MultiSceneSetupData{});
    float heard = 0;
    const auto progress = loader.OnAsyncLoadingProgressChanged.subscribe([&](float share) { heard = share; });
    loader.SetAsyncLoadingProgress(0.25f);
    EXPECT_EQ(heard, 0.25f);
    EXPECT_EQ(loader.AsyncLoadingProgress(), 0.25f);
}

TEST_F(SceneLoading, StartUpObjectsAreMadeOnceAndOutliveTheirScene) {
    const ApplicationStartHelper::Settings settings{.startupObjects = {TestApplication::testLayout("Nested")}};
    app.scene().define("porch", [&](SceneObject& root) { root.add<ApplicationStartHelper>(settings); });
    const std::size_t before = app.scene().canvas().children().size();
    // Two visits must add one object in total. None would mean that it went with its scene, two
    // that it was made again.
    for (int visit = 0; visit < 2; ++visit) {
        app.scene().load("porch");
        app.frame();
        app.scene().unload("porch");
    }
    EXPECT_EQ(app.scene().canvas().children().size(), before + 1);
}

TEST_F(SceneLoading, AWholeSceneGivesWayToTheOneBefore) {
    SceneFSM scenes;
    scenes.SwitchState("hall");
    scenes.SwitchState("yard");
    scenes.SwitchToPreviousState();
    EXPECT_TRUE(app.scene().isLoaded("hall"));
    EXPECT_FALSE(app.scene().isLoaded("yard"));
    // Going back swaps the two, so the scene just left becomes the previous one.
    EXPECT_EQ(scenes.PreviousState(), "yard");
}

} // namespace
} // namespace bwk
