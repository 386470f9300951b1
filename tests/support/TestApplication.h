#pragma once

#include "engine/canvas/Application.h"
#include "engine/canvas/Canvas.h"
#include "engine/scene/Scene.h"
#include "support/SteppedEngine.h"

namespace bwk {

/// The application without a display, on a stepped clock, and a player's hands to work it. Taps, drags and keys are
/// real input events: one aimed at a control that is hidden, covered or out of view throws, and so fails the test.
/// Nothing is drawn unless a picture is asked for, and a QML warning is a logged error.
class TestApplication : public SteppedEngine {
public:
    static constexpr Vec2 SMALL_WINDOW{1334, 750};
    static constexpr Vec2 LARGE_WINDOW{1920, 1080};

    explicit TestApplication(Vec2 windowSize = SMALL_WINDOW, float dpi = 96);

    Scene& scene() const { return Scene::current(); }
    Canvas& canvas() const { return Canvas::current(); }
    /// Puts a layout on the canvas. One from tests/layouts is named by `testLayout("Gallery")`.
    SceneObject& show(const Template& layout) { return scene().canvas().instantiate(layout); }
    static Template testLayout(std::string_view name);

    // Looking at what is shown. A name may be a path such as "PanelReviews/buttonConfirm"; hidden objects do not count.
    SceneObject* tryFind(std::string_view name) const;
    SceneObject& find(std::string_view name) const;
    std::vector<SceneObject*> findAll(std::string_view name) const;
    bool isShown(std::string_view name) const { return tryFind(name) != nullptr; }
    /// Whether a tap on its middle would reach it.
    bool canTap(SceneObject& target) const;
    /// What the shown labels in and under an object read, without tags, one to a line.
    std::string textOf(const SceneObject& object) const;
    std::string textOf(std::string_view name) const { return textOf(find(name)); }
    /// Whether it reads exactly this, or its translation while the game is in another language.
    bool reads(const SceneObject& object, std::string_view english) const;
    /// The first shown label that reads exactly this. Tapping it taps the button it is on.
    SceneObject& findText(std::string_view text) const;
    /// Every control that a tap could reach now, for a player who taps at random.
    std::vector<SceneObject*> tappableControls() const;

    // Acting. Each runs the frames that the action takes. A target in a scroll view is scrolled into sight first.
    void tap(SceneObject& target);
    void tap(std::string_view name) { tap(find(name)); }
    void tapAt(Vec2 canvasPoint);
    /// The second half of a double click, where the tap before was.
    void tapAgain(double secondsLater = 0.1);
    void drag(SceneObject& from, SceneObject& to);
    void drag(Vec2 from, Vec2 to, double seconds = 0.25);
    void press(Vec2 canvasPoint);
    void moveTo(Vec2 canvasPoint);
    void release();
    /// The system makes something else of the touch, as of a swipe with three fingers.
    void takeTouchBack();
    /// Positive notches scroll towards the start.
    void turnWheel(Vec2 canvasPoint, float notches);
    /// Into the field being edited. "\n" is Enter, "\t" Tab and "\b" Backspace.
    void type(std::string_view text);
    void pressBack();

    // Pictures.
    /// Writes NAME.png into the folder named by the environment variable BRINDLEWICK_SCREENS, if it is set.
    void screenshot(std::string_view name);
    /// Draws the window and reads one point of it.
    Color colorAt(Vec2 canvasPoint);

protected:
    /// Whether a text on the screen stands for an English one. The engine alone knows no other language.
    bool (*translates)(std::string_view shown, std::string_view english) = [](std::string_view, std::string_view) {
        return false;
    };

private:
    Vec2 aimAt(SceneObject& target);

    Application application;
    Vec2 pointer;
};

} // namespace bwk
