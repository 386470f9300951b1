#pragma once

#include <exception>
#include <string>

namespace bwk {

class IWebClient;

/// Posts error reports to a server. The outcome is logged; nothing is retried.
class ErrorReporter {
public:
    explicit ErrorReporter(IWebClient& web) : web(web) {}

    void ReportError(const std::string& message, const std::exception* exception = nullptr);
    /// Describes the computer.
    void ReportFullSystemInfo();

    std::string reportUrl;
    std::string applicationName;
    bool useDeviceNameAsLocation = true;

private:
    IWebClient& web;
};

} // namespace bwk
