#include "foundation/diagnostics/ErrorReporter.h"

#include "foundation/Logger.h"
#include "foundation/diagnostics/IDevice.h"
#include "foundation/online/IWebClient.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::ErrorReporter"};

constexpr const char* SYSTEM_INFO_ITEMS[]{"deviceModel",
                                          "deviceName",
                                          "deviceType",
                                          "deviceUniqueIdentifier",
                                          "graphicsDeviceID",
                                          "graphicsDeviceName",
                                          "graphicsDeviceVendor",
                                          "graphicsDeviceVendorID",
                                          "graphicsDeviceVersion",
                                          "graphicsMemorySize",
                                          "graphicsPixelFillrate",
                                          "graphicsShaderLevel",
                                          "maxTextureSize",
                                          "npotSupport",
                                          "operatingSystem",
                                          "processorCount",
                                          "processorType",
                                          "supportedRenderTargetCount",
                                          "supports3DTextures",
                                          "supportsAccelerometer",
                                          "supportsComputeShaders",
                                          "supportsGyroscope",
                                          "supportsImageEffects",
                                          "supportsInstancing",
                                          "supportsLocationService",
                                          "supportsRenderTextures",
                                          "supportsRenderToCubemap",
                                          "supportsShadows",
                                          "supportsStencil",
                                          "supportsVertexPrograms",
                                          "supportsVibration",
                                          "systemMemorySize"};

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

    const std::string location = useDeviceNameAsLocation ? device.systemInfo("deviceName") : "unknown";
    const std::string address = fmt::format("{}?application={}&location={}", reportUrl,
                                            HttpRequest::escape(applicationName), HttpRequest::escape(location));
    const std::string details = exception ? fmt::format("{}\n\n{}", message, exception->what()) : message;
    web.send(HttpRequest::form(address, {{"details", details}}), logOutcome);
}

void ErrorReporter::ReportFullSystemInfo() {
    std::string description = "System Info\n\n";
    for (const char* item : SYSTEM_INFO_ITEMS)
        description += fmt::format("{}: {}\n", item, device.systemInfo(item));
    ReportError(description);
}

} // namespace bwk
