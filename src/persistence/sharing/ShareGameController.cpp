/*
 * Takes a save slot through deletion, sharing and import, and shows the progress through one
 * `menu` record that is handed to the view. `ShowSettings` has to come first, because the button
 * handlers work on the header it stores. An upload collects its bundle from the data store, while
 * a downloaded one is checked, put into the menu, and checked again on import. Deleting and
 * importing use the same chain of writes: the slot, then its snapshots one by one, then a commit,
 * each started by the answer to the step before.
 */
#include "persistence/sharing/ShareGameController.h"

#include "engine/system/Unicode.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/DateTimeExtensions.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"

#include <nlohmann/json.hpp>

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::ShareGameController"};

constexpr const char* UNSOUND_BUNDLE = "The shared game is damaged and cannot be loaded.";

/// Edits the text rather than a record, so that whatever this version does not know of survives the import.
std::string convertSaveFileForImport(const std::string& body, const std::string& slot, bool disableAchievements) {
    // An absent snapshot has no tree to edit and must stay empty, which `isSound` accepts.
    if (body.empty())
        return {};
    // The ordered tree keeps the keys in the order of the text, where the plain `json` type would
    // sort them.
    nlohmann::ordered_json tree = Json::parseTree(body);
    // The body names its slot in two places, and both have to match the slot it is written to.
    // Assigning with `[]` adds a key that is not there yet.
    tree["slot"] = slot;
    tree["company"]["slot"] = slot;
    tree["flags"]["achievementsDisabled"] = disableAchievements;
    return Json::printTree(tree);
}

} // namespace

void ShareGameController::ShowSettings(const SaveGameData& header, bool isEmptySlot) {
    saveGame = header;
    menu.settingsSlot = header.slot;
    // Searches within the name, so a slot that merely contains the autosave name also counts as
    // one and is not offered as a target for downloads.
    const bool isAutosave = header.slot.find(DataStore::SAVE_SLOT_AUTO) != std::string::npos;
    view.showSlotActions({.title = isEmptySlot ? BWKExtensions::localize("Download") : GetTitleString(),
                          .canShare = IsShareFeatureEnabled && !isEmptySlot,
                          .canDownload = IsShareFeatureEnabled && !isAutosave,
                          .canDelete = !isEmptySlot});
}

std::string ShareGameController::GetTitleString() const {
    return saveGame.companyName + " - " + DateTimeExtensions::TimeSince(saveGame.saveTime.toWallTime());
}

void ShareGameController::OnButtonShare() {
    openShareMenu(ShareMenuState::ConfirmUpload);
}

void ShareGameController::OnButtonDownloadShare() {
    openShareMenu(ShareMenuState::ConfirmDownload);
}

void ShareGameController::openShareMenu(ShareMenuState state) {
    view.hideSlotActions();
    menu.state = state;
    // Puts the slot's own game back, since an earlier download may have left its header here.
    menu.saveGame = saveGame;
    view.showShareMenu(menu);
}

// The view gets the menu at once, so the code, error or bundle for a state must be set before
// entering it.
void ShareGameController::enter(ShareMenuState state) {
    menu.state = state;
    view.updateShareMenu(menu);
}

void ShareGameController::fail(ShareMenuState state, const std::string& error) {
    menu.error = error;
    enter(state);
}

void ShareGameController::OnButtonDelete() {
    view.hideSlotActions();
    view.confirm(GetTitleString(), BWKExtensions::LocalizeTerm(DELETE_SAVE_MSG),
                 lifetime.guard([this] { DeleteSaveSlot(); }));
}

void ShareGameController::DeleteSaveSlot() {
    // Used for success and failure alike, so the loading overlay is taken away in both cases.
    const auto reopenLoadView = [this] {
        view.setLoadingVisible(false);
        services.gameManager.openLoadView();
    };
    view.setLoadingVisible(true);
    DeleteSaveSlot(saveGame.slot, reopenLoadView, [reopenLoadView](const std::string& error) {
        reopenLoadView();
        logger.ErrorDefault(error);
    });
}

void ShareGameController::DeleteSaveSlot(const std::string& slot, Callback callback, TextCallback failure) {
    // The empty bundle turns deletion into an overwrite: body, header and all four snapshots are
    // replaced by empty texts.
    overwriteSaveSlot(slot, {}, std::move(callback), std::move(failure));
}

/// Only a file that cannot be written stops the work. The cloud may lag behind.
void ShareGameController::overwriteSaveSlot(const std::string& slot, const SavegameBundle& bundle, Callback complete,
                                            TextCallback failure) {
    // Captures copies of the slot, bundle and callbacks, because the references passed in may be
    // gone by the time the store answers.
    const auto next = [=, this](SlotSaveOutcome outcome, const std::string& error) {
        if (outcome == SlotSaveOutcome::Failed)
            return InvokeSafeNoWarning(failure, error);
        // With this outcome the snapshots are left alone, yet the work still counts as complete.
        if (outcome == SlotSaveOutcome::ReplacedByCloud)
            return commitThen(complete);
        writeSnapshots(slot, bundle, 1, complete, failure);
    };
    services.dataStore.saveSlot(slot, bundle.saveFile, bundle.saveHeader, lifetime.guard(next));
}

void ShareGameController::commitThen(Callback next) {
    services.dataStore.commit(lifetime.guard([next = std::move(next)] { InvokeSafeNoWarning(next); }));
}

void ShareGameController::writeSnapshots(const std::string& slot, const SavegameBundle& bundle, int level,
                                         Callback complete, TextCallback failure) {
    // Levels run from 1 to 4 and are stored at index `level - 1`. The call with level 5 writes
    // nothing more and commits.
    if (level > SavegameBundle::SNAPSHOT_COUNT)
        return commitThen(complete);
    const auto next = [=, this](SlotSaveOutcome outcome, const std::string& error) {
        // The slot itself has been saved by now, perhaps with some snapshots, so that work is
        // committed before the failure is reported.
        if (outcome == SlotSaveOutcome::Failed)
            commitThen([failure, error] { InvokeSafeNoWarning(failure, error); });
        else
            writeSnapshots(slot, bundle, level + 1, complete, failure);
        // NOLINTNEXTLINE(clang-analyzer-cplusplus.NewDeleteLeaks): the std::function owns it.
    };
    services.dataStore.saveSlot(DataStore::snapshotId(slot, level), bundle.snapshots[level - 1], std::nullopt,
                                lifetime.guard(next));
}

void ShareGameController::Upload(const SaveGameData& header) {
    enter(ShareMenuState::IsUploading);
    const auto onError = [this](const std::string& error) {
        logger.WarnDefault("OnUploadError: " + error);
        fail(ShareMenuState::UploadError, error);
    };
    const auto onCode = [this](const std::string& code) {
        menu.code = code;
        enter(ShareMenuState::UploadSuccess);
    };
    SavegameBundle bundle;
    // Building the bundle throws at once, before any request is made. The popup then goes from
    // uploading to the error state by the same route as a failed request.
    try {
        bundle = CreateSaveGameBundle(header.slot);
    } catch (const std::runtime_error& error) {
        return onError(error.what());
    }
    bwkWebservice.UploadShare(bundle, onCode, onError);
}

SavegameBundle ShareGameController::CreateSaveGameBundle(const std::string& slot) const {
    DataStore& dataStore = services.dataStore;
    const auto bodyOf = [&dataStore](const std::string& id) {
        return dataStore.TryGetValueFromLocalCache(dataStore.GetProperSlotIdWithPrefix(id));
    };
    SavegameBundle bundle;
    bundle.saveHeader = dataStore.GetValue(slot);
    bundle.saveFile = bodyOf(slot);
    // Parsing refuses a body that is no game before it is uploaded, and gives the slot name needed
    // below for an autosave.
    const std::shared_ptr<SaveData> game = SaveData::tryFromJSON(bundle.saveFile, services);
    if (!game)
        throw std::runtime_error("Failed to create SaveGame bundle.");

    // Snapshots are kept under the company's own slot, which the body of an autosave names. If
    // that name is the autosave slot again, there is no place to take them from.
    const std::string ownSlot = slot == DataStore::SAVE_SLOT_AUTO ? game->slot : slot;
    if (ownSlot == DataStore::SAVE_SLOT_AUTO)
        throw std::runtime_error("not supported");
    for (int level = 1; level <= SavegameBundle::SNAPSHOT_COUNT; ++level)
        bundle.snapshots[level - 1] = bodyOf(DataStore::snapshotId(ownSlot, level));
    return bundle;
}

bool ShareGameController::ValidateCode(std::string& code) {
    code = Unicode::trim(code);
    if (code.empty())
        return false;
    if (!code.starts_with(CODE_PREFIX))
        code = CODE_PREFIX + code;
    // "1a2b3c4d" has 8 units and gets the 4 of the prefix, which makes 12 and passes. The prefix
    // is matched by case: "bwk-1a2b3c4d" gets a second one, comes to 16 and fails. The caller's
    // string stays changed either way.
    return Unicode::lengthInUtf16(code) == CODE_LENGTH;
}

void ShareGameController::Download(std::string code) {
    if (!ValidateCode(code))
        return fail(ShareMenuState::DownloadError, "Invalid code format: " + code);
    enter(ShareMenuState::IsDownloading);
    bwkWebservice.LoadShareSaveFile(
        code, [this](const SavegameBundle& bundle) { OnDownloadSuccess(bundle); },
        [this](const std::string& error) { fail(ShareMenuState::DownloadError, error); });
}

void ShareGameController::OnDownloadSuccess(const SavegameBundle& bundle) {
    // Checked before the menu is touched, so a refused bundle leaves the previous one in place.
    if (!isSound(bundle))
        return fail(ShareMenuState::DownloadError, UNSOUND_BUNDLE);
    menu.bundle = bundle;
    menu.saveGame = SaveGameData::FromJSON(bundle.saveHeader);
    // `saveGame` without `menu` is still the game of the opened slot, not the downloaded one. The
    // result is empty when the slot has no readable header.
    menu.existingSaveGame = SaveGameData::FromJSON(services.dataStore.GetValue(saveGame.slot));
    enter(ShareMenuState::DownloadSuccess);
}

bool ShareGameController::isSound(const SavegameBundle& bundle) const {
    const auto isGame = [this](const std::string& body) { return SaveData::tryFromJSON(body, services) != nullptr; };
    const auto isGameOrNothing = [isGame](const std::string& body) { return body.empty() || isGame(body); };
    return SaveGameData::FromJSON(bundle.saveHeader) && isGame(bundle.saveFile) &&
           std::ranges::all_of(bundle.snapshots, isGameOrNothing);
}

void ShareGameController::Import(const std::string& targetSlot, const SavegameBundle& bundle, bool enableAchievements) {
    logger.InfoDefault("Import SavegameBundle");
    // Nothing has been written yet, so refusing here leaves the slot as it was. The `value()`
    // below also relies on the header having been parsed.
    if (!isSound(bundle))
        return fail(ShareMenuState::DownloadError, UNSOUND_BUNDLE);

    SavegameBundle converted = bundle;
    SaveGameData header = SaveGameData::FromJSON(bundle.saveHeader).value();
    header.slot = targetSlot;
    converted.saveHeader = header.ToJSON();
    // The flag in the save has the opposite sense of the parameter, hence the negation. The
    // snapshots get the same slot and flag as the body.
    converted.saveFile = convertSaveFileForImport(bundle.saveFile, targetSlot, !enableAchievements);
    for (std::string& snapshot : converted.snapshots)
        snapshot = convertSaveFileForImport(snapshot, targetSlot, !enableAchievements);

    // Runs after a failed write as well as after a good one. It holds its own copy of the slot
    // name, as the answer may come later.
    const auto openSlot = [this, targetSlot] { view.LoadSlot(targetSlot); };
    overwriteSaveSlot(targetSlot, converted, openSlot, [openSlot](const std::string&) { openSlot(); });
}

} // namespace bwk
