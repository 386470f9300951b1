// The stage, the people on it, and what is drawn in every frame.

#include "office/VisualsManager.h"

#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"
#include "engine/world/Camera.h"
#include "market/news/Media.h"
#include "office/GameStatusBar.h"
#include "office/figures/CharacterOverlay.h"
#include "office/figures/LabWorkerFigure.h"
#include "office/model/ProjectWorkerVisual.h"
#include "office/widgets/BubbleLayer.h"
#include "office/widgets/WidgetLabs.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"
#include "ui/UI.h"

#include <algorithm>

namespace bwk {
namespace {

// Even when the resources load at once, moveIn keeps the transition overlay up for this many
// seconds.
constexpr double SHORTEST_MOVE_SECONDS = 2;
constexpr int OVER_THE_COUNTERS = 100;
constexpr double BUG_FIXED_VOLUME = 0.2;

/// Every figure of a `VisualsManager` is one that it has made.
CharacterOverlay& drawn(StaffFigure& figure) {
    // The cast is unchecked, so it holds only while makeFigure returns nothing but a
    // CharacterOverlay.
    return static_cast<CharacterOverlay&>(figure);
}

// A panel that already hangs in the layer is left alone, so joinHeadsUpPanels can run again on
// each reset.
void hangInto(const AbstractUIPanel& panel, SceneObject& layer) {
    if (layer.parent() != &panel.object())
        layer.setParent(panel.object());
}

} // namespace

VisualsManager::VisualsManager(PresentationServices& services)
    : OfficeModel(services), stage(services, sheets), gameCamera(services, stage), services(services),
      panels(services) {}

// It is defined here because the header only declares LabWorkerFigure, and destroying the vector
// of unique pointers to it needs the whole type.
VisualsManager::~VisualsManager() = default;

void VisualsManager::Initialize() {
    stage.Initialize();
    gameCamera.Initialize();
    SceneObject& canvas = Scene::current().canvas();
    overlayLayer = canvas.instantiate("office/OverlayLayer");
    // As a child of overlayLayer, the lab widget is hidden and shown together with it.
    widgetLabs = overlayLayer->spawn<WidgetLabs>(WidgetLabs::LAYOUT);
    bubbleLayer = canvas.spawn<BubbleLayer>(BubbleLayer::LAYOUT);
    frames = Engine::current().onLateUpdate.subscribe([this] { drawFrame(); });
}

void VisualsManager::drawFrame() {
    if (!bubbleLayer || !overlayLayer)
        return;
    // Both a company and a stage level are needed, since the steps after the early return read the
    // company without checking it again.
    const bool isInBusiness = services.gameManager.company && stage.GetCurrentStageLevel();
    const bool isInFocus = isInBusiness && !gameCamera.IsBlurEnabled();
    // Both layers are hidden while there is no business or the camera is blurred, and whatever
    // hangs in them goes with them. They are touched only when the state changes.
    for (SceneObject* layer : {overlayLayer.get(), &bubbleLayer->object()}) {
        if (layer->isActiveSelf() != isInFocus)
            layer->setActive(isInFocus);
    }
    bubbleLayer->draw(bubbles);
    if (!isInBusiness)
        return;

    // The camera moves before anything that is placed on the canvas from a world position. Drawn
    // earlier, figures and cards would trail it by a frame.
    gameCamera.update();
    // Without a stored zone the office counts as the current one.
    _zoneChanged(services.company().flags.currentZone.value_or(GameManager::OFFICE_ZONE));
    for (const auto& figure : figures)
        drawn(*figure).draw();
    for (const auto& worker : currentCrewVisuals)
        worker->draw();
    stage.animateProps(labCrews);
    updateProjectStatusCards();
    services.gameStatusBar.UpdatePositions();
}

// Runs in every frame of business and not just on a change, so the media are told again and again
// while the player stays in a lab.
void VisualsManager::_zoneChanged(int zone) {
    widgetLabs->_zoneChanged(zone);
    if (zone == GameManager::RND_LAB_ZONE)
        services.media.enterRndLab(services.company());
    else if (zone == GameManager::HW_LAB_ZONE)
        services.media.enterHwLab(services.company());
}

// Rebuilds the whole view for the present company, and does nothing without one. The stage comes
// first, then the model's own reset, and last the displays, which read the company's figures.
void VisualsManager::reset() {
    if (!services.gameManager.company)
        return;
    // A move still under way would otherwise finish later and load the stage a second time.
    moving.stopAll();
    joinHeadsUpPanels();
    // The pedestal is emptied first, because putConsoleToPedestal leaves it as it is when it finds
    // nothing to show.
    stage.UpdateConsole({});
    loadStage();
    gameCamera.SetState(GameCamera::State::Regular);
    OfficeModel::reset();

    updatePoints();
    services.gameStatusBar.updateGameName();
    restoreSalesCards(services.company());
    updateReleaseReadyButton(true);
    services.ui.reset();
}

// Once inside the two layers, the panels share their visibility, so drawFrame hides them too when
// the view is out of focus.
void VisualsManager::joinHeadsUpPanels() {
    hangInto(panels.main->panel(), *overlayLayer);
    hangInto(panels.project->panel(), bubbleLayer->object());
    bubbleLayer->object().setDrawOrder(OVER_THE_COUNTERS);
}

// Shared by reset and moveIn. The camera is sized and scrolled only after the stage of the new
// level is there.
void VisualsManager::loadStage() {
    if (!services.gameManager.company)
        return;
    stage.LoadStage();
    gameCamera.UpdateCameraSize();
    gameCamera.scrollToZone(services.company().flags.currentZone, false);
}

// Only one move runs at a time: a second call drops the first and starts over with the present
// level.
void VisualsManager::NextLevel() {
    moving.stopAll();
    moving.start(moveIn(services.company().currentLevel));
}

Routine VisualsManager::moveIn(int level) {
    const double began = Engine::current().realTime();
    // The flag is shared with the callback, which may still fire after the routine has been
    // stopped and its locals are gone.
    const auto isLoaded = std::make_shared<bool>(false);
    services.ui.fadeInTransitionOverlay();
    services.gameController.loadOfficeResources(level, [isLoaded] { *isLoaded = true; });

    // Waits for both the resources and the shortest time. Loading that takes 0.5 seconds still
    // holds the overlay for 2, while loading that takes 3 ends the wait on the next frame. The
    // company is checked again after each frame, as it can vanish in the meantime.
    do {
        co_await nextFrame();
        if (!services.gameManager.company)
            co_return;
    } while (!*isLoaded || Engine::current().realTime() < began + SHORTEST_MOVE_SECONDS);

    loadStage();
    gameCamera.SetState(GameCamera::State::Regular);
    // Figures read their desk only when they are made, so they are made anew once the stage has
    // the new level.
    resetAllCharacters();
    services.ui.fadeOutTransitionOverlay();
    services.telemetry.OnOfficeMoveFinished(level);
}

std::shared_ptr<StaffFigure> VisualsManager::makeFigure(CharacterPtr person) {
    return std::make_shared<CharacterOverlay>(services, std::move(person), *overlayLayer);
}

// Picks the figure whose desk is nearest to the point, measured in world units, and accepts it up
// to and including tapRadius. With no figures the search yields the end, which is tested before it
// is dereferenced.
CharacterPtr VisualsManager::GetCharacterAtScreenPosition(Vec2 canvasPoint) const {
    const Vec2 point = Camera::current().canvasToWorld(canvasPoint);
    const auto distance = [point](const auto& figure) { return (drawn(*figure).worldPosition() - point).length(); };
    const auto nearest = std::ranges::min_element(figures, {}, distance);
    return nearest != figures.end() && distance(*nearest) <= stage.plan.figure.tapRadius ? (*nearest)->character
                                                                                         : nullptr;
}

void VisualsManager::addComputer(const Character& character) {
    stage.showComputer(character.slot, true);
}

void VisualsManager::removeComputer(const Character& character) {
    stage.showComputer(character.slot, false);
}

// The buttons are refreshed last, because firstFreeDesk goes by who is on the company's staff at
// that moment.
void VisualsManager::removeStaff(Character& character) {
    removeComputer(character);
    OfficeModel::removeStaff(character);
    refreshHiringButtons();
}

// The old button goes first, so there is never more than one, and none when every desk is taken.
void VisualsManager::refreshHiringButtons() {
    panels.events->RemoveHireButton();
    if (const std::optional<int> slot = firstFreeDesk())
        panels.events->CreateHireButton(services.company().currentLevel, *slot);
}

// Desk 0 is never offered, as the search starts at 1. With four desks and staff in slots 0, 1 and
// 3, the result is 2. A missing company or room gives no desk.
std::optional<int> VisualsManager::firstFreeDesk() const {
    const auto& company = services.gameManager.company;
    const LevelPlan* room = company ? stage.plan.GetStageLevel(company->currentLevel) : nullptr;
    for (int slot = 1; room && slot < std::ssize(room->desks); ++slot) {
        if (std::ranges::count(company->staff, slot, &Character::slot) == 0)
            return slot;
    }
    return std::nullopt;
}

void VisualsManager::onCrewsRebuilt() {
    // Among workers of one sorting order the later is on top, so they are added from the back of the lab.
    std::vector<LabCrews::Worker> workers = labCrews.workers();
    // Sorted by rising y, so workers at 3, 1 and 2 are made in the order 1, 2, 3 and the one at 3
    // ends on top. Equal heights keep their crew order.
    std::ranges::stable_sort(workers, {}, [this](const LabCrews::Worker& worker) {
        return stage.GetZoneWorkerPosition(worker->zone(), worker->id()).y;
    });
    // Clearing destroys the old figures, and with them their sprites and widgets, before the new
    // ones are made.
    currentCrewVisuals.clear();
    for (const LabCrews::Worker& worker : workers)
        currentCrewVisuals.push_back(std::make_unique<LabWorkerFigure>(worker, stage, *overlayLayer));
    putConsoleToPedestal();
    updateProjectStatusCards();
}

// This is where the world's origin lies on the canvas, so it shifts as the camera scrolls.
double VisualsManager::canvasXOfOffice() const {
    return gameCamera.WorldToScreenPoint({}).x;
}

OfficeScenery::Placement VisualsManager::placementOf(const Character& person) const {
    const Vec2 desk = stage.GetTablePositionWorld(services.company().currentLevel, person.slot);
    return {desk, gameCamera.WorldToScreenPoint(desk)};
}

Vec2 VisualsManager::canvasPositionOfLabPlace(int zone, int workerId) const {
    return gameCamera.WorldToScreenPoint(stage.GetZoneWorkerPosition(zone, workerId));
}

Vec2 VisualsManager::canvasPositionOfCounter(const std::string& type) const {
    return services.gameStatusBar.getGlobalLocationOfPointsDisplay(type);
}

// A fixed bug has a quiet sound of its own; the other types leave the choice to playSpawnSound,
// which also learns whether the bubble is setting out or has arrived.
void VisualsManager::playBubbleSound(const std::string& type, bool hasArrived) {
    if (type == StaffWork::Point::BUG_REMOVED)
        services.sound.playSoundOnce("bugDecrease", BUG_FIXED_VOLUME);
    else
        services.sound.playSpawnSound(type, hasArrived);
}

void VisualsManager::pulseCounter(const std::string& type) {
    services.gameStatusBar.pulsePointsDisplay(type);
}

} // namespace bwk
