#include "support/player/career/Career.h"

#include "persistence/DataStore.h"
#include "simulation/records/company/Company.h"
#include "support/GameApplication.h"
#include "support/Ledger.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// Long frames get through the years in a third of the time.
constexpr double FRAME_SECONDS = 0.1;

TEST(WholeCareer, AGoodPlayerReachesTheHeadquartersAndTheFinalScore) {
    GameApplication app;
    app.frameSeconds = FRAME_SECONDS;
    const LogCapture terminal(LogSeverity::Warning);
    const Ledger ledger(app.services);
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
    EXPECT_THAT(terminal.lines, testing::IsEmpty());
    ledger.expect(R"(
Year 1: 3 games, cash 244417, 422 fans, 528 draws
Year 2: 6 games, cash 473976, 1105 fans, 1076 draws
Year 3: 9 games, cash 1357722, 4866 fans, 1642 draws
Year 4: 10 games, cash 1997367, 6110 fans, 2767 draws
Year 5: 11 games, cash 2819379, 8537 fans, 3820 draws
Year 6: 13 games, cash 2644054, 13309 fans, 5031 draws
Year 7: 14 games, cash 2899761, 36397 fans, 6182 draws
Year 8: 16 games, cash 3027814, 56543 fans, 8109 draws
Year 9: 18 games, cash 5918516, 101205 fans, 9910 draws
Year 10: 19 games, cash 24351240, 122230 fans, 11290 draws
Year 11: 20 games, cash 29832936, 145910 fans, 14001 draws
Year 12: 21 games, cash 55485507, 179118 fans, 16258 draws
Year 13: 23 games, cash 52620634, 227716 fans, 19052 draws
Year 14: 24 games, cash 59853962, 268818 fans, 23539 draws
Year 15: 26 games, cash 76058376, 347399 fans, 28010 draws
Year 16: 27 games, cash 47110288, 376833 fans, 31969 draws
Year 17: 29 games, cash 57128645, 437614 fans, 36473 draws
Year 18: 31 games, cash 56043780, 467129 fans, 42238 draws
Year 19: 32 games, cash 66191546, 509107 fans, 48501 draws
Year 20: 34 games, cash 68481810, 598774 fans, 53099 draws
Year 21: 35 games, cash 67582759, 672578 fans, 61506 draws
Year 22: 37 games, cash 92228940, 843948 fans, 66870 draws
Year 23: 38 games, cash 355920986, 1039096 fans, 72382 draws
Year 24: 39 games, cash 293586592, 1133281 fans, 84613 draws
Year 25: 40 games, cash 476538723, 1450096 fans, 89865 draws
Year 26: 41 games, cash 579875608, 1505781 fans, 100040 draws
Year 27: 42 games, cash 544272019, 1636468 fans, 106500 draws
Year 28: 42 games, cash 512374970, 1656215 fans, 114171 draws
Year 29: 43 games, cash 755952784, 1824693 fans, 124140 draws
Year 30: 44 games, cash 876636066, 1978546 fans, 133917 draws
Year 31: 45 games, cash 1127174789, 2122186 fans, 140626 draws
Year 32: 46 games, cash 1763001916, 2299373 fans, 149008 draws
Year 33: 46 games, cash 1544975321, 2340973 fans, 159328 draws
Year 34: 47 games, cash 1492022201, 2405856 fans, 167372 draws
Year 35: 48 games, cash 1521448598, 2464015 fans, 173680 draws
In all: 23541+17143 points, scores 381.59, revenue 2560301377, costs 955931132, salaries 624000, final score 60177523
)");
}

} // namespace
} // namespace bwk
