/*
 * Ties the configuration structs to their JSON keys. Each describe function lists its keys once,
 * and that one list serves both reading and writing, since the JsonFields object knows the
 * direction. GameConfig::describe is the root: it passes its plain values straight on and hands
 * over nested structs, whose keys are listed in their own describe functions. Keys passed through
 * required have to be present, while the others may be left out, and the member then keeps its
 * default from the header.
 */
#include "config/GameConfig.h"
#include "foundation/json/JsonFields.h"

#include <algorithm>

namespace bwk {
namespace {

// Colours travel as hex text. On writing, the text is filled from the colour first; on reading, it
// starts empty, so a key that supplies nothing leaves the colour as it was.
void describeColor(JsonFields& fields, std::string_view key, Color& color) {
    std::string hex;
    if (fields.writing())
        hex = color.hex();
    fields(key, hex);
    if (fields.writing() || hex.empty())
        return;
    const std::optional<Color> parsed = Color::parse(hex);
    if (!parsed)
        fields.fail(key, "expected a colour such as \"#f2a541\"");
    // Dereferencing needs a parsed value, so this line counts on fail not returning.
    color = *parsed;
}

} // namespace

// The unnamed parameter only selects the overload by its type. The names stand in enumerator
// order, Weak 0 to Strong 2, so a new enumerator needs its name at the same position. The array is
// static because the returned view must outlive the call.
JsonEnumNames jsonEnumNames(ERatingType) {
    static constexpr std::string_view names[] = {"Weak", "Average", "Strong"};
    return names;
}

// Follows the order of EHypeLevel, which runs downwards: High is 0 and Low is 2.
JsonEnumNames jsonEnumNames(EHypeLevel) {
    static constexpr std::string_view names[] = {"High", "Medium", "Low"};
    return names;
}

void GameRating::describe(JsonFields& fields) {
    fields.required("starting", starting);
    fields("ending", ending);
    fields.required("typeOfRating", typeOfRating);
}

// On reading, the list must hold at least one Average and one Strong band. A missing Weak band is
// accepted, and so are several bands of one type, because only a count of zero fails.
void GameRatingConfig::describe(JsonFields& fields) {
    fields.required("ratings", ratings);
    for (const ERatingType needed : {ERatingType::Average, ERatingType::Strong}) {
        if (fields.reading() && std::ranges::count(ratings, needed, &GameRating::typeOfRating) == 0)
            fields.fail("ratings", "needs an Average and a Strong band");
    }
}

void HypeData::describe(JsonFields& fields) {
    fields("hypeLevel", hypeLevel);
    fields("localizationKey", localizationKey);
    fields("startingValue", startingValue);
    fields("endingValue", endingValue);
}

void HypeConfig::describe(JsonFields& fields) {
    fields("hypes", hypes);
}

// The version and build number live in the nested buildInfo, but their keys sit flat beside
// buildConfiguration.
void BuildHelperConfig::describe(JsonFields& fields) {
    fields("appVersion", buildInfo.appVersion);
    fields("buildNumber", buildInfo.buildNumber);
    fields("buildConfiguration", buildConfiguration);
}

void ScrollViewConfig::describe(JsonFields& fields) {
    fields("inertia", inertia);
    fields("decelerationRate", decelerationRate);
    fields("multiSwipeVelocityFactors", multiSwipeVelocityFactors);
    fields("minVelocityBeforeReset", minVelocityBeforeReset);
    fields("multiSwipeTouchThreshold", multiSwipeTouchThreshold);
    fields("isScrollbarsAutoHiding", isScrollbarsAutoHiding);
    fields("scrollbarsAutoHidingVelocityThreshold", scrollbarsAutoHidingVelocityThreshold);
    fields("scrollbarsFadeDuration", scrollbarsFadeDuration);
    fields("performManualScrollbarsUpdate", performManualScrollbarsUpdate);
}

// Leaves out genresConfig, which has its own file, and pictureNames, which is filled through
// addPicture. A new tuning value needs a line here, or the file cannot override its default.
void GameConfig::describe(JsonFields& fields) {
    fields("isRelease", isRelease);
    fields("isVerboseResourceManager", isVerboseResourceManager);
    fields("useCompactCashLog", useCompactCashLog);
    fields("isMenuFullyUnlocked", isMenuFullyUnlocked);
    fields("isAllStreamersUnlocked", isAllStreamersUnlocked);
    fields.required("buildHelperConfig", buildHelperConfig);
    fields("saveGamePaths", saveGamePaths);

    fields("defaultGameLengthModifier", defaultGameLengthModifier);
    fields("isNewGameInterviewSystem", isNewGameInterviewSystem);
    fields("rateAppScoreThreshold", rateAppScoreThreshold);
    fields("rateAppGameYearThreshold", rateAppGameYearThreshold);
    fields("rateAppWeeksUntilFired", rateAppWeeksUntilFired);
    fields.required("gameRatingConfig", gameRatingConfig);
    fields.required("hypesConfig", hypesConfig);

    fields("balancingResearch", balancingResearch);
    fields("balancingTraining", balancingTraining);
    fields("balancingPlatforms", balancingPlatforms);

    fields("defaultCharacterLimit", defaultCharacterLimit);
    fields("companyNameCharacterLimit", companyNameCharacterLimit);
    fields("playerNameCharacterLimit", playerNameCharacterLimit);
    fields("gameNameCharacterLimit", gameNameCharacterLimit);
    fields("engineNameCharacterLimit", engineNameCharacterLimit);
    fields("consoleNameCharacterLimit", consoleNameCharacterLimit);

    fields("notificationGameInterviewAppearProgress", notificationGameInterviewAppearProgress);
    fields("notificationGameInterviewAppearProgressMax", notificationGameInterviewAppearProgressMax);
    fields("notificationGameInterviewBlinkProgress", notificationGameInterviewBlinkProgress);
    fields("notificationGameInterviewDisappearProgress", notificationGameInterviewDisappearProgress);

    fields("notificationLifeTime", notificationLifeTime);
    fields("notificationMandatoryDelay", notificationMandatoryDelay);
    fields("tutorialOverlayDelay", tutorialOverlayDelay);
    fields("speechBubbleDuration", speechBubbleDuration);
    fields("buttonLockDurationAfterClick", buttonLockDurationAfterClick);
    fields("buttonShakeDuration", buttonShakeDuration);
    fields("buttonPulsateDuration", buttonPulsateDuration);

    fields("targetFrameRateHigh", targetFrameRateHigh);
    fields("targetFrameRateDefault", targetFrameRateDefault);
    fields("globalScrollViewConfig", globalScrollViewConfig);
    // Colours go through the helper because their JSON form is a hex string.
    describeColor(fields, "colorSelectedItem", colorSelectedItem);
    describeColor(fields, "colorCostsTooHigh", colorCostsTooHigh);
    describeColor(fields, "audienceColorY", audienceColorY);
    describeColor(fields, "audienceColorE", audienceColorE);
    describeColor(fields, "audienceColorM", audienceColorM);
    describeColor(fields, "colorHandsBlack", colorHandsBlack);
    describeColor(fields, "colorHandsYellow", colorHandsYellow);
    fields("spriteCorvantis", spriteCorvantis);
    fields("spriteCake", spriteCake);
    fields("faceGenericFemaleSVG", faceGenericFemaleSVG);
    fields("faceGenericMaleSVG", faceGenericMaleSVG);
}

} // namespace bwk
