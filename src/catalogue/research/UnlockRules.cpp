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
    int level;
    Date notBefore = {1, 1, 1};
};

// None of these is found before the company can build engines; the discovery step sees to that.
constexpr FocusUnlock FOCUS_UNLOCKS[]{
    {&Research::Multiplayer, 4},
    {&Research::VideoPlayback, 5},
    {&Research::BasicPhysics, 6},
    {&Research::ModSupport, 6},
    {&Research::saveToCloud, 6, ONLINE_ERA},
    {&Research::OnlinePlay, 7},
    {&Research::AdvancedPhysics, 9},

    {&Research::GameTutorials, 2},
    {&Research::BetterUI, 3},
    {&Research::characterProgression, 4},
    {&Research::Achievements, 6, ONLINE_ERA},
    {&Research::SkillTrees, 7},
    {&Research::CoOp, 8},

    {&Research::simpleCutScenes, 3},
    {&Research::branchedStory, 4},
    {&Research::advancedCutScenes, 5},
    {&Research::fullMotionVideo, 6},
    {&Research::interactiveStory, 7},
    {&Research::moralChoices, 7},
    {&Research::immersiveStoryTelling, 8},
    {&Research::reactiveQuests, 9},

    {&Research::betterDialogs, 3},
    {&Research::dialogueTree, 4},
    {&Research::voiceOver, 6},
    {&Research::simpleBodyLanguage, 6},
    {&Research::advancedBodyLanguage, 7},
    {&Research::celebrityVoiceActing, 8},
    {&Research::realisticBodyLanguage, 9},

    {&Research::levelEditor, 3},
    {&Research::easterEggs, 5},
    {&Research::miniGames, 6},
    {&Research::dynamicEnvironment, 7},
    {&Research::noLoadingScreens, 8},

    {&Research::simpleAI, 2},
    {&Research::AI, 4},
    {&Research::AICompanions, 5},
    {&Research::SelfLearningAI, 9},

    {&Research::openWorld, 3},
    {&Research::dayNightCycle, 4},
    {&Research::richBackStory, 5},
    {&Research::virtualEconomy, 6},
    {&Research::realisticWeather, 7},
    {&Research::dynamicWorld, 8},

    {&Research::stereoScopic3D, 7},

    {&Research::mono, 2},
    {&Research::stereo, 4},
    {&Research::surround, 6},
    {&Research::orchestralSoundtrack, 7},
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
        ResearchItem& feature = *(research.*unlock.feature);
        feature.canResearch = [&levels, &unlock, area = feature.category,
                               isDue = fromDate(unlock.notBefore)](const Company& company) {
            return levels.getMissionLevel(area) >= unlock.level && isDue(company);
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
