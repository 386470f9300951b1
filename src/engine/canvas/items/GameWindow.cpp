#include "engine/canvas/items/GameWindow.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/PaintedItem.h"
#include "engine/canvas/pixels/Surface.h"
#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "engine/system/QtText.h"
#include "engine/world/SpriteLayer.h"

#include <QPainter>

namespace bwk {

namespace {

constexpr qreal WHEEL_NOTCH = QWheelEvent::DefaultDeltasPerStep;
/// Looking for what lies under a resting pointer is most of what a paused game does.
constexpr int FRAMES_PER_HOVER_CHECK = 4;
constexpr qreal NEARLY_OPAQUE = 0.999;

/// Qt 6.4 can forget a layout inside another one, whose items then lie on top of each other until something moves.
void catchUpNestedLayouts(QQuickItem& item, bool isInLayout) {
    const QList<QQuickItem*> children = item.childItems();
    if (children.isEmpty() || !item.isVisible())
        return;
    const bool isLayout = item.inherits("QQuickLayout");
    if (isLayout && isInLayout)
        item.ensurePolished();
    for (QQuickItem* child : children)
        catchUpNestedLayouts(*child, isLayout);
}

} // namespace

/// Fills the window and paints nothing. To update it is to have all that lies behind it drawn again, in one piece.
class GameWindow::Pane : public PaintedItem {
public:
    using PaintedItem::PaintedItem;

    void paint(Surface& surface) const override {
        if (const QImage behind = surface.drawnSoFar(); !behind.isNull())
            onReached(behind);
    }
    QRectF paintedArea() const override { return boundingRect(); }

    mutable Event<const QImage&> onReached;
};

GameWindow::GameWindow(Engine& engine, bool drawsByItself)
    : engine(engine), drawsByItself(drawsByItself), ground(new QQuickItem(contentItem())),
      sprites(new SpriteLayer(contentItem())), world(new QQuickItem(contentItem())), overWorld(new Pane(contentItem())),
      canvas(new QQuickItem(contentItem())), overCanvas(new Pane(contentItem())), router(*canvas) {
    setColor(Qt::black);
    for (QQuickItem* layer : {ground, world, canvas})
        layer->setTransformOrigin(QQuickItem::TopLeft);
    // When the camera moves, piecing the changes together sprite by sprite takes longer than drawing the rest.
    for (const auto moved : {&QQuickItem::xChanged, &QQuickItem::yChanged})
        connect(world, moved, overCanvas, &QQuickItem::update);
    connect(this, &QQuickWindow::afterRendering, overWorld, [this] { isWorldWanted &= !overWorld->isVisible(); });
    connect(this, &QQuickWindow::afterAnimating, canvas, [this] { catchUpNestedLayouts(*canvas, false); });
}

void GameWindow::fitCanvas() {
    if (size().isEmpty())
        return;
    const qreal scale = std::min(width() / qreal(Canvas::DESIGN_SIZE.x), height() / qreal(Canvas::DESIGN_SIZE.y));
    for (QQuickItem* layer : {ground, canvas}) {
        layer->setScale(scale);
        layer->setSize(QSizeF(size()) / scale);
    }
    for (Pane* pane : {overWorld, overCanvas})
        pane->setSize(size());
    guarded("resizing", onResized);
    // Qt may draw the new size before the next frame, and the still would keep what it then sees.
    sprites->follow(*world);
}

void GameWindow::prepareDrawing() {
    if (drawsByItself && engine.frameCount() % FRAMES_PER_HOVER_CHECK == 0) {
        router.refreshHover();
        updateCursor();
    }
    sprites->follow(*world);
    // What an opaque item hides would be left out of the drawing.
    if (canvas->opacity() >= NEARLY_OPAQUE)
        canvas->setOpacity(isWorldWanted ? NEARLY_OPAQUE : 1);
    overWorld->setVisible(isWorldWanted);
    if (isWorldWanted)
        overWorld->update();
}

bool GameWindow::draw() {
    prepareDrawing();
    bool hasDrawn = false;
    const auto watching = connect(this, &QQuickWindow::afterRendering, [&hasDrawn] { hasDrawn = true; });
    QEvent request(QEvent::UpdateRequest);
    QQuickWindow::event(&request);
    disconnect(watching);
    return hasDrawn;
}

QImage GameWindow::grab(int detail) {
    prepareDrawing();
    if (detail <= 1)
        return grabWindow();

    // Enlarged, it is drawn one window's worth at a time.
    QQuickItem& everything = *contentItem();
    const QSize part = size() * effectiveDevicePixelRatio();
    QImage whole(part * detail, QImage::Format_RGB32);
    everything.setTransformOrigin(QQuickItem::TopLeft);
    everything.setScale(detail);
    for (int index = 0; index < detail * detail; ++index) {
        const QPoint cell(index % detail, index / detail);
        everything.setPosition({-1.0 * cell.x() * width(), -1.0 * cell.y() * height()});
        const QRect place(QPoint(cell.x() * part.width(), cell.y() * part.height()), part);
        QPainter(&whole).drawImage(place, grabWindow());
    }
    everything.setScale(1);
    everything.setPosition({});
    return whole;
}

Subscription GameWindow::whenWorldIsDrawn(std::function<void(const QImage&)> look) {
    isWorldWanted = true;
    return overWorld->onReached.subscribe(std::move(look));
}

bool GameWindow::event(QEvent* event) {
    if (event->isInputEvent())
        engine.noteInput();
    switch (event->type()) {
        case QEvent::UpdateRequest:
        case QEvent::Expose:
            if (!drawsByItself)
                return true;
            break;
        case QEvent::Resize: fitCanvas(); break;
        case QEvent::MouseButtonPress:
        case QEvent::MouseButtonDblClick:
        case QEvent::MouseButtonRelease:
        case QEvent::MouseMove:
            if (handleMouse(*static_cast<QMouseEvent*>(event)))
                return true;
            break;
        case QEvent::TouchBegin:
        case QEvent::TouchUpdate:
        case QEvent::TouchEnd:
            // Qt then repeats the first finger's part as mouse events.
            event->ignore();
            return false;
        case QEvent::TouchCancel:
            // The release that Qt then makes up for the mouse comes too late to be a tap.
            router.takeBack();
            return true;
        case QEvent::Wheel: handleWheel(*static_cast<QWheelEvent*>(event)); return true;
        case QEvent::Leave: router.leave(); break;
        case QEvent::KeyPress:
            if (handleKey(*static_cast<QKeyEvent*>(event)))
                return true;
            break;
        // The game starts as focused, so a window that is never given the focus never loses it.
        case QEvent::FocusIn: engine.setFocused(true); break;
        case QEvent::FocusOut: engine.setFocused(false); break;
        case QEvent::WindowStateChange: engine.setPaused(windowStates().testFlag(Qt::WindowMinimized)); break;
        case QEvent::Close:
            engine.quit();
            event->ignore();
            return true;
        default: break;
    }
    return QQuickWindow::event(event);
}

/// False when Qt's own items are to see the event too.
bool GameWindow::handleMouse(QMouseEvent& event) {
    const QPointF point = canvas->mapFromScene(event.position());
    const bool wasEditing = router.isDown() && router.beganOnText();
    rightButtonHeld = event.buttons().testFlag(Qt::RightButton);
    if (event.type() == QEvent::MouseMove) {
        router.move(point);
    } else if (event.button() == Qt::LeftButton && event.type() == QEvent::MouseButtonPress) {
        if (router.isSlip(point, event.timestamp()))
            return true;
        const TouchArea* control = router.controlAt(point);
        if (!control || !control->editsText)
            endTextEditing();
        pending.pressed = true;
        router.press(point, event.timestamp());
    } else if (event.button() == Qt::LeftButton && event.type() == QEvent::MouseButtonRelease) {
        router.release(point, event.timestamp());
    }
    return !wasEditing && !(router.isDown() && router.beganOnText());
}

void GameWindow::handleWheel(const QWheelEvent& event) {
    const QPointF notches = QPointF(event.angleDelta()) / WHEEL_NOTCH;
    if (!router.turnWheel(canvas->mapFromScene(event.position()), notches))
        pending.wheel += static_cast<float>(notches.y());
}

bool GameWindow::handleKey(const QKeyEvent& event) {
    // The likes of Shift and Alt have no text.
    if (!event.text().isEmpty() && !event.isAutoRepeat())
        pending.key = true;
    if (!event.isAutoRepeat())
        pending.keyNames.push_back(fromQt(QKeySequence(event.key()).toString()));
    if (event.key() != Qt::Key_Escape && event.key() != Qt::Key_Back)
        return false;
    if (!event.isAutoRepeat() && !endTextEditing())
        pending.back = true;
    return true;
}

bool GameWindow::endTextEditing() {
    QQuickItem* editor = activeFocusItem();
    if (!editor || editor == contentItem())
        return false;
    editor->setFocus(false);
    return true;
}

void GameWindow::updateCursor() {
    const TouchArea* control = router.controlAt(router.position());
    const bool usable = control && control->interactable;
    const Qt::CursorShape shape = !isCursorShown       ? Qt::BlankCursor
                                  : !usable            ? Qt::ArrowCursor
                                  : control->editsText ? Qt::IBeamCursor
                                                       : Qt::PointingHandCursor;
    if (cursor().shape() != shape)
        setCursor(shape);
}

} // namespace bwk
