#pragma once

#include "engine/core/Event.h"
#include "engine/core/Geometry.h"
#include "engine/scene/Handle.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Engine;
class GameWindow;
class SceneObject;

/// The pointer and the back key as they are in this frame, for code that polls. The mouse counts as a touch, and only
/// the first finger counts. Even the shortest tap is seen as held for one frame.
class Input {
public:
    Input(Engine& engine, GameWindow& window);
    Input(const Input&) = delete;
    Input& operator=(const Input&) = delete;
    ~Input();

    /// Throws when there is none.
    static Input& current();

    bool isTouching() const { return touching; }
    bool touchBegan() const { return touching && !wasTouching; }
    /// Not for a touch that the system took back.
    bool touchEnded() const;
    bool isRightButtonHeld() const;
    /// In canvas units.
    Vec2 pointerPosition() const;
    // Where the current or latest touch came down, and where it has got to or was lifted. A quick finger has moved by
    // the frame in which its touch begins.
    Vec2 touchStart() const;
    Vec2 touchPosition() const;
    /// Notches that the wheel turned in this frame where no scroll view took them; positive is away from the player.
    float wheel() const { return wheelNotches; }

    /// The topmost object that catches taps where the pointer is; none over the bare world.
    SceneObject* objectUnderPointer() const;
    /// Whether the current or latest touch began on a button or another control, even if that has gone since.
    bool touchBeganOnControl() const;
    /// Whether it began on anything of the canvas that catches taps, and so is not meant for the world.
    bool touchBeganOnCanvas() const;

    /// Any key that stands for something by itself went down in this frame: a letter, Space, Enter, Escape.
    bool keyPressed() const { return key; }
    /// Escape, or a device's back key, went down in this frame.
    bool backPressed() const { return back; }
    /// This very key did, by the name that menus give it: "F9".
    bool keyPressed(std::string_view name) const { return std::ranges::count(keyNames, name) > 0; }

    // The mouse cursor.
    void showCursor(bool shown);
    /// Holds it in the middle of the window while that has the focus.
    void lockCursor(bool locked) { cursorLocked = locked; }

private:
    void beginFrame();

    GameWindow& window;
    bool touching = false;
    bool wasTouching = false;
    bool key = false;
    bool back = false;
    std::vector<std::string> keyNames;
    bool cursorLocked = false;
    float wheelNotches = 0;
    Subscription frames;
};

} // namespace bwk
