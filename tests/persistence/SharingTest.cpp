#include "SavingTest.h"
#include "engine/system/Archive.h"
#include "persistence/records/SaveData.h"
#include "persistence/sharing/ShareGameController.h"
#include "support/ExpectedError.h"
#include "support/LoopbackServer.h"

namespace bwk {
namespace {

using testing::HasSubstr;

constexpr const char* ACCESS_CODE = "c2VjcmV0";
constexpr const char* SHARE_CODE = "BWK-0a1b2c3d";

struct RecordingView : IShareView {
    void showSlotActions(const SlotActions& shown) override { actions = shown; }
    void hideSlotActions() override {}
    void showShareMenu(const ShareMenu& shown) override { menu = shown; }
    void updateShareMenu(const ShareMenu& shown) override { menu = shown; }
    void confirm(const std::string&, const std::string& text, std::function<void()> onYes) override {
        question = text;
        onYes();
    }
    void setLoadingVisible(bool visible) override { isLoading = visible; }
    void LoadSlot(const std::string& slot) override { openedSlot = slot; }

    SlotActions actions;
    ShareMenu menu;
    std::string question;
    std::string openedSlot;
    bool isLoading = false;
};

class Sharing : public SavingTest {
protected:
    /// A service with room for one archive. The test touches these fields only between requests.
    LoopbackServer::Response serve(const LoopbackServer::Request& request) {
        if (request.target == "/archive")
            return {200, archive, ""};
        if (isRefusing || !request.target.ends_with(std::string("?code=") + ACCESS_CODE))
            return {403, "Refused: " + request.target, ""};
        if (request.target.starts_with("/api/saves/load/bwk"))
            return {200, request.body == std::string("id=") + SHARE_CODE ? archiveAddress : "", ""};
        const std::size_t start = request.body.find("\r\n\r\n") + 4;
        archive = request.body.substr(start, request.body.rfind("\r\n--") - start);
        return {200, SHARE_CODE, ""};
    }

    void open(const std::string& slot, SharingSettings settings) {
        sharing = std::make_unique<ShareGameController>(services(), view, std::move(settings));
        sharing->IsShareFeatureEnabled = true;
        const std::optional<SaveGameData> stored = SaveGameData::FromJSON(store().GetValue(slot));
        header = stored.value_or(SaveGameData{});
        header.slot = slot;
        sharing->ShowSettings(header, !stored);
    }
    void open(const std::string& slot) { open(slot, {server.address(), ACCESS_CODE}); }

    /// The network runs on the real clock.
    ShareMenuState outcome() {
        const auto deadline = std::chrono::steady_clock::now() + std::chrono::seconds(30);
        const BwkWebservice& client = sharing->bwkWebservice;
        while ((client.isUploading || client.isDownloading) && std::chrono::steady_clock::now() < deadline)
            game->engine.frame();
        return view.menu.state;
    }
    ShareMenuState upload() {
        sharing->Upload(header);
        return outcome();
    }
    ShareMenuState download(const std::string& code = SHARE_CODE) {
        sharing->Download(code);
        return outcome();
    }

    std::string archive;
    bool isRefusing = false;
    LoopbackServer server{[this](const LoopbackServer::Request& request) { return serve(request); }};
    std::string archiveAddress = server.address() + "archive";
    RecordingView view;
    SaveGameData header;
    std::unique_ptr<ShareGameController> sharing;
};

TEST_F(Sharing, AnAutosaveTravelsWithItsSnapshotsIntoAnotherSlot) {
    saveWithCash(500, "1L1");
    saveWithCash(1'000, "auto");
    saveWithCash(7, "3L2");
    open("auto");
    EXPECT_FALSE(view.actions.canDownload);
    ASSERT_EQ(upload(), ShareMenuState::UploadSuccess);
    EXPECT_EQ(view.menu.code, SHARE_CODE);
    EXPECT_THAT(server.requests().front().body, HasSubstr("filename=\"saveFile.dat\""));

    open("3");
    ASSERT_EQ(download("  0a1b2c3d "), ShareMenuState::DownloadSuccess);
    EXPECT_EQ(view.menu.saveGame.value().cash, 1'000);
    platform->mood = UnreliablePlatform::Mood::Failing;
    sharing->Import(view.menu.settingsSlot, view.menu.bundle, false);
    settle();
    EXPECT_EQ(view.openedSlot, "3");
    EXPECT_EQ(bodyOf("3L2"), "");
    for (const auto& [slot, cash] : {std::pair{"3", 1'000}, {"3L1", 500}}) {
        load(slot);
        EXPECT_EQ(company().cash(), cash);
        EXPECT_EQ(company().slot, "3");
        EXPECT_TRUE(manager().flags.achievementsDisabled);
    }
}

TEST_F(Sharing, AnUnsoundArchiveChangesNothing) {
    save();
    const std::string body = bodyOf("1");
    const ArchiveEntry soundHeader{"saveHeader", store().GetValue("1")};
    open("1");
    ExpectedError expected("Invalid file in zip: ../evil");
    for (const std::string& unsound : {
             std::string("no zip"),
             Archive::zip({soundHeader, {"../evil", "text"}}),
             Archive::zip({{"saveFile", body}}),
             Archive::zip({soundHeader, {"saveFile", "{}"}}),
             Archive::zip({soundHeader, {"saveFile", body}, {"L2", "{"}}),
             Archive::zip({soundHeader, {"saveFile", body + std::string(Archive::DEFAULT_UNPACKED_LIMIT, ' ')}}),
         }) {
        archive = unsound;
        EXPECT_EQ(download(), ShareMenuState::DownloadError);
    }
    sharing->Import("1", {}, true);
    settle();
    EXPECT_EQ(bodyOf("1"), body);
}

TEST_F(Sharing, FailuresAreShownWithoutTheAccessCode) {
    save();
    open("1");
    EXPECT_EQ(download("0a1b2c3"), ShareMenuState::DownloadError);
    EXPECT_EQ(view.menu.error, "Invalid code format: BWK-0a1b2c3");
    EXPECT_EQ(download("ffffffff"), ShareMenuState::DownloadError);
    EXPECT_EQ(view.menu.error, "downloadUrl is null or empty");

    ASSERT_EQ(upload(), ShareMenuState::UploadSuccess);
    Files::write(Files::dataFolder() + "/archive.zip", archive);
    archiveAddress = "file://" + Files::dataFolder() + "/archive.zip";
    EXPECT_EQ(download(), ShareMenuState::DownloadError);

    isRefusing = true;
    EXPECT_EQ(upload(), ShareMenuState::UploadError);
    EXPECT_EQ(view.menu.error, "Refused: /api/saves/share/bwk?code=***");

    open("1", {});
    EXPECT_EQ(upload(), ShareMenuState::UploadError);
    EXPECT_EQ(download(), ShareMenuState::DownloadError);
}

TEST_F(Sharing, ADeletedSlotStaysDeleted) {
    save("1L4");
    save("1");
    open("1");
    sharing->OnButtonDelete();
    settle();
    EXPECT_FALSE(view.question.empty());
    EXPECT_FALSE(view.isLoading);

    sharing.reset();
    restart();
    EXPECT_THAT(manager().GetSaveGames(), testing::IsEmpty());
    EXPECT_NE(tryLoad("1L4"), std::nullopt);
}

} // namespace
} // namespace bwk
