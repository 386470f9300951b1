#pragma once

#include "engine/canvas/widgets/Label.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A row that is only a text ("text").
class SelectionItemDefault : public AbstractSelectionItem<std::string> {
    void OnSetContent(const std::string& content, const std::any&) override { text.setPlainText(content); }

    Label& text = attach<Label>("text");
};

} // namespace bwk
