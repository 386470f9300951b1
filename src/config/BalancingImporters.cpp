/*
 * Moves balancing data from JSON into the research, training and platform catalogues. For the
 * first two, a table pairs each key with the catalogue field it fills, and the same table drives
 * both reading and handing over: describe collects the items by key, then ToImportedType assigns
 * them and reports what was absent. Platforms have a fixed set of fields and need no table. A
 * single research item can also be built from its own JSON text.
 */
#include "config/BalancingImporters.h"

#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "foundation/json/Json.h"

#include <span>
#include <stdexcept>

namespace bwk {
namespace {

/// The key under which a catalogue's item stands in its file.
template <class Catalogue>
struct ItemKey {
    // Must point to text that outlives the table; the string literals used below do.
    const char* key;
    // Says which field to fill without being tied to an object, so the tables can be constants and
    // are applied to a catalogue later with the .* operator.
    ResearchItemPtr Catalogue::* field;
};

// A key must match the file's spelling exactly, capitals included, because it is looked up as it
// stands. Renaming one here without changing the file makes the item count as missing, and a new
// field is not filled until it has a row. The order of the rows is the order in which missing keys
// are reported.
constexpr ItemKey<Research> RESEARCH_KEYS[]{
    {"ResearchTopicItem", &Research::ResearchTopicItem},
    {"CustomEngine", &Research::CustomEngine},
    {"TargetAudience", &Research::TargetAudience},
    {"CasualGames", &Research::CasualGames},
    {"Marketing", &Research::Marketing},
    {"MediumSizeGames", &Research::MediumSizeGames},
    {"LargeSizeGames", &Research::LargeSizeGames},
    {"Sequels", &Research::Sequels},
    {"MultiGenre", &Research::MultiGenre},
    {"MultiPlatform", &Research::MultiPlatform},
    {"expansionPack", &Research::expansionPack},
    {"saveGame", &Research::saveGame},
    {"Multiplayer", &Research::Multiplayer},
    {"VideoPlayback", &Research::VideoPlayback},
    {"BasicPhysics", &Research::BasicPhysics},
    {"ModSupport", &Research::ModSupport},
    {"saveToCloud", &Research::saveToCloud},
    {"OnlinePlay", &Research::OnlinePlay},
    {"AdvancedPhysics", &Research::AdvancedPhysics},
    {"MMOSupport", &Research::MMOSupport},
    {"sdk", &Research::sdk},
    {"MultiPlatformOptimized", &Research::MultiPlatformOptimized},
    {"GameTutorials", &Research::GameTutorials},
    {"BetterUI", &Research::BetterUI},
    {"characterProgression", &Research::characterProgression},
    {"Achievements", &Research::Achievements},
    {"SkillTrees", &Research::SkillTrees},
    {"CoOp", &Research::CoOp},
    {"vrHeadset", &Research::vrHeadset},
    {"linearStory", &Research::linearStory},
    {"simpleCutScenes", &Research::simpleCutScenes},
    {"branchedStory", &Research::branchedStory},
    {"advancedCutScenes", &Research::advancedCutScenes},
    {"fullMotionVideo", &Research::fullMotionVideo},
    {"interactiveStory", &Research::interactiveStory},
    {"moralChoices", &Research::moralChoices},
    {"immersiveStoryTelling", &Research::immersiveStoryTelling},
    {"reactiveQuests", &Research::reactiveQuests},
    {"betterDialogs", &Research::betterDialogs},
    {"dialogueTree", &Research::dialogueTree},
    {"voiceOver", &Research::voiceOver},
    {"simpleBodyLanguage", &Research::simpleBodyLanguage},
    {"advancedBodyLanguage", &Research::advancedBodyLanguage},
    {"celebrityVoiceActing", &Research::celebrityVoiceActing},
    {"realisticBodyLanguage", &Research::realisticBodyLanguage},
    {"levelEditor", &Research::levelEditor},
    {"easterEggs", &Research::easterEggs},
    {"miniGames", &Research::miniGames},
    {"verticalDesign", &Research::verticalDesign},
    {"dynamicEnvironment", &Research::dynamicEnvironment},
    {"noLoadingScreens", &Research::noLoadingScreens},
    {"simpleAI", &Research::simpleAI},
    {"AI", &Research::AI},
    {"AICompanions", &Research::AICompanions},
    {"adversarySystem", &Research::adversarySystem},
    {"SelfLearningAI", &Research::SelfLearningAI},
    {"openWorld", &Research::openWorld},
    {"dayNightCycle", &Research::dayNightCycle},
    {"richBackStory", &Research::richBackStory},
    {"inclusiveCharacters", &Research::inclusiveCharacters},
    {"virtualEconomy", &Research::virtualEconomy},
    {"realisticWeather", &Research::realisticWeather},
    {"dynamicWorld", &Research::dynamicWorld},
    {"textGraphics", &Research::textGraphics},
    {"TwoDGraphicsV1", &Research::TwoDGraphicsV1},
    {"TwoDGraphicsV2", &Research::TwoDGraphicsV2},
    {"TwoDGraphicsV3", &Research::TwoDGraphicsV3},
    {"TwoDGraphicsV4", &Research::TwoDGraphicsV4},
    {"TwoDGraphicsV5", &Research::TwoDGraphicsV5},
    {"ThreeDGraphicsV1", &Research::ThreeDGraphicsV1},
    {"ThreeDGraphicsV2", &Research::ThreeDGraphicsV2},
    {"ThreeDGraphicsV3", &Research::ThreeDGraphicsV3},
    {"ThreeDGraphicsV4", &Research::ThreeDGraphicsV4},
    {"ThreeDGraphicsV5", &Research::ThreeDGraphicsV5},
    {"ThreeDGraphicsV6", &Research::ThreeDGraphicsV6},
    {"ThreeDGraphicsV7", &Research::ThreeDGraphicsV7},
    {"stereoScopic3D", &Research::stereoScopic3D},
    {"simpleSounds", &Research::simpleSounds},
    {"mono", &Research::mono},
    {"stereo", &Research::stereo},
    {"soundTrack", &Research::soundTrack},
    {"surround", &Research::surround},
    {"orchestralSoundtrack", &Research::orchestralSoundtrack},
    {"ProductPlacement1", &Research::ProductPlacement1},
    {"opportunityInternet", &Research::opportunityInternet},
    {"hardware", &Research::hardware},
    {"sublicenseEngines", &Research::sublicenseEngines},
    {"ownConvention", &Research::ownConvention},
    {"grid", &Research::grid},
    {"MMO", &Research::MMO},
    {"AAA", &Research::AAA},
    {"ThreeDGraphicsV6Project", &Research::ThreeDGraphicsV6Project},
    {"ThreeDGraphicsV7PRoject", &Research::ThreeDGraphicsV7PRoject},
    {"AAAMarketingCampaign", &Research::AAAMarketingCampaign},
    {"AAACustomHardware", &Research::AAACustomHardware},
};

// Follows the same rules as the research table: one row for each field to be filled, with the key
// spelled as in the file.
constexpr ItemKey<Training> TRAINING_KEYS[]{
    {"managementL1", &Training::managementL1},
    {"WelcomeTraining", &Training::WelcomeTraining},
    {"patchGame", &Training::patchGame},
    {"postMortem", &Training::postMortem},
    {"codingContest", &Training::codingContest},
    {"designSpecialist", &Training::designSpecialist},
    {"techSpecialist", &Training::techSpecialist},
    {"boostL1", &Training::boostL1},
    {"boostL2", &Training::boostL2},
    {"designTraining", &Training::designTraining},
    {"techTraining", &Training::techTraining},
    {"speedTraining", &Training::speedTraining},
    {"researchTraining", &Training::researchTraining},
    {"holisticTraining", &Training::holisticTraining},
    {"designTraining2", &Training::designTraining2},
    {"techTraining2", &Training::techTraining2},
    {"speedTraining2", &Training::speedTraining2},
    {"researchTraining2", &Training::researchTraining2},
    {"holisticTraining2", &Training::holisticTraining2},
    {"designTraining3", &Training::designTraining3},
    {"techTraining3", &Training::techTraining3},
    {"speedTraining3", &Training::speedTraining3},
    {"researchTraining3", &Training::researchTraining3},
};

// Picks the table by the type of the catalogue. It has no general body, so a further catalogue
// needs a table and a specialisation of its own before ItemsImportable can be used with it.
template <class Catalogue>
std::span<const ItemKey<Catalogue>> itemKeys();

template <>
std::span<const ItemKey<Research>> itemKeys() {
    return RESEARCH_KEYS;
}

template <>
std::span<const ItemKey<Training>> itemKeys() {
    return TRAINING_KEYS;
}

} // namespace

template <class Catalogue>
void ItemsImportable<Catalogue>::describe(JsonFields& fields) {
    // Walks the table and not the file, so the tables alone decide which keys are asked for.
    for (const auto& [key, field] : itemKeys<Catalogue>()) {
        // The lookup creates a null entry when the key is new, which gives the next line something
        // to fill. The map may thus hold null items, and ToImportedType has to allow for them.
        ResearchItemPtr& item = items[key];
        fields(key, item);
        try {
            // The call is made for its check alone and its result is dropped. Checking while the
            // file is being read lets the error name the key at fault, which a later caller could
            // no longer do.
            if (item && item->v)
                item->getBalanceClassIndex();
        } catch (const std::invalid_argument& problem) {
            // Turns the plain exception into a failure of this field; other kinds of exception
            // pass through unchanged.
            fields.fail(key, problem.what());
        }
    }
}

// Goes through the whole table even after a gap, so the caller gets a complete list and no field
// keeps an item from an earlier import.
template <class Catalogue>
std::vector<std::string> ItemsImportable<Catalogue>::ToImportedType(Catalogue& catalogue) const {
    std::vector<std::string> missingKeys;
    for (const auto& [key, field] : itemKeys<Catalogue>()) {
        const auto found = items.find(key);
        // Only the pointer is copied, so the catalogue refers to the very item that was read.
        catalogue.*field = found == items.end() ? nullptr : found->second;
        // Testing the field instead of the search covers both cases: a key that was never
        // collected and one whose item is null.
        if (!(catalogue.*field))
            missingKeys.emplace_back(key);
    }
    return missingKeys;
}

// The member functions are defined in this source file, so other files can link only against the
// versions instantiated here. A further catalogue needs its own line.
template class ItemsImportable<Research>;
template class ItemsImportable<Training>;

// Replaces the platform catalogue's three fields outright and adds nothing to what they held.
// Unlike the items, nothing is reported as missing here; the required lists are enforced while
// reading.
void PlatformsImportable::ToImportedType(Platforms& platforms) const {
    platforms.noPlatformsAvailablePlatform = noPlatformsAvailablePlatform;
    platforms.earlyPlatforms = earlyPlatforms;
    platforms.laterPlatforms = laterPlatforms;
}

void PlatformsImportable::describe(JsonFields& fields) {
    // The one key that the file may leave out, whereas both lists below must be there.
    fields("noPlatformsAvailablePlatform", noPlatformsAvailablePlatform);
    fields.required("earlyPlatforms", earlyPlatforms);
    fields.required("laterPlatforms", laterPlatforms);
}

void ResearchItemImportable::ToImportedType(ResearchItem& item) const {
    // The zeros must be set before the text is read. Values in the text then replace them, while a
    // text without these keys leaves 0, even if the item held something else before. Set
    // afterwards, they would wipe out what was read.
    item.v = 0;
    item.lastSpawnTick = 0;
    Json::readInto(json, item);
}

// Starts from a new item, so no value from an earlier one can remain, and fills it in the same way
// as an import into an existing item.
ResearchItemPtr ResearchItemImportable::CreateImportedType() const {
    auto item = std::make_shared<ResearchItem>();
    ToImportedType(*item);
    return item;
}

} // namespace bwk
