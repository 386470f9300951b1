#pragma once

#include "engine/system/HttpTransfer.h"

#include <functional>

namespace bwk {

/// Sends a web request and calls back, on the main thread, once it has ended either way.
class IWebClient {
public:
    virtual ~IWebClient() = default;

    virtual void send(const HttpRequest& request, std::function<void(const HttpResponse&)> onDone) = 0;
};

} // namespace bwk
