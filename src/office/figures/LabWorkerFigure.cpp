#include "office/figures/LabWorkerFigure.h"

#include "office/figures/SpriteSheetX.h"
#include "office/model/ProjectWorkerVisual.h"
#include "office/stage/Stage.h"
#include "office/widgets/WidgetCharacterOverlay.h"

namespace bwk {

LabWorkerFigure::LabWorkerFigure(LabCrews::Worker crewMember, Stage& stage, SceneObject& overlayLayer)
    : worker(std::move(crewMember)), place(stage.GetZoneWorkerPosition(worker->zone(), worker->id())) {
    SceneObject& body = stage.goContent().createChild("workerOverlay_" + std::to_string(worker->id()));
    body.setPosition(place);
    sheet = body.add<SpriteSheetX>(worker->animation(), stage.atlases);
    widgetCharacterOverlay = overlayLayer.spawn<WidgetCharacterOverlay>(WidgetCharacterOverlay::LAYOUT, nullptr);
    draw();
}

LabWorkerFigure::~LabWorkerFigure() {
    if (sheet)
        sheet->object().destroy();
    if (widgetCharacterOverlay)
        widgetCharacterOverlay->object().destroy();
}

void LabWorkerFigure::draw() {
    sheet->draw(worker->animation());
    widgetCharacterOverlay->floatAbove(place);
    widgetCharacterOverlay->showEfficiency(worker->efficiency(), worker->efficiencyBarAlpha());
    widgetCharacterOverlay->SetIconState(worker->iconState());
}

} // namespace bwk
