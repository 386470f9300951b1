/*
 * Writes messages to stderr from a lowest severity upwards, and passes each one to the listeners
 * of `onMessage`.
 */
#include "engine/core/Log.h"

#include <fmt/format.h>

#include <cstdio>
#include <cstdlib>

namespace bwk::Log {
namespace {

LogSeverity terminalSeverity() {
    // Read once, at the first message. Being set is enough, whatever the value.
    static const LogSeverity lowest = std::getenv("BRINDLEWICK_VERBOSE") ? LogSeverity::Info : LogSeverity::Warning;
    return lowest;
}

std::string_view label(LogSeverity severity) {
    switch (severity) {
        case LogSeverity::Info: return "info";
        case LogSeverity::Warning: return "warning";
        case LogSeverity::Error: break;
    }
    // Errors break out to here, so every path returns a label.
    return "error";
}

} // namespace

void write(LogSeverity severity, std::string_view message) {
    if (severity >= terminalSeverity())
        std::fputs(fmt::format("{}: {}\n", label(severity), message).c_str(), stderr);
    // Listeners get messages that the terminal leaves out, too.
    onMessage()(severity, std::string(message));
}

void info(std::string_view message) {
    write(LogSeverity::Info, message);
}

void warning(std::string_view message) {
    write(LogSeverity::Warning, message);
}

void error(std::string_view message) {
    write(LogSeverity::Error, message);
}

Event<LogSeverity, const std::string&>& onMessage() {
    // Made on first use, so other static objects can log during start-up.
    static Event<LogSeverity, const std::string&> event;
    return event;
}

} // namespace bwk::Log
