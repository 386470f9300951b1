#include "office/widgets/WidgetCharacterOverlay.h"

#include "config/GameConfig.h"
#include "engine/world/Camera.h"
#include "foundation/BWKExtensions.h"
#include "office/OfficePanels.h"
#include "office/VisualsManager.h"
#include "office/widgets/WidgetBoost.h"
#include "office/widgets/WidgetTrainingStat.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "ui/widgets/SpecialityPicture.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr double TRAINING_VOLUME = 0.1;
/// A bar is drawn again only when it has moved by one of these.
constexpr double BAR_STEPS = 100;
constexpr float FACE_SIZE = 40;
/// The least of a remark that stays at either side of its tail.
constexpr float REMARK_END = 22;
/// From the middle to either end, a remark can stand in so many places.
constexpr int REMARK_STEPS = 8;

/// In the order of `CharacterIconState`.
constexpr std::string_view STATE_ICONS[] = {
    "",          "icon_newly_hired", "icon_research", "icon_train", "icon_exhausted", "icon_vacation",
    "icon_cash", "icon_game_report",
};

float sharedArea(const Rect& one, const Rect& other) {
    const float width = std::min(one.right(), other.right()) - std::max(one.x, other.x);
    const float height = std::min(one.bottom(), other.bottom()) - std::max(one.y, other.y);
    return std::max(width, 0.0f) * std::max(height, 0.0f);
}

float barFill(double share) {
    return static_cast<float>(std::round(std::clamp(share, 0.0, 1.0) * BAR_STEPS) / BAR_STEPS);
}

} // namespace

WidgetCharacterOverlay::WidgetCharacterOverlay(const CharacterPtr& owner) {
    if (owner)
        attach<WidgetBoost>("buttonBoost", owner);
}

void WidgetCharacterOverlay::follow(Vec2 figure, CharacterOrientation facing) {
    const FigurePlan& plan = services.visualsManager.stage.plan.figure;
    const Vec2 head = Camera::current().worldToCanvas(figure + plan.labelAbove);
    const Vec2 feet = Camera::current().worldToCanvas(figure + plan.labelBelow);
    if (const Vec2 position{std::round(head.x), std::round(head.y)}; std::exchange(shownPosition, position) != position)
        object().setPosition(position);
    // A desk stands before those who face us, so their tag is above.
    const float drop = facing == CharacterOrientation::SE ? 0 : std::round(feet.y - head.y);
    if (std::exchange(shownDrop, drop) != drop)
        object().set("tagDrop", drop);
}

void WidgetCharacterOverlay::showProgress(std::optional<double> progress) {
    const std::optional<float> fill = progress ? std::optional(barFill(*progress)) : std::nullopt;
    if (std::exchange(shownProgress, fill) == fill)
        return;
    progressBar.setActive(fill.has_value());
    progressBar.setFill(fill.value_or(0));
}

void WidgetCharacterOverlay::showEfficiency(double efficiency, double barAlpha) {
    if (const float fill = barFill(efficiency); std::exchange(shownEfficiency, fill) != fill)
        efficiencyBar.setFill(fill);
    if (std::exchange(shownBarAlpha, barAlpha) != barAlpha)
        object().set("efficiencyAlpha", barAlpha);
}

void WidgetCharacterOverlay::SetIconState(CharacterIconState state) {
    if (std::exchange(iconState, state) == state)
        return;
    const auto index = static_cast<std::size_t>(state);
    const std::string_view name = index < std::size(STATE_ICONS) ? STATE_ICONS[index] : "";
    imageState.setSource(name.empty() ? "" : services.gameConfig.GetIconByName(name));
    object().set("newlyHired", state == CharacterIconState::NewlyHired);
}

void WidgetCharacterOverlay::refreshName(const Character& character) {
    textName.setPlainText(character.IsBoss() ? "" : character.GetShortenedName());
    iconExpert.setSource(specialityPicture(character, services.gameConfig));
}

void WidgetCharacterOverlay::saySomething(const std::string& message) {
    textSpeechBubble.setPlainText(message);
    object().set("remarkShift", roomiestRemarkShift());
    animator.play("speech");
}

std::vector<Rect> WidgetCharacterOverlay::faceAndTag() const {
    const Vec2 head = object().toCanvas({});
    return {{head.x - FACE_SIZE / 2, head.y, FACE_SIZE, FACE_SIZE}, tag.canvasRect()};
}

float WidgetCharacterOverlay::roomiestRemarkShift() const {
    SceneObject& everyone = *object().parent();
    everyone.relayout();
    std::vector<Rect> taken{OfficePanels(services).project->coveredArea()};
    for (const auto* other : everyone.componentsInChildren<WidgetCharacterOverlay>()) {
        if (other != this)
            std::ranges::copy(other->faceAndTag(), std::back_inserter(taken));
    }
    const Vec2 size = remark.size();
    const Vec2 tail = object().toCanvas(remark.parent()->position());
    const auto covered = [&](float shift) {
        const Rect area{tail.x + shift - size.x / 2, tail.y - size.y, size.x, size.y};
        return BWKExtensions::sum(taken, [&area](const Rect& other) { return sharedArea(area, other); });
    };
    float roomiest = 0;
    const float reach = std::max(size.x / 2 - REMARK_END, 0.0f);
    for (int step = 1; step <= REMARK_STEPS; ++step) {
        for (const float shift : {-reach * step / REMARK_STEPS, reach * step / REMARK_STEPS}) {
            if (covered(shift) < covered(roomiest))
                roomiest = shift;
        }
    }
    return roomiest;
}

void WidgetCharacterOverlay::SpawnTrainingStat(const TrainingAnimationData& gain) {
    trainingAnimationQueue.push_back(gain);
    if (!showingTrainingStats.isRunning())
        showingTrainingStats = schedule(showTrainingStats());
}

Routine WidgetCharacterOverlay::showTrainingStats() {
    while (!trainingAnimationQueue.empty()) {
        object().set("ceiling", OfficePanels(services).project->coveredArea().bottom() - object().toCanvas({}).y);
        gains.spawn<WidgetTrainingStat>(WidgetTrainingStat::LAYOUT, trainingAnimationQueue.front());
        trainingAnimationQueue.pop_front();
        const auto& company = services.gameManager.company;
        if (company && company->flags.currentZone == GameManager::OFFICE_ZONE)
            services.sound.playSoundOnce("trainingProgress", TRAINING_VOLUME);
        co_await waitScaled(timeMinBetweenTrainingWidgets);
    }
}

void WidgetCharacterOverlay::SetIsCharacterHighlighted(bool highlighted) {
    coroutineCharacterHighlight.stop();
    if (highlighted)
        coroutineCharacterHighlight =
            schedule(callAfter(waitReal(characterHighlightDelay), [this] { animator.play("highlight"); }));
}

} // namespace bwk
