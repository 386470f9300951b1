#include "screens/main/hud/PanelGameStats.h"

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/Interpolation.h"
#include "market/contracts/ProjectContract.h"
#include "screens/main/hud/HeadsUpDisplay.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {
namespace {

using BWKExtensions::localize;
using BWKExtensions::RoundToInt;

constexpr double DEFAULT_FILL_MILLISECONDS = 400;
// Anything less is not worth animating.
constexpr double SHORTEST_FILL_MILLISECONDS = 100;
constexpr float SMALLEST_FILL_STEP = 0.02f;

/// The work in hand or, between two stages, that which was done last.
ResearchItemPtr latestWork(const GameManager& manager) {
    const GamePtr game = manager.CurrentGame();
    if (manager.currentFeature || !game)
        return manager.currentFeature;
    // The log also holds the campaigns.
    const auto isWork = [](const ResearchItemPtr& entry) { return entry->type == WorkItems::TYPE_FOCUS; };
    return BWKExtensions::last(BWKExtensions::filter(game->featureLog, isWork));
}

} // namespace

void PanelGameStats::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    HeadsUpDisplay::raise(researchPill, *this, PanelLayer::StatusBar);
    enterState(DevState::None);
    SetIsProgressBarEnabled(false);
}

void PanelGameStats::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    if (services.gameManager.company)
        updateResearchPoints(services.company().researchPoints());
    followScreen();
}

void PanelGameStats::followScreen() {
    const bool isWanted = IsVisible() && HeadsUpDisplay::isWanted(services);
    card.setActive(isWanted && !isOffsetForContentPanel);
    researchPill.setActive(isWanted && isOffsetForContentPanel);
}

void PanelGameStats::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    writeHeadings();
}

void PanelGameStats::SetIsOffsetForContentPanel(bool isOffset) {
    if (std::exchange(isOffsetForContentPanel, isOffset) == isOffset)
        return;
    research.object().setParent(isOffset ? researchPill : researchSlot);
    research.object().set("compact", isOffset);
}

void PanelGameStats::startDevelopment() {
    SetVisible(true);
    enterState(DevState::Game);
    updatePoints();
}

void PanelGameStats::startEngine() {
    SetVisible(true);
    enterState(DevState::Engine);
}

void PanelGameStats::startContract() {
    SetVisible(true);
    enterState(DevState::Contract);
}

void PanelGameStats::endDevelopment() {
    enterState(DevState::None);
    for (WidgetGameStatsCounter* counter : {&bugs, &design, &technology})
        counter->SetCounter(0);
    updateStatusMessage({});
    updateProgress(0, false, std::nullopt);
    SetIsProgressBarEnabled(false);
    services.gameController.requirePanel<PanelGameEvents>().hideHype();
    services.gameManager.spawnedPoints = 0;
}

void PanelGameStats::enterState(DevState state) {
    using enum DevState;
    devState = state;
    // Without a project they stand idle.
    const bool makesPoints = state != Engine;
    design.SetAlpha(makesPoints ? 1 : 0);
    technology.SetAlpha(makesPoints ? 1 : 0);
    bugs.SetAlpha(makesPoints && state != Contract ? 1 : 0);
    engine.SetAlpha(state == Engine ? 1 : 0);
    card.set("hasProject", state != None);
    writeHeadings();
}

void PanelGameStats::writeHeadings() {
    const GameManager& manager = services.gameManager;
    switch (devState) {
        case DevState::None: gameDetailText.setPlainText(localize("No Project")); break;
        case DevState::Game:
            updateGameName();
            if (const ResearchItemPtr work = latestWork(manager))
                updateStatusMessage(WorkItems::describeProgress(*work, services.general));
            break;
        case DevState::Engine:
            textGameName.setPlainText(manager.currentEngineDev ? manager.currentEngineDev->name : "");
            gameDetailText.setPlainText(localize("Custom Game Engine"));
            break;
        case DevState::Contract:
            textGameName.setPlainText(manager.currentContract ? localize(manager.currentContract->name, "heading")
                                                              : "");
            gameDetailText.setPlainText(localize("Contract"));
            updateStatusMessage(localize("Time Left", "label for progressbar"));
            break;
    }
}

void PanelGameStats::updateGameName() {
    const GamePtr game = services.gameManager.CurrentGame();
    if (devState != DevState::Game || !game || !game->topic || !game->genre)
        return;
    textGameName.setPlainText(game->title);
    gameDetailText.setPlainText(GetGameTopicGenre(*game));
}

std::string PanelGameStats::GetGameTopicGenre(const Game& game) {
    const std::string secondGenre = game.secondGenre ? "-" + game.secondGenre->NameLocalized() : "";
    return game.topic->NameLocalized() + " / " + game.genre->NameLocalized() + secondGenre;
}

void PanelGameStats::updateStatusMessage(const std::string& message) {
    if (textState.text() != message)
        textState.setPlainText(message);
}

void PanelGameStats::updateProgress(std::optional<double> progress, bool animate, std::optional<double> milliseconds) {
    SetIsProgressBarEnabled(progress.has_value());
    if (!progress)
        return;

    filling.stop();
    const auto target = static_cast<float>(*progress);
    const double duration = milliseconds.value_or(DEFAULT_FILL_MILLISECONDS);
    if (animate && target > 0 && duration >= SHORTEST_FILL_MILLISECONDS &&
        std::abs(target - Progress()) > SMALLEST_FILL_STEP)
        filling =
            schedule(GUITools::FromToLerpCoroutineGameTime(Progress(), target, static_cast<float>(duration / 1000), 0,
                                                           [this](float fill) { progressBar.setFill(fill); }));
    else
        progressBar.setFill(target);
}

void PanelGameStats::updatePoints() {
    const GameManager& manager = services.gameManager;
    // A finished game stays the current one until it is released.
    if (!manager.company || devState == DevState::None)
        return;
    if (const GamePtr game = manager.CurrentGame()) {
        design.SetCounter(game->designPoints);
        technology.SetCounter(game->technologyPoints);
        bugs.SetCounter(game->bugs);
    } else if (manager.currentEngineDev) {
        engine.SetCounter(RoundToInt(manager.currentEngineDev->remainingPointsDisplay));
    } else if (manager.currentContract) {
        design.SetCounter(RoundToInt(manager.currentContract->visualDRemaining));
        technology.SetCounter(RoundToInt(manager.currentContract->visualTRemaining));
    }
}

WidgetGameStatsCounter& PanelGameStats::counterFor(std::string_view pointType) const {
    if (pointType == "t")
        return technology;
    if (pointType == "e")
        return engine;
    if (pointType == "b" || pointType == "br")
        return bugs;
    return pointType == "r" ? research : design;
}

} // namespace bwk
