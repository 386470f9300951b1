/*
 * Declares the panel that presents the finished career. Its scene parts and tunings are bound by
 * member initialisers, so they are in place before any of the overrides can run. The presentation
 * is divided into Routine methods, and the score, the speed factor and the handle of the latest
 * addition are members, so they outlast any single routine.
 */
#pragma once

#include "simulation/CareerStatistics.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/counters/OldNumberDisplay.h"
#include "ui/widgets/results/WidgetGameEndStat.h"
#include "ui/widgets/results/WidgetGameEndStatOverlay.h"

namespace bwk {

/// Looks back on the career line by line, adds up the final score and enters it in the high scores. Play goes on
/// afterwards.
class PanelGameEnd : public AbstractBWKPanel {
protected:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUserClick(int clickCount) override;

private:
    Routine presentCareer();
    Routine presentLine(CareerStatistics::AnimationItem item);
    Routine addToScore(double bonus);
    Routine moveOverlayTo(Handle<WidgetGameEndStat> line);
    Routine wait(float seconds);
    void putOverlayAway();
    void recordScore();
    void OnButtonConfirm();

    Label& textCompanyName = attach<Label>("textCompanyName");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    SceneObject& layoutRecords = child("layoutRecords");
    Template recordTemplate = childTemplate("recordTemplate");
    SceneObject& layoutStats = child("layoutStats");
    Template statTemplate = childTemplate("statTemplate");
    WidgetGameEndStatOverlay& gameEndStatOverlay = attach<WidgetGameEndStatOverlay>("statOverlay");
    OldNumberDisplay& oldNumberDisplay = attach<OldNumberDisplay>("score");

    // In seconds.
    float durationBetweenStats = tuning<float>("durationBetweenStats");
    float durationStatOverlay = tuning<float>("durationStatOverlay");
    float flapSpeed = tuning<float>("flapSpeed");

    // Holds nothing until parameters are stored in it, so test it before reading.
    std::optional<UIModalEnterParams> enterParams;
    float animationSpeedMod = 1;
    // A double, like the bonus that addToScore takes, so fractions survive from one addition to
    // the next.
    double score = 0;
    RoutineHandle latestAddition;
};

} // namespace bwk
