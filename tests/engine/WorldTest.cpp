#include "engine/canvas/widgets/Picture.h"
#include "engine/world/Camera.h"
#include "engine/world/Sprite.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

class WorldTest : public testing::Test {
public:
    std::string colorAt(Vec2 worldPoint) { return app.colorAt(camera.worldToCanvas(worldPoint)).hex(); }

    TestApplication app{TestApplication::LARGE_WINDOW};
    Camera& camera = Camera::current();
    SceneObject& room = app.scene().world().instantiate(TestApplication::testLayout("Room"));
    Sprite& front = room.find("front").add<Sprite>();
    Sprite& behind = room.find("behind").add<Sprite>();
};

TEST_F(WorldTest, SpritesAreSortedAcrossParentsAndFollowTheCamera) {
    camera.setPosition({2, -1});
    camera.setOrthographicSize(4);
    app.screenshot("world");
    EXPECT_EQ(colorAt({0.5f, 0}), "#ff0000");
    behind.setSortingOrder(3);
    EXPECT_EQ(colorAt({0.5f, 0}), "#0000ff");
    behind.object().destroy();
    app.frame();
    EXPECT_EQ(colorAt({0.5f, 0}), "#ff0000");

    const Vec2 onCanvas = front.object().toCanvas({});
    EXPECT_LT((camera.canvasToWorld(onCanvas) - Vec2{1, 0}).length(), 1e-3f);
    EXPECT_NEAR(front.worldBounds().width, 4, 1e-3f);
}

TEST_F(WorldTest, SpritesFadeWithTheirParentAsOnePicture) {
    const std::string ground = colorAt({9, 0});
    room.setOpacity(0.5f);
    app.screenshot("world-faded");
    EXPECT_EQ(colorAt({0.5f, 0}), colorAt({2.5f, 0})) << "What is behind shows through.";
    EXPECT_NE(colorAt({-1.5f, 0}), ground) << "What is behind is gone.";
}

TEST_F(WorldTest, ABlurredStillKeepsTheWorldAsItWas) {
    app.show(TestApplication::testLayout("Nested")).find("backdrop").add<Picture>().showBlurredWorld();
    EXPECT_EQ(colorAt({1, 0}), "#ff0000");
    room.setActive(false);
    app.screenshot("blurred-world");
    EXPECT_EQ(colorAt({1, 0}), "#ff0000");
}

TEST_F(WorldTest, ABlurredStillHasTheWorldThatAScreenHidWhenItWasTaken) {
    SceneObject& backdrop = app.show(TestApplication::testLayout("Nested")).find("backdrop");
    SceneObject& sheet = app.show(TestApplication::testLayout("Shapes"));
    EXPECT_EQ(colorAt({1, 0}), "#ffffff");
    backdrop.add<Picture>().showBlurredWorld();
    EXPECT_EQ(colorAt({1, 0}), "#ffffff");
    sheet.setActive(false);
    room.setActive(false);
    EXPECT_EQ(colorAt({1, 0}), "#ff0000");
}

} // namespace
} // namespace bwk
