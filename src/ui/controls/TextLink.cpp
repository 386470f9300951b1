#include "ui/controls/TextLink.h"

#include "engine/system/Desktop.h"
#include "ui/controls/TouchWrapper.h"

namespace bwk {

namespace {

std::optional<std::string> firstLinkOf(std::string_view markup) {
    constexpr std::string_view OPENING = "<link=";
    const std::size_t tag = markup.find(OPENING);
    if (tag == std::string_view::npos)
        return std::nullopt;
    markup.remove_prefix(tag + OPENING.size());
    std::string id(markup.substr(0, markup.find('>')));
    std::erase(id, '"');
    return id;
}

} // namespace

TextLink::TextLink() {
    listen(attachHere<Touchable>().onTapped, [this] {
        if (isTapped())
            Desktop::openAddress(LinkUrl);
    });
}

std::string TextLink::markUp(const std::string& words) {
    return "<link=\"1\">" + words + "</link>";
}

bool TextLink::isTapped() const {
    return !LinkUrl.empty() && isOnFirstLink(TouchWrapper::TouchPosition());
}

bool TextLink::isOnFirstLink(Vec2 point) const {
    const std::optional<std::string> link = text.linkAt(point);
    return link && link == firstLinkOf(text.text());
}

} // namespace bwk
