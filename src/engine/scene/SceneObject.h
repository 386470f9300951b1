#pragma once

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"
#include "engine/scene/Handle.h"

#include <functional>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class QQuickItem;

namespace bwk {

class Component;
class Scene;
class SceneObject;

/// A layout, object, property or service that was asked for is not there. The message names it.
class SceneError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Something to make copies of: a layout file, or a `Template { }` inside a layout (`SceneObject::findTemplate`).
class Template {
public:
    Template() = default;
    /// By its path under assets/layouts, without ".qml". The file is read when the first copy is made.
    Template(std::string layout) : layout(std::move(layout)) {}
    Template(const char* layout) : layout(layout) {}

    explicit operator bool() const { return !layout.empty() || holder; }

private:
    friend class SceneObject;
    std::string layout;
    Handle<SceneObject> holder;
};

/// One item of a layout, on the canvas or in the world, with the components that give it behaviour.
/// Include "engine/scene/Component.h" to use its templates.
class SceneObject {
public:
    SceneObject(const SceneObject&) = delete;
    SceneObject& operator=(const SceneObject&) = delete;
    ~SceneObject();

    /// The item's `objectName`.
    std::string name() const;
    void setName(std::string_view name);
    /// Its layout and the names down to it, for messages.
    std::string path() const;

    // Showing and hiding: the item's `visible`. An object is active in the hierarchy when all its parents are too.
    void setActive(bool active);
    bool isActiveSelf() const;
    bool isActiveInHierarchy() const;

    // Finding objects below this one, active or not. A name may be a path, "header/title". Of several with one name,
    // those of this object's own layout file come before those inside its controls, and then the nearest.
    SceneObject& find(std::string_view name) const;
    SceneObject* tryFind(std::string_view name) const;
    /// In the order of the layout.
    std::vector<SceneObject*> findAll(std::string_view name) const;
    Template findTemplate(std::string_view name) const;

    // The hierarchy. Later siblings are drawn over earlier ones and follow them in rows, columns and grids.
    SceneObject* parent() const;
    std::vector<SceneObject*> children() const;
    /// Keeps the local position, unless told to stay where it is on the screen.
    void setParent(SceneObject& newParent, bool keepScreenPosition = false);
    /// Takes it out of sight and out of its parent, to wait in a pool. It is inactive until it gets a new parent.
    void detach();
    void setSiblingIndex(int index);
    void setAsLastSibling();
    /// Overrides the order of drawing and of taps among siblings: the item's `z`.
    void setDrawOrder(int order);

    // Making objects.
    SceneObject& createChild(std::string_view name);
    SceneObject& instantiate(const Template& source);
    /// Makes a copy of `source` as the last child and puts a `T` on it.
    template <class T, class... Args>
    T& spawn(const Template& source, Args&&... args) {
        return instantiate(source).add<T>(std::forward<Args>(args)...);
    }
    /// What this object was made from, for making another like it. Empty for a part of a layout.
    const Template& source() const { return madeFrom; }

    // Destroying. The object leaves the scene at once, and its handles, routines and subscriptions end; its memory
    // and that of its components stays until the end of the frame, so a handler may destroy its own button.
    void destroy();
    void destroyChildren();
    bool isDestroyed() const { return !alive; }

    // Components. Searches see the components that have been added so far, on inactive objects too.
    template <class T, class... Args>
    T& add(Args&&... args);
    template <class T>
    T& getOrAdd();
    template <class T>
    T* component() const;
    /// The first on this object or below it, depth first.
    template <class T>
    T* componentInChildren() const;
    template <class T>
    std::vector<T*> componentsInChildren() const;
    /// The nearest on this object or above it.
    template <class T>
    T* componentInParents() const;

    // Place and size within the parent. Anchors and layouts win over these; `setOffset` works in spite of them.
    /// The top left corner. World objects have no size, so there it is simply their point.
    Vec2 position() const;
    void setPosition(Vec2 position);
    Vec2 size() const;
    void setSize(Vec2 size);
    /// Shifts what is drawn away from its place: for shakes and slides.
    Vec2 offset() const;
    void setOffset(Vec2 offset);
    /// About the item's `transformOrigin`, its centre by default. A negative factor mirrors.
    Vec2 scale() const;
    void setScale(Vec2 scale);
    void setScale(float factor) { setScale({factor, factor}); }
    /// Brings the rows, columns and grids in and around this object up to date now, not just before the next drawing.
    void relayout();

    // Place on the canvas, whatever the parents are, and in the world.
    Rect canvasRect() const;
    void setCanvasCenter(Vec2 point);
    Vec2 toCanvas(Vec2 localPoint) const;
    Vec2 fromCanvas(Vec2 canvasPoint) const;
    Vec2 worldPosition() const;
    void setWorldPosition(Vec2 point);

    // Every object is a group: these apply to all below it.
    float opacity() const;
    void setOpacity(float opacity);
    /// When false, taps pass through to whatever lies beneath: the item's `enabled`. Opacity has no say in that.
    bool blocksInput() const;
    void setBlocksInput(bool blocks);

    // The item's QML properties: visual states to set and tuning values to read. Setting one replaces its binding.
    // The types are bool, int, float, double, std::string, Color, Vec2, std::vector<double>, std::vector<std::string>.
    template <class T>
    void set(const char* property, const T& value);
    void set(const char* property, const char* text) { set(property, std::string(text)); }
    template <class T>
    T get(const char* property) const;
    bool has(const char* property) const;
    /// Calls `handler` on a QML signal of the item, such as "tapped" or "widthChanged", while the object lives.
    void onSignal(const char* signal, std::function<void()> handler);

    // For the engine's own use.
    QQuickItem& item() const { return *quickItem; }
    std::weak_ptr<void> aliveToken() const { return alive; }

private:
    friend class Component;
    friend class Scene;
    class Construction;
    class Adjustment;

    SceneObject(Scene& scene, QQuickItem& item);
    void adopt(Component* component, bool updates, bool lateUpdates);
    std::vector<Component*> componentsBelow() const;
    Adjustment& adjustment();
    std::vector<QQuickItem*> liveChildItems() const;

    Scene& scene;
    QQuickItem* quickItem;
    std::vector<std::unique_ptr<Component>> components;
    std::shared_ptr<void> alive = std::make_shared<bool>();
    /// Qt reports only whether an item is visible together with all its parents.
    std::optional<bool> lastSetActive;
    Template madeFrom;
    Adjustment* adjusted = nullptr;
};

} // namespace bwk
