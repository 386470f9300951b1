#pragma once

#include "engine/core/Lifetime.h"

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class IWebClient;
struct HttpResponse;

/// Downloads pictures and keeps them in the data folder, with an index in the preferences.
class WWWCachedTextureLoader {
public:
    using DownloadSuccessDelegate = std::function<void(const std::string& png)>;
    using DownloadErrorDelegate = std::function<void()>;

    explicit WWWCachedTextureLoader(IWebClient& web);

    /// Answers from the cache if it can. Downloads of one address share their request.
    void Download(const std::string& url, DownloadSuccessDelegate onSuccess, DownloadErrorDelegate onError);
    /// The stored PNG; empty, with an error, when the cache has none that can be read.
    std::string GetCachedTextureBytes(const std::string& url) const;

private:
    struct Waiter {
        DownloadSuccessDelegate onSuccess;
        DownloadErrorDelegate onError;
    };

    void finishDownload(const std::string& url, const HttpResponse& response);
    std::optional<std::string> readFromCache(const std::string& url);
    void addToCache(const std::string& url, const std::string& png);

    IWebClient& web;
    std::map<std::string, std::string> cachedPathsByUrl;
    std::map<std::string, std::vector<Waiter>> waitersByUrl;
    Lifetime lifetime;
};

} // namespace bwk
