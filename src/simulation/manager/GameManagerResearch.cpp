/*
 * Takes a staff member through research, training or a coding contest, from the order to the
 * result. The starting methods turn the chosen catalogue item into a fresh activity, which
 * startResearch stores both in currentResearches and on the person. increaseResearchProgress fills
 * that activity, and finishResearch removes it and branches by its type and id into training,
 * topic or item completion. Completion looks the real catalogue entry up again by id, so the
 * activity carries only what is needed in between.
 */
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/Topics.h"
#include "config/GameConfig.h"
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/MathHelpers.h"
#include "persistence/AutoSaveService.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/ISound.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr Logger logger{"bwk::GameManager"};

// This training gets its own icon and ends without a speech bubble.
constexpr char GAME_REPORT_ID[] = "postMortem";
constexpr double RESEARCH_SOUND_VOLUME = 0.3;

// Builds a new object because staffId and progress are written per running activity; two people
// taking the same course would otherwise share one progress value. Fields that are not copied here
// keep their defaults, so whatever later code reads from an activity has to be added here. The
// type matters at the end, when finishResearch chooses the branch by it.
ResearchItemPtr makeActivity(const ResearchItem& item, const std::string& type, std::optional<double> duration) {
    auto activity = std::make_shared<ResearchItem>();
    activity->id = item.id;
    activity->type = type;
    activity->duration = duration;
    activity->isTraining = item.isTraining;
    activity->progressColor = item.progressColor;
    return activity;
}

CharacterIconState iconFor(const ResearchItem& activity) {
    if (!activity.isTraining)
        return CharacterIconState::Research;
    return activity.id == GAME_REPORT_ID ? CharacterIconState::GameReport : CharacterIconState::Train;
}

// Searches by staffId and takes the first match, or gives null. It relies on one activity per
// person: a second one would stay hidden behind the first.
ResearchItemPtr activityOf(const ResearchItems& activities, const Character& researcher) {
    const auto found = std::ranges::find(activities, researcher.id, &ResearchItem::staffId);
    return found == activities.end() ? nullptr : *found;
}

void sayCompleted(RulesServices& services, Character& person, const std::string& what) {
    services.office.figureOf(person).saySomething(localize("Completed: ") + what,
                                                  services.gameConfig.GetSpeechBubbleDurationMiliSeconds());
}

/// A course names the skills that it takes in brackets behind its title.
std::string titleOf(const ResearchItem& item) {
    // "Design Course (Design +20)" becomes "Design Course". Without a bracket, find gives npos and
    // substr keeps the whole name.
    const std::string name = item.NameLocalized();
    return item.isTraining ? name.substr(0, name.find(" (")) : name;
}

/// In the garage a result is worth a message; a bigger studio has too many, and the researcher just calls it out.
void announceResult(RulesServices& services, Character& researcher, const std::string& name, const std::string& message,
                    NotificationIconType icon, const std::string& image = {}) {
    Company& company = services.company();
    if (company.currentLevel > OfficeLevel::GARAGE) {
        sayCompleted(services, researcher, name);
        // The speech bubble appears in either case, but the sound is kept for when the player is
        // in the office zone.
        if (company.flags.currentZone == GameManager::OFFICE_ZONE)
            services.sound.playSoundOnce("research", RESEARCH_SOUND_VOLUME);
        return;
    }
    const auto notice = std::make_shared<Notification>(localize("Research complete"), format(message, name));
    notice->iconType = icon;
    notice->image = image;
    // The notice is only queued on the company here, not shown.
    company.notifications.push_back(notice);
}

} // namespace

// Without a selected worker nothing is paid and nothing starts. The duration comes from
// getDuration(), while topics and contests use the plain duration field.
void GameManager::doResearch(const ResearchItem& item, const std::string& type) {
    if (Character* researcher = selectedResearcher()) {
        payResearchItemCost(item);
        startResearch(*researcher, makeActivity(item, type, item.getDuration()));
        services.hooks.fire(BWK::Gameplay::RESEARCH_STARTED);
    }
}

// All topics share the single ResearchTopicItem for cost, duration and id. The topicId is
// therefore the one thing that tells at the end which topic was researched, and the shared id is
// how finishResearch recognises topic research.
void GameManager::researchTopic(const TopicType& topic) {
    if (Character* researcher = selectedResearcher()) {
        const ResearchItem& item = *services.research.ResearchTopicItem;
        payResearchItemCost(item);
        const ResearchItemPtr activity = makeActivity(item, WorkItems::TYPE_RESEARCH, item.duration);
        activity->topicId = topic.id;
        startResearch(*researcher, activity);
        services.hooks.fire(BWK::Gameplay::RESEARCH_STARTED);
    }
}

// Unlike the two methods above, a contest costs nothing here and fires no RESEARCH_STARTED hook.
void GameManager::codingContest(const ResearchItem& item, const std::string& type) {
    if (Character* contestant = selectedResearcher())
        startResearch(*contestant, makeActivity(item, type, item.duration));
}

// The raw pointer does not keep the person alive, so use it at once and do not store it. Null
// means that nobody is selected or that the selected id finds no staff member.
Character* GameManager::selectedResearcher() const {
    const CharacterPtr selected = uiSettings.selectedChar ? company->getStaffById(*uiSettings.selectedChar) : nullptr;
    if (!selected)
        logger.ErrorDefault("No worker selected for research");
    return selected.get();
}

// Subtracts without comparing against what the company owns, so affordability has to be settled
// before the call.
void GameManager::payResearchItemCost(const ResearchItem& item) {
    company->setResearchPoints(company->researchPoints() - item.getPointsCost());
    services.office.updatePoints();
    // Free items make no cash booking. A cost of 500 is booked as -500 under the title without its
    // brackets.
    if (const double cost = item.getResearchCost(); cost != 0)
        company->adjustCash(-cost, titleOf(item));
}

void GameManager::startResearch(Character& researcher, ResearchItemPtr activity) {
    // Must be set, since activityOf finds the activity by this id alone.
    activity->staffId = researcher.id;
    currentResearches.push_back(activity);
    researcher.startWorking();
    researcher.state = CharacterState::Researching;
    researcher.currentResearch = activity;
    // Takes the person off the game's work item, so that creditTeam no longer counts their time or
    // progress for it.
    researcher.currentFeature = nullptr;
    researcher.resetLeftOverPoints();

    IStaffFigure& figure = services.office.figureOf(researcher);
    figure.startResearching();
    // The newly hired icon takes precedence and stays, whatever activity starts.
    if (figure.iconState() != CharacterIconState::NewlyHired)
        figure.setIconState(iconFor(*activity));
}

void GameManager::increaseResearchProgress(Character& researcher, double progress) {
    const ResearchItemPtr activity = activityOf(currentResearches, researcher);
    if (activity) {
        // Progress is a fraction: 0.95 plus 0.1 is clamped to 1 and passes on to the finish, while
        // 0.5 plus 0.1 returns below.
        activity->progress = MathHelpers::Clamp01(activity->progress + progress);
        if (activity->progress < 1)
            return;
    }
    // With other work waiting the researcher goes straight on to it; otherwise they first stop typing.
    if (activity && (currentFeature || currentEngineDev))
        finishResearch(researcher);
    else
        researcher.endWorking();
}

void GameManager::finishResearch(Character& researcher) {
    services.office.playWaterCooler();
    // This local pointer keeps the activity alive after the person and the list have both let go
    // of it below.
    const ResearchItemPtr activity = activityOf(currentResearches, researcher);
    if (!activity) {
        logger.WarnDefault("item == null. Failed to find research item in currentResearches for researcher.name: " +
                           researcher.name + ", researcher.id: " + researcher.id);
        return;
    }
    services.office.figureOf(researcher).finishResearching();
    researcher.state = CharacterState::Idle;
    researcher.currentResearch = nullptr;
    std::erase(currentResearches, activity);

    if (activity->type == WorkItems::TYPE_TRAINING || activity->type == WorkItems::TYPE_SPECIAL_TRAINING) {
        finishTraining(researcher, *activity);
        return;
    }
    const bool isTopic = activity->id == services.research.ResearchTopicItem->id;
    // A false result means that the catalogue entry was not found. The activity is gone and the
    // person idle by then, but the hook, the check for new research and the autosave are skipped.
    if (isTopic ? completeTopicResearch(researcher, *activity) : completeItemResearch(researcher, *activity)) {
        services.hooks.fire(BWK::Gameplay::RESEARCH_COMPLETED);
        services.research.checkForNewResearch();
        services.autoSave.RequestAutoSave(false);
    }
}

bool GameManager::completeTopicResearch(Character& researcher, const ResearchItem& activity) {
    const TopicPtr topic = services.topics.findById(activity.topicId);
    if (!topic) {
        logger.WarnDefault("Failed to retrieve topic with id: " + activity.topicId);
        return false;
    }
    announceResult(services, researcher, topic->NameLocalized(),
                   localize("You have successfully researched a new topic: '{0}'."),
                   NotificationIconType::TopicResearch, topic->id);
    company->topics.push_back(topic);
    return true;
}

bool GameManager::completeItemResearch(Character& researcher, const ResearchItem& activity) {
    const auto found = std::ranges::find(company->availableResearch, activity.id, &ResearchItem::id);
    if (found == company->availableResearch.end()) {
        logger.WarnDefault("researchType == null. Failed to find item in company.availableResearch for item with id: " +
                           activity.id);
        return false;
    }
    // Copied before the erase, which invalidates the iterator.
    const ResearchItemPtr item = *found;
    company->availableResearch.erase(found);
    company->researchCompleted.push_back(item);

    // The size is read after the push, so 1 means the very first completed item. In the garage
    // each further item is reported too.
    if (company->researchCompleted.size() == 1 || company->currentLevel == OfficeLevel::GARAGE)
        services.telemetry.OnFtueResearchCompleted();
    announceResult(services, researcher, item->NameLocalized(), localize("You have successfully researched '{0}'."),
                   NotificationIconType::Research);
    // Compares pointers, not ids: it matches only if availableResearch holds the catalogue's own
    // object.
    if (item == services.research.CustomEngine)
        services.tutorial.researchedCustomEngine();
    else if (item->getEnginePoints() != 0)
        services.tutorial.researchedEnginePart();
    // Runs after the item has moved to researchCompleted, so the callback sees the company with
    // the research already done.
    if (item->complete)
        item->complete(*company);
    return true;
}

// An id that is unknown to the training catalogue skips the effects and the speech bubble, yet the
// trainee is still told to finish and the closing steps still run.
void GameManager::finishTraining(Character& trainee, const ResearchItem& activity) {
    const ResearchItemPtr training = services.training.findById(activity.id);
    trainee.finishTraining(training.get(), gameTime);
    if (training) {
        if (training->completeTraining)
            training->completeTraining(trainee);
        if (training->isSkillTraining)
            services.knowledge.setTrainingKnowledge(*training);
        if (activity.id != GAME_REPORT_ID)
            sayCompleted(services, trainee, titleOf(*training));
    }
    services.hooks.fire(BWK::Gameplay::TRAINING_FINISHED);
    services.research.checkForNewResearch();
    services.autoSave.RequestAutoSave(false);
    // Comes after the training's effects and the research check, so that any message they queued
    // is already waiting.
    showPendingNotifications();
}

} // namespace bwk
