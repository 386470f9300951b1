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
              "43 games, 17407+12254 points, scores 370.11, revenue 1539952134, costs 870497989, cash 339223174, "
              "1311477 fans, salaries 564000, 143000 draws, final score 57412822");
}

} // namespace
} // namespace bwk
