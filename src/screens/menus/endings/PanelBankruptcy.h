#pragma once

#include "events/EventsFwd.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/TextAnimator.h"

namespace bwk {

/// Tells the end of a company that has run out of money, and offers to restart its level or to start over.
class PanelBankruptcy : public AbstractBWKPanel {
protected:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUpdate() override;
    void OnLeave() override;
    void OnUserClick(int clickCount) override;

private:
    NotificationList writePages() const;
    void ShowCurrentPage();
    void EnableButtons(bool enabled);
    void OnButtonConfirm();
    void OnButtonRestartLevel();
    void OnButtonNewGame();

    Label& textTitle = attach<Label>("textTitle");
    TextAnimator& textAnimator = attach<TextAnimator>("textMessage");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    BWKButtonContainer& buttonNewGame = attach<BWKButtonContainer>("buttonNewGame");

    NotificationList notifications;
    std::size_t currentPage = 0;
    float timeInCurrentPage = 0;
};

} // namespace bwk
