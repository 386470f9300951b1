#pragma once

#include "engine/canvas/items/PointerRouter.h"
#include "engine/core/Event.h"

#include <QQuickWindow>

namespace bwk {

class Engine;
class SpriteLayer;

/// Private to the engine: the window, its layers, and where the system's events come in.
class GameWindow : public QQuickWindow {
public:
    /// What the player did since `Input` last asked.
    struct PendingInput {
        bool pressed = false;
        bool key = false;
        bool back = false;
        std::vector<std::string> keyNames{};
        float wheel = 0;
    };

    GameWindow(Engine& engine, bool drawsByItself);

    // The layers, from back to front. The ground and the canvas are in canvas units.
    QQuickItem& groundItem() const { return *ground; }
    QQuickItem& worldItem() const { return *world; }
    QQuickItem& canvasItem() const { return *canvas; }
    void fitCanvas();
    Event<> onResized;

    // Drawing. Only what has changed is drawn again.
    /// Hands this frame's changes in the world to the renderer.
    void prepareDrawing();
    /// With `detail` times as many pixels in either direction as the window has.
    QImage grab(int detail = 1);
    /// Draws now, without the copy that `grab` makes. False if the window cannot be drawn.
    bool draw();
    /// Lends out the window's own pixels in the middle of the next drawing, when they show the world and no more.
    [[nodiscard]] Subscription whenWorldIsDrawn(std::function<void(const QImage&)> look);

    PointerRouter& pointer() { return router; }
    bool isRightButtonHeld() const { return rightButtonHeld; }
    bool isCursorShown = true;
    PendingInput takeInput() { return std::exchange(pending, {}); }

protected:
    bool event(QEvent* event) override;

private:
    class Pane;

    bool handleMouse(QMouseEvent& event);
    void handleWheel(const QWheelEvent& event);
    bool handleKey(const QKeyEvent& event);
    bool endTextEditing();
    void updateCursor();

    Engine& engine;
    bool drawsByItself;
    QQuickItem* ground;
    SpriteLayer* sprites;
    QQuickItem* world;
    Pane* overWorld;
    QQuickItem* canvas;
    Pane* overCanvas;
    PointerRouter router;
    PendingInput pending;
    bool isWorldWanted = false;
    bool rightButtonHeld = false;
};

} // namespace bwk
