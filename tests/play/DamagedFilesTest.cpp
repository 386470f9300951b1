/*
 * Feeds the game spoiled saves, data folders and shared archives, and expects each to be either
 * taken or turned down with something the player can see. A seed fixes both the damage and the
 * random play after it, and `damage.report` goes into the trace, so a failing round explains
 * itself. Saves reach `loadsOrIsRefused` directly, archives only after a download over loopback
 * and an import. What gets through is played on, since a bad value may do its harm only once it is
 * used.
 */
#include "Damage.h"
#include "engine/system/Archive.h"
#include "engine/system/Files.h"
#include "persistence/sharing/ShareGameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/HeadlessGame.h"
#include "support/LoopbackServer.h"
#include "support/SavedCareer.h"
#include "support/Soak.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"
#include "support/player/RandomPlayer.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

using Age = SavedCareer::Age;

/// The game may complain of damage as much as it likes, so long as it neither crashes nor hangs.
class DamagedFiles : public testing::Test {
    ExpectedError complaints{"", ExpectedError::Occurs::Perhaps};
};

/// Answers whether the text loaded. If it did not, the player must have been given a reason.
bool loadsOrIsRefused(GameManager& manager, SteppedEngine& engine, const std::string& text) {
    // The callbacks own these two together with the function. If the wait below gives up and the
    // load ends later, they still write to living memory and not to a stack frame that is gone.
    const auto refusal = std::make_shared<std::optional<std::string>>();
    const auto hasLoaded = std::make_shared<bool>(false);
    manager.loadActionData(
        text, [hasLoaded] { *hasLoaded = true; }, [refusal](const std::string& reason) { *refusal = reason; });
    EXPECT_TRUE(engine.advanceUntil([&] { return *hasLoaded || *refusal; }));
    // Just one of the two must hold. Loaded without a reason is true against false and passes;
    // refused with an empty reason is false against false and fails, as does a load that never
    // ended.
    EXPECT_NE(*hasLoaded, !refusal->value_or("").empty());
    Soak::tally(*hasLoaded ? "damaged saves, loaded" : "damaged saves, refused");
    return *hasLoaded;
}

void tryDamagedSaves(Age age) {
    const SavedCareer saved(age);
    saved.folder.restore();
    // One application serves all the seeds, so each damaged save is loaded over whatever the round
    // before left behind.
    GameApplication app;
    app.frameSeconds = 0.1;
    Player::continueFromTitle(app);
    Soak::forEachSeed(6, [&](int seed) {
        Damage damage(seed);
        const std::string text = damage.toJson(seed % 2 ? saved.busyBody : saved.idleBody);
        SCOPED_TRACE(damage.report);
        RandomPlayer player(app, seed);
        app.open(GameStates::MainMenu);
        if (!loadsOrIsRefused(app.services.gameManager, app, text))
            return;
        // As the load view does.
        app.open(GameStates::Main);
        // Long enough for a weekly step, and for a few screens to show what was read.
        app.advance(GameManager::SECONDS_PER_WEEK);
        for (int action = 0; action < 12; ++action)
            player.act();
        // A load that the player has begun must not run into the next.
        app.advance(2);
        // The text is thrown away. The call is here because a state that was loaded from damaged
        // values and played on must still be fit to be written out.
        app.services.gameManager.GetCurrentGamePersistableDataString();
    });
}

TEST_F(DamagedFiles, AnEarlySaveLoadsOrIsRefused) {
    tryDamagedSaves(Age::Early);
}

TEST_F(DamagedFiles, ALateSaveLoadsOrIsRefused) {
    tryDamagedSaves(Age::Late);
}

TEST_F(DamagedFiles, TheGameStartsWhateverItsOtherFilesHold) {
    const SavedCareer saved(Age::Early);
    Soak::forEachSeed(3, [&saved](int seed) {
        Damage damage(seed);
        // The game of the previous seed may have written to the folder, so every round starts from
        // the whole files again.
        saved.folder.restore();
        for (const auto& [path, bytes] : saved.folder.files) {
            if (damage.pick(3) == 0) {
                damage.report += path + ": ";
                Files::write(path, damage.toJson(bytes));
            }
        }
        // The trace copies the report, so it has to come after the last file has been damaged.
        SCOPED_TRACE(damage.report);
        GameApplication app;
        app.frameSeconds = 0.1;
        RandomPlayer player(app, seed);
        Player::tapTitle(app);
        app.advance(3);
        const bool hasMessage = Player::isDialogOpen(app) || Player::isTutorialOpen(app) || app.isShown("mismatch");
        EXPECT_TRUE(app.screen() != GameStates::SplashScreen || hasMessage);
        for (int action = 0; action < 20; ++action)
            player.act();
        app.quit();
        Soak::tally("damaged data folders");
    });
}

/// The load view, as far as receiving a shared game needs it.
struct ReceivingView : IShareView {
    void showSlotActions(const SlotActions&) override {}
    void hideSlotActions() override {}
    void showShareMenu(const ShareMenu&) override {}
    void updateShareMenu(const ShareMenu& shown) override { menu = shown; }
    void confirm(const std::string&, const std::string&, std::function<void()>) override {}
    void setLoadingVisible(bool) override {}
    void LoadSlot(const std::string&) override { isImported = true; }

    ShareMenu menu;
    bool isImported = false;
};

// One archive in three is harmed as raw bytes after zipping. Otherwise the zip itself is sound and
// one entry is wrong: its name in a tenth of those cases, its content in the rest, which makes
// about 1/15 and 3/5 of all archives.
std::string damagedArchive(const SavedCareer& saved, Damage& damage) {
    std::vector<ArchiveEntry> entries{{"saveHeader", saved.header}, {"saveFile", saved.busyBody}};
    if (damage.pick(3) == 0)
        return damage.toBytes(Archive::zip(entries));
    ArchiveEntry& entry = entries[damage.pick(entries.size())];
    if (damage.pick(10) == 0)
        entry.name = "../" + entry.name;
    else
        entry.bytes = damage.toJson(entry.bytes);
    return Archive::zip(entries);
}

TEST_F(DamagedFiles, ASharedArchiveIsImportedOrRefused) {
    const SavedCareer saved(Age::Middle);
    Soak::forEachSeed(8, [&saved](int seed) {
        Damage damage(seed);
        const std::string archive = damagedArchive(saved, damage);
        SCOPED_TRACE(damage.report);
        // The desk answers a request with the address of the shelf, and the shelf hands out the
        // archive. The shelf comes first because the desk's handler refers to it and must not
        // outlive it.
        const LoopbackServer shelf([&](const auto&) { return LoopbackServer::Response{.body = archive}; });
        const LoopbackServer desk([&](const auto&) { return LoopbackServer::Response{.body = shelf.address()}; });

        Files::remove(Files::dataFolder());
        HeadlessGame game;
        ReceivingView view;
        ShareGameController sharing(game.services, view, {desk.address(), "c2VjcmV0"});
        game.manager.playerPause = true;
        sharing.Download("0a1b2c3d");
        // The network runs on the real clock, and has a time limit of its own.
        while (view.menu.state == ShareMenuState::IsDownloading)
            game.engine.frame();
        if (view.menu.state == ShareMenuState::DownloadError) {
            EXPECT_NE(view.menu.error, "");
            Soak::tally("damaged archives, refused");
            return;
        }

        sharing.Import("2", view.menu.bundle, false);
        ASSERT_TRUE(game.engine.advanceUntil([&view] { return view.isImported; }));
        // An import that went through says nothing yet about the save inside, so its text is taken
        // back out of the slot and may still be refused here.
        if (loadsOrIsRefused(game.manager, game.engine, sharing.CreateSaveGameBundle("2").saveFile))
            game.engine.advance(2 * GameManager::SECONDS_PER_WEEK);
    });
}

} // namespace
} // namespace bwk
