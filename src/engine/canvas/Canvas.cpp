/*
 * Gives the game one canvas whose sizes, resolution and pictures come from the window and whose
 * translations go to the layouts. It owns neither, so both must outlive it. While it exists,
 * current() finds it, and the window's resizing is passed on through the canvas's own event.
 */
#include "engine/canvas/Canvas.h"

#include "engine/canvas/items/GameWindow.h"
#include "engine/core/CurrentInstance.h"
#include "engine/scene/Layouts.h"
#include "engine/scene/QtValues.h"
#include "engine/system/QtText.h"

#include <QScreen>

namespace bwk {

namespace {
CurrentInstance<Canvas> currentCanvas("Canvas");
} // namespace

Canvas::Canvas(GameWindow& window, Layouts& layouts, std::optional<float> dpi)
    : gameWindow(window), layouts(layouts), fixedDpi(dpi),
      resizing(window.onResized.subscribe([this] { onResized(); })) {
    currentCanvas.set(*this);
}

Canvas::~Canvas() {
    currentCanvas.reset();
}

Canvas& Canvas::current() {
    return currentCanvas.get();
}

Vec2 Canvas::size() const {
    return fromQt(gameWindow.canvasItem().size());
}

Vec2 Canvas::windowSize() const {
    return fromQt(QSizeF(gameWindow.size()));
}

void Canvas::resizeWindow(Vec2 pixels) {
    gameWindow.resize(qRound(pixels.x), qRound(pixels.y));
    gameWindow.fitCanvas();
}

float Canvas::dpi() const {
    // The argument of value_or is evaluated in any case, so the window's screen is asked even when
    // the dpi is fixed.
    return fixedDpi.value_or(static_cast<float>(gameWindow.screen()->physicalDotsPerInch()));
}

void Canvas::setTranslator(std::function<std::string(const std::string&)> translate) {
    layouts.setTranslator(std::move(translate));
}

void Canvas::retranslate() {
    layouts.retranslate();
}

bool Canvas::savePicture(const std::string& file, int superSize) {
    // The format is PNG whatever extension the file name has.
    return gameWindow.grab(superSize).save(toQt(file), "PNG");
}

} // namespace bwk
