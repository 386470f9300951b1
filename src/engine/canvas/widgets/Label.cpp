/*
 * Keeps what was set in `content` and works out from it what the layout's label should display.
 * The setters change `content`, `isRich` or `visibleCount` and then call `show`, which needs
 * `content` to hold a value. Until something is set, `text` reads the layout's own.
 */
#include "engine/canvas/widgets/Label.h"

#include "engine/canvas/Markup.h"
#include "engine/scene/QtValues.h"
#include "engine/system/QtText.h"

#include <QQuickItem>

namespace bwk {

Label::Label() {
    if (!object().has("styled"))
        throw SceneError(object().path() + " is not a Label");
}

void Label::setText(std::string_view markup) {
    if (isRich && content == markup)
        return;
    content = markup;
    isRich = true;
    show();
}

void Label::setPlainText(std::string_view text) {
    if (!isRich && content == text)
        return;
    content = text;
    isRich = false;
    show();
}

std::string Label::text() const {
    return content ? *content : object().get<std::string>("text");
}

int Label::characterCount() const {
    // Plain text is escaped so that a `<` in it counts as a character and not as the start of a
    // tag.
    return Markup::length(isRich ? text() : Markup::escape(text()));
}

void Label::setVisibleCharacters(std::optional<int> count) {
    if (std::exchange(visibleCount, count) == count)
        return;
    // Takes over the layout's text if none was set, as `show` would otherwise throw.
    content = text();
    show();
}

std::optional<std::string> Label::linkAt(Vec2 canvasPoint) const {
    const QPointF point = toQt(object().fromCanvas(canvasPoint));
    QString link;
    QMetaObject::invokeMethod(&object().item(), "linkAt", Q_RETURN_ARG(QString, link), Q_ARG(qreal, point.x()),
                              Q_ARG(qreal, point.y()));
    return link.isEmpty() ? std::nullopt : std::optional(fromQt(link));
}

void Label::show() {
    const std::string& text = content.value();
    const std::string markup = isRich ? text : Markup::escape(text);
    // At a length of 5, a count of 3 is typing, while 5 or more shows the whole text as if no
    // count were set.
    const bool typing = visibleCount && *visibleCount < Markup::length(markup);
    const bool styled = typing || (isRich && markup.find('<') != std::string::npos);
    // The old text must not be read in the new format, even for a moment.
    if (styled != object().get<bool>("styled")) {
        object().set("text", "");
        object().set("styled", styled);
    }
    object().set("text", styled ? Markup::toStyledText(markup, typing ? visibleCount : std::nullopt) : text);
}

} // namespace bwk
