#include "ShellFixture.h"
#include "engine/core/Log.h"
#include "shell/resources/ImageResources.h"
#include "shell/resources/ResourceKeys.h"
#include "shell/resources/ResourceManager.h"
#include "support/ExpectedError.h"

namespace bwk::blank {
namespace {

using Resources = ShellFixture;

TEST(ResourceKeys, ListEachValidOfficeOnceInOrder) {
    std::vector<std::string> expected = ResourceKeys::getLevelResources({2});
    std::ranges::copy(ResourceKeys::getLevelResources({4}), std::back_inserter(expected));

    const ExpectedError invalid("Invalid id");
    EXPECT_EQ(ResourceKeys::getLevelResources({4, 0, 2, 2}), expected);
    EXPECT_EQ(ResourceKeys::FindResourceKeyForFieldName("PreviewHead12"), "./images/player/head12.png");
}

TEST_F(Resources, AHolderShowsItsPictureFromLoadingUntilUnloading) {
    app.start();
    const std::string key = "./icons/brand/logo.png";
    SceneObject& room = app.scene().world().createChild("room");
    const auto& holder = room.createChild("sign").add<SpriteRendererResource>(key);
    room.add<ImageResources>();

    int callbacks = 0;
    services.resourceManager.ensureResources({}, [&] { ++callbacks; });
    services.resourceManager.ensureResources({key}, [&] { ++callbacks; });
    services.resourceManager.ensureResources({key}, [&] { ++callbacks; });
    EXPECT_EQ(callbacks, 1);
    EXPECT_FALSE(holder.IsLoaded());

    app.frames(3);
    EXPECT_EQ(callbacks, 3);
    EXPECT_EQ(holder.GetResource(), "icons/brand/logo");

    services.resourceManager.removeResources({key});
    EXPECT_FALSE(holder.IsLoaded());
}

TEST_F(Resources, AskingForTheOfficeThatIsLoadedAnswersLaterAndQuietly) {
    app.start();
    int callbacks = 0;
    controller.loadOfficeResources(1, [&] { ++callbacks; });
    ASSERT_TRUE(app.advanceUntil([&] { return callbacks == 1; }));

    const Subscription log = Log::onMessage().subscribe([](LogSeverity, const std::string& message) {
        EXPECT_THAT(message, testing::Not(testing::HasSubstr("loadedResourcesMap")));
    });
    controller.loadOfficeResources(1, [&] { ++callbacks; });
    EXPECT_EQ(callbacks, 1);
    app.frames(2);
    EXPECT_EQ(callbacks, 2);
}

} // namespace
} // namespace bwk::blank
