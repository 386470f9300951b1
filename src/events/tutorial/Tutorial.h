#pragma once

#include "events/tutorial/TutorialMessage.h"

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Company;
struct RulesServices;

/// Explains each part of the game the first time the player meets it. The game calls a step whenever its moment
/// comes; the tutorial decides whether it is shown. Delays are in weeks.
class Tutorial {
public:
    explicit Tutorial(RulesServices& services) : services(services) {}

    /// The verb that instructions use for pressing something.
    static std::string getClickVerb();

    // What has been shown.
    bool IsTutorialEnabled() const;
    /// Whether the step is still to be shown. A step that the player's settings hide is recorded as shown by this
    /// question, so that the help page lists it.
    bool shouldShowMessage(const std::string& id);
    bool CanShowMessage(const std::string& id) { return shouldShowMessage(id); }
    void setMessageShown(const std::string& id);
    /// The steps for the help page, in the order in which the company met them. The messages that other services wrote
    /// are not among them.
    std::vector<TutorialMessage> getAllShownMessages(const Company* company) const;

    // Messages that other services write themselves.
    void showMessage(const TutorialMessage& message, double delay = 0, const std::string& image = {});
    void ScheduleMessage(const TutorialMessage& message, double delay) { showMessage(message, delay); }
    void ShowMessageInstantly(const TutorialMessage& message);

    // The first games.
    void createdCompany() { show("createdCompany"); }
    void createGame() { show("createGame"); }
    void targetAudience() { show("targetAudience"); }
    void devPhases(double delay) { show("devPhases", delay); }
    void additionalFeatures(double delay) { show("additionalFeatures", delay); }
    void missionHints(double delay = 0) { show("missionHints", delay); }
    void gamePoints() { show("gamePoints"); }
    void hypePoints() { show("hypePoints"); }
    void finishingPhase(double delay) { show("finishingPhase", delay); }
    void gameDevCompleted(double delay) { show("gameDevCompleted", delay); }
    void gameReleased() { show("gameReleased"); }
    void firstSales(double delay) { show("firstSales", delay); }
    /// In pirate mode, also explains piracy a week later.
    void firstGameFinished(double delay);
    void gameReportComplete(double delay) { show("gameReportComplete", delay); }

    // Research and engines.
    void researchMenu() { show("researchMenu"); }
    void researchedCustomEngine() { show("researchedCustomEngine"); }
    void researchedEnginePart() { show("researchedEnginePart"); }
    void creatingEngine() { show("creatingEngine", 0.5); }
    void firstEngine() { show("firstEngine"); }

    // Business.
    void contractsUnlocked(double delay = 0) { show("contractsUnlocked", delay); }
    void contracts() { show("contracts"); }
    void publishers() { show("publishers"); }
    void marketingUnlocked() { show("marketingUnlocked"); }
    void marketing(double delay = 0) { show("marketing", delay); }
    void mmoOnSale() { show("mmoOnSale"); }
    void pirateShareOffers(double delay) { show("pirateShareOffers", delay); }
    void StreamerFirstContact(double delay = 0) { show("streamerFirstContact", delay); }
    void StreamerOpenMenu() { show("streamerOpenMenu"); }
    void StreamerOpenMenuPage2() { show("streamerOpenMenuPage2"); }

    // Staff.
    void level2() { show("level2", 1); }
    void findStaff() { show("findStaff"); }
    /// The press notices the new office together with this step.
    void hiringStaff(double weeksTillResult);
    void staffHired() { show("staffHired"); }
    void hireMoreStaff() { show("hireMoreStaff"); }
    void staffResponsibility(double delay) { show("staffResponsibility", delay); }
    void training() { show("training"); }
    void needsAHoliday() { show("needsAHoliday", 0.3); }
    void staffReachedLvl5() { show("staffReachedLvl5"); }
    void boosts() { show("boosts", 0.3, "./images/misc/boost.png"); }
    void designSpecialist(double delay = 0) { show("designSpecialist", delay); }
    void additionalSpecialists(double delay = 0) { show("additionalSpecialists", delay); }

    // The labs.
    void rndLabReady() { show("rndLabReady"); }
    void rndLab(double delay = 0) { show("rndLab", delay); }
    void rndProjectStarted() { show("rndProjectStarted"); }
    void hwLabReady() { show("hwLabReady"); }
    void devConsole() { show("consoleDev"); }
    void consoleReleased(double delay) { show("consoleReleased", delay); }

private:
    void show(std::string_view stepId, double delay = 0, const std::string& image = {});

    RulesServices& services;
};

} // namespace bwk
