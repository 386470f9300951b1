#pragma once

#include "engine/core/Log.h"

#include <string>
#include <vector>

namespace bwk {

/// Collects what is written to the log while it lives. Errors still need an `ExpectedError`.
class LogCapture {
public:
    LogCapture() = default;
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    std::vector<std::string> lines;

private:
    Subscription listening =
        Log::onMessage().subscribe([this](LogSeverity, const std::string& line) { lines.push_back(line); });
};

} // namespace bwk
