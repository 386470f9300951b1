/*
 * Fetches pictures by URL and keeps them as PNG files, with an index from URL to path that is
 * stored in the preferences. `Download` answers from the cache if it can; otherwise it queues the
 * caller and sends one request per URL, however many callers wait. `finishDownload` then stores
 * the picture and answers them all.
 */
#include "foundation/online/WWWCachedTextureLoader.h"

#include "engine/system/Files.h"
#include "engine/system/Png.h"
#include "engine/system/Preferences.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/online/IWebClient.h"
#include "foundation/toolbox/Ticks.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::WWWCachedTextureLoader"};
constexpr auto INDEX_KEY = "CachedTexturesDictionary";

// Empty both when the transfer failed and when the body is no picture. What comes back, and is
// later cached, is the output of `Png::encode`, not the bytes that were received.
std::optional<std::string> pictureOf(const std::string& url, const HttpResponse& response) {
    if (response.error) {
        logger.ErrorServices(fmt::format("Unable to download texture: {} - error: {}", url, *response.error));
        return std::nullopt;
    }
    auto png = Png::encode(response.body);
    if (!png)
        logger.ErrorDefault(fmt::format("The given url ({}) didn't point to a valid texture.", url));
    return png;
}

} // namespace

WWWCachedTextureLoader::WWWCachedTextureLoader(IWebClient& web) : web(web) {
    // Without exceptions, text that cannot be parsed gives a discarded value, which is no object,
    // so a damaged index just means starting with an empty cache.
    const auto index = nlohmann::json::parse(Preferences::getString(INDEX_KEY), nullptr, /*allow_exceptions=*/false);
    if (!index.is_object())
        return;
    for (const auto& [url, path] : index.items())
        if (path.is_string())
            cachedPathsByUrl[url] = path.get<std::string>();
}

// A missing delegate only draws a warning: the picture is still fetched and cached. On a cache hit
// the success delegate runs before this method returns.
void WWWCachedTextureLoader::Download(const std::string& url, DownloadSuccessDelegate onSuccess,
                                      DownloadErrorDelegate onError) {
    if (!onSuccess)
        logger.WarnDefault("downloadSuccessDelegate == null. There will be no notification about the finished download "
                           "in case of success.");
    if (!onError)
        logger.WarnDefault("downloadErrorDelegate == null. There will be no notification about the finished download "
                           "in case of error.");

    if (const auto png = readFromCache(url)) {
        CommonExtensions::InvokeSafeNoWarning(onSuccess, *png);
        return;
    }
    auto& waiters = waitersByUrl[url];
    waiters.push_back({std::move(onSuccess), std::move(onError)});
    // More than one waiter means that a request is already on its way. Of three calls for one URL,
    // the first finds a size of 1 and sends; the others find 2 and 3 and just wait.
    if (waiters.size() > 1)
        return;
    HttpRequest request;
    request.address = url;
    // The URL is captured by value, since the caller's string may be gone when the answer comes.
    web.send(request, lifetime.guard([this, url](const HttpResponse& response) { finishDownload(url, response); }));
}

// Never downloads, and returns the file's bytes without checking that they are a picture. A
// missing entry, an unreadable file and an empty file all give an empty string and an error in the
// log.
std::string WWWCachedTextureLoader::GetCachedTextureBytes(const std::string& url) const {
    const auto entry = cachedPathsByUrl.find(url);
    const auto bytes = entry == cachedPathsByUrl.end() ? std::nullopt : Files::read(entry->second);
    if (!bytes)
        logger.ErrorDefault(fmt::format(
            "Texture with url '{}' was not found in cache. You should download it instead. Returning empty byte array.",
            url));
    else if (bytes->empty())
        logger.ErrorDefault(fmt::format(
            "Failed to read texture from location '{}'. The returned byte[] is null or empty.", entry->second));
    return bytes.value_or("");
}

void WWWCachedTextureLoader::finishDownload(const std::string& url, const HttpResponse& response) {
    const auto png = pictureOf(url, response);
    // Cached before the waiters are told, so that a delegate asking for the same URL again can be
    // served from the cache.
    if (png)
        addToCache(url, *png);
    // Taken out of the map before the delegates run. One that calls `Download` again after a
    // failure thus starts a new list and a new request, and does not alter the list being walked.
    const auto finished = waitersByUrl.extract(url);
    for (const Waiter& waiter : finished.mapped()) {
        if (png)
            CommonExtensions::InvokeSafeNoWarning(waiter.onSuccess, *png);
        else
            CommonExtensions::InvokeSafeNoWarning(waiter.onError);
    }
}

std::optional<std::string> WWWCachedTextureLoader::readFromCache(const std::string& url) {
    const auto entry = cachedPathsByUrl.find(url);
    if (entry == cachedPathsByUrl.end())
        return std::nullopt;
    if (const auto bytes = Files::read(entry->second))
        if (auto png = Png::encode(*bytes))
            return png;
    // The file is gone or is no picture, so the entry is dropped and `Download` fetches it anew.
    // The stored index follows at the next `addToCache`.
    cachedPathsByUrl.erase(entry);
    return std::nullopt;
}

void WWWCachedTextureLoader::addToCache(const std::string& url, const std::string& png) {
    // Keeps what follows the last slash: "pictures/cat.png" gives "cat.png". Without a slash,
    // `npos + 1` wraps to 0 and the whole URL is used.
    const std::string name = Files::escapeName(url.substr(url.rfind('/') + 1));
    const std::string path = fmt::format("{}/cached_{}_{}", Files::dataFolder(), currentTicks(), name);
    try {
        Files::write(path, png);
        // Entered only after the write, so the index gains no path to a file that failed to be
        // written. The waiters get their picture even then.
        cachedPathsByUrl[url] = path;
    } catch (const FileError& failure) {
        logger.ErrorServices(fmt::format("Cannot write texture to cache: {} - {}", name, failure.what()));
    }
    Preferences::setString(INDEX_KEY, nlohmann::json(cachedPathsByUrl).dump());
}

} // namespace bwk
