#pragma once

#include <functional>
#include <string>

namespace bwk {

/// The application around the rules: its screen states, its clock and its pictures.
class IGameController {
public:
    using Callback = std::function<void()>;

    virtual ~IGameController() = default;

    // Screen states, by name.
    virtual void changeScreen(const std::string& stateName) = 0;
    virtual std::string currentScreen() const = 0;
    /// Whether the running company has ended in bankruptcy, and the player has yet to say what comes next.
    virtual bool isBankrupt() const = 0;
    virtual void setBankrupt(bool bankrupt) = 0;

    // The language.
    /// The ISO code of the language that the device is set to.
    virtual std::string deviceLanguage() const = 0;
    /// Makes every screen translate its texts again.
    virtual void InvokeOnInitializeLoca() = 0;

    // Time.
    /// Monotonic and unscaled. It stands still only while the player is away from the window.
    virtual double realTimeMilliseconds() const = 0;
    virtual void invokeAtEndOfFrame(Callback action) = 0;
    virtual void invokeAfterSeconds(Callback action, double seconds) = 0;

    /// Drops the pictures of the other offices, loads those of this one, and calls back when they are ready.
    virtual void loadOfficeResources(int level, Callback onReady) = 0;

    /// Adds a line to the console that the debug tools show.
    virtual void LogInMemoryConsole(const std::string& message) = 0;
};

} // namespace bwk
