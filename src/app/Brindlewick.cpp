#include "app/Brindlewick.h"

#include "app/startup/AlreadyRunningNotice.h"
#include "app/startup/DelayedSceneUnloader.h"
#include "config/GameConfig.h"
#include "debug/cheats/CheatsInstaller.h"
#include "debug/overlays/DebugOverlays.h"
#include "engine/canvas/Application.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/system/Files.h"
#include "framework/states/PanelFadeState.h"
#include "framework/utilities/BuildInfo.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"
#include "shell/LoadAppData.h"
#include "shell/PresentationServices.h"

#include <cstdlib>
#include <thread>

namespace bwk {
namespace {

constexpr char SPLASH_SCENE[] = "splash";
constexpr char LOADING_SCENE[] = "loading_screen";

/// What lies on the canvas, from back to front. The title screen comes up over the loading screen.
enum CanvasLayer { LOADING_LAYER = 1, PANEL_LAYER, FADE_LAYER, SPLASH_LAYER };

/// A save takes several frames, and the last one only begins as the window closes.
void finishSaving(Engine& engine, const DataStore& dataStore) {
    constexpr double SECONDS_TO_WAIT = VelmoraSdkMediator::TIME_LIMIT + 1;
    const double deadline = engine.realTime() + SECONDS_TO_WAIT;
    while (dataStore.isBusy() && engine.realTime() < deadline) {
        engine.step();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
}

} // namespace

int Brindlewick::run() {
    if (!Application::hasDisplay()) {
        Log::error("Brindlewick needs a display, and there is none.");
        return EXIT_FAILURE;
    }
    try {
        const SystemClock clock;
        Engine engine(clock);
        ApplicationOptions options;
        options.title = "Brindlewick";
        options.icon = "art/icons/brand/app_icon.png";
        options.fonts = {"Lato", "Material Icons", "Noto Color Emoji"};
        Application application(engine, options);
        Brindlewick game;
        game.start(StartupSettings::Load());
        application.run();
        finishSaving(engine, game.services().dataStore);
        return EXIT_SUCCESS;
    } catch (const std::exception& error) {
        Log::error(std::string("Brindlewick cannot start: ") + error.what());
        return EXIT_FAILURE;
    }
}

void Brindlewick::start(const StartupSettings& settings) {
    // Two copies would overwrite each other's saves.
    if (dataLock.emplace(Files::dataFolder()).isRefused())
        noWriting.emplace();
    presentation.Initialize();
    if (noWriting) {
        services().gameController.startLocalization();
        Scene::current().canvas().spawn<AlreadyRunningNotice>("app/AlreadyRunningNotice");
        return;
    }

    Scene& scene = Scene::current();
    const std::string& startScene = settings.sceneSet.startScene;
    scene.define(startScene, [this, settings](SceneObject& root) { buildStartScene(root, settings); });
    scene.define(SPLASH_SCENE, [&scene, &settings, startScene](SceneObject& root) {
        root.setDrawOrder(SPLASH_LAYER);
        root.spawn<StartupSplashScreen>("app/StartupSplashScreen", settings.splashScreens, [&scene, startScene] {
            scene.load(startScene);
            scene.unload(SPLASH_SCENE);
        });
    });
    scene.load(SPLASH_SCENE);
}

void Brindlewick::buildStartScene(SceneObject& root, const StartupSettings& settings) {
    Scene& scene = Scene::current();
    const BuildHelperConfig& shipped = services().gameConfig.buildHelperConfig;
    BuildInfo& build = root.createChild("build_info").add<BuildInfo>();
    build.bundleVersion = shipped.BuildInfo().appVersion;
    build.buildConfiguration = shipped.buildConfiguration;

    SceneObject& panelRoot = scene.canvas().instantiate("app/PanelRoot");
    panelRoot.setDrawOrder(PANEL_LAYER);
    panels.defineScenes(panelRoot);
    scene.canvas().spawn<PanelFadeState>("app/PanelFadeState").object().setDrawOrder(FADE_LAYER);

    auto& loader = root.createChild("scene_loader").add<MultiSceneController>(settings.sceneSet);
    scene.define(LOADING_SCENE, [&loader](SceneObject& screen) {
        screen.setDrawOrder(LOADING_LAYER);
        screen.spawn<LoadAppData>("shell/LoadAppData", loader);
        screen.add<DelayedSceneUnloader>(LOADING_SCENE);
    });
    scene.load(LOADING_SCENE);

    services().gameController.Awake(settings.startupGameState, loader);

    scene.canvas().createChild("cheats_installer").add<CheatsInstaller>().InstallBindings();
    root.createChild("debug_overlays").add<DebugOverlays>();
}

} // namespace bwk
