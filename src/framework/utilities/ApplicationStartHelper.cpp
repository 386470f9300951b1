/*
 * Performs the application's one-time set-up, using a marker component on the canvas to tell
 * whether it has been done.
 */
#include "framework/utilities/ApplicationStartHelper.h"

#include "engine/canvas/Input.h"
#include "engine/scene/Scene.h"

namespace bwk {
namespace {

/// Marks an application that has been set up.
class Initialized : public Component {};

} // namespace

void ApplicationStartHelper::start() {
    SceneObject& canvas = Scene::current().canvas();
    if (canvas.component<Initialized>())
        return;
    // The marker sits on the canvas and not on this object, so another helper that starts later
    // finds it and stops.
    canvas.add<Initialized>();
    Input::current().showCursor(settings.showCursor);
    Input::current().lockCursor(settings.lockCursor);
    for (const Template& startupObject : settings.startupObjects)
        canvas.instantiate(startupObject);
}

} // namespace bwk
