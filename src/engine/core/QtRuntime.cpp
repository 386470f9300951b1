#include "engine/core/QtRuntime.h"

#include "engine/core/Log.h"

#include <QFont>
#include <QGuiApplication>
#include <QThread>
#include <QThreadPool>

#include <clocale>
#include <cstdio>

/// Takes the place of Qt's own. Its painter shares out any shape of some size, down to each letter of a fading text,
/// among the threads of the pool and waits for them, which costs many times the painting. It refrains only on a thread
/// that the pool contains, and Qt 6.4 has no setting for it. The game gives the pool no work of its own.
bool QThreadPool::contains(const QThread*) const {
    return true;
}

namespace bwk::QtRuntime {

namespace {

void forwardToLog(QtMsgType type, const QMessageLogContext&, const QString& message) {
    // The log belongs to the main thread, and a fatal message is the last thing the process does.
    if (type == QtFatalMsg || QThread::currentThread() != qApp->thread())
        std::fprintf(stderr, "%s\n", qPrintable(message));
    else if (type == QtDebugMsg || type == QtInfoMsg)
        Log::info(message.toStdString());
    else if (type == QtCriticalMsg || message.contains(u".qml"))
        Log::error(message.toStdString());
    else
        Log::warning(message.toStdString());
}

} // namespace

void start(bool offscreen) {
    if (QCoreApplication::instance())
        return;
    if (offscreen)
        qputenv("QT_QPA_PLATFORM", "offscreen");
    // Polling GLib's event loop would cost more than the rest of an idle frame.
    qputenv("QT_NO_GLIB", "1");
    // Items paint from the game's own state, so they must be drawn on its thread.
    qputenv("QSG_RENDER_LOOP", "basic");

    static char name[] = "brindlewick";
    static char* arguments[] = {name, nullptr};
    static int argumentCount = 1;
    // Thread-local objects go before any static one, and Qt must end while its own static objects still stand.
    thread_local const QGuiApplication application(argumentCount, arguments);
    QGuiApplication::setQuitOnLastWindowClosed(false);
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
    // Lato has two sets of line heights, and only its older releases say that the smaller ones count.
    QFont font;
    font.setStyleStrategy(QFont::PreferTypoLineMetrics);
    QGuiApplication::setFont(font);
#endif
    // Qt adopts the user's C locale, under which "0.5" might no longer read as a number.
    std::setlocale(LC_NUMERIC, "C");
    qInstallMessageHandler(forwardToLog);
}

void processEvents() {
    if (!QCoreApplication::instance())
        return;
    QCoreApplication::processEvents();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

} // namespace bwk::QtRuntime
