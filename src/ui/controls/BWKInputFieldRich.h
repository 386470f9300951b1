#pragma once

#include "config/GameConfig.h"
#include "engine/canvas/widgets/TextField.h"
#include "engine/system/Unicode.h"
#include "ui/UIComponent.h"

namespace bwk {

/// A `TextField` for a name. A suggested name makes way when editing begins, one that the player typed stays, and a
/// field left blank gets its text back: `attach<BWKInputFieldRich>("name", GameConfig::TextInputLimit::GameName)`.
class BWKInputFieldRich : public UIComponent {
public:
    explicit BWKInputFieldRich(GameConfig::TextInputLimit inputLimit = GameConfig::TextInputLimit::Default);

    /// Without the blank that many keyboards leave behind the last word.
    std::string Text() const { return Unicode::trim(inputField.text()); }
    /// Counts as a suggestion.
    void SetText(const std::string& text);
    void ClearField() { inputField.setText(""); }

    /// The one listener to every change of the text.
    void SetCallback(std::function<void(const std::string& text)> call) { onChanged = std::move(call); }
    void ClearCallback() { onChanged = nullptr; }
    std::function<void()> OnEditingStart;
    std::function<void()> OnEditingFinish;

    TextField& inputField = attachHere<TextField>();

private:
    void beginEditing();
    void finishEditing(const std::string& text);

    std::function<void(const std::string&)> onChanged;
    std::string textOnSelect;
    bool wasEdited = false;
};

} // namespace bwk
