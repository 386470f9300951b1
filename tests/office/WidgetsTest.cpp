/*
 * Checks what the office's widgets show, where they lie on the canvas and what a tap on them does.
 * Tests write states straight into the people, the company or the manager, let the app run for
 * some frames or time, and then look widgets up by name or path. moveTo picks the office, and hire
 * adds people to it; the layout tests fill the desks first, so that the widgets are crowded.
 * Screenshots are taken along the way, but the expectations rest on texts, rectangles and state.
 */
#include "OfficeFixture.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/TrainingAnimationData.h"
#include "office/stage/StageLevel.h"
#include "office/widgets/WidgetCharacterStats.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Hiring.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::HasSubstr;
using OfficeWidgets = OfficeFixture;

// Edges that merely touch do not count, as all four comparisons are strict: a square ending at x
// 40 and one beginning at x 40 are apart.
bool overlap(const Rect& one, const Rect& other) {
    return one.x < other.right() && other.x < one.right() && one.y < other.bottom() && other.y < one.bottom();
}

ResearchItem newConsole() {
    ResearchItem console;
    console.id = GameManager::CUSTOM_CONSOLE_ID;
    console.name = "Kestrel";
    console.iconUri = "./images/platforms/superb/mBox.png";
    console.pointsCost = 600;
    console.targetZone = GameManager::HW_LAB_ZONE;
    return console;
}

TEST_F(OfficeWidgets, OverlaysShowWhatEachPersonIsGoingThrough) {
    moveTo(2);
    const CharacterPtr newcomer = hire();
    const CharacterPtr trainee = hire();
    const CharacterPtr tired = hire();
    const CharacterPtr expert = hire();
    manager.playerPause = true;
    newcomer->efficiency = 0.4;
    office.figureOf(*newcomer).setIconState(CharacterIconState::NewlyHired);
    tired->efficiency = 0.8;
    office.figureOf(*tired).setIconState(CharacterIconState::Exhausted);
    trainee->state = CharacterState::Researching;
    trainee->currentResearch = std::make_shared<ResearchItem>();
    trainee->currentResearch->progress = 0.6;
    office.figureOf(*trainee).setIconState(CharacterIconState::Train);
    expert->flags.expert = "Sound";
    office.figureOf(*expert).refreshName();
    office.figureOf(*expert).setHighlighted(true);
    office.figureOf(boss()).saySomething("Completed: Custom Game Engine", {});
    // Three gains of 5 are handed over at once. After 0.2 the one label shown reads 250 with +5,
    // and a second later the text is 255, so a gain has been added to the figure while the other
    // labels have come up.
    for (const char* skill : {"d", "t", "s"})
        trainee->applyTrainingUpdate({.p = 5, .t = skill});

    app.advance(0.2);
    EXPECT_EQ(app.findAll("trainingStat").size(), 1u) << "gains come one after another";
    EXPECT_EQ(app.textOf("trainingStat"), "250\n+5");
    app.advance(1);
    app.screenshot("office_overlays");
    EXPECT_EQ(app.findAll("trainingStat").size(), 3u);
    EXPECT_EQ(app.textOf("trainingStat"), "255\n+5");
    EXPECT_EQ(app.findAll("characterOverlay/efficiencyBar").size(), 2u);
    EXPECT_EQ(app.textOf("speechBubble"), "Completed: Custom Game Engine");

    app.advance(2);
    EXPECT_FALSE(app.isShown("trainingStat"));
    EXPECT_FALSE(app.isShown("speechBubble"));
}

TEST_F(OfficeWidgets, EveryonesMarksKeepToThemselvesHoweverManyTheyAre) {
    // Gathers the rectangles that must stay clear of each other, with a label for the failure
    // message. A face is taken as a square of 40 centred 30 above the person's point: at (100,
    // 200) it spans x 80 to 120 and y 150 to 190. Controls that are absent are skipped here, so
    // the count checked further down is what notices them.
    const auto groups = [this] {
        std::vector<std::pair<std::string, Rect>> areas;
        for (const CharacterPtr& person : company().staff) {
            const Vec2 face = onCanvas(*person) - Vec2{0, 30};
            areas.emplace_back("the face at desk " + std::to_string(person->slot),
                               Rect{face.x - 20, face.y - 20, 40, 40});
        }
        for (const SceneObject* tag : app.findAll("characterOverlay/tag"))
            areas.emplace_back(app.textOf(*tag), tag->canvasRect());
        for (const char* control : {"buttonFinishGame", "hwCard", "rndCard"}) {
            if (const SceneObject* shown = app.tryFind(control))
                areas.emplace_back(control, shown->canvasRect());
        }
        return areas;
    };
    for (const int level : {1, 2, 3, 4}) {
        SCOPED_TRACE(level);
        moveTo(level, true);
        if (level == OfficeLevel::HEADQUARTERS)
            manager.startProject(newConsole());
        while (company().staff.size() < office.stage.GetCurrentStageLevel()->plan.desks.size())
            hire();
        for (const CharacterPtr& person : company().staff)
            person->maxBoostLevel = 3;
        app.frames(2);
        manager.playerPause = true;
        // Gives everyone a very long name, the expert flag, a research in progress and the
        // exhausted icon together, so that each person's marks are many and wide.
        for (const CharacterPtr& person : company().staff) {
            person->name = "Sylvester Thistlewhite-Quillfeather";
            person->flags.expert = "Sound";
            person->efficiency = 0.6;
            person->state = CharacterState::Researching;
            person->currentResearch = std::make_shared<ResearchItem>();
            person->currentResearch->progress = 0.6;
            office.figureOf(*person).refreshName();
            office.figureOf(*person).setIconState(CharacterIconState::Exhausted);
        }
        // A release-ready game brings up buttonFinishGame, the one control expected at every
        // level.
        const GamePtr game = std::make_shared<Game>(services, company());
        company().currentGame = game;
        game->flags.releaseReady = true;
        office.updateReleaseReadyButton(true);
        app.advance(2);
        app.screenshot("office_marks" + std::to_string(level));
        manager.playerPause = false;

        const auto areas = groups();
        // One face and one tag per person, plus the finish button, plus the two lab cards at
        // headquarters: four people make 9 areas, or 11 there. Stopping on a wrong count keeps the
        // loops below from passing because a widget was not found.
        ASSERT_EQ(areas.size(), 2 * company().staff.size() + (level == OfficeLevel::HEADQUARTERS ? 3 : 1));
        for (std::size_t first = 0; first < areas.size(); ++first) {
            for (std::size_t second = first + 1; second < areas.size(); ++second)
                EXPECT_FALSE(overlap(areas[first].second, areas[second].second))
                    << areas[first].first << " and " << areas[second].first;
        }
    }
}

TEST_F(OfficeWidgets, ARemarkLeavesTheNamesAndFacesOfOthersInSight) {
    for (const int level : {2, 3, 4}) {
        moveTo(level, true);
        while (company().staff.size() < office.stage.GetCurrentStageLevel()->plan.desks.size())
            hire();
        app.frames(2);
        manager.playerPause = true;
        for (const CharacterPtr& speaker : company().staff) {
            office.figureOf(*speaker).saySomething("Completed: Interactive Story Engine", {});
            app.advance(0.5);
            const Rect remark = app.find("remark").canvasRect();
            app.screenshot("office_remark" + std::to_string(level) + std::to_string(speaker->slot));
            for (const CharacterPtr& other : company().staff) {
                const Vec2 face = onCanvas(*other) - Vec2{0, 30};
                // Only the speaker's own face may be covered; the loop over the tags further down
                // makes no such exception.
                EXPECT_FALSE(other != speaker && overlap(remark, {face.x - 20, face.y - 20, 40, 40}))
                    << speaker->name << " hides the face of " << other->name << " in office " << level;
            }
            EXPECT_FALSE(overlap(remark, app.find("projectCard").canvasRect())) << speaker->name << " is cut short";
            for (const SceneObject* tag : app.findAll("characterOverlay/tag"))
                EXPECT_FALSE(overlap(remark, tag->canvasRect()))
                    << speaker->name << " hides " << app.textOf(*tag) << " in office " << level;
            // Lets this remark run out before the next person speaks, because find looks for a
            // remark by name without saying whose.
            app.advance(2);
        }
        manager.playerPause = false;
    }
}

TEST_F(OfficeWidgets, SkillGainsRiseNoHigherThanTheTopBar) {
    for (const int level : {1, 2, 3, 4}) {
        SCOPED_TRACE(level);
        moveTo(level, true);
        while (company().staff.size() < office.stage.GetCurrentStageLevel()->plan.desks.size())
            hire();
        app.frames(2);
        for (const CharacterPtr& trainee : company().staff) {
            for (const char* skill : {"d", "t", "s"})
                trainee->applyTrainingUpdate({.p = 5, .t = skill});
        }
        // y grows downwards, so a gain's top edge must stay greater than the bottom of this card.
        // Ten steps of 0.2 follow the gains for 2 in all instead of judging a single moment.
        const float barEnd = app.find("projectCard").canvasRect().bottom();
        for (int step = 0; step < 10; ++step) {
            app.advance(0.2);
            for (const SceneObject* gain : app.findAll("textTrainingValue"))
                EXPECT_GT(gain->canvasRect().y, barEnd);
            if (step == 4)
                app.screenshot("office_gains" + std::to_string(level));
        }
    }
}

TEST_F(OfficeWidgets, ABoostNeedsAChargeAndSomeoneAtWork) {
    EXPECT_FALSE(app.isShown("buttonBoost"));
    boss().maxBoostLevel = 2;
    boss().boostLevel = 0;
    boss().boostRechargeProgress = 0.6;
    app.frames(2);
    // A recharge of 0.6 is not a charge: with boostLevel still 0 the tap must change nothing.
    app.tap("buttonBoost");
    EXPECT_FALSE(boss().onFire);

    boss().boostLevel = 1;
    manager.playerPause = true;
    // Now there is a charge, but the boss is away; the pause also ends before the tap that must
    // succeed.
    boss().state = CharacterState::Vacation;
    app.tap("buttonBoost");
    EXPECT_FALSE(boss().onFire);

    boss().state = CharacterState::Idle;
    manager.playerPause = false;
    app.frames(2);
    app.screenshot("office_boost");
    EXPECT_EQ(app.textOf("buttonBoost"), "x1");
    EXPECT_NEAR(app.find("textLevel").canvasRect().center().x, app.find("buttonBoost").canvasRect().center().x, 1);
    app.tap("buttonBoost");
    EXPECT_TRUE(boss().onFire);
}

TEST_F(OfficeWidgets, ALabCardLeadsToItsLabAndSetsItsBudget) {
    moveTo(4);
    EXPECT_FALSE(app.isShown("hwCard"));
    company().flags.hwBudget = company().flags.rndBudget = 1;
    moveTo(4, true);
    // A budget alone brings up no slider; the projects started below do.
    EXPECT_FALSE(app.isShown("sliderBudget"));

    const ResearchItem console = newConsole();
    manager.startProject(console);
    manager.startProject(*services.research.grid);
    app.advance(12);

    for (const auto& [card, zone] : {std::pair{"hwCard", 0}, {"rndCard", 2}}) {
        app.tap(card);
        app.advance(1);
        app.screenshot("office_lab" + std::to_string(zone));
        EXPECT_EQ(company().flags.currentZone, zone);
    }

    const Rect slider = app.find("rndCard/sliderBudget").canvasRect();
    // Press, move and release are separate steps, because the hint with the new figure is expected
    // only while the handle is held. Dropping it at the slider's middle takes the budget from 1 to
    // 0.5.
    app.press(app.find("rndCard/handle").canvasRect().center());
    app.moveTo(slider.center());
    app.screenshot("office_lab_budget");
    EXPECT_EQ(app.textOf("rndCard/budgetHint"), "1.5M per month");
    app.release();
    EXPECT_FALSE(app.isShown("rndCard/budgetHint"));
    EXPECT_EQ(company().flags.rndBudget, 0.5);
    EXPECT_EQ(company().flags.currentZone, 2) << "the slider does not drag the office";
    EXPECT_THAT(app.textOf("rndCard"), HasSubstr("1.5M per month"));

    manager.cancelProject(manager.currentHwProject);
    EXPECT_FALSE(app.isShown("hwCard/textProjectTitle"));
    manager.startProject(console);
    app.frame();
    EXPECT_EQ(app.textOf("hwCard/textProjectTitle"), "Kestrel");
}

TEST_F(OfficeWidgets, TheStaffCardRoundsDownAndFiresOnlyWhenAskedTo) {
    moveTo(2);
    SceneObject& holder = app.show(TestApplication::testLayout("StaffCards"));
    auto& applicant = holder.find("applicant").add<WidgetCharacterStats>();
    auto& employee = holder.find("employee").add<WidgetCharacterStats>();

    // A design factor of 0.3999 makes 199.95 on a scale of 500 and must read 199, since rounding
    // to 200 would promise a point that is not there.
    applicant.ApplyCharacter(
        {.name = "Wren Abernathy", .qualityFactor = 0.64, .technologyFactor = 0.3, .designFactor = 0.3999});
    const CharacterPtr hired = hire();
    CharacterPtr fired;
    // Only this card is given a callback for firing; the applicant's has none and must show no
    // button.
    employee.ApplyCharacter(hired, [&fired](CharacterPtr person) { fired = std::move(person); });
    employee.SetSalary(*hired);
    employee.SetIsSalaryVisible(true);
    app.frame();
    app.screenshot("office_staff_cards");

    EXPECT_EQ(app.textOf("applicant/LevelText"), "Level: 3");
    EXPECT_EQ(app.textOf("applicant/DesignValue"), "199");
    EXPECT_FALSE(app.isShown("applicant/buttonFire"));
    app.tap("employee/buttonFire");
    EXPECT_EQ(fired, hired);
}

} // namespace
} // namespace bwk
