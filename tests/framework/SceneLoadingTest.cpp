#include "framework/scenes/MultiSceneController.h"
#include "framework/scenes/SceneFSM.h"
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
            app.scene().unload(name);
        }
    }
}

TEST_F(SceneLoading, AWholeSceneGivesWayToTheOneBefore) {
    SceneFSM scenes;
    scenes.SwitchState("hall");
    scenes.SwitchState("yard");
    scenes.SwitchToPreviousState();
    EXPECT_TRUE(app.scene().isLoaded("hall"));
    EXPECT_FALSE(app.scene().isLoaded("yard"));
    EXPECT_EQ(scenes.PreviousState(), "yard");
}

} // namespace
} // namespace bwk
