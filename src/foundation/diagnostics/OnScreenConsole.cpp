/*
 * Adds each message as a label below "lines", coloured by its level and dimmed on every other
 * line. The colour is kept in lastColor for a later Debug line to take over.
 */
#include "foundation/diagnostics/OnScreenConsole.h"

#include "engine/canvas/widgets/Label.h"

#include <algorithm>

namespace bwk {
namespace {

/// Every other line is dimmed, which shows where a long message ends.
constexpr float EVEN_LINE_SHADE = 0.35f;

// At shade 0.35 bright is 0.65, and faint would be -0.05, hence the limit at 0. Debug has no
// colour of its own and repeats the previous one, shade included.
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

void OnScreenConsole::AddLine(const std::string& message, Logger::MessageType type) {
    // Counted before the new label is spawned.
    const bool isEven = lines.children().size() % 2 == 0;
    lastColor = lineColor(type, isEven ? EVEN_LINE_SHADE : 0, lastColor);
    auto& label = lines.spawn<Label>(line);
    label.setPlainText(message);
    label.setColor(lastColor);
}

void OnScreenConsole::SetEnabled(bool flag) {
    setActive(flag);
    if (flag)
        scroll.setNormalizedPosition(1);
}

} // namespace bwk
