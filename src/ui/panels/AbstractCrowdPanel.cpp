/*
 * Plays the count of a crowd while its bonuses are unveiled row by row. After `OnEnter` has reset
 * the display, `StartCounting` runs `CountCoroutine`, which starts `CountBonus` alongside and
 * itself waits for `CountVisitors`. Waits and bonus counts read `animationSpeedMod`, so a tap
 * outside the buttons hurries even those under way. The routines belong to `animations`, which
 * `OnLeave` stops.
 */
#include "ui/panels/AbstractCrowdPanel.h"

#include "engine/core/Engine.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"

#include <cmath>

namespace bwk {

namespace {

// In seconds at the usual speed.
constexpr float START_ANIMATION_DELAY = 1;
constexpr float IMPACT_ANIMATION_DELAY = 2;
constexpr float VISITOR_COUNT_DELAY = 0.1f;
constexpr float STATS_UNVEIL_DELAY = 0.5f;
constexpr float BONUS_COUNT_DURATION = 8;
constexpr float PULSE_DURATION = 0.1f;
constexpr float FLAP_SPEED = 0.35f;

constexpr float PULSE_POWER = 1.2f;
constexpr float HURRIED_SPEED = 16;
/// The counter closes in on the crowd in ever larger jumps.
constexpr double CROWD_DIVISORS[] = {20, 15, 10, 9, 6, 4, 2.2, 1.8, 1.2, 1};

constexpr const char* BONUS_LABELS[] = {"Bonus Hype", "New Fans", "Bonus Sales"};

} // namespace

void AbstractCrowdPanel::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    buttonConfirm.setActive(false);
    animationSpeedMod = 1;
    numberDisplay.SetDisplay("0");
    for (WidgetGameConventionStat* row : stats)
        row->setActive(false);
}

void AbstractCrowdPanel::OnBackRequested() {
    // `OnEnter` hides the confirm button, and until it is shown the back key does nothing.
    if (buttonConfirm.isActiveSelf())
        OnButtonClose();
}

void AbstractCrowdPanel::OnLeave() {
    // Comes before the base class, which may run the notification's callback, so that no routine
    // is still counting by then.
    animations.stopAll();
    numberDisplay.StopCoroutineLerpTorwards();
    AbstractBWKSelectionPanel::OnLeave();
}

void AbstractCrowdPanel::OnUserClick(int) {
    // Lasts until the next `OnEnter`. A wait of 2 seconds shrinks to about 0.125.
    animationSpeedMod = HURRIED_SPEED;
}

void AbstractCrowdPanel::OnButtonConfirm() {
    buttonConfirm.LockInvokeUnlock([this] { OnButtonClose(); });
}

void AbstractCrowdPanel::StartCounting(double crowd, CrowdBonus bonus) {
    animations.start(CountCoroutine(crowd, bonus));
}

Routine AbstractCrowdPanel::wait(float seconds) {
    // Passed as a function, not a number, so that a change of speed reaches a wait already begun.
    return IEnumeratorExtensions::WaitScaleable(seconds, [this] { return animationSpeedMod; });
}

Routine AbstractCrowdPanel::CountCoroutine(double crowd, CrowdBonus bonus) {
    co_await wait(START_ANIMATION_DELAY);
    animations.start(CountBonus(bonus));
    OnCountStarted();
    co_await CountVisitors(crowd);
    OnCountVisitorsFinished();
}

Routine AbstractCrowdPanel::CountVisitors(double crowd) {
    const OldNumberDigit::FlapSpeed flapSpeed = [] { return FLAP_SPEED; };
    RoutineHandle rolling;
    for (const double divisor : CROWD_DIVISORS) {
        // Two rolls at once would pull the display towards different numbers.
        rolling.stop();
        numberDisplay.StopCoroutineLerpTorwards();
        // A crowd of 10000 gives the targets 500, 667, 1000, 1111, 1667, 2500, 4545, 5556, 8333
        // and 10000; the final divisor of 1 makes it end on the true number.
        rolling = animations.start(numberDisplay.LerpTowardsDisplay(std::llrint(crowd / divisor), flapSpeed));
        co_await wait(VISITOR_COUNT_DELAY);
    }
    co_await wait(VISITOR_COUNT_DELAY);
}

Routine AbstractCrowdPanel::CountBonus(CrowdBonus bonus) {
    co_await wait(IMPACT_ANIMATION_DELAY);
    const GameManager& manager = services.gameManager;
    const double hype = manager.CurrentGame() ? manager.ConvertHypePointsForDisplay(bonus.hype) : 0;
    // The order must match `BONUS_LABELS` and `stats`, and the percentage must stay last, as the
    // loop tells it by its index.
    const std::array values{hype, bonus.fans, bonus.salesPercent};
    co_await wait(STATS_UNVEIL_DELAY);
    for (std::size_t index = 0; index < values.size(); ++index) {
        // A zero bonus takes no time, but the others keep their own rows: without hype, fans still
        // use `stats[1]`.
        if (values[index] == 0)
            continue;
        stats.at(index)->Setup(BWKExtensions::localize(BONUS_LABELS[index]), "");
        animations.start(CountBonusCoroutine(stats[index], values[index], index + 1 == values.size()));
        co_await wait(STATS_UNVEIL_DELAY);
    }
    co_await wait(STATS_UNVEIL_DELAY);
    OnBonusesUnveiled();
}

Routine AbstractCrowdPanel::CountBonusCoroutine(WidgetGameConventionStat* row, double value, bool isPercentage) {
    if (!std::isfinite(value) || value < 1)
        co_return;
    std::string shown;
    for (double elapsed = 0; elapsed < BONUS_COUNT_DURATION;) {
        elapsed += Engine::current().realDeltaTime() * animationSpeedMod;
        // A value of 50 shows 12 after 2 of the 8 seconds, since 0.25 * 50 is rounded down. The
        // cap at 1 keeps a long last frame from overshooting.
        const double count = std::floor(std::min(elapsed / BONUS_COUNT_DURATION, 1.0) * value);
        const std::string text =
            "+" + (isPercentage ? UI::getPercentNumberString(count) : UI::getShortNumberString(count));
        row->setActive(count > 0);
        // Pulses only when the text changes, not in each frame.
        if (std::exchange(shown, text) != text) {
            row->SetImpact(text);
            row->Pulse(PULSE_POWER, PULSE_DURATION);
        }
        co_await nextFrame();
    }
}

} // namespace bwk
