/*
 * Plays the part of the user and looks at the result. Input is built as Qt events in window
 * coordinates and delivered with sendEvent, so the window has handled it when the call returns.
 * The queries walk the shown items or ask the window's pointer, and give scene objects. All of it
 * goes through the current canvas, so one must exist.
 */
#include "engine/canvas/RemoteControl.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/GameWindow.h"
#include "engine/scene/QtValues.h"
#include "engine/scene/Scene.h"
#include "engine/system/QtText.h"

#include <QGuiApplication>
#include <QTextDocumentFragment>

namespace bwk::RemoteControl {

namespace {

/// In milliseconds from the touch before, which is always taken to end at 0.
constexpr quint64 AFTER_A_LOOK = 10'000;

GameWindow& window() {
    return Canvas::current().window();
}

QPointF inWindow(Vec2 point) {
    return window().canvasItem().mapToScene(toQt(point));
}

// The last argument but one says whether the left button is down after the event, which is what Qt
// expects in buttons(): true for a press, false for a release.
void sendMouse(QEvent::Type type, Vec2 point, bool held, quint64 milliseconds = 0) {
    const QPointF position = inWindow(point);
    QMouseEvent event(type, position, window().mapToGlobal(position),
                      type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton, held ? Qt::LeftButton : Qt::NoButton,
                      Qt::NoModifier);
    event.setTimestamp(milliseconds);
    QCoreApplication::sendEvent(&window(), &event);
}

// Only keys that act by themselves need a code; other characters travel as the text of the key
// event.
Qt::Key keyFor(char32_t character) {
    switch (character) {
        case '\n': return Qt::Key_Return;
        case '\b': return Qt::Key_Backspace;
        case '\t': return Qt::Key_Tab;
        case '\x1b': return Qt::Key_Escape;
        default: return Qt::Key_unknown;
    }
}

// Lists a parent before its children. A hidden item ends the search of its branch, since Qt counts
// its children as hidden too. Opacity and position play no part, so an item that is transparent or
// off the screen still counts as shown.
template <class Test>
void collectShown(QQuickItem& item, const Test& matches, std::vector<SceneObject*>& found) {
    if (!item.isVisible())
        return;
    if (matches(item))
        found.push_back(&Scene::current().objectFor(item));
    for (const auto children = item.childItems(); QQuickItem * child : children)
        collectShown(*child, matches, found);
}

bool isUsableControl(QQuickItem& item) {
    const auto* area = qobject_cast<TouchArea*>(&item);
    return area && area->isControl() && area->interactable;
}

// Compared by class name, because Qt keeps these classes in private headers. Types derived from
// them match as well.
bool isText(QQuickItem& item) {
    return item.inherits("QQuickText") || item.inherits("QQuickTextInput");
}

} // namespace

void press(Vec2 point) {
    sendMouse(QEvent::MouseButtonPress, point, true, AFTER_A_LOOK);
}

void pressAgain(Vec2 point, double secondsLater) {
    sendMouse(QEvent::MouseButtonPress, point, true, static_cast<quint64>(secondsLater * 1000));
}

void move(Vec2 point) {
    // A drag while the pointer is down, otherwise a mere hover.
    sendMouse(QEvent::MouseMove, point, window().pointer().isDown());
}

void release(Vec2 point) {
    sendMouse(QEvent::MouseButtonRelease, point, false);
}

void takeTouchBack(Vec2 point) {
    QTouchEvent event(QEvent::TouchCancel);
    // The cancel has to come first: after a release there would be no touch left to take back. The
    // release then lets go of the mouse button.
    QCoreApplication::sendEvent(&window(), &event);
    release(point);
}

void holdRightButton(bool held) {
    // Sent from where the pointer already is, so that the button does not move it.
    const QPointF position = window().canvasItem().mapToScene(window().pointer().position());
    QMouseEvent event(held ? QEvent::MouseButtonPress : QEvent::MouseButtonRelease, position,
                      window().mapToGlobal(position), Qt::RightButton, held ? Qt::RightButton : Qt::NoButton,
                      Qt::NoModifier);
    QCoreApplication::sendEvent(&window(), &event);
}

void turnWheel(Vec2 point, float notches) {
    // Qt counts 120 to a notch, so 1.5 notches give 180. Fractions of a unit are rounded.
    const QPoint angle(0, qRound(notches * static_cast<float>(QWheelEvent::DefaultDeltasPerStep)));
    QWheelEvent event(inWindow(point), window().mapToGlobal(inWindow(point)), {}, angle, Qt::NoButton, Qt::NoModifier,
                      Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&window(), &event);
}

void type(std::string_view text) {
    // Goes by whole code points, so a character that takes two UTF-16 units, such as an emoji, is
    // still one key press.
    for (const char32_t character : toQt(text).toUcs4()) {
        for (const QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, keyFor(character), Qt::NoModifier, QString::fromUcs4(&character, 1));
            QCoreApplication::sendEvent(&window(), &event);
        }
    }
}

void closeWindow() {
    window().close();
}

std::vector<SceneObject*> touchAreasAt(Vec2 point) {
    std::vector<SceneObject*> objects;
    for (TouchArea* area : window().pointer().areasAt(toQt(point)))
        objects.push_back(&Scene::current().objectFor(*area));
    return objects;
}

SceneObject* controlAt(Vec2 point) {
    TouchArea* control = window().pointer().controlAt(toQt(point));
    return control ? &Scene::current().objectFor(*control) : nullptr;
}

// The search starts at the given object itself, so that one is left out by its address. Matches
// inside other matches are included, and the list is empty while the object is hidden.
std::vector<SceneObject*> shownNamed(const SceneObject& within, std::string_view name) {
    const auto hasName = [&within, wanted = toQt(name)](QQuickItem& item) {
        return item.objectName() == wanted && &item != &within.item();
    };
    std::vector<SceneObject*> found;
    collectShown(within.item(), hasName, found);
    return found;
}

std::vector<SceneObject*> shownControls() {
    std::vector<SceneObject*> found;
    collectShown(window().canvasItem(), isUsableControl, found);
    return found;
}

// Unlike shownNamed, this includes the given object if it is a text itself.
std::vector<SceneObject*> shownTexts(const SceneObject& within) {
    std::vector<SceneObject*> found;
    collectShown(within.item(), isText, found);
    return found;
}

std::string readText(const SceneObject& text) {
    const std::string content = text.get<std::string>("text");
    // Asking has() first lets objects without this property be read as plain text.
    const bool styled = text.has("styled") && text.get<bool>("styled");
    // Drops the tags and turns entities back into characters. Text that is merely transparent is
    // still read.
    return styled ? fromQt(QTextDocumentFragment::fromHtml(toQt(content)).toPlainText()) : content;
}

void draw() {
    if (!window().draw())
        throw std::runtime_error("The window was not drawn");
}

Color colorAt(Vec2 point) {
    const QImage picture = window().grab();
    // The picture is in device pixels while the mapped point is not: at a ratio of 2, the window's
    // (100, 50) is pixel (200, 100). The point must lie within the window, or there is no pixel to
    // read.
    return fromQt(picture.pixelColor((inWindow(point) * picture.devicePixelRatio()).toPoint()));
}

} // namespace bwk::RemoteControl
