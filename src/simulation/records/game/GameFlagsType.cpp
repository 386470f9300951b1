/*
 * Pairs the members of three records with their JSON keys and passes them to a `JsonFields`
 * object. A game's flags are the outer record; the locked settings and the interview question hang
 * from it as optional members with a `describe` of their own. The functions keep no state and take
 * no decisions, so a member added to one of the structs stays out of the JSON until it gets a line
 * here.
 */
#include "simulation/records/game/GameFlagsType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void LockedSettingsType::describe(JsonFields& fields) {
    fields("topic", topic);
    fields("genre", genre);
    fields("secondGenre", secondGenre);
    fields("platform", platform);
    fields("targetAudience", targetAudience);
    // A map with an entry for each size, all false by default, so that one size can be locked
    // while the others stay open.
    fields("gameSize", gameSize);
    fields("mmo", mmo);
}

void GameInterviewOptions::describe(JsonFields& fields) {
    // A plain number has no empty state, so 0 is passed on like any other value, unlike the texts
    // below.
    fields("correctOption", correctOption);
    fields.nullWhenEmpty("gameDescr", gameDescr);
    fields.nullWhenEmpty("gameName", gameName);
    fields.nullWhenEmpty("option1", option1);
    fields.nullWhenEmpty("option2", option2);
}

// The key is a string of its own: a member can be renamed without touching existing saves, but a
// changed string no longer matches the key they contain.
void GameFlagsType::describe(JsonFields& fields) {
    fields("staffContribution", staffContribution);
    fields("salesAnomaly", salesAnomaly);
    fields("isDevTimeInitialized", isDevTimeInitialized);
    fields("devTime", devTime);
    fields("finished", finished);
    fields("featureResponsibility", featureResponsibility);
    fields("releaseReady", releaseReady);
    fields("devCompleted", devCompleted);
    fields("isExtensionPack", isExtensionPack);
    // Optional, so an absent amount stays distinct from an amount of 0.
    fields("miniBailoutAmount", miniBailoutAmount);
    fields("techLevel", techLevel);
    fields("bugsFixedTimestamp", bugsFixedTimestamp);
    fields("mmo", mmo);
    fields("interviewHyped", interviewHyped);
    fields("audienceMismatchShown", audienceMismatchShown);
    fields("topScore", topScore);
    fields("earlySalesEvent", earlySalesEvent);
    fields("postMortemCompleted", postMortemCompleted);
    // Absent means that there is no record of locks at all, which differs from a record whose
    // locks are all false.
    fields("lockedSettings", lockedSettings);
    fields("contractId", contractId);
    fields("royaltyRate", royaltyRate);
    fields("AAAMarketingCompleted", AAAMarketingCompleted);
    fields("AAACustomHardwareCompleted", AAACustomHardwareCompleted);
    fields("sameGenreTopic", sameGenreTopic);
    fields("psEnabled", psEnabled);
    fields("sequelsTooClose", sequelsTooClose);
    fields("usesSameEngineAsSequel", usesSameEngineAsSequel);
    fields("hasBetterEngineThanSequel", hasBetterEngineThanSequel);
    fields("trendModifier", trendModifier);
    fields("teamContribution", teamContribution);
    fields("scoreWithoutBrackets", scoreWithoutBrackets);
    fields("topScoreDecreased", topScoreDecreased);
    fields("newStaffIds", newStaffIds);
    fields("hasCustomName", hasCustomName);
    fields("isNewBetterEngine", isNewBetterEngine);
    fields("isNewCombination", isNewCombination);
    fields("isNewTopic", isNewTopic);
    fields("fansAtLaunch", fansAtLaunch);
    fields("isProfitable", isProfitable);
    fields("miniBailoutUsed", miniBailoutUsed);
    fields("gameInterviewQ2", gameInterviewQ2);
    fields("saleCancelled", saleCancelled);
    fields("noSalesEvents", noSalesEvents);
    fields("topScoreAchievementShown", topScoreAchievementShown);
    fields("saleFlags", saleFlags);
    fields("pGAEarned", pGAEarned);
    fields("pirated", pirated);
    fields("piracyRate", piracyRate);
    fields("drmStrength", drmStrength);
}

} // namespace bwk
