#pragma once

#include "engine/core/Curve.h"
#include "screens/menus/notifications/WidgetSideNotification.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

#include <deque>
#include <optional>
#include <vector>

namespace bwk {

/// The stack of message cards at the side of the office. A tap opens a card in the dialog, a mandatory one opens by
/// itself, and one that is left to expire is answered with its last option.
class PanelSideNotifications : public AbstractBWKPanel, public ISideNotifications {
public:
    /// Queues a message. Cards slide in one after another while game time runs.
    void Spawn(NotificationPtr notification) override { delayedNotifications.push_back(std::move(notification)); }
    /// Forgets every message, unanswered.
    void Clear() override;
    bool isCardAboutToOpen() const override;
    bool IsNotificationPending() const override { return openingCard != nullptr; }

    // The saved form also holds the page that is open in the dialog, at the head of the queue.
    void Store(SaveDataSideNotification& data) override;
    void Load(const SaveDataSideNotification& data) override;

protected:
    void OnAwake() override { goNotificationBackground.setActive(false); }
    void OnInitOnce() override;
    void OnUpdate() override;

private:
    using Card = WidgetSideNotification;

    // Arriving.
    void slideInNextCard();
    bool makeRoom();
    bool opensByItself(const Notification& notification) const;
    Card& addCard(NotificationPtr notification);
    Card& takeFromPool();
    Vec2 placeOfSlot(std::size_t slot) const;

    // Waiting and leaving.
    void age(Card& card, double seconds);
    bool hasInterviewPassed(const Card& card, float progress) const;
    void Dismiss(Card& card);
    void Remove(Card& card);

    // Opening.
    void tryToOpen(Card& card);
    void OnUpdateFadeIn(const Rect& cardArea, float progress);
    void handOverToDialog();

    SceneObject& transformSpawnedNotifications = child("cards");
    SceneObject& goNotificationBackground = child("opening");
    SceneObject& rectNotificationBackground = child("openingSheet");
    SceneObject& transformNotificationAnchor = child("dialogPlace");
    SceneObject& spawnPosition = child("spawnPosition");
    SceneObject& fadeOutPosition = child("fadeOutPosition");

    std::size_t maxItemCount = tuning<int>("maxItemCount");
    float slotHeight = tuning<float>("slotHeight");
    // In seconds of game time.
    float timeMaxPreviewText = tuning<float>("timeMaxPreviewText");
    float consecutiveSideSpawnDelay = tuning<float>("consecutiveSideSpawnDelay");
    // The opening runs on the engine's clock, since it stops game time.
    float animationNotificationDuration = tuning<float>("animationNotificationDuration");
    Curve animationNotificationSizeX = Curve::fromPairs(tuning<std::vector<double>>("animationNotificationSizeX"));
    Curve animationNotificationSizeY = Curve::fromPairs(tuning<std::vector<double>>("animationNotificationSizeY"));

    /// By slot, the oldest first. A card leaves this list as soon as it starts to slide out.
    std::vector<Card*> spawnedNotifications;
    std::vector<Card*> widgetsPool;
    std::deque<NotificationPtr> delayedNotifications;
    std::optional<double> timeGameLastSideSpawn;
    Card* openingCard = nullptr;
    RoutineHandle opening;
};

} // namespace bwk
