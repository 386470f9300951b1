#pragma once

#include <string>
#include <string_view>

namespace bwk {

/// What the machine tells about itself.
class IDevice {
public:
    virtual ~IDevice() = default;

    /// The value of an item such as "deviceName" or "processorCount", as text.
    virtual std::string systemInfo(std::string_view item) const = 0;

    std::string DeviceId() const { return systemInfo("deviceUniqueIdentifier"); }
};

} // namespace bwk
