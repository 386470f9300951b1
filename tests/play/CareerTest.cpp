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
Year 13: 24 games, cash 23901939, 163049 fans, 19506 draws
Year 14: 25 games, cash 26530299, 182629 fans, 23444 draws
Year 15: 27 games, cash 52938194, 410483 fans, 28556 draws
Year 16: 28 games, cash 42016059, 525496 fans, 34867 draws
Year 17: 30 games, cash 40285040, 554561 fans, 40493 draws
Year 18: 32 games, cash 66146932, 654161 fans, 46235 draws
Year 19: 33 games, cash 49029221, 711479 fans, 51509 draws
Year 20: 34 games, cash 192886411, 824104 fans, 58922 draws
Year 21: 35 games, cash 135311211, 826462 fans, 65059 draws
Year 22: 37 games, cash 313545913, 965686 fans, 70479 draws
Year 23: 38 games, cash 326230602, 1188709 fans, 81125 draws
Year 24: 40 games, cash 420337511, 1321502 fans, 88609 draws
Year 25: 41 games, cash 575050750, 1365583 fans, 94815 draws
Year 26: 41 games, cash 418893384, 1393815 fans, 100867 draws
Year 27: 42 games, cash 460060678, 1392291 fans, 106115 draws
Year 28: 42 games, cash 577190729, 1434234 fans, 114473 draws
Year 29: 43 games, cash 739682387, 1624975 fans, 124356 draws
Year 30: 44 games, cash 1065064317, 1789829 fans, 133003 draws
Year 31: 45 games, cash 1229345692, 1943884 fans, 138100 draws
Year 32: 45 games, cash 1125973442, 1914864 fans, 146800 draws
Year 33: 46 games, cash 1195113191, 2090713 fans, 150089 draws
Year 34: 47 games, cash 1435199746, 2125520 fans, 162241 draws
Year 35: 47 games, cash 1786743453, 2491381 fans, 175137 draws
In all: 22048+15517 points, scores 382.59, revenue 2506553259, costs 804829353, salaries 575000, final score 58430073
)");
}

} // namespace
} // namespace bwk
