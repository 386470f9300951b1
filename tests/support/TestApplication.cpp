#include "support/TestApplication.h"

#include "engine/canvas/RemoteControl.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "engine/system/Assets.h"

#include <cstdlib>
#include <filesystem>

namespace bwk {

namespace {

bool isWithin(const SceneObject& inner, const SceneObject& outer) {
    return &inner == &outer || (inner.parent() && isWithin(*inner.parent(), outer));
}

bool isScrolledOutOfSight(const SceneObject& target, Vec2 point) {
    for (const SceneObject* around = target.parent(); around; around = around->parent())
        if (around->has("contentLength") && !around->canvasRect().contains(point))
            return true;
    return false;
}

bool reaches(SceneObject& target) {
    const Vec2 point = target.canvasRect().center();
    const Vec2 canvasSize = Canvas::current().size();
    if (!target.isActiveInHierarchy() || !Rect{0, 0, canvasSize.x, canvasSize.y}.contains(point))
        return false;
    const std::vector<SceneObject*> areas = RemoteControl::touchAreasAt(point);
    if (areas.empty() || isScrolledOutOfSight(target, point))
        return false;
    // A touch area must be hit itself; anything else stands for the control it is in or around.
    SceneObject& hit = *areas.front();
    return isWithin(hit, target) || (!target.has("tappable") && isWithin(target, hit));
}

} // namespace

TestApplication::TestApplication(Vec2 windowSize, float dpi)
    : application(engine, {.windowSize = windowSize, .dpi = dpi, .offscreen = true}) {}

Template TestApplication::testLayout(std::string_view name) {
    const std::filesystem::path project = std::filesystem::canonical(Assets::root()).parent_path();
    return (project / "tests" / "layouts" / name).string();
}

std::vector<SceneObject*> TestApplication::findAll(std::string_view name) const {
    std::vector<SceneObject*> found{&scene().canvas(), &scene().world()};
    for (const auto step : std::views::split(name, '/'))
        for (const SceneObject* parent : std::exchange(found, {}))
            std::ranges::copy(RemoteControl::shownNamed(*parent, {step.begin(), step.end()}),
                              std::back_inserter(found));
    std::erase_if(found,
                  [](const SceneObject* object) { return object->isDestroyed() || !object->isActiveInHierarchy(); });
    return found;
}

SceneObject* TestApplication::tryFind(std::string_view name) const {
    const std::vector<SceneObject*> found = findAll(name);
    if (found.size() < 2)
        return found.empty() ? nullptr : found.front();
    // Of a dialog's button and its namesake on the screen behind, a player means the one in reach.
    scene().canvas().relayout();
    const auto inReach = std::ranges::find_if(found, [](SceneObject* object) { return reaches(*object); });
    return inReach == found.end() ? found.front() : *inReach;
}

SceneObject& TestApplication::find(std::string_view name) const {
    if (SceneObject* found = tryFind(name))
        return *found;
    throw SceneError("Nothing named '" + std::string(name) + "' is shown");
}

bool TestApplication::canTap(SceneObject& target) const {
    scene().canvas().relayout();
    return reaches(target);
}

std::string TestApplication::textOf(const SceneObject& object) const {
    std::string lines;
    for (const SceneObject* label : RemoteControl::shownTexts(object))
        if (const std::string text = RemoteControl::readText(*label); !text.empty())
            lines += (lines.empty() ? "" : "\n") + text;
    return lines;
}

bool TestApplication::reads(const SceneObject& object, std::string_view english) const {
    const std::string text = textOf(object);
    return text == english || translates(text, english);
}

SceneObject& TestApplication::findText(std::string_view text) const {
    for (SceneObject* label : RemoteControl::shownTexts(scene().canvas()))
        if (const std::string read = RemoteControl::readText(*label); read == text || translates(read, text))
            return *label;
    throw SceneError("No label reads '" + std::string(text) + "'. The screen reads:\n" + textOf(scene().canvas()));
}

std::vector<SceneObject*> TestApplication::tappableControls() const {
    scene().canvas().relayout();
    std::vector<SceneObject*> controls = RemoteControl::shownControls();
    std::erase_if(controls, [](SceneObject* control) {
        return !reaches(*control) || RemoteControl::controlAt(control->canvasRect().center()) != control;
    });
    return controls;
}

Vec2 TestApplication::aimAt(SceneObject& target) {
    scene().canvas().relayout();
    for (SceneObject* around = target.parent(); around && !reaches(target); around = around->parent())
        if (around->has("contentLength"))
            around->getOrAdd<ScrollView>().reveal(target);

    const Vec2 point = target.canvasRect().center();
    if (reaches(target))
        return point;
    const std::vector<SceneObject*> areas = RemoteControl::touchAreasAt(point);
    const std::string reason = !target.isActiveInHierarchy() ? "it is hidden"
                               : areas.empty()               ? "nothing there takes touches"
                                                             : "the touch would go to " + areas.front()->path();
    throw SceneError("Cannot reach " + target.path() + ": " + reason);
}

void TestApplication::tap(SceneObject& target) {
    press(aimAt(target));
    release();
}

void TestApplication::tapAt(Vec2 canvasPoint) {
    scene().canvas().relayout();
    press(canvasPoint);
    release();
}

void TestApplication::tapAgain(double secondsLater) {
    scene().canvas().relayout();
    RemoteControl::pressAgain(pointer, secondsLater);
    frame();
    release();
}

void TestApplication::drag(SceneObject& from, SceneObject& to) {
    const Vec2 start = aimAt(from);
    drag(start, to.canvasRect().center());
}

void TestApplication::drag(Vec2 from, Vec2 to, double seconds) {
    scene().canvas().relayout();
    press(from);
    const int steps = std::max(2, static_cast<int>(seconds / frameSeconds));
    for (int step = 1; step <= steps; ++step)
        moveTo(lerp(from, to, static_cast<float>(step) / static_cast<float>(steps)));
    release();
}

void TestApplication::press(Vec2 canvasPoint) {
    RemoteControl::press(pointer = canvasPoint);
    frame();
}

void TestApplication::moveTo(Vec2 canvasPoint) {
    RemoteControl::move(pointer = canvasPoint);
    frame();
}

void TestApplication::release() {
    RemoteControl::release(pointer);
    frame();
}

void TestApplication::takeTouchBack() {
    RemoteControl::takeTouchBack(pointer);
    frame();
}

void TestApplication::turnWheel(Vec2 canvasPoint, float notches) {
    scene().canvas().relayout();
    RemoteControl::turnWheel(canvasPoint, notches);
    frame();
}

void TestApplication::type(std::string_view text) {
    RemoteControl::type(text);
    frame();
}

void TestApplication::pressBack() {
    type("\x1b");
}

void TestApplication::screenshot(std::string_view name) {
    const char* folder = std::getenv("BRINDLEWICK_SCREENS");
    if (!folder || !*folder)
        return;
    const std::filesystem::path file = std::filesystem::path(folder) / (std::string(name) + ".png");
    std::filesystem::create_directories(file.parent_path());
    if (!canvas().savePicture(file.string()))
        throw FileError("Cannot write " + file.string());
}

Color TestApplication::colorAt(Vec2 canvasPoint) {
    return RemoteControl::colorAt(canvasPoint);
}

} // namespace bwk
