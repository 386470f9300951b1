#pragma once

#include "screens/main/commands/MenuCommand.h"
#include "ui/controls/BWKButtonContainer.h"
#include "ui/widgets/AbstractBWKWidget.h"

namespace bwk {

/// One line of the context menu. It starts out transparent.
class ButtonMainCommand : public AbstractBWKWidget {
public:
    explicit ButtonMainCommand(const MenuCommand& command) {
        object().setName(command.icon);
        button.TextComponent().setPlainText(command.caption);
        button.SetIcon(command.icon);
        button.SetCallback(command.action);
        object().set("decisive", command.actsAtOnce);
        SetAlpha(0);
    }

private:
    BWKButtonContainer& button = attachHere<BWKButtonContainer>();
};

} // namespace bwk
