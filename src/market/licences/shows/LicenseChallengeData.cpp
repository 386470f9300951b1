/*
 * Lists the stored fields of challenges, answers, quiz results and offer records. It also provides
 * hasChosen, the test on which conditional passages and review messages rest.
 */
#include "market/licences/shows/LicenseChallengeData.h"

#include "foundation/json/JsonFields.h"

#include <algorithm>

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

bool hasChosen(const std::vector<LicenseChallengeSaveData>& answers, const std::string& challengeId, int option) {
    // Both parts must match within one answer: if a challenge was answered with option 1, asking
    // for its option 0 gives false. No answers at all give false too.
    return std::ranges::any_of(
        answers, [&](const auto& answer) { return answer.ChallengeId == challengeId && answer.ChoiceIdx == option; });
}

void QuizData::describe(JsonFields& fields) {
    fields("TitleId", TitleId);
    fields("Points", Points);
}

void SaveDataLicense::describe(JsonFields& fields) {
    fields("declinedCount", declinedCount);
}

} // namespace bwk
