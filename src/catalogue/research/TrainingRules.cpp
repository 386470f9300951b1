#include "catalogue/research/TrainingRules.h"

#include "catalogue/research/Training.h"
#include "config/GameConfig.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <cmath>

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr int STAFF_AFTER_MANAGEMENT_COURSE = 5;

/// How long after being hired somebody can still be welcomed.
constexpr double WELCOME_PERIOD = 30'000;
constexpr double WELCOME_STEP = 5'000;
constexpr double WELCOME_EFFICIENCY_PER_STEP = 0.2;

constexpr int SPECIALIST_SKILL_POINTS = 700;
constexpr double MORE_SPECIALISTS_HINT_WEEKS = 10;

struct BoostCourse {
    int level;
    int skillPoints;
    int chargesBefore;
    int chargesAfter;
};

constexpr BoostCourse FIRST_BOOST{.level = 5, .skillPoints = 500, .chargesBefore = 0, .chargesAfter = 2};
constexpr BoostCourse SECOND_BOOST{.level = 6, .skillPoints = 700, .chargesBefore = 2, .chargesAfter = 3};

constexpr double LATE_PATCH_FAN_SHARE = 0.5;

// The research points of a game report, and the irregular pauses between their bubbles.
constexpr double REPORT_POINTS_PER_RESEARCH_FACTOR = 10;
constexpr double REPORT_LUCK_SHARE = 0.25;
constexpr double FIRST_PAUSE = 200;
constexpr double FIRST_PAUSE_SPREAD = 250;
constexpr double LATER_PAUSE = 350;
constexpr double LATER_PAUSE_SPREAD = 3'000;
/// The last points come this long before the end, so that none are lost.
constexpr double LAST_CHECK_MARGIN = 50;
constexpr double BUBBLE_SPACING = 50;

bool never(const Character&, const Company&) {
    return false;
}

void say(RulesServices& services, Character& staff, std::string_view text) {
    services.office.figureOf(staff).saySomething(localize(text),
                                                 services.gameConfig.GetSpeechBubbleDurationMiliSeconds());
}

void completeManagementCourse(RulesServices& services) {
    services.company().maxStaff = STAFF_AFTER_MANAGEMENT_COURSE;
    const std::string text = localize("Well done!\nYou've successfully completed your management course and you are "
                                      "now able to hire your very first employee!\n To get started close this message "
                                      "and then {0} the 'Fill Position...' button which is visible near the big desk.");
    const auto notice = std::make_shared<Notification>(localize("Training Complete"),
                                                       format(text, Tutorial::getClickVerb()), localize("OK"));
    notice->iconType = NotificationIconType::Training;
    services.gameManager.ScheduleCompanyNotification(notice);
    services.office.refreshHiringButtons();
    services.telemetry.OnFtueComplete();
}

void attachManagementRules(Training& training, RulesServices& services) {
    training.managementL1->canUseTraining = [](const Character& staff, const Company& company) {
        return staff.id == Character::BOSS_ID && company.currentLevel > OfficeLevel::GARAGE && company.maxStaff == 1;
    };
    training.managementL1->completeTraining = [&services](Character&) { completeManagementCourse(services); };

    ResearchItem& welcome = *training.WelcomeTraining;
    welcome.canUseTraining = [&services](const Character& staff, const Company&) {
        const double hired = staff.flags.hiredTimestamp;
        return !staff.flags.didWelcomeTraining && hired > 0 && hired > services.gameManager.gameTime - WELCOME_PERIOD;
    };
    welcome.tick = [](Character& staff, double elapsed) {
        staff.adjustEfficiency(elapsed / WELCOME_STEP * WELCOME_EFFICIENCY_PER_STEP);
    };
    welcome.completeTraining = [](Character& staff) { staff.flags.didWelcomeTraining = true; };
}

bool canBecomeSpecialist(const Character& staff, const Company& company) {
    return company.currentLevel == OfficeLevel::HEADQUARTERS && company.flags.dTSpecialistTrainingEnabled &&
           !staff.flags.designSpecialist && !staff.flags.technologySpecialist;
}

void attachSpecialistRules(Training& training, Tutorial& tutorial) {
    ResearchItem& design = *training.designSpecialist;
    design.requiredD = SPECIALIST_SKILL_POINTS;
    design.canSee = canBecomeSpecialist;
    design.canUseTraining = [](const Character& staff, const Company&) {
        return staff.getDesignSkillPoints() >= SPECIALIST_SKILL_POINTS;
    };
    design.completeTraining = [&tutorial](Character& staff) {
        staff.flags.designSpecialist = true;
        tutorial.additionalSpecialists(MORE_SPECIALISTS_HINT_WEEKS);
    };

    ResearchItem& technology = *training.techSpecialist;
    technology.requiredT = SPECIALIST_SKILL_POINTS;
    technology.canSee = canBecomeSpecialist;
    technology.canUseTraining = [](const Character& staff, const Company&) {
        return staff.getTechnologySkillPoints() >= SPECIALIST_SKILL_POINTS;
    };
    technology.completeTraining = [](Character& staff) { staff.flags.technologySpecialist = true; };
}

void attachBoostRequirements(ResearchItem& training, BoostCourse course) {
    training.requiredD = course.skillPoints;
    training.requiredT = course.skillPoints;
    training.canSee = [course](const Character& staff, const Company&) {
        return staff.maxBoostLevel == course.chargesBefore && staff.getLevel() >= course.level;
    };
    training.canUseTraining = [course](const Character& staff, const Company&) {
        return std::max(staff.getDesignSkillPoints(), staff.getTechnologySkillPoints()) >= course.skillPoints;
    };
}

void attachBoostRules(Training& training, RulesServices& services) {
    attachBoostRequirements(*training.boostL1, FIRST_BOOST);
    training.boostL1->completeTraining = [&services](Character& staff) {
        staff.maxBoostLevel = FIRST_BOOST.chargesAfter;
        staff.boostRechargeProgress = 0;
        staff.boostLevel = 0;
        services.ui.repositionBoostOverlays();
        services.tutorial.boosts();
    };
    attachBoostRequirements(*training.boostL2, SECOND_BOOST);
    training.boostL2->completeTraining = [](Character& staff) { staff.maxBoostLevel = SECOND_BOOST.chargesAfter; };
}

void attachSkillRules(Training& training) {
    for (const ResearchItemPtr& book : training.GetByCategory(TrainingCategory::BookStudies))
        book->canUseTraining = [](const Character&, const Company&) { return true; };
    for (const ResearchItemPtr& practice : training.GetByCategory(TrainingCategory::PracticePracticePractice))
        practice->canUseTraining = [](const Character&, const Company& company) {
            return company.flags.trainingV2Enabled;
        };
    for (const ResearchItemPtr& teaching : training.GetByCategory(TrainingCategory::TeachAndLearn))
        teaching->canUseTraining = [](const Character&, const Company& company) {
            return company.flags.trainingV3Enabled;
        };
}

/// A patch is in time while the story about the missing patch is still pending: that story then turns into praise.
void releasePatch(Company& company) {
    if (!company.flags.patchData)
        return;
    const PatchDataType& patch = *company.flags.patchData;
    const auto fans = static_cast<double>(patch.fansChange);

    const auto pending = std::ranges::find_if(company.notifications, [](const NotificationPtr& notification) {
        return notification->flags && notification->flags->isPatchNotification.value_or(false);
    });
    if (pending != company.notifications.end()) {
        const std::string praise =
            localize("{0} has recently released a much needed patch for {1}.\nOne fan said: 'I love companies like "
                     "{0}. They don't just milk their customers for more money but also understand our concerns and "
                     "make sure that we can enjoy our games!'.");
        (*pending)->text = format(praise, TextTags::plainName(company.name), TextTags::plainName(patch.gameName));
        (*pending)->adjustFans(fans);
        return;
    }

    const std::string grumble =
        localize("It seems that {0} has finally released their patch for {1}. One fan said: 'I can't believe it took "
                 "them so long to release a patch! I surely hope that they are more efficient next time!'");
    const auto story = std::make_shared<Notification>(
        localize("News"), format(grumble, TextTags::plainName(company.name), TextTags::plainName(patch.gameName)),
        localize("OK"));
    story->iconType = NotificationIconType::LocalNewsAndMedia;
    story->isStoryAlert = true;
    story->previewTextLocaKey = "Patch Release";
    company.notifications.push_back(story);
    company.adjustFans(std::floor(fans * LATE_PATCH_FAN_SHARE));
}

void startReport(ResearchItem& work, const Character& staff, Company& company, double baseDuration) {
    const double points =
        work.getDuration() / baseDuration * (staff.researchFactor * REPORT_POINTS_PER_RESEARCH_FACTOR);
    work.lastSpawnTick = 0;
    work.targetRPoints = points + points * REPORT_LUCK_SHARE * company.getRandom();
    work.currentRPoints = 0;
    work.nextCheck = company.getRandom() * FIRST_PAUSE_SPREAD + FIRST_PAUSE;
}

/// Hands out the research points that have come due since the last pause began.
void continueReport(ResearchItem& work, Character& staff, Company& company) {
    const double elapsed = work.getDuration() * work.progress;
    if (elapsed - work.lastSpawnTick.value() < work.nextCheck)
        return;

    work.lastSpawnTick = elapsed;
    const int due = BWKExtensions::FloorToInt(work.targetRPoints * work.progress - work.currentRPoints);
    for (int bubble = 0; bubble < due; ++bubble) {
        staff.spawnPoints(1, Character::TRAINING_R, bubble * BUBBLE_SPACING);
        ++work.currentRPoints;
    }
    const double pause = company.getRandom() * LATER_PAUSE_SPREAD + LATER_PAUSE;
    work.nextCheck = std::min(work.getDuration() - elapsed - LAST_CHECK_MARGIN, pause);
}

void completeReport(RulesServices& services, Character& staff) {
    const GamePtr game = services.company().getGameById(staff.flags.postMortemGameId);
    if (!game)
        return;
    game->flags.postMortemCompleted = true;
    const auto command = std::make_shared<Notification>(Notification::tagPostMortemComplete, game->id);
    command->iconType = NotificationIconType::GameReport;
    services.gameManager.ScheduleCompanyNotification(command);
    staff.flags.postMortemGameId.clear();
}

void attachAssignmentRules(Training& training, RulesServices& services) {
    for (const ResearchItemPtr& assignment : {training.patchGame, training.postMortem, training.codingContest})
        assignment->canUseTraining = never;

    training.patchGame->completeTraining = [&services](Character& staff) {
        say(services, staff, "patch complete");
        releasePatch(services.company());
    };

    training.postMortem->tick = [&services, &training](Character& staff, double) {
        const ResearchItemPtr work = staff.currentResearch;
        if (work && work->lastSpawnTick)
            continueReport(*work, staff, services.company());
        else if (work)
            startReport(*work, staff, services.company(), training.postMortem->baseDuration);
    };
    training.postMortem->completeTraining = [&services](Character& staff) { completeReport(services, staff); };

    training.codingContest->completeTraining = [&services](Character& staff) {
        say(services, staff, translatable("done"));
        staff.flags.codingContestDone = services.gameManager.gameTime;
        services.decisionNotifications.codingContestParticipationFinished();
    };
}

} // namespace

void attachTrainingRules(Training& training, RulesServices& services) {
    attachManagementRules(training, services);
    attachSpecialistRules(training, services.tutorial);
    attachBoostRules(training, services);
    attachSkillRules(training);
    attachAssignmentRules(training, services);
}

} // namespace bwk
