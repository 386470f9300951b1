#include "debug/overlays/DebugOverlays.h"

#include "config/SettingsGameplay.h"
#include "debug/overlays/ImmediateGui.h"
#include "engine/canvas/Canvas.h"
#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "engine/core/Log.h"
#include "framework/states/AbstractFSMState.h"
#include "framework/states/FSMSystem.h"
#include "persistence/DataStore.h"
#include "screens/development/complete/PanelGameComplete.h"
#include "screens/development/concept/PanelDevelopNewGame.h"
#include "screens/development/stage/PanelDevelopmentStage.h"
#include "screens/main/cards/WidgetGameSalesContainer.h"
#include "screens/main/commands/PanelMain.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "screens/main/reviews/PanelReviews.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "screens/menus/start/PanelCreateNewCompany.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "screens/menus/start/PanelWelcomeNewGame.h"
#include "shell/GameController.h"
#include "simulation/records/company/Company.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Vec2 CODE_FIELD{300, 60};
constexpr int SAMPLE_HYPE = 123;

constexpr std::pair<const char*, const char*> TUTORIAL_MODES[] = {
    {"Disabled", SettingsGameplay::tutorialModeDisabled},
    {"Enabled", SettingsGameplay::tutorialModeEnabled},
    {"OnlyNew", SettingsGameplay::tutorialModeOnlyNew},
};

template <class Item>
void DisableItems(const std::vector<Item*>& items, std::size_t maxEnabledId) {
    for (std::size_t index = 0; index < items.size(); ++index)
        items[index]->setActive(index <= maxEnabledId);
}

} // namespace

DebugOverlays::DebugOverlays() {
    listen(Engine::current().onEndOfFrame, [this] { draw(); });
}

template <class Panel>
Panel* DebugOverlays::current() const {
    const AbstractFSMState& state = services.gameController.FsmSystem()->CurrentState();
    return static_cast<Panel*>(AbstractUIPanel::firstOfType(state.MultiPanelDeclarations, typeid(Panel)));
}

void DebugOverlays::draw() {
    const GameController& controller = services.gameController;
    if (!controller.FsmSystem())
        return;
    auto* saves = controller.GetUIPanel<PanelSaveGamesView>();
    BwkWebservice* webservice = saves ? &saves->shareGameController.bwkWebservice : nullptr;
    const bool showsWebservice = webservice && webservice->enableDebugUI;
    if (!gui && !controller.IsDebugUIEnabled && !showsWebservice)
        return;
    if (!gui)
        gui = ImmediateGui::create();

    guarded("a debug overlay", [&] {
        const Vec2 screen = Canvas::current().size();
        ImmediateGui& corner = gui->area("corner", {0, 0, screen.x, screen.y});
        if (auto* main = current<PanelMain>())
            menu.draw(*gui, *main);
        if (controller.IsDebugUIEnabled)
            drawPanels(corner, saves);
        if (showsWebservice)
            drawWebservice(corner, *webservice);
        if (const float seconds = Engine::current().realDeltaTime(); menu.isFPSCounterEnabled && seconds > 0)
            gui->area("frameRate", {0, screen.y - 30, 200, 30}).label(fmt::format("{:.0f} FPS", 1 / seconds));
    });
    gui->endPass();
}

void DebugOverlays::drawPanels(ImmediateGui& corner, PanelSaveGamesView* saves) {
    drawStartScreens(corner);
    drawReplays(corner);
    if (auto* hud = current<PanelGameEvents>())
        drawHud(*hud);
    if (auto* design = current<PanelDevelopNewGame>())
        drawConcept(*design);
    if (saves && saves->IsVisible())
        drawSaveView(corner, *saves);
}

void DebugOverlays::drawStartScreens(ImmediateGui& corner) {
    if (auto* title = current<PanelSplashScreen>(); title && corner.button("SocialManager Authenticate"))
        title->OnSocialManagerAuthenticate();

    // The welcome alone is gone in an instant.
    if (current<PanelWelcomeNewGame>() || current<PanelCreateNewCompany>()) {
        ImmediateGui& row = corner.row();
        row.label("Tutorial: ");
        for (const auto& [caption, mode] : TUTORIAL_MODES)
            if (row.button(caption))
                services.dataStore.settings.tutorialMode = mode;
    }

    if (auto* founding = current<PanelCreateNewCompany>()) {
        ImmediateGui& row = corner.row();
        if (row.button("Male", ImmediateGui::TALL))
            founding->setSex(Sex::male);
        if (row.button("Female", ImmediateGui::TALL))
            founding->setSex(Sex::female);
    }
}

void DebugOverlays::drawReplays(ImmediateGui& corner) {
    if (auto* stage = current<PanelDevelopmentStage>(); stage && corner.button("Reset()"))
        stage->object().component<StaffAssignment>()->LoadStaffList(services.company().staff);
    if (auto* complete = current<PanelGameComplete>(); complete && corner.button("Reset"))
        complete->replayAnimation();
    if (auto* reviews = current<PanelReviews>(); reviews && corner.button("Reset"))
        reviews->replayAnimation();
}

void DebugOverlays::drawHud(PanelGameEvents& hud) {
    ImmediateGui& area = gui->area("hudTools", {Canvas::current().size().x - 200, 100, 200, 500});
    if (area.button("Add Debug Sales Widget"))
        hud.object().componentInChildren<WidgetGameSalesContainer>()->CreateDebugWidget();
    if (area.button("Pulsate Hype")) {
        hud.updateHypePoints(SAMPLE_HYPE);
        hud.PulsateHype(SAMPLE_HYPE);
    }
}

void DebugOverlays::drawConcept(PanelDevelopNewGame& panel) {
    ImmediateGui& area = gui->area("conceptTools", {300, 0, 300, 500});
    area.label("PanelDevelopNewGame");
    if (!area.button("Toggle Early/End", ImmediateGui::TALL))
        return;
    debugIsEarlyGame = !debugIsEarlyGame;
    auto& page = *panel.object().componentInChildren<SubPanelGameConcept>();
    page.object().set("hasSizes", !debugIsEarlyGame);
    page.object().set("hasEngines", !debugIsEarlyGame);
    DisableItems(page.buttonsPickGenre, debugIsEarlyGame ? 0 : page.buttonsPickGenre.size());
    DisableItems(page.buttonsPickPlatform, debugIsEarlyGame ? 0 : page.buttonsPickPlatform.size());
}

void DebugOverlays::drawSaveView(ImmediateGui& corner, PanelSaveGamesView& view) {
    corner.space(100);
    corner.textField(debugShareLoadCode);
    if (corner.button("Load From Share Code", ImmediateGui::TALL)) {
        // The view owns the service, so no answer outlives it.
        view.shareGameController.bwkWebservice.LoadShareSaveFile(
            debugShareLoadCode, [&view](const SavegameBundle& bundle) { view.LoadFromJson(bundle.saveFile); },
            Log::error);
    }
    corner.space(5);
    if (corner.button("Load multiple slots", ImmediateGui::TALL)) {
        for (WidgetSaveSlot* slot : view.debugLoadSlots())
            slot->button.DebugInvokeCallbacksManual();
    }
}

void DebugOverlays::drawWebservice(ImmediateGui& corner, BwkWebservice& webservice) {
    corner.space(150);
    corner.label("Download");
    corner.textField(webservice.debugShareCodeForDownload, CODE_FIELD, !webservice.isDownloading);
    if (corner.button("Load Shared", ImmediateGui::TALL, !webservice.isDownloading)) {
        webservice.LoadShareSaveFile(
            webservice.debugShareCodeForDownload,
            [](const SavegameBundle& bundle) { Log::info("saveFile: " + bundle.saveFile); }, Log::error);
    }
    corner.label(webservice.debugOutputDownload);

    corner.space(10);
    corner.label("Upload");
    if (corner.button("Upload Share", ImmediateGui::TALL, !webservice.isUploading))
        webservice.UploadShare({}, [](const std::string& code) { Log::info("Code: " + code); }, Log::error);
    corner.textField(webservice.debugShareCodeFromUpload, CODE_FIELD, !webservice.isUploading);
    corner.label(webservice.debugOutputUpload);
}

} // namespace bwk
