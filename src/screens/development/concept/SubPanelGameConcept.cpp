/*
 * Paints a game's current choices onto the concept page's controls and decides whether the player
 * may go on. `show` redraws everything from a const `Game`, so no choice is stored or changed
 * here; whoever alters the game must call `show` again. `UpdateUnlockedElements` works from the
 * company instead. `UpdateIsButtonNextUnlocked` and `IndicateMissingAssignments` test the same
 * conditions, so a new requirement has to go into both.
 */
#include "screens/development/concept/SubPanelGameConcept.h"

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/TopicType.h"
#include "engine/canvas/Markup.h"
#include "foundation/helpers/Localize.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/rows/concept/EnginePicture.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {
namespace {

constexpr double WARNING_SECONDS = 2;

/// Shows a choice on its button, or else the invitation to make one.
template <class Choice>
void showChoice(BWKButtonContainer& button, const Choice& choice, const char* invitation, const std::string& picture) {
    // Names are escaped because the button's text is read as markup; a `<` in a name would
    // otherwise be taken for a tag.
    button.SetText(choice ? Markup::escape(choice->NameLocalized()) : BWKExtensions::localize(invitation));
    button.SetIcon(picture);
    button.object().set("filled", choice != nullptr);
}

void markFixed(BWKButtonContainer& button, bool isFixed) {
    button.object().set("fixed", isFixed);
}

} // namespace

void SubPanelGameConcept::OnInitializeLocalization() {
    // Toggles and `AUDIENCE_NAMES` are paired by index, so the scene may not hold more audience
    // buttons than there are names.
    for (std::size_t index = 0; index < togglesTargetAudience.size(); ++index) {
        const std::string audience(AUDIENCE_NAMES[index]);
        togglesTargetAudience[index]->SetTextShort(General::GetShortAudienceLabel(audience));
        togglesTargetAudience[index]->SetText(General::GetAudienceLabel(audience));
        togglesTargetAudience[index]->SetColor(services.gameConfig.GetAudienceColor(audience));
    }
}

void SubPanelGameConcept::UpdateUnlockedElements(const Company& company) {
    object().set("hasSizes", company.canDevelopMediumGames());
    buttonsGameSize[static_cast<std::size_t>(GameSize::large)]->setActive(company.canDevelopLargeGames());
    buttonsGameSize[static_cast<std::size_t>(GameSize::aaa)]->setActive(company.canDevelopAAAGames());
    buttonMMO.setActive(company.canDevelopMMOGames());
    buttonsPickGenre[1]->setActive(company.canUseMultiGenre());
    // Starts at 1 because the first platform slot does not depend on multi-platform development.
    for (std::size_t slot = 1; slot < buttonsPickPlatform.size(); ++slot)
        buttonsPickPlatform[slot]->setActive(company.canDevelopMultiPlatform());
    object().set("hasAudiences", company.canSetTargetAudience());
    object().set("hasEngines", !company.engines.empty());
}

void SubPanelGameConcept::show(const Game& game) {
    showChoices(game);
    showToggles(game);
    showLocks(game);
    updateHints(game);
    UpdateIsButtonNextUnlocked(game);
}

void SubPanelGameConcept::showChoices(const Game& game) {
    const GameConfig& config = services.gameConfig;
    showChoice(buttonTopic, game.topic, "Pick Topic", game.topic ? pictureOf(*game.topic, config) : "");

    const std::array genres{game.genre, game.secondGenre};
    for (std::size_t slot = 0; slot < genres.size(); ++slot)
        showChoice(*buttonsPickGenre[slot], genres[slot], "Pick Genre",
                   genres[slot] ? config.GetGenreIcon(genres[slot]->id) : "");

    for (int slot = 0; slot < ConceptRules::PLATFORM_SLOTS; ++slot) {
        const PlatformPtr platform = ConceptRules::platformInSlot(game, slot);
        // The picture depends on the current week as well as on the platform, so it is looked up
        // again at each redraw.
        const std::string image = services.platforms.getPlatformImage(platform, services.company().currentWeek);
        showChoice(*buttonsPickPlatform[slot], platform, "Pick Platform",
                   platform ? config.GetPlatformIcon(image) : "");
        buttonsPickPlatform[slot]->SetIsPlatformSelected(platform != nullptr);
    }
    showChoice(buttonPickEngine, game.engine, "Pick Engine", game.engine ? pictureOf(*game.engine) : "");
}

void SubPanelGameConcept::showToggles(const Game& game) {
    for (std::size_t index = 0; index < buttonsGameSize.size(); ++index)
        buttonsGameSize[index]->SetSelected(static_cast<GameSize>(index) == game.GameSize());
    // A target audience that matches none of the names leaves all these toggles off.
    for (std::size_t index = 0; index < togglesTargetAudience.size(); ++index)
        togglesTargetAudience[index]->SetSelected(AUDIENCE_NAMES[index] == game.targetAudience);
    buttonMMO.SetSelected(game.flags.mmo);
}

void SubPanelGameConcept::showLocks(const Game& game) {
    // A game without locked settings gets a default-constructed set, so the marks are rewritten on
    // each call and none linger from an earlier game.
    LockedSettingsType locked = game.flags.lockedSettings.value_or(LockedSettingsType{});
    markFixed(buttonTopic, locked.topic);
    markFixed(*buttonsPickGenre[0], locked.genre);
    markFixed(*buttonsPickGenre[1], locked.secondGenre);
    // One lock covers all platform slots, and one further down all audiences, whereas genres and
    // sizes are locked one by one.
    for (ButtonSelectPlatform* button : buttonsPickPlatform)
        markFixed(*button, locked.platform);
    for (std::size_t index = 0; index < buttonsGameSize.size(); ++index)
        markFixed(*buttonsGameSize[index], locked.gameSize[static_cast<GameSize>(index)]);
    for (WidgetTargetAudienceToggle* toggle : togglesTargetAudience)
        markFixed(*toggle, locked.targetAudience);
    markFixed(buttonMMO, locked.mmo);
}

void SubPanelGameConcept::updateHints(const Game& game) {
    // Topic and genre are tested first, so the knowledge lookup runs only for a game that has
    // both.
    const bool isKnown = game.topic && game.genre && services.gameManager.areHintsEnabled() &&
                         Knowledge::hasComboKnowledge(services.company(), game);
    widgetHintCombo.setActive(isKnown);
    if (!isKnown)
        return;
    widgetHintCombo.SetHint(Knowledge::getComboHintTextForNewGame(game), Knowledge::GetComboRating(game));
    widgetHintCombo.SetIs1Genre(!game.secondGenre);
}

// A company that owns no engines lacks nothing: its game may go on without one.
bool SubPanelGameConcept::lacksEngine(const Game& game) const {
    return !game.engine && !services.company().engines.empty();
}

void SubPanelGameConcept::UpdateIsButtonNextUnlocked(const Game& game) {
    // With topic, genre and one platform set, a company owning two engines still has to pick one.
    // A second genre or further platforms are not required.
    const bool isComplete = game.topic && game.genre && game.platformCount() > 0 && !lacksEngine(game);
    buttonNext.SetIsInteractable(isComplete && ConceptRules::GetCompatibilityWarning(game).empty());
}

void SubPanelGameConcept::IndicateMissingAssignments(const Game& game) {
    if (std::string warning = ConceptRules::GetCompatibilityWarning(game); !warning.empty()) {
        // The earlier routine must end first, or it would hide the new warning too soon: with a
        // second warning 1.5 seconds after the first, the first would switch it off after half a
        // second.
        warningDisplay.stop();
        warningDisplay = startRoutine(flashWarning(std::move(warning)));
    }

    // Only the first gap in this order pulsates. With both genre and platform missing, the genre
    // buttons pulsate and the platforms wait until a genre is set.
    if (!game.topic) {
        buttonTopic.Pulsate();
    } else if (!game.genre) {
        buttonsPickGenre[0]->Pulsate();
        // The optional second genre is pointed out only while the first is missing too; on its own
        // it does not hold the player back.
        if (services.company().canUseMultiGenre() && !game.secondGenre)
            buttonsPickGenre[1]->Pulsate();
    } else if (game.platformCount() == 0) {
        // Slots hidden by `UpdateUnlockedElements` are passed over.
        for (ButtonSelectPlatform* button : buttonsPickPlatform)
            if (button->isActiveSelf())
                button->Pulsate();
    } else if (lacksEngine(game)) {
        buttonPickEngine.Pulsate();
    }
}

// Takes the text by value, because the routine goes on after its caller has returned and a
// reference could dangle.
Routine SubPanelGameConcept::flashWarning(std::string warning) {
    textCompatibilityWarning.setPlainText(warning);
    compatibilityWarning.setActive(true);
    co_await waitReal(WARNING_SECONDS);
    compatibilityWarning.setActive(false);
}

} // namespace bwk
