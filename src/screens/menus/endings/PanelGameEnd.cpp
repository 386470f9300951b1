/*
 * Plays back a company's career line by line and totals its score. OnEnter clears the last showing
 * and starts presentCareer(), which shows each item on a large overlay, shrinks that towards its
 * line and adds scoring items to the total. Only after the last addition is the score stored and
 * the confirm button shown. A click speeds up the scaled waits through animationSpeedMod, while
 * the overlay's move and the pause before an addition run in real time.
 */
#include "screens/menus/endings/PanelGameEnd.h"

#include "foundation/CommonExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/news/Media.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {
namespace {

constexpr float HURRIED_SPEED = 10;
/// Seconds of real time between presenting a bonus and adding it.
constexpr double ADDITION_DELAY = 0.5;
/// The overlay rests for this share of its time, and spends the rest on the way to its line.
constexpr float OVERLAY_RESTING_SHARE = 0.9f;

} // namespace

void PanelGameEnd::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { buttonConfirm.LockInvokeUnlock([this] { OnButtonConfirm(); }); });
}

void PanelGameEnd::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    const Company& company = services.company();
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams);
    // The panel can be entered again, so the hurry and the total of an earlier showing must not
    // carry over.
    animationSpeedMod = 1;
    score = 0;

    layoutRecords.destroyChildren();
    layoutStats.destroyChildren();
    textCompanyName.setPlainText(company.name);
    putOverlayAway();
    // A count still running would overwrite the zero set next.
    oldNumberDisplay.StopCoroutineLerpTorwards();
    oldNumberDisplay.SetDisplay(0);
    buttonConfirm.setActive(false);
    startRoutine(presentCareer());

    services.achievements.activate(AchievementIds::finishedGame);
    if (company.flags.pirateMode)
        services.achievements.activate(AchievementIds::againstAllOdds);
    services.gameManager.checkAchievements();
}

void PanelGameEnd::OnUserClick(int /*clickCount*/) {
    // Holds for the rest of the showing: a 2 second wait(), for example, takes 0.2 seconds.
    animationSpeedMod = HURRIED_SPEED;
}

Routine PanelGameEnd::presentCareer() {
    co_await wait(durationBetweenStats);
    const std::vector<CareerStatistics::AnimationItem> items =
        CareerStatistics::generateAnimationItems(services.company());
    for (const CareerStatistics::AnimationItem& item : items)
        co_await presentLine(item);
    // Hurrying shortens the lines' time, but not the wait for their additions.
    co_await latestAddition;
    // Must follow the wait above, since addToScore() raises the score half a second after its line
    // appears and an earlier call would store too little.
    recordScore();
    buttonConfirm.setActive(true);
}

// The item is taken by value, so the routine owns its copy across the waits.
Routine PanelGameEnd::presentLine(CareerStatistics::AnimationItem item) {
    gameEndStatOverlay.setActive(true);
    gameEndStatOverlay.SetText(item.label);
    gameEndStatOverlay.AnimateScoreBonus(item.value);
    // The line is created before the overlay moves, because its place and width are the target;
    // items without a holder go to the statistics, the others to the records.
    WidgetGameEndStat& line = item.holder.empty() ? layoutStats.spawn<WidgetGameEndStat>(statTemplate)
                                                  : layoutRecords.spawn<WidgetGameEndStat>(recordTemplate);
    // Keeping only the newest handle is enough: all additions wait equally long, so the earlier
    // ones are done by then.
    if (item.scores())
        latestAddition = startRoutine(addToScore(item.value));
    const RoutineHandle move = startRoutine(moveOverlayTo(line));

    co_await wait(durationStatOverlay);
    // When hurried, the wait ends before the real-time move does. Left running, that move would
    // drag the overlay away while it shows the next line.
    move.stop();
    putOverlayAway();
    line.SetStat(item);
    line.SetIsContentVisible(true);
    co_await wait(durationBetweenStats);
}

Routine PanelGameEnd::addToScore(double bonus) {
    co_await waitReal(ADDITION_DELAY);
    score += bonus;
    // The display gets whole numbers, while score keeps its fractions: two bonuses of 1.5 show 1,
    // then 3. The speed is passed as a function, so a click can affect a count that is under way.
    startRoutine(oldNumberDisplay.LerpTowardsDisplay(static_cast<std::int64_t>(score),
                                                     [this] { return flapSpeed / animationSpeedMod; }));
}

Routine PanelGameEnd::moveOverlayTo(Handle<WidgetGameEndStat> line) {
    // With an overlay time of 2 seconds it rests for 1.8 and moves for 0.2.
    co_await waitReal(OVERLAY_RESTING_SHARE * durationStatOverlay);
    SceneObject& overlay = gameEndStatOverlay.object();
    const Vec2 way = line->object().canvasRect().center() - overlay.canvasRect().center();
    const float shrunk = line->object().size().x / overlay.size().x;
    const LerpUpdate step = [&overlay, way, shrunk](float progress) {
        overlay.setOffset(way * progress);
        overlay.setScale(std::lerp(1.0f, shrunk, progress));
    };
    co_await GUITools::FromToLerpCoroutineRealTime(0, 1, (1 - OVERLAY_RESTING_SHARE) * durationStatOverlay, 0, step);
}

Routine PanelGameEnd::wait(float seconds) {
    // Passing a function instead of the present value lets a click shorten a wait that has already
    // begun.
    return IEnumeratorExtensions::WaitScaleable(seconds, [this] { return animationSpeedMod; });
}

void PanelGameEnd::putOverlayAway() {
    gameEndStatOverlay.setActive(false);
    // Offset and scale are reset because moveOverlayTo() measures its way from where the overlay
    // stands.
    gameEndStatOverlay.object().setOffset({});
    gameEndStatOverlay.object().setScale(1);
}

void PanelGameEnd::recordScore() {
    const Company& company = services.company();
    services.dataStore.setScore(company.uid, company.name, score);
    services.autoSave.RequestAutoSave(true);
    services.telemetry.OnGameComplete();
}

void PanelGameEnd::OnButtonConfirm() {
    // Asked for first, so that a screen which the callback opens wins over the office.
    ChangeStateNoFade(GameStates::Main);
    // The parameters are missing when the panel was entered without a UIModalEnterParams; then
    // there is no notification to remove and no callback to run.
    if (enterParams)
        services.ui.removeDueNotification(enterParams->notification);
    services.media.createEndOfGameStories();
    if (enterParams)
        CommonExtensions::InvokeSafeNoWarning(enterParams->callback);
}

} // namespace bwk
