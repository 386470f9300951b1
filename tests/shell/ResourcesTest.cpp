/*
 * Follows pictures from their names to their place in memory. The first two tests need no running
 * game: they check how keys are listed for an office and how entries are looked up by key, field
 * name or sprite. The other two use the started game, where loading takes a few frames and
 * callbacks tell when it is done.
 */
#include "ShellFixture.h"
#include "engine/core/Log.h"
#include "shell/resources/ImageResources.h"
#include "shell/resources/ResourceKeys.h"
#include "shell/resources/ResourceManager.h"
#include "support/ExpectedError.h"

namespace bwk::blank {
namespace {

using LoadingResources = ShellFixture;

TEST(ResourceKeys, ListEachValidOfficeOnceInOrder) {
    std::vector<std::string> expected = ResourceKeys::getLevelResources({2});
    std::ranges::copy(ResourceKeys::getLevelResources({4}), std::back_inserter(expected));

    const ExpectedError invalid("Invalid id");
    // The ids are sorted, the second 2 is dropped, and 0 is reported as invalid and left out,
    // which leaves the lists for 2 and 4.
    EXPECT_EQ(ResourceKeys::getLevelResources({4, 0, 2, 2}), expected);
}

TEST(Resources, AreFoundByKeyBeforeFieldName) {
    Resources resources;
    const std::string key = resources.FindResourceKeyForFieldName("PreviewHead12");
    EXPECT_EQ(key, "./images/player/head12.png");
    EXPECT_EQ(resources.FindResourceForResourceKey(key), "images/player/head12");
    EXPECT_EQ(resources.FindResourceKeyForSprite("images/player/head12"), key);

    resources.Add("PreviewDesk").fieldName = "Level4CustomA";
    EXPECT_EQ(resources["PreviewDesk"]->fieldName, "Level4CustomA");
    // Adding a key that exists returns the entry already there, so its field name is kept.
    EXPECT_EQ(&resources.Add("PreviewDesk"), resources["Level4CustomA"]);

    // Fills gaps only: Level4CustomA keeps the key given above, while Level4CustomB gets the
    // second key listed for office 4.
    resources.AddMissingResources();
    EXPECT_EQ(resources["Level4CustomA"]->key, "PreviewDesk") << "it was not missing";
    EXPECT_EQ(resources["Level4CustomB"]->key, ResourceKeys::getLevelResources({4})[1]);

    // Clearing removes the entries found at the start too; the lookup then logs an error instead
    // of throwing.
    resources.Clear();
    const ExpectedError missing("Failed to find resource for fieldName PreviewHead12");
    EXPECT_EQ(resources.FindResourceKeyForFieldName("PreviewHead12"), "");
}

TEST_F(LoadingResources, AHolderShowsItsPictureFromLoadingUntilUnloading) {
    app.start();
    const std::string key = "./icons/brand/logo.png";
    SceneObject& room = app.scene().world().createChild("room");
    const auto& holder = room.createChild("sign").add<SpriteRendererResource>(key);
    room.add<ImageResources>();

    int callbacks = 0;
    services.resourceManager.ensureResources({}, [&] { ++callbacks; });
    services.resourceManager.ensureResources({key}, [&] { ++callbacks; });
    services.resourceManager.ensureResources({key}, [&] { ++callbacks; });
    // Only the request for nothing is answered at once. The two for the same key both wait, and
    // each gets its own callback within three frames.
    EXPECT_EQ(callbacks, 1);
    EXPECT_FALSE(holder.IsLoaded());

    app.frames(3);
    EXPECT_EQ(callbacks, 3);
    EXPECT_EQ(holder.GetResource(), "icons/brand/logo");
    EXPECT_TRUE(Picture::isInMemory("icons/brand/logo")) << "before it is first drawn";

    services.resourceManager.removeResources({key});
    EXPECT_FALSE(holder.IsLoaded());
}

TEST_F(LoadingResources, AskingForTheOfficeThatIsLoadedAnswersLaterAndQuietly) {
    app.start();
    int callbacks = 0;
    controller.loadOfficeResources(1, [&] { ++callbacks; });
    ASSERT_TRUE(app.advanceUntil([&] { return callbacks == 1; }));

    // Listening starts after the first load, whose messages do not matter here.
    const Subscription log = Log::onMessage().subscribe([](LogSeverity, const std::string& message) {
        EXPECT_THAT(message, testing::Not(testing::HasSubstr("loadedResourcesMap")));
    });
    controller.loadOfficeResources(1, [&] { ++callbacks; });
    // Even with nothing left to load, the callback must not run inside the call itself; it follows
    // within two frames.
    EXPECT_EQ(callbacks, 1);
    app.frames(2);
    EXPECT_EQ(callbacks, 2);
}

} // namespace
} // namespace bwk::blank
