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
Year 7: 15 games, cash 3012710, 47206 fans, 5059 draws
Year 8: 16 games, cash 8798613, 60313 fans, 6927 draws
Year 9: 18 games, cash 10881682, 74980 fans, 8377 draws
Year 10: 19 games, cash 9047840, 90669 fans, 10840 draws
Year 11: 21 games, cash 29823850, 122459 fans, 13685 draws
Year 12: 22 games, cash 29420695, 140874 fans, 17428 draws
Year 13: 24 games, cash 23878049, 163043 fans, 19506 draws
Year 14: 25 games, cash 26207287, 182464 fans, 23444 draws
Year 15: 27 games, cash 36589519, 304271 fans, 28458 draws
Year 16: 28 games, cash 28406131, 421504 fans, 33637 draws
Year 17: 30 games, cash 43584705, 514769 fans, 38102 draws
Year 18: 31 games, cash 106259437, 634725 fans, 45344 draws
Year 19: 32 games, cash 215941595, 723429 fans, 49439 draws
Year 20: 34 games, cash 189016899, 843316 fans, 56309 draws
Year 21: 35 games, cash 247293227, 911020 fans, 64344 draws
Year 22: 37 games, cash 311006546, 1140047 fans, 72977 draws
Year 23: 38 games, cash 393507050, 1172672 fans, 78097 draws
Year 24: 39 games, cash 414018270, 1356206 fans, 89324 draws
Year 25: 41 games, cash 451937363, 1556532 fans, 97357 draws
Year 26: 42 games, cash 694831075, 1680221 fans, 105278 draws
Year 27: 42 games, cash 619132376, 1813941 fans, 115985 draws
Year 28: 43 games, cash 700728587, 1923889 fans, 123462 draws
Year 29: 44 games, cash 1037683878, 2175560 fans, 129186 draws
Year 30: 44 games, cash 895863763, 2227108 fans, 137335 draws
Year 31: 45 games, cash 1187505158, 2375152 fans, 145636 draws
Year 32: 45 games, cash 1465240605, 2524203 fans, 156122 draws
Year 33: 46 games, cash 1403159104, 2711661 fans, 166540 draws
Year 34: 47 games, cash 1563826488, 2949899 fans, 175038 draws
Year 35: 47 games, cash 1733990738, 3022359 fans, 186225 draws
In all: 24722+16021 points, scores 393.38, revenue 2639814628, costs 958664813, salaries 564000, final score 62030409
)");
}

} // namespace
} // namespace bwk
