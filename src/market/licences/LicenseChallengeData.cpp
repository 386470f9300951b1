/*
 * Ties the fields of four small licence records to their JSON keys. The quoted names are the
 * stored form, so changing one breaks the match with existing data, while a member can be renamed
 * freely on the C++ side.
 */
#include "market/licences/LicenseChallengeData.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void LicenseChallengeData::describe(JsonFields& fields) {
    fields("ChallengeId", ChallengeId);
    fields("LicenseId", LicenseId);
    fields("LicenseIssueNumber", LicenseIssueNumber);
}

void LicenseChallengeSaveData::describe(JsonFields& fields) {
    fields("ChallengeId", ChallengeId);
    fields("LicenseId", LicenseId);
    fields("LicenseIssueNumber", LicenseIssueNumber);
    fields("ChoiceIdx", ChoiceIdx);
    fields("CashGain", CashGain);
    fields("MadeAtDate", MadeAtDate);
}

void QuizData::describe(JsonFields& fields) {
    fields("TitleId", TitleId);
    fields("Points", Points);
}

void SaveDataLicense::describe(JsonFields& fields) {
    fields("declinedCount", declinedCount);
}

} // namespace bwk
