#include "office/GameStatusBar.h"

namespace bwk {

void GameStatusBar::startDevelopment() {
    panels.project.tell(&IProjectDisplay::startDevelopment);
}

void GameStatusBar::endDevelopment() {
    panels.project.tell(&IProjectDisplay::endDevelopment);
}

void GameStatusBar::startEngine() {
    panels.project.tell(&IProjectDisplay::startEngine);
}

void GameStatusBar::finishEngine() {
    panels.project.tell(&IProjectDisplay::finishEngine);
}

void GameStatusBar::startContract() {
    panels.project.tell(&IProjectDisplay::startContract);
}

void GameStatusBar::finishContract() {
    panels.project.tell(&IProjectDisplay::finishContract);
}

void GameStatusBar::updateGameName() {
    panels.project.tell(&IProjectDisplay::updateGameName);
}

void GameStatusBar::updateStatusMessage(const std::string& message) {
    panels.project.tell(&IProjectDisplay::updateStatusMessage, message);
}

void GameStatusBar::updateProgress(std::optional<double> progress, bool animate, std::optional<double> duration) {
    panels.project.tell(&IProjectDisplay::updateProgress, progress, animate, duration);
}

void GameStatusBar::updatePoints() {
    panels.project.tell(&IProjectDisplay::updatePoints);
}

void GameStatusBar::updateResearchPoints(int points) {
    panels.project.tell(&IProjectDisplay::updateResearchPoints, points);
}

void GameStatusBar::pulsePointsDisplay(const std::string& type) {
    panels.project.tell(&IProjectDisplay::PulsePointsDisplay, type);
}

Vec2 GameStatusBar::getGlobalLocationOfPointsDisplay(const std::string& type) const {
    const IProjectDisplay* display = panels.project.get();
    return display ? display->getGlobalLocationOfPointsDisplay(type) : Vec2();
}

void GameStatusBar::updateHypePoints(int points) {
    panels.events.tell(&IEventDisplay::updateHypePoints, points);
}

void GameStatusBar::UpdatePositions() {
    panels.events.tell(&IEventDisplay::UpdatePositions);
}

} // namespace bwk
