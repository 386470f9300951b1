#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "foundation/Logger.h"

#include <string>

namespace bwk {

/// Message lines, coloured by level, that lie over the screen while it is enabled:
///
///     auto& console = Scene::current().canvas().spawn<OnScreenConsole>("foundation/OnScreenConsole");
class OnScreenConsole : public Component {
public:
    OnScreenConsole() { AddLine("Console started...", Logger::MessageType::Info); }

    void AddLine(const std::string& message, Logger::MessageType type);

    // Show and hide. The console opens at its last line.
    bool Enabled() const { return isActiveSelf(); }
    void SetEnabled(bool flag);
    void ToggleEnabled() { SetEnabled(!Enabled()); }

private:
    SceneObject& lines = child("lines");
    Template line = childTemplate("line");
    ScrollView& scroll = attach<ScrollView>("scroll");
    Color lastColor;
};

} // namespace bwk
