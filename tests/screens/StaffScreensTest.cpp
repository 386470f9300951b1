/*
 * Covers the staff of a company from the search for applicants to hiring and firing. Some tests
 * draw applicants straight from a pool or hire through Recruitment, others work the screens
 * through the Player helpers. A hire needs a running search, so the tests start one first, except
 * where its absence is the point. The company begins with one person on its staff, which the
 * expected sizes include.
 */
#include "CompanyScreensFixture.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "foundation/BWKExtensions.h"
#include "foundation/localization/LocalizationManager.h"
#include "simulation/General.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/ApplicantPool.h"
#include "simulation/staff/Recruitment.h"
#include "support/ExpectedError.h"
#include "support/player/Messages.h"
#include "support/player/Staff.h"

namespace bwk {

namespace {

class StaffScreensTest : public CompanyScreensFixture {
protected:
    // Draws from a pool of its own, so no search is started or paid for. The seed selects the
    // draw, and by default no test is set.
    std::vector<ApplicantData> applicants(double budget, int seed, HireTest test = {}) const {
        return ApplicantPool(company, budget, std::move(test), seed).draw();
    }

    // Hires the first applicant without opening a screen. The notifications are cleared so that
    // the search does not announce its applicants later, in the middle of a test.
    CharacterPtr hireDirectly(int slot) {
        Recruitment::startSearch(services, slot, 0.3, "");
        company.notifications.clear();
        return Recruitment::hire(services, Recruitment::generateJobApplicants(services).front());
    }
};

TEST_F(StaffScreensTest, ALargerBudgetCostsMoreAndBringsMoreApplicants) {
    // The first tuple fixes the type, so the others can be written as plain braces. More money
    // need not bring more people at each step: 0.5 and 0.75 both give four.
    for (const auto& [budget, cost, count] :
         {std::tuple{0.0, 20'000, 2}, {0.25, 180'000, 3}, {0.5, 480'000, 4}, {0.75, 960'000, 4}, {1.0, 2'000'000, 5}}) {
        EXPECT_EQ(Recruitment::searchCost(budget), cost);
        EXPECT_EQ(applicants(budget, 7).size(), count);
    }
}

TEST_F(StaffScreensTest, ApplicantsPassTheirTestAndHaveNamesOfTheirOwn) {
    for (int seed = 0; seed < 60; ++seed) {
        // Takes the three tests in turn, so each is tried with twenty of the sixty seeds.
        const HireTest& test = Recruitment::hireTests()[seed % 3];
        std::set<std::string> names;
        for (const ApplicantData& applicant : applicants(1, seed, test)) {
            const double skill = applicant.designFactor + applicant.technologyFactor;
            // The test sets the least share of the whole skill, not a least amount. The tiny
            // margin allows for rounding in the division.
            EXPECT_GE(applicant.designFactor / skill, test.minD - 1e-9);
            EXPECT_GE(applicant.technologyFactor / skill, test.minT - 1e-9);
            // The pay may stray by a fifth plus 1,000: a skill of 1 asks for 25,000, give or take
            // 6,000.
            EXPECT_NEAR(applicant.salary, skill * 25'000, skill * 5'000 + 1'000);
            EXPECT_TRUE(names.insert(applicant.name).second);
            EXPECT_EQ(General::GetTranslatedName(applicant.name).find('/'), std::string::npos);
        }
    }
}

TEST_F(StaffScreensTest, ASearchEndsEvenWhenEveryFamousNameIsTaken) {
    const auto staff = company.staff;
    for (const char* list :
         {"tNames", "dNames", "neutralNames", "tNamesFemale", "dNamesFemale", "neutralNamesFemale"}) {
        for (const std::string& name : LocalizationManager::GetTermsList(list))
            company.staff.emplace_back(std::make_shared<Character>(services))->name = name;
    }
    // With all those names taken, a full budget must still bring five applicants.
    for (int seed = 0; seed < 5; ++seed)
        EXPECT_EQ(applicants(1, seed).size(), 5);
    company.staff = staff;
}

TEST_F(StaffScreensTest, ASearchLeadsToAHire) {
    services.ui.showFindStaffWindow(3);
    app.advance(0.6);
    app.tap(app.findText("Game Demo"));
    Player::slideTo(app, "sliderBudget", 0.6f);
    screenshot("find_staff");
    // Closed without searching, so the slider's 0.6 must be forgotten and the next window start at
    // the lowest price.
    app.tap("buttonClose");
    app.frame();
    services.ui.showFindStaffWindow(3);
    app.advance(0.6);
    EXPECT_EQ(app.textOf("totalCost"), "Cost: 20K") << "the budget before it is not taken over";
    ASSERT_TRUE(Player::startStaffSearch(app, 1, "Showreel"));
    // What is left once the 2,000,000 for a full budget is paid.
    EXPECT_EQ(company.cash(), 3'000'000);
    EXPECT_EQ(manager.uiSettings.findStaffData.value().tests, "Showreel");
    expectBackAtWork();

    // Asked for ahead of the screen, which must later list the same people in the same order for
    // the comparison below to hold.
    const ApplicantData second = Recruitment::generateJobApplicants(services).at(1);
    for (int seconds = 0; seconds < 20 && app.screen() != GameStates::HireStaff; ++seconds) {
        Player::readMessages(app);
        app.advance(1);
    }
    ASSERT_EQ(app.screen(), GameStates::HireStaff);
    // Picks the first applicant and then hires the second, so the later choice has to win.
    app.tap(*Player::listedRows(app).at(0));
    screenshot("hire_staff");
    Player::hireApplicant(app, 1);

    ASSERT_EQ(company.staff.size(), 2);
    EXPECT_EQ(company.staff[1]->name, second.name);
    EXPECT_EQ(company.staff[1]->salary, second.salary);
    // The slot is the one the search was started for, not the next free place in the list.
    EXPECT_EQ(company.staff[1]->slot, 3);
    EXPECT_LT(company.staff[0]->efficiency, 0.7);
    EXPECT_FALSE(services.ui.isStaffSearchInProgress());
    screenshot("newly_hired");
}

TEST_F(StaffScreensTest, ACourseThatEndsAsTheApplicantsArriveDoesNotSendThemAway) {
    const CharacterPtr trainee = hireDirectly(1);
    // Has to be set before the training begins, since doResearch() is not told who takes part.
    manager.uiSettings.selectedChar = trainee->id;
    manager.doResearch(*services.training.WelcomeTraining, "training");
    Recruitment::startSearch(services, 2, 0.3, "");
    company.notifications.clear();
    command(Notification::tagHireStaff);

    // The course ends while the applicants are on screen; the hire below succeeds only if they are
    // still there.
    manager.finishResearch(*trainee);
    Player::hireApplicant(app);
    EXPECT_EQ(company.staff.size(), 3);
}

TEST_F(StaffScreensTest, LookingForMessagesWhileTheApplicantsWaitDoesNotSendThemAway) {
    Recruitment::startSearch(services, 1, 0.3, "");
    company.notifications.clear();
    command(Notification::tagHireStaff);

    // As happens when the last work on a game ends in that very frame.
    manager.showPendingNotifications();
    Player::hireApplicant(app);
    EXPECT_EQ(company.staff.size(), 2);
}

TEST_F(StaffScreensTest, NobodyIsHiredWithoutPayingForASearch) {
    // One short of the 20,000 that the cheapest search costs.
    company.setCash(19'999);
    services.ui.showFindStaffWindow(1);
    EXPECT_FALSE(Player::startStaffSearch(app, 0));
    EXPECT_FALSE(services.ui.isStaffSearchInProgress());
    expectBackAtWork();

    // Declared before the hire that causes the error, and in force until the test ends.
    const ExpectedError expected("without a running search");
    command(Notification::tagHireStaff);
    Player::hireApplicant(app);
    EXPECT_EQ(company.staff.size(), 1);
}

TEST_F(StaffScreensTest, AnEmployeeIsFiredFromTheListAndTheirResearchIsLost) {
    const CharacterPtr kept = hireDirectly(1);
    const CharacterPtr fired = hireDirectly(2);
    services.office.reset();
    services.ui.showStaffList();
    const std::vector<SceneObject*> rows = Player::listedRows(app);
    EXPECT_FALSE(rows[0]->find("buttonFire").isActiveSelf());
    screenshot("staff_list");
    app.tap(rows[1]->find("buttonFire"));
    app.advance(0.6);
    screenshot("fire_employee");
    // Saying no must close the question and let the game run on.
    app.tap("buttonNo");
    app.frames(2);
    EXPECT_FALSE(manager.isGamePaused());

    services.ui.showStaffList();
    app.frames(2);
    // The employee and the manager share one research item, so firing has to take it out of the
    // manager's list too.
    fired->currentResearch = manager.currentResearches.emplace_back(std::make_shared<ResearchItem>());
    Player::fireEmployee(app, 1);
    EXPECT_EQ(company.staff, (std::vector{company.PlayerCharacter(), kept}));
    EXPECT_TRUE(manager.currentResearches.empty());
    EXPECT_FALSE(manager.isGamePaused());
}

} // namespace

} // namespace bwk
