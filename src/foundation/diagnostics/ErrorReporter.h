#pragma once

#include <exception>
#include <string>

namespace bwk {

class IDevice;
class IWebClient;

/// Posts error reports to a server. The outcome is logged; nothing is retried.
class ErrorReporter {
public:
    ErrorReporter(IWebClient& web, const IDevice& device) : web(web), device(device) {}

    void ReportError(const std::string& message, const std::exception* exception = nullptr);
    void ReportFullSystemInfo();

    std::string reportUrl;
    std::string applicationName;
    bool useDeviceNameAsLocation = true;

private:
    IWebClient& web;
    const IDevice& device;
};

} // namespace bwk
