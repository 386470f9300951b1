#include "engine/scene/Scene.h"

#include "engine/core/CurrentInstance.h"
#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"

#include <QPointer>
#include <QQuickItem>

namespace bwk {

namespace {

CurrentInstance<Scene> currentScene("Scene");

/// Bindings inside an item would otherwise see their parents vanish one by one, and complain.
void silence(QQuickItem& item) {
    item.blockSignals(true);
    for (const auto children = item.childItems(); QQuickItem * child : children)
        silence(*child);
}

void keepSameSize(QQuickItem& follower, QQuickItem& leader) {
    const auto follow = [&follower, &leader] { follower.setSize(leader.size()); };
    QObject::connect(&leader, &QQuickItem::widthChanged, &follower, follow);
    QObject::connect(&leader, &QQuickItem::heightChanged, &follower, follow);
    follow();
}

} // namespace

Scene::Scene(Engine& engine, Layouts& layouts, QQuickItem& canvasItem, QQuickItem& worldItem)
    : layouts(layouts), pool(std::make_unique<QQuickItem>()), canvasRoot(&objectFor(canvasItem)),
      worldRoot(&objectFor(worldItem)) {
    currentScene.set(*this);
    pool->setVisible(false);
    phases.push_back(engine.onUpdate.subscribe([this] { runPhase(updating, &Component::update); }));
    phases.push_back(engine.onLateUpdate.subscribe([this] { runPhase(lateUpdating, &Component::lateUpdate); }));
    phases.push_back(engine.onEndOfFrame.subscribe([this] { deleteDestroyed(); }));
}

Scene::~Scene() {
    clear();
    objects.clear();
    pool.reset();
    currentScene.reset();
}

Scene& Scene::current() {
    return currentScene.get();
}

void Scene::define(std::string name, std::function<void(SceneObject&)> build) {
    namedScenes[std::move(name)].build = std::move(build);
}

SceneObject& Scene::load(const std::string& name) {
    const auto found = namedScenes.find(name);
    if (found == namedScenes.end())
        throw SceneError("No scene named '" + name + "' is defined");
    NamedScene& named = found->second;
    if (named.root)
        return *named.root;

    SceneObject& root = canvas().createChild(name);
    keepSameSize(root.item(), canvas().item());
    named.root = root;
    try {
        named.build(root);
    } catch (...) {
        root.destroy();
        throw;
    }
    return root;
}

bool Scene::isLoaded(const std::string& name) const {
    return namedScenes.contains(name) && namedScenes.at(name).root;
}

void Scene::unload(const std::string& name) {
    if (isLoaded(name))
        namedScenes.at(name).root->destroy();
}

void Scene::clear() {
    canvas().destroyChildren();
    world().destroyChildren();
    objectFor(*pool).destroyChildren();
    deleteComponentsOf({canvasRoot, worldRoot});
    deleteDestroyed();
}

SceneObject& Scene::objectFor(QQuickItem& item) {
    std::unique_ptr<SceneObject>& object = objects[&item];
    if (!object) {
        object.reset(new SceneObject(*this, item));
        QObject::connect(&item, &QObject::destroyed, pool.get(), [this, gone = &item] { forgetDeletedItem(gone); });
    }
    return *object;
}

SceneObject* Scene::existingObject(const QQuickItem& item) const {
    const auto found = objects.find(&item);
    return found == objects.end() ? nullptr : found->second.get();
}

/// A layout can delete items by itself, as a `Repeater` does. Their objects last out the frame on a blank item.
void Scene::forgetDeletedItem(const QQuickItem* item) {
    auto entry = objects.extract(item);
    if (!entry)
        return;
    auto* blank = new QQuickItem(pool.get());
    entry.key() = blank;
    entry.mapped()->quickItem = blank;
    entry.mapped()->adjusted = nullptr;
    objects.insert(std::move(entry));
    retire(*blank);
}

std::vector<Component*> Scene::allComponents() const {
    std::vector<Component*> all;
    for (const auto& [item, object] : objects)
        if (!object->isDestroyed())
            for (const auto& component : object->components)
                all.push_back(component.get());
    std::ranges::sort(all, {}, [](const Component* component) { return component->lifeCycle.serial; });
    return all;
}

/// Only takes note: hooks may rearrange the tree, which Qt is still walking when it sends the signal.
void Scene::watchVisibility(SceneObject& object) {
    QObject::connect(&object.item(), &QQuickItem::visibleChanged, pool.get(), [this, watched = Handle(object)] {
        if (watched)
            for (const auto& component : watched->components)
                changed.push_back(component.get());
    });
}

void Scene::refreshChanged() {
    while (!changed.empty()) {
        std::vector<Component*> batch = std::exchange(changed, {});
        std::ranges::sort(batch, {}, [](const Component* component) { return component->lifeCycle.serial; });
        for (Component* component : batch)
            component->refreshLifeCycle();
    }
}

void Scene::awakenNewComponents() {
    const std::vector<Component*> batch = std::exchange(asleep, {});
    for (Component* component : batch)
        if (!component->owner.isDestroyed())
            guarded("awake", [component] { component->awake(); });
    for (Component* component : batch) {
        component->lifeCycle.awake = true;
        component->lifeCycle.shown = component->isActiveInHierarchy();
        changed.push_back(component);
    }
    refreshChanged();
}

void Scene::startNewComponents() {
    while (!starting.empty())
        for (Component* component : std::exchange(starting, {}))
            if (component->lifeCycle.running && !std::exchange(component->lifeCycle.started, true))
                guarded("start", [component] { component->start(); });
}

void Scene::runPhase(const std::vector<Component*>& members, void (Component::*phase)()) {
    refreshChanged();
    startNewComponents();
    // By index, because the list grows when a component makes another.
    for (std::size_t i = 0, count = members.size(); i < count; ++i) {
        Component* component = members[i];
        if (component->lifeCycle.running && component->lifeCycle.started)
            guarded("a component's frame", [=] { (component->*phase)(); });
    }
}

void Scene::retire(QQuickItem& item) {
    if (SceneObject* object = existingObject(item); object && !object->isDestroyed()) {
        object->alive.reset();
        destroyed.push_back(object);
        for (const auto& component : object->components) {
            component->endActivities();
            changed.push_back(component.get());
        }
    }
    for (const auto children = item.childItems(); QQuickItem * child : children)
        retire(*child);
}

/// What has been made under a destroyed object since must not outlive it.
void Scene::retireLateChildren() {
    for (std::size_t i = 0, count = destroyed.size(); i < count; ++i) {
        QQuickItem& item = destroyed[i]->item();
        const SceneObject* parent = item.parentItem() ? existingObject(*item.parentItem()) : nullptr;
        if (!parent || !parent->isDestroyed())
            retire(item);
    }
}

void Scene::deleteDestroyed() {
    while (!destroyed.empty()) {
        retireLateChildren();
        refreshChanged();
        const std::vector<SceneObject*> batch = std::exchange(destroyed, {});
        deleteComponentsOf(batch);

        std::vector<QPointer<QQuickItem>> items;
        for (SceneObject* object : batch) {
            items.emplace_back(&object->item());
            objects.erase(items.back().data());
        }
        for (const QPointer<QQuickItem>& item : items) {
            if (item) {
                silence(*item);
                delete item.data();
            }
        }
    }
}

void Scene::deleteComponentsOf(const std::vector<SceneObject*>& owners) {
    for (SceneObject* owner : owners)
        for (std::size_t i = 0; i < owner->components.size(); ++i)
            guarded("onDestroy", [&] { owner->components[i]->onDestroy(); });

    std::vector<std::unique_ptr<Component>> doomed;
    for (SceneObject* owner : owners)
        for (auto& component : std::exchange(owner->components, {}))
            doomed.push_back(std::move(component));
    for (auto* members : {&asleep, &changed, &starting, &updating, &lateUpdating})
        std::erase_if(*members, [](const Component* component) { return component->owner.components.empty(); });

    // Owners were begun before their parts, and go first: their destructors may still use those.
    std::ranges::sort(doomed, {}, [](const auto& component) { return component->lifeCycle.serial; });
    for (auto& component : doomed) {
        component->endActivities();
        component.reset();
    }
}

} // namespace bwk
