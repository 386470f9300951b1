#pragma once

#include "simulation/records/Date.h"

#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// The licence challenge that a notification asks.
struct LicenseChallengeData {
    /// The challenge's header key.
    std::string ChallengeId;
    std::string LicenseId;
    int LicenseIssueNumber = 0;

    void describe(JsonFields& fields);
};

/// The player's answer to a challenge, kept with the game.
struct LicenseChallengeSaveData {
    std::string ChallengeId;
    std::string LicenseId;
    int LicenseIssueNumber = 0;
    int ChoiceIdx = 0;
    /// The money that the answer brought in or, when negative, cost.
    double CashGain = 0;
    Date MadeAtDate;

    void describe(JsonFields& fields);
};

/// Whether the answers include this option of this challenge.
bool hasChosen(const std::vector<LicenseChallengeSaveData>& answers, const std::string& challengeId, int option);

/// How well the player knew the show.
struct QuizData {
    /// The game's topic; empty until the first right answer.
    std::string TitleId;
    int Points = 0;

    void describe(JsonFields& fields);
};

/// Where the company stands with one of the publisher's own licence offers.
struct SaveDataLicense {
    int declinedCount = 0;

    void describe(JsonFields& fields);
};

} // namespace bwk
