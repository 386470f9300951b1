#pragma once

#include "engine/core/Event.h"
#include "engine/core/routines/Scheduler.h"
#include "engine/scene/SceneObject.h"

#include <typeinfo>

namespace bwk {

/// The address of this stands for the type `T`, which need only be declared.
template <class T>
inline constexpr char serviceKey = 0;

/// Behaviour on a scene object: the base of every panel, widget and figure. Components are made by `SceneObject::add`,
/// `spawn` and `attach`, and know their object from the start, so members can take their parts as they are declared:
///
///     class WidgetScore : public Component {
///         Label& score = attach<Label>("score");
///         float delay = tuning<float>("delay");
///     };
class Component {
public:
    Component();
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;
    virtual ~Component();

    SceneObject& object() const { return owner; }

    // Showing and hiding its object.
    void setActive(bool active) { owner.setActive(active); }
    bool isActiveSelf() const { return owner.isActiveSelf(); }
    bool isActiveInHierarchy() const { return owner.isActiveInHierarchy(); }

    // Routines. Their first step runs inside the call.
    /// Ends when the object is hidden or destroyed.
    RoutineHandle startRoutine(Routine routine);
    /// Ends what `startRoutine` started.
    void stopAllRoutines() { routines.stopAll(); }
    /// Goes on while the object is hidden; ends when it is destroyed or the scheduler stops the tag.
    RoutineHandle schedule(Routine routine, std::string tag = {});

    /// Subscribes for as long as the object lives.
    template <class... Args, class Handler>
    void listen(Event<Args...>& event, Handler&& handler) {
        if (!owner.isDestroyed())
            subscriptions.push_back(event.subscribe(std::forward<Handler>(handler)));
    }

    // The life cycle. What a hook throws is logged, and the game goes on.
    /// Once it and everything it attaches are built, whether active or not; parts wake before their owner.
    virtual void awake() {}
    /// Whenever it becomes active in the hierarchy.
    virtual void onEnable() {}
    /// Before its first frame.
    virtual void start() {}
    virtual void update() {}
    virtual void lateUpdate() {}
    virtual void onDisable() {}
    /// At the end of the frame in which its object was destroyed, before any component is deleted.
    virtual void onDestroy() {}

    std::weak_ptr<void> aliveToken() const { return owner.aliveToken(); }

protected:
    // Taking parts of the layout by `objectName`. A missing one throws a `SceneError` that names it and the layout.
    SceneObject& child(std::string_view name) const { return owner.find(name); }
    Template childTemplate(std::string_view name) const { return owner.findTemplate(name); }
    /// The `T` on the named object. It is made, from `args`, unless the object already has one.
    template <class T, class... Args>
    T& attach(std::string_view name, Args&&... args) {
        return attachTo<T>(owner.find(name), std::forward<Args>(args)...);
    }
    template <class T, class... Args>
    T* attachOptional(std::string_view name, Args&&... args) {
        SceneObject* part = owner.tryFind(name);
        return part ? &attachTo<T>(*part, std::forward<Args>(args)...) : nullptr;
    }
    /// One for every object of that name, in the order of the layout.
    template <class T, class... Args>
    std::vector<T*> attachAll(std::string_view name, Args&&... args) {
        std::vector<T*> attached;
        for (SceneObject* part : requireAll(name))
            attached.push_back(&attachTo<T>(*part, args...));
        return attached;
    }
    /// Another component on this same object: the `Button` of a row whose layout is a button.
    template <class T, class... Args>
    T& attachHere(Args&&... args) {
        return attachTo<T>(owner, std::forward<Args>(args)...);
    }

    /// A value that the layout declares on this object, such as `property real delay: 0.5`.
    template <class T>
    T tuning(const char* property) const {
        return owner.get<T>(property);
    }
    template <class T>
    T tuning(const char* property, T fallback) const {
        return owner.has(property) ? owner.get<T>(property) : fallback;
    }

    /// What the application gave to `Scene::provide`.
    template <class T>
    T& service() const {
        return *static_cast<T*>(requireService(&serviceKey<T>, typeid(T*).name()));
    }

private:
    friend class Scene;
    friend class SceneObject;

    template <class T, class... Args>
    static T& attachTo(SceneObject& part, Args&&... args) {
        T* existing = part.component<T>();
        return existing ? *existing : part.add<T>(std::forward<Args>(args)...);
    }
    std::vector<SceneObject*> requireAll(std::string_view name) const;
    void* requireService(const void* key, const char* typeName) const;
    void refreshLifeCycle();
    void endActivities();

    SceneObject& owner;
    /// Kept apart from the names that derived classes choose for their own members.
    struct LifeCycle {
        std::size_t serial = 0;
        bool awake = false;
        bool shown = false;
        bool running = false;
        bool started = false;
    } lifeCycle;
    std::vector<Subscription> subscriptions;
    RoutineGroup routines;
    RoutineGroup scheduledRoutines;
};

template <class T>
std::vector<T*> componentsOfType(const std::vector<Component*>& candidates) {
    std::vector<T*> found;
    for (Component* candidate : candidates)
        if (T* match = dynamic_cast<T*>(candidate))
            found.push_back(match);
    return found;
}

/// Tells the component being built which object it is on. If building it throws, the object is destroyed.
class SceneObject::Construction {
public:
    explicit Construction(SceneObject& object);
    ~Construction();

private:
    SceneObject& object;
    SceneObject* outer;
    int exceptionsBefore = std::uncaught_exceptions();
};

// Most components have no work in most phases of a frame, and are not visited in them.
template <class T>
concept InheritsUpdate = std::is_same_v<decltype(&T::update), void (Component::*)()>;
template <class T>
concept InheritsLateUpdate = std::is_same_v<decltype(&T::lateUpdate), void (Component::*)()>;

template <class T, class... Args>
T& SceneObject::add(Args&&... args) {
    T* made = nullptr;
    {
        const Construction construction(*this);
        made = new T(std::forward<Args>(args)...);
    }
    adopt(made, !InheritsUpdate<T>, !InheritsLateUpdate<T>);
    return *made;
}

template <class T>
T& SceneObject::getOrAdd() {
    return Component::attachTo<T>(*this);
}

template <class T>
T* SceneObject::component() const {
    for (const auto& candidate : components)
        if (T* match = dynamic_cast<T*>(candidate.get()))
            return match;
    return nullptr;
}

template <class T>
T* SceneObject::componentInChildren() const {
    const std::vector<T*> found = componentsInChildren<T>();
    return found.empty() ? nullptr : found.front();
}

template <class T>
std::vector<T*> SceneObject::componentsInChildren() const {
    return componentsOfType<T>(componentsBelow());
}

template <class T>
T* SceneObject::componentInParents() const {
    for (const SceneObject* object = this; object; object = object->parent())
        if (T* match = object->component<T>())
            return match;
    return nullptr;
}

} // namespace bwk
