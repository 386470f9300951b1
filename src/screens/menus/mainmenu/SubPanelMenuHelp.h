#pragma once

#include "events/tutorial/TutorialMessage.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/SelectionItemHelp.h"

namespace bwk {

/// Four pages on game design, followed by every tutorial that the company has met, to be read one after another.
class SubPanelMenuHelp : public AbstractSubPanel {
public:
    /// Whether a page is open for reading, in place of the list.
    bool IsDetailView() const { return currentMessage.has_value(); }
    void closeDetail();

private:
    void OnInit() override;
    void OnEnter() override;
    void OnLeave() override { closeDetail(); }

    void openDetail(std::ptrdiff_t position);
    void OnButtonChangeHint(int step);

    SelectionListController<SelectionItemHelp> list;
    SceneObject& rows = child("rows");
    SceneObject& overview = child("overview");
    SceneObject& containerHelpText = child("containerHelpText");
    SceneObject& textStartGame = child("textStartGame");
    Label& textHelpDescription = attach<Label>("textHelpDescription");
    Label& textPosition = attach<Label>("textPosition");
    BWKButtonContainer& buttonPreviousHint = attach<BWKButtonContainer>("buttonPreviousHint");
    BWKButtonContainer& buttonNextHint = attach<BWKButtonContainer>("buttonNextHint");
    float itemFadeDelay = tuning<float>("itemFadeDelay");

    std::vector<TutorialMessage> unlockedMessages;
    /// A position among them, since the design pages have no ids to tell them apart.
    std::optional<std::ptrdiff_t> currentMessage;
};

} // namespace bwk
