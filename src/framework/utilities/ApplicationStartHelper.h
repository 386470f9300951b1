#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Sets up the mouse cursor and makes the objects that an application starts with: once in a run, however often the
/// scene that it is in is loaded. What it makes outlives that scene.
class ApplicationStartHelper : public Component {
public:
    struct Settings {
        bool showCursor = true;
        /// Holds the cursor in the middle of the window.
        bool lockCursor = false;
        std::vector<Template> startupObjects;
    };

    explicit ApplicationStartHelper(Settings settings) : settings(std::move(settings)) {}

    void start() override;

private:
    Settings settings;
};

} // namespace bwk
