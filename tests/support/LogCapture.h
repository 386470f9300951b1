#pragma once

#include "engine/core/Log.h"

#include <string>
#include <vector>

namespace bwk {

/// Collects what is written to the log while it lives, from some severity up. Errors still need an `ExpectedError`.
class LogCapture {
public:
    explicit LogCapture(LogSeverity lowest = LogSeverity::Info) : lowest(lowest) {}
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    std::vector<std::string> lines;

private:
    LogSeverity lowest;
    Subscription listening = Log::onMessage().subscribe([this](LogSeverity severity, const std::string& line) {
        if (severity >= lowest)
            lines.push_back(line);
    });
};

} // namespace bwk
