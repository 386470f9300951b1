/*
 * Checks the list of saved games and the paths that lead through it: loading, deleting, choosing a
 * slot for a new company, settling a conflict between two copies, and sharing. The constructor
 * puts each test into the office of a company in slot 1. Failures are provoked from outside, by
 * broken save text, a throwing subscriber, a failing platform or a folder where a file belongs.
 * The tests then check that the player ends up with a whole company or with an explanation.
 */
#include "MenusFixture.h"
#include "catalogue/knowledge/Knowledge.h"
#include "engine/system/Files.h"
#include "screens/main/hud/PanelStats.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "simulation/BWK.h"
#include "simulation/records/game/Game.h"
#include "support/ExpectedError.h"
#include "ui/UI.h"
#include "ui/controls/TextLink.h"

#include <filesystem>

namespace bwk {
namespace {

using testing::HasSubstr;

class SaveViewTest : public MenusFixture {
protected:
    SaveViewTest() { launchIntoOffice(); }

    void openLoadView() {
        openMenu();
        press("buttonLoad");
    }

    // Gives an empty string when the slot has no readable header, so a comparison fails with a
    // message and does not throw.
    std::string headerName(const std::string& slot) {
        const auto header = SaveGameData::FromJSON(services().dataStore.GetValue(slot));
        return header ? header->companyName : "";
    }
};

TEST_F(SaveViewTest, LoadsWhatWasSaved) {
    company().setCash(4321);
    Player::saveGame(app());
    company().setCash(1);
    // This game is created after the save, so the loaded company does not know it. Its sales card
    // must vanish with the load, or it would refer to a game that is gone.
    const GamePtr unsaved = company().gameLog.emplace_back(company().createNewGame());
    company().currentGame = nullptr;
    services().ui.addSalesCard({.id = unsaved->id, .currentSalesCash = 1, .totalSalesCash = 2});
    EXPECT_TRUE(app().isShown("salesCard"));
    Player::loadGame(app(), "1");
    EXPECT_EQ(company().cash(), 4321);
    EXPECT_FALSE(app().isShown("salesCard"));
    EXPECT_EQ(app().screen(), GameStates::Main);
    EXPECT_FALSE(services().gameManager.isGamePaused());
}

TEST_F(SaveViewTest, DeletesASlotAfterAsking) {
    fillEverySlot();
    openLoadView();
    screenshot("saves_load");
    press("slot_3/buttonSlotSettings");
    screenshot("saves_slot_popup");
    EXPECT_FALSE(app().isShown("buttonShare"));
    // Closes the slot's popup and leaves the list open, which is why the same slot can be pressed
    // again.
    app().pressBack();
    press("slot_3/buttonSlotSettings");
    press("buttonDelete");
    press("PanelPromptYesNo/buttonYes");
    app().advance(1);
    EXPECT_FALSE(app().isShown("slot_3"));
    EXPECT_TRUE(app().isShown("slot_4"));

    app().pressBack();
    EXPECT_FALSE(app().isShown("PanelSaveGamesView"));
    // Slots 1, 2, 4 and 5 are taken, so the new company must get the freed slot 3.
    Player::startNewGame(app());
    Player::readWelcome(app());
    Player::foundCompany(app());
    EXPECT_EQ(company().slot, "3");
}

TEST_F(SaveViewTest, WithEverySlotTakenThePlayerGivesOneUpOrBacksOut) {
    fillEverySlot();
    // Gives the founding some knowledge to ask about. The prompt is answered with yes here and
    // with no on the second attempt.
    services().knowledge.setTopicAudienceWeightingKnowledge(company(), *company().topics.front(), "young");
    Player::startNewGame(app());
    Player::readWelcome(app());
    Player::fillInCompany(app(), {.companyName = "Newcomer"});
    press("PanelCreateNewCompany/buttonContinue");
    press("PanelPromptYesNo/buttonYes");
    screenshot("saves_choose_slot");
    // The player is choosing where the new company will live, and the autosave is not a place to
    // offer.
    EXPECT_FALSE(app().isShown("slot_auto"));
    press("PanelSaveGamesView/buttonBack");
    screenshot("saves_choose_slot_back");
    EXPECT_FALSE(app().isShown("PanelSaveGamesView"));
    EXPECT_TRUE(services().gameManager.isGamePaused()) << "the company is not founded yet";

    press("PanelCreateNewCompany/buttonContinue");
    press("PanelPromptYesNo/buttonNo");
    press("slot_2");
    // Refusing to replace keeps the list open and the slot as it was. fillEverySlot() put its
    // first name into slot 2.
    press("PanelPromptYesNo/buttonNo");
    EXPECT_EQ(headerName("2"), "Wandering Moth Works");
    press("slot_2");
    press("PanelPromptYesNo/buttonYes");
    Player::awaitOffice(app());
    EXPECT_EQ(headerName("2"), "Newcomer");
    // The yes from the abandoned first attempt must not stick, so the answer given last decides.
    EXPECT_NE(company().knowledge, services().knowledge.playerKnowledge) << "the second answer about hints was no";
}

TEST_F(SaveViewTest, AFailedLoadKeepsTheRunningGame) {
    services().dataStore.SaveToSlotAsync("1", "{ broken", {});
    // Keeps the address and not a copy, so the check below also notices a company that was
    // replaced by an equal one.
    const Company* running = &company();
    openLoadView();
    press("slot_1");
    Player::agreeToLeave(app());
    app().advance(2);
    ASSERT_TRUE(Player::isDialogOpen(app()));
    Player::readPage(app());
    screenshot("saves_load_failed");
    Player::answerDialog(app());
    app().advance(0.5);
    press("PanelMainMenu/buttonContinue");
    EXPECT_EQ(&company(), running);
    EXPECT_FALSE(services().gameManager.isGamePaused());
}

TEST_F(SaveViewTest, ALoadThatBreaksOffHalfWayLeavesNoHalfCompany) {
    saveTo("2");
    // Throws from inside the load, when the game announces that a save was loaded. Unlike with
    // unreadable text, the old company has already been given up by then, so none may be left
    // running.
    Subscription loading = services().hooks.OnFired.subscribe([](std::string_view key) {
        if (key == BWK::Saves::LOADED)
            throw std::runtime_error("torn");
    });
    openLoadView();
    app().tap("slot_2");
    app().advance(2);
    ASSERT_TRUE(Player::isDialogOpen(app()));
    EXPECT_FALSE(services().gameManager.company);

    // The subscriber has to go first, or the load behind Continue would be torn as well.
    loading.reset();
    Player::answerDialog(app());
    app().advance(0.5);
    press("PanelMainMenu/buttonContinue");
    Player::awaitOffice(app());
    EXPECT_EQ(company().name, "Lantern Games");
}

TEST_F(SaveViewTest, OnlyAFileThatCannotBeWrittenIsAFailedSave) {
    // A platform that fails is no reason for a dialog as long as the local file can be written.
    platform->mood = UnreliablePlatform::Mood::Failing;
    Player::saveGame(app());
    EXPECT_FALSE(Player::isDialogOpen(app()));

    // A folder in the file's place makes the write fail, and before it the look at what would be replaced.
    ExpectedError unreadable("Cannot read");
    ExpectedError expected("Save failed");
    const std::string file = Files::dataFolder() + "/local_" + bodyKey("1") + ".txt";
    // Asserts that a file was really there. With a wrong path the folder would block nothing and
    // the save would succeed.
    ASSERT_TRUE(std::filesystem::remove(file));
    std::filesystem::create_directory(file);
    Player::saveGame(app());
    EXPECT_THAT(app().textOf("PanelNotifications"), HasSubstr("could not be saved"));
}

TEST_F(SaveViewTest, AConflictInTheMiddleOfAGameEndsInPlayWhicheverCopyIsKept) {
    for (const auto& [row, cash] : {std::pair{"slotLocal", 500.0}, std::pair{"slotCloud", 999'000.0}}) {
        // The remote copy is made from the running company, so the cash is 999,000 while it is
        // serialised and drops to 500 afterwards. That leaves two different copies to choose from.
        company().setCash(999'000);
        platform->receiveRemoteBlob(bodyKey("1"), services().gameManager.GetCurrentGamePersistableDataString());
        company().setCash(500);
        services().gameManager.VerifySavesStatus();
        app().advance(1);
        EXPECT_TRUE(services().gameManager.isGamePaused());
        screenshot("saves_conflict_in_the_office");
        // The card must start below the stats bar, so that the figures stay visible while the
        // player chooses.
        EXPECT_LT(app().find("statsBar").canvasRect().bottom(), app().find("PanelSaveGamesView/card").canvasRect().y);
        app().tap(row);
        app().advance(2);
        Player::readMessages(app());
        EXPECT_EQ(company().cash(), cash) << row;
        EXPECT_FALSE(app().isShown("PanelLoading")) << row;
        EXPECT_FALSE(app().panel<PanelStats>().IsOffsetForCloseButton()) << row;
        EXPECT_FALSE(services().gameManager.isGamePaused()) << row;
    }
}

TEST_F(SaveViewTest, SharingNeedsConsentAndASoundCode) {
    auto& view = app().panel<PanelSaveGamesView>();
    view.shareGameController.IsShareFeatureEnabled = true;
    openLoadView();
    screenshot("saves_load_with_free_slot");
    press("freeSlot/buttonSlotSettings");
    press("buttonGetSharedGame");
    const auto canConfirm = [this] { return !app().find("popupShareMenu/buttonOK").get<bool>("inactive"); };
    app().tap("inputFieldCode");
    // One character short: seven follow the prefix, and the "0" typed later makes the eight that
    // are accepted.
    app().type("BWK-3f9a61c");
    // With a link set, the caption has two parts: a tap near its right end follows the link, and
    // one near its left end toggles the consent.
    app().find("toggleConfirmation").component<TextLink>()->LinkUrl = "https://example.org/policy";
    const Rect caption = app().find("toggleConfirmation/text").canvasRect();
    app().tapAt({caption.right() - 20, caption.center().y});
    EXPECT_FALSE(app().find("toggleConfirmation").get<bool>("selected")) << "reading the policy is no consent";
    app().tapAt({caption.x + 20, caption.center().y});
    EXPECT_TRUE(app().find("toggleConfirmation").get<bool>("selected"));
    // Consent without a complete code is not enough.
    EXPECT_FALSE(canConfirm());
    app().tap("inputFieldCode");
    app().type("0\n");
    EXPECT_TRUE(canConfirm());
    screenshot("share_confirm_download");
    press("popupShareMenu/buttonOK");
    EXPECT_TRUE(app().isShown("popupShareMenu/textError"));

    auto& popup = *view.object().componentInChildren<WidgetPopupShareMenu>();
    ShareMenu menu;
    menu.state = ShareMenuState::UploadSuccess;
    menu.code = "BWK-3f9a61c0";
    // Hands the popup a finished state, so its pages can be checked without any transfer. The code
    // is shown without its "BWK-" prefix.
    popup.UpdateUI(menu);
    EXPECT_EQ(app().textOf("textCode"), "3f9a61c0");
    screenshot("share_uploaded");

    menu.state = ShareMenuState::DownloadSuccess;
    menu.settingsSlot = "2";
    // The bundle comes from slot 1 but is aimed at slot 2. An existing save is given as well, so
    // the popup offers to replace it, and the loaded company must then belong to slot 2.
    menu.bundle = view.shareGameController.CreateSaveGameBundle("1");
    menu.saveGame = menu.existingSaveGame = SaveGameData::FromJSON(menu.bundle.saveHeader);
    popup.UpdateUI(menu);
    screenshot("share_downloaded");
    app().tap(app().findText("Replace and Load Game"));
    Player::awaitOffice(app());
    EXPECT_EQ(company().slot, "2");
}

} // namespace
} // namespace bwk
