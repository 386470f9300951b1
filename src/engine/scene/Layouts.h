#pragma once

#include <functional>
#include <memory>
#include <string>

class QQmlComponent;
class QQuickItem;

namespace bwk {

/// Private to the engine: makes items from layout files. A file is compiled once in the life of the process.
class Layouts {
public:
    using Translate = std::function<std::string(const std::string& key)>;

    Layouts();
    ~Layouts();

    // These throw a `SceneError` that names the file. The parent owns the new item.
    /// By its path under assets/layouts, or by an absolute one; without ".qml".
    QQuickItem& create(const std::string& layout, QQuickItem& parent);
    QQuickItem& create(QQmlComponent& component, QQuickItem& parent);

    void setTranslator(Translate translate);
    void retranslate();

private:
    class Translator;
    std::unique_ptr<Translator> translator;
};

} // namespace bwk
