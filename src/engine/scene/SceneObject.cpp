#include "engine/scene/SceneObject.h"

#include "engine/scene/Layouts.h"
#include "engine/scene/Scene.h"
#include "engine/system/QtText.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQuickItem>

namespace bwk {

namespace {

/// How deeply the file that declares an item is nested in other layouts.
int fileDepth(const QQuickItem& item) {
    int depth = 0;
    for (const QQmlContext* context = qmlContext(&item); context; context = context->parentContext())
        ++depth;
    return depth;
}

int depthInTree(const QQuickItem& item) {
    return item.parentItem() ? depthInTree(*item.parentItem()) + 1 : 0;
}

void collectNamed(const QQuickItem& parent, const QString& name, std::vector<QQuickItem*>& found) {
    for (const auto children = parent.childItems(); QQuickItem * child : children) {
        if (child->objectName() == name)
            found.push_back(child);
        collectNamed(*child, name, found);
    }
}

/// Shows the item's hidden parents for a moment to see whether it would be visible under them.
bool wouldBeVisible(QQuickItem& item) {
    std::vector<QQuickItem*> parents;
    for (QQuickItem* parent = item.parentItem(); parent && !parent->isVisible(); parent = parent->parentItem())
        parents.push_back(parent);
    std::vector<QQuickItem*> hidden;
    for (QQuickItem* parent : parents | std::views::reverse) {
        if (!parent->isVisible()) {
            hidden.push_back(parent);
            parent->setVisible(true);
        }
    }
    const bool visible = item.isVisible();
    for (QQuickItem* parent : hidden)
        parent->setVisible(false);
    return visible;
}

} // namespace

SceneObject::SceneObject(Scene& scene, QQuickItem& item) : scene(scene), quickItem(&item) {}

SceneObject::~SceneObject() = default;

std::string SceneObject::name() const {
    return fromQt(quickItem->objectName());
}

void SceneObject::setName(std::string_view name) {
    quickItem->setObjectName(toQt(name));
}

std::string SceneObject::path() const {
    QStringList names;
    for (const QQuickItem* item = quickItem; item; item = item->parentItem())
        if (!item->objectName().isEmpty())
            names.prepend(item->objectName());
    const QQmlContext* context = qmlContext(quickItem);
    return "'" + fromQt(names.join('/')) + "'" + (context ? " (" + fromQt(context->baseUrl().fileName()) + ")" : "");
}

void SceneObject::setActive(bool active) {
    if (isDestroyed())
        return;
    lastSetActive = active;
    quickItem->setVisible(active);
    scene.refreshChanged();
}

bool SceneObject::isActiveSelf() const {
    const QQuickItem* parentItem = quickItem->parentItem();
    if (isDestroyed() || !parentItem || parentItem->isVisible())
        return isActiveInHierarchy();
    return lastSetActive ? *lastSetActive : wouldBeVisible(*quickItem);
}

bool SceneObject::isActiveInHierarchy() const {
    return alive && quickItem->isVisible();
}

SceneObject& SceneObject::find(std::string_view name) const {
    if (SceneObject* found = tryFind(name))
        return *found;
    throw SceneError("No object named '" + std::string(name) + "' in " + path());
}

SceneObject* SceneObject::tryFind(std::string_view name) const {
    const std::vector<SceneObject*> found = findAll(name);
    if (found.size() < 2)
        return found.empty() ? nullptr : found.front();
    return std::ranges::min(found, {}, [](const SceneObject* object) {
        return std::pair(fileDepth(object->item()), depthInTree(object->item()));
    });
}

std::vector<SceneObject*> SceneObject::findAll(std::string_view name) const {
    std::vector<QQuickItem*> matches{quickItem};
    for (const QString& step : toQt(name).split('/'))
        for (const QQuickItem* parent : std::exchange(matches, {}))
            collectNamed(*parent, step, matches);

    std::vector<SceneObject*> found;
    for (QQuickItem* match : matches)
        if (SceneObject& object = scene.objectFor(*match); !object.isDestroyed())
            found.push_back(&object);
    return found;
}

Template SceneObject::findTemplate(std::string_view name) const {
    Template found;
    found.holder = find(name);
    if (!found.holder->has("blueprint"))
        throw SceneError(found.holder->path() + " is not a Template");
    return found;
}

SceneObject* SceneObject::parent() const {
    QQuickItem* parentItem = quickItem->parentItem();
    const bool isTop = this == scene.canvasRoot || this == scene.worldRoot || parentItem == scene.pool.get();
    return parentItem && !isTop ? &scene.objectFor(*parentItem) : nullptr;
}

/// Without those that only wait to be deleted, and those that are means of making others.
std::vector<QQuickItem*> SceneObject::liveChildItems() const {
    std::vector<QQuickItem*> items;
    for (QQuickItem* child : quickItem->childItems()) {
        const SceneObject* object = scene.existingObject(*child);
        const bool makesOthers = child->inherits("QQuickRepeater") || child->property("blueprint").isValid();
        if (!makesOthers && !(object && object->isDestroyed()))
            items.push_back(child);
    }
    return items;
}

std::vector<SceneObject*> SceneObject::children() const {
    std::vector<SceneObject*> objects;
    for (QQuickItem* child : liveChildItems())
        objects.push_back(&scene.objectFor(*child));
    return objects;
}

void SceneObject::setParent(SceneObject& newParent, bool keepScreenPosition) {
    if (newParent.isDestroyed())
        destroy();
    if (isDestroyed())
        return;
    const Vec2 center = keepScreenPosition ? canvasRect().center() : Vec2();
    quickItem->setParentItem(newParent.quickItem);
    quickItem->setParent(newParent.quickItem);
    if (keepScreenPosition)
        setCanvasCenter(center);
    scene.refreshChanged();
}

void SceneObject::detach() {
    setParent(scene.objectFor(*scene.pool));
}

void SceneObject::setSiblingIndex(int index) {
    std::vector<QQuickItem*> others = parent() ? parent()->liveChildItems() : std::vector<QQuickItem*>();
    std::erase(others, quickItem);
    if (others.empty())
        return;
    if (index < std::ssize(others))
        quickItem->stackBefore(others[static_cast<std::size_t>(std::max(index, 0))]);
    else
        quickItem->stackAfter(others.back());
}

void SceneObject::setAsLastSibling() {
    setSiblingIndex(std::numeric_limits<int>::max());
}

void SceneObject::setDrawOrder(int order) {
    quickItem->setZ(order);
}

SceneObject& SceneObject::createChild(std::string_view name) {
    SceneObject& child = scene.objectFor(*new QQuickItem(quickItem));
    child.setName(name);
    return child;
}

SceneObject& SceneObject::instantiate(const Template& source) {
    auto* blueprint = source.holder ? source.holder->item().property("blueprint").value<QQmlComponent*>() : nullptr;
    if (!blueprint && source.layout.empty())
        throw SceneError("An empty template cannot be copied into " + path());
    SceneObject& copy = scene.objectFor(blueprint ? scene.layouts.create(*blueprint, *quickItem)
                                                  : scene.layouts.create(source.layout, *quickItem));
    copy.madeFrom = source;
    if (blueprint && copy.name().empty())
        copy.setName(source.holder->name() + "Copy");
    return copy;
}

void SceneObject::destroy() {
    if (isDestroyed() || this == scene.canvasRoot || this == scene.worldRoot)
        return;
    scene.retire(*quickItem);
    quickItem->setVisible(false);
    scene.refreshChanged();
}

void SceneObject::destroyChildren() {
    for (SceneObject* child : children())
        child->destroy();
}

void SceneObject::adopt(Component* component, bool updates, bool lateUpdates) {
    if (components.empty())
        scene.watchVisibility(*this);
    components.emplace_back(component);
    if (updates)
        scene.updating.push_back(component);
    if (lateUpdates)
        scene.lateUpdating.push_back(component);
    scene.asleep.push_back(component);
    if (scene.constructionDepth == 0)
        scene.awakenNewComponents();
}

std::vector<Component*> SceneObject::componentsBelow() const {
    std::vector<Component*> found;
    const auto collect = [&](const auto& self, const QQuickItem& item) -> void {
        if (const SceneObject* object = scene.existingObject(item); object && !object->isDestroyed())
            for (const auto& component : object->components)
                found.push_back(component.get());
        for (const auto children = item.childItems(); const QQuickItem* child : children)
            self(self, *child);
    };
    collect(collect, *quickItem);
    return found;
}

} // namespace bwk
