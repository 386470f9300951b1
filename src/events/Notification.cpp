/*
 * Sorts a message into its category and style, collects its deferred effects, runs its callbacks
 * and cuts long texts into pages. The effect methods only append records to `actions`, which
 * `applyActions` carries out later. `split` turns one message into copies chained by
 * `multiPageNext`, and `lastPage` follows that chain to its end. Both may hand out the
 * notification itself, so it must already be owned by a shared pointer.
 */
#include "events/Notification.h"

#include "config/GlobalLocalizationsDefinition.h"
#include "engine/system/Unicode.h"
#include "foundation/StringExtensions.h"

#include <algorithm>
#include <utility>

namespace bwk {

// An empty caption still makes a list of one entry, to which `load` adds no default.
Notification::Notification(std::string header, std::string text, std::string button, double weeksUntilFired)
    : header(std::move(header)), text(std::move(text)), buttonText{std::move(button)},
      weeksUntilFired(weeksUntilFired) {}

// An explicit category wins, then having several options, then the icon. A message with two
// options and the `GameReport` icon thus counts as `Events`, not as `GameReports`.
NotificationCategory Notification::GetEffectiveCategory() const {
    if (category != NotificationCategory::Default)
        return category;
    if (IsDecisionNotification())
        return NotificationCategory::Events;
    switch (iconType) {
        case NotificationIconType::EntertainmentNews:
        case NotificationIconType::IndustryNews: return NotificationCategory::IndustryNews;
        case NotificationIconType::PlatformRelease: return NotificationCategory::PlatformNews;
        case NotificationIconType::GameReport: return NotificationCategory::GameReports;
        case NotificationIconType::Unlock: return NotificationCategory::NewResearchAvailable;
        default: return NotificationCategory::Others;
    }
}

NotificationStyle Notification::GetStyleFromIcon(NotificationIconType icon) {
    switch (icon) {
        case NotificationIconType::IllegalActivities:
        case NotificationIconType::MoneyRelated:
        case NotificationIconType::MoneyRelatedPenalty:
        case NotificationIconType::SoftwarePirate: return NotificationStyle::Illegal;
        case NotificationIconType::NewOffice: return NotificationStyle::NewOffice;
        case NotificationIconType::Tutorial: return NotificationStyle::Tutorial;
        case NotificationIconType::GameReview: return NotificationStyle::Review;
        case NotificationIconType::TopicResearch: return NotificationStyle::Research;
        case NotificationIconType::PlatformRelease: return NotificationStyle::PlatformRelease;
        case NotificationIconType::Slider: return NotificationStyle::Slider;
        // Icons without a case of their own end here, so a new icon looks like plain information
        // until it is listed above.
        default: return NotificationStyle::Info;
    }
}

std::string Notification::ToString() const {
    constexpr std::size_t EXCERPT_LENGTH = 20;
    return "Notification(id: " + id + ", header: " + header + ", text: " + Unicode::left(text, EXCERPT_LENGTH) +
           ", isMandatory: " + (isMandatory ? "True" : "False") + ")";
}

// Repeated calls are not summed: 100 and then -30 leave two records, applied in that order, each
// with its own label.
void Notification::adjustCash(double amount, std::string label) {
    actions.push_back({NotificationActionType::ADJUST_CASH_STR, {.amount = amount, .label = std::move(label)}});
}

void Notification::adjustHype(double amount) {
    actions.push_back({NotificationActionType::ADJUST_HYPE_STR, {.amount = amount}});
}

void Notification::adjustFans(double amount) {
    actions.push_back({NotificationActionType::ADJUST_FANS_STR, {.amount = amount}});
}

void Notification::adjustResearchPoints(double amount) {
    actions.push_back({NotificationActionType::ADJUST_RP_STR, {.amount = amount}});
}

// The key must be one that `setCompanyFlag` knows or that the company already holds in
// `boolFlags`. Otherwise the effect is logged and dropped when it is applied.
void Notification::setFlag(std::string key, bool value) {
    actions.push_back({NotificationActionType::SET_FLAG_STR, {.key = std::move(key), .value = value}});
}

void Notification::activateAchievement(std::string achievementId) {
    actions.push_back({NotificationActionType::ACHIEVEMENT_STR, {.id = std::move(achievementId)}});
}

void Notification::runShowAction() {
    // Sets the mark and tests its earlier value in one step. Without an `effectSource`, emptying
    // `OnShowAction` below is what limits it to one run.
    if (effectSource && std::exchange(effectSource->showActionApplied, true))
        return;
    // Taken out of the member before it runs, so a nested call finds nothing left to do and the
    // action outlives a change to this notification.
    if (const auto action = std::exchange(OnShowAction, {}))
        action();
}

void Notification::runOptionActions(int option) const {
    const auto found = OptionActionsCollection.find(option);
    if (found == OptionActionsCollection.end())
        return;
    // An action may replace the dialog's page, and this notification with it.
    const auto chosen = found->second;
    for (const auto& action : chosen)
        action();
}

// One dialogue action among several is enough, and an option without actions answers false.
bool Notification::isDialogueOption(int option) const {
    const auto found = OptionActionsCollection.find(option);
    return found != OptionActionsCollection.end() && std::ranges::any_of(found->second, [](const auto& action) {
               return action.kind == OptionAction::Kind::Dialogue;
           });
}

NotificationList Notification::split() {
    // "A{n}B{n}C" becomes three pages, with A pointing to B and B to C. A text of one piece
    // returns this very notification, not a copy, so its option actions and show action remain.
    auto pieces = StringExtensions::Split(text, GlobalLocalizationsDefinition::SPLIT_STR_KEY);
    if (pieces.size() < 2)
        return {shared_from_this()};

    NotificationList pages;
    for (auto& piece : pieces) {
        auto page = copyAsPage(std::move(piece), pages.size());
        // A page loses its source and options only once a successor exists, which leaves them on
        // the last one. `actions` stay on each copy, so apply them from one page only or their
        // effects repeat.
        if (!pages.empty()) {
            Notification& previous = *pages.back();
            previous.sourceId.clear();
            previous.options.clear();
            previous.multiPageNext = page;
        }
        pages.push_back(std::move(page));
    }
    return pages;
}

NotificationPtr Notification::copyAsPage(std::string pageText, std::size_t index) const {
    // The copy gets its own shared ownership and does not inherit this object's. It does inherit
    // `multiPageNext`, so the last page still leads to whatever was chained to the original.
    auto page = std::make_shared<Notification>(*this);
    page->text = std::move(pageText);
    page->isFirstPage = index == 0;
    // With the captions "Next" and "Done" on three pages, the first two get one each. The third
    // keeps the whole list and so shows "Next" again.
    if (index < buttonText.size())
        page->buttonText = {buttonText[index]};
    page->ReviewMessages.clear();
    page->OptionActionsCollection.clear();
    page->imageSprite.clear();
    page->OnShowAction = {};
    return load(std::move(page));
}

NotificationPtr Notification::lastPage() {
    return multiPageNext ? multiPageNext->lastPage() : shared_from_this();
}

// Changes the notification in place and returns the same handle; null passes through.
NotificationPtr Notification::load(NotificationPtr notification) {
    if (notification && notification->buttonText.empty())
        notification->buttonText = {tagDefaultButtonOK};
    return notification;
}

} // namespace bwk
