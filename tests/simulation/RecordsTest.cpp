/*
 * Tests the rules kept by the calendar, the level table and the company's records of money, fans,
 * games, staff and messages. Most cases sit right at a limit, such as the last week of a year, the
 * point before a threshold or a loss larger than what is there. The Records fixture gives access
 * to one company, and its release() puts games straight into the log without developing them.
 */
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "persistence/records/SaveDataCompany.h"
#include "simulation/records/LevelCalculator.h"
#include "support/ExpectedError.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace bwk {
namespace {

using testing::ElementsAre;

TEST(Calendar, ConvertsBetweenWeeksAndDates) {
    EXPECT_EQ(Company::getDate(0), (Date{1, 1, 1}));
    // Part of a week counts as the week that has begun: 47.9 is still week 47, the last of the
    // year's 48.
    EXPECT_EQ(Company::getDate(47.9), (Date{1, 12, 4}));
    EXPECT_EQ(Company::getDate(48), (Date{2, 1, 1}));
    // 1/12/4 is week 47 counted from zero. Five more make 52, which is week 4 of year 2 and so the
    // start of its second month.
    EXPECT_EQ(Date::FromString("1/12/4").AddWeeks(5).ToString(), "2/2/1");
    EXPECT_EQ(Date::FromString("12/6/2").weekNumber(), 549);
    // GetTotalWeek() counts from 1, whereas weekNumber() counts from 0.
    EXPECT_EQ((Date{1, 1, 1}).GetTotalWeek(), 1);
    // A date with a part missing throws here, while General::getWeekFromDateString() returns 0 for
    // one.
    EXPECT_THROW(Date::FromString("3/2"), std::invalid_argument);
}

TEST(Calendar, StretchesDatesToTheGamesLength) {
    EXPECT_EQ((Date{12, 6, 2}).weekNumber(1.5f), 824);
    // The date is week 35, and 35 × 1.5 = 52.5 becomes 52. The 823.5 in the line above goes up to
    // 824, which is even as well.
    EXPECT_EQ((Date{1, 9, 4}).weekNumber(1.5f), 52) << "halves go to the even week";
    // With false the result is the plain division: 100 = 2 × 48 + 1 × 4 + 0.
    EXPECT_EQ(Date::FromWeeks(100, false), (Date{2, 1, 0}));
    // With true no part may be zero. Week 0 becomes week 4 of the month before, and month 0
    // becomes month 12 of the year before, so 2/1/0 turns into 1/12/4. For 96, 2/0/0 borrows twice
    // and ends at 1/11/4.
    EXPECT_EQ(Date::FromWeeks(100, true), (Date{1, 12, 4}));
    EXPECT_EQ(Date::FromWeeks(96, true), (Date{1, 11, 4}));
    EXPECT_EQ(Date::FromWeeks(97, true), (Date{1, 12, 1}));
}

TEST(Levels, FollowTheThresholds) {
    for (const auto& [experience, level] : {std::pair{349, 1}, {350, 2}, {99'999, 14}, {100'000, 15}})
        EXPECT_EQ(LevelCalculator::getLevel(experience), level);
    // No recorded experience counts as level 1.
    EXPECT_EQ(LevelCalculator::getLevel(std::nullopt), 1);
    EXPECT_DOUBLE_EQ(LevelCalculator::getXpForLevel(2.9), 1'160);
    EXPECT_EQ(LevelCalculator::getXpForLevel(5.9), 2'400);
    EXPECT_DOUBLE_EQ(LevelCalculator::getLevelBonusFactor(100'000), 1.7);
}

TEST(Levels, ProgressIsAlwaysANumber) {
    // Progress is a percentage towards the next level. Beyond the last level, or where there is no
    // span to measure, it is 0 rather than the result of a division by zero.
    EXPECT_EQ(LevelCalculator::getProgressToNextLevel(80'000), 50);
    EXPECT_EQ(LevelCalculator::getProgressToNextLevel(250'000), 0);
    EXPECT_EQ(LevelCalculator::getProgressToLevel(1, 0), 0);
    EXPECT_EQ(LevelCalculator::getProgressToLevel(16, 100'000), 0);
    // The wrapping variant may pass 100: 250 stands for two and a half levels' worth.
    EXPECT_EQ(LevelCalculator::getProgressToLevelWrapping(3, 2'000), 250);
    EXPECT_EQ(LevelCalculator::getProgressToLevelWrapping(13, 200'000), 200);
}

class Records : public testing::Test {
protected:
    GamePtr release(const std::string& sequelTo = {}) {
        const GamePtr released = company.createNewGame();
        released->sequelTo = sequelTo;
        // Moves the game into the log and leaves no current game, as after a real release.
        company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
        return released;
    }

    HeadlessGame game;
    Company& company = game.company();
};

TEST_F(Records, AnUnknownFeatureIsLevelZero) {
    ExpectedError expected("nothing");
    EXPECT_EQ(game.services.levelCalculator.getFeatureLevel("nothing"), 0);
}

TEST_F(Records, ACopyHasTheBooksButNeitherStaffNorGames) {
    release();
    company.setCash(123);
    company.flags.grid = true;
    // Copy(), a company rebuilt from its save and a copied save record must all keep cash and
    // flags and drop people and games.
    const auto fromSave = std::make_shared<Company>(game.services, company.save());
    for (const auto& copy : {company.Copy(), fromSave}) {
        EXPECT_EQ(copy->cash(), 123);
        EXPECT_TRUE(copy->flags.grid);
        EXPECT_TRUE(copy->staff.empty() && copy->gameLog.empty());
    }
    const SaveDataCompany record = company.save().Copy();
    EXPECT_EQ(record.cash, 123);
    EXPECT_TRUE(record.flags.grid);
    EXPECT_TRUE(record.staff.empty() && record.gameLog.empty());
}

TEST_F(Records, GainsAndLossesKeepTheirBounds) {
    company.setFans(300);
    company.adjustFans(-500);
    // The loss is capped at the 300 fans there are. It may still be pending in fansChange, so the
    // sum is checked.
    EXPECT_EQ(company.fans() + company.fansChange, 0);

    company.adjustRP(2.9);
    // Fractions are cut off, so 2.9 points add 2.
    EXPECT_EQ(company.researchPoints(), 2);
    company.adjustRP(1e30);
    // Adding a huge amount twice must not overflow into a negative number.
    company.adjustRP(1e30);
    EXPECT_GE(company.researchPoints(), 0);

    company.cashLog.clear();
    // An adjustment without a label changes the cash but leaves no entry in the log, so 70,000
    // falls by 50 while just the rent is listed.
    company.adjustCash(-20);
    company.adjustCash(-30, "Rent");
    EXPECT_EQ(company.cash(), 69'950);
    EXPECT_THAT(company.cashLog, ElementsAre(testing::Field(&CashLogEntry::amount, -30)));
}

TEST_F(Records, ANewGameTakesInTheWaitingHype) {
    release();
    company.conferenceHype = 10;
    const GamePtr next = company.createNewGame();
    // One game is in the log, so the next is number 2. It receives all 10 points of hype, and 3
    // stay behind for a later game.
    EXPECT_EQ(next->title, "Game #2");
    EXPECT_EQ(next->hypePoints, 10);
    EXPECT_EQ(company.conferenceHype, 3);
}

TEST_F(Records, AGameHasOneSequel) {
    const GamePtr sequel = release(release()->id);
    // The first game already has a sequel and drops out, while the sequel itself may still be
    // continued.
    EXPECT_THAT(company.getPossibleGamesForSequel(), ElementsAre(sequel));
}

TEST_F(Records, AReportCanBeWrittenUntilTheEndOfTheNextYear) {
    const GamePtr released = release();
    // Week 47 is the last of year 1. The report opens once that moment has passed and closes at
    // week 96, when year 3 begins.
    released->releaseWeek = 47;
    for (const auto& [week, possible] : {std::pair{47.0, false}, {47.1, true}, {95.9, true}, {96.0, false}}) {
        company.currentWeek = week;
        EXPECT_EQ(released->canDoPostMortem(), possible) << week;
    }
}

TEST_F(Records, OnlyDueNotificationsBecomePages) {
    const auto later = std::make_shared<Notification>("Later", "Text", "OK", 0.05);
    company.notifications = {std::make_shared<Notification>("Now", "One{n}Two"), later};
    // The due message is split at {n} into two pages that share its header, while the one delayed
    // by 0.05 weeks stays in the queue.
    company.calculateCurrentNofitications();
    EXPECT_THAT(company.notifications, testing::Contains(later));
    EXPECT_EQ(std::ranges::count(company.activeNotifications, "Now", &Notification::header), 2);
}

TEST_F(Records, TheFocusOfALicensedGameMovesItsScore) {
    const auto sliders = [](float first, float second, float third) {
        return TopicSliderValue{"a", first, "b", second, "c", third};
    };
    const GamePtr licensed = company.createNewGame();
    // Without saved preferences there is no bonus.
    EXPECT_EQ(licensed->FocusBonus(), 0);
    // 0.8 : 0.4 : 0.2 and 4 : 2 : 1 are the same proportions, so the differing scales must not
    // matter.
    licensed->SaveFocusPreferences({sliders(0.8f, 0.4f, 0.2f), sliders(4, 2, 1)});
    EXPECT_EQ(licensed->FocusBonus(), 0.15f);
    licensed->SaveFocusPreferences({sliders(0.8f, 0.6f, 0.4f), sliders(1, 3, 3)});
    EXPECT_FLOAT_EQ(licensed->FocusBonus(), -0.3f);

    // The values follow the order World Design, Graphic, Sound. Sound at 90 earns the bonus, while
    // Graphic at 89.9 just misses it and is penalised.
    game.manager.uiSettings.stage3SliderValues = {10, 89.9f, 90};
    EXPECT_EQ(licensed->PostMissionChallengeBonus("Sound"), 1.5);
    EXPECT_EQ(licensed->PostMissionChallengeBonus("Graphic"), -1);
    EXPECT_EQ(licensed->PostMissionChallengeBonus(""), 0);
}

TEST_F(Records, OneQuizAnswerIsOnePoint) {
    const GamePtr licensed = company.createNewGame();
    // The topic is needed first, because the quiz result is filed under its id.
    licensed->topic = company.topics.front();
    licensed->RewardQuizPoint();
    EXPECT_EQ(licensed->ChallengeQuiz.Points, 1);
    EXPECT_EQ(licensed->ChallengeQuiz.TitleId, licensed->topic->id);
}

TEST_F(Records, NamesAreShortenedByCharacter) {
    // The é takes two bytes in UTF-8, so the initial has to be cut and capitalised as a whole
    // character. A single name stays as it is, and an empty one falls back to J. Doe.
    for (const auto& [name, shortened] :
         {std::pair{"émile van Dam", "É. van Dam"}, {"Robin", "Robin"}, {"", "J. Doe"}}) {
        game.boss().name = name;
        EXPECT_EQ(game.boss().GetShortenedName(), shortened);
    }
}

TEST_F(Records, AnExhaustedEmployeeShowsItUntilRested) {
    const CharacterPtr employee = game.hire();
    IStaffFigure& figure = game.office.figureOf(*employee);
    employee->adjustEfficiency(-2);
    // Efficiency stops just above zero, however large the loss.
    EXPECT_EQ(employee->efficiency, 0.001);
    EXPECT_EQ(figure.iconState(), CharacterIconState::Exhausted);

    employee->goOnVacation();
    // At 0.901 the employee is still on vacation; the next 0.1 completes the recovery and clears
    // the icon.
    employee->adjustEfficiency(0.9);
    EXPECT_EQ(figure.iconState(), CharacterIconState::Vacation);
    employee->adjustEfficiency(0.1);
    EXPECT_EQ(figure.iconState(), CharacterIconState::None);
}

TEST_F(Records, FiringLeavesTheFounderAlone) {
    game.hire()->fire();
    // The name of someone dismissed stays on the list of used names.
    EXPECT_THAT(company.flags.usedNames, ElementsAre("Employee 1"));
    EXPECT_EQ(company.GetAnyNpcEmployee(), nullptr);
    EXPECT_TRUE(company.GetAnyEmployee()->IsBoss());
}

} // namespace
} // namespace bwk
