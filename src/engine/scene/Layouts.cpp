/*
 * Creates QML items from layout files and answers Qt's requests for translated text through a
 * callback. The engine and the compiled components are static and shared, so a layout is compiled
 * once per name. Creation has two stages, with the parent set between them, and a layout that
 * yields no Item ends in a `SceneError`.
 */
#include "engine/scene/Layouts.h"

#include "engine/core/Guarded.h"
#include "engine/scene/SceneObject.h"
#include "engine/system/Assets.h"
#include "engine/system/QtText.h"

#include <QCoreApplication>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQuickItem>
#include <QTranslator>

#include <cctype>

namespace bwk {

namespace {

/// Lives as long as the Qt application, so that starting the game again finds every layout compiled.
QQmlEngine& qmlEngine() {
    static QQmlEngine* const engine = [] {
        auto* made = new QQmlEngine(QCoreApplication::instance());
        made->addImportPath(toQt(Assets::path("layouts")));
        return made;
    }();
    return *engine;
}

QQmlComponent& compiled(const std::string& layout) {
    static std::unordered_map<std::string, QQmlComponent*> components;
    // A reference into the map, so assigning it below fills the cache.
    QQmlComponent*& component = components[layout];
    if (!component) {
        // A name with a leading slash is taken as a full path; others are looked up under the
        // assets.
        const std::string file = (layout.starts_with('/') ? layout : Assets::path("layouts/" + layout)) + ".qml";
        component = new QQmlComponent(&qmlEngine(), QUrl::fromLocalFile(toQt(file)), &qmlEngine());
    }
    return *component;
}

/// Qt looks its own messages up too, under the names of its classes.
bool isQtClassName(std::string_view name) {
    // "QObject" and "QtQuick" match, whereas "Quest" and a lone "Q" do not.
    return name.size() > 1 && name[0] == 'Q' && (name[1] == 't' || std::isupper(static_cast<unsigned char>(name[1])));
}

} // namespace

class Layouts::Translator : public QTranslator {
public:
    // A `QTranslator` counts as empty until it has loaded a file, and this one loads none.
    bool isEmpty() const override { return false; }

    QString translate(const char* context, const char* key, const char*, int) const override {
        // Left null, it tells Qt to try other translators and finally the source text; that is
        // also the outcome when the callback throws.
        QString text;
        if (context && !isQtClassName(context) && lookUp)
            guarded("a translation", [&] { text = toQt(lookUp(key)); });
        return text;
    }

    Translate lookUp;
};

Layouts::Layouts() : translator(std::make_unique<Translator>()) {
    QCoreApplication::installTranslator(translator.get());
}

// Defined here, where `Translator` is complete; the base destructor removes it from the
// application.
Layouts::~Layouts() = default;

QQuickItem& Layouts::create(const std::string& layout, QQuickItem& parent) {
    QQuickItem& item = create(compiled(layout), parent);
    if (item.objectName().isEmpty())
        item.setObjectName(toQt(layout.substr(layout.rfind('/') + 1)));
    return item;
}

QQuickItem& Layouts::create(QQmlComponent& component, QQuickItem& parent) {
    // A component declared inside a layout brings the context its bindings refer to; one loaded
    // from a file has none and gets the root context.
    QQmlContext* context = component.creationContext() ? component.creationContext() : qmlEngine().rootContext();
    QObject* object = component.isReady() ? component.beginCreate(context) : nullptr;
    auto* item = qobject_cast<QQuickItem*>(object);
    if (item) {
        // Before its bindings first run, so that they can refer to the parent.
        item->setParent(&parent);
        item->setParentItem(&parent);
    }
    // Runs for a root of the wrong type as well, because each `beginCreate` must be completed
    // before the object is deleted.
    if (object)
        component.completeCreate();
    if (!item) {
        const std::string reason = object ? "its root is not an Item" : fromQt(component.errorString().trimmed());
        delete object;
        throw SceneError("Cannot load the layout " + fromQt(component.url().toLocalFile()) + ": " + reason);
    }
    return *item;
}

void Layouts::setTranslator(Translate translate) {
    translator->lookUp = std::move(translate);
    // Texts already on screen change only when their bindings are evaluated again.
    retranslate();
}

void Layouts::retranslate() {
    qmlEngine().retranslate();
}

} // namespace bwk
