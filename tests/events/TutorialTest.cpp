/*
 * Checks which tutorial steps are queued for a company, which pages reach the overlay and what the
 * help page lists. Each test gets its own Studio with the tutorial switched on and calls the steps
 * directly. Most look at the waiting notifications without letting time pass; the overlay test
 * advances the weeks first.
 */
#include "events/tutorial/Tutorial.h"

#include "Studio.h"
#include "config/SettingsGameplay.h"
#include "events/tutorial/TutorialMessages.h"

#include <gtest/gtest.h>

#include <set>

namespace bwk {
namespace {

class TutorialTest : public testing::Test {
protected:
    // Unscoped, so a value converts implicitly when passed to the settings; the order of the names
    // therefore fixes the numbers 0, 1 and 2.
    enum Mode { ONLY_NEW, ALWAYS, NEVER };

    NotificationList& scheduled() { return studio.company().notifications; }

    bool isFirstStepShownToNewCompany(Mode mode) {
        studio.services.settingsGameplay.setTutorialMode(mode);
        studio.foundCompany();
        tutorial.createGame();
        EXPECT_EQ(tutorial.getAllShownMessages(&studio.company()).size(), 1u) << "The help page lists it either way";
        return !scheduled().empty();
    }

    // Must stay declared before the reference below, which is bound to a service inside it.
    Studio studio{{.tutorial = true}};
    Tutorial& tutorial = studio.services.tutorial;
};

TEST_F(TutorialTest, EveryStepHasItsTextsAndIsShownOnce) {
    std::set<std::string> ids;
    for (const auto& step : TutorialMessages::getAll()) {
        SCOPED_TRACE(step.id);
        ids.insert(step.id);
        tutorial.showMessage(step);
        tutorial.showMessage(step);
        // Each step is shown twice but may add one message only, so the queue has to grow in step
        // with the set of ids.
        ASSERT_EQ(scheduled().size(), ids.size());
        for (const auto& page : scheduled().back()->split()) {
            EXPECT_FALSE(page->header.empty());
            EXPECT_GT(page->text.size(), 20u);
            EXPECT_EQ(page->text.find('{'), std::string::npos);
        }
    }
    EXPECT_EQ(ids.size(), 48u);
}

TEST_F(TutorialTest, TheModeDecidesWhetherLaterCompaniesSeeAStep) {
    EXPECT_TRUE(isFirstStepShownToNewCompany(ONLY_NEW));
    // The calls share one studio, so this is a second company that has already been preceded by
    // one that saw the step. Reordering the calls changes the results.
    EXPECT_FALSE(isFirstStepShownToNewCompany(ONLY_NEW));
    EXPECT_TRUE(isFirstStepShownToNewCompany(ALWAYS));
    EXPECT_FALSE(isFirstStepShownToNewCompany(NEVER));
}

TEST_F(TutorialTest, StepsGoToTheOverlayExceptThoseThatMustBeRead) {
    tutorial.createdCompany();
    tutorial.level2();
    studio.advanceWeeks(1.5);
    ASSERT_EQ(studio.ui.tutorialPages.size(), 2u);
    EXPECT_EQ(studio.ui.tutorialPages.front()->header, "Create a company");
    EXPECT_NE(studio.ui.tutorialPages.back()->text.find("click anywhere"), std::string::npos);
    EXPECT_EQ(studio.ui.timesShown("Tutorial"), 2);
}

TEST_F(TutorialTest, PirateModeIsExplainedAWeekAfterTheFirstGame) {
    studio.flags().pirateMode = true;
    tutorial.firstGameFinished(2);
    ASSERT_EQ(scheduled().size(), 2u);
    EXPECT_EQ(scheduled().back()->header, "Pirate Mode");
    // The argument 2 above is a delay in weeks, and the pirate message waits one week more.
    EXPECT_EQ(scheduled().back()->weeksUntilFired, 3);
}

TEST_F(TutorialTest, TheOfficeStoryComesOnlyWithTheHiringStep) {
    studio.addRelease();
    tutorial.hiringStaff(2);
    tutorial.hiringStaff(2);
    EXPECT_EQ(scheduled().size(), 2u);
}

TEST_F(TutorialTest, TheHelpPageListsStepsInTheOrderMetAndSkipsForeignOnes) {
    tutorial.training();
    // Shown between two known steps, yet its id belongs to none of them, so the list below must
    // leave it out.
    tutorial.ShowMessageInstantly({"foreign", "Heading", "Text", TutorialStyle::Overlay});
    tutorial.createGame();

    const auto listed = tutorial.getAllShownMessages(&studio.company());
    ASSERT_EQ(listed.size(), 2u);
    EXPECT_EQ(listed[0].id, "training");
    EXPECT_EQ(listed[1].id, "createGame");
}

} // namespace
} // namespace bwk
