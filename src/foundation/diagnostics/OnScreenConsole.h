#pragma once

#include "engine/core/Color.h"
#include "foundation/Logger.h"

#include <string>
#include <vector>

namespace bwk {

/// Message lines, coloured by level, to lay over the screen.
class OnScreenConsole {
public:
    struct ColoredLine {
        std::string text;
        Color color;
    };

    /// Draws the console.
    class View {
    public:
        virtual ~View() = default;

        /// Shows the lines on a dark backdrop that leaves `bottomMargin` pixels of the screen free, and gives the
        /// position to which the player has scrolled.
        virtual float draw(const std::vector<ColoredLine>& lines, float bottomMargin, float scrollPosition) = 0;
    };

    void AddLine(std::string message, Logger::MessageType type) { lines.push_back({std::move(message), type}); }

    // Show and hide. The console opens at its last line.
    bool Enabled() const { return enabled; }
    void SetEnabled(bool flag);
    void ToggleEnabled() { SetEnabled(!enabled); }

    /// Draws while enabled.
    void OnGUI(View& view);

private:
    struct Line {
        std::string message;
        Logger::MessageType type;
    };

    std::vector<Line> lines{{"Console started...", Logger::MessageType::Info}};
    float scrollPosition = 0;
    bool enabled = false;
};

} // namespace bwk
