/*
 * Draws a lab worker at a fixed place in the lab, with a widget for the marks overhead. The
 * sprites exist from the start, but the widget is spawned only when the worker first has a bar or
 * an icon to show. From then on it is kept and reused until the figure is destroyed.
 */
#include "office/figures/LabWorkerFigure.h"

#include "office/figures/SpriteSheetX.h"
#include "office/model/ProjectWorkerVisual.h"
#include "office/stage/Stage.h"
#include "office/widgets/WidgetCharacterOverlay.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

/// Lab workers stand, which lifts their heads above those of seated staff.
constexpr Vec2 STANDING_HEAD{0, -0.17f};

} // namespace

LabWorkerFigure::LabWorkerFigure(LabCrews::Worker crewMember, Stage& stage, SceneObject& overlayLayer)
    : worker(std::move(crewMember)), place(stage.GetZoneWorkerPosition(worker->zone(), worker->id())),
      overlayLayer(overlayLayer) {
    SceneObject& body = stage.goContent().createChild("workerOverlay_" + std::to_string(worker->id()));
    body.setPosition(place);
    sheet = body.add<SpriteSheetX>(worker->animation(), stage.atlases);
    draw();
}

// The widget may never have been spawned, and either object may already have gone with the scene.
LabWorkerFigure::~LabWorkerFigure() {
    if (SpriteSheetX* body = sheet.get())
        body->object().destroy();
    if (WidgetCharacterOverlay* marks = widgetCharacterOverlay.get())
        marks->object().destroy();
}

void LabWorkerFigure::draw() {
    sheet->draw(worker->animation());
    // Most of a crew have nothing over their heads most of the time.
    const bool hasMarks = worker->efficiencyBarAlpha() > 0 || worker->iconState() != CharacterIconState::None;
    // The frame in which the marks vanish still passes, so that the widget receives the zero alpha
    // and the empty icon. Only from the second frame without marks is the rest skipped.
    if (!std::exchange(hadMarks, hasMarks) && !hasMarks)
        return;
    if (!widgetCharacterOverlay)
        widgetCharacterOverlay = overlayLayer.spawn<WidgetCharacterOverlay>(WidgetCharacterOverlay::LAYOUT, nullptr);
    widgetCharacterOverlay->follow(place + STANDING_HEAD, CharacterOrientation::SE);
    widgetCharacterOverlay->showEfficiency(worker->efficiency(), worker->efficiencyBarAlpha());
    widgetCharacterOverlay->SetIconState(worker->iconState());
}

} // namespace bwk
