#include "app/Presentation.h"

#include "engine/audio/Audio.h"
#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"
#include "foundation/localization/LocalizationService.h"
#include "framework/signals/Signals.h"
#include "office/GameStatusBar.h"
#include "office/VisualsManager.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "platform/achievements/AchievementMapping.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "shell/Sound.h"
#include "shell/resources/ResourceManager.h"
#include "shell/services/SocialManagerSocialImpl.h"
#include "simulation/Rules.h"
#include "ui/UI.h"
#include "ui/widgets/booths/BoothPlans.h"

namespace bwk {
namespace {

/// These are not needed until well into a game, which is too late to learn that one of them is unusable.
void checkLateData() {
    AnimationSpriteSheets().GetAll();
    AchievementMapping::shipped();
    BoothPlans::load();
}

} // namespace

/// The services, in the order in which they are built. The rules come first and go last, since the others let go of
/// them as they are torn down.
struct Presentation::Owned {

    LocalizationService localization;
    Rules rules{{
        .ui = ui,
        .office = visualsManager,
        .statusBar = gameStatusBar,
        .sound = sound,
        .controller = gameController,
    }};
    PresentationServices services{
        rules.services(),

        gameController,
        localization,
        audio,
        sound,
        resourceManager,
        socialManager,

        ui,

        visualsManager,
        gameStatusBar,
    };

    // The application.
    Signals signals;
    Audio audio;
    GameController gameController{services};
    Sound sound{services};
    ResourceManager resourceManager{services};
    SocialManagerSocialImpl socialManager{services};

    // The interface.
    UI ui{services};

    // The office.
    VisualsManager visualsManager{services};
    GameStatusBar gameStatusBar{services};
};

Presentation::Presentation() : owned(std::make_unique<Owned>()) {}

Presentation::~Presentation() {
    // Routines and components use the services up to their last moment.
    Engine::current().scheduler.stopAll();
    Scene::current().clear();
}

void Presentation::Initialize() {
    Scene::current().provide(owned->services);
    checkLateData();
    owned->rules.Initialize();
    owned->sound.Initialize();

    owned->ui.Initialize();

    owned->visualsManager.Initialize();
}

PresentationServices& Presentation::services() {
    return owned->services;
}

} // namespace bwk
