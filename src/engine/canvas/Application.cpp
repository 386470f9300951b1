#include "engine/canvas/Application.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Input.h"
#include "engine/canvas/items/GameWindow.h"
#include "engine/canvas/items/PictureItem.h"
#include "engine/canvas/items/ScrollArea.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/QtRuntime.h"
#include "engine/scene/Layouts.h"
#include "engine/scene/QtValues.h"
#include "engine/scene/Scene.h"
#include "engine/system/Assets.h"
#include "engine/system/QtText.h"
#include "engine/world/Camera.h"
#include "engine/world/SpriteItem.h"

#include <QAnimationDriver>
#include <QDeadlineTimer>
#include <QEventLoop>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QIcon>
#include <QQmlEngine>
#include <QScreen>
#include <QTimer>
#include <QtMath>

#include <csignal>

namespace bwk {

namespace {

/// How much of the desktop a new window may take.
constexpr qreal DESKTOP_SHARE = 0.85;
constexpr int FIRST_FRAME_MILLISECONDS = 200;
constexpr double POLL_SECONDS = 0.002;
constexpr QSize SMALLEST_WINDOW(667, 375);

volatile std::sig_atomic_t askedToQuit = 0;

/// Runs the layouts' own animations on the engine's clock.
class AnimationDriver : public QAnimationDriver {
public:
    explicit AnimationDriver(Engine& engine)
        : engine(engine), frames(engine.onFrameStart.subscribe([this] {
              if (isRunning())
                  advance();
          })) {
        install();
    }

    qint64 elapsed() const override { return qRound64((engine.realTime() - startedAt) * 1000); }

private:
    void start() override {
        startedAt = engine.realTime();
        QAnimationDriver::start();
    }

    Engine& engine;
    double startedAt = 0;
    Subscription frames;
};

void prepareQt(bool offscreen) {
    QtRuntime::start(offscreen);
    [[maybe_unused]] static const bool prepared = [] {
        // Qt 6.4 keeps compiled layouts whose base has changed, and crashes at the first start of a newer game.
        qputenv("QML_DISABLE_DISK_CACHE", "1");
        QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
        qmlRegisterTypesAndRevisions<BoxItem, TouchArea, ScrollArea, PictureItem, SpriteItem>("Brindlewick", 1);
        return true;
    }();
}

/// Without its font, Qt may draw a text as a row of boxes, and says nothing.
void reportMissing(const std::vector<std::string>& fonts) {
    QStringList missing;
    for (const std::string& family : fonts)
        if (!QFontDatabase::hasFamily(toQt(family)))
            missing.append(toQt(family));
    if (!missing.isEmpty())
        Log::error("Texts or icons may be missing, because these fonts are not installed: " +
                   fromQt(missing.join(u", ")));
}

QSize comfortableSize(const QScreen& screen) {
    const QSizeF design(Canvas::DESIGN_SIZE.x, Canvas::DESIGN_SIZE.y);
    const QSizeF desktop = screen.availableSize();
    const QSizeF roomy = design.scaled(desktop * DESKTOP_SHARE, Qt::KeepAspectRatio);
    return roomy.expandedTo(design).boundedTo(desktop).toSize();
}

/// Sleeps until there is input to take or something to draw, and does that, but for no longer than this.
void idleFor(double seconds) {
    QTimer alarm;
    alarm.setTimerType(Qt::PreciseTimer);
    alarm.start(std::max(qCeil(seconds * 1000), 0));
    QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
}

/// Waits for the next frame and gives the time at which it was due. Attention wakes a resting window at once.
double awaitFrameAfter(double lastFrameAt, const Engine& engine) {
    const double earliest = engine.realTime();
    double dueAt = earliest;
    do {
        dueAt = std::max(lastFrameAt + engine.secondsPerFrame(), earliest);
        idleFor(dueAt - engine.realTime());
    } while (engine.realTime() < dueAt);
    return dueAt;
}

} // namespace

struct Application::Parts {
    Parts(Engine& engine, const ApplicationOptions& options)
        : engine(engine), animations(engine), window(engine, !options.offscreen), canvas(window, layouts, options.dpi),
          input(engine, window), scene(engine, layouts, window.canvasItem(), window.worldItem()),
          camera(canvas, scene.world()) {}
    /// Components may use any of the parts until they are gone.
    ~Parts() { scene.clear(); }

    Engine& engine;
    AnimationDriver animations;
    Layouts layouts;
    GameWindow window;
    Canvas canvas;
    Input input;
    Scene scene;
    Camera camera;
};

Application::Application(Engine& engine, const ApplicationOptions& options) {
    prepareQt(options.offscreen);
    reportMissing(options.fonts);
    parts = std::make_unique<Parts>(engine, options);

    GameWindow& window = parts->window;
    window.setTitle(toQt(options.title));
    if (!options.icon.empty())
        window.setIcon(QIcon(toQt(Assets::path(options.icon))));
    window.setMinimumSize(SMALLEST_WINDOW);
    parts->canvas.resizeWindow(options.windowSize.value_or(fromQt(QSizeF(comfortableSize(*window.screen())))));
    parts->layouts.create("Brindlewick/Ground", window.groundItem());
    window.show();
    window.requestActivate();
    QtRuntime::processEvents();
    // The player should see the window before the game is built, not after.
    for (const QDeadlineTimer patience(FIRST_FRAME_MILLISECONDS);
         !options.offscreen && !window.isExposed() && !patience.hasExpired();)
        idleFor(POLL_SECONDS);
}

Application::~Application() = default;

bool Application::hasDisplay() {
    return std::ranges::any_of(std::array{"DISPLAY", "WAYLAND_DISPLAY", "QT_QPA_PLATFORM"},
                               [](const char* variable) { return !qEnvironmentVariableIsEmpty(variable); });
}

void Application::run() {
    askedToQuit = 0;
    // A signal that whoever started the game had ignored stays ignored: under nohup it is to outlive its terminal.
    for (const int signal : {SIGINT, SIGTERM, SIGHUP})
        if (std::signal(signal, [](int) { askedToQuit = 1; }) == SIG_IGN)
            std::signal(signal, SIG_IGN);
    // The terminal may take the log's reader with it, and the game still has to save.
    std::signal(SIGPIPE, SIG_IGN);

    Engine& engine = parts->engine;
    double frameAt = engine.realTime();
    while (!engine.hasQuit()) {
        if (askedToQuit)
            engine.quit();
        engine.step();
        parts->window.prepareDrawing();
        frameAt = awaitFrameAfter(frameAt, engine);
    }
}

} // namespace bwk
