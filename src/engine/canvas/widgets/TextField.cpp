#include "engine/canvas/widgets/TextField.h"

#include <QQuickItem>

namespace bwk {

namespace {
/// The most that Qt's editor can hold.
constexpr int NO_LIMIT = 32767;
} // namespace

TextField::TextField() {
    editor.onSignal("textChanged", [this] { onChanged(text()); });
    editor.onSignal("activeFocusChanged", [this] { followFocus(); });
}

void TextField::setCharacterLimit(int limit) {
    editor.set("maximumLength", limit > 0 ? std::min(limit, NO_LIMIT) : NO_LIMIT);
}

void TextField::beginEditing() {
    editor.item().forceActiveFocus();
}

void TextField::endEditing() {
    editor.item().setFocus(false);
}

void TextField::followFocus() {
    const bool focused = editor.item().hasActiveFocus();
    if (std::exchange(editing, focused) == focused)
        return;
    if (editing)
        onEditingBegan();
    else
        onEditingEnded(text());
}

} // namespace bwk
