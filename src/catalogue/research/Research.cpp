/*
 * Holds the catalogue of research items and answers questions about it: which items belong
 * together, which category a text means, and what a feature costs in a given game. `Initialize`
 * makes the copy-protection items, has the rules attached and joins the lists into `allItems`, the
 * list that the search by id goes through. The list methods build a fresh vector from the named
 * members on each call, and their order carries over into `allItems`. Category questions go
 * through one table whose rows are matched to the enum by position.
 */
#include "catalogue/research/Research.h"

#include "catalogue/FindById.h"
#include "catalogue/research/LabProjectRules.h"
#include "catalogue/research/UnlockRules.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/game/Game.h"

#include <cmath>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Research"};

// One row of the category table. The row's position stands for the enum value, so rows and
// enumerators have to be added, removed or moved together.
struct CategoryInfo {
    std::string_view name;
    /// Null for a category that lists nothing.
    const char* displayName;
    // A pointer to a member function, so that the constant table can serve any `Research` object.
    // Null marks a category without a list.
    ResearchItems (Research::*items)() const;
};

/// In the order of `ResearchCategory`.
constexpr CategoryInfo CATEGORIES[]{
    {"AI", translatable("A.I."), &Research::aiItems},
    {"Cash", nullptr, nullptr},
    {"Dialogues", translatable("Dialogues"), &Research::dialogItems},
    {"Engine", translatable("Engine"), &Research::engineItems},
    {"Gameplay", translatable("Gameplay"), &Research::gameplayItems},
    {"General", translatable("General"), &Research::BasicItems},
    {"Graphic", translatable("Graphic"), &Research::graphicItems},
    {"LevelDesign", "Level Design", &Research::levelDesignItems},
    {"Research", nullptr, nullptr},
    {"Sound", translatable("Sound"), &Research::soundItems},
    {"Story", translatable("Story/Quests"), &Research::storyItems},
    {"WorldDesign", "World Design", &Research::worldDesignItems},
};

/// The focus areas whose id or name is not simply that of their category.
constexpr std::pair<std::string_view, ResearchCategory> CATEGORY_ALIASES[]{
    {"Story/Quests", ResearchCategory::Story},
    {"Dialogs", ResearchCategory::Dialogues},
    {"Artificial Intelligence", ResearchCategory::AI},
};

// Costs for a particular game are rounded down to a multiple of this.
constexpr double DEV_COST_STEP = 1000;

// Looks up the row by the number of the enum value. `Cash` and `Research` have no list, so they
// are logged and give null, which both callers turn into an empty result.
const CategoryInfo* listedCategory(ResearchCategory category) {
    const CategoryInfo& info = CATEGORIES[static_cast<int>(category)];
    // The rows without a list are also those without a display name, so this one test keeps a null
    // name from reaching `localize` as well.
    if (info.items)
        return &info;
    logger.ErrorDefault("Invalid category: " + std::string(info.name));
    return nullptr;
}

// Numbers the items by their place in the list, starting at 1: the third one given becomes V3.
// Callers must therefore pass every version, in ascending order, and none may be null.
void nameVersions(const ResearchItems& versions, std::string_view pattern) {
    int version = 0;
    for (const ResearchItemPtr& item : versions)
        item->name = BWKExtensions::format(BWKExtensions::localize(pattern), ++version);
}

} // namespace

void Research::Initialize() {
    int version = 0;
    // The versions run from 1 to 6, which gives balance classes 2 to 12. `showXPGain` is set here
    // because the factory turns it off.
    for (ResearchItemPtr* drm : {&DRMV1, &DRMV2, &DRMV3, &DRMV4, &DRMV5, &DRMV6}) {
        *drm = ResearchItem::GetDrmResearchItem(++version);
        (*drm)->group = "drm";
        (*drm)->showXPGain = true;
    }
    attachUnlockRules(*this, services);
    attachLabProjectRules(*this);

    // The list copies the pointers, so the project members must be filled by now. A member that is
    // given another item later would leave the old one in the list.
    bigProjectsList = {AAAMarketingCampaign,
                       AAACustomHardware,
                       ownConvention,
                       opportunityInternet,
                       grid,
                       ThreeDGraphicsV6Project,
                       ThreeDGraphicsV7PRoject,
                       sublicenseEngines,
                       hardware,
                       MMO,
                       AAA};
    // Emptying the list first keeps a second call from entering every item twice.
    allItems.clear();
    // `StartEngineParts` is left out because its three items already come with the graphic and
    // sound lists. `ProductPlacement1` is in no list of its own, so it is added singly to let
    // `findById` reach it.
    for (const ResearchItems& items : {BasicItems(), engineItems(), gameplayItems(), storyItems(), dialogItems(),
                                       levelDesignItems(), aiItems(), worldDesignItems(), graphicItems(), soundItems(),
                                       SpecialItems(), ResearchItems{ProductPlacement1}, DRMItems()})
        allItems.insert(allItems.end(), items.begin(), items.end());

    OnInitializeLocalization();
}

// Formats each name afresh from the English pattern, so it can run any number of times. Ids stay
// as they are, which keeps searches by id working after a change of language. The copy-protection
// items must exist already, since their names are written through the pointers.
void Research::OnInitializeLocalization() {
    nameVersions({TwoDGraphicsV1, TwoDGraphicsV2, TwoDGraphicsV3, TwoDGraphicsV4, TwoDGraphicsV5}, "2D Graphics V{0}");
    nameVersions({ThreeDGraphicsV1, ThreeDGraphicsV2, ThreeDGraphicsV3, ThreeDGraphicsV4, ThreeDGraphicsV5,
                  ThreeDGraphicsV6, ThreeDGraphicsV7},
                 "3D Graphics V{0}");
    nameVersions(DRMItems(), ResearchItem::DRM_NAME);
}

ResearchItemPtr Research::findById(std::string_view id) const {
    return bwk::findById(allItems, id);
}

// Projects and items are searched separately: `ThreeDGraphicsV6Project` is found here, the feature
// `ThreeDGraphicsV6` only through `findById`.
ResearchItemPtr Research::findProjectById(std::string_view id) const {
    return bwk::findById(bigProjectsList, id);
}

ResearchItems Research::BasicItems() const {
    return {ResearchTopicItem, CustomEngine};
}

ResearchItems Research::engineItems() const {
    return {saveGame,    Multiplayer, VideoPlayback, BasicPhysics,          OnlinePlay, AdvancedPhysics, MMOSupport,
            saveToCloud, ModSupport,  sdk,           MultiPlatformOptimized};
}

ResearchItems Research::gameplayItems() const {
    return {GameTutorials, BetterUI, Achievements, characterProgression, SkillTrees, CoOp, vrHeadset};
}

ResearchItems Research::storyItems() const {
    return {linearStory,      branchedStory, simpleCutScenes,       advancedCutScenes, fullMotionVideo,
            interactiveStory, moralChoices,  immersiveStoryTelling, reactiveQuests};
}

ResearchItems Research::dialogItems() const {
    return {betterDialogs,        dialogueTree,         voiceOver, simpleBodyLanguage, advancedBodyLanguage,
            celebrityVoiceActing, realisticBodyLanguage};
}

ResearchItems Research::levelDesignItems() const {
    return {levelEditor, easterEggs, miniGames, dynamicEnvironment, noLoadingScreens, verticalDesign};
}

ResearchItems Research::aiItems() const {
    return {AI, AICompanions, SelfLearningAI, adversarySystem};
}

ResearchItems Research::worldDesignItems() const {
    return {openWorld,        dayNightCycle, richBackStory,      virtualEconomy,
            realisticWeather, dynamicWorld,  inclusiveCharacters};
}

ResearchItems Research::graphicItems() const {
    return {textGraphics,     TwoDGraphicsV1,   TwoDGraphicsV2,   TwoDGraphicsV3,   TwoDGraphicsV4,
            TwoDGraphicsV5,   ThreeDGraphicsV1, ThreeDGraphicsV2, ThreeDGraphicsV3, ThreeDGraphicsV4,
            ThreeDGraphicsV5, ThreeDGraphicsV6, ThreeDGraphicsV7, stereoScopic3D};
}

ResearchItems Research::soundItems() const {
    return {simpleSounds, mono, stereo, soundTrack, surround, orchestralSoundtrack};
}

ResearchItems Research::SpecialItems() const {
    return {TargetAudience, MediumSizeGames, LargeSizeGames, Sequels,      CasualGames,
            Marketing,      MultiGenre,      expansionPack,  MultiPlatform};
}

// Holds null pointers until `Initialize` has made the items. The order matters, because
// `OnInitializeLocalization` numbers them by position.
ResearchItems Research::DRMItems() const {
    return {DRMV1, DRMV2, DRMV3, DRMV4, DRMV5, DRMV6};
}

ResearchItems Research::StartEngineParts() const {
    return {textGraphics, TwoDGraphicsV1, simpleSounds};
}

// Copy protection is listed under `Engine` although `engineItems` does not contain it, so that
// category is answered before the table is asked. A category without a list gives an empty result.
ResearchItems Research::GetByCategory(ResearchCategory category) const {
    if (category == ResearchCategory::Engine)
        return BWKExtensions::concat(engineItems(), DRMItems());
    const CategoryInfo* info = listedCategory(category);
    return info ? (this->*info->items)() : ResearchItems();
}

std::string Research::GetCategoryDisplayName(ResearchCategory category) {
    const CategoryInfo* info = listedCategory(category);
    return info ? BWKExtensions::localize(info->displayName) : std::string();
}

// Accepts an enum name, the same name with a space, or one of the aliases; case matters. Anything
// else quietly becomes `General`, as happens with "DRM", the category of the copy-protection
// items.
ResearchCategory Research::GetCategory(std::string_view categoryText) {
    for (const auto& [alias, category] : CATEGORY_ALIASES) {
        if (alias == categoryText)
            return category;
    }
    // The aliases were compared with the text as given; only now is the space dropped, so that
    // "Level Design" matches the row "LevelDesign".
    const std::string name = StringExtensions::Replace(categoryText, " ", "");
    const auto* found = std::ranges::find(CATEGORIES, name, &CategoryInfo::name);
    // The distance from the start of the table is the enum value: "LevelDesign" is found at index
    // 7, which is `ResearchCategory::LevelDesign`.
    return found == std::end(CATEGORIES) ? ResearchCategory::General
                                         : static_cast<ResearchCategory>(found - CATEGORIES);
}

// Unlike the overload that takes a reference, this one accepts null, logs it and falls back to
// `General`.
ResearchCategory Research::GetCategory(const ResearchItemPtr& item) {
    if (item)
        return GetCategory(*item);
    logger.ErrorDefault("item == null. Returning default category.");
    return ResearchCategory::General;
}

// Without a game the item's own price is returned unrounded. With one, it is scaled by the factors
// for game size and platforms.
double Research::getDevCost(const ResearchItem& item, const Game* game) const {
    if (!game)
        return item.getDevCost();
    const General& general = services.general;
    const double cost = item.getDevCost() * general.GetGameSizeDurationFactor(game->gameSize) *
                        general.getMultiPlatformDurationFactor(*game);
    // Rounds down, never up: a price of 30,000 with factors of 1.5 and 1.1 comes to 49,500 and is
    // charged as 49,000. A result below 1,000 becomes 0.
    return std::floor(cost / DEV_COST_STEP) * DEV_COST_STEP;
}

} // namespace bwk
