#pragma once

#include <string>

namespace bwk {

/// Treats whole scenes as states: each switch loads one in place of the one before.
class SceneFSM {
public:
    /// Also lets scaled time run again.
    void SwitchState(const std::string& targetState);
    void SwitchToPreviousState() { replaceScene(previousState); }
    const std::string& PreviousState() const { return previousState; }

private:
    void replaceScene(std::string sceneName);

    std::string currentState;
    std::string previousState;
};

} // namespace bwk
