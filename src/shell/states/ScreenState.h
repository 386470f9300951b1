#pragma once

#include "framework/states/AbstractFSMState.h"
#include "shell/states/FrameRate.h"

#include <span>
#include <string_view>

namespace bwk {

class AbstractGameController;
class ICompanyHud;

/// What a screen does to the bar that shows the date, the cash and the fans.
enum class StatsBarRule { Keep, MakeRoomForCloseButton, ReturnToCorner, Hide, HideWithGameStats };

/// One row of the table of screens.
struct ScreenDefinition {
    std::string_view name;
    /// The class of its main panel.
    const char* panel;
    FrameRate frameRate;
    StatsBarRule statsBar = StatsBarRule::Keep;
};

/// A screen of the game. Its panel does the work; the state only arranges the displays that all screens share.
class ScreenState final : public AbstractFSMState {
public:
    /// Every screen, in the order in which they are registered and their panels set up.
    static std::span<const ScreenDefinition> definitions();
    /// The classes of the panels that belong to every screen, and so are left and entered at every change.
    static std::span<const char* const> overlayPanels();

    ScreenState(const ScreenDefinition& definition, AbstractGameController& controller);

private:
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;

    ICompanyHud& statsBar() const;
    void showStatusDisplays(bool visible) const;

    StatsBarRule statsBarRule;
    AbstractGameController& controller;
};

} // namespace bwk
