/*
 * Remembers the text when editing begins and clears the field, so that an edit left empty can
 * restore it.
 */
#include "ui/spare/BWKInputField.h"

namespace bwk {

BWKInputField::BWKInputField() {
    listen(inputField.onEditingBegan, [this] {
        textOnSelect = inputField.text();
        inputField.setText("");
    });
    listen(inputField.onEditingEnded, [this](const std::string& text) {
        if (text.empty())
            inputField.setText(textOnSelect);
    });
}

} // namespace bwk
