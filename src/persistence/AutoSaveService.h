#pragma once

#include <chrono>
#include <memory>
#include <optional>
#include <string>

namespace bwk {

class Notification;
struct RulesServices;

/// Decides when the running game is written to the slot "auto".
class AutoSaveService {
public:
    static constexpr double minSecondsBetweenAutosaves = 5;
    static constexpr std::chrono::seconds MINIMUM_LOCK_SECONDS{5};

    explicit AutoSaveService(RulesServices& services) : services(services) {}

    /// A milestone was reached. Unless it is immediate, a request soon after an autosave is dropped.
    void RequestAutoSave(bool immediate = false);
    void AutoSave();

    /// Saves when the player leaves, and again when they come straight back. Pausing and closing count as leaving.
    void OnApplicationFocus(bool hasFocus);
    /// Whether the last change of focus is some time ago.
    bool CanRequest() const;

    void RequestSavesStatusVerification();

    // What becomes of writing a slot, by whoever asked for it. The player is told of a failure that nobody handles,
    // such as an autosave's, but only once until a save has succeeded again.
    /// Before a save, which may make the warning untrue and must not keep it. One that the player has read is past.
    void withdrawWarning();
    void noteSaved() { hasToldOfFailure = false; }
    void noteFailure(const std::string& reason, bool isHandled);
    /// What a player can do about it, in their language.
    static std::string adviceOnFailure(const std::string& reason);

private:
    RulesServices& services;
    bool hasToldOfFailure = false;
    std::shared_ptr<Notification> warning;
    std::optional<double> timeRealLastAutosave;
    std::optional<std::chrono::system_clock::time_point> lastFocusChange;
};

} // namespace bwk
