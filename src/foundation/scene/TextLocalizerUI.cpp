#include "foundation/scene/TextLocalizerUI.h"

#include "foundation/Logger.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::TextLocalizerUI"};

// `Text.AlignLeft` and `Text.AlignRight` in a layout.
constexpr int ALIGN_LEFT = 1;
constexpr int ALIGN_RIGHT = 2;

} // namespace

void TextLocalizerUI::OverrideFont(const std::string& family) {
    object().set("font.family", family);
}

void TextLocalizerUI::AssignText(Label& label, const std::string& text) {
    if (IsRightToLeft)
        logger.WarnServices("Current language needs RTL, but it is not included/activated in this project");
    label.setText(text);
}

void TextLocalizerUI::OnFixAlignment() {
    if (originalAlignment == ALIGN_LEFT || originalAlignment == ALIGN_RIGHT)
        object().set("horizontalAlignment", originalAlignment == ALIGN_LEFT ? ALIGN_RIGHT : ALIGN_LEFT);
}

} // namespace bwk
