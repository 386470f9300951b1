/*
 * Posts stories about a licence offer among the company's active notifications and finds the
 * company's record of an offer. The intro story takes its notification from a decision event and
 * overwrites its texts and id, while the release story is built directly.
 */
#include "market/licences/VelmoraLicensesController.h"

#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/VelmoraLicenses.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr char HEADER[] = "Placeholder Title";

} // namespace

void VelmoraLicensesController::CreateIntroStory(const VelmoraLicenseType& offer) {
    Company& company = services.company();
    const auto story = services.decisionNotifications.event(EventIds::VELMORA_LICENSE_INTRO).getNotification(company);
    // The event may yield no notification, and then nothing is posted.
    if (!story)
        return;
    story->header = HEADER;
    // Translated before the name goes in, so that the lookup sees the fixed text with its {0}.
    story->text = format(localize("New license offer {0}"), offer.name);
    story->id = offer.id;
    company.activeNotifications.push_back(story);
}

void VelmoraLicensesController::CreateReleaseStory(const VelmoraLicenseType& offer) {
    services.company().activeNotifications.push_back(
        std::make_shared<Notification>(HEADER, format(localize("License release {0}"), offer.name)));
}

SaveDataLicense& VelmoraLicensesController::FindSaveData(Company& company, const std::string& offerId) {
    return FindData(company.flags.licenses, offerId);
}

} // namespace bwk
