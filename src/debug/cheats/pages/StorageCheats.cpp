/*
 * Gives the cheat menu access to the platform's save slots and achievements, and loads a shared
 * game from a code. The platform calls answer through callbacks, which write to the log or start
 * the next step. Loading goes from the typed code to the web service, then to the game manager
 * with the save file it returned, and at last into the main state. Callbacks that use a page are
 * wrapped by its `lifetime`, as the page may be gone by the time the answer comes.
 */
#include "debug/cheats/pages/StorageCheats.h"

#include "debug/cheats/views/CheatScreenView.h"
#include "engine/core/Log.h"
#include "foundation/helpers/Lists.h"
#include "foundation/json/Json.h"
#include "foundation/json/JsonFields.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"

#include <limits>

namespace bwk {
namespace {

// The smallest int, so no other order can come before it.
constexpr int FIRST = std::numeric_limits<int>::min();
constexpr int NEAR_THE_TOP = FIRST + 2;

// Adds the `describe` that names the fields to be written as JSON. Only these two reach the log.
struct LoggedAchievement : PlatformAchievement {
    void describe(JsonFields& fields) {
        fields("name", name);
        fields("isLocked", isLocked);
    }
};

void LogMessage(const std::string& text) {
    Log::info("VMX: " + text);
}

// No answer at all counts as a failure, with an empty error message. In the second branch an
// answer that is present must carry an error, so reading its message is sound.
void logDeletion(const std::string& id, const std::optional<BlobWriteAnswer>& answer, const std::string& description) {
    if (answer && !answer->error)
        LogMessage("Slot Id:" + id + ", was successfully deleted!");
    else
        Log::warning("VMX Slot Id:" + id + ", was not deleted: " + (answer ? answer->error->message : "") +
                     ", desc: " + description);
}

} // namespace

VelmoraCheatView::VelmoraCheatView(PresentationServices& services)
    : CheatPage("Velmora", CheatColorSchemes::RedAndWhite, 255), mediator(services.sdkMediator), reset(services) {
    CheatGroupReference& sdk = group("sdk_grp", "Velmora SDK");
    const auto drastic = [&sdk](const char* id, const char* caption, int order, std::function<void()> action) {
        sdk.operation(id, caption, std::move(action)).order(order).colored(CheatColorSchemes::RedAndWhite);
    };
    // Empty text is found in every id, so this matches all slots.
    drastic("deleteAllSlots", "Delete all Remote Slots", FIRST, [this] { deleteSlots({}); });
    // The reset is handed over as the follow-up, so it starts after the deletions have been
    // requested.
    drastic("resetAndDeleteAllSlots", "Reset Game and Wipe all the Data", NEAR_THE_TOP,
            [this] { deleteSlots({}, [this] { reset.ResetProgress(); }); });
    drastic("listAchievements", "List Achievements", NEAR_THE_TOP, [this] { ListAchievements(); });
    // The platform has no way to lock an achievement again.
    drastic("resetAchievements", "Reset Achievements", NEAR_THE_TOP, [this] {
        // Asks for the list until one that isn't empty has arrived, and does nothing after that.
        if (!hasAchievementsList)
            ListAchievements();
    });

    sdk.operation("showVelmoraMenu", "Show Velmora Menu", [this] { mediator.ShowVelmoraUi(); });
    sdk.operation("hideVelmoraMenu", "Hide Velmora Menu", [this] { mediator.HideVelmoraUi(); });
    sdk.operation("getSlotIds", "Get Slot Ids", [this] { GetSlotIds(); });
    sdk.operation("setLocale", "Set Locale", [this] { mediator.SetLocale("en"); });
    sdk.operation("deleteKnowledgeSlot", "Delete Knowledge Slot", [this] { deleteSlots("knowledge"); })
        .colored(CheatColorSchemes::BlueAndWhite);
    sdk.operation("resolveConflict", "Resolve Conflict", [] {});
    // Shared by three entries, which therefore all log the same user id.
    const auto logPlayer = [this] { LogMessage(mediator.CurrentUserId()); };
    sdk.operation("getCurrentPlayer", "Get Current Player", logPlayer);
    sdk.operation("getPlayerIdentities", "Get Player Identities", logPlayer);
    sdk.operation("getPlayerId", "Get Player Id", logPlayer);
    sdk.operation("getVxrSdkVersion", "Get Velmora SDK Version", [this] { LogMessage(mediator.GetSdkVersion()); });
}

void VelmoraCheatView::GetSlotIds() {
    // Captures nothing of the page, so it needs no guard.
    mediator.GetSlotIds([](const BlobListAnswer& answer) {
        if (answer.error)
            Log::warning("No VMX SAVES are available: " + answer.error->message);
        else
            LogMessage("Save Slot Ids:" + Json::write(answer.ids));
    });
}

void VelmoraCheatView::deleteSlots(std::string idPart, std::function<void()> afterwards) {
    mediator.GetSlotIds(lifetime.guard([this, idPart, afterwards](const BlobListAnswer& answer) {
        if (answer.error)
            return Log::warning("No VMX SAVES are available for deleting: " + answer.error->message);
        if (answer.ids.empty())
            return Log::warning("No VMX SAVES are available  for deleting: ");
        // The text may stand anywhere in the id, and case matters. The id is bound to the
        // callback, so that each result is logged under its own slot.
        for (const std::string& id : answer.ids)
            if (id.find(idPart) != std::string::npos)
                mediator.DeleteSlot(id, std::bind_front(logDeletion, id));
        // Runs even if no id matched, and doesn't wait for the answers to the deletions.
        if (afterwards)
            afterwards();
    }));
}

void VelmoraCheatView::ListAchievements() {
    mediator.GetAchievements(lifetime.guard([this](const std::vector<PlatformAchievement>& achievements) {
        // An empty answer leaves `hasAchievementsList` false, so "Reset Achievements" will ask
        // again.
        if (achievements.empty())
            return Log::warning("No VMX ACHIEVEMENTS are available for deleting!");
        hasAchievementsList = true;
        const auto logged = BWKExtensions::map(achievements, [](const auto& one) { return LoggedAchievement{one}; });
        Log::warning("[INFO] VMX ACHIEVEMENTS: " + Json::write(logged));
    }));
}

SavegamesCheatView::SavegamesCheatView(PresentationServices& services) : CheatPage("Savegames"), services(services) {
    CheatGroupReference& codes = group("user_sharecode_group", "Load Savegame From Sharecode");
    codes.getter("share_code_value", "Sharecode:", [this] { return userSharecode; });
    codes.input("load_sharecode", "Load Sharecode", CheatType::Text,
                [this](const CheatValue& code) { LoadUserSharecode(cheatText(code)); });
}

void SavegamesCheatView::LoadUserSharecode(const std::string& code) {
    // Stored before the check, so the getter reports what was last entered, even if it was blank.
    userSharecode = code;
    // True for an empty code and for one made up of blanks alone. Any other code is sent as typed,
    // with the blanks around it.
    if (code.find_first_not_of(" \t\r\n") == std::string::npos)
        return;
    Log::info("LoadUserSharecode: " + code);
    // The service is reached through the save panel, so nothing is requested while that panel
    // doesn't exist.
    if (auto* view = services.gameController.GetUIPanel<PanelSaveGamesView>())
        view->shareGameController.bwkWebservice.LoadShareSaveFile(
            code, lifetime.guard([this](const SavegameBundle& bundle) { load(bundle.saveFile); }), Log::error);
}

void SavegamesCheatView::load(const std::string& saveFile) {
    // Runs once the save has loaded: it enters the main state first, and then clears away the
    // cheat menu and the platform's own overlay. A failed load leaves all three as they are.
    const auto enterOffice = [this] {
        services.gameController.ChangeStateNoFade(GameStates::Main);
        CheatScreenView::CloseView();
        services.sdkMediator.HideVelmoraUi();
    };
    services.gameManager.loadActionData(saveFile, lifetime.guard(enterOffice),
                                        [](const std::string&) { Log::error("Failed to load savegame!"); });
}

} // namespace bwk
