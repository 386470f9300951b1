/*
 * Makes scene objects from templates and applies a style's colours to them. BuildView adds the
 * component only after instantiate returns, so a view's constructor runs with the colours already
 * set. A null result means that no template was found, and the caller decides whether it can go on
 * without the view.
 */
#include "debug/cheats/views/CheatViewBuilder.h"

#include "engine/core/Log.h"
#include "engine/system/Assets.h"

namespace bwk {
namespace {

constexpr char VIEW_CONFIG[] = "debug/CheatViewConfig";

bool layoutExists(const std::string& layout) {
    return Assets::exists("layouts/" + layout + ".qml");
}

} // namespace

CheatViewBuilder& CheatViewBuilder::create(SceneObject& parent) {
    if (!layoutExists(VIEW_CONFIG))
        throw SceneError("Cheat view config not found! Cheats will not be available.\n"
                         "Make sure you have it under the resources folder in your project.");
    return parent.spawn<CheatViewBuilder>(VIEW_CONFIG);
}

SceneObject* CheatViewBuilder::instantiate(const std::string& templateName, SceneObject& parent,
                                           const CheatViewStyle& style) {
    const Template source = GetView(templateName, style.customViewId);
    if (!source)
        return nullptr;
    SceneObject& view = parent.instantiate(source);
    // A template need not have both colours, so each is set only where the property exists.
    if (style.colors && view.has("primary"))
        view.set("primary", style.colors->PrimaryColor);
    if (style.colors && view.has("secondary"))
        view.set("secondary", style.colors->SecondaryColor);
    return &view;
}

Template CheatViewBuilder::GetView(const std::string& templateName, const std::string& customViewId) {
    // A custom view takes precedence. If its layout is missing, the id is remembered and the named
    // template is used instead, so repeated builds log the failure once.
    if (!customViewId.empty() && !missingCustomViews.contains(customViewId)) {
        if (layoutExists(customViewId))
            return customViewId;
        missingCustomViews.insert(customViewId);
        Log::error("Couldn't find custom cheat view \"" + customViewId + "\"!");
    }
    if (object().tryFind(templateName))
        return childTemplate(templateName);
    Log::error("Couldn't find bwk::" + templateName + " prefab in view config!");
    return {};
}

} // namespace bwk
