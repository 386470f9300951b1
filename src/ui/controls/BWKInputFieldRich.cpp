#include "ui/controls/BWKInputFieldRich.h"

#include "foundation/CommonExtensions.h"
#include "foundation/StringExtensions.h"

namespace bwk {

using CommonExtensions::InvokeSafeNoWarning;

BWKInputFieldRich::BWKInputFieldRich(GameConfig::TextInputLimit inputLimit) {
    inputField.setCharacterLimit(services.gameConfig.GetCharacterLimit(inputLimit));
    listen(inputField.onEditingBegan, [this] { beginEditing(); });
    listen(inputField.onEditingEnded, [this](const std::string& text) { finishEditing(text); });
    listen(inputField.onChanged, [this](const std::string& text) {
        // A copy, because the listener may replace itself.
        if (const auto listener = onChanged)
            listener(text);
    });
}

void BWKInputFieldRich::SetText(const std::string& text) {
    inputField.setText(text);
    wasEdited = false;
}

void BWKInputFieldRich::beginEditing() {
    textOnSelect = Text();
    if (!wasEdited)
        ClearField();
    InvokeSafeNoWarning(OnEditingStart);
}

void BWKInputFieldRich::finishEditing(const std::string& text) {
    if (StringExtensions::IsNullOrWhiteSpace(text))
        inputField.setText(textOnSelect);
    wasEdited = wasEdited || inputField.text() != textOnSelect;
    InvokeSafeNoWarning(OnEditingFinish);
}

} // namespace bwk
