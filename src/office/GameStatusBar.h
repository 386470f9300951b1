#pragma once

#include "office/OfficePanels.h"
#include "simulation/ports/IStatusBar.h"

namespace bwk {

/// Passes news of the work in progress on to the heads-up panels, so that no caller needs to know them.
class GameStatusBar final : public IStatusBar {
public:
    explicit GameStatusBar(PresentationServices& services) : panels(services) {}

    // The kind of work that is shown.
    void startDevelopment() override;
    void endDevelopment() override;
    void startEngine();
    void finishEngine();
    void startContract();
    void finishContract() override;

    // Its name, state and progress.
    void updateGameName();
    void updateStatusMessage(const std::string& message) override;
    void updateProgress(std::optional<double> progress, bool animate, std::optional<double> duration) override;

    // The counters.
    void updatePoints() override;
    void updateResearchPoints(int points);
    void updateHypePoints(int points) override;
    /// The counter's middle, on the canvas.
    Vec2 getGlobalLocationOfPointsDisplay(const std::string& type) const;
    void pulsePointsDisplay(const std::string& type);

    /// Lets the panels follow the camera.
    void UpdatePositions();

private:
    OfficePanels panels;
};

} // namespace bwk
