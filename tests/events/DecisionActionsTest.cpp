#include "Studio.h"
#include "catalogue/topics/TopicType.h"
#include "events/actions/DecisionActionFactory.h"
#include "market/licences/LicenceCatalogue.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

using enum EApplication;

/// A negative value stands for a loss.
DecisionType gain(EAbility ability, double value, EApplication method = Addition, std::string key = {}) {
    DecisionType result;
    result.abilityType = ability;
    result.effectType = value < 0 ? EEffect::Negative : EEffect::Positive;
    result.value = std::abs(value);
    result.applicationMethod = method;
    result.stringKey = std::move(key);
    return result;
}

class DecisionActions : public testing::Test {
protected:
    void grant(const DecisionType& what) { factory.CreateDecisionAction(what)(); }

    /// Adds a licence with the challenge "next", whose only option has these gains.
    void addFollowUp(std::vector<DecisionType> gains) {
        LicensedShow show;
        show.licence.id = "test";
        ChallengeEventData& challenge = show.challenges.emplace_back();
        challenge.headerStringKey = "next";
        challenge.descriptionStringKey = "challenge_felgrin_1_notif0_p0_text";
        challenge.choiceStrings = "challenge_gamemovie_letter0_option2";
        challenge.gainsCollection = {{std::move(gains)}};
        studio.services.licences.add(std::move(show));
    }

    Studio studio;
    Company& company = studio.company();
    GamePtr game = studio.addGameInDevelopment();
    DecisionActionFactory factory{studio.services};
};

TEST_F(DecisionActions, MoneyIsCountedInCopiesOrAgainstTheBalanceAndNotedOnTheChallenge) {
    const struct {
        double cash, value;
        EApplication method;
        double expected;
    } CASES[] = {{0, -1000, Addition, -7000},
                 {0, 2, Multiplication, 2},
                 {50'000, -0.1, Percentage, 45'000},
                 {10, 5, EApplication::None, 10}};
    for (const auto& [cash, value, method, expected] : CASES) {
        company.setCash(cash);
        game->CompletedLicenseChallenges.emplace_back();
        grant(gain(EAbility::Currency, value, method));
        EXPECT_DOUBLE_EQ(company.cash(), expected);
        EXPECT_DOUBLE_EQ(game->CompletedLicenseChallenges.back().CashGain, expected - cash);
    }
}

TEST_F(DecisionActions, PointsAndBugsAreWholeAndNeverNegative) {
    const struct {
        double value;
        EApplication method;
        int fromTen;
    } CASES[] = {
        {2.9, Addition, 12}, {-30, Addition, 0}, {0.5, Percentage, 10}, {-1, Percentage, 0}, {3, Multiplication, 30}};
    for (const auto& [value, method, expected] : CASES) {
        game->designPoints = game->technologyPoints = game->bugs = 10;
        for (const auto ability : {EAbility::DesignBoost, EAbility::TechPointBoost, EAbility::BugsBoost})
            grant(gain(ability, value, method));
        EXPECT_EQ(game->designPoints, expected);
        EXPECT_EQ(game->technologyPoints, expected);
        EXPECT_EQ(game->bugs, expected);
    }
}

TEST_F(DecisionActions, GainsReachTheCompanyAndTheGameInDevelopment) {
    game->LicenseId = "quellon";
    game->hypePoints = 10;
    company.setResearchPoints(0);
    for (const auto& each :
         {gain(EAbility::FanBase, -0.1, Percentage), gain(EAbility::HypeImpact, 0.5, Percentage),
          gain(EAbility::ReviewImpact, 0.25), gain(EAbility::ScoredReviewMatch, 0), gain(EAbility::ResearchBoost, 7),
          gain(EAbility::Piracy, 2), gain(EAbility::QuizEntry, 0), gain(EAbility::SliderImpact, 0, Addition, "Sound"),
          gain(EAbility::EnginePart, 0, Addition, "first"), gain(EAbility::EnginePart, 0, Addition, "second")})
        grant(each);

    EXPECT_EQ(company.fans(), 9000);
    EXPECT_EQ(game->hypePoints, 15);
    EXPECT_EQ(game->bonusScore, -0.75);
    EXPECT_EQ(company.researchPoints(), 7);
    EXPECT_EQ(game->features.size(), 1u);
    EXPECT_EQ(game->ChallengeQuiz.Points, 1);
    EXPECT_EQ(game->missionToCheck, "Sound");
    EXPECT_EQ(company.selectedMovieLicenseEnginePartReward.at("quellon"), "first");
}

TEST_F(DecisionActions, GainsWithoutAGameDoNothing) {
    company.currentGame.reset();
    for (const int first : {-1, 255, 512, 1024, 1048})
        for (int kind = first; kind <= first + 16; ++kind)
            grant(gain(static_cast<EAbility>(kind), 1));
    EXPECT_EQ(company.cash(), Studio::CASH);
}

TEST_F(DecisionActions, ADelayedGainIsQueuedOnlyByItsOwnOption) {
    DecisionType later = gain(EAbility::FanBase, 100);
    later.isInstant = false;
    const auto actions = factory.GetActions(std::vector<DecisionGain>{{}, {{later}}});
    EXPECT_TRUE(actions.at(0).empty());
    EXPECT_TRUE(company.delayedNotificationActions.empty());

    actions.at(1).at(0)();
    EXPECT_EQ(company.fans(), Studio::FANS);
    factory.applyDelayedGains();
    factory.applyDelayedGains();
    EXPECT_EQ(company.fans(), Studio::FANS + 100);
}

TEST_F(DecisionActions, ExperienceEarnedBeforeTheAnswerIsKept) {
    const auto action = factory.CreateDecisionAction(gain(EAbility::CharacterXp, 0.5, Percentage));
    studio.boss().experience = 1000;
    action();
    EXPECT_EQ(studio.boss().experience, 1500);
}

TEST_F(DecisionActions, ExperienceThatReachesALevelBringsBetterWorkAndARaise) {
    const CharacterPtr employee = company.CharacterToAdvance = studio.hire();
    const double salary = employee->salary;
    employee->experience = 2300;
    employee->qualityFactor = 0.8;
    grant(gain(EAbility::RandomCharacterXp, 99));
    EXPECT_EQ(employee->qualityFactor, 0.8);

    company.CharacterToAdvance = employee;
    grant(gain(EAbility::RandomCharacterXp, 1));
    EXPECT_EQ(employee->qualityFactor, 1);
    EXPECT_GE(employee->salary, salary + 10'000);
    ASSERT_GE(company.notifications.size(), 2U);
    EXPECT_EQ(company.notifications.at(company.notifications.size() - 2)->header, "Salary Increase");
    EXPECT_EQ(company.notifications.back()->header, "Special Training");

    company.CharacterToAdvance = company.staff.front();
    grant(gain(EAbility::RandomCharacterXp, 2400));
    EXPECT_EQ(studio.boss().salary, 0);

    // A question may be answered weeks later.
    company.CharacterToAdvance = employee;
    company.notifications.clear();
    employee->fire();
    grant(gain(EAbility::RandomCharacterXp, 5000));
    EXPECT_TRUE(company.notifications.empty());
}

TEST_F(DecisionActions, AnAudienceGainChangesThisGameOnly) {
    const TopicPtr shared = game->topic;
    const double before = shared->audienceWeightings.value()[2];
    grant(gain(EAbility::AudienceM, -0.25));
    EXPECT_DOUBLE_EQ(game->topic->audienceWeightings.value()[2], before - 0.25);
    EXPECT_DOUBLE_EQ(shared->audienceWeightings.value()[2], before);
}

TEST_F(DecisionActions, OnlyAFollowUpThatIsDrawnAtOnceKeepsTheDialogOpen) {
    addFollowUp({});
    Notification question("Question");
    question.OptionActionsCollection =
        factory.GetActions(std::vector<DecisionGain>{{{gain(EAbility::DialogView, 0, Addition, "next")}},
                                                     {{gain(EAbility::DialogView, 2, Addition, "next")}},
                                                     {{gain(EAbility::DialogView, 0, Addition, "unknown")}}});
    for (int option = 0; option < 3; ++option) {
        EXPECT_EQ(question.isDialogueOption(option), option == 0);
        question.runOptionActions(option);
    }

    ASSERT_EQ(studio.ui.redrawn.size(), 1u);
    EXPECT_NE(studio.ui.redrawn.front()->text.find(game->title), std::string::npos);
    ASSERT_EQ(company.notifications.size(), 1u);
    EXPECT_EQ(company.notifications.front()->weeksUntilFired, 2);
    EXPECT_EQ(company.notifications.front()->effectSource.value().headerKey, "next");
}

TEST_F(DecisionActions, AFollowUpPicksTheEmployeeWhoLearnsFromIt) {
    studio.hire()->experience = 100;
    addFollowUp({gain(EAbility::RandomCharacterXp, 50)});
    grant(gain(EAbility::DialogView, 0, Addition, "next"));
    studio.ui.redrawn.at(0)->runOptionActions(0);
    EXPECT_EQ(studio.employee().experience, 150);
    EXPECT_EQ(company.CharacterToAdvance, nullptr);
}

TEST_F(DecisionActions, AnInterviewGoesOnWithItsNextQuestion) {
    const GamePtr released = studio.addRelease(8, "felgrin");
    LicenseInterviewData interview;
    interview.gainsCollection = {{{{gain(EAbility::None, 0, Addition, "challenge_felgrin_interview_header"),
                                    LicenseInterviewData::EAbility::DialogView}}}};
    factory.GetActions(interview).at(0).at(0)();

    const Notification& next = *studio.ui.redrawn.at(0);
    EXPECT_EQ(next.effectSource.value().gameId, released->id);
    EXPECT_EQ(next.OptionActionsCollection.size(), next.options.size());
    EXPECT_FALSE(next.isChallengeEvent());
}

TEST_F(DecisionActions, AnInterviewActsOnTheLatestRelease) {
    const GamePtr released = studio.addRelease();
    released->unitPrice = 11;
    const GainTerms thousandCopies = gain(EAbility::None, 1000);
    LicenseInterviewData interview;
    interview.gainsCollection = {{{{thousandCopies, LicenseInterviewData::EAbility::Currency},
                                   {thousandCopies, LicenseInterviewData::EAbility::SalesBoost}}}};
    Notification question("Question");
    question.OptionActionsCollection = factory.GetActions(interview);
    question.runOptionActions(0);
    EXPECT_EQ(company.cash(), Studio::CASH + 11'000);
    EXPECT_EQ(released->totalSalesCash, 1'011'000);
}

} // namespace
} // namespace bwk
