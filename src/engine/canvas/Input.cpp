/*
 * Turns the window's events into a state that holds still for a frame. At each frame start
 * beginFrame takes what has come in, and touches, keys and the wheel are answered from that.
 * Positions and the right button are read from the window at the moment of the call.
 */
#include "engine/canvas/Input.h"

#include "engine/canvas/items/GameWindow.h"
#include "engine/core/CurrentInstance.h"
#include "engine/core/Engine.h"
#include "engine/scene/QtValues.h"
#include "engine/scene/Scene.h"

namespace bwk {

namespace {
CurrentInstance<Input> currentInput("Input");
} // namespace

Input::Input(Engine& engine, GameWindow& window)
    : window(window), frames(engine.onFrameStart.subscribe([this] { beginFrame(); })) {
    currentInput.set(*this);
}

Input::~Input() {
    currentInput.reset();
}

Input& Input::current() {
    return currentInput.get();
}

void Input::beginFrame() {
    GameWindow::PendingInput pending = window.takeInput();
    // A tap that goes down and up between two frames has pressed true but isDown() false. Touching
    // is then true for this frame, and in the next one only wasTouching is, so the tap both begins
    // and ends.
    wasTouching = std::exchange(touching, pending.pressed || window.pointer().isDown());
    key = pending.key;
    back = pending.back;
    keyNames = std::move(pending.keyNames);
    wheelNotches = pending.wheel;
    // Repeated in each frame, since the mouse moves the cursor away again in between.
    if (cursorLocked && window.isActive())
        QCursor::setPos(window.mapToGlobal(QRect({}, window.size()).center()));
}

void Input::showCursor(bool shown) {
    window.isCursorShown = shown;
}

bool Input::touchEnded() const {
    return !touching && wasTouching && !window.pointer().wasTakenBack();
}

bool Input::isRightButtonHeld() const {
    return window.isRightButtonHeld();
}

Vec2 Input::pointerPosition() const {
    return fromQt(window.pointer().position());
}

Vec2 Input::touchStart() const {
    return fromQt(window.pointer().touchStart());
}

Vec2 Input::touchPosition() const {
    return fromQt(window.pointer().touchPosition());
}

SceneObject* Input::objectUnderPointer() const {
    const std::vector<TouchArea*> areas = window.pointer().areasAt(window.pointer().position());
    // Relies on areasAt listing the topmost area first.
    return areas.empty() ? nullptr : &Scene::current().objectFor(*areas.front());
}

bool Input::touchBeganOnControl() const {
    return window.pointer().beganOnControl();
}

bool Input::touchBeganOnCanvas() const {
    return window.pointer().beganOnCanvas();
}

} // namespace bwk
