#include "foundation/diagnostics/OnScreenConsole.h"

#include <algorithm>
#include <limits>

namespace bwk {
namespace {

constexpr float BOTTOM_MARGIN = 30;
/// Every other line is dimmed, which shows where a long message ends.
constexpr float EVEN_LINE_SHADE = 0.35f;

Color lineColor(Logger::MessageType type, float shade, Color previous) {
    const float bright = 1 - shade;
    const float faint = std::max(0.3f - shade, 0.0f);
    switch (type) {
        case Logger::MessageType::Info: return {bright, bright, bright, 1};
        case Logger::MessageType::Warning: return {bright, bright, faint, 1};
        case Logger::MessageType::Error: return {bright, faint, faint, 1};
        case Logger::MessageType::Fatal: return {bright, 0, 0, 1};
        case Logger::MessageType::Debug: break;
    }
    return previous;
}

} // namespace

void OnScreenConsole::SetEnabled(bool flag) {
    enabled = flag;
    if (enabled)
        scrollPosition = std::numeric_limits<float>::max();
}

void OnScreenConsole::OnGUI(View& view) {
    if (!enabled)
        return;
    std::vector<ColoredLine> colored;
    Color color;
    for (const Line& line : lines) {
        color = lineColor(line.type, colored.size() % 2 == 0 ? EVEN_LINE_SHADE : 0, color);
        colored.push_back({line.message, color});
    }
    scrollPosition = view.draw(colored, BOTTOM_MARGIN, scrollPosition);
}

} // namespace bwk
