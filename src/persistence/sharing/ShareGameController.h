#pragma once

#include "engine/core/Lifetime.h"
#include "persistence/sharing/BwkWebservice.h"
#include "persistence/sharing/IShareView.h"

namespace bwk {

struct RulesServices;

/// What stands behind the settings button of a save slot: deleting it, sharing it by code, and replacing it with a game
/// that someone else has shared.
class ShareGameController {
public:
    using Callback = std::function<void()>;
    using TextCallback = std::function<void(const std::string&)>;

    static constexpr const char* DELETE_SAVE_MSG = "ui/gmsv_del_cfrm_msg";
    static constexpr const char* CODE_PREFIX = "BWK-";
    static constexpr std::size_t CODE_LENGTH = 12;

    ShareGameController(RulesServices& services, IShareView& view,
                        SharingSettings settings = SharingSettings::fromEnvironment())
        : bwkWebservice(std::move(settings)), services(services), view(view) {}

    /// Off until the debug tools switch it on; a slot can then only be deleted.
    bool IsShareFeatureEnabled = false;
    BwkWebservice bwkWebservice;

    // The slot's popup and its buttons.
    void ShowSettings(const SaveGameData& header, bool isEmptySlot);
    void OnButtonShare();
    void OnButtonDownloadShare();
    void OnButtonDelete();
    std::string GetTitleString() const;

    // Deleting.
    /// Empties the slot of the open popup behind the loading overlay, and reopens the load view.
    void DeleteSaveSlot();
    /// Empties a slot with its header and snapshots.
    void DeleteSaveSlot(const std::string& slot, Callback callback, TextCallback failure);

    // Sharing.
    void Upload(const SaveGameData& header);
    /// An autosave travels with the snapshots of its company's own slot. Throws when the slot cannot be shared.
    SavegameBundle CreateSaveGameBundle(const std::string& slot) const;

    // Receiving.
    /// Trims the code and gives it its prefix, and tells whether it then has the right length.
    static bool ValidateCode(std::string& code);
    void Download(std::string code);
    /// Writes the bundle into a slot and loads it. A bundle that is not a sound save is refused, and changes nothing.
    void Import(const std::string& targetSlot, const SavegameBundle& bundle, bool enableAchievements);

private:
    void openShareMenu(ShareMenuState state);
    void enter(ShareMenuState state);
    void fail(ShareMenuState state, const std::string& error);
    void OnDownloadSuccess(const SavegameBundle& bundle);
    bool isSound(const SavegameBundle& bundle) const;
    void overwriteSaveSlot(const std::string& slot, const SavegameBundle& bundle, Callback complete,
                           TextCallback failure);
    void writeSnapshots(const std::string& slot, const SavegameBundle& bundle, int level, Callback complete,
                        TextCallback failure);
    void commitThen(Callback next);

    RulesServices& services;
    IShareView& view;
    SaveGameData saveGame;
    ShareMenu menu;
    Lifetime lifetime;
};

} // namespace bwk
