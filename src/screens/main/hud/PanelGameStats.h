#pragma once

#include "engine/canvas/widgets/ProgressBar.h"
#include "office/OfficeRoles.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/counters/WidgetGameStatsCounter.h"

namespace bwk {

class Game;

/// The project in hand: its name, its progress, and the counters that point bubbles fly to.
class PanelGameStats : public AbstractBWKPanel, public IProjectHud, public IProjectDisplay {
public:
    // The kind of work that is shown.
    void startDevelopment() override;
    void endDevelopment() override;
    void startEngine() override;
    void finishEngine() override { endDevelopment(); }
    void startContract() override;
    void finishContract() override { endDevelopment(); }

    // Its name, state and progress.
    /// While a game is in development.
    void updateGameName() override;
    /// Such as "Space / Action-RPG".
    static std::string GetGameTopicGenre(const Game& game);
    void updateStatusMessage(const std::string& message) override;
    /// An absent progress hides the bar.
    void updateProgress(std::optional<double> progress, bool animate, std::optional<double> milliseconds) override;
    float Progress() const { return progressBar.fill(); }
    void SetIsProgressBarEnabled(bool enabled) { progressBar.setActive(enabled); }

    // The counters. Those of a game count up, those of an engine or a contract down.
    void updatePoints() override;
    void updateResearchPoints(int points) override { research.SetCounter(points); }
    Vec2 getGlobalLocationOfPointsDisplay(const std::string& type) const override { return counterFor(type).Center(); }
    void PulsePointsDisplay(const std::string& type) override { counterFor(type).Pulse(); }
    void ShakeResearchWidget() override { research.ShowShortage(); }

    /// Leaves the room to a screen, and keeps only the research points in view, above that screen.
    void SetIsOffsetForContentPanel(bool isOffset);
    Rect coveredArea() const override { return card.canvasRect(); }
    bool isProjectCardShown() const { return card.isActiveInHierarchy(); }

    void onDisable() override { researchPill.setActive(false); }

private:
    enum class DevState { None, Game, Contract, Engine };

    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLateUpdate() override { followScreen(); }
    void OnInitializeLocalization() override;

    void followScreen();
    void enterState(DevState state);
    void writeHeadings();
    WidgetGameStatsCounter& counterFor(std::string_view pointType) const;

    SceneObject& card = child("projectCard");
    Label& textGameName = attach<Label>("textGameName");
    Label& gameDetailText = attach<Label>("textDetail");
    Label& textState = attach<Label>("textState");
    ProgressBar& progressBar = attach<ProgressBar>("progress");
    WidgetGameStatsCounter& bugs = attach<WidgetGameStatsCounter>("counterBugs");
    WidgetGameStatsCounter& design = attach<WidgetGameStatsCounter>("counterDesign");
    WidgetGameStatsCounter& technology = attach<WidgetGameStatsCounter>("counterTechnology");
    WidgetGameStatsCounter& research = attach<WidgetGameStatsCounter>("counterResearch");
    WidgetGameStatsCounter& engine = attach<WidgetGameStatsCounter>("counterEngine");
    SceneObject& researchSlot = child("researchSlot");
    SceneObject& researchPill = child("researchPill");

    DevState devState = DevState::None;
    bool isOffsetForContentPanel = false;
    RoutineHandle filling;
};

} // namespace bwk
