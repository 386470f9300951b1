#include "engine/canvas/widgets/TextField.h"

#include <QQuickItem>
#include <QRegularExpression>

namespace bwk {

namespace {
/// The most that Qt's editor can hold.
constexpr int NO_LIMIT = 32767;

/// A paste may bring line breaks. And Qt counts UTF-16 units, so at the limit it keeps the first half of a character
/// that takes two.
QString asOneWholeLine(const QString& typed) {
    static const QRegularExpression outerBreaks(R"(^[\p{Cc}\p{Zl}\p{Zp}]+|[\p{Cc}\p{Zl}\p{Zp}]+$)");
    static const QRegularExpression innerBreaks(R"([\p{Cc}\p{Zl}\p{Zp}]+)");
    QString line = QString::fromStdU32String(typed.toStdU32String()).remove(QChar::ReplacementCharacter);
    return line.remove(outerBreaks).replace(innerBreaks, " ");
}

} // namespace

TextField::TextField() {
    editor.onSignal("textChanged", [this] {
        const QString typed = editor.item().property("text").toString();
        const QString line = asOneWholeLine(typed);
        if (line == typed)
            return onChanged(text());
        // What has gone came in just before the cursor.
        const int cursor = editor.get<int>("cursorPosition") - static_cast<int>(typed.size() - line.size());
        editor.item().setProperty("text", line);
        editor.set("cursorPosition", std::max(cursor, 0));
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
