#pragma once

#include "engine/core/routines/Scheduler.h"
#include "foundation/online/IWebClient.h"

namespace bwk {

/// Sends requests through the engine. Those that are still on their way when it ends are abandoned.
class WebClient : public IWebClient {
public:
    void send(const HttpRequest& request, std::function<void(const HttpResponse&)> onDone) override {
        transfers.start(transfer(request, std::move(onDone)));
    }

private:
    static Routine transfer(HttpRequest request, std::function<void(const HttpResponse&)> onDone) {
        const HttpTransfer transfer(request);
        while (!transfer.isDone())
            co_await nextFrame();
        onDone(transfer.response());
    }

    RoutineGroup transfers;
};

} // namespace bwk
