#include "screens/menus/notifications/PanelSideNotifications.h"

#include "config/GameConfig.h"
#include "events/Notification.h"
#include "foundation/Logger.h"
#include "persistence/records/SaveDataSideNotification.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/menus/notifications/PanelNotifications.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::PanelSideNotifications"};
constexpr char CARD_LAYOUT[] = "screens/menus/notifications/WidgetSideNotification";
constexpr double MILLISECONDS_PER_SECOND = 1000;
constexpr double LONG_AGO = 0;

} // namespace

void PanelSideNotifications::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    // Another player has signed in, and these are not their messages.
    listen(services.sdkMediator.RequestGameReloadEvent, [this] { Clear(); });
}

void PanelSideNotifications::Clear() {
    opening.stop();
    openingCard = nullptr;
    goNotificationBackground.setActive(false);
    transformSpawnedNotifications.destroyChildren();
    spawnedNotifications.clear();
    widgetsPool.clear();
    delayedNotifications.clear();
    timeGameLastSideSpawn.reset();
}

void PanelSideNotifications::Store(SaveDataSideNotification& data) {
    data = {};
    for (const Card* card : spawnedNotifications)
        data.spawnedNotifications.push_back(
            {card->Message(), card->TimeGameAtFadeInFinish().value_or(services.gameManager.gameTime)});

    if (NotificationPtr openPage = services.gameController.requirePanel<PanelNotifications>().pageToSave())
        data.delayedNotifications.push_back(std::move(openPage));
    std::ranges::copy(delayedNotifications, std::back_inserter(data.delayedNotifications));
}

void PanelSideNotifications::Load(const SaveDataSideNotification& data) {
    Clear();
    std::ranges::copy(data.delayedNotifications, std::back_inserter(delayedNotifications));
    // A page that opens by itself was already in the dialog, so it comes back before time runs on.
    if (!delayedNotifications.empty() && opensByItself(*delayedNotifications.front())) {
        addCard(delayedNotifications.front()).placeAt(placeOfSlot(0), LONG_AGO);
        delayedNotifications.pop_front();
    }
    for (const SaveDataSpawnedSideNotification& saved : data.spawnedNotifications) {
        const std::size_t slot = spawnedNotifications.size();
        if (slot < maxItemCount)
            addCard(saved.notification).placeAt(placeOfSlot(slot), saved.timeGameAtFadeInFinish);
        else
            Spawn(saved.notification);
    }
}

void PanelSideNotifications::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    // Behind a screen, what it leaves uncovered of them would only be in the way.
    transformSpawnedNotifications.setActive(services.gameController.currentScreen() == GameStates::Main);
    if (!services.gameManager.company)
        return;
    slideInNextCard();

    // Cards leave while the stack is walked, and an answer may even end the company and take the rest with it.
    const std::vector<Handle<Card>> cards(spawnedNotifications.begin(), spawnedNotifications.end());
    for (const Handle<Card>& card : cards) {
        if (card && card.get() != openingCard && card->TimeGameAtFadeInFinish())
            age(*card,
                (services.gameManager.gameTime - card->TimeGameAtFadeInFinish().value()) / MILLISECONDS_PER_SECOND);
    }
}

void PanelSideNotifications::slideInNextCard() {
    const double now = services.gameManager.gameTime;
    const bool isTooSoon = timeGameLastSideSpawn && now >= *timeGameLastSideSpawn &&
                           now <= *timeGameLastSideSpawn + consecutiveSideSpawnDelay * MILLISECONDS_PER_SECOND;
    // The answer of the card that makes room may have emptied the queue.
    if (delayedNotifications.empty() || isTooSoon || !makeRoom() || delayedNotifications.empty())
        return;
    const Vec2 slot = placeOfSlot(spawnedNotifications.size());
    addCard(delayedNotifications.front()).FadeIn(spawnPosition.position(), slot);
    delayedNotifications.pop_front();
    timeGameLastSideSpawn = now;
}

/// A full stack gives up its oldest card, but never one that the player has to see.
bool PanelSideNotifications::makeRoom() {
    if (spawnedNotifications.size() < maxItemCount)
        return true;
    const auto oldest = std::ranges::find_if(spawnedNotifications, [this](const Card* card) {
        return card != openingCard && !card->Message()->isMandatory;
    });
    if (oldest == spawnedNotifications.end())
        return false;
    Dismiss(**oldest);
    return true;
}

bool PanelSideNotifications::opensByItself(const Notification& notification) const {
    return notification.isMandatory || services.gameManager.GetIsAutoPopup(notification);
}

bool PanelSideNotifications::isCardAboutToOpen() const {
    return std::ranges::any_of(spawnedNotifications, &Card::IsMandatoryNotification) ||
           std::ranges::any_of(delayedNotifications,
                               [this](const NotificationPtr& queued) { return opensByItself(*queued); });
}

PanelSideNotifications::Card& PanelSideNotifications::addCard(NotificationPtr notification) {
    Card& card = takeFromPool();
    const bool isMandatory = opensByItself(*notification);
    card.Initialize(std::move(notification), isMandatory);
    card.object().setSiblingIndex(0);
    spawnedNotifications.push_back(&card);
    return card;
}

PanelSideNotifications::Card& PanelSideNotifications::takeFromPool() {
    if (!widgetsPool.empty()) {
        Card& card = *widgetsPool.back();
        widgetsPool.pop_back();
        return card;
    }
    Card& card = transformSpawnedNotifications.spawn<Card>(CARD_LAYOUT);
    card.listen(card.OnFinish, [this](Card& gone) { widgetsPool.push_back(&gone); });
    card.listen(card.OnUserClick, [this](Card& tapped) {
        if (IsNotificationPending())
            logger.InfoDefault("IsNotificationPending == true. Not reacting to click.");
        tryToOpen(tapped);
    });
    return card;
}

/// The stack grows upwards from its corner.
Vec2 PanelSideNotifications::placeOfSlot(std::size_t slot) const {
    return {0, -slotHeight * static_cast<float>(slot + 1)};
}

void PanelSideNotifications::age(Card& card, double seconds) {
    const GameConfig& config = services.gameConfig;
    if (seconds > timeMaxPreviewText)
        card.TextPreviewFadeOut();
    if (seconds > config.notificationLifeTime - card.WarningFadeDuration() ||
        hasInterviewPassed(card, config.notificationGameInterviewBlinkProgress))
        card.startBlinking();

    if (card.IsMandatoryNotification() && seconds > config.notificationMandatoryDelay)
        tryToOpen(card);
    else if (seconds >= config.notificationLifeTime ||
             hasInterviewPassed(card, config.notificationGameInterviewDisappearProgress))
        Dismiss(card);
}

/// An interview is about the game in development, so it goes stale as that game comes along.
bool PanelSideNotifications::hasInterviewPassed(const Card& card, float progress) const {
    return card.Message()->isGameInterview && !services.company().isGameProgressBetween(0, progress);
}

void PanelSideNotifications::Dismiss(Card& card) {
    // The card goes first, so that a save which the answer brings about does not hold it.
    const NotificationPtr unread = card.Message();
    Remove(card);
    services.general.autoAnswerNotification(unread);
}

void PanelSideNotifications::Remove(Card& card) {
    const auto freed = std::ranges::find(spawnedNotifications, &card);
    auto slot = static_cast<std::size_t>(freed - spawnedNotifications.begin());
    spawnedNotifications.erase(freed);
    card.FadeOut(fadeOutPosition.position().x);
    for (; slot < spawnedNotifications.size(); ++slot)
        spawnedNotifications[slot]->Reorder(placeOfSlot(slot));
}

void PanelSideNotifications::tryToOpen(Card& card) {
    if (!services.ui.isOfficeInFront() || services.gameController.requirePanel<PanelTutorial>().IsMessagePending())
        return;
    openingCard = &card;
    services.sound.click();
    goNotificationBackground.setActive(true);
    const auto grow = std::bind_front(&PanelSideNotifications::OnUpdateFadeIn, this, card.object().canvasRect());
    opening = schedule(BWKExtensions::FromToLerpCoroutineGameTime(0, 1, animationNotificationDuration, 0, grow,
                                                                  [this] { handOverToDialog(); }));
}

/// A blank sheet grows from the card to where the dialog will be.
void PanelSideNotifications::OnUpdateFadeIn(const Rect& cardArea, float progress) {
    const float across = std::clamp(animationNotificationSizeX.evaluate(progress), 0.0f, 1.0f);
    const float upwards = std::clamp(animationNotificationSizeY.evaluate(progress), 0.0f, 1.0f);
    const auto between = [&](Vec2 from, Vec2 to) {
        return Vec2{std::lerp(from.x, to.x, across), std::lerp(from.y, to.y, upwards)};
    };
    const Rect dialogArea = transformNotificationAnchor.canvasRect();
    rectNotificationBackground.setPosition(between(cardArea.position(), dialogArea.position()));
    rectNotificationBackground.setSize(between(cardArea.size(), dialogArea.size()));
    goNotificationBackground.set("progress", progress);
}

void PanelSideNotifications::handOverToDialog() {
    Card& card = *std::exchange(openingCard, nullptr);
    const NotificationPtr message = card.Message();
    goNotificationBackground.setActive(false);
    // Something may have opened meanwhile, such as the screen that an earlier tap had asked for.
    if (!services.ui.isOfficeInFront())
        return;
    // It has become the dialog, so it does not slide out in plain view.
    card.setActive(false);
    Remove(card);
    services.ui.showGenericNotification(message);
}

} // namespace bwk
