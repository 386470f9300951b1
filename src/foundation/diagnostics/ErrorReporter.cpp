/*
 * Builds error reports and hands them to the web client as form posts. ReportError needs a report
 * URL and an application name, and logs an error and drops the report without them.
 * ReportFullSystemInfo gathers facts about the computer into one text and sends it through
 * ReportError, so the same conditions apply. The client passes its response to logOutcome, which
 * writes success or failure to the log.
 */
#include "foundation/diagnostics/ErrorReporter.h"

#include "engine/system/Desktop.h"
#include "engine/system/Machine.h"
#include "foundation/Logger.h"
#include "foundation/online/IWebClient.h"
#include "foundation/toolbox/DeviceHelpers.h"

#include <execinfo.h>
#include <fmt/format.h>

#include <array>
#include <cstdlib>
#include <memory>
#include <span>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::ErrorReporter"};

/// An exception keeps no trace of its own, so this one leads to where it was caught and reported.
std::string stackTrace() {
    // Only the innermost 64 calls are kept; a deeper stack loses its outer end.
    constexpr int MOST_CALLS = 64;
    std::array<void*, MOST_CALLS> calls{};
    const int count = backtrace(calls.data(), MOST_CALLS);
    // The lines and the array that points to them are one allocated block, so freeing the array
    // frees both. The result is null when memory runs out, which gives an empty trace.
    const std::unique_ptr<char*, decltype(&std::free)> lines(backtrace_symbols(calls.data(), count), &std::free);
    return lines ? fmt::to_string(fmt::join(std::span(lines.get(), count), "\n")) : "";
}

void logOutcome(const HttpResponse& response) {
    if (response.error)
        logger.ErrorServices("Unable to send error report: " + *response.error);
    else
        logger.InfoServices("Sent error report");
}

} // namespace

void ErrorReporter::ReportError(const std::string& message, const std::exception* exception) {
    if (reportUrl.empty()) {
        logger.ErrorServices("Unable to send error report, no report URL given");
        return;
    }
    if (applicationName.empty()) {
        logger.ErrorServices("Unable to send error report, no application name given");
        return;
    }

    const std::string location = useDeviceNameAsLocation ? Machine::name() : "unknown";
    // Both names are escaped, since a space or "&" in them would break the query.
    const std::string address = fmt::format("{}?application={}&location={}", reportUrl,
                                            HttpRequest::escape(applicationName), HttpRequest::escape(location));
    // The exception is read here, before the request is sent, so the pointer need not stay valid
    // after the call.
    const std::string details =
        exception ? fmt::format("{}\n\n{}\n\n{}", message, exception->what(), stackTrace()) : message;
    // The callback is a free function that holds nothing of this reporter.
    web.send(HttpRequest::form(address, {{"details", details}}), logOutcome);
}

void ErrorReporter::ReportFullSystemInfo() {
    const std::pair<const char*, std::string> items[]{{"deviceModel", Machine::model()},
                                                      {"deviceName", Machine::name()},
                                                      {"deviceType", "Desktop"},
                                                      {"deviceUniqueIdentifier", DeviceHelpers::DeviceId()},
                                                      {"operatingSystem", Desktop::operatingSystem()},
                                                      {"processorCount", std::to_string(Machine::processorCount())},
                                                      {"processorType", Machine::processorType()},
                                                      {"systemMemorySize", std::to_string(Machine::memoryMegabytes())}};
    std::string description = "System Info\n\n";
    for (const auto& [key, value] : items)
        description += fmt::format("{}: {}\n", key, value);
    ReportError(description);
}

} // namespace bwk
