#include "screens/main/commands/ContextMenu.h"

#include "screens/main/commands/ButtonMainCommand.h"

#include <ranges>

namespace bwk {

ContextMenu::ContextMenu() {
    listen(attachHere<Touchable>().onTapped, [this] { onTappedBeside(); });
    setActive(false);
}

void ContextMenu::open(const std::vector<MenuCommand>& commands, const std::string& heading, Vec2 point) {
    hideAtOnce();
    opened = true;
    for (const MenuCommand& command : commands)
        buttons.push_back(&lines.spawn<ButtonMainCommand>(childTemplate("command"), command));
    object().set("count", static_cast<int>(commands.size()));
    object().set("heading", heading);
    object().set("tapX", point.x);
    object().set("tapY", point.y);
    object().set("open", true);
    object().setBlocksInput(true);
    setActive(true);
    lines.relayout();
    startRoutine(fadeIn());
}

void ContextMenu::close() {
    if (!std::exchange(opened, false))
        return;
    object().set("open", false);
    object().setBlocksInput(false);
    stopAllRoutines();
    startRoutine(fadeOut());
}

void ContextMenu::hideAtOnce() {
    opened = false;
    object().set("open", false);
    setActive(false);
    buttons.clear();
    lines.destroyChildren();
}

Routine ContextMenu::fadeIn() {
    for (ButtonMainCommand* button : buttons) {
        button->AnimateFadeAlpha(0, 1);
        co_await waitScaled(commandButtonFadeDelay);
    }
}

Routine ContextMenu::fadeOut() {
    const float delay = closeDuration / static_cast<float>(buttons.size());
    for (ButtonMainCommand* button : buttons | std::views::reverse) {
        button->AnimateFadeAlphaTo(0);
        co_await waitScaled(delay);
    }
    setActive(false);
}

} // namespace bwk
