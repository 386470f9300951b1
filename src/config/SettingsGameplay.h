#pragma once

#include <array>
#include <optional>
#include <string>

namespace bwk {

struct RulesServices;

/// Reads and changes the gameplay settings, which the data store keeps.
class SettingsGameplay {
public:
    static constexpr char tutorialModeOnlyNew[] = "onlyNew";
    static constexpr char tutorialModeEnabled[] = "always";
    static constexpr char tutorialModeDisabled[] = "never";
    /// The English captions of the tutorial modes, in the order that `setTutorialMode` counts them.
    static constexpr std::array<const char*, 3> tutorialModes{"Show only new tutorials (recommended)",
                                                              "Show all tutorials", "Disable tutorials"};

    explicit SettingsGameplay(RulesServices& services) : services(services) {}

    // Animation.
    std::optional<std::string> getAnimationMode() const;
    bool isFrameSkipEnabled() const;

    // Tutorials.
    std::optional<std::string> getTutorialMode() const;
    bool isTutorialOff() const;
    bool alwaysShowTutorials() const;
    /// Stores and saves the mode at that position of `tutorialModes`.
    void setTutorialMode(int index);

    void setAppRatingEnabled(bool value);

private:
    RulesServices& services;
};

} // namespace bwk
