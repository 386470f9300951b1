#pragma once

#include "shell/PanelRoles.h"
#include "simulation/records/Date.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The company's cash, date and fans in the top right corner of every screen.
class PanelStats : public AbstractBWKPanel, public ICompanyHud {
public:
    // What it shows.
    void updateStatusBar(Company& company) override;
    void resetStatusBar() override;
    void updateCash(double cash);
    void updateDate(const Date& date);
    void updateFans(std::int64_t fans);
    /// From 0 in the first quarter of a week to 3 in the last.
    int WeekProgress() const { return bar.get<int>("weekProgress"); }
    void ShakeCashWidget() override;

    // How it shows them.
    /// Shrinks to one slim line, to leave a screen the room below it.
    void SetIsOffsetForCloseButton(bool isOffset) override;
    bool IsOffsetForCloseButton() const override { return isSmallDisplayMode; }
    void SetIsFansUIEnabled(bool enabled) { goFans.setActive(enabled); }

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLateUpdate() override { followScreen(); }
    void OnGUICustom() override;
    void OnInitializeLocalization() override;

    void followScreen();

    SceneObject& bar = child("statsBar");
    SceneObject& cashContent = child("cash");
    SceneObject& goFans = child("fans");
    Label& textCash = attach<Label>("textCash");
    Label& textDate = attach<Label>("textDate");
    Label& textFans = attach<Label>("textFans");
    SceneObject& debugBox = child("debugBox");

    double currentCash = 0;
    Date currentDate;
    std::int64_t fanCount = 0;
    bool isSmallDisplayMode = false;
    INotificationDialog* panelNotifications = nullptr;
};

} // namespace bwk
