/*
 * Plays through what a studio does besides making games: building engines and consoles, taking
 * contracts and publishing deals, and showing at conventions. A test prepares the company's cash,
 * flags and research, opens a screen by a command or through the UI service, and works it with
 * taps and the Player helpers. It then compares the company and the manager with what the screen
 * promised. Cash is usually set or noted just before the step that spends it, so the order of
 * those lines matters.
 */
#include "support/player/SideProjects.h"

#include "CompanyScreensFixture.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/contracts/ProjectContracts.h"
#include "shell/GameController.h"
#include "simulation/ConsoleDesign.h"
#include "simulation/General.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "ui/rows/SelectionItemContract.h"
#include "ui/widgets/counters/OldNumberDisplay.h"

#include <fmt/format.h>

namespace bwk {

namespace {

class SideProjectsTest : public CompanyScreensFixture {
protected:
    // Fills the completed research category by category. CustomEngine is added by hand, and the
    // parts in StartEngineParts() are left out.
    void researchEverything() {
        company.researchCompleted.push_back(services.research.CustomEngine);
        for (const ResearchCategory category : Research::categoryOrder) {
            for (const ResearchItemPtr& item : services.research.GetByCategory(category)) {
                if (!BWKExtensions::contains(services.research.StartEngineParts(), item))
                    company.researchCompleted.push_back(item);
            }
        }
    }

    // The type has to be in the UI settings before the command goes out, because the command
    // itself does not carry it.
    std::vector<SceneObject*> openBoard(const char* type) {
        manager.uiSettings.selectedContractType = type;
        command(Notification::tagFindContractWork);
        return Player::listedRows(app);
    }

    /// Makes the listed deal one for this topic and platform.
    static void setTerms(SceneObject& row, const std::string& topic, const std::string& platform) {
        auto& card = *row.component<SelectionItemContractProject>();
        card.Content()->topic = topic;
        card.Content()->platform = platform;
        // The terms were changed behind the card's back, so it has to check them again before its
        // buttons and its choice can be relied on.
        card.CheckRequirements();
    }

    /// Opens the board with at least three deals on it.
    std::vector<SceneObject*> openBusyDealBoard() {
        auto& board = ProjectContracts::getGenericContractsSettings(company, "publisher");
        company.flags.publishersEnabled = true;
        // One seed may offer fewer than three deals, so new seeds are drawn until the tests can
        // use rows 0, 1 and 2.
        while (services.projectContracts.getAvailable(company, ProjectContract::typeGameContract).size() < 3)
            services.projectContracts.generateNewSeed(board);
        return openBoard(ProjectContract::typeGameContract);
    }

    // Booth ids count from 1 and the list from 0, so id 2 reads booths.at(1); an id of 0 would
    // throw. The visitors travel as the text of the notification, which is why they are a string
    // and need not even be a number.
    void openConvention(int boothId, const std::string& visitors) {
        company.conferenceStandFactor = company.booths.at(boothId - 1).standFactor;
        services.ui.showGenericNotification(
            std::make_shared<Notification>(Notification::tagGameConferenceAnimation, "", visitors));
        app.frames(2);
    }
};

// Opens each screen twice, to leave it once with the back key and once with its close button. Both
// ways must end at work again.
TEST_F(SideProjectsTest, EveryWayOutLeavesTheGameRunning) {
    release("Turnip Tycoon");
    for (const char* header :
         {Notification::tagCreateEngine, Notification::tagDevelopConsole, Notification::tagFindContractWork,
          Notification::tagMarketingList, Notification::tagStreamersList, Notification::tagHireStaff}) {
        // Names the screen in the message of a failed check, as all six share the same lines.
        SCOPED_TRACE(header);
        jumpToWeek(2);
        command(header);
        EXPECT_TRUE(manager.isGamePaused());
        app.pressBack();
        expectBackAtWork();
        command(header);
        app.tap("buttonClose");
        expectBackAtWork();
    }
}

TEST_F(SideProjectsTest, AnEngineIsPaidForAndItsPartsAreTickedNextTime) {
    researchEverything();
    command(Notification::tagCreateEngine);
    // With no part ticked there is nothing to build, so confirming must not be possible.
    EXPECT_FALSE(Player::canConfirm(app));
    const std::vector<SceneObject*> rows = Player::listedRows(app, "categoryRows");
    // Rows 0 and 2 are used below, so three rows are the least that will do; the test stops here
    // rather than read past the end.
    ASSERT_GT(rows.size(), 2);
    app.tap(*rows[0]);
    app.tap(*rows[2]);
    screenshot("engine");
    const double before = company.cash();

    ASSERT_TRUE(Player::confirmOrClose(app));
    ASSERT_TRUE(manager.currentEngineDev);
    EXPECT_EQ(manager.currentEngineDev.value().name, "Game Engine #1");
    ASSERT_EQ(services.ui.selectedEngineParts.size(), 2);
    // The ticked parts are still selected after the engine has begun, so its price can be added up
    // from them.
    const double cost =
        services.ui.selectedEngineParts[0]->getEngineCost() + services.ui.selectedEngineParts[1]->getEngineCost();
    EXPECT_EQ(company.cash(), before - cost);
    expectBackAtWork();

    // One short of the price: the same two parts come up ticked again, but the engine can't be
    // confirmed.
    company.setCash(cost - 1);
    command(Notification::tagCreateEngine);
    EXPECT_EQ(std::ranges::count_if(Player::listedRows(app, "categoryRows"),
                                    [](SceneObject* row) { return row->get<bool>("selected"); }),
              2);
    EXPECT_FALSE(Player::canConfirm(app));
}

// Goes through the looks, the budget and the parts of a console, steps back once on the way, and
// checks that the project and the bill match the choices.
TEST_F(SideProjectsTest, AConsoleGoesToTheLabWithItsPartsPaidFor) {
    researchEverything();
    company.setCash(200'000'000);
    command(Notification::tagDevelopConsole);
    app.tap("buttonNext");
    EXPECT_TRUE(app.isShown("looks"));
    app.tap(*Player::listedRows(app, "looks").at(4));
    Player::slideTo(app, "sliderBudget", 0.5f);
    EXPECT_EQ(app.textOf("totalCost"), "Cost: 15M");
    screenshot("console_look");

    app.tap("buttonNext");
    app.tap(*Player::listedRows(app, "categoryRows").at(2));
    screenshot("console_features");
    const ResearchItemPtr graphics = services.gameController.selectedConsoleFeatures.at(0);
    // Going back to the looks and forward again must not drop the part just ticked. The check of
    // the project's features below would show it.
    app.pressBack();
    EXPECT_TRUE(app.isShown("looks"));
    app.advance(0.6);
    app.tap("buttonNext");
    app.advance(0.6);

    ASSERT_TRUE(Player::confirmOrClose(app));
    ASSERT_TRUE(manager.currentHwProject);
    EXPECT_EQ(manager.currentHwProject->iconUri, "custom2V2.png");
    EXPECT_EQ(manager.currentHwProject->features, std::vector{graphics->id});
    // The work grows with the tech level of the part: level 1 would take 500 points, level 3 would
    // take 1500.
    EXPECT_EQ(manager.currentHwProject->pointsCost, 500 * graphics->techLevel.value());
    // The 200M from the start less the 15M shown as total cost gives 185M; the part is then
    // charged at a hundred times its engine cost.
    EXPECT_EQ(company.cash(), 185'000'000 - 100 * graphics->getEngineCost());
    expectBackAtWork();

    command(Notification::tagDevelopConsole);
    // The next console starts with the parts of the last one.
    EXPECT_EQ(services.gameController.selectedConsoleFeatures, ResearchItems{graphics});
}

TEST_F(SideProjectsTest, EveryConsoleIsOfferedANameOfItsOwn) {
    for (const char* name : {"Brindlebox", "Brindlebox 2", "Brindlebox 3"}) {
        EXPECT_EQ(ConsoleDesign::suggestName(company), name);
        const auto console = std::make_shared<PlatformType>();
        console->name = name;
        // Each name is taken before the next is asked for, so the suggestion has to move on from
        // "Brindlebox" to "Brindlebox 2" and then to "Brindlebox 3".
        company.licencedPlatforms.push_back(console);
    }
}

TEST_F(SideProjectsTest, AConsoleWithoutPartsIsRefused) {
    company.setCash(11'000'000);
    company.researchCompleted.clear();
    command(Notification::tagDevelopConsole);
    // Done after the command, so that parts selected while the screen opened are gone as well.
    services.gameController.selectedConsoleFeatures.clear();
    EXPECT_FALSE(Player::developConsole(app));
    EXPECT_FALSE(manager.currentHwProject);
}

// The looks on offer depend on the flags of the consoles already used. Two used ones leave five
// looks; with all four flags set the list must not run dry but begin again.
TEST_F(SideProjectsTest, ConsoleLooksStartOverOnceAllAreUsed) {
    company.flags.boolFlags = {{"console1Used", true}, {"console2Used", true}};
    const std::vector<ConsoleType> looks = ConsoleDesign::getUnusedCustomConsoles(company);
    ASSERT_EQ(looks.size(), 5);
    EXPECT_EQ(looks.back(), (ConsoleType{4, 2, 5}));

    // insert() keeps the two flags from above, so four are set now.
    company.flags.boolFlags.insert({{"console3Used", true}, {"console4Used", true}});
    EXPECT_EQ(ConsoleDesign::getUnusedCustomConsoles(company).back(), (ConsoleType{2, 3, 6}));
}

// Takes the way a player would: from the menu to the contract screen, then the first row, then
// acceptance. The flags are set first, before the menu is opened.
TEST_F(SideProjectsTest, ContractWorkIsFoundFromTheMenuAndBegun) {
    company.flags.contractsEnabled = true;
    company.flags.mediumContractsEnabled = true;
    ASSERT_TRUE(Player::giveCommand(app, "icon_contract"));
    ASSERT_TRUE(app.advanceToScreen(GameStates::ContractWork));
    app.tap(*Player::listedRows(app).at(0));
    screenshot("contract_work");

    ASSERT_TRUE(Player::acceptContract(app));
    ASSERT_TRUE(manager.currentContract);
    EXPECT_TRUE(manager.currentContract->isGenericContract);
    expectBackAtWork();
}

TEST_F(SideProjectsTest, AReusedCardShowsNoAmountsOfItsLastContract) {
    auto& card = app.show(SelectionItemContractGeneric::LAYOUT).add<SelectionItemContractGeneric>();
    const auto contract = std::make_shared<ProjectContract>();
    contract->payment = 5'000;
    // A penalty is stored as a negative amount but shown without its sign: -2000 reads "Penalty:
    // 2K".
    contract->penalty = -2'000;
    card.SetContent(contract);
    ASSERT_EQ(app.textOf(card.object().find("textPay")), "Pay: 5K");
    ASSERT_EQ(app.textOf(card.object().find("textPenalty")), "Penalty: 2K");

    // A contract without amounts must clear both texts, or the card would go on showing 5K and 2K
    // from the contract before.
    card.SetContent(std::make_shared<ProjectContract>());
    EXPECT_EQ(app.textOf(card.object().find("textPay")), "");
    EXPECT_EQ(app.textOf(card.object().find("textPenalty")), "");
}

TEST_F(SideProjectsTest, AnEmptyBoardHasNothingToAccept) {
    // Finished contracts are recorded by size, so each offer's index goes into the settings of its
    // own size. Once all are marked as done, the board has none left to list.
    for (const ProjectContract& offer : services.projectContracts.getAvailable(company, "generic"))
        ProjectContracts::getGenericContractsSettings(company, offer.size).contractsDone.push_back(offer.index);
    EXPECT_TRUE(openBoard("generic").empty());
    EXPECT_TRUE(app.isShown("noContracts"));
    EXPECT_FALSE(app.isShown("buttonConfirm"));
    screenshot("contract_work_empty");
}

TEST_F(SideProjectsTest, ADealNeedsItsTopicAndALicenceThatIsBoughtOnlyOnce) {
    const PlatformList all = services.platforms.allPlatforms();
    // Only a platform with a licence price will do, as the test has to buy it. The result is used
    // unchecked, so the catalogue must hold at least one.
    const PlatformPtr platform =
        *std::ranges::find_if(all, [](const PlatformPtr& each) { return each->licencePrize > 0; });
    // The platform is on the market but not licenced, so that the deals asking for it can't be
    // accepted yet.
    std::erase(company.licencedPlatforms, platform);
    company.availablePlatforms = {platform};
    const std::vector<SceneObject*> deals = openBusyDealBoard();
    const double royalty = deals[0]->component<SelectionItemContractProject>()->Content()->royaltyRate;
    // The rate is a fraction and is shown as a whole percentage: 0.15 reads "Royalties: 15%".
    EXPECT_EQ(app.textOf(deals[0]->find("textRoyaltyRate")), fmt::format("Royalties: {:.0f}%", 100 * royalty));
    EXPECT_THAT(app.textOf(deals[0]->find("textReqs")), testing::ContainsRegex("Game Size: (Medium|Large)"));
    const TopicPtr unknown = services.general.GetTopicOrder(company).back();
    // The first deal fails on its topic, the other two on the same licence. An empty string leaves
    // that term open.
    setTerms(*deals[0], unknown->id, "");
    setTerms(*deals[1], "", platform->id);
    setTerms(*deals[2], "", platform->id);

    app.tap(deals[0]->find("textPay"));
    app.tap(deals[1]->find("textPay"));
    // Neither the deal with the unknown topic nor the one without its licence may be confirmed.
    EXPECT_FALSE(Player::canConfirm(app));
    screenshot("publishing_deals");

    app.tap(deals[1]->find("buttonBuyLicense"));
    app.advance(0.6);
    app.tap("buttonYes");
    app.advance(0.6);
    // The licence was bought on the second deal, yet the third must stop offering it too, since
    // both name the same platform.
    EXPECT_FALSE(deals[2]->find("buttonBuyLicense").isActiveSelf());
    // Noted after the licence is paid for, so that only the advance from the contract counts
    // below.
    const double before = company.cash();

    ASSERT_TRUE(Player::confirmOrClose(app));
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
    EXPECT_EQ(manager.currentContract->platform, platform->id);
    EXPECT_EQ(company.cash(), before + manager.currentContract->payment);
}

TEST_F(SideProjectsTest, ABoothIsBookedOnlyWhenItIsPaidFor) {
    company.setCash(600'000);
    // A stand factor left from before, which the refused booking must clear instead of leaving in
    // force.
    company.conferenceStandFactor = 1.3;
    services.ui.showConferenceBoothList(nullptr, {});
    EXPECT_EQ(Player::listedRows(app).size(), 3);
    screenshot("convention_booths");
    EXPECT_FALSE(Player::bookBooth(app, 2));
    EXPECT_FALSE(company.conferenceStandFactor);

    services.ui.showConferenceBoothList(nullptr, {});
    app.advance(0.6);
    app.pressBack();
    expectBackAtWork();

    services.ui.showConferenceBoothList(nullptr, {});
    EXPECT_TRUE(Player::bookBooth(app, 1));
    EXPECT_EQ(company.conferenceStandFactor, 0.5);
    // The booth in row 1 costs 500,000, which leaves 100,000 of the 600,000.
    EXPECT_EQ(company.cash(), 100'000);
    expectBackAtWork();
}

TEST_F(SideProjectsTest, AnInvitationLeadsToAConventionThatASaveCanNeitherLoseNorRepeat) {
    release("Turnip Tycoon");
    // Plays on until the given screen comes up, for 200 rounds at most. Time moves only on the
    // main screen and when no card is waiting to be opened, so a round may pass without a second
    // going by.
    const auto reach = [this](const char* screen) {
        for (int seconds = 0; seconds < 200 && app.screen() != screen; ++seconds) {
            Player::readMessages(app);
            if (app.screen() == GameStates::Main && !Player::openCard(app))
                app.advance(1);
        }
        return app.screen() == screen;
    };
    jumpToWeek(48 * 9 + 14);
    ASSERT_TRUE(reach(GameStates::GameConventionBooth));
    // Saved while the booth is still to be chosen; loading this later must bring the invitation
    // back.
    const std::string undecided = manager.GetCurrentGamePersistableDataString();
    // This press comes as the picker has only just appeared and must not close it. The second one,
    // after 0.6 seconds, does.
    app.pressBack();
    app.advance(0.6);
    ASSERT_EQ(app.screen(), GameStates::GameConventionBooth) << "the key was meant for what was there before";
    app.pressBack();
    app.frame();
    manager.loadActionData(undecided, {}, {});
    ASSERT_TRUE(reach(GameStates::GameConventionBooth));
    ASSERT_TRUE(Player::bookBooth(app, 0));
    // Looks for the command's tag in the text of a fresh save. A pending command would be found
    // there and run again after loading.
    const auto isSaved = [this](const char* command) {
        return manager.GetCurrentGamePersistableDataString().find(command) != std::string::npos;
    };
    // Once the booth is booked, the picker must be gone from the save, or loading it would let the
    // player choose twice.
    EXPECT_FALSE(isSaved(Notification::tagBoothPicker));
    ASSERT_TRUE(reach(GameStates::GameConvention));
    // The same holds for the convention itself as soon as it is on screen.
    EXPECT_FALSE(isSaved(Notification::tagGameConferenceAnimation));
    Player::watchCrowd(app);
    EXPECT_GT(services.company().conferenceHype, 0);
}

TEST_F(SideProjectsTest, VisitorsBringHypeFansAndSalesOnce) {
    company.setFans(50'000);
    jumpToWeek(2);
    const GamePtr onSale = release("Turnip Tycoon");
    company.createNewGame()->title = "The Unbelievably Long Harvest Moons";
    openConvention(2, "400000");

    // The results are already in place two frames after opening, long before the counter has run
    // up.
    EXPECT_EQ(company.currentGame->hypePoints, 80);
    // This is what 1,000,000 becomes with the 4% bonus shown further down.
    EXPECT_DOUBLE_EQ(onSale->totalSalesCash, 1'040'000);
    // Adds the fans still on their way, so the sum is 50,200 however many of the 200 new ones have
    // already been counted.
    EXPECT_EQ(static_cast<double>(company.fans()) + company.fansChange, 50'200);
    app.pressBack();
    app.advance(4);
    EXPECT_FALSE(app.isShown("buttonConfirm"));
    app.advance(10);
    // The counter has seven digits and fills up with a zero in front.
    EXPECT_EQ(app.find("numberDisplay").component<OldNumberDisplay>()->Text(), "0400000");
    // None of the hype shows before work on the game has begun.
    EXPECT_EQ(app.textOf("rows"), "New Fans\n+200\nBonus Sales\n+4%");
    EXPECT_EQ(app.textOf("signs"), "Wonderful Workshops\nThe Unbelievably Long Harvest Moons\nTurnip Tycoon");
    screenshot("convention_medium");
    // Leaving the convention must also work when there is no longer a game in development.
    company.currentGame = nullptr;
    app.pressBack();
    expectBackAtWork();

    // Another convention with the same booth and visitors must not pay the bonus on this game
    // again.
    const double total = onSale->totalSalesCash;
    openConvention(2, "400000");
    EXPECT_EQ(onSale->totalSalesCash, total);
}

TEST_F(SideProjectsTest, ABoothShowsTheLatestConsoleEvenOnceItIsOffTheMarket) {
    release("Turnip Tycoon");
    const PlatformPtr console = company.licencedPlatforms.emplace_back(std::make_shared<PlatformType>());
    // Both custom and withdrawn from sale, which must not keep it off the booth.
    console->isCustom = console->saleCancelled = true;
    console->iconUri = "custom2V1.png";
    openConvention(2, "400000");
    // The icon's name is made from the file name: put in lower case, without ".png" and behind a
    // prefix.
    EXPECT_EQ(app.find("platformIconCopy").get<std::string>("source"), "icon_platform_custom2v1");
}

TEST_F(SideProjectsTest, EveryBoothFillsUpAndStopsDrawingOnceItIsLeft) {
    company.setFans(900'000);
    release("Turnip Tycoon");
    for (const auto& [boothId, visitors] : {std::pair{1, "60000"}, {3, "900000"}, {4, "2050000"}}) {
        openConvention(boothId, visitors);
        app.advance(7);
        // The figures on screen are capped, so even 2,050,000 visitors may not add more than 200
        // objects.
        EXPECT_LE(app.find("crowd").children().size(), 200);
        screenshot("convention_booth" + std::to_string(boothId));
        Player::watchCrowd(app);
    }

    openConvention(4, "2050000");
    app.advance(2);
    // Opens another screen in the middle of the convention instead of waiting for its end.
    app.open(GameStates::Main);
    // With the game paused, a further random number would point to a crowd that is still being
    // drawn after the screen was left.
    manager.playerPause = true;
    const int draws = company.randomCalled;
    app.advance(1);
    EXPECT_EQ(company.randomCalled, draws);

    // Text that is not a number must leave the hall empty and do no harm.
    openConvention(1, "nobody");
    app.advance(2);
    EXPECT_TRUE(app.find("crowd").children().empty());
}

} // namespace

} // namespace bwk
