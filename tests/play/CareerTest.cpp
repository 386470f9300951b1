#include "support/player/career/Career.h"

#include "persistence/DataStore.h"
#include "simulation/records/company/Company.h"
#include "support/GameApplication.h"
#include "support/Ledger.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// Long frames get through the years in a third of the time.
constexpr double FRAME_SECONDS = 0.1;

TEST(WholeCareer, AGoodPlayerReachesTheHeadquartersAndTheFinalScore) {
    GameApplication app;
    app.frameSeconds = FRAME_SECONDS;
    Career career(app, {.seed = 1, .years = 35, .skill = PlayerSkill::Good});
    career.begin();

    ASSERT_EQ(career.play(), CareerOutcome::Finished);

    const Company& company = app.services.company();
    EXPECT_EQ(company.currentLevel, 4);
    EXPECT_TRUE(company.flags.rndLabUnlocked);
    // The chance for a few of them, such as a patch, does not come in every career.
    EXPECT_THAT(career.activities.untried(), testing::SizeIs(testing::Le(4)));
    EXPECT_THAT(app.services.dataStore.getHighScoreList(),
                testing::ElementsAre(testing::Field(&HighscoreData::score, testing::Gt(0))));
    EXPECT_EQ(ledgerOf(company),
              "44 games, 16483+14069 points, scores 367.53, revenue 1258445915, costs 510538255, cash 245827190, "
              "1657178 fans, salaries 548000, 152213 draws, final score 50177943");
}

} // namespace
} // namespace bwk
