/*
 * Loads the licensed shows and answers lookups on them. `Initialize` reads the index, then one
 * file per show, and the options of a show's questions are checked before `add` stores it. Lookups
 * of records hand out pointers into the stored shows instead of copies, and a search for a single
 * record takes the first match. `GetIndustryReview` does more than look up: it writes the text of
 * a review, and the gains of its sentences take effect as it does so.
 */
#include "market/licences/LicenceCatalogue.h"

#include "events/DialogOptions.h"
#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonAssets.h"
#include "market/licences/LicenceTexts.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <stdexcept>

namespace bwk {

using namespace BWKExtensions;

namespace {

struct CatalogueIndex {
    std::vector<std::string> shows;
    VelmoraLicenses offerPlan;

    void describe(JsonFields& fields) {
        fields.required("shows", shows);
        fields("offerPlan", offerPlan);
    }
};

/// An option without a button could not be chosen, and one without gains would lead nowhere.
template <typename Question>
void checkOptions(const Question& question, const std::string& file) {
    // A question without options passes if it has no gains either. Three buttons with gains for
    // two stop the load with an exception that names the file and the question.
    const std::size_t count = question.choiceStrings.empty() ? 0 : question.LocalizedButtonStrings(nullptr).size();
    if (count > MOST_OPTIONS || count != question.gainsCollection.size())
        throw std::runtime_error(format("{0}: \"{1}\" has {2} options, and gains for {3}", file,
                                        question.headerStringKey, count, question.gainsCollection.size()));
}

// The id doubles as the file name. A question that fails the check throws here, so its show does
// not reach `add`.
LicensedShow readShow(const std::string& id) {
    const std::string file = "data/licences/" + id + ".json";
    auto show = Json::readAsset<LicensedShow>(file);
    for (const ChallengeEventData& challenge : show.challenges)
        checkOptions(challenge, file);
    if (show.fallbackChallenge)
        checkOptions(*show.fallbackChallenge, file);
    for (const LicenseInterviewData& interview : show.interviews)
        checkOptions(interview, file);
    return show;
}

/// The first item whose `member` has the value, or null.
template <typename List, typename Value, typename Member>
const typename List::value_type* findBy(const List& list, const Value& value, Member member) {
    // The result points into `list`, which must outlive it. `member` serves as the projection, so
    // it may be a field or a function.
    const auto found = std::ranges::find(list, value, member);
    return found == list.end() ? nullptr : &*found;
}

} // namespace

void LicensedShow::describe(JsonFields& fields) {
    fields.required("licence", licence);
    fields("challenges", challenges);
    fields("fallbackChallenge", fallbackChallenge);
    fields("interviews", interviews);
    fields("review", review);
}

// Shows are appended, so a second run would list them twice.
void LicenceCatalogue::Initialize() {
    const auto index = Json::readAsset<CatalogueIndex>("data/licences.json");
    offerPlan = index.offerPlan;
    for (const std::string& id : index.shows)
        add(readShow(id));
}

MovieLicenceData& LicenceCatalogue::add(LicensedShow show) {
    // A deque leaves its elements in place when it grows at the end, so references and pointers
    // handed out earlier stay valid. A vector could move them.
    return shows.emplace_back(std::move(show)).licence;
}

std::vector<MovieLicenceData*> LicenceCatalogue::MovieLicenses() {
    std::vector<MovieLicenceData*> licences;
    for (LicensedShow& show : shows)
        licences.push_back(&show.licence);
    return licences;
}

std::vector<MovieLicenceData*> LicenceCatalogue::MovieLicensesArranged() {
    auto licences = MovieLicenses();
    // Stable, so shows with the same release date stay in the order in which they were added.
    std::ranges::stable_sort(licences, {}, &MovieLicenceData::releaseDate);
    return licences;
}

MovieLicenceData* LicenceCatalogue::find(const std::string& licenseId) {
    const auto licences = MovieLicenses();
    // This list is local, so the pointer into it is followed before the return; what goes out is
    // the address of the stored record.
    const auto* found = findBy(licences, licenseId, &MovieLicenceData::id);
    return found ? *found : nullptr;
}

const LicensedShow* LicenceCatalogue::findShow(const std::string& licenseId) const {
    return findBy(shows, licenseId, [](const LicensedShow& show) { return show.licence.id; });
}

std::string LicenceCatalogue::GetMovieLicenseSpriteFromSpriteName(const std::string& name) const {
    return findBy(shows, name, [](const LicensedShow& show) { return show.licence.icon; }) ? name : std::string();
}

std::vector<const ChallengeEventData*> LicenceCatalogue::ChallengesByTopicId(const std::string& licenseId,
                                                                             int issueNumber) const {
    const LicensedShow* show = findShow(licenseId);
    // One challenge for the issue is enough to return the whole list. With challenges for issues 1
    // and 2, asking for 2 gives both, while asking for 5 gives the fallback, or nothing if there
    // is none.
    if (show && findBy(show->challenges, issueNumber, &ChallengeEventData::onIssueNumber))
        return map(show->challenges, [](const ChallengeEventData& challenge) { return &challenge; });
    if (show && show->fallbackChallenge)
        return {&*show->fallbackChallenge};
    return {};
}

// Goes show by show, with a show's challenges ahead of its fallback, so a key used twice yields
// the earlier one.
const ChallengeEventData* LicenceCatalogue::ChallengesById(const std::string& headerKey) const {
    for (const LicensedShow& show : shows) {
        if (const auto* challenge = findBy(show.challenges, headerKey, &ChallengeEventData::headerStringKey))
            return challenge;
        if (show.fallbackChallenge && show.fallbackChallenge->headerStringKey == headerKey)
            return &*show.fallbackChallenge;
    }
    return nullptr;
}

std::vector<const LicenseInterviewData*>
LicenceCatalogue::InterviewConfigsByTopicId(const std::string& licenseId) const {
    const LicensedShow* show = findShow(licenseId);
    if (!show)
        return {};
    return map(show->interviews, [](const LicenseInterviewData& interview) { return &interview; });
}

const LicenseInterviewData* LicenceCatalogue::InterviewConfigForTitleIds(const std::string& licenseId,
                                                                         const std::string& headerKey) const {
    const LicensedShow* show = findShow(licenseId);
    return show ? findBy(show->interviews, headerKey, &LicenseInterviewData::headerStringKey) : nullptr;
}

const LicenseInterviewData* LicenceCatalogue::GetInitialInterviewConfigsByTopicId(const std::string& licenseId) const {
    const LicensedShow* show = findShow(licenseId);
    // If several interviews are marked as initial, the first in the show's list is used.
    return show ? findBy(show->interviews, true, &LicenseInterviewData::isInitial) : nullptr;
}

const LicenseInterviewData* LicenceCatalogue::InterviewConfigById(const std::string& headerKey) const {
    for (const LicensedShow& show : shows) {
        if (const auto* interview = findBy(show.interviews, headerKey, &LicenseInterviewData::headerStringKey))
            return interview;
    }
    return nullptr;
}

std::vector<std::string> LicenceCatalogue::GetIndustryReview(const std::string& licenseId, const Game& game) const {
    const LicensedShow* show = findShow(licenseId);
    if (!show)
        return {};
    const DecisionActionFactory actions(services);
    // Puts what `ProcessPrerequisite` returns for this game behind the translated message. That
    // step is given the action factory and applies gains, so the caller has to see to it that a
    // review is written once per game.
    return map(show->review.pickMessages(game.GameRating(), game), [&](const ReviewMessageData* message) {
        return LicenceTexts::translate(message->stringKey) + message->ProcessPrerequisite(game, actions);
    });
}

std::vector<const TextPredicate*> LicenceCatalogue::reviewSentencesOn(const std::string& challengeId) const {
    // A sentence on the quiz names no challenge, and must not pass for one on a nameless challenge.
    if (challengeId.empty())
        return {};
    std::vector<const TextPredicate*> sentences;
    // The id comes without its licence, so the reviews of all shows are gathered before filtering.
    for (const LicensedShow& show : shows)
        sentences = concat(sentences, show.review.allSentences());
    return filter(sentences, [&](const TextPredicate* sentence) { return sentence->actionId == challengeId; });
}

bool LicenceCatalogue::HasReviewReference(const std::string& challengeId, int choiceIndex) const {
    // Needs a sentence whose `decisionIdx` equals the index, so both have to count from the same
    // start.
    return contains(map(reviewSentencesOn(challengeId), &TextPredicate::decisionIdx), choiceIndex);
}

bool LicenceCatalogue::HasReviewReferenceForAudience(const std::string& challengeId,
                                                     TextPredicate::EAudience audience) const {
    // An exact match: a sentence with a different audience value does not count.
    return contains(map(reviewSentencesOn(challengeId), &TextPredicate::typeOfAudience), audience);
}

} // namespace bwk
