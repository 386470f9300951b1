#pragma once

#include "persistence/records/SaveGameData.h"
#include "persistence/sharing/SavegameBundle.h"

#include <functional>
#include <optional>
#include <string>

namespace bwk {

enum class ShareMenuState {
    ConfirmUpload,
    IsUploading,
    UploadSuccess,
    UploadError,
    ConfirmDownload,
    IsDownloading,
    DownloadSuccess,
    DownloadError,
};

/// What the popup of a save slot offers.
struct SlotActions {
    std::string title;
    bool canShare = false;
    bool canDownload = false;
    bool canDelete = false;
};

/// All that the share popup shows.
struct ShareMenu {
    ShareMenuState state = ShareMenuState::ConfirmUpload;
    /// The slot that the popup was opened for, into which a download is imported.
    std::string settingsSlot;
    /// The game that is about to be uploaded, or has been downloaded.
    std::optional<SaveGameData> saveGame;
    /// The game that importing the download would replace.
    std::optional<SaveGameData> existingSaveGame;
    SavegameBundle bundle;
    std::string code;
    std::string error;
};

/// The load view and its two popups, as `ShareGameController` sees them.
class IShareView {
public:
    virtual ~IShareView() = default;

    virtual void showSlotActions(const SlotActions& actions) = 0;
    virtual void hideSlotActions() = 0;
    virtual void showShareMenu(const ShareMenu& menu) = 0;
    /// Redraws the share popup, without opening it if the player has closed it.
    virtual void updateShareMenu(const ShareMenu& menu) = 0;

    /// Asks yes or no; the back key counts as no.
    virtual void confirm(const std::string& title, const std::string& text, std::function<void()> onYes) = 0;
    virtual void setLoadingVisible(bool visible) = 0;
    virtual void LoadSlot(const std::string& slot) = 0;
};

} // namespace bwk
