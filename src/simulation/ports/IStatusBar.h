#pragma once

#include <optional>
#include <string>

namespace bwk {

/// The display of the project in progress, as the rules see it.
class IStatusBar {
public:
    virtual ~IStatusBar() = default;

    virtual void startDevelopment() = 0;
    virtual void endDevelopment() = 0;
    virtual void finishContract() = 0;
    virtual void updateStatusMessage(const std::string& message) = 0;
    virtual void updatePoints() = 0;
    virtual void updateHypePoints(int points) = 0;
    /// Fills the bar to a share from 0 to 1; an absent share clears it.
    virtual void updateProgress(std::optional<double> progress, bool animate, std::optional<double> duration) = 0;
};

} // namespace bwk
