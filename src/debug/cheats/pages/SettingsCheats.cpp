/*
 * Declares the entries for save sharing, progress reset, frame rate, language and the menu's own
 * start setting, along with a device report. The entries hold small actions that reach into the
 * live services each time they run, so the pages keep no copy of a setting. A control such as a
 * toggle or slider names a hidden getter as its source, and where a listener is named too, its
 * event makes the display read the value again.
 */
#include "debug/cheats/pages/SettingsCheats.h"

#include "debug/cheats/CheatService.h"
#include "engine/core/Engine.h"
#include "engine/system/Desktop.h"
#include "engine/system/Machine.h"
#include "foundation/helpers/Lists.h"
#include "foundation/localization/LocalizationService.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "shell/GameController.h"

#include <fmt/format.h>

#include <limits>

namespace bwk {
namespace {

constexpr int TARGET_FPS_MIN = 15;
constexpr int TARGET_FPS_MAX = 144;
// A float, so that the divisions by it keep their fraction. Its value is 129.
constexpr float TARGET_FPS_SPAN = TARGET_FPS_MAX - TARGET_FPS_MIN;

// The arguments fill the braces by position, so a line added to the text needs its argument at the
// same place in the list.
std::string SystemInfoString() {
    return fmt::format("Battery Level: n/a\n"
                       "Battery Status: n/a\n"
                       "Device Model: {}\n"
                       "Device Name: {}\n"
                       "Device Type: Desktop\n"
                       "Device UID: {}\n"
                       "Operating System: {}\n"
                       "Processor Type: {}\n"
                       "Memory Size: {}\n"
                       "Accelerometer Support: False\n"
                       "Gyroscope Support: False\n"
                       "Vibration Support: False\n",
                       Machine::model(), Machine::name(), Machine::id(), Desktop::operatingSystem(),
                       Machine::processorType(), Machine::memoryMegabytes());
}

} // namespace

GameSettingsCheatView::GameSettingsCheatView(PresentationServices& services)
    : CheatPage("Game Settings", CheatColorSchemes::OrangeAndWhite), reset(services) {
    declareProgress(services);
    declareFrameRate();
}

void GameSettingsCheatView::declareProgress(PresentationServices& services) {
    // The panel is looked up on every use, and the result is null while there is none. The callers
    // below have to check for that.
    const auto sharing = [&services] {
        auto* view = services.gameController.GetUIPanel<PanelSaveGamesView>();
        return view ? &view->shareGameController : nullptr;
    };
    // Without the panel, sharing reads as off.
    const auto isSharingAllowed = [sharing] { return sharing() && sharing()->IsShareFeatureEnabled; };
    const auto toggleSharing = [this, sharing] {
        if (ShareGameController* controller = sharing())
            controller->IsShareFeatureEnabled = !controller->IsShareFeatureEnabled;
        // Raised even when nothing was flipped, so that the toggle shows the real state again.
        OnSavePermitionTogge();
    };

    // Entries refer to each other by id, and may do so before the other one is declared, as the
    // toggle does here. The hidden getter supplies its state and the listener tells it when to
    // look.
    CheatGroupReference& progress = group("reset_grp", "Player's Progress");
    progress.toggle("toggle_sharing_allowd", "Allow Game Save Sharing [On/Off]: ", toggleSharing)
        .dependsOn({"is_save_sharing_allowed", "save_sharing_toggler"});
    progress.getter("is_save_sharing_allowed", {}, isSharingAllowed).hidden();
    progress.listener("save_sharing_toggler", OnSavePermitionTogge);
    progress.operation("reset_progress", "Reset Game Progress", [this] { reset.ResetProgress(); });
}

void GameSettingsCheatView::declareFrameRate() {
    // The actions below capture this reference, and so the engine's own field rather than a local.
    // They stay valid after this method returns, for as long as the engine lives.
    int& rate = Engine::current().targetFrameRate;
    // A rate of 60 gives 45 / 129, or about 0.35.
    const auto position = [&rate] { return double{static_cast<float>(rate - TARGET_FPS_MIN) / TARGET_FPS_SPAN}; };
    const auto slide = [this, &rate](float share) {
        // The fraction is cut off: a share of 0.5 gives 79.5 and so 79. The ends give exactly 15
        // and 144.
        rate = static_cast<int>(TARGET_FPS_MIN + TARGET_FPS_SPAN * std::clamp(share, 0.0f, 1.0f));
        OnTargetFPSChange();
    };

    CheatGroupReference& system = group("system_op_group", "Game Settings");
    system.getter("get_fps_norm", "Target FPS:", position).hidden();
    system.listener("fps_mode_listen", OnTargetFPSChange);
    system.getter("get_fps", "Target FPS:", [&rate] { return std::int64_t{rate}; })
        .order(0)
        .dependsOn({"fps_mode_listen"});
    system.range("fps_slider", "Target FPS:", slide).order(2040).dependsOn({"get_fps_norm"});
}

LocalizationCheat::LocalizationCheat(PresentationServices& services) : CheatPage("Localization") {
    // One action does two jobs: given an index it switches the language, and in either case it
    // returns the names to choose from. It needs at least one argument, since it looks at the
    // first without checking the count.
    const auto apply = [&localization = services.localization](const CheatArguments& arguments) -> CheatValue {
        const std::vector<LanguageType>& languages = localization.AvailableLanguages();
        if (const auto* index = std::get_if<std::int64_t>(&arguments.front())) {
            // An index outside the list throws, and so does a negative one, which turns into a
            // huge unsigned number.
            const LanguageType& language = languages.at(static_cast<std::size_t>(*index));
            // Choosing the language already in use skips the reload.
            if (language != localization.CurrentLocalization())
                localization.Reload(language);
        }
        return BWKExtensions::map(languages, [](const LanguageType& language) { return language.Name(); });
    };
    group("lang_grp", "Set the Language:")
        .add({"apply_language", "Apply", CheatMethodTypes::Operation, apply, {{"language", CheatType::Choice}}});
}

CheatSettingsCheatView::CheatSettingsCheatView(CheatService& registry)
    : CheatPage("Cheat Settings", CheatColorSchemes::BlueAndWhite, std::numeric_limits<std::int16_t>::max()) {
    // Raises no event itself: the display relies on `OnShowOnStartChanged` of the registry.
    const auto flip = [&registry] { registry.SetShowOnStart(!registry.ShowOnStart()); };
    CheatGroupReference& general = group("cheat_settings_general", "General");
    general.toggle("showonstart_toggle", "Show/Hide On Start:", flip)
        .dependsOn({"show_on_start_get", "show_on_start_listen"});
    general.getter("show_on_start_get", {}, [&registry] { return registry.ShowOnStart(); }).hidden();
    general.listener("show_on_start_listen", registry.OnShowOnStartChanged);
    // Has no dependencies, so the report is read when its view is set up and isn't refreshed by
    // events.
    general.getter("show_system_data", {}, SystemInfoString).order(std::numeric_limits<int>::max());
}

} // namespace bwk
