#pragma once

#include "engine/scene/Property.h"
#include "shell/PanelRoles.h"
#include "shell/states/FrameRate.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/TextAnimator.h"

namespace bwk {

/// Shows pages of the tutorial over whatever screen is open. It shows and hides itself; its
/// state is never entered.
class PanelTutorial : public AbstractBWKPanel, public ITutorialOverlay {
public:
    // Pages that come while it is open are added to the end.
    /// After a moment, and once neither the dialog nor the main menu is in the way.
    void ShowMessageDelayed(NotificationList pages) override;
    void ShowMessage(const NotificationList& pages) override;
    /// Whether any pages are still waiting for that.
    bool IsMessagePending() const { return !pendingPages.empty(); }
    /// The page that is open and all that follow, for a save to hold.
    NotificationList unreadPages() const override;
    bool isInTheWay() const override;

    Event<> OnDismiss;

    void lateUpdate() override;

protected:
    void OnInitOnce() override;

private:
    Routine showWhenUnobstructed();
    bool isObstructed() const;
    void InitializeForMessage();
    void ShowCurrentPage();
    void showPageCounter();
    void OnButtonContinue();
    void Dismiss();
    void close();
    void forgetPages();

    Label& textTitle = attach<Label>("textTitle");
    Label& textPage = attach<Label>("textPage");
    SceneObject& textTapToContinue = child("textTapToContinue");
    TextAnimator& textAnimator = attach<TextAnimator>("textMessage");
    Property<bool> isOverOffice{object(), "overOffice"};
    Property<bool> isOverLogo{object(), "overLogo"};
    Property<bool> hasLabs{object(), "hasLabs"};
    Property<bool> isAtTop{object(), "atTop"};
    BWKButtonContainer& buttonContinue = attach<BWKButtonContainer>("buttonContinue");
    BWKButtonContainer& buttonSkipAnimation = attach<BWKButtonContainer>("buttonSkipAnimation");

    NotificationList notifications;
    std::size_t currentPage = 0;
    double timeRealShown = 0;
    FrameRate frameRateOnShow = FrameRate::Default;
    NotificationList pendingPages;
    RoutineHandle waiting;
};

} // namespace bwk
