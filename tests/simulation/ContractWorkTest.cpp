/*
 * Takes contract work from signing to settlement, both for plain jobs and for publishing deals
 * that oblige the company to make a game. The fixture builds an offer of either kind, a test hands
 * it to startContract(), and the game then runs until the manager lets go of currentContract.
 * Money and messages can follow later, so tests advance further before they check them.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/topics/TopicType.h"
#include "market/contracts/GenericProjectContracts.h"
#include "market/contracts/PublisherProjectContracts.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

class ContractWorkTest : public testing::Test {
protected:
    // requiredT is 1.5 times requiredD, so 8 points mean 8 and 12. The penalty is negative here
    // but positive in deal(); both are expected to end up as a loss.
    ProjectContract job(double points, int weeks) {
        ProjectContract offer;
        offer.id = game.services.genericContracts.id;
        offer.name = "Sign painting";
        offer.size = "small";
        offer.requiredD = points;
        offer.requiredT = 1.5 * points;
        offer.weeksToFinish = weeks;
        offer.payment = 20'000;
        offer.penalty = -5'000;
        return offer;
    }

    ProjectContract deal() {
        ProjectContract offer;
        offer.id = game.services.publisherContracts.id;
        offer.type = ProjectContract::typeGameContract;
        // Takes the topic from the company's own list, which must not be empty.
        offer.topic = game.company().topics.back()->id;
        offer.genre = GameGenre::STRATEGY_STR;
        offer.gameSize = "small";
        offer.payment = 30'000;
        offer.penalty = 10'000;
        offer.royaltyRate = 0.1;
        return offer;
    }

    /// What the company has gained since it was founded, rent aside.
    double earnings() { return game.company().cash() - 70'000 - game.ui.booked("Monthly Costs"); }

    HeadlessGame game;
};

TEST_F(ContractWorkTest, AJobDoneInTimeIsPaid) {
    game.manager.startContract(job(8, 6));
    // The manager drops its pointer when the job ends, so this copy is needed to read the
    // remaining points afterwards.
    const auto contract = game.manager.currentContract;
    ASSERT_TRUE(game.advanceUntil([&] { return !game.manager.currentContract; }, 5));
    EXPECT_EQ(contract->visualDRemaining, 0);
    EXPECT_EQ(contract->visualTRemaining, 0);
    game.advanceWeeks(1);
    EXPECT_EQ(earnings(), 20'000);
    EXPECT_EQ(game.ui.timesShown("signed off on the job"), 1);
}

TEST_F(ContractWorkTest, AJobSurvivesASaveJustAfterSomeonesDismissal) {
    const CharacterPtr employee = game.hire();
    game.manager.startContract(job(12, 8));
    // Waits until the employee has points under way, so that the dismissal and the reload both
    // happen in the middle of the work.
    ASSERT_TRUE(game.advanceUntil([&] { return !employee->spawnedPoints.empty(); }, 2));
    employee->fire();
    // Saves and loads straight back into the same manager. If the contract got lost here, the wait
    // below would end at once and no sign-off would be shown.
    game.manager.loadActionData(game.manager.GetCurrentGamePersistableDataString(), {}, {});
    ASSERT_TRUE(game.advanceUntil([&] { return !game.manager.currentContract; }));
    game.advanceWeeks(1);
    EXPECT_EQ(game.ui.timesShown("signed off on the job"), 1);
}

TEST_F(ContractWorkTest, AMissedDeadlineCostsThePenaltyAndStopsTheWork) {
    game.manager.startContract(job(500, 4));
    ASSERT_TRUE(game.advanceUntil([&] { return !game.manager.currentContract; }));
    // The job ends exactly on its deadline: 4 weeks of 4,000 ms are 16,000.
    EXPECT_EQ(game.manager.gameTime, 16'000);

    game.advanceWeeks(1);
    EXPECT_EQ(earnings(), -5'000);
    EXPECT_EQ(game.ui.timesShown("A penalty of 5K will"), 1);
    EXPECT_TRUE(game.boss().isIdle());
    EXPECT_FALSE(game.boss().working);
    EXPECT_EQ(game.boss().currentAnimation, Character::ANIMATION_NAME_SIT_BACK);
}

TEST_F(ContractWorkTest, APublishingDealFixesTheConceptAndEndsWithTheGame) {
    const ProjectContract offer = deal();
    game.manager.startContract(offer);
    game.ui.react();
    const GamePtr made = game.finishGame();

    EXPECT_EQ(game.ui.booked("Up-Front Payment"), 30'000);
    EXPECT_EQ(made->topic->id, offer.topic);
    EXPECT_EQ(made->genre, &game.services.gameGenre.Strategy);
    // The deal names a small game, so the aaa size is locked; it names no platform, and that
    // choice stays open.
    EXPECT_TRUE(made->flags.lockedSettings.value().gameSize.at(GameSize::aaa));
    EXPECT_FALSE(made->flags.lockedSettings.value().platform);
    EXPECT_EQ(made->flags.royaltyRate, 0.1);
    EXPECT_FALSE(game.manager.currentContract);
    game.advanceWeeks(4);
    EXPECT_EQ(game.ui.timesShown("The game meets the required ratings"), 1);
}

TEST_F(ContractWorkTest, AFailedDealNamesItsPenalty) {
    ProjectContract offer = deal();
    // This minimum score is what makes the deal fail; the same deal without one passes in the test
    // above.
    offer.minScore = 11;
    game.manager.startContract(offer);
    game.ui.react();
    game.finishGame();
    game.advanceWeeks(4);
    EXPECT_EQ(game.ui.timesShown("A penalty of 10K will"), 1);
    EXPECT_EQ(game.ui.booked("Contract Penalty"), -10'000);
}

TEST_F(ContractWorkTest, ACancelledDealIsRefunded) {
    // Set before the contract starts, so that the concept it asks for is dropped.
    game.plan.cancel = true;
    game.manager.startContract(deal());
    game.ui.react();
    // Zero means that the up-front 30,000 has gone back and that no penalty of 10,000 was taken on
    // top.
    EXPECT_EQ(earnings(), 0);
    EXPECT_FALSE(game.manager.currentContract);
    EXPECT_FALSE(game.statusBar.progress) << "there is no project to show";
}

} // namespace
} // namespace bwk
