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
Year 1: 3 games, cash 218405, 455 fans, 568 draws
Year 2: 6 games, cash 387780, 1142 fans, 1216 draws
Year 3: 9 games, cash 1009109, 2200 fans, 1848 draws
Year 4: 11 games, cash 780542, 3510 fans, 2346 draws
Year 5: 13 games, cash 2102828, 5831 fans, 3166 draws
Year 6: 14 games, cash 3596788, 26109 fans, 3963 draws
Year 7: 15 games, cash 2625282, 48124 fans, 5284 draws
Year 8: 17 games, cash 7233149, 90466 fans, 7269 draws
Year 9: 18 games, cash 10034638, 111927 fans, 8644 draws
Year 10: 19 games, cash 27516808, 133386 fans, 10993 draws
Year 11: 21 games, cash 36693071, 162946 fans, 13589 draws
Year 12: 23 games, cash 54024651, 207478 fans, 16000 draws
Year 13: 24 games, cash 68497827, 230555 fans, 18200 draws
Year 14: 25 games, cash 79880310, 264316 fans, 23623 draws
Year 15: 27 games, cash 76197859, 327692 fans, 28954 draws
Year 16: 28 games, cash 48107620, 353288 fans, 33186 draws
Year 17: 30 games, cash 80149983, 432374 fans, 39627 draws
Year 18: 31 games, cash 63314301, 480459 fans, 44040 draws
Year 19: 32 games, cash 198951832, 567809 fans, 48327 draws
Year 20: 33 games, cash 125863876, 596445 fans, 54792 draws
Year 21: 34 games, cash 131572181, 635083 fans, 60011 draws
Year 22: 35 games, cash 93889132, 659928 fans, 65565 draws
Year 23: 36 games, cash 91057793, 755649 fans, 71725 draws
Year 24: 37 games, cash 256451189, 796699 fans, 78300 draws
Year 25: 37 games, cash 207590255, 865871 fans, 85995 draws
Year 26: 38 games, cash 260163462, 944036 fans, 95024 draws
Year 27: 39 games, cash 572711816, 1092695 fans, 103360 draws
Year 28: 40 games, cash 524650197, 1044460 fans, 111125 draws
Year 29: 41 games, cash 993781858, 1250653 fans, 116481 draws
Year 30: 41 games, cash 897290504, 1286035 fans, 125837 draws
Year 31: 42 games, cash 967233949, 1471582 fans, 133832 draws
Year 32: 43 games, cash 1267822088, 1746217 fans, 143041 draws
Year 33: 43 games, cash 1527736576, 1759789 fans, 153437 draws
Year 34: 44 games, cash 1498289196, 1919329 fans, 164033 draws
Year 35: 45 games, cash 1662556387, 2132470 fans, 170602 draws
In all: 23181+16692 points, scores 373.10, revenue 3022079253, costs 1275332434, salaries 611000, final score 61451040
)");
}

} // namespace
} // namespace bwk
