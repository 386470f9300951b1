#pragma once

#include "engine/core/routines/Scheduler.h"
#include "persistence/sharing/SavegameBundle.h"

#include <functional>
#include <string>

namespace bwk {

struct HttpRequest;

/// Where the sharing service is. While either text is empty, every request fails.
struct SharingSettings {
    /// Ends so that "api/" can follow.
    std::string baseAddress;
    /// A secret: it goes into no log and no error text.
    std::string accessCode;

    static SharingSettings fromEnvironment();
};

/// The client of the web service that trades a zipped save for a short code. Each request ends in one callback.
class BwkWebservice {
public:
    using TextCallback = std::function<void(const std::string&)>;
    using BundleCallback = std::function<void(const SavegameBundle&)>;

    explicit BwkWebservice(SharingSettings settings = SharingSettings::fromEnvironment())
        : settings(std::move(settings)) {}

    void UploadShare(const SavegameBundle& bundle, TextCallback onCode, TextCallback onError);
    void LoadShareSaveFile(const std::string& shareCode, BundleCallback onBundle, TextCallback onError);
    std::string GetFunctionUrl(const std::string& functionPath) const;

    bool isUploading = false;
    bool isDownloading = false;

    // What the debug panel shows. Switching it on also adds a test entry to uploads.
    bool enableDebugUI = false;
    std::string debugShareCodeForDownload = "BWK-3f9a61c0";
    std::string debugShareCodeFromUpload;
    std::string debugOutputDownload;
    std::string debugOutputUpload;

private:
    Routine upload(SavegameBundle bundle, TextCallback onCode, TextCallback onError);
    Routine download(std::string shareCode, BundleCallback onBundle, TextCallback onError);
    Routine callFunction(std::string functionPath, HttpRequest request, std::string* answer);
    Routine fetch(HttpRequest request, std::string* answer);
    std::string pack(const SavegameBundle& bundle) const;
    SavegameBundle unpack(const std::string& archive);

    SharingSettings settings;
    RoutineGroup routines;
};

} // namespace bwk
