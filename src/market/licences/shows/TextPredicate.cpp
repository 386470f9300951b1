/*
 * Decides whether a conditional passage belongs in a text and which wording it gets. appliesTo
 * tests the game's answers, audience, genre or quiz result; passage translates the string and, for
 * some types, picks one of the variants separated by "|". passage does not repeat the test, so
 * appliesTo has to come first: the genre case relies on it for a RandomGenre that is set.
 */
#include "market/licences/shows/TextPredicate.h"

#include "catalogue/genres/GameGenre.h"
#include "engine/system/UnreplayedRandom.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "foundation/json/JsonFields.h"
#include "market/licences/LicenceTexts.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

/// Whether the genre that the show's owners brought up goes with the game's.
bool randomGenreFits(const Game& game) {
    // Either genre will do; the null check covers a game that lacks one of them.
    return std::ranges::any_of(std::array{game.genre, game.secondGenre}, [&](const GameGenreType* genre) {
        return genre &&
               BWKExtensions::contains(GameGenre::GenreMatrix(genre->GenreType()), game.RandomGenre->GenreType());
    });
}

/// The variants run from the best result to the worst.
int quizVariant(int points, int variantCount) {
    // With three variants, 4 points give index 0, 2 or 3 points give 1, and 1 point or none gives
    // 2. With a single variant, the index 1 is too high, and passage brings it back to 0.
    if (points > 3)
        return 0;
    return points <= 1 ? variantCount - 1 : 1;
}

} // namespace

JsonEnumNames jsonEnumNames(TextPredicate::ERequisiteType) {
    static constexpr std::string_view NAMES[] = {
        "None", "FitGenre", "FitAudience", "PreviousAction", "PreviousActionRandomText", "Quiz"};
    return NAMES;
}

JsonEnumNames jsonEnumNames(TextPredicate::EAudience) {
    static constexpr std::string_view NAMES[] = {"None", "Young", "Everyone", "Mature"};
    return NAMES;
}

bool TextPredicate::appliesTo(const Game& game) const {
    const bool wasChosen = hasChosen(game.CompletedLicenseChallenges, actionId, decisionIdx);
    switch (typeOfRequisite) {
        case ERequisiteType::None: return true;
        case ERequisiteType::FitGenre: return wasChosen && game.RandomGenre;
        case ERequisiteType::FitAudience:
            // None is ruled out before the index is formed, since it would give -1; Young is 1 and
            // reads entry 0.
            return wasChosen && typeOfAudience != EAudience::None &&
                   game.targetAudience == AUDIENCE_NAMES[static_cast<std::size_t>(typeOfAudience) - 1];
        // Goes by the quiz alone; actionId and decisionIdx play no part.
        case ERequisiteType::Quiz: return !game.ChallengeQuiz.TitleId.empty();
        default: return wasChosen;
    }
}

std::string TextPredicate::passage(const Game& game) const {
    const std::string text = LicenceTexts::translate(effectiveString);
    const auto variants = StringExtensions::Split(text, "|");
    const int variantCount = static_cast<int>(variants.size());
    // An index past the end falls back to the last variant, so a text with one wording serves
    // every case.
    const auto variant = [&](int index) { return variants.at(std::min(index, variantCount - 1)); };
    switch (typeOfRequisite) {
        case ERequisiteType::None: return {};
        // The first variant is for a genre that does not fit, the second for one that does.
        case ERequisiteType::FitGenre: return "\n" + variant(randomGenreFits(game) ? 1 : 0);
        // Each call draws anew, so two calls for the same game may differ.
        case ERequisiteType::PreviousActionRandomText: return "\n" + variant(UnreplayedRandom::range(0, variantCount));
        case ERequisiteType::Quiz: return variant(quizVariant(game.ChallengeQuiz.Points, variantCount));
        default: return text;
    }
}

void TextPredicate::describe(JsonFields& fields) {
    fields("typeOfRequisite", typeOfRequisite);
    fields("typeOfAudience", typeOfAudience);
    fields("actionId", actionId);
    fields("decisionIdx", decisionIdx);
    fields("effectiveString", effectiveString);
    fields("gainsCollection", gainsCollection);
}

} // namespace bwk
