#include "support/player/Occasions.h"

#include "engine/core/Log.h"
#include "events/Notification.h"
#include "foundation/MersenneTwister.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/StreamersController.h"
#include "office/VisualsManager.h"
#include "simulation/GameManager.h"
#include "simulation/general/Convention.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/Date.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/GameApplication.h"

namespace bwk {
namespace {

constexpr double RUINOUS_DEBT = 5'000'000;
constexpr Date INVITATION_DAY{.year = 10, .month = 5, .week = 1};
constexpr Date CONVENTION_DAY{.year = 10, .month = 6, .week = 2};

/// In play, weeks lie between an invitation and its convention, so neither may be staged on the heels of the other, or
/// just before the year's own invitation.
bool isConventionAhead(PresentationServices& services) {
    const int month = services.company().getCurrentDate().month;
    return (month >= INVITATION_DAY.month - 1 && month <= CONVENTION_DAY.month) ||
           services.gameManager.GetCurrentGamePersistableDataString().find(Notification::tagBoothPicker) !=
               std::string::npos;
}

void inviteToConvention(PresentationServices& services) {
    if (!isConventionAhead(services))
        Convention::stepWeek(services.company(), INVITATION_DAY);
}

void holdConvention(PresentationServices& services) {
    Company& company = services.company();
    if (company.currentLevel == 1 || isConventionAhead(services))
        return;
    company.conferenceStandFactor = company.conferenceStandFactor.value_or(company.booths.front().standFactor);
    Convention::stepWeek(company, CONVENTION_DAY);
}

void streamLatestGame(PresentationServices& services) {
    Company& company = services.company();
    const auto streamers = services.streamersController.FindUnlockedStreamers();
    if (streamers.empty() || company.gameLog.empty())
        return;
    const Streamer& streamer = *streamers[company.gameLog.size() % streamers.size()];
    services.streamController.CreateStreamerStreamingStory(streamer, *company.gameLog.back());
}

template <int ZONE>
void turnTo(PresentationServices& services) {
    services.visualsManager.gameCamera.scrollToZone(ZONE, true);
}

void sendCommand(PresentationServices& services, const char* header) {
    const auto command = std::make_shared<Notification>(header);
    command->isMandatory = true;
    services.gameManager.ScheduleCompanyNotification(command);
    services.gameManager.showPendingNotifications();
}

void promoteGame(PresentationServices& services) {
    if (services.company().isCurrentlyDevelopingGame())
        sendCommand(services, Notification::tagMarketingList);
    else if (services.streamersController.IsContextMenuEnabled())
        sendCommand(services, Notification::tagStreamersList);
}

void endCareer(PresentationServices& services) {
    sendCommand(services, Notification::tagGameEnd);
}

void ruinCompany(PresentationServices& services) {
    services.company().setCash(-RUINOUS_DEBT);
}

struct Occasion {
    const char* name;
    void (*stage)(PresentationServices&);
};

constexpr Occasion OCCASIONS[]{
    {"an invitation", inviteToConvention},
    {"a convention", holdConvention},
    {"a campaign", promoteGame},
    {"a stream", streamLatestGame},
    {"the hardware lab", turnTo<GameManager::HW_LAB_ZONE>},
    {"the research lab", turnTo<GameManager::RND_LAB_ZONE>},
    {"the end", endCareer},
    {"ruin", ruinCompany},
};

} // namespace

bool stageAnyOccasion(GameApplication& app, MersenneTwister& chance) {
    const Occasion& occasion = OCCASIONS[chance.genrand_N(std::ssize(OCCASIONS))];
    if (app.screen() != GameStates::Main || app.services.gameManager.isGamePaused())
        return false;
    // Or the player would spend most of the time in a lab.
    turnTo<GameManager::OFFICE_ZONE>(app.services);
    Log::info(std::string("Occasion: ") + occasion.name);
    occasion.stage(app.services);
    return true;
}

} // namespace bwk
