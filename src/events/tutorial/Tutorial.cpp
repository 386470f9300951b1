/*
 * Decides whether a tutorial step still has to be explained and, if so, queues it as a
 * notification. A step id travels from show through the catalogue to showMessage, which asks
 * shouldShowMessage, schedules the notification and records the id. Two records are kept: the
 * company's list stops repeats within that company, and the one in the tutorial settings carries
 * over to later companies. An id is recorded when its message is scheduled, not when the player
 * reads it, so a delayed step is not queued twice.
 */
#include "events/tutorial/Tutorial.h"

#include "config/SettingsGameplay.h"
#include "config/SettingsType.h"
#include "events/Notification.h"
#include "events/tutorial/TutorialMessages.h"
#include "foundation/BWKExtensions.h"
#include "market/news/Media.h"
#include "persistence/DataStore.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

using BWKExtensions::contains;
using BWKExtensions::localize;

NotificationPtr toNotification(const TutorialMessage& message, double delay) {
    const bool isOverlay = message.tutorialStyle == TutorialStyle::Overlay;
    auto notification = std::make_shared<Notification>(isOverlay ? message.heading : localize("Tutorial"), message.msg,
                                                       localize("OK"), delay);
    notification->iconType = NotificationIconType::Tutorial;
    notification->isOverlayTutorial = isOverlay;
    // Overlays and NotificationMandatory are both mandatory; they differ in the heading, since
    // only an overlay shows its own.
    notification->isMandatory = message.tutorialStyle != TutorialStyle::SideNotification;
    return notification;
}

} // namespace

std::string Tutorial::getClickVerb() {
    return localize("tap", "verb");
}

bool Tutorial::IsTutorialEnabled() const {
    return !services.settingsGameplay.isTutorialOff();
}

bool Tutorial::shouldShowMessage(const std::string& id) {
    if (services.gameFlags.TUTORIAL_DISABLED || !services.gameManager.company)
        return false;
    // alwaysShowTutorials sets aside only the record in the settings. The company's own list is
    // still checked at the end, so a step appears at most once per company even then.
    const bool isKnown = !services.settingsGameplay.alwaysShowTutorials() &&
                         contains(services.dataStore.getTutorialSettings().tutorialsShown, id);
    if (!IsTutorialEnabled() || isKnown) {
        setMessageShown(id);
        return false;
    }
    return !contains(services.company().tutorialMessagesShown, id);
}

void Tutorial::setMessageShown(const std::string& id) {
    if (const auto& company = services.gameManager.company; company && !contains(company->tutorialMessagesShown, id))
        company->tutorialMessagesShown.push_back(id);

    auto& shownInAnyCompany = services.dataStore.getTutorialSettings().tutorialsShown;
    // The settings are saved only when the id is new, so repeated calls cost no write.
    if (!contains(shownInAnyCompany, id)) {
        shownInAnyCompany.push_back(id);
        services.dataStore.saveSettings();
    }
}

std::vector<TutorialMessage> Tutorial::getAllShownMessages(const Company* company) const {
    std::vector<TutorialMessage> messages;
    if (!company)
        return messages;
    for (const auto& id : company->tutorialMessagesShown) {
        // Ids that the catalogue does not know are skipped, and the texts are translated anew on
        // each call.
        if (auto message = TutorialMessages::find(id))
            messages.push_back(std::move(*message));
    }
    return messages;
}

void Tutorial::showMessage(const TutorialMessage& message, double delay, const std::string& image) {
    if (!shouldShowMessage(message.id))
        return;
    const auto notification = toNotification(message, delay);
    notification->image = image;
    services.gameManager.ScheduleCompanyNotification(notification);
    setMessageShown(message.id);
}

void Tutorial::ShowMessageInstantly(const TutorialMessage& message) {
    if (!shouldShowMessage(message.id))
        return;
    const auto notification = toNotification(message, 0);
    // Even a message in the SideNotification style becomes mandatory here.
    notification->isMandatory = true;
    services.gameManager.ScheduleActiveNotification(notification);
    // Recorded first, because showing may lead straight back to the same step.
    setMessageShown(message.id);
    services.gameManager.showPendingNotifications();
}

void Tutorial::firstGameFinished(double delay) {
    show("firstGameFinished", delay);
    if (const auto& company = services.gameManager.company; company && company->flags.pirateMode)
        show("pirateMode", delay + 1);
}

void Tutorial::hiringStaff(double weeksTillResult) {
    // Asked before show, which records the step: afterwards the answer would be false and the
    // story would never be created.
    if (!shouldShowMessage("hireStaff"))
        return;
    show("hireStaff", weeksTillResult);
    services.media.createLevel2OfficeStory();
}

void Tutorial::show(std::string_view stepId, double delay, const std::string& image) {
    // Some steps are asked for at every point bubble, so do not translate one that will not be shown.
    if (shouldShowMessage(std::string(stepId)))
        showMessage(TutorialMessages::find(stepId).value(), delay, image);
}

} // namespace bwk
