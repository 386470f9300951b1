#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <map>
#include <unordered_map>

namespace bwk {

class Engine;
class Layouts;

/// Every object and component that exists, and their turns in each frame. Made by the `Application`.
class Scene {
public:
    Scene(Engine& engine, Layouts& layouts, QQuickItem& canvasItem, QQuickItem& worldItem);
    Scene(const Scene&) = delete;
    Scene& operator=(const Scene&) = delete;
    ~Scene();

    /// Throws when there is none.
    static Scene& current();

    /// The parent of all screens. It fills the window and is at least 1334 x 750 units.
    SceneObject& canvas() const { return *canvasRoot; }
    /// The parent of everything the camera looks at, behind the canvas.
    SceneObject& world() const { return *worldRoot; }

    /// Makes a service available to `Component::service<T>()`. It must outlive the components: see `clear`.
    template <class T>
    void provide(T& service) {
        services[&serviceKey<T>] = &service;
    }

    // Named scenes, loaded side by side. Each gets a parent of its own that fills the canvas.
    void define(std::string name, std::function<void(SceneObject& root)> build);
    /// Does nothing more for a scene that is already loaded.
    SceneObject& load(const std::string& name);
    bool isLoaded(const std::string& name) const;
    void unload(const std::string& name);

    // Searching all components, active or not, in the order they were made.
    template <class T>
    std::vector<T*> findAll() const {
        return componentsOfType<T>(allComponents());
    }
    template <class T>
    T* find() const {
        const std::vector<T*> found = findAll<T>();
        return found.empty() ? nullptr : found.front();
    }

    /// Destroys every object now. Call it between frames, before the services that components use are torn down.
    void clear();

    // For the engine's own use.
    SceneObject& objectFor(QQuickItem& item);

private:
    friend class Component;
    friend class SceneObject;

    struct NamedScene {
        std::function<void(SceneObject&)> build;
        Handle<SceneObject> root;
    };

    SceneObject* existingObject(const QQuickItem& item) const;
    std::vector<Component*> allComponents() const;
    void watchVisibility(SceneObject& object);
    void awakenNewComponents();
    void refreshChanged();
    void retire(QQuickItem& item);
    void forgetDeletedItem(const QQuickItem* item);
    void startNewComponents();
    void runPhase(const std::vector<Component*>& members, void (Component::*phase)());
    void retireLateChildren();
    void deleteDestroyed();
    void deleteComponentsOf(const std::vector<SceneObject*>& owners);

    Layouts& layouts;
    std::unique_ptr<QQuickItem> pool;
    std::unordered_map<const QQuickItem*, std::unique_ptr<SceneObject>> objects;
    SceneObject* canvasRoot;
    SceneObject* worldRoot;
    std::unordered_map<const void*, void*> services;
    std::map<std::string, NamedScene> namedScenes;

    SceneObject* objectUnderConstruction = nullptr;
    int constructionDepth = 0;
    std::size_t componentsMade = 0;
    std::vector<Component*> asleep;
    std::vector<Component*> changed;
    std::vector<Component*> starting;
    std::vector<Component*> updating;
    std::vector<Component*> lateUpdating;
    std::vector<SceneObject*> destroyed;
    std::vector<Subscription> phases;
};

} // namespace bwk
