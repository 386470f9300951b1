#include "office/stage/GameCamera.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Input.h"
#include "engine/core/Curve.h"
#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"
#include "engine/world/Camera.h"
#include "foundation/scene/Interpolation.h"
#include "office/stage/Stage.h"
#include "office/stage/StageLevel.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/layout/BlurBehindQuillmoor.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr int HARDWARE_LAB = GameManager::HW_LAB_ZONE;
constexpr int OFFICE = GameManager::OFFICE_ZONE;
constexpr int RESEARCH_LAB = GameManager::RND_LAB_ZONE;

// World units.
constexpr Vec2 POSITION_CREATE_NEW_COMPANY{1.64f, -2.14f};
/// Lifts the headquarters off the cards of its busy labs, which would cover the founder's tag.
constexpr float HEADQUARTERS_Y = 0.46f;
/// Lifts the room off the button that finishes a game.
constexpr float GAME_FINISHED_Y = 0.5f;
/// Beyond the middles of the outermost open zones: the stretch that counts, and how much further a drag may go.
constexpr float ZONE_MARGIN = 2;
constexpr float OVERDRAG = 5;
/// A drag this far leads to the next zone. It is a good quarter of the window.
constexpr float WAY_TO_NEXT_ZONE = 6;

// Shares of that stretch.
constexpr float HARDWARE_LAB_ENDS = 0.33f;
constexpr float RESEARCH_LAB_BEGINS = 0.66f;

constexpr float FOLLOW_SPEED = 20;
/// Nearer than this it is there, so that the room is not drawn again for ever smaller steps.
constexpr float ARRIVAL_DISTANCE = 0.002f;
/// Widths of the view a second.
constexpr float SWIPE_SPEED = 1.5f;
constexpr std::size_t TOUCH_HISTORY_SIZE = 5;
/// Canvas units that a finger may slip during a tap.
constexpr float TAP_SLACK = 12;

constexpr float LIFT_SECONDS = 0.5f;
constexpr float LIFT_DELAY = 0.5f;

void setCameraX(float x) {
    Camera& camera = Camera::current();
    if (x != camera.position().x)
        camera.setPosition({x, camera.position().y});
}

} // namespace

void GameCamera::Initialize() {
    blurBehind = Scene::current().canvas().spawn<BlurBehindQuillmoor>(BlurBehindQuillmoor::LAYOUT);
    resizing = Canvas::current().onResized.subscribe([this] { UpdateCameraSize(); });
}

void GameCamera::update() {
    if (mayBeDragged())
        followTouch();
    else if (isDragging)
        settle();
    if (isOnMainScreen())
        glide();
}

void GameCamera::SetState(State state) {
    lifting.stopAll();
    isGameFinishPosition = false;
    Camera::current().setPosition(state == State::Regular ? Vec2{posCameraTargetX, restingY()}
                                                          : POSITION_CREATE_NEW_COMPANY);
}

float GameCamera::restingY() const {
    return services.company().currentLevel == OfficeLevel::HEADQUARTERS ? HEADQUARTERS_Y : 0;
}

void GameCamera::scrollToZone(std::optional<int> zone, bool animate) {
    const int open = zone && stage.GetIsZoneUnlocked(*zone) ? *zone : OFFICE;
    posCameraTargetX = stage.GetZoneCenter(open).x;
    if (!animate)
        setCameraX(posCameraTargetX);
    services.company().flags.currentZone = open;
}

Vec2 GameCamera::CamPositionXY() const {
    return Camera::current().position();
}

Vec2 GameCamera::WorldToScreenPoint(Vec2 worldPoint) const {
    return Camera::current().worldToCanvas(worldPoint);
}

void GameCamera::UpdateCameraSize() const {
    // A squarer window shows more above and below the room, and not less of its sides.
    if (const StageLevel* level = stage.GetCurrentStageLevel())
        Camera::current().setOrthographicSize(level->plan.orthographicSize * Canvas::current().size().y /
                                              Canvas::DESIGN_SIZE.y);
}

bool GameCamera::wasDragged() const {
    // Where it has been counts, not how far it has come: a hand that trembles does not drag.
    return std::max(distanceDragged, distanceFromStart()) > TAP_SLACK;
}

bool GameCamera::isOnMainScreen() const {
    return services.gameController.currentScreen() == GameStates::Main;
}

bool GameCamera::mayBeDragged() const {
    return isOnMainScreen() && !panels.main->isMenuOpen();
}

void GameCamera::followTouch() {
    const Input& input = Input::current();
    if (input.touchBegan()) {
        followedToX = input.touchStart().x;
        if (!input.touchBeganOnCanvas())
            beginDrag();
    }
    // A flick has moved by the frame in which it begins, and again by the one in which it has ended.
    const float distance = distanceAhead();
    if (isDragging && (distance != 0 || (input.isTouching() && !input.touchBegan())))
        drag(distance);
    followedToX += distance;
    if (isDragging && !input.isTouching()) {
        // One that the system took back leads nowhere.
        if (!input.touchEnded())
            posCameraTargetX = xBeforeDrag;
        settle();
    }
}

float GameCamera::distanceAhead() const {
    return Input::current().touchPosition().x - followedToX;
}

float GameCamera::distanceFromStart() const {
    return std::abs(Input::current().touchPosition().x - Input::current().touchStart().x);
}

void GameCamera::beginDrag() {
    isDragging = true;
    distanceDragged = 0;
    touchHistory.clear();
    zoneBeforeDrag = zoneAhead();
    posCameraTargetX = xBeforeDrag = CamPositionXY().x;
}

void GameCamera::drag(float canvasDistance) {
    const Camera& camera = Camera::current();
    const float worldDistance = camera.canvasToWorld({canvasDistance, 0}).x - camera.canvasToWorld({}).x;
    const auto [left, right] = openStretch();
    posCameraTargetX = std::clamp(posCameraTargetX - worldDistance, left - OVERDRAG, right + OVERDRAG);
    services.company().flags.currentZone = zoneAhead();
    distanceDragged = std::max(distanceDragged, distanceFromStart());

    const Engine& engine = Engine::current();
    const float width = Canvas::current().size().x;
    if (touchHistory.empty())
        touchHistory.push_back({followedToX / width, engine.time() - engine.deltaTime()});
    touchHistory.push_back({(followedToX + canvasDistance) / width, engine.time()});
    if (touchHistory.size() > TOUCH_HISTORY_SIZE)
        touchHistory.pop_front();
}

void GameCamera::settle() {
    isDragging = false;
    const float way = posCameraTargetX - xBeforeDrag;
    const float speed = swipeSpeed();
    // A swipe in the other direction takes the drag back.
    const bool leadsOn = std::abs(speed) > SWIPE_SPEED ? speed * way > 0 : std::abs(way) > WAY_TO_NEXT_ZONE;
    const int next = zoneBeforeDrag + (way > 0 ? 1 : -1);
    scrollToZone(leadsOn && stage.GetIsZoneUnlocked(next) ? next : zoneBeforeDrag, true);
}

/// Positive for a finger that was moving left.
float GameCamera::swipeSpeed() const {
    if (touchHistory.empty())
        return 0;
    const auto seconds = static_cast<float>(touchHistory.back().time - touchHistory.front().time);
    return seconds > 0 ? (touchHistory.front().touchPosXRelative - touchHistory.back().touchPosXRelative) / seconds : 0;
}

void GameCamera::glide() const {
    const float x = CamPositionXY().x;
    const float share = std::min(Engine::current().deltaTime() * FOLLOW_SPEED, 1.0f);
    setCameraX(std::abs(posCameraTargetX - x) < ARRIVAL_DISTANCE ? posCameraTargetX
                                                                 : std::lerp(x, posCameraTargetX, share));
}

std::pair<float, float> GameCamera::openStretch() const {
    const auto reach = [this](int lab) { return stage.GetZoneCenter(stage.GetIsZoneUnlocked(lab) ? lab : OFFICE).x; };
    return {reach(HARDWARE_LAB) - ZONE_MARGIN, reach(RESEARCH_LAB) + ZONE_MARGIN};
}

/// The zone that the camera is heading for.
int GameCamera::zoneAhead() const {
    const auto [left, right] = openStretch();
    const float share = (posCameraTargetX - left) / (right - left);
    if (share < HARDWARE_LAB_ENDS && stage.GetIsZoneUnlocked(HARDWARE_LAB))
        return HARDWARE_LAB;
    return share > RESEARCH_LAB_BEGINS && stage.GetIsZoneUnlocked(RESEARCH_LAB) ? RESEARCH_LAB : OFFICE;
}

void GameCamera::SetIsGameFinishPosition(bool value) {
    if (GameController::GetIsTablet() || std::exchange(isGameFinishPosition, value) == value)
        return;
    const auto lift = [this, curve = Curve::easeInOut()](float progress) {
        Camera& camera = Camera::current();
        camera.setPosition({camera.position().x, restingY() + GAME_FINISHED_Y * curve.evaluate(progress)});
    };
    lifting.stopAll();
    lifting.start(value ? BWKExtensions::FromToLerpCoroutineGameTime(0, 1, LIFT_SECONDS, LIFT_DELAY, lift)
                        : BWKExtensions::FromToLerpCoroutineGameTime(1, 0, LIFT_SECONDS, 0, lift));
}

bool GameCamera::IsBlurEnabled() const {
    return blurBehind->IsEnabled();
}

void GameCamera::SetIsBlurEnabled(bool enabled) {
    if (!enabled && !isOnMainScreen())
        return;
    OnBlurEnabledChanged(enabled);
    blurBehind->SetIsEnabled(enabled);
}

} // namespace bwk
