#include "OfficeFixture.h"
#include "catalogue/platforms/Platforms.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/world/Camera.h"
#include "engine/world/Sprite.h"
#include "foundation/BWKExtensions.h"
#include "office/figures/SpriteSheetX.h"
#include "office/model/animation/BitmapAnimationFactory.h"
#include "office/stage/StageLevel.h"
#include "platform/achievements/Achievements.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::Each;
using testing::HasSubstr;

class StageTest : public OfficeFixture {
protected:
    void fillEveryDesk() {
        while (company().staff.size() < office.stage.GetCurrentStageLevel()->plan.desks.size())
            hire();
    }

    void showEveryoneAtWork() {
        constexpr std::array POSES{"typing", "thinking", "drawNotepad"};
        for (const CharacterPtr& person : company().staff) {
            person->working = true;
            person->nextAnimation = POSES[person->slot % POSES.size()];
            person->animationEnded(std::string(person->currentAnimation));
            person->spawnPoints(1 + person->slot % 3, std::string(1, "dtbr"[person->slot % 4]), 350);
        }
        app.advance(0.9);
    }

    std::vector<std::string> picturesInWorld(std::string_view folder) const {
        std::vector<std::string> pictures;
        for (const Sprite* sprite : app.scene().world().componentsInChildren<Sprite>()) {
            if (sprite->frame().picture.starts_with(folder))
                pictures.push_back(sprite->frame().picture);
        }
        return pictures;
    }

    /// Drags over the bare world, and lets the camera come to rest.
    std::optional<int> zoneAfterDrag(float distance, double seconds) {
        const Vec2 start{distance > 0 ? 100.0f : 1'000.0f, 480};
        app.drag(start, start + Vec2{distance, 0}, seconds);
        app.advance(1);
        EXPECT_EQ(office.gameCamera.CamPositionXY().x,
                  office.stage.GetZoneCenter(company().flags.currentZone.value()).x);
        return company().flags.currentZone;
    }

    /// The finger moves only between two frames, and so is never seen on its way.
    std::optional<int> zoneAfterFlick(float distance, int framesHeld) {
        const Vec2 start{distance > 0 ? 100.0f : 1'000.0f, 480};
        RemoteControl::press(start);
        app.frames(framesHeld);
        RemoteControl::move(start + Vec2{distance, 0});
        RemoteControl::release(start + Vec2{distance, 0});
        app.advance(1);
        EXPECT_FALSE(app.isShown("contextMenu"));
        return company().flags.currentZone;
    }
};

TEST_F(StageTest, EveryOfficeSeatsItsStaffAndHoldsOnlyItsOwnPictures) {
    for (const int level : {1, 2, 3, 4}) {
        SCOPED_TRACE(level);
        company().flags.airConInstalled = level == 3;
        moveTo(level);
        fillEveryDesk();
        showEveryoneAtWork();
        app.screenshot("office_level" + std::to_string(level));

        EXPECT_THAT(picturesInWorld("images/levels"), Each(HasSubstr("level" + std::to_string(level))));
        for (const CharacterPtr& person : company().staff)
            EXPECT_EQ(office.GetCharacterAtScreenPosition(onCanvas(*person) + Vec2{10, -30}), person);
        EXPECT_FALSE(office.GetCharacterAtScreenPosition({20, 400}));
    }
    EXPECT_EQ(company().staff.size(), 7u);

    for (const Vec2 window : {Vec2{1024, 768}, Vec2{2520, 1080}}) {
        app.canvas().resizeWindow(window);
        app.frames(2);
        app.screenshot("office_level4_" + std::to_string(static_cast<int>(window.x)));
        EXPECT_GE(Camera::current().visibleArea().width, 21) << "the whole room is in view";
    }
}

TEST_F(StageTest, TheHireButtonStandsOnTheFirstFreeDesk) {
    EXPECT_FALSE(app.isShown("buttonFillPosition")) << "the garage has no room";
    moveTo(4);
    fillEveryDesk();
    app.frame();
    EXPECT_FALSE(app.isShown("buttonFillPosition"));

    const CharacterPtr leaver = company().staff[2];
    company().staff[4]->fire();
    leaver->fire();
    app.frame();
    app.scene().canvas().relayout();
    const Rect button = app.find("buttonFillPosition").canvasRect();
    EXPECT_FLOAT_EQ(button.center().x, onCanvas(*leaver).x);
    EXPECT_GT(button.y, app.findText("F. Featherstonehaugh").canvasRect().bottom()) << "it hides a neighbour's name";
    EXPECT_FALSE(office.GetCharacterAtScreenPosition(onCanvas(*leaver)));
}

TEST_F(StageTest, AMoveTakesTwoSecondsBehindTheCurtain) {
    company().currentLevel = 2;
    office.NextLevel();
    app.advance(1.9);
    EXPECT_TRUE(manager.isGamePaused());
    EXPECT_TRUE(services.ui.isTransitionVisible());
    EXPECT_EQ(office.stage.GetCurrentStageLevel()->plan.level, 1);

    app.advance(0.2);
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(office.stage.GetCurrentStageLevel()->plan.level, 2);
    EXPECT_EQ(office.GetCharacterAtScreenPosition(onCanvas(boss())).get(), &boss());
}

TEST_F(StageTest, TheHeadquartersStandWhereALoadedGameHasThem) {
    company().currentLevel = 4;
    office.NextLevel();
    app.advance(3);
    const Vec2 afterTheMove = office.gameCamera.CamPositionXY();
    office.reset();
    EXPECT_EQ(afterTheMove, office.gameCamera.CamPositionXY());
}

TEST_F(StageTest, ARoomAndALookLeaveMemoryWithTheLastSightOfThem) {
    const auto paintFor = [this](double seconds) {
        for (int quarters = 0; quarters < seconds * 4; ++quarters) {
            app.advance(0.25);
            app.colorAt({});
        }
    };
    const auto inMemory = testing::Truly(Picture::isInMemory);
    company().flags.airConInstalled = true;
    moveTo(2);
    paintFor(0.25);
    const auto oldRoom = picturesInWorld("images/levels");
    const auto founder = picturesInWorld("office/staff");
    ASSERT_THAT(oldRoom, testing::Contains(inMemory));

    // The air conditioners go on moving behind the curtain, and must not bring the old room back.
    company().currentLevel = 3;
    office.NextLevel();
    paintFor(3);
    EXPECT_THAT(oldRoom, Each(testing::Not(inMemory)));

    const CharacterPtr leaver = hire();
    paintFor(0.25);
    const auto ownLook = BWKExtensions::except(picturesInWorld("office/staff"), founder);
    ASSERT_THAT(ownLook, testing::Contains(inMemory));
    leaver->fire();
    paintFor(0.25);
    EXPECT_THAT(ownLook, Each(testing::Not(inMemory)));
    EXPECT_THAT(founder, testing::Contains(inMemory));
}

TEST_F(StageTest, TheCameraSnapsToOpenZonesOnly) {
    moveTo(4);
    app.press({100, 480});
    app.moveTo({1'200, 480});
    app.advance(0.5);
    app.screenshot("office_lab_locked");
    EXPECT_NEAR(office.gameCamera.CamPositionXY().x, -7, 0.01) << "it gives a little, and no more";
    app.release();
    EXPECT_EQ(zoneAfterDrag(-400, 0.1), 1);

    moveTo(4, true);
    EXPECT_EQ(zoneAfterDrag(300, 1), 1) << "slow and short";
    EXPECT_TRUE(office.gameCamera.wasDragged());
    EXPECT_EQ(zoneAfterDrag(800, 1.5), 0) << "slow and far";
    EXPECT_EQ(zoneAfterDrag(400, 0.1), 0) << "there is nothing further left";
    EXPECT_EQ(zoneAfterDrag(-400, 0.1), 1) << "a swipe";
    EXPECT_EQ(zoneAfterDrag(-400, 0.1), 2);
    EXPECT_EQ(zoneAfterDrag(445, 2), 1) << "a third of the window leads back, however slowly";
    EXPECT_EQ(zoneAfterDrag(-445, 2), 2);
    EXPECT_EQ(zoneAfterDrag(900, 0.3), 1) << "a long swipe leads no further than the next zone";
    EXPECT_EQ(zoneAfterDrag(-400, 0.1), 2);
    app.press({100, 480});
    app.moveTo({900, 480});
    app.advance(1);
    EXPECT_EQ(company().flags.currentZone, 1) << "its signs come up while it is dragged into sight";
    app.moveTo({600, 480});
    app.release();
    app.advance(1);
    EXPECT_EQ(company().flags.currentZone, 2) << "a swipe takes back the drag before it";

    app.press({100, 480});
    app.moveTo({1'000, 480});
    app.takeTouchBack();
    app.advance(1);
    EXPECT_EQ(company().flags.currentZone, 2) << "the system took the touch back";
    EXPECT_EQ(zoneAfterFlick(300, 0), 1) << "begun and ended between two frames";
    EXPECT_EQ(zoneAfterFlick(-300, 1), 2);

    office.reset();
    EXPECT_EQ(office.gameCamera.CamPositionXY().x, office.stage.GetZoneCenter(2).x)
        << "a loaded game looks where it did";
    app.press({100, 480});
    for (const float x : {104, 96, 104, 96, 100})
        app.moveTo({x, 480});
    app.release();
    EXPECT_FALSE(office.gameCamera.wasDragged()) << "a hand may tremble";
    app.drag({100, 480}, {900, 480});
    app.advance(1);
    EXPECT_EQ(company().flags.currentZone, 2) << "a touch that closes the menu does not drag";
}

TEST_F(StageTest, TheCameraReturnsFromTheFoundingView) {
    office.gameCamera.SetState(GameCamera::State::CreateNewCompany);
    EXPECT_EQ(office.gameCamera.CamPositionXY(), (Vec2{1.64f, -2.14f}));
    office.reset();
    EXPECT_EQ(office.gameCamera.CamPositionXY(), office.stage.GetZoneCenter(1));
}

TEST_F(StageTest, ABlurredOfficeKeepsItsShapeInAnotherWindow) {
    constexpr Vec2 WALL{400, 300};
    const auto blur = [&](bool isBlurred) {
        office.gameCamera.SetIsBlurEnabled(isBlurred);
        app.advance(0.5);
        return app.colorAt(WALL).hex();
    };
    blur(true);
    app.canvas().resizeWindow({1024, 1024});
    app.colorAt(WALL);
    const std::string shown = app.colorAt(WALL).hex();
    blur(false);
    EXPECT_EQ(shown, blur(true));
}

TEST_F(StageTest, ThePedestalPassesOverAGameWithoutAPlatform) {
    const auto madeFor = [this](const char* platform) {
        const auto game = std::make_shared<Game>(services, company());
        game->platforms = {services.platforms.findById(platform)};
        return game;
    };
    company().gameLog = {madeFor("TES"), madeFor("DreamVast"), madeFor("PC")};
    company().currentGame = std::make_shared<Game>(services, company());
    moveTo(4, true);
    EXPECT_THAT(picturesInWorld("icon_platform"), testing::ElementsAre(HasSubstr("dreamvast")));
    company().currentGame.reset();
    company().gameLog.clear();
}

TEST_F(StageTest, TableTennisIsPlayedOnceThroughHoweverOftenItIsAskedFor) {
    const SceneObject& table = app.scene().world().find("pong");
    for (int frame = 0; frame < 60; ++frame) {
        office.figureOf(boss()).playPong();
        app.frame();
    }
    EXPECT_TRUE(table.isActiveSelf());
    app.screenshot("office_table_tennis");
    EXPECT_TRUE(app.advanceUntil([&] { return !table.isActiveSelf(); }, 5.5));
}

TEST_F(StageTest, EveryLookCanTakeEveryPoseFacingEitherWay) {
    constexpr int LOOKS = 12;
    constexpr std::array POSES{StaffPose::SitBack, StaffPose::Typing, StaffPose::Thinking, StaffPose::DrawNotepad};
    moveTo(2);
    app.scene().world().find("stage").setActive(false);
    app.scene().canvas().setOpacity(0);
    Camera::current().setOrthographicSize(5.6f);

    for (const int slot : {1, 2}) {
        SceneObject& sheet = app.scene().world().createChild("contactSheet");
        for (int cell = 0; cell < LOOKS * std::ssize(POSES); ++cell) {
            const int column = cell % LOOKS;
            const int row = cell / LOOKS;
            Character person(services);
            person.slot = slot;
            person.flags.head = person.flags.body = column + 1;
            const auto pose =
                BitmapAnimationFactory::createAnimation(office.sheets, services.gameConfig, POSES[row], person);
            pose->gotoAndStop("loop");
            SceneObject& place = sheet.createChild("look");
            place.setPosition({(column - 5.5f) * 1.6f, (row - 1.5f) * 2.6f});
            place.add<SpriteSheetX>(*pose, office.stage.atlases);
        }
        app.screenshot(slot == 1 ? "office_looks_back" : "office_looks_front");
        sheet.destroy();
    }
}

} // namespace
} // namespace bwk
