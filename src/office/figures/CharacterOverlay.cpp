/*
 * Draws a staff member as animated sprites at a desk in the world, with a widget of marks on the
 * canvas. The constructor builds both from the company's level and the person's slot, and draw
 * then copies the state of the animations and the character into them once a frame. The desk is
 * read only at construction, so a change of office needs new figures. The sprites and the widget
 * are scene objects held through handles, and the destructor takes them down.
 */
#include "office/figures/CharacterOverlay.h"

#include "catalogue/research/ResearchItem.h"
#include "office/VisualsManager.h"
#include "office/figures/ScreenTextAnimation.h"
#include "office/figures/SpriteSheetX.h"
#include "office/model/animation/BitmapAnimationFactory.h"
#include "office/widgets/WidgetCharacterOverlay.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <cmath>

namespace bwk {
namespace {

constexpr double EFFICIENCY_TOLERANCE = 0.0001;

} // namespace

CharacterOverlay::CharacterOverlay(PresentationServices& services, CharacterPtr person, SceneObject& overlayLayer)
    : StaffFigure(services, services.visualsManager, std::move(person)), presentation(services) {
    Stage& stage = services.visualsManager.stage;
    const int level = services.company().currentLevel;
    desk = stage.GetTablePositionWorld(level, character->slot);

    body = stage.goContent().createChild("character_overlay_" + character->name);
    body->setPosition(desk);
    // The sheets are added in the order of the animations, because draw pairs the two lists by
    // index.
    for (const BitmapAnimationX* animation : animations)
        sheets.push_back(&body->createChild("animation").add<SpriteSheetX>(*animation, stage.atlases));
    if (screenAnimation)
        addMonitorText(level);

    widgetCharacterOverlay = overlayLayer.spawn<WidgetCharacterOverlay>(WidgetCharacterOverlay::LAYOUT, character);
    languageChanges = services.gameController.OnInitializeLocalization.subscribe([this, &services] {
        // After a change of player, the last company's figures stand behind the title screen with no company.
        if (services.gameManager.company)
            refreshName();
    });
    refreshName();
    draw();
}

// A handle can be empty by now if the scene has already destroyed its object, so each is checked
// first.
CharacterOverlay::~CharacterOverlay() {
    if (SceneObject* figure = body.get())
        figure->destroy();
    if (WidgetCharacterOverlay* marks = widgetCharacterOverlay.get())
        marks->object().destroy();
}

// The text hangs from the first animation's object and is shifted to the screen from there. It
// therefore needs the sheets to exist, and a level that the plan knows.
void CharacterOverlay::addMonitorText(int level) {
    SceneObject& monitor = sheets.front()->object();
    monitor.setPosition(BitmapAnimationFactory::GetScreenOffset(level));
    const PlacedPanel& strip = presentation.visualsManager.stage.plan.GetStageLevel(level)->screenText;
    screenText = &monitor.spawn<ScreenTextAnimation>(WallText::LAYOUT, strip, level);
}

void CharacterOverlay::draw() {
    for (std::size_t index = 0; index < sheets.size(); ++index)
        sheets[index]->draw(*animations[index]);
    if (screenText)
        screenText->follow(*screenAnimation);

    // Progress shows only in the Researching state; a research item left over in another state is
    // ignored.
    const ResearchItem* research =
        character->state == CharacterState::Researching ? character->currentResearch.get() : nullptr;
    // Rounding must not keep the bar in view: an efficiency of 0.99995 is within the tolerance and
    // hides it, while 0.95 shows it in full.
    const bool isAtFullStrength = std::abs(character->efficiency - 1) <= EFFICIENCY_TOLERANCE;
    widgetCharacterOverlay->follow(desk, character->getOrientation());
    widgetCharacterOverlay->showProgress(research ? std::optional(research->progress) : std::nullopt);
    widgetCharacterOverlay->showEfficiency(character->efficiency, isAtFullStrength ? 0 : 1);
    widgetCharacterOverlay->SetIconState(iconState());
}

void CharacterOverlay::showSkillGain(const TrainingAnimationData& gain) {
    widgetCharacterOverlay->SpawnTrainingStat(gain);
}

void CharacterOverlay::saySomething(const std::string& message, std::optional<double>) {
    widgetCharacterOverlay->saySomething(message);
}

void CharacterOverlay::refreshName() {
    widgetCharacterOverlay->refreshName(*character);
}

void CharacterOverlay::setHighlighted(bool highlighted) {
    widgetCharacterOverlay->SetIsCharacterHighlighted(highlighted);
}

} // namespace bwk
