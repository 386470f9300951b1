/*
 * Shows help pages as a list and, in its place, one page at a time for reading. OnEnter rebuilds
 * unlockedMessages, and the list rows point into that vector, so it must not change while they are
 * in use. currentMessage decides between the two views: openDetail sets it and closeDetail clears
 * it.
 */
#include "screens/menus/mainmenu/SubPanelMenuHelp.h"

#include "engine/canvas/widgets/ScrollView.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "screens/menus/mainmenu/DesignHelp.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "ui/pages/AbstractSubPanelController.h"
#include "ui/widgets/WidgetPanelHeader.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::SubPanelMenuHelp"};

} // namespace

void SubPanelMenuHelp::OnInit() {
    buttonPreviousHint.SetCallback([this] { OnButtonChangeHint(-1); });
    buttonNextHint.SetCallback([this] { OnButtonChangeHint(1); });
}

void SubPanelMenuHelp::OnEnter() {
    const Company* company = services.gameManager.company.get();
    unlockedMessages = DesignHelp::GetAllSpecialMessages();
    // Appended after the design pages, which therefore keep the first positions. The company may
    // be null here.
    std::ranges::move(services.tutorial.getAllShownMessages(company), std::back_inserter(unlockedMessages));

    std::vector<const TutorialMessage*> listed;
    // Pointers are taken only now that the vector is complete, since growing it could move the
    // messages.
    for (const TutorialMessage& message : unlockedMessages)
        listed.push_back(&message);
    list.Populate(SelectionItemHelp::LAYOUT, rows, std::move(listed), itemFadeDelay,
                  [this](SelectionItemHelp& row) { openDetail(row.Content() - unlockedMessages.data()); });
    attach<ScrollView>("list").scrollToStart();
    textStartGame.setActive(!company);
    closeDetail();
}

void SubPanelMenuHelp::openDetail(std::ptrdiff_t position) {
    const TutorialMessage& message = unlockedMessages.at(position);
    const std::ptrdiff_t count = std::ssize(unlockedMessages);
    currentMessage = position;
    overview.setActive(false);
    containerHelpText.setActive(true);
    WidgetPanelHeader::SetTextNoLoca(SubPanelController->PanelRoot(), message.heading);
    // Messages mark a paragraph break as {n}.
    textHelpDescription.setText(StringExtensions::Replace(message.msg, "{n}", "\n\n"));
    // Positions count from 0 but are shown from 1: position 4 of 10 reads "5 / 10", and both hint
    // buttons work.
    textPosition.setPlainText(std::to_string(position + 1) + " / " + std::to_string(count));
    buttonPreviousHint.SetIsInteractable(position > 0);
    buttonNextHint.SetIsInteractable(position + 1 < count);
    attach<ScrollView>("reader").scrollToStart();
    services.gameController.SetFrameRate(FrameRate::Default);
}

void SubPanelMenuHelp::closeDetail() {
    currentMessage.reset();
    containerHelpText.setActive(false);
    overview.setActive(true);
    WidgetPanelHeader::SetText(SubPanelController->PanelRoot(), headerLocaKey);
    services.gameController.SetFrameRate(FrameRate::High);
}

void SubPanelMenuHelp::OnButtonChangeHint(int step) {
    if (!currentMessage)
        return logger.ErrorDefault("currentMessage == null");
    // The clamp keeps a step from the first or last page on that page.
    openDetail(std::clamp<std::ptrdiff_t>(*currentMessage + step, 0, std::ssize(unlockedMessages) - 1));
}

} // namespace bwk
