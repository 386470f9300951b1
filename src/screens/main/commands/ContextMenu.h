#pragma once

#include "screens/main/commands/MenuCommand.h"
#include "ui/UIComponent.h"

namespace bwk {

class ButtonMainCommand;

/// The list of commands that opens where the player has tapped. It covers the window, to hear of taps beside it.
class ContextMenu : public UIComponent {
public:
    ContextMenu();

    /// A `heading` says whose commands these are; with none they are the company's.
    void open(const std::vector<MenuCommand>& commands, const std::string& heading, Vec2 point);
    /// It is deaf from now on, and its lines fade from the last to the first.
    void close();
    void hideAtOnce();
    bool isOpen() const { return opened; }

    Event<> onTappedBeside;

private:
    Routine fadeIn();
    Routine fadeOut();

    SceneObject& lines = child("commands");
    float commandButtonFadeDelay = tuning<float>("commandButtonFadeDelay");
    float closeDuration = tuning<float>("closeDuration");
    std::vector<ButtonMainCommand*> buttons;
    bool opened = false;
};

} // namespace bwk
