/*
 * Checks the message and gift that a game earns through its film licence: cash, fans or an engine
 * part, the substitute given when the part is already owned, and the cases where no message comes.
 * The tests fill in the licence's reward and let the fixture collect the messages it brings.
 */
#include "market/licences/LicenceReward.h"

#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/ExpectedError.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

class LicenceRewardTest : public testing::Test {
protected:
    LicenceRewardTest() {
        licence.id = "lighthouse";
        company.movieLicenses = {&licence};
        // The game names its licence by id, and the company lists it; the flag marks the reward as
        // earned.
        game->LicenseId = licence.id;
        game->awardedMovieLicenceRewardForThisRelease = true;
    }

    NotificationList messagesOfReward() {
        company.notifications.clear();
        ShowLicenseReward(headless.services, *game);
        return company.notifications;
    }

    // Declared before headless so that it is destroyed after the company, which keeps a pointer to
    // it.
    MovieLicenceData licence;
    HeadlessGame headless;
    Company& company = headless.company();
    GamePtr game = company.createNewGame();
};

TEST_F(LicenceRewardTest, OnlyAGameThatHasEarnedItIsRewarded) {
    licence.reward.typeOfReward = ERewardType::Cash;
    licence.reward.amount = 5000;
    const double cash = company.cash();
    messagesOfReward().at(0)->applyActions(headless.services);
    EXPECT_EQ(company.cash(), cash + 5000);

    game->awardedMovieLicenceRewardForThisRelease = false;
    EXPECT_TRUE(messagesOfReward().empty());
}

TEST_F(LicenceRewardTest, AnEnginePartIsGivenOnceAndNoLongerOfferedForResearch) {
    const ResearchItemPtr part = headless.services.research.aiItems().back();
    // The company's choice below decides between the two parts on offer. The last two values are
    // the substitute for a part already owned: 300 fans.
    licence.reward = {ERewardType::EnginePart, 0, "another", part->id, ERewardType::FunBase, 300};
    company.selectedMovieLicenseEnginePartReward[licence.id] = part->id;
    company.availableResearch = {part};

    EXPECT_THAT(messagesOfReward().at(0)->text, testing::HasSubstr(part->NameLocalized()));
    EXPECT_TRUE(company.availableResearch.empty());
    EXPECT_THAT(messagesOfReward().at(0)->text, testing::HasSubstr("300 fans"));
    EXPECT_EQ(std::ranges::count(company.engineParts, part), 1);

    // Someone may be just about to find it out.
    company.researchCompleted.clear();
    headless.manager.currentResearches = {std::make_shared<ResearchItem>(*part)};
    EXPECT_THAT(messagesOfReward().at(0)->text, testing::HasSubstr("300 fans"));

    // With the substitute also an engine part there is nothing left to give, so no message comes.
    licence.reward.alreadyUnlockedTypeOfReward = ERewardType::EnginePart;
    EXPECT_TRUE(messagesOfReward().empty());
}

TEST_F(LicenceRewardTest, NoMessageComesWithoutAGift) {
    EXPECT_TRUE(messagesOfReward().empty());

    const ExpectedError expected("Engine Part reward is null");
    // An unknown part is reported as an error, and the cash is not offered in its place.
    licence.reward = {ERewardType::EnginePart, 0, "no such part", "", ERewardType::Cash, 1};
    EXPECT_TRUE(messagesOfReward().empty());

    company.movieLicenses.clear();
    EXPECT_TRUE(messagesOfReward().empty());
}

} // namespace
} // namespace bwk
