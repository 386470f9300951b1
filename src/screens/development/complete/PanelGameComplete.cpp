/*
 * Runs the screen for a finished game: a timed show of points, bonuses and experience, followed by
 * the choice to release the game or throw it away. OnEnter creates the experience, and
 * replayAnimation resets the widgets and starts AnimationCoroutine, which plays the stages in
 * order and unlocks the buttons at the end. The waits ask AnimationSpeedMod for their pace, so a
 * tap or the tutorial affects a show that is already running. Both choices credit the experience
 * and then drop it, and its absence tells the other methods that the game is settled.
 */
#include "screens/development/complete/PanelGameComplete.h"

#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "engine/core/Curve.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/MovieLicenseService.h"
#include "office/VisualsManager.h"
#include "persistence/AutoSaveService.h"
#include "screens/main/hud/PanelGameStats.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"
#include "ui/rows/concept/TopicPicture.h"
#include "ui/widgets/results/WidgetBadgeNewBest.h"
#include "ui/widgets/results/WidgetGameCompleteFeature.h"
#include "ui/widgets/results/WidgetGameCompleteStaff.h"

namespace bwk {

using namespace BWKExtensions;
using IEnumeratorExtensions::LerpScaleable;

namespace {

// The show, in seconds.
constexpr float START_DELAY = 1;
constexpr float BADGE_COUNT_DURATION = 1.5f;
constexpr float DELAY_AFTER_BADGES = 0.5f;
constexpr float DELAY_BETWEEN_BONUSES = 1;
// Shorter than DELAY_BETWEEN_BONUSES, so at normal speed the factor comes to rest before the next
// bonus appears.
constexpr float FACTOR_COUNT_DURATION = 0.35f;
constexpr float SLIDE_DURATION = 0.5f;
constexpr float DELAY_BETWEEN_LINES = 0.05f;
constexpr float HURRIED_SPEED = 16;

constexpr double VOLUME_TACK = 0.2;
constexpr double VOLUME_POINT_COUNT = 0.7;
constexpr double VOLUME_BONUS = 0.3;

/// The first game has nothing to beat.
bool isNewBest(const Game& game, int Game::* points, const Company& company) {
    // A tie still counts as a best. With earlier scores of 40 and 55, a new 55 passes because no
    // earlier score is greater, while a new 54 does not.
    return !company.gameLog.empty() && std::ranges::none_of(company.gameLog, [&](const GamePtr& earlier) {
        return (*earlier).*points > game.*points;
    });
}

} // namespace

// The badges are attached here, where their type is complete, since the header only declares it.
PanelGameComplete::PanelGameComplete()
    : badgeTechnology(attach<WidgetBadgeNewBest>("badgeTechnology")),
      badgeDesign(attach<WidgetBadgeNewBest>("badgeDesign")) {}

void PanelGameComplete::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { buttonConfirm.LockInvokeUnlock([this] { OnButtonOK(); }); });
    buttonTrash.SetCallback([this] { buttonTrash.LockInvokeUnlock([this] { OnButtonTrash(); }); });
    badgeTechnology.SetImageIcon("icon_technology");
    badgeDesign.SetImageIcon("icon_design");
    inputGameName.OnEditingStart = [this] {
        services.sound.click();
        // The header text is hidden while the name is being edited, and UpdateGameName brings it
        // back.
        textHeader.setActive(false);
    };
    inputGameName.OnEditingFinish = [this] { UpdateGameName(); };

    // AnimationSpeedMod and countPoints use this pointer without a check, so it must be set before
    // a show starts.
    panelTutorial = &services.gameController.requirePanel<PanelTutorial>();
    // Makes up for the sound that countPoints holds back while a tutorial message is pending.
    listen(panelTutorial->OnDismiss, [this] {
        if (IsVisible())
            services.sound.playSoundOnce("pointCount", VOLUME_POINT_COUNT);
    });
}

void PanelGameComplete::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams).value_or(UIModalEnterParams{});
    services.visualsManager.gameCamera.SetIsGameFinishPosition(false);

    // The experience must exist before the two calls below, as both UpdateGameName and
    // replayAnimation stop early without it.
    experience.emplace(services, game());
    inputGameName.SetText(game().title);
    UpdateGameName();
    replayAnimation();
}

void PanelGameComplete::replayAnimation() {
    if (!experience)
        return;
    // The old show has to end before the reset, which destroys the line widgets that its routines
    // work on.
    stopAllRoutines();
    ResetAnimation();
    startRoutine(AnimationCoroutine());
}

void PanelGameComplete::OnLeave() {
    AbstractBWKPanel::OnLeave();
    experience.reset();
    // A change of player drops the company while the screen is open.
    if (!services.gameManager.company)
        return;
    services.research.checkForNewResearch();
    const auto isRelease = [](const NotificationPtr& command) {
        return command->header == Notification::tagReleaseGame;
    };
    // Release notices are removed from both the active and the waiting list, so that none is left
    // for a game that has been dealt with.
    std::erase_if(services.company().activeNotifications, isRelease);
    std::erase_if(services.company().notifications, isRelease);

    // The parameters are emptied before the callback runs, so it is called once per entry, even if
    // it leads back to this panel.
    if (const auto callback = std::exchange(enterParams, {}).callback)
        callback();
    // The task captures the manager rather than the panel, so it does not depend on the panel a
    // frame later.
    services.gameController.InvokeDelayedByOneFrame([&manager = services.gameManager] { manager.notifyIdleState(); });
}

// The new speed holds until ResetAnimation sets it back to 1. Waits that are under way pick it up,
// because they ask for the speed as they run.
void PanelGameComplete::OnUserClick(int clickCount) {
    AbstractBWKPanel::OnUserClick(clickCount);
    animationSpeedMod = HURRIED_SPEED;
}

// Needs a company with a current game, as neither is checked. OnLeave therefore tests the company
// itself and does not call this.
Game& PanelGameComplete::game() const {
    return *services.company().currentGame;
}

void PanelGameComplete::UpdateGameName() {
    textHeader.setActive(true);
    if (!experience)
        return;
    // Unchanged text leaves the flag alone, so confirming the suggested title does not mark it as
    // the player's own. The flag is not cleared here if the old title is typed in again.
    if (inputGameName.Text() != game().title) {
        game().flags.hasCustomName = true;
        game().title = inputGameName.Text();
    }
    panelHeader->SetTextNoLoca(game().title + " " + localize("is ready!"));
}

void PanelGameComplete::OnButtonOK() {
    // Takes over text still in the name field. This must come first, since UpdateGameName ignores
    // the field once the experience is gone.
    UpdateGameName();
    experience.value().credit();
    experience.value().announcePromotions();
    // With the experience gone, a late end of editing can no longer touch the title of a released
    // game.
    experience.reset();
    services.general.releaseGame(services.company());
    services.gameController.InvokeDelayedByOneFrame(
        [&autoSave = services.autoSave] { autoSave.RequestAutoSave(false); });
    ChangeStateNoFade(GameStates::Main);
}

void PanelGameComplete::OnButtonTrash() {
    // Runs when the player agrees to the prompt. The experience may have been dropped by then, so
    // it is checked again. It is credited before the game is trashed, which keeps the promise made
    // in the note.
    const auto throwAway = [this] {
        if (!experience)
            return;
        experience->credit();
        experience.reset();
        services.general.trashGame(services.company());
        ChangeStateNoFade(GameStates::Main);
    };
    std::string note = localize("Note:") + " " + localize("You do not lose the experience gained during development.");
    if (const auto& deal = services.gameManager.currentContract)
        note += "\n" + format(localize("A penalty of {0} will be applied to your account."),
                              ToShortNumberString(deal->penalty));
    services.ui.prompt().ShowWarning(localize("Do you really want to throw away this game?"), note, throwAway);
}

// Refuses in one case: a licensed game that is the first attempt at its licence while a challenge
// is active. A game without a licence may go at once.
bool PanelGameComplete::mayThrowAway() const {
    const MovieLicenseService& licences = services.movieLicenseService;
    return game().LicenseId.empty() || !licences.HasActiveChallenge() ||
           !licences.IsFirstAttemptAtLicense(game().LicenseId);
}

void PanelGameComplete::ResetAnimation() {
    animationSpeedMod = 1;
    object().set("slide", 0.0f);
    showSummary();
    goBonusDescription.setActive(false);
    goProgress.setActive(false);
    goProgress.set("linesShown", 0);
    for (BWKTextContainer* line : gosBonuses)
        line->setActive(false);
    buttonConfirm.SetInteractive(false);
    buttonTrash.SetInteractive(false);
    showExperienceFactor(1);

    // The list holds plain pointers to the line widgets, so it is emptied before the layouts
    // destroy them.
    progressLines.clear();
    layoutFeatures.destroyChildren();
    layoutStaff.destroyChildren();
    for (const LevelProgressItem& item : experience.value().featureItems)
        addLine(layoutFeatures.spawn<WidgetGameCompleteFeature>(lineTemplate), item);
    for (const LevelProgressItem& item : experience.value().staffItems) {
        auto& line = layoutStaff.spawn<WidgetGameCompleteStaff>(lineTemplate);
        // std::get throws if the item does not hold a character, so staffItems must contain
        // nothing else.
        line.SetCharacter(*std::get<CharacterPtr>(item.originalItem));
        addLine(line, item);
    }
}

void PanelGameComplete::showSummary() {
    const GameConfig& config = services.gameConfig;
    textTopicGenre.setText(PanelGameStats::GetGameTopicGenre(game()));
    imageTopic.setSource(game().topic ? pictureOf(*game().topic, config) : "");
    const PlatformPtr platform = ConceptRules::platformInSlot(game(), 0);
    const std::string image = services.platforms.getPlatformImage(platform, services.company().currentWeek);
    imagePlatform.setSource(platform ? config.GetPlatformIcon(image) : "");
    for (WidgetBadgeNewBest* badge : {&badgeTechnology, &badgeDesign}) {
        // A count from an earlier show would otherwise go on and overwrite the zero set below.
        badge->stopAllRoutines();
        badge->SetValue(0);
        badge->SetIsNewBest(false);
    }
}

void PanelGameComplete::addLine(AbstractLevelUpWidget& widget, const LevelProgressItem& item) {
    widget.ApplyLevelProgressItem(item);
    widget.SetAlpha(0);
    // Percent become a fraction of the bar. Progress 40 with a gain of 25 gives 0.65, and 80 with
    // 35 gives 1.15, which is passed on uncapped.
    progressLines.push_back({&widget, static_cast<float>((item.progress + item.progressGain) / 100)});
}

Routine PanelGameComplete::AnimationCoroutine() {
    co_await wait(START_DELAY);
    countPoints();
    // countPoints only starts the counting and returns at once, so this wait covers its 1.5
    // seconds plus a pause of 0.5.
    co_await wait(BADGE_COUNT_DURATION + DELAY_AFTER_BADGES);
    co_await showBonuses();
    co_await slideSummaryAside();
    co_await showProgressLines();

    buttonConfirm.SetInteractive(true);
    buttonTrash.SetInteractive(mayThrowAway());
    services.gameController.SetFrameRate(FrameRate::Default);
}

void PanelGameComplete::countPoints() {
    const auto count = [this](WidgetBadgeNewBest& badge, int Game::* points) {
        badge.AnimateCountUp(game().*points, BADGE_COUNT_DURATION, isNewBest(game(), points, services.company()),
                             AnimationSpeedMod());
    };
    count(badgeTechnology, &Game::technologyPoints);
    count(badgeDesign, &Game::designPoints);
    // With a tutorial message pending, the sound is left to the OnDismiss listener in OnInitOnce.
    if (!panelTutorial->IsMessagePending())
        services.sound.playSoundOnce("pointCount", VOLUME_POINT_COUNT);
}

Routine PanelGameComplete::showBonuses() {
    goBonusDescription.setActive(true);
    co_await wait(DELAY_BETWEEN_BONUSES);

    double factor = 1;
    RoutineHandle counting;
    for (std::size_t index = 0; index < experience.value().xpBonusModifiers.size(); ++index) {
        const BonusType& earned = experience.value().xpBonusModifiers[index];
        // The checked access throws if there are more bonuses than labels on the panel, so the
        // unchecked one below is within range.
        gosBonuses.at(index)->SetText(earned.label);
        gosBonuses[index]->setActive(true);
        services.sound.playSoundOnce("popupOpen", VOLUME_BONUS);

        // Bonuses add up and do not multiply: 0.2 and then 0.1 count from 1 to 1.2 and on to 1.3.
        const double before = std::exchange(factor, factor + earned.bonus);
        // The count is not given the show's speed, but the wait below is. When hurried, the wait
        // can end first, and two counts would then write to the same label.
        counting.stop();
        counting =
            startRoutine(LerpScaleable(static_cast<float>(before), static_cast<float>(factor), FACTOR_COUNT_DURATION,
                                       [this](float value) { showExperienceFactor(value); }));
        co_await wait(DELAY_BETWEEN_BONUSES);
    }
}

Routine PanelGameComplete::slideSummaryAside() {
    // The easing is captured by value because this function returns before the slide has run.
    const auto move = [this, easing = Curve::easeInOut()](float progress) {
        object().set("slide", easing.evaluate(progress));
    };
    return LerpScaleable(0, 1, SLIDE_DURATION, move, AnimationSpeedMod());
}

Routine PanelGameComplete::showProgressLines() {
    goProgress.setActive(true);
    for (int shown = 0; const ProgressLine& line : progressLines) {
        goProgress.set("linesShown", ++shown);
        services.sound.playSoundOnce("tack", VOLUME_TACK);
        // The fade and the bar are started without waiting for them, so neighbouring lines
        // overlap. At normal speed 20 lines appear within a second.
        line.widget->AnimateFadeAlphaScaleable(0, 1, AnimationSpeedMod());
        line.widget->AnimateProgress(line.target, AnimationSpeedMod());
        co_await wait(DELAY_BETWEEN_LINES);
    }
}

void PanelGameComplete::showExperienceFactor(double factor) {
    textXPGained.setText(format(localize("XP GAINED x {0}"), "<size=45>" + toLocaleString(factor) + "</size>"));
}

// Returns a function rather than a number, so that a running animation notices changes. While the
// tutorial is visible the answer is 0, which holds the show even after a tap.
std::function<float()> PanelGameComplete::AnimationSpeedMod() const {
    return [this] { return panelTutorial->IsVisible() ? 0 : animationSpeedMod; };
}

Routine PanelGameComplete::wait(float seconds) const {
    return IEnumeratorExtensions::WaitScaleable(seconds, AnimationSpeedMod());
}

} // namespace bwk
