#pragma once

#include "simulation/records/RecordsFwd.h"
#include "support/player/career/Judgement.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

namespace bwk {

class Designer;
class GameApplication;
struct PresentationServices;

/// Something that a player sets out to do from the office.
struct Errand {
    /// The picture of the command that begins it.
    std::string command;
    /// Whose command it is; null for the company's.
    CharacterPtr person{};
    /// The screen that the command opens, if any, and what to do there.
    std::string screen{};
    std::function<void()> work{};
    /// For an errand that begins with something else than a command. False when something got in the way.
    std::function<bool()> begin{};
    /// How long it keeps the person busy, in game time.
    double duration = 0;
};

/// The side of a scripted player that runs the company: it says what to do next whenever the office is in view.
/// Between two games there is a break, in which the staff report, rest, research and train.
class Agenda {
public:
    Agenda(GameApplication& app, Judgement& judgement, Designer& designer);

    /// Absent while it is best to let time pass.
    std::optional<Errand> next();
    /// Nothing is tried over and over in one break, or in one game.
    void noteBegun(const Errand& errand);

    // Screens that open by themselves.
    void hireBestApplicant();
    void bookBooth();
    bool wantsToThrowGameAway() const;

private:
    using Plan = std::optional<Errand>;

    static std::string keyOf(const std::string& command, const CharacterPtr& person);
    bool mayTry(const std::string& command, const CharacterPtr& person = nullptr, int times = 1) const;
    void followPhase();

    // Making games.
    Plan duringDevelopment();
    Plan release();
    Plan market();
    Plan boost();
    Plan bookStreamer();
    Plan closeLosingMmo();
    Plan duringBreak();
    Plan nextProject();
    Plan buildEngine();
    Plan takeContractWork();
    Plan takePublishingDeal();
    Plan followUpAGame();

    // Staff.
    Plan recruit();
    Plan replaceWeakest();
    Plan lookAfter(const CharacterPtr& person);
    Plan occupy(const CharacterPtr& person);
    Plan spendSparePoints(const CharacterPtr& person, const ResearchItemPtr& key);
    Plan research(const CharacterPtr& person, const ResearchItemPtr& item);
    Plan researchTopic(const CharacterPtr& person);
    Plan train(const CharacterPtr& person, const ResearchItemPtr& course);
    ResearchItemPtr keyResearch() const;
    ResearchItemPtr neededFeature() const;
    bool lacksExperts() const;
    bool isExpertInSight() const;
    ResearchItemPtr otherResearch();
    std::pair<CharacterPtr, ResearchItemPtr> nextSpecialist();
    ResearchItemPtr careerCourse(const Character& person) const;
    ResearchItemPtr skillCourse(const Character& person);
    ResearchItems openResearch() const;
    bool canPayFor(const ResearchItem& item, int pointsKept = 0) const;
    bool isDefenceless() const;
    bool isTeamReady() const;

    // Labs.
    Plan runLab(int zone);
    bool wantsToCancel(int zone) const;
    ResearchItemPtr nextLabProject(int zone) const;
    bool wantsConsole() const;
    double labBudget(int zone) const;
    bool goToZone(int zone);
    void designConsole();

    GameApplication& app;
    PresentationServices& services;
    Judgement& judgement;
    Designer& designer;

    std::map<std::string, int> attempts;
    bool isInBreak = false;
    bool hasDoneContractWork = false;
    bool hasHeldConvention = false;
    bool hasCancelledProject = false;
    /// By staff id: the game time of what each person has been given to do in this break.
    std::map<std::string, double> tasksGiven;
    std::map<int, double> lastLabVisitWeek;
};

} // namespace bwk
