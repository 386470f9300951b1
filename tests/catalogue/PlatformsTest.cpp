/*
 * Checks how large a platform's market is in a given week, which platforms are on sale, and how
 * well a set of them suits a genre or an audience. The market tests move the company's week and
 * read the size in market units, so that the results compare directly with the amounts in the
 * platform's data. Other tests build small machines with known weightings, so that each expected
 * figure can be worked out by hand.
 */
#include "catalogue/CatalogueTest.h"
#include "foundation/json/Json.h"

namespace bwk {
namespace {

class PlatformMarket : public CatalogueTest {
protected:
    // Leaves the company's clock at the given week, which later calls in the same test then see.
    double amountIn(const PlatformType& machine, double week) {
        company.currentWeek = week;
        return platforms.getMarketSize(machine, company) / Platforms::MARKET_UNIT;
    }

    // The console is on sale from the first week. The pointer shares it with the company's list,
    // so a test can change it afterwards.
    PlatformPtr addOwnConsole(double startAmount) {
        auto console = std::make_shared<PlatformType>();
        console->isCustom = true;
        console->published = {1, 1, 1};
        console->startAmount = startAmount;
        return company.licencedPlatforms.emplace_back(console);
    }
};

TEST_F(PlatformMarket, FollowsTheCurveFromLaunchToRetirement) {
    auto machine = Json::read<PlatformType>(R"({"published": "2/1/1", "startAmount": 1, "platformRetireDate": "5/1/1",
        "unitsSold": 0.5, "marketKeyPoints": [{"date": "3/1/1", "amount": 3}, {"date": "4/1/1", "amount": 2}]})");
    // With 48 weeks in a year, launch is week 48 and the key points are weeks 96 and 144. Between
    // them the amount runs straight: week 72 is halfway from 1 to 3, and week 168 is halfway from
    // 2 to the 0.5 left at retirement in week 192.
    const std::pair<double, double> curve[]{{47, 0}, {48, 1}, {72, 2}, {96, 3}, {120, 2.5}, {168, 1.25}, {500, 0.5}};
    for (const auto& [week, amount] : curve)
        EXPECT_DOUBLE_EQ(amountIn(machine, week), amount) << week;

    // A game 1.5 times as long stretches the dates as well: launch moves from week 48 to 72, and
    // the peak from 96 to 144.
    services.gameManager.flags.gameLengthModifier = 1.5F;
    EXPECT_EQ(amountIn(machine, 71), 0);
    EXPECT_EQ(amountIn(machine, 144), 3);
}

TEST_F(PlatformMarket, APlatformThatNeverRetiresCreepsTowardsItsLastAmount) {
    const auto machine = Json::read<PlatformType>(R"({"published": "1/1/1", "startAmount": 1, "unitsSold": 3})");
    // Week 1000 is halfway from the starting 1 to the final 3.
    EXPECT_DOUBLE_EQ(amountIn(machine, 1000), 2);
}

TEST_F(PlatformMarket, GridHelpsOnlyTheStrongestOfThePcAndOwnConsoles) {
    company.licencedPlatforms = {platform("PC"), platform("G64")};
    const double plainPc = amountIn(*platform("PC"), 10);
    const double plainG64 = amountIn(*platform("G64"), 10);
    company.flags.grid = true;
    EXPECT_DOUBLE_EQ(amountIn(*platform("PC"), 10), plainPc * 1.05);
    EXPECT_EQ(amountIn(*platform("G64"), 10), plainG64);

    const PlatformPtr console = addOwnConsole(1);
    EXPECT_EQ(amountIn(*console, 10), 1);
    // The sales lift the console to 2, and the bonus of 5% makes 2.1. As it now beats the PC, the
    // PC loses the bonus.
    console->currentSalesCash = 100'000'000;
    EXPECT_DOUBLE_EQ(amountIn(*console, 10), 2.1);
    EXPECT_EQ(amountIn(*platform("PC"), 10), plainPc);
}

TEST_F(PlatformMarket, RetiredAndSoldOutMachinesLeaveIt) {
    company.availablePlatforms = {platform("TES")};
    company.licencedPlatforms = {platform("PC"), platform("G64")};
    const PlatformPtr console = addOwnConsole(1);
    company.currentWeek = Date{4, 6, 2}.weekNumber() - 0.1;
    EXPECT_EQ(platforms.getPlatformsOnMarket(company),
              (PlatformList{platform("TES"), platform("PC"), platform("G64"), console}));

    company.currentWeek += 0.1;
    console->soldOut = true;
    // The G64 has retired, the console is sold out, and the unknown id is passed over. The result
    // follows the order of the ids asked for, not that of the company's lists.
    EXPECT_EQ(platforms.GetAvailablePlatformsFromExisting(company, {"PC", "G64", "nonsense", "TES"}),
              (PlatformList{platform("PC"), platform("TES")}));
    EXPECT_DOUBLE_EQ(platforms.getTotalMarketSizePercent(*platform("PC"), company) +
                         platforms.getTotalMarketSizePercent(*platform("TES"), company),
                     100);
}

TEST_F(PlatformMarket, TheFirstPlatformCountsMostAndTheThirdAgainst) {
    const auto machine = [](double action, double young) {
        auto made = std::make_shared<PlatformType>();
        made->genreWeightings = GenreWeightings{action, 0.6, 0.6, 0.6, 0.6, 0.6};
        made->audienceWeightings = AudienceWeightings{young, 1, 1};
        return made;
    };
    const PlatformList three{machine(1, 0.8), machine(0.75, 0.7), machine(0.6, 0.6)};
    // The shares 0.7, 0.49 and -0.19 add up to 1. Raw weightings are first mapped to factors, here
    // 1 to 1.1, 0.75 to 1 and 0.6 to 0.9, so the sum is 0.77 + 0.49 - 0.171 = 1.089.
    EXPECT_NEAR(platforms.getGenreWeighting(three, &genres.Action), 0.7 * 1.1 + 0.49 * 1 - 0.19 * 0.9, 1e-12);
    EXPECT_NEAR(platforms.getAudienceWeighting(three, "young"), 0.7 * 1 + 0.49 * 0.8 - 0.19 * 0.65, 1e-12);
    // The null platform is skipped, and the one left counts in full. The first genre weighs
    // double: (2 * 1.1 + 0.9) / 3.
    EXPECT_DOUBLE_EQ(platforms.getGenreWeighting({three[0], nullptr}, &genres.Action, &genres.RPG), 3.1 / 3);
    // The last argument asks for the raw 0.7 instead of the factor 0.8 it maps to.
    EXPECT_EQ(platforms.getAudienceWeighting({three[1]}, "young", true), 0.7);
    EXPECT_THROW(platforms.getAudienceWeighting(three, "Young"), std::invalid_argument);
}

TEST_F(PlatformMarket, HandheldsTakeNoLargeGames) {
    EXPECT_TRUE(Platforms::doesPlatformSupportGameSize(*platform("GS"), "medium"));
    EXPECT_FALSE(Platforms::doesPlatformSupportGameSize(*platform("GS"), "large"));
    EXPECT_TRUE(Platforms::doesPlatformSupportGameSize(*platform("PC"), "aaa"));
}

TEST_F(PlatformMarket, ThePcChangesItsLooksOverTheYears) {
    EXPECT_EQ(platforms.getPlatformImage(platform("PC"), 1), "./images/platforms/PC.png");
    EXPECT_EQ(platforms.getPlatformImage(platform("PC"), Date{10, 1, 1}.weekNumber()),
              "./images/platforms/superb/PC-2.png");
    EXPECT_EQ(platforms.getPlatformImage(platform("PC"), Date{22, 10, 2}.weekNumber()),
              "./images/platforms/superb/PC-3.png");
}

} // namespace
} // namespace bwk
