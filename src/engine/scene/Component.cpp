/*
 * Binds a component to the object it is built on and keeps its routines, subscriptions and hooks
 * in step with that object. `Construction` publishes the object through the scene, and the
 * `Component` constructor claims it from there. Later, `refreshLifeCycle` compares the object's
 * visibility with what it last recorded and calls a hook only on a change.
 */
#include "engine/scene/Component.h"

#include "engine/core/Guarded.h"
#include "engine/core/TypeName.h"
#include "engine/scene/Scene.h"

namespace bwk {

namespace {

SceneObject& claim(SceneObject*& objectUnderConstruction) {
    if (!objectUnderConstruction)
        throw std::logic_error("A component must be made by SceneObject::add, spawn or attach");
    // Cleared at once, so one `Construction` serves a single component and a second one built
    // directly throws.
    return *std::exchange(objectUnderConstruction, nullptr);
}

} // namespace

Component::Component() : owner(claim(Scene::current().objectUnderConstruction)) {
    lifeCycle.serial = owner.scene.componentsMade++;
}

Component::~Component() = default;

RoutineHandle Component::startRoutine(Routine routine) {
    // On a destroyed object the routine never runs; its frame is destroyed with the parameter, and
    // the caller gets an empty handle.
    return owner.isDestroyed() ? RoutineHandle() : routines.start(std::move(routine));
}

RoutineHandle Component::schedule(Routine routine, std::string tag) {
    return owner.isDestroyed() ? RoutineHandle() : scheduledRoutines.start(std::move(routine), std::move(tag));
}

std::vector<SceneObject*> Component::requireAll(std::string_view name) const {
    std::vector<SceneObject*> parts = owner.findAll(name);
    if (parts.empty())
        throw SceneError("No object named '" + std::string(name) + "' in " + owner.path());
    return parts;
}

void* Component::requireService(const void* key, const char* typeName) const {
    const auto found = owner.scene.services.find(key);
    if (found == owner.scene.services.end())
        throw SceneError("No service " + readableTypeName(typeName) + " was provided for " + owner.path());
    return found->second;
}

void Component::refreshLifeCycle() {
    if (!lifeCycle.awake)
        return;
    const bool shown = owner.isActiveInHierarchy();
    // Routines tied to visibility end before `onDisable` is called.
    if (std::exchange(lifeCycle.shown, shown) && !shown)
        routines.stopAll();

    // The new state is recorded before the hook runs, so a hook that shows or hides the object
    // re-enters this method without repeating itself.
    if (std::exchange(lifeCycle.running, shown) == shown)
        return;
    if (shown && !lifeCycle.started)
        owner.scene.starting.push_back(this);
    guarded(shown ? "onEnable" : "onDisable", [&] { shown ? onEnable() : onDisable(); });
}

void Component::endActivities() {
    subscriptions.clear();
    routines.stopAll();
    scheduledRoutines.stopAll();
}

// Builds nest when a component attaches its parts, so the previous pointer is kept for the
// destructor to put back.
SceneObject::Construction::Construction(SceneObject& object)
    : object(object), outer(std::exchange(object.scene.objectUnderConstruction, &object)) {
    ++object.scene.constructionDepth;
}

// Comparing exception counts spares an object that is built successfully while an earlier
// exception is still unwinding.
SceneObject::Construction::~Construction() {
    object.scene.objectUnderConstruction = outer;
    --object.scene.constructionDepth;
    // The half-built component may have left handlers on the object and its parts.
    if (std::uncaught_exceptions() > exceptionsBefore)
        object.destroy();
}

} // namespace bwk
