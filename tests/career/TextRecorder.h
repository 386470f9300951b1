#pragma once

#include "engine/canvas/RemoteControl.h"
#include "foundation/StringExtensions.h"
#include "support/GameApplication.h"

#include <algorithm>
#include <fstream>
#include <set>

namespace bwk {

/// Writes down what the player reads, with the screen that shows it, for a proofreader. Texts that differ only in their
/// numbers are written once.
class TextRecorder {
public:
    TextRecorder(GameApplication& app, const std::string& path) : app(app), file(path) {
        frames = app.engine.onEndOfFrame.subscribe([this] { look(); });
    }

private:
    void look() {
        for (const SceneObject* label : RemoteControl::shownTexts(app.scene().canvas())) {
            const std::string text = RemoteControl::readText(*label);
            std::string pattern = text;
            std::erase_if(pattern, [](char letter) { return letter >= '0' && letter <= '9'; });
            if (known.insert(pattern).second)
                file << app.screen() << '\t' << StringExtensions::Replace(text, "\n", " / ") << '\n';
        }
    }

    GameApplication& app;
    std::ofstream file;
    std::set<std::string> known;
    Subscription frames;
};

} // namespace bwk
