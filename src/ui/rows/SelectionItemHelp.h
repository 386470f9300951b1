/*
 * Shows a tutorial message in a list by its heading alone.
 */
#pragma once

#include "events/tutorial/TutorialMessage.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// The heading of a help page.
class SelectionItemHelp : public AbstractSelectionItem<const TutorialMessage*> {
public:
    static constexpr char LAYOUT[] = "ui/rows/SelectionItemHelp";

private:
    // The pointer must not be null, since the heading is read straight from it.
    void OnSetContent(const TutorialMessage* const& page, const std::any&) override {
        textTitle.setPlainText(page->heading);
    }

    Label& textTitle = attach<Label>("textTitle");
};

} // namespace bwk
