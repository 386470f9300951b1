/*
 * Drives the menus by taps to check what becomes of a company when the player founds another,
 * loads, saves over a slot or goes bankrupt. The fixture's constructor starts the game, so test
 * bodies begin in the office with a company in slot 1. Tests change the running company directly,
 * answer or dismiss the prompts, and then compare that company with the cash held in the slot's
 * save. Calling launch() again closes the game and builds a new one, so what the game knows after
 * that call has come from storage.
 */
#include "MenusFixture.h"
#include "catalogue/knowledge/Knowledge.h"
#include "engine/system/Files.h"
#include "office/VisualsManager.h"
#include "support/ExpectedError.h"
#include "support/player/Endings.h"

#include <filesystem>

namespace bwk {
namespace {

class ChangingCompanies : public MenusFixture {
protected:
    ChangingCompanies() { launchIntoOffice(); }

    /// Empty while none is open.
    std::string question() {
        return app().isShown("PanelPromptYesNo/prompt") ? app().textOf("PanelPromptYesNo/title") : "";
    }
    // Calls gameOver() directly, so the bankruptcy screen is reached without playing until the
    // debt is noticed. A failed ASSERT leaves just this helper, and the calling test goes on.
    void goBankrupt() {
        company().flags.bailoutAmount = 1;
        company().setCash(-60'000);
        services().gameManager.gameOver();
        ASSERT_TRUE(app().advanceToScreen(GameStates::Bankruptcy));
        Player::readBankruptcy(app());
    }
    bool isWarning() { return app().find("PanelPromptYesNo").get<bool>("warns"); }
    // Reads slot 1 from the data store and not the running company, so it tells whether a save
    // really happened. value() throws if the stored text cannot be parsed.
    double savedCash() { return SaveGameData::FromJSON(services().dataStore.GetValue("1")).value().cash; }
};

TEST_F(ChangingCompanies, ACareerOutlivesEveryAttemptToFoundAnotherCompany) {
    // Slots 2 to 5 are filled and the last of these companies keeps running, so the career to find
    // again is the one in slot 5.
    fillEverySlot();
    // Knowledge gained in this career gives the founding something to ask about, which is the
    // prompt that the second step waits for.
    services().knowledge.setTopicAudienceWeightingKnowledge(company(), *company().topics.front(), "young");
    const std::string career = company().name;
    const std::vector<std::pair<const char*, const char*>> steps{
        {"buttonNew", "inputCompanyName"},
        {"PanelCreateNewCompany/buttonContinue", "PanelPromptYesNo/prompt"},
        {"PanelPromptYesNo/buttonNo", "saveHint"},
    };
    // Each round goes one step further before the game is closed: with last = 0 it stops at the
    // name field, with 1 at the prompt and with 2 at the save hint.
    for (std::size_t last = 0; last < steps.size(); ++last) {
        SCOPED_TRACE(steps[last].second);
        openMenu();
        for (std::size_t step = 0; step <= last; ++step) {
            press(steps[step].first);
            // The running company is left at the first press, so the leaving questions and the
            // welcome belong to that step alone.
            if (step == 0) {
                Player::agreeToLeave(app());
                Player::readWelcome(app());
            }
        }
        ASSERT_TRUE(app().isShown(steps[last].second));

        // Closes the game in the middle of the founding. Continue must then lead to the old
        // career, since the new company was never finished.
        launch();
        Player::continueFromTitle(app());
        EXPECT_EQ(company().name, career);
        openMenu();
        EXPECT_FALSE(isGreyedOut("buttonSave"));
        press("PanelMainMenu/buttonContinue");
    }
}

TEST_F(ChangingCompanies, UnsavedProgressIsGivenUpOnlyOnTheSecondQuestion) {
    company().setCash(4'321);
    openMenu();
    company().currentWeek = 1'440;
    press("buttonNew");
    EXPECT_EQ(question(), "Save first?");
    EXPECT_FALSE(isWarning());
    screenshot("saves_save_first");
    // Back closes the prompt without giving an answer, so nothing is saved and the same button can
    // be pressed again.
    app().pressBack();
    EXPECT_EQ(question(), "");
    press("buttonNew");
    press("PanelPromptYesNo/buttonNo");
    EXPECT_EQ(question(), "Go on without saving?");
    EXPECT_TRUE(isWarning());
    screenshot("saves_go_on_without_saving");
    app().pressBack();
    EXPECT_EQ(question(), "");
    // Loading the slot that the company itself uses skips "Save first?" and goes straight to the
    // warning.
    press("buttonLoad");
    press("slot_1");
    EXPECT_EQ(question(), "Go on without saving?");
    press("PanelPromptYesNo/buttonNo");
    press("PanelSaveGamesView/buttonBack");
    // After all the refusals the running company still has its cash, and the different amount in
    // the slot proves that none of the answers saved it.
    EXPECT_EQ(company().cash(), 4'321);
    EXPECT_NE(savedCash(), 4'321);

    press("buttonNew");
    EXPECT_FALSE(isWarning());
    press("PanelPromptYesNo/buttonYes");
    Player::readWelcome(app());
    EXPECT_EQ(savedCash(), 4'321);
}

TEST_F(ChangingCompanies, SavingReplacesALaterDayOrAnotherCompanyOnlyWhenToldTo) {
    const std::string uid = company().uid;
    // Week and cash are set while the menu is open, just before the save. An empty result means
    // that the save went ahead unasked.
    const auto questionOnSaving = [this](double week, double cash) {
        openMenu();
        company().currentWeek = week;
        company().setCash(cash);
        press("buttonSave");
        return question();
    };
    // Week 900 is stored unasked. Week 300 is earlier than that, so it asks, and week 901 asks as
    // well because the uid differs. Both are refused, which is why the slot still holds 9,000.
    EXPECT_EQ(questionOnSaving(900, 9'000), "");
    EXPECT_EQ(questionOnSaving(300, 3'000), "Replace the saved game?");
    EXPECT_TRUE(isWarning());
    screenshot("saves_replace_later_save");
    press("PanelPromptYesNo/buttonNo");
    company().uid = "another";
    EXPECT_EQ(questionOnSaving(901, 1'000), "Replace the saved game?");
    press("PanelPromptYesNo/buttonNo");
    EXPECT_EQ(savedCash(), 9'000);

    // With its own uid back, week 901 follows the stored 900 and replaces it without a question.
    company().uid = uid;
    EXPECT_EQ(questionOnSaving(901, 1'000), "");
    EXPECT_EQ(savedCash(), 1'000);
    questionOnSaving(300, 3'000);
    press("PanelPromptYesNo/buttonYes");
    EXPECT_EQ(app().screen(), GameStates::Main);
    EXPECT_EQ(savedCash(), 3'000);

    // Damages the local file alone. The save accepted last was of week 300, so week 200 still has
    // to be recognised as the earlier one.
    Files::write(DataStoreLocal::GetFullFilePath(bodyKey("1")), "damaged");
    EXPECT_EQ(questionOnSaving(200, 2'000), "Replace the saved game?") << "the cloud still has it";
}

TEST_F(ChangingCompanies, ContinueLeadsFromAnUnfoundedCompanyToTheOneBefore) {
    const std::string career = company().uid;
    company().setCash(4'321);
    openMenu();
    press("buttonNew");
    Player::agreeToLeave(app());
    Player::readWelcome(app());
    // The welcome has been read but no company founded, so Continue has no new company to return
    // to.
    app().pressBack();
    app().advance(0.5);
    screenshot("menu_over_an_unfounded_company");
    press("PanelMainMenu/buttonContinue");
    Player::awaitOffice(app());
    EXPECT_EQ(company().uid, career);
    // This amount was set after the launch, so it shows that the state at the moment of leaving
    // comes back and not an older one.
    EXPECT_EQ(company().cash(), 4'321);
    screenshot("office_after_an_unfounded_company");
}

TEST_F(ChangingCompanies, AFailedSaveDoesNotLeadToTheNextCompany) {
    // A folder in the file's place makes the write fail.
    ExpectedError expected("Save failed");
    const std::string file = DataStoreLocal::GetFullFilePath(bodyKey("1"));
    company().setCash(4'321);
    openMenu();
    press("buttonNew");
    // The file must go first, since a folder cannot be created under a name already taken. The
    // swap waits until the question is open, so that it hits the save behind the yes.
    Files::remove(file);
    std::filesystem::create_directory(file);
    press("PanelPromptYesNo/buttonYes");
    EXPECT_EQ(question(), "Go on without saving?");
    EXPECT_EQ(company().cash(), 4'321);
}

TEST_F(ChangingCompanies, BeforeACompanyRunsTheQuestionsAreAboutTheAutosave) {
    company().setCash(4'321);
    // The game is closed right after the cash was changed and slot 1 was not saved, so the amount
    // can reach the slot later only by way of the autosave.
    launch();
    press("PanelSplashScreen/buttonMainMenu");
    press("buttonNew");
    EXPECT_EQ(question(), "Save first?");
    press("PanelPromptYesNo/buttonYes");
    Player::readWelcome(app());
    EXPECT_EQ(savedCash(), 4'321);

    // The autosave has just been copied to its slot, so there is nothing left to lose and no
    // question to ask.
    app().pressBack();
    press("buttonNew");
    EXPECT_EQ(question(), "");
}

TEST_F(ChangingCompanies, ABankruptCompanyIsGivenUpWithoutAQuestion) {
    company().setCash(4'321);
    services().gameController.IsBankrupt = true;
    ASSERT_TRUE(app().advanceToScreen(GameStates::Bankruptcy));
    press("PanelBankruptcy/buttonMainMenu");
    press("buttonNew");
    Player::readWelcome(app());
    EXPECT_FALSE(services().gameController.IsBankrupt);

    // The next company was welcomed but not founded, so the restarted game still has the bankrupt
    // one to give up. This too must pass without a question and without writing to slot 1.
    launch();
    press("PanelSplashScreen/buttonMainMenu");
    press("buttonNew");
    Player::readWelcome(app());
    EXPECT_NE(savedCash(), 4'321);
}

TEST_F(ChangingCompanies, ALoadedGameOpensInTheRoomItWasSavedIn) {
    company().currentLevel = OfficeLevel::HEADQUARTERS;
    company().flags.rndLabUnlocked = true;
    // Saved while the company is in the office. The camera moves to the lab afterwards, so loading
    // has to override the room on view at that moment.
    saveTo("1");
    services().visualsManager.reset();
    services().visualsManager.gameCamera.scrollToZone(GameManager::RND_LAB_ZONE, false);
    app().frame();
    Player::loadGame(app(), "1");
    EXPECT_EQ(company().flags.currentZone, GameManager::OFFICE_ZONE);
    EXPECT_FALSE(company().flags.enterRndLab);
}

TEST_F(ChangingCompanies, ALevelThatCannotBeRestartedLeadsToTheSavedGames) {
    // With the local file gone the restart has to fetch the other copy, and positive cash shows
    // that the debt set by goBankrupt() was undone.
    Files::remove(DataStoreLocal::GetFullFilePath(bodyKey("1L1")));
    goBankrupt();
    press("PanelBankruptcy/buttonConfirm");
    ASSERT_TRUE(app().advanceToScreen(GameStates::Main)) << "the cloud still has a copy";
    EXPECT_GT(company().cash(), 0);

    // Now the cloud copy is deleted too, so confirming can only explain the problem and open the
    // list of saves.
    platform->deleteBlob(bodyKey("1L1"), [](const BlobWriteAnswer&) {});
    goBankrupt();
    press("PanelBankruptcy/buttonConfirm");
    const auto isExplained = [this] { return app().isShown("PanelNotifications/notification"); };
    ASSERT_TRUE(app().advanceUntil(isExplained));
    screenshot("level_cannot_be_restarted");
    Player::readMessages(app());
    ASSERT_TRUE(app().isShown("PanelSaveGamesView/slot_1"));
    // Backing out of the list does not lift the bankruptcy, so Continue returns to its screen
    // until a saved game is loaded.
    press("PanelSaveGamesView/buttonBack");
    press("PanelMainMenu/buttonContinue");
    EXPECT_EQ(app().screen(), GameStates::Bankruptcy);

    Player::loadGame(app(), "1");
    EXPECT_EQ(app().screen(), GameStates::Main);
    EXPECT_FALSE(services().gameController.IsBankrupt);
}

TEST_F(ChangingCompanies, ABankruptCompanyStaysSoUntilTheNextIsFounded) {
    goBankrupt();
    press("PanelBankruptcy/buttonNewGame");
    Player::readWelcome(app());

    // Reading the welcome founds nothing, so after a restart the title leads back to the
    // bankruptcy.
    launch();
    Player::tapTitle(app());
    EXPECT_TRUE(app().advanceToScreen(GameStates::Bankruptcy));
}

} // namespace
} // namespace bwk
