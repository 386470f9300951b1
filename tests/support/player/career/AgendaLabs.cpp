#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "support/player/Office.h"
#include "support/player/SideProjects.h"
#include "support/player/career/Agenda.h"
#include "support/player/career/Designer.h"
#include "support/player/career/Rows.h"

namespace bwk {
namespace {

constexpr double WEEKS_BETWEEN_VISITS = 4;
/// The labs would otherwise eat up the price of the next game while the present one is being made.
constexpr double KEPT_FOR_GAMES = 10e6;
constexpr double SAVINGS_FOR_FULL_BUDGET = 40e6;
constexpr double SAVINGS_FOR_CONSOLE = 70e6;
constexpr double SAVINGS_TO_BUY_INSIGHTS = 50e6;
constexpr int PLENTY_OF_INSIGHTS = 300;
constexpr double HARDLY_BEGUN = 0.25;
constexpr double REPAIR_BUDGET = 0.4;
/// In a week. Discontented owners cost a console up to half its sales, and with less than this the crew costs more.
constexpr double SALES_WORTH_REPAIRS = 600'000;
/// In a week. It goes on selling for ever, but a new one brings in more by the time it is ready.
constexpr double SALES_OF_A_FADING_CONSOLE = 1'000'000;

std::string cardOf(int zone) {
    return zone == GameManager::HW_LAB_ZONE ? "labs/hwCard" : "labs/rndCard";
}

const ResearchItemPtr& projectOf(const GameManager& manager, int zone) {
    return zone == GameManager::HW_LAB_ZONE ? manager.currentHwProject : manager.currentRnDProject;
}

} // namespace

Agenda::Plan Agenda::runLab(int zone) {
    const Company& company = services.company();
    const bool isHardware = zone == GameManager::HW_LAB_ZONE;
    if (!(isHardware ? company.flags.hwLabUnlocked : company.flags.rndLabUnlocked) ||
        company.currentWeek < lastLabVisitWeek[zone] + WEEKS_BETWEEN_VISITS)
        return {};
    lastLabVisitWeek[zone] = company.currentWeek;
    hasHeldConvention |= company.flags.customConference;

    if (wantsToCancel(zone))
        return Errand{.command = "icon_project_cancel", .begin = [this, zone] {
                          if (!goToZone(zone) || !Player::giveCommand(app, "icon_project_cancel"))
                              return false;
                          app.tap("PanelPromptYesNo/buttonYes");
                          return hasCancelledProject = true;
                      }};

    const bool isFree = !projectOf(services.gameManager, zone);
    const ResearchItemPtr project = isFree ? nextLabProject(zone) : nullptr;
    const bool startsConsole = isFree && isHardware && wantsConsole();
    const double budget = labBudget(zone);
    const double presentBudget = isHardware ? company.flags.hwBudget : company.flags.rndBudget;
    const bool isCloseEnough = budget > 0 ? std::abs(budget - presentBudget) < 0.15 : presentBudget < 0.01;
    if (!project && !startsConsole && isCloseEnough)
        return {};

    Errand visit{.command = startsConsole ? "icon_console" : project ? "icon_project_start" : ""};
    visit.screen = startsConsole ? GameStates::Console : GameStates::Project;
    visit.work = [this, project, startsConsole] {
        app.advance(0.8);
        startsConsole ? designConsole() : Player::startLabProject(app, project->NameLocalized());
    };
    visit.begin = [this, zone, budget, command = visit.command] {
        if (!goToZone(zone))
            return false;
        if (const std::string slider = cardOf(zone) + "/sliderBudget"; app.canTap(app.find(slider)))
            Player::slideTo(app, slider, static_cast<float>(budget));
        return !command.empty() && Player::giveCommand(app, command);
    };
    return visit;
}

/// A veteran has second thoughts once, about a project that has hardly begun.
bool Agenda::wantsToCancel(int zone) const {
    const ResearchItemPtr& project = projectOf(services.gameManager, zone);
    return judgement.isVeteran() && !hasCancelledProject && project && project->progress < HARDLY_BEGUN;
}

ResearchItemPtr Agenda::nextLabProject(int zone) const {
    const Research& all = services.research;
    Company& company = services.company();
    const ResearchItems available = services.general.getAvailableProjects(company, zone);
    ResearchItems wanted{all.AAA,
                         all.hardware,
                         all.opportunityInternet,
                         all.grid,
                         all.MMO,
                         all.ThreeDGraphicsV6Project,
                         all.ThreeDGraphicsV7PRoject,
                         all.AAAMarketingCampaign,
                         all.AAACustomHardware,
                         all.sublicenseEngines};
    if (!hasHeldConvention)
        wanted.push_back(all.ownConvention);
    const auto found = std::ranges::find_first_of(wanted, available);
    return found == wanted.end() ? nullptr : *found;
}

bool Agenda::wantsConsole() const {
    const PlatformPtr console = services.company().getLatestCustomConsole();
    const bool sellsWell =
        console && (console->currentSalesCash == 0 || console->nextSalesCash.value_or(0) >= SALES_OF_A_FADING_CONSOLE);
    return !sellsWell && judgement.canSpare(SAVINGS_FOR_CONSOLE);
}

double Agenda::labBudget(int zone) const {
    const double affordable = std::clamp((judgement.spareCash() - KEPT_FOR_GAMES) / SAVINGS_FOR_FULL_BUDGET, 0.0, 1.0);
    const bool isHardware = zone == GameManager::HW_LAB_ZONE;
    if (projectOf(services.gameManager, zone) || nextLabProject(zone) || (isHardware && wantsConsole()))
        return affordable;
    // Without a project, the researchers turn out research points and the engineers repair consoles.
    const Company& company = services.company();
    if (!isHardware) {
        const bool needsInsights = company.researchPoints() < PLENTY_OF_INSIGHTS && (keyResearch() || lacksExperts());
        return needsInsights && judgement.canSpare(SAVINGS_TO_BUY_INSIGHTS) ? 1 : 0;
    }
    const PlatformPtr console = company.getLatestCustomConsole();
    const bool isWorthRepairs = console && console->nextSalesCash.value_or(0) > SALES_WORTH_REPAIRS;
    return isWorthRepairs ? std::min(affordable, REPAIR_BUDGET) : 0;
}

/// A lab is reached by its card, and the office by dragging the view back.
bool Agenda::goToZone(int zone) {
    const auto zoneInView = [this] { return services.company().flags.currentZone.value_or(GameManager::OFFICE_ZONE); };
    if (zoneInView() == zone)
        return true;
    if (zone == GameManager::OFFICE_ZONE) {
        // From between the message cards on the left and the sales cards on the right, one of which may be open.
        const float way = zoneInView() < zone ? -1 : 1;
        const Vec2 start{0.45f * app.canvas().size().x - way * 240, 250};
        app.drag(start, start + Vec2{way * 800, 0}, 0.8);
    } else if (SceneObject* card = app.tryFind(cardOf(zone) + "/textZoneName"); card && app.canTap(*card)) {
        app.tap(*card);
    }
    app.advance(1);
    // A message may have come up meanwhile, so whatever follows looks again first.
    return zone != GameManager::OFFICE_ZONE && zoneInView() == zone;
}

void Agenda::designConsole() {
    ResearchItems parts = services.general.getAvailableFeaturesForConsole();
    const ResearchItemPtr graphics = Designer::finestGraphics(parts);
    std::erase_if(parts, [&](const ResearchItemPtr& part) { return part->techLevel && part != graphics; });
    Player::developConsole(app, 0.5f, BWKExtensions::map(parts, &ResearchItem::NameLocalized));
}

} // namespace bwk
