#include "engine/core/Guarded.h"
#include "engine/scene/QtValues.h"
#include "engine/scene/SceneObject.h"
#include "engine/system/QtText.h"

#include <QJSValue>
#include <QMetaMethod>
#include <QQmlProperty>
#include <QQuickItem>

namespace bwk {

namespace {

/// Lets a signal that is known only by its name call a function.
class SignalRelay : public QObject {
    Q_OBJECT

public:
    SignalRelay(SceneObject& source, std::function<void()> handler)
        : QObject(&source.item()), source(source), handler(std::move(handler)) {}

    static QMetaMethod slot() { return staticMetaObject.method(staticMetaObject.methodOffset()); }

private:
    Q_SLOT void relay() {
        if (source)
            guarded("a control's handler", handler);
    }

    Handle<SceneObject> source;
    std::function<void()> handler;
};

template <class T>
constexpr bool IS_LIST = std::is_same_v<T, std::vector<double>> || std::is_same_v<T, std::vector<std::string>>;

template <class T>
QVariant toVariant(const T& value) {
    if constexpr (IS_LIST<T>) {
        QVariantList list;
        for (const auto& element : value)
            list.append(toVariant(element));
        return list;
    } else if constexpr (std::is_floating_point_v<T>) {
        return static_cast<double>(value);
    } else if constexpr (std::is_integral_v<T>) {
        return value;
    } else {
        return toQt(value);
    }
}

template <class T>
T fromVariant(const QVariant& value) {
    if constexpr (IS_LIST<T>) {
        const bool isScript = value.metaType() == QMetaType::fromType<QJSValue>();
        T list;
        for (const QVariant& element : (isScript ? value.value<QJSValue>().toVariant() : value).value<QVariantList>())
            list.push_back(fromVariant<typename T::value_type>(element));
        return list;
    } else if constexpr (std::is_arithmetic_v<T>) {
        return value.value<T>();
    } else {
        return fromQt(value.value<decltype(toQt(T()))>());
    }
}

} // namespace

template <class T>
void SceneObject::set(const char* property, const T& value) {
    if (!QQmlProperty::write(quickItem, QString::fromLatin1(property), toVariant(value)))
        throw SceneError(std::string("Cannot set the property '") + property + "' of " + path());
}

template <class T>
T SceneObject::get(const char* property) const {
    const QVariant value = quickItem->property(property);
    if (!value.isValid())
        throw SceneError(std::string("No property '") + property + "' on " + path());
    return fromVariant<T>(value);
}

#define BWK_PROPERTY_TYPE(T)                                                                                           \
    template void SceneObject::set<T>(const char*, const T&);                                                          \
    template T SceneObject::get<T>(const char*) const;
BWK_PROPERTY_TYPE(bool)
BWK_PROPERTY_TYPE(int)
BWK_PROPERTY_TYPE(float)
BWK_PROPERTY_TYPE(double)
BWK_PROPERTY_TYPE(std::string)
BWK_PROPERTY_TYPE(Color)
BWK_PROPERTY_TYPE(Vec2)
BWK_PROPERTY_TYPE(std::vector<double>)
BWK_PROPERTY_TYPE(std::vector<std::string>)
#undef BWK_PROPERTY_TYPE

bool SceneObject::has(const char* property) const {
    return quickItem->metaObject()->indexOfProperty(property) >= 0;
}

void SceneObject::onSignal(const char* signal, std::function<void()> handler) {
    const QMetaObject& type = *quickItem->metaObject();
    for (int index = type.methodCount() - 1; index >= 0; --index) {
        const QMetaMethod method = type.method(index);
        const bool isShortForm = method.attributes() & QMetaMethod::Cloned;
        if (method.methodType() == QMetaMethod::Signal && !isShortForm && method.name() == signal) {
            QObject::connect(quickItem, method, new SignalRelay(*this, std::move(handler)), SignalRelay::slot());
            return; // NOLINT(clang-analyzer-cplusplus.NewDeleteLeaks): the relay is a child of the item.
        }
    }
    throw SceneError(std::string("No signal '") + signal + "' on " + path());
}

} // namespace bwk

#include "SceneObjectProperties.moc"
