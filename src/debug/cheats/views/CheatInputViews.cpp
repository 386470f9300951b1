/*
 * Builds the inputs for a cheat's parameters: a text or number field, a switch and a drop-down
 * list. The constructors copy the starting value into the view and attach the handlers that keep
 * it current. The switch reads its value back from its scene object, while the drop-down keeps the
 * chosen index itself.
 */
#include "debug/cheats/views/CheatInputViews.h"

#include "engine/canvas/widgets/Button.h"
#include "engine/core/Log.h"

namespace bwk {
namespace {

// Whatever is not a text, character or date counts as a number here.
bool isNumber(CheatType type) {
    return type != CheatType::Text && type != CheatType::Character && type != CheatType::DateTime;
}

} // namespace

CheatTextInputView::CheatTextInputView(const CheatParameter& parameter)
    : ACheatInputView(parameter.name), type(parameter.type) {
    field.setText(cheatText(parameter.defaultValue));
    listen(field.onEditingBegan, [this] { object().set("lifted", true); });
    listen(field.onEditingEnded, [this](const std::string&) { object().set("lifted", false); });
    if (isNumber(type))
        listen(field.onChanged, [this](const std::string& text) { keepToNumber(text); });
    if (type == CheatType::DateTime)
        Log::warning("CheatTextInput: unsupported input type: DateTime");
}

bool CheatTextInputView::IsValid() const {
    return type != CheatType::DateTime && (!isNumber(type) || !field.text().empty());
}

// Runs after the edit: "1a2.5" becomes "12.5" for a Float but "125" for a whole number. The text
// is set only when something was erased, so a change raised by setText itself would find nothing
// left to remove.
void CheatTextInputView::keepToNumber(std::string text) {
    const std::string_view allowed =
        type == CheatType::Float || type == CheatType::Double ? "-0123456789." : "-0123456789";
    if (std::erase_if(text, [allowed](char typed) { return allowed.find(typed) == allowed.npos; }) > 0)
        field.setText(text);
}

CheatBooleanInputView::CheatBooleanInputView(const CheatParameter& parameter) : ACheatInputView(parameter.name) {
    object().set("isOn", std::get<bool>(convertCheatValue(parameter.defaultValue, CheatType::Boolean)));
    attach<Button>("switch").setAction([this] { object().set("isOn", !IsOn()); });
}

CheatDropDownView::CheatDropDownView(const std::string& caption, CheatOptions choices)
    : ACheatInputView(caption), options(std::move(choices)) {
    for (std::size_t index = 0; index < options.size(); ++index) {
        Button& option = list.spawn<Button>(childTemplate("optionTemplate"));
        option.object().set("text", options[index]);
        option.setAction([this, index] {
            list.setActive(false);
            select(index);
        });
    }
    list.setActive(false);
    attach<Button>("unfold").setAction([this] { list.setActive(!list.isActiveSelf()); });
    // The selected index is already 0, so this shows the first option without raising onChanged.
    // An empty list is skipped because at(0) would throw.
    if (!options.empty())
        select(0);
}

void CheatDropDownView::select(std::size_t index) {
    object().set("choice", options.at(index));
    if (std::exchange(selected, index) != index)
        onChanged(options[index]);
}

} // namespace bwk
