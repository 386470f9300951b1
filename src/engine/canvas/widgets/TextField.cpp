#include "engine/canvas/widgets/TextField.h"

#include <QQuickItem>

namespace bwk {

namespace {
/// The most that Qt's editor can hold.
constexpr int NO_LIMIT = 32767;
} // namespace

TextField::TextField() {
    editor.onSignal("textChanged", [this] {
        // Qt counts UTF-16 units, and at the limit keeps the first half of a character that takes two.
        const QString typed = editor.item().property("text").toString();
        if (!typed.isEmpty() && typed.back().isHighSurrogate() && typed.size() == editor.get<int>("maximumLength"))
            editor.item().setProperty("text", typed.chopped(1));
        else
            onChanged(text());
    });
    editor.onSignal("activeFocusChanged", [this] { followFocus(); });
}

void TextField::setCharacterLimit(int limit) {
    editor.set("maximumLength", limit > 0 ? std::min(limit, NO_LIMIT) : NO_LIMIT);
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
