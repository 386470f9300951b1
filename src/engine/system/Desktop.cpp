#include "engine/system/Desktop.h"

#include "engine/system/QtText.h"

#include <QClipboard>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QSysInfo>
#include <QUrl>

namespace bwk::Desktop {
namespace {

bool hasWindowSystem() {
    return qobject_cast<QGuiApplication*>(QCoreApplication::instance()) != nullptr;
}

} // namespace

void setClipboardText(const std::string& text) {
    if (hasWindowSystem())
        QGuiApplication::clipboard()->setText(toQt(text));
}

bool isOpenable(const std::string& address) {
    const QUrl url(toQt(address));
    return url.isValid() && (url.scheme() == "http" || url.scheme() == "https" || url.scheme() == "mailto");
}

bool openAddress(const std::string& address) {
    return isOpenable(address) && hasWindowSystem() && QGuiApplication::platformName() != "offscreen" &&
           QDesktopServices::openUrl(QUrl(toQt(address)));
}

std::string operatingSystem() {
    return fromQt(QSysInfo::prettyProductName());
}

} // namespace bwk::Desktop
