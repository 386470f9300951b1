#include "catalogue/research/UnlockRules.h"

#include "catalogue/FindById.h"
#include "catalogue/research/Research.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/helpers/Lists.h"
#include "simulation/RulesServices.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {
namespace {

using Rule = std::function<bool(const Company&)>;

/// The level of a graphics style or of copy protection that leads to its next version.
constexpr int NEXT_VERSION_LEVEL = 3;
constexpr std::int64_t LARGE_GAME_FANS = 140'000;
constexpr std::size_t LARGE_GAME_STAFF = 5;
constexpr std::size_t MEDIUM_GAME_STAFF = 2;
/// The features that need an online world arrive no earlier than this.
constexpr Date ONLINE_ERA{13, 1, 1};

/// A feature that comes with experience in its focus area.
struct FocusUnlock {
    ResearchItemPtr Research::* feature;
    const char* area;
    int level;
    Date notBefore = {1, 1, 1};
};

// None of these is found before the company can build engines; the discovery step sees to that.
constexpr FocusUnlock FOCUS_UNLOCKS[]{
    {&Research::Multiplayer, "Engine", 4},
    {&Research::VideoPlayback, "Engine", 5},
    {&Research::BasicPhysics, "Engine", 6},
    {&Research::ModSupport, "Engine", 6},
    {&Research::saveToCloud, "Engine", 6, ONLINE_ERA},
    {&Research::OnlinePlay, "Engine", 7},
    {&Research::AdvancedPhysics, "Engine", 9},

    {&Research::GameTutorials, "Gameplay", 2},
    {&Research::BetterUI, "Gameplay", 3},
    {&Research::characterProgression, "Gameplay", 4},
    {&Research::Achievements, "Gameplay", 6, ONLINE_ERA},
    {&Research::SkillTrees, "Gameplay", 7},
    {&Research::CoOp, "Gameplay", 8},

    {&Research::simpleCutScenes, "Story/Quests", 3},
    {&Research::branchedStory, "Story/Quests", 4},
    {&Research::advancedCutScenes, "Story/Quests", 5},
    {&Research::fullMotionVideo, "Story/Quests", 6},
    {&Research::interactiveStory, "Story/Quests", 7},
    {&Research::moralChoices, "Story/Quests", 7},
    {&Research::immersiveStoryTelling, "Story/Quests", 8},
    {&Research::reactiveQuests, "Story/Quests", 9},

    {&Research::betterDialogs, "Dialogs", 3},
    {&Research::dialogueTree, "Dialogs", 4},
    {&Research::voiceOver, "Dialogs", 6},
    {&Research::simpleBodyLanguage, "Dialogs", 6},
    {&Research::advancedBodyLanguage, "Dialogs", 7},
    {&Research::celebrityVoiceActing, "Dialogs", 8},
    {&Research::realisticBodyLanguage, "Dialogs", 9},

    {&Research::levelEditor, "Level Design", 3},
    {&Research::easterEggs, "Level Design", 5},
    {&Research::miniGames, "Level Design", 6},
    {&Research::dynamicEnvironment, "Level Design", 7},
    {&Research::noLoadingScreens, "Level Design", 8},

    {&Research::simpleAI, "AI", 2},
    {&Research::AI, "AI", 4},
    {&Research::AICompanions, "AI", 5},
    {&Research::SelfLearningAI, "AI", 9},

    {&Research::openWorld, "World Design", 3},
    {&Research::dayNightCycle, "World Design", 4},
    {&Research::richBackStory, "World Design", 5},
    {&Research::virtualEconomy, "World Design", 6},
    {&Research::realisticWeather, "World Design", 7},
    {&Research::dynamicWorld, "World Design", 8},

    {&Research::stereoScopic3D, "Graphic", 7},

    {&Research::mono, "Sound", 2},
    {&Research::stereo, "Sound", 4},
    {&Research::surround, "Sound", 6},
    {&Research::orchestralSoundtrack, "Sound", 7},
};

/// By the company's calendar: unlock dates are the same in a game of any length.
Rule fromDate(Date date) {
    return [date](const Company& company) { return company.isLaterOrEqualThan(date.year, date.month, date.week); };
}

Rule afterStory(const char* storyId) {
    return
        [storyId](const Company& company) { return BWKExtensions::contains(company.scheduledStoriesShown, storyId); };
}

Rule withFlag(bool CompanyFlagsType::* flag) {
    return [flag](const Company& company) { return company.flags.*flag; };
}

void attachFocusRules(Research& research, const LevelCalculator& levels) {
    for (const FocusUnlock& unlock : FOCUS_UNLOCKS) {
        (research.*unlock.feature)->canResearch = [&levels, &unlock,
                                                   isDue = fromDate(unlock.notBefore)](const Company& company) {
            return levels.getMissionLevel(unlock.area) >= unlock.level && isDue(company);
        };
    }
}

/// Each version after the first comes with experience in the one before it.
void chainVersions(const ResearchItems& versions, const Rule& precondition = {}) {
    for (std::size_t index = 1; index < versions.size(); ++index) {
        versions[index]->canResearch = [previous = versions[index - 1], precondition](const Company& company) {
            return LevelCalculator::getLevel(previous->experience) >= NEXT_VERSION_LEVEL &&
                   (!precondition || precondition(company));
        };
    }
}

void attachVersionRules(Research& research) {
    chainVersions({research.TwoDGraphicsV2, research.TwoDGraphicsV3, research.TwoDGraphicsV4, research.TwoDGraphicsV5});
    chainVersions({research.TwoDGraphicsV2, research.ThreeDGraphicsV1, research.ThreeDGraphicsV2,
                   research.ThreeDGraphicsV3, research.ThreeDGraphicsV4, research.ThreeDGraphicsV5});
    research.DRMV1->canResearch = withFlag(&CompanyFlagsType::pirateMode);
    chainVersions(research.DRMItems(), research.DRMV1->canResearch);
}

void attachSpecialFeatureRules(Research& research) {
    research.vrHeadset->canResearch = withFlag(&CompanyFlagsType::visoriusAnnounced);
    research.MultiPlatformOptimized->canResearch = withFlag(&CompanyFlagsType::multiPlatformOptimizeResearchAvailable);
    research.MMOSupport->canResearch = &Company::canDevelopMMOGames;
    research.sdk->canResearch = [&research](const Company& company) {
        return company.hasResearched(research.sublicenseEngines);
    };

    // These work by being part of the engine, and are no features to pick for a game.
    for (const ResearchItemPtr& part : {research.MMOSupport, research.sdk, research.MultiPlatformOptimized})
        part->canUse = [](const Game*) { return false; };

    const ResearchItems deepEnough{research.ThreeDGraphicsV3, research.ThreeDGraphicsV4, research.ThreeDGraphicsV5,
                                   research.ThreeDGraphicsV6, research.ThreeDGraphicsV7};
    research.stereoScopic3D->canUse = [deepEnough](const Game* game) {
        return game && std::ranges::any_of(deepEnough, [game](const ResearchItemPtr& style) {
                   return findById(game->features, style->id) != nullptr;
               });
    };
}

void attachAbilityRules(Research& research, Tutorial& tutorial) {
    research.TargetAudience->canResearch = afterStory("TargetAudiences");
    research.Marketing->canResearch = afterStory("MarketingStory");
    research.Marketing->complete = [&tutorial](Company&) { tutorial.marketingUnlocked(); };

    research.CasualGames->canResearch = fromDate({3, 10, 1});
    research.Sequels->canResearch = fromDate({8, 6, 1});
    research.MultiGenre->canResearch = fromDate({12, 8, 1});
    research.MultiPlatform->canResearch = fromDate({17, 2, 1});

    research.MediumSizeGames->canResearch = [](const Company& company) {
        return company.staff.size() >= MEDIUM_GAME_STAFF;
    };
    research.LargeSizeGames->canResearch = [](const Company& company) {
        return company.fans() > LARGE_GAME_FANS && company.staff.size() >= LARGE_GAME_STAFF;
    };
    research.expansionPack->canResearch = [](const Company& company) {
        return company.canDevelopMMOGames() && company.isMMOInSale();
    };
}

} // namespace

void attachUnlockRules(Research& research, RulesServices& services) {
    attachFocusRules(research, services.levelCalculator);
    attachVersionRules(research);
    attachSpecialFeatureRules(research);
    attachAbilityRules(research, services.tutorial);
}

} // namespace bwk
