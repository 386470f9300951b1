#pragma once

#include "engine/core/Geometry.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Engine;

struct ApplicationOptions {
    std::string title;
    /// The asset that is the window's icon.
    std::string icon;
    /// The font families that the game draws with.
    std::vector<std::string> fonts;
    /// In pixels. By default, as much of the desktop as is comfortable.
    std::optional<Vec2> windowSize;
    /// By default, what the display reports.
    std::optional<float> dpi;
    /// Needs no display, and draws only when a picture of the screen is asked for.
    bool offscreen = false;
};

/// The window and all that is in it. While it exists there are a `Canvas`, an `Input`, a `Scene` and a `Camera`, each
/// reachable by its `current()`. One exists at a time; a process may start many, one after another.
///
///     SystemClock clock;
///     Engine engine(clock);
///     Application application(engine, options);
///     ... build the game ...
///     application.run();
class Application {
public:
    Application(Engine& engine, const ApplicationOptions& options);
    ~Application();

    /// Whether there is a display to open a window on.
    static bool hasDisplay();

    /// Runs frames until the engine quits. Closing the window asks it to, and so do SIGINT, SIGTERM and SIGHUP, which
    /// comes when the terminal that the game was started from is closed.
    void run();

private:
    struct Parts;
    std::unique_ptr<Parts> parts;
};

} // namespace bwk
