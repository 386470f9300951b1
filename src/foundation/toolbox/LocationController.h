#pragma once

#include <string>

namespace bwk {

/// Tells installations apart by an identifier that is made once and kept in a file.
class LocationController {
public:
    explicit LocationController(std::string locationFile = "location.txt") : locationFile(std::move(locationFile)) {}

    const std::string& GetLocationId();

private:
    std::string locationFile;
    std::string locationText;
};

} // namespace bwk
