#pragma once

#include "simulation/GameExperience.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/BWKTextContainer.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

class AbstractLevelUpWidget;
class PanelTutorial;
class WidgetBadgeNewBest;

/// Celebrates a finished game, counts up what the studio has learned from it, and lets the player release it or throw
/// it away. A tap hurries the show along; the tutorial holds it.
class PanelGameComplete : public AbstractBWKPanel {
public:
    PanelGameComplete();

    /// Starts the show from its beginning.
    void replayAnimation();

private:
    /// A line of experience, and how far its bar will fill.
    struct ProgressLine {
        AbstractLevelUpWidget* widget;
        float target;
    };

    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnUserClick(int clickCount) override;
    Game& game() const;

    // The player's choices.
    void UpdateGameName();
    void OnButtonOK();
    void OnButtonTrash();
    bool mayThrowAway() const;

    // The show.
    void ResetAnimation();
    /// Stands from the first frame, since the tutorial may hold the show before it has begun.
    void showSummary();
    void addLine(AbstractLevelUpWidget& widget, const LevelProgressItem& item);
    Routine AnimationCoroutine();
    void countPoints();
    Routine showBonuses();
    Routine slideSummaryAside();
    Routine showProgressLines();
    void showExperienceFactor(double factor);
    /// The pace of the show, to be asked for every frame.
    std::function<float()> AnimationSpeedMod() const;
    Routine wait(float seconds) const;

    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    BWKButtonContainer& buttonTrash = attach<BWKButtonContainer>("buttonTrash");
    SceneObject& textHeader = child("textHeader");
    Picture& imageTopic = attach<Picture>("topic");
    Picture& imagePlatform = attach<Picture>("platform");
    BWKInputFieldRich& inputGameName = attach<BWKInputFieldRich>("inputGameName", GameConfig::TextInputLimit::GameName);
    Label& textTopicGenre = attach<Label>("textTopicGenre");
    WidgetBadgeNewBest& badgeTechnology;
    WidgetBadgeNewBest& badgeDesign;
    SceneObject& goBonusDescription = child("bonusCaption");
    std::vector<BWKTextContainer*> gosBonuses = attachAll<BWKTextContainer>("bonus");
    Label& textXPGained = attach<Label>("textXPGained");
    SceneObject& goProgress = child("experience");
    SceneObject& layoutFeatures = child("featureLines");
    SceneObject& layoutStaff = child("staffLines");
    Template lineTemplate = childTemplate("progressLine");
    PanelTutorial* panelTutorial = nullptr;

    UIModalEnterParams enterParams;
    /// Absent once it has been credited.
    std::optional<GameExperience> experience;
    std::vector<ProgressLine> progressLines;
    float animationSpeedMod = 1;
};

} // namespace bwk
