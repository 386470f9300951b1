#pragma once

#include "market/licences/MovieLicenceData.h"
#include "market/licences/VelmoraLicenses.h"
#include "market/licences/shows/ChallengeEventData.h"
#include "market/licences/shows/ChallengeReviewData.h"
#include "market/licences/shows/LicenseInterviewData.h"

#include <deque>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

struct RulesServices;

/// A licence with everything that is written for it: one file in `assets/data/licences/`.
struct LicensedShow {
    MovieLicenceData licence;
    std::vector<ChallengeEventData> challenges;
    /// Stands in for the challenges when none of them is for the issue asked for.
    std::optional<ChallengeEventData> fallbackChallenge;
    std::vector<LicenseInterviewData> interviews;
    ChallengeReviewData review;

    void describe(JsonFields& fields);
};

/// The licensed shows. Their records keep their addresses; a lookup that finds nothing gives null or an empty list.
class LicenceCatalogue {
public:
    explicit LicenceCatalogue(RulesServices& services) : services(services) {}
    /// Reads the shows that `assets/data/licences.json` lists.
    void Initialize();
    MovieLicenceData& add(LicensedShow show);

    // Licences.
    std::vector<MovieLicenceData*> MovieLicenses();
    /// The same, earliest release first.
    std::vector<MovieLicenceData*> MovieLicensesArranged();
    MovieLicenceData* find(const std::string& licenseId);
    /// The name again if it is the picture of some show, else the empty name.
    std::string GetMovieLicenseSpriteFromSpriteName(const std::string& name) const;

    // Challenges.
    /// All of the licence's challenges, provided that at least one is for this issue.
    std::vector<const ChallengeEventData*> ChallengesByTopicId(const std::string& licenseId, int issueNumber) const;
    const ChallengeEventData* ChallengesById(const std::string& headerKey) const;

    // Interviews.
    std::vector<const LicenseInterviewData*> InterviewConfigsByTopicId(const std::string& licenseId) const;
    const LicenseInterviewData* InterviewConfigForTitleIds(const std::string& licenseId,
                                                           const std::string& headerKey) const;
    const LicenseInterviewData* GetInitialInterviewConfigsByTopicId(const std::string& licenseId) const;
    const LicenseInterviewData* InterviewConfigById(const std::string& headerKey) const;

    // Industry reviews.
    /// The paragraphs of the game's review, tags unfilled. Writing them applies the gains of their sentences.
    std::vector<std::string> GetIndustryReview(const std::string& licenseId, const Game& game) const;
    /// Whether some review has a sentence on this answer to a challenge.
    bool HasReviewReference(const std::string& challengeId, int choiceIndex) const;
    bool HasReviewReferenceForAudience(const std::string& challengeId, TextPredicate::EAudience audience) const;

    VelmoraLicenses offerPlan;

private:
    const LicensedShow* findShow(const std::string& licenseId) const;
    std::vector<const TextPredicate*> reviewSentencesOn(const std::string& challengeId) const;

    RulesServices& services;
    std::deque<LicensedShow> shows;
};

} // namespace bwk
