/*
 * Gives the lab's projects their behaviour by storing functions in the records of a Research
 * object: canResearch tells whether a project may start, complete applies its result, and cancel
 * is set for the AAA extras. Progress is kept in the company, as flags and entries in
 * researchCompleted, or in the flags of the current game. Completing one project can open others,
 * as the internet study does for Grid and the MMO research. Many of the functions hold a reference
 * to the Research object, so it has to outlive them and stay at its address.
 */
#include "catalogue/research/LabProjectRules.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/helpers/Localize.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr std::int64_t CONVENTION_FANS = 1'000'000;
/// From this year on, a company of any size may hold its own convention.
constexpr int CONVENTION_YEAR = 23;
constexpr std::size_t SUBLICENSING_ENGINES = 10;
/// The level of a graphics style from which the lab can develop the next one.
constexpr int NEXT_GRAPHICS_LEVEL = 4;

// This serves both as the translated heading of a report and, untranslated, as the preview key of
// a story report, so a change affects both.
constexpr const char* LAB_REPORT = "Lab report";
constexpr const char* CONVENTION_REPORT = "Boss, we have completed the organization of our own convention.";
constexpr const char* INTERNET_REPORT =
    "After careful examination we come to the conclusion that the internet is a huge opportunity in the gaming "
    "industry. We already see some small signs how successful multiplayer games can be but multiplayer is usually an "
    "additional feature to a game and not the main focus.{n}We think we could develop technologies to create a "
    "massively multiplayer online game (short MMO), a game where tens of thousands of players can play together. To "
    "create such an MMO more research is necessary.{n}The second discovery is that we could start developing an online "
    "distribution platform. Instead of players buying games in local stores they could download games directly from "
    "our servers. This would cut out the middle man and we could gain a large share of the market and additional "
    "income to fund our developments.";
constexpr const char* GRID_REPORT =
    "Boss, it is done and it is live! Grid is the name of our very own internet-based distribution platform.";
constexpr const char* GRID_ON_CONSOLE = "Since we already have our own console we have integrated this service into "
                                        "our console. This should boost our market share considerably.";
constexpr const char* GRID_ON_PC = "This system should boost the market share of the PC considerably and if we ever "
                                   "have our own console it will also be of great benefit.";
constexpr const char* GRID_INCOME = "Grid will generate income every month which should boost our ability to create "
                                    "new games and develop new projects.";
constexpr const char* HARDWARE_REPORT =
    "Our research is complete. There is definitely a big opportunity ahead of us. If we create our own hardware lab "
    "and have the appropriate technology specialists to run it then we could even create our very own gaming "
    "console!{n}It would not be cheap and it will probably take us a few years but maybe we could even trump the likes "
    "of an mBox or the Playsystem!";
constexpr const char* HARDWARE_NEEDS_SPECIALIST = "Before we can think about creating this lab we need at least one "
                                                  "technology specialist on our team so this should be our priority.";
constexpr const char* MMO_REPORT =
    "Boss, our research into massively multiplayer online (MMO) games is complete. The possibilities of MMOs are big "
    "but they are also risky. In our research we realized that before we can begin to develop an MMO we will need to "
    "create a special game engine for it.{n}You will need to complete the research for the MMO support feature with "
    "one of your staff. Once it is integrated into a game engine you can start building an MMO but be careful. It "
    "seems that MMOs only work with the best theme/genre combinations and you will also need to have specialists on "
    "your team to make an MMO successful.";
constexpr const char* AAA_REPORT =
    "Boss, our research into AAA games is complete and we can now begin to create AAA games. A triple A game requires "
    "well-trained staff and it is best to have specialists in the different areas to make sure the team does their "
    "best work.{n}When creating a AAA game we can also use the R&D lab to develop a special marketing campaign which "
    "greatly enhances the hype around the game.";
constexpr const char* AAA_HARDWARE = "The hardware lab can also be used to develop special hardware products such as "
                                     "keyboard, mice and headsets that are sold with the game.";

// The heading is translated here, but the text must arrive translated. The company's list holds
// the report; the returned reference lets the callers below set how it is shown.
Notification& fileReport(Company& company, std::string text) {
    return *company.notifications.emplace_back(std::make_shared<Notification>(localize(LAB_REPORT), std::move(text)));
}

/// A report that opens by itself.
void reportAtOnce(Company& company, std::string text, NotificationIconType icon = NotificationIconType::Info) {
    Notification& report = fileReport(company, std::move(text));
    report.iconType = icon;
    report.isMandatory = true;
}

/// A report that waits at the side of the screen.
void reportAsStory(Company& company, std::string text) {
    Notification& report = fileReport(company, std::move(text));
    report.isStoryAlert = true;
    report.previewTextLocaKey = LAB_REPORT;
}

std::string gridReport(const Company& company) {
    // An own console is recognised among the licensed platforms, where null entries are skipped.
    const bool hasConsole = std::ranges::any_of(
        company.licencedPlatforms, [](const PlatformPtr& platform) { return platform && platform->isCustom; });
    return localize(GRID_REPORT) + " " + localize(hasConsole ? GRID_ON_CONSOLE : GRID_ON_PC) + "{n}" +
           localize(GRID_INCOME);
}

// The staff are checked when the project is completed, so the hint about a missing specialist fits
// the team of that moment.
std::string hardwareReport(const Company& company) {
    const bool hasSpecialist =
        std::ranges::any_of(company.staff, [](const CharacterPtr& staff) { return staff->flags.technologySpecialist; });
    return localize(HARDWARE_REPORT) + (hasSpecialist ? "" : "{n}" + localize(HARDWARE_NEEDS_SPECIALIST));
}

// Special hardware is mentioned only if the hardware lab is unlocked, the same flag that
// attachAaaExtra demands for that project.
std::string aaaReport(const Company& company) {
    return localize(AAA_REPORT) + (company.flags.hwLabUnlocked ? "\n" + localize(AAA_HARDWARE) : "");
}

/// An extra for the AAA game in development. A game gets one attempt: cancelling uses it up too.
void attachAaaExtra(ResearchItem& project, bool GameFlagsType::* done) {
    // The flag to be set also identifies the project: the hardware extra needs the unlocked lab,
    // the marketing campaign does not.
    const bool needsHardwareLab = done == &GameFlagsType::AAACustomHardwareCompleted;
    project.canResearch = [done, needsHardwareLab](const Company& company) {
        const GamePtr& game = company.currentGame;
        // The game is looked up at each call, so a later AAA game is judged by its own flag and
        // not by that of the one before.
        return game && game->gameSize == "aaa" && !(game->flags.*done) &&
               (!needsHardwareLab || company.flags.hwLabUnlocked);
    };
    // The company may have no current game by the time this runs, and then there is nothing to
    // mark.
    project.complete = [done](Company& company) {
        if (company.currentGame)
            company.currentGame->flags.*done = true;
    };
    // This takes over the function assigned just above, so complete has to be set first.
    project.cancel = project.complete;
}

// Ties a project to two graphics styles: previous must have reached level 4, and next is what
// completion hands to the company. The pointers and the flag are captured by value, so these
// functions do not refer to the Research object.
void attachGraphicsProject(ResearchItem& project, const ResearchItemPtr& previous, const ResearchItemPtr& next,
                           bool CompanyFlagsType::* done) {
    project.canResearch = [previous, done](const Company& company) {
        return !(company.flags.*done) && LevelCalculator::getLevel(previous->experience) >= NEXT_GRAPHICS_LEVEL;
    };
    project.complete = [next, done](Company& company) {
        // The flag bars a second run. It is needed because researchCompleted receives the style,
        // not the project.
        company.flags.*done = true;
        company.researchCompleted.push_back(next);
    };
}

// The internet study comes first: Grid and the MMO research both ask whether the company has
// completed it.
void attachOnlineProjects(Research& research) {
    research.opportunityInternet->canResearch = [&research](const Company& company) {
        return !company.hasResearched(research.opportunityInternet);
    };
    research.opportunityInternet->complete = [&research](Company& company) {
        company.researchCompleted.push_back(research.opportunityInternet);
        reportAsStory(company, localize(INTERNET_REPORT));
    };

    // Either mark, the flag or the completed entry, keeps Grid from being offered again, and
    // completion sets both.
    research.grid->canResearch = [&research](const Company& company) {
        return company.hasResearched(research.opportunityInternet) && !company.flags.grid &&
               !company.hasResearched(research.grid);
    };
    research.grid->complete = [&research](Company& company) {
        company.researchCompleted.push_back(research.grid);
        // From here on, the market size calculation in Platforms can apply its Grid factor.
        company.flags.grid = true;
        reportAtOnce(company, gridReport(company), NotificationIconType::GamersEnquiry);
    };

    research.MMO->canResearch = [&research](const Company& company) {
        return company.hasResearched(research.opportunityInternet) && !company.hasResearched(research.MMO);
    };
    research.MMO->complete = [&research](Company& company) {
        company.researchCompleted.push_back(research.MMO);
        reportAsStory(company, localize(MMO_REPORT));
    };
}

void attachBusinessProjects(Research& research) {
    // With 1,000,000 fans this is open at once, with 999,999 not before year 23. The flag alone
    // keeps it from returning, as completion adds nothing to researchCompleted.
    research.ownConvention->canResearch = [](const Company& company) {
        return !company.flags.customConference &&
               (company.fans() >= CONVENTION_FANS || company.isLaterOrEqualThan(CONVENTION_YEAR));
    };
    research.ownConvention->complete = [](Company& company) {
        company.flags.customConference = true;
        reportAtOnce(company, localize(CONVENTION_REPORT));
    };

    // Nine engines are not enough, ten are. Once completed, the entry in researchCompleted keeps
    // the project from coming back.
    research.sublicenseEngines->canResearch = [&research](const Company& company) {
        return company.engines.size() >= SUBLICENSING_ENGINES && !company.hasResearched(research.sublicenseEngines);
    };
    research.sublicenseEngines->complete = [&research](Company& company) {
        company.researchCompleted.push_back(research.sublicenseEngines);
    };

    // Nothing but its own flag holds this project back. That flag is separate from hwLabUnlocked,
    // which the AAA hardware extra needs and which completion does not set here.
    research.hardware->canResearch = [](const Company& company) { return !company.flags.customHardwareResearched; };
    research.hardware->complete = [](Company& company) {
        company.flags.customHardwareResearched = true;
        reportAsStory(company, hardwareReport(company));
    };
}

void attachAaaProjects(Research& research) {
    research.AAA->canResearch = [&research](const Company& company) {
        return !company.hasResearched(research.AAA) && std::ranges::any_of(company.gameLog, [](const GamePtr& game) {
            // A single game must meet both conditions: a perfect medium game and a lesser large
            // one together do not open the project.
            return game->score == Game::PERFECT_SCORE && game->gameSize == "large";
        });
    };
    research.AAA->complete = [&research](Company& company) {
        company.researchCompleted.push_back(research.AAA);
        reportAsStory(company, aaaReport(company));
    };
    // The two extras share one rule but mark separate flags, so the same game can have both.
    attachAaaExtra(*research.AAAMarketingCampaign, &GameFlagsType::AAAMarketingCompleted);
    attachAaaExtra(*research.AAACustomHardware, &GameFlagsType::AAACustomHardwareCompleted);
}

} // namespace

// The records must exist before this is called, since their pointers are followed right away. A
// second call replaces the functions with equal ones.
void attachLabProjectRules(Research& research) {
    attachOnlineProjects(research);
    attachBusinessProjects(research);
    attachAaaProjects(research);
    attachGraphicsProject(*research.ThreeDGraphicsV6Project, research.ThreeDGraphicsV5, research.ThreeDGraphicsV6,
                          &CompanyFlagsType::graphicsV6);
    // Here V6 takes the place of V5, so this project opens once V6 itself has reached level 4.
    attachGraphicsProject(*research.ThreeDGraphicsV7PRoject, research.ThreeDGraphicsV6, research.ThreeDGraphicsV7,
                          &CompanyFlagsType::graphicsV7);
}

// Ids are compared rather than addresses, so a copy of one of the two AAA records is recognised
// too.
bool promotesTheCurrentGame(const ResearchItem& project, const Research& research) {
    return project.id == research.AAAMarketingCampaign->id || project.id == research.AAACustomHardware->id;
}

} // namespace bwk
