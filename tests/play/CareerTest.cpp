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
Year 1: 3 games, cash 228286, 347 fans, 585 draws
Year 2: 6 games, cash 499604, 1177 fans, 1141 draws
Year 3: 10 games, cash 1084887, 2812 fans, 1780 draws
Year 4: 11 games, cash 5433429, 6096 fans, 2662 draws
Year 5: 12 games, cash 5456880, 8326 fans, 3562 draws
Year 6: 14 games, cash 3997750, 11544 fans, 4903 draws
Year 7: 14 games, cash 19266952, 25326 fans, 6192 draws
Year 8: 15 games, cash 17144081, 29434 fans, 7585 draws
Year 9: 17 games, cash 19563329, 35990 fans, 9450 draws
Year 10: 18 games, cash 18996093, 41161 fans, 11771 draws
Year 11: 19 games, cash 20917478, 49940 fans, 13997 draws
Year 12: 21 games, cash 19058673, 65266 fans, 16260 draws
Year 13: 23 games, cash 14231880, 107257 fans, 19703 draws
Year 14: 24 games, cash 23521779, 135025 fans, 22834 draws
Year 15: 26 games, cash 71362362, 191592 fans, 25271 draws
Year 16: 27 games, cash 64390266, 206466 fans, 28118 draws
Year 17: 28 games, cash 38364010, 281870 fans, 32834 draws
Year 18: 30 games, cash 43410305, 339268 fans, 37427 draws
Year 19: 31 games, cash 68044115, 394753 fans, 41292 draws
Year 20: 32 games, cash 32207270, 434636 fans, 45312 draws
Year 21: 32 games, cash 48217983, 476785 fans, 48555 draws
Year 22: 33 games, cash 143751710, 533319 fans, 50127 draws
Year 23: 34 games, cash 105599143, 571510 fans, 54930 draws
Year 24: 35 games, cash 131799769, 692077 fans, 60479 draws
Year 25: 36 games, cash 124723490, 757704 fans, 69390 draws
Year 26: 37 games, cash 131815388, 893732 fans, 75826 draws
Year 27: 38 games, cash 143860336, 970954 fans, 84318 draws
Year 28: 39 games, cash 199390404, 1142858 fans, 86880 draws
Year 29: 39 games, cash 142841004, 1155170 fans, 95551 draws
Year 30: 40 games, cash 98988972, 1293248 fans, 102585 draws
Year 31: 41 games, cash 241841238, 1370015 fans, 107612 draws
Year 32: 41 games, cash 256765307, 1444374 fans, 119140 draws
Year 33: 42 games, cash 202537035, 1519355 fans, 127613 draws
Year 34: 43 games, cash 222437064, 1699071 fans, 134379 draws
Year 35: 44 games, cash 230795094, 1757485 fans, 144868 draws
In all: 19424+13876 points, scores 379.81, revenue 1714466006, costs 923534959, salaries 586000, final score 60639357
)");
}

} // namespace
} // namespace bwk
