/*
 * Maps a game to its JSON form in one function for both directions, with the catalogue's records
 * already reduced to ids. Keys often differ from the members behind them: `amountSold` holds
 * `unitsSold`, and several sales keys hold cash. The key is what links a value to older saves, so
 * it has to stay when a member is renamed. One helper translates between an optional member and a
 * plain number in the text.
 */
#include "persistence/records/SaveDataGame.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/json/JsonFields.h"

namespace bwk {
namespace {

// Binds an optional number through a plain one, so that absence is written as 0 and 0 is read as
// absence. A value of 12 stays 12 in both directions. The last step also runs when writing, so a
// member that holds exactly 0 becomes empty then; the two mean the same here.
void zeroWhenAbsent(JsonFields& fields, std::string_view key, std::optional<double>& member) {
    double number = member.value_or(0);
    fields(key, number);
    member = number == 0 ? std::nullopt : std::optional(number);
}

} // namespace

void SaveDataGame::describe(JsonFields& fields) {
    fields("amountSold", unitsSold);
    fields("bugs", bugs);
    fields("confAmount", confAmount);
    fields("awardedMovieLicenceRewardForThisRelease", awardedMovieLicenceRewardForThisRelease);
    fields("costs", costs);
    fields("currentSales", currentSalesCash);
    fields("currentSalesRank", currentSalesRank);
    fields("designPoints", designPoints);
    fields("engine_id", engine_id);
    fields("fansChanged", fansChanged);
    fields("fansChangeTarget", fansChangeTarget);
    fields.nullWhenEmpty("featureLog", featureLog);
    fields.nullWhenEmpty("features", features);
    fields("flags", flags);
    fields("freeBugCount", freeBugCount);
    fields("gameSize", gameSize);
    fields.nullWhenEmpty("genre", genre);
    fields.nullWhenEmpty("secondGenre", secondGenre);
    fields("targetAudience", targetAudience);
    fields("hypePoints", hypePoints);
    fields("id", id);
    fields("initialSalesRank", initialSalesRank);
    fields("maintenanceLog", maintenanceLog);
    fields.required("missionLog", missionLog);
    fields("nextMaintenance", nextMaintenance);
    // The short keys `nextSR`, `nFC` and `nS` carry the pending sales rank, fans change and sales
    // cash. Searching the code for the member names will not find them in a save.
    fields("nextSR", nextSalesRank);
    fields("nFC", nextfansChange);
    fields("nS", nextSalesCash);
    zeroWhenAbsent(fields, "packReleaseWeek", packReleaseWeek);
    fields("platforms", platforms);
    fields("releaseWeek", releaseWeek);
    fields("researchFactor", researchFactor);
    // Bound to an optional rather than to a plain number, so that a save without the key can be
    // told from a game that earned 0. The same holds for `so`, where absent differs from false.
    fields("revenue", knownRevenue);
    fields("reviewMessageDisplayed", reviewMessageDisplayed);
    fields("reviews", reviews);
    fields("salesLog", salesCashLog);
    fields("score", score);
    fields.nullWhenEmpty("sequelTo", sequelTo);
    fields("so", knownSoldOut);
    fields("state", state);
    fields("technologyPoints", technologyPoints);
    fields("title", title);
    fields.nullWhenEmpty("topic", topic);
    fields("topSalesRank", topSalesRank);
    fields("totalSales", totalSalesCash);
    fields("unitPrice", unitPrice);
    fields("firstSales", firstSales);
    fields("rank", rank);
    fields("streamers", streamers);
    fields("ChallengeId", ChallengeId);
    fields("InterviewId", InterviewId);
    fields("ChallengeQuiz", ChallengeQuiz);
    fields("CompletedLicenseChallenges", CompletedLicenseChallenges);
    fields.nullWhenEmpty("FocusPreferences", FocusPreferences);
    fields.nullWhenEmpty("LicenseId", LicenseId);
    fields("LicenseCost", LicenseCost);
    fields("LicenseIssueNumber", LicenseIssueNumber);
    fields("NpcCharacterForChallenge", NpcCharacterForChallenge);

    // Older saves lack these.
    fields("bonusScore", bonusScore);
    fields.nullWhenEmpty("missionToCheck", missionToCheck);
    fields("gameMovieGame", gameMovieGame);
    fields.whenSet("topicAudienceWeightings", topicAudienceWeightings);
    fields.whenSet("randomGenre", randomGenre);
    fields.whenSet("stageCosts", stageCosts);
}

} // namespace bwk
