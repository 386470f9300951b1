/*
 * Trades a bundle for a share code and a share code for a bundle, with the parts packed as entries
 * of one zip. `UploadShare` and `LoadShareSaveFile` start coroutines in `routines`, and `fetch`
 * waits frame by frame for its transfer. An upload needs one request; a download needs two, the
 * first to turn the code into an address and the second to get the archive from there. Errors
 * climb as exceptions to `upload` or `download`, which lower the busy flag and fill the debug
 * texts before they run a callback.
 */
#include "persistence/sharing/BwkWebservice.h"

#include "engine/system/Archive.h"
#include "engine/system/Desktop.h"
#include "engine/system/HttpTransfer.h"
#include "engine/system/Unicode.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"

#include <cstdlib>

namespace bwk {
namespace {

using CommonExtensions::InvokeSafe;

constexpr Logger logger{"bwk::BwkWebservice"};

constexpr const char* UPLOAD_FUNCTION = "saves/share/bwk";
constexpr const char* DOWNLOAD_FUNCTION = "saves/load/bwk";
constexpr const char* HEADER_ENTRY = "saveHeader";
constexpr const char* BODY_ENTRY = "saveFile";
constexpr std::string_view BYTE_ORDER_MARK = "\xEF\xBB\xBF";

// Entry names count from 1, so index 0 is "L1" and index 3 is "L4". `pack` and `partNamed` both
// use this, which keeps writing and reading in step.
std::string snapshotEntry(std::size_t index) {
    return "L" + std::to_string(index + 1);
}

/// Null for a name that is no part of a bundle.
std::string* partNamed(SavegameBundle& bundle, const std::string& name) {
    for (std::size_t index = 0; index < bundle.snapshots.size(); ++index) {
        if (name == snapshotEntry(index))
            return &bundle.snapshots[index];
    }
    if (name == HEADER_ENTRY)
        return &bundle.saveHeader;
    return name == BODY_ENTRY ? &bundle.saveFile : nullptr;
}

std::string environmentValue(const char* name) {
    // `getenv` gives null for an unset variable, from which no string may be built. The empty text
    // used instead makes `callFunction` refuse to send.
    const char* value = std::getenv(name);
    return value ? value : "";
}

} // namespace

SharingSettings SharingSettings::fromEnvironment() {
    return {environmentValue("BRINDLEWICK_SHARE_ADDRESS"), environmentValue("BRINDLEWICK_SHARE_ACCESS_CODE")};
}

// The result contains the access code, so it must not be logged or shown.
std::string BwkWebservice::GetFunctionUrl(const std::string& functionPath) const {
    return settings.baseAddress + "api/" + functionPath + "?code=" + settings.accessCode;
}

void BwkWebservice::UploadShare(const SavegameBundle& bundle, TextCallback onCode, TextCallback onError) {
    routines.start(upload(bundle, std::move(onCode), std::move(onError)));
}

void BwkWebservice::LoadShareSaveFile(const std::string& shareCode, BundleCallback onBundle, TextCallback onError) {
    routines.start(download(shareCode, std::move(onBundle), std::move(onError)));
}

// The parameters are taken by value because the coroutine outlives the call that started it, and
// references could dangle after the first wait.
Routine BwkWebservice::upload(SavegameBundle bundle, TextCallback onCode, TextCallback onError) {
    isUploading = true;
    std::string shareCode;
    std::optional<std::string> error;
    try {
        HttpRequest request;
        request.parts.push_back(
            {BODY_ENTRY, pack(bundle), std::string(BODY_ENTRY) + ".dat", "application/octet-stream"});
        // The answer is written through a pointer to a local. That local stays alive in this
        // coroutine's frame while the call is awaited.
        Routine call = callFunction(UPLOAD_FUNCTION, std::move(request), &shareCode);
        co_await call;
        // A request can succeed with an empty body, which leaves no code to hand out and so counts
        // as an error.
        if (shareCode.empty())
            error = "downloadHandler == null";
    } catch (const ArchiveError&) {
        error = "data == null";
        logger.ErrorDefault(*error);
    } catch (const std::runtime_error& failure) {
        error = failure.what();
    }
    // Lowered before the callback runs, so that a callback may start the next upload without
    // having its flag cleared afterwards.
    isUploading = false;

    debugOutputUpload = error.value_or("Upload successful");
    if (!error)
        debugShareCodeFromUpload = shareCode;
    InvokeSafe(error ? onError : onCode, error.value_or(shareCode));
}

Routine BwkWebservice::download(std::string shareCode, BundleCallback onBundle, TextCallback onError) {
    isDownloading = true;
    std::optional<SavegameBundle> bundle;
    try {
        HttpRequest archiveRequest;
        // An empty code asks the service nothing. The address then stays empty and is refused
        // below.
        if (!shareCode.empty()) {
            const HttpFields fields{{"id", shareCode}};
            Routine call = callFunction(DOWNLOAD_FUNCTION, HttpRequest::form({}, fields), &archiveRequest.address);
            co_await call;
        }
        // The whole response body serves as the address, so white space around it has to go.
        archiveRequest.address = Unicode::trim(archiveRequest.address);
        if (archiveRequest.address.empty())
            throw std::runtime_error("downloadUrl is null or empty");
        // The query of a download address is what grants access to it.
        debugOutputDownload = "downloadUrl: " + archiveRequest.address.substr(0, archiveRequest.address.find('?'));
        logger.InfoDefault(debugOutputDownload);

        std::string archive;
        Routine transfer = fetch(std::move(archiveRequest), &archive);
        co_await transfer;
        bundle = unpack(archive);
    } catch (const std::runtime_error& failure) {
        debugOutputDownload = failure.what();
    }
    isDownloading = false;

    // `bundle` is filled only when `unpack` has returned; otherwise the debug text holds the
    // reason. That text is passed as a copy, since a callback that starts another download changes
    // the field.
    if (bundle)
        InvokeSafe(onBundle, *bundle);
    else
        InvokeSafe(onError, std::string(debugOutputDownload));
}

Routine BwkWebservice::callFunction(std::string functionPath, HttpRequest request, std::string* answer) {
    if (settings.baseAddress.empty() || settings.accessCode.empty())
        throw std::runtime_error("Save sharing has not been set up.");
    request.address = GetFunctionUrl(functionPath);
    Routine transfer = fetch(std::move(request), answer);
    co_await transfer;
}

/// Throws the service's own words when a request fails, or else the connection's.
Routine BwkWebservice::fetch(HttpRequest request, std::string* answer) {
    // `response` below refers into this object, which therefore has to live until the body or the
    // error has been read.
    const HttpTransfer transfer(request);
    while (!transfer.isDone())
        co_await nextFrame();
    const HttpResponse& response = transfer.response();
    if (!response.error) {
        *answer = response.body;
        co_return;
    }
    // An error page may well quote the address that was asked for.
    std::string reason = response.body.empty() ? *response.error : response.body;
    // The code can be quoted as it is or in its escaped form, so both are masked. It is not empty
    // here, because `callFunction` has already refused an empty one.
    for (const std::string& secret : {settings.accessCode, HttpRequest::escape(settings.accessCode)})
        reason = StringExtensions::Replace(reason, secret, "***");
    throw std::runtime_error(reason);
}

std::string BwkWebservice::pack(const SavegameBundle& bundle) const {
    std::vector<ArchiveEntry> entries;
    if (enableDebugUI)
        entries.push_back({"test.txt", "Hello world from " + Desktop::operatingSystem()});
    entries.push_back({HEADER_ENTRY, bundle.saveHeader});
    entries.push_back({BODY_ENTRY, bundle.saveFile});
    // Empty snapshots get no entry: with only the first and third filled, the zip holds "L1" and
    // "L3". `unpack` leaves the others empty, so the bundle comes back the same.
    for (std::size_t index = 0; index < bundle.snapshots.size(); ++index) {
        if (!bundle.snapshots[index].empty())
            entries.push_back({snapshotEntry(index), bundle.snapshots[index]});
    }
    return Archive::zip(entries);
}

SavegameBundle BwkWebservice::unpack(const std::string& archive) {
    SavegameBundle bundle;
    debugOutputDownload = "Zip Content:\n";
    for (const auto& [name, text] : Archive::unzip(archive)) {
        debugOutputDownload += name + "\n";
        // An unknown name is logged and skipped, so the test entry of a debug upload does not
        // spoil a download. Parts without an entry stay empty; whether the bundle is complete is
        // not judged here.
        if (std::string* part = partNamed(bundle, name))
            *part = text.substr(text.starts_with(BYTE_ORDER_MARK) ? BYTE_ORDER_MARK.size() : 0);
        else
            logger.ErrorDefault("Invalid file in zip: " + name);
    }
    return bundle;
}

} // namespace bwk
