#pragma once

#include "engine/core/Engine.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/ISound.h"
#include "simulation/ports/IStatusBar.h"

#include <cmath>
#include <utility>
#include <vector>

namespace bwk {

/// Remembers what the project display was last told.
class StandInStatusBar : public IStatusBar {
public:
    void startDevelopment() override {}
    void endDevelopment() override {}
    void finishContract() override {}
    void updateStatusMessage(const std::string& text) override { message = text; }
    void updatePoints() override {}
    void updateHypePoints(int points) override { hype = points; }
    void updateProgress(std::optional<double> share, bool, std::optional<double>) override { progress = share; }

    std::string message;
    int hype = 0;
    std::optional<double> progress;
};

/// Remembers the effects that were played.
class StandInSound : public ISound {
public:
    void click() override {}
    void playSoundOnce(const std::string& name, double) override { played.push_back(name); }
    void playBackgroundMusic() override {}
    void playJingle() override {}
    bool getMusicAllowed() override { return musicAllowed; }
    void allowMusic(bool allowed) override { musicAllowed = allowed; }

    std::vector<std::string> played;
    bool musicAllowed = true;
};

/// An application whose screens are only names, on the clock of the current engine.
class StandInController : public IGameController {
public:
    void changeScreen(const std::string& stateName) override { screen = stateName; }
    std::string currentScreen() const override { return screen; }
    bool isBankrupt() const override { return bankrupt; }
    void setBankrupt(bool value) override { bankrupt = value; }
    std::string deviceLanguage() const override { return "en"; }
    void InvokeOnInitializeLoca() override {}
    void LogInMemoryConsole(const std::string&) override {}
    /// Whole milliseconds, so that game time adds up exactly.
    double realTimeMilliseconds() const override { return std::round(Engine::current().realTime() * 1000); }
    void invokeAtEndOfFrame(Callback action) override { invokeAfterSeconds(std::move(action), 0); }
    void invokeAfterSeconds(Callback action, double seconds) override {
        waiting.emplace_back(Engine::current().realTime() + seconds, std::move(action));
    }
    void loadOfficeResources(int, Callback onReady) override { onReady(); }

    /// Runs the actions whose time has come.
    void endFrame() {
        for (auto& [time, action] : std::exchange(waiting, {})) {
            if (time <= Engine::current().realTime())
                action();
            else
                waiting.emplace_back(time, std::move(action));
        }
    }

    std::string screen = GameStates::Main;
    bool bankrupt = false;

private:
    std::vector<std::pair<double, Callback>> waiting;
};

} // namespace bwk
