#pragma once

#include "engine/core/Geometry.h"
#include "shell/PanelRoles.h"

#include <optional>
#include <string>

namespace bwk {

class Company;

// What the office asks of the panels over it. Each panel named here derives from its role; the office runs without
// them.

/// `PanelMain`. The office puts its staff overlays and lab cards beneath this panel's own parts.
class IMainScreen : public IContextMenu {
public:
    virtual void UpdateReleaseReadyButton(bool forceStateUpdate) = 0;
};

/// `PanelGameStats`. The office draws its bubbles over this panel.
class IProjectDisplay : public PanelRole {
public:
    /// What it covers of the office, on the canvas.
    virtual Rect coveredArea() const = 0;

    // The kind of work that is shown.
    virtual void startDevelopment() = 0;
    virtual void endDevelopment() = 0;
    virtual void startEngine() = 0;
    virtual void finishEngine() = 0;
    virtual void startContract() = 0;
    virtual void finishContract() = 0;

    // Its name, state and progress.
    virtual void updateGameName() = 0;
    virtual void updateStatusMessage(const std::string& message) = 0;
    virtual void updateProgress(std::optional<double> progress, bool animate, std::optional<double> milliseconds) = 0;

    // The counters, by point type.
    virtual void updatePoints() = 0;
    virtual void updateResearchPoints(int points) = 0;
    /// The counter's middle, on the canvas.
    virtual Vec2 getGlobalLocationOfPointsDisplay(const std::string& type) const = 0;
    virtual void PulsePointsDisplay(const std::string& type) = 0;
};

/// `PanelGameEvents`.
class IEventDisplay : public PanelRole {
public:
    virtual void updateHypePoints(int points) = 0;
    /// Shows the pending change of fans, and adds it to them.
    virtual void ForceFanCashLog(Company& company) = 0;
    virtual void ShowResearchCashLog(double amount) = 0;

    // The button on the first free desk.
    virtual void CreateHireButton(int level, int slot) = 0;
    virtual void RemoveHireButton() = 0;
    /// Every frame, once the camera has moved.
    virtual void UpdatePositions() = 0;
};

} // namespace bwk
