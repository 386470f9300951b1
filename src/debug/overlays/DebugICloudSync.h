#pragma once

#include "engine/canvas/widgets/Label.h"

namespace bwk {

/// A console to lay over the screen while following what the cloud does.
class DebugICloudSync : public Component {
public:
    static constexpr char LAYOUT[] = "debug/DebugICloudSync";

    DebugICloudSync() { LogInfo("Console started"); }

    void LogInfo(const std::string& message) { append("(I) " + message); }
    void LogError(const std::string& message) { append("(E) " + message); }

private:
    void append(const std::string& line) { console.setPlainText(console.text() + "\n" + line); }

    Label& console = attach<Label>("console");
};

} // namespace bwk
