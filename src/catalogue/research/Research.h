#pragma once

#include "catalogue/research/ResearchCategory.h"
#include "catalogue/research/ResearchItem.h"

#include <array>
#include <string>
#include <string_view>

namespace bwk {

struct RulesServices;

/// Everything a company can research, in the office or in its labs, and the rules for when it comes across each item.
/// `ResearchImportable` fills the named items; `Initialize` must follow every import.
class Research {
public:
    /// The names on one page of the notice of new research.
    static constexpr int NUMBER_OF_RESEARCH_ENTRIES = 7;
    /// The unknown topics on offer at a time.
    static constexpr int TOPICS_VISIBLE = 4;
    static constexpr int FACTOR_FOR_NEW_COMBINATIONS = 2;
    static constexpr std::array categoryOrder{
        ResearchCategory::Engine,      ResearchCategory::Gameplay,    ResearchCategory::Story,
        ResearchCategory::Dialogues,   ResearchCategory::LevelDesign, ResearchCategory::AI,
        ResearchCategory::WorldDesign, ResearchCategory::Graphic,     ResearchCategory::Sound};

    explicit Research(RulesServices& services) : services(services) {}

    /// Attaches the rules, makes the copy-protection items and builds the lists.
    void Initialize();
    /// Renames the numbered items in the current language. The controller calls it when the language changes.
    void OnInitializeLocalization();

    // Discovery.
    /// Makes available whatever the current company has newly unlocked, and tells the player in one notice.
    void checkForNewResearch();
    /// Announces lab projects that have become possible, each once per company.
    void _checkForNewLabResearch(Company& company);

    // Lists.
    const ResearchItems& getAllItems() const { return allItems; }
    const ResearchItems& bigProjects() const { return bigProjectsList; }
    /// Null when no item has the id. Lab projects are no items.
    ResearchItemPtr findById(std::string_view id) const;
    ResearchItemPtr findProjectById(std::string_view id) const;
    ResearchItems BasicItems() const;
    ResearchItems engineItems() const;
    ResearchItems gameplayItems() const;
    ResearchItems storyItems() const;
    ResearchItems dialogItems() const;
    ResearchItems levelDesignItems() const;
    ResearchItems aiItems() const;
    ResearchItems worldDesignItems() const;
    ResearchItems graphicItems() const;
    ResearchItems soundItems() const;
    ResearchItems SpecialItems() const;
    ResearchItems DRMItems() const;
    /// What every game can use, with or without an engine.
    ResearchItems StartEngineParts() const;

    // Categories.
    ResearchItems GetByCategory(ResearchCategory category) const;
    static std::string GetCategoryDisplayName(ResearchCategory category);
    static ResearchCategory GetCategory(std::string_view categoryText);
    static ResearchCategory GetCategory(const ResearchItem& item) { return GetCategory(item.category); }
    static ResearchCategory GetCategory(const ResearchItemPtr& item);

    // An item's figures.
    static int getPointsCost(const ResearchItem& item) { return item.getPointsCost(); }
    static double getDuration(const ResearchItem& item) { return item.getDuration(); }
    static double getResearchCost(const ResearchItem& item) { return item.getResearchCost(); }
    static double getEngineCost(const ResearchItem& item) { return item.getEngineCost(); }
    static int getEnginePoints(const ResearchItem& item) { return item.getEnginePoints(); }
    /// What a feature adds to the cost of a game, in whole thousands; its plain price without a game.
    double getDevCost(const ResearchItem& item, const Game* game) const;

    /// Every item but the lab projects, in the order of discovery.
    ResearchItems allItems;
    ResearchItems bigProjectsList;

    // General research.
    ResearchItemPtr ResearchTopicItem, CustomEngine;
    ResearchItemPtr TargetAudience, MediumSizeGames, LargeSizeGames, Sequels, CasualGames, Marketing, MultiGenre,
        expansionPack, MultiPlatform;

    // Features, a line for each focus area.
    ResearchItemPtr saveGame, Multiplayer, VideoPlayback, BasicPhysics, OnlinePlay, AdvancedPhysics, MMOSupport,
        saveToCloud, ModSupport, sdk, MultiPlatformOptimized;
    ResearchItemPtr GameTutorials, BetterUI, Achievements, characterProgression, SkillTrees, CoOp, vrHeadset;
    ResearchItemPtr linearStory, branchedStory, simpleCutScenes, advancedCutScenes, fullMotionVideo, interactiveStory,
        moralChoices, immersiveStoryTelling, reactiveQuests;
    ResearchItemPtr betterDialogs, dialogueTree, voiceOver, simpleBodyLanguage, advancedBodyLanguage,
        celebrityVoiceActing, realisticBodyLanguage;
    ResearchItemPtr levelEditor, easterEggs, miniGames, dynamicEnvironment, noLoadingScreens, verticalDesign;
    /// `simpleAI` stands in no list, so it is never offered: opponents that follow a script need no research.
    ResearchItemPtr simpleAI, AI, AICompanions, SelfLearningAI, adversarySystem;
    ResearchItemPtr openWorld, dayNightCycle, richBackStory, virtualEconomy, realisticWeather, dynamicWorld,
        inclusiveCharacters;
    ResearchItemPtr textGraphics, TwoDGraphicsV1, TwoDGraphicsV2, TwoDGraphicsV3, TwoDGraphicsV4, TwoDGraphicsV5,
        ThreeDGraphicsV1, ThreeDGraphicsV2, ThreeDGraphicsV3, ThreeDGraphicsV4, ThreeDGraphicsV5, ThreeDGraphicsV6,
        ThreeDGraphicsV7, stereoScopic3D;
    /// `soundTrack` has no rule that leads to it, so it is never offered either.
    ResearchItemPtr simpleSounds, mono, stereo, soundTrack, surround, orchestralSoundtrack;

    /// Never researched: a sponsor hands it out.
    ResearchItemPtr ProductPlacement1;
    /// Copy protection, made by `Initialize`.
    ResearchItemPtr DRMV1, DRMV2, DRMV3, DRMV4, DRMV5, DRMV6;

    // Lab projects.
    ResearchItemPtr AAAMarketingCampaign, AAACustomHardware, ownConvention, opportunityInternet, grid,
        ThreeDGraphicsV6Project, ThreeDGraphicsV7PRoject, sublicenseEngines, hardware, MMO, AAA;

private:
    ResearchItems findNewItems(const Company& company) const;

    RulesServices& services;
};

} // namespace bwk
