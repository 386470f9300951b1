/*
 * Forwards each status call to one of two office panels and keeps no state of its own. The project
 * panel takes the kind of work, its name, progress and points, while the events panel takes hype
 * and position updates. The panel is looked up anew at each call, so none may be made before the
 * screens have loaded.
 */
#include "office/GameStatusBar.h"

namespace bwk {

void GameStatusBar::startDevelopment() {
    panels.project->startDevelopment();
}

void GameStatusBar::endDevelopment() {
    panels.project->endDevelopment();
}

void GameStatusBar::startEngine() {
    panels.project->startEngine();
}

void GameStatusBar::finishEngine() {
    panels.project->finishEngine();
}

void GameStatusBar::startContract() {
    panels.project->startContract();
}

void GameStatusBar::finishContract() {
    panels.project->finishContract();
}

void GameStatusBar::updateGameName() {
    panels.project->updateGameName();
}

void GameStatusBar::updateStatusMessage(const std::string& message) {
    panels.project->updateStatusMessage(message);
}

// Empty values are passed on as they are, leaving it to the panel to decide what a missing
// progress or duration means.
void GameStatusBar::updateProgress(std::optional<double> progress, bool animate, std::optional<double> duration) {
    panels.project->updateProgress(progress, animate, duration);
}

void GameStatusBar::updatePoints() {
    panels.project->updatePoints();
}

void GameStatusBar::updateResearchPoints(int points) {
    panels.project->updateResearchPoints(points);
}

void GameStatusBar::pulsePointsDisplay(const std::string& type) {
    panels.project->PulsePointsDisplay(type);
}

Vec2 GameStatusBar::getGlobalLocationOfPointsDisplay(const std::string& type) const {
    return panels.project->getGlobalLocationOfPointsDisplay(type);
}

// Hype is the one counter that lives on the events panel.
void GameStatusBar::updateHypePoints(int points) {
    panels.events->updateHypePoints(points);
}

void GameStatusBar::UpdatePositions() {
    panels.events->UpdatePositions();
}

} // namespace bwk
