#pragma once

#include "engine/core/Event.h"
#include "engine/core/Geometry.h"

#include <functional>
#include <optional>
#include <string>

namespace bwk {

class GameWindow;
class Layouts;

/// The surface that screens are laid out on. It is scaled to the window so that it is always at least `DESIGN_SIZE`
/// units, and longer in one direction when the window has another shape. Every position in the game's interface,
/// the pointer's too, is in these units, from the top left corner.
class Canvas {
public:
    static constexpr Vec2 DESIGN_SIZE{1334, 750};

    Canvas(GameWindow& window, Layouts& layouts, std::optional<float> dpi);
    Canvas(const Canvas&) = delete;
    Canvas& operator=(const Canvas&) = delete;
    ~Canvas();

    /// Throws when there is none.
    static Canvas& current();

    Vec2 size() const;
    Event<> onResized;

    // The screen that pop-ups are kept on, in pixels of its own: 1334 x 750, or 1920 x 1080 on a large display. Layouts
    // look the same under both.
    Vec2 referenceSize = DESIGN_SIZE;

    // The window, in pixels, and the display it is on.
    Vec2 windowSize() const;
    void resizeWindow(Vec2 pixels);
    float dpi() const;

    // Fixed texts in layouts are written `qsTr("key")` and looked up through this.
    void setTranslator(std::function<std::string(const std::string& key)> translate);
    /// Looks them all up again, after a change of language.
    void retranslate();

    /// Draws the window now and writes it as a PNG, perhaps enlarged. False when the file cannot be written.
    bool savePicture(const std::string& file, int superSize = 1);

    // For the engine's own use.
    GameWindow& window() const { return gameWindow; }

private:
    GameWindow& gameWindow;
    Layouts& layouts;
    std::optional<float> fixedDpi;
    Subscription resizing;
};

} // namespace bwk
