#include "debug/overlays/ImmediateGui.h"

#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/TextField.h"
#include "engine/scene/Scene.h"

#include <algorithm>

namespace bwk {

ImmediateGui& ImmediateGui::create() {
    SceneObject& layout = Scene::current().canvas().instantiate("debug/ImmediateGui");
    return layout.find("areas").add<ImmediateGui>(layout.find("templates"));
}

ImmediateGui& ImmediateGui::area(const std::string& name, Rect place) {
    ImmediateGui& area = claim("area", name);
    area.object().setPosition(place.position());
    area.object().setSize(place.size());
    return area;
}

bool ImmediateGui::button(const std::string& caption, Vec2 size, bool enabled) {
    ImmediateGui& button = claim("button", caption);
    button.object().set("text", caption);
    button.dress(size, enabled);
    return std::exchange(button.wasUsed, false);
}

void ImmediateGui::textField(std::string& text, Vec2 size, bool enabled) {
    ImmediateGui& control = claim("textField");
    TextField& field = *control.object().component<TextField>();
    control.dress(size, enabled);
    if (control.wasUsed)
        text = field.text();
    else if (field.text() != text)
        field.setText(text);
    control.wasUsed = false;
}

void ImmediateGui::dress(Vec2 size, bool enabled) {
    object().set("interactable", enabled);
    if (size.x > 0)
        object().set("width", size.x);
    if (size.y > 0)
        object().set("height", size.y);
}

ImmediateGui& ImmediateGui::claim(const std::string& kind, const std::string& name) {
    const std::string wanted = kind + ":" + name;
    const auto next = controls.begin() + static_cast<std::ptrdiff_t>(claimed);
    if (const auto found = std::ranges::find(next, controls.end(), wanted, &ImmediateGui::key);
        found != controls.end()) {
        dropUnclaimed(static_cast<std::size_t>(found - next));
    } else {
        ImmediateGui& control = object().spawn<ImmediateGui>(templates.findTemplate(kind), templates);
        control.key = wanted;
        control.object().setName(name.empty() ? kind : name);
        control.object().setSiblingIndex(static_cast<int>(claimed));
        control.bindControl(kind);
        controls.insert(next, &control);
    }
    return *controls[claimed++];
}

void ImmediateGui::bindControl(const std::string& kind) {
    if (kind == "button")
        attachHere<Button>().setAction([this] { wasUsed = true; });
    else if (kind == "textField")
        listen(attachHere<TextField>().onChanged, [this](const std::string&) { wasUsed = true; });
}

void ImmediateGui::dropUnclaimed(std::size_t count) {
    const auto first = controls.begin() + static_cast<std::ptrdiff_t>(claimed);
    const auto last = first + static_cast<std::ptrdiff_t>(count);
    std::for_each(first, last, [](ImmediateGui* control) { control->object().destroy(); });
    controls.erase(first, last);
}

void ImmediateGui::endPass() {
    dropUnclaimed(controls.size() - claimed);
    claimed = 0;
    for (ImmediateGui* control : controls)
        control->endPass();
}

} // namespace bwk
