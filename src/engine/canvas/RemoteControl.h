#pragma once

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"

#include <string_view>
#include <vector>

namespace bwk {
class SceneObject;
}

/// Works the window and reads it without a player, for tests.
namespace bwk::RemoteControl {

// Input, sent to the window as the system would send it. Points are in canvas units.
void press(Vec2 point);
/// Like the second half of a double click, so soon after a tap that its result has not been seen.
void pressAgain(Vec2 point, double secondsLater);
void move(Vec2 point);
void release(Vec2 point);
/// As when the desktop makes a gesture of it.
void takeTouchBack(Vec2 point);
void holdRightButton(bool held);
void turnWheel(Vec2 point, float notches);
/// "\n" is Enter, "\b" Backspace, "\t" Tab and "\x1b" Escape.
void type(std::string_view text);
void closeWindow();

// What is on the screen.
/// The topmost object that catches touches at a point, followed by those among its parents.
std::vector<SceneObject*> touchAreasAt(Vec2 point);
/// The control that a press there would go to.
SceneObject* controlAt(Vec2 point);
std::vector<SceneObject*> shownControls();
/// Passes over whatever is hidden, and so is much quicker than `SceneObject::findAll`.
std::vector<SceneObject*> shownNamed(const SceneObject& within, std::string_view name);
/// The labels and the fields' editors in and under an object.
std::vector<SceneObject*> shownTexts(const SceneObject& within);
/// What one of those reads.
std::string readText(const SceneObject& text);
Color colorAt(Vec2 point);
/// Draws the window as a running game would, or throws.
void draw();

} // namespace bwk::RemoteControl
