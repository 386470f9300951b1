/*
 * Turns weightings into what the player reads: symbols, words, sentences and coloured rich text.
 * Matches are rated on one scale and importance on another, each a constant table running from
 * best to worst, so that rating comes down to finding an index. The audience and genre hints fetch
 * the learned values, give nothing when there are none, and otherwise pass each value through the
 * match scale. A training's symbols come from thresholds of their own.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

using BWKExtensions::localize;

// How one rating reads in each place. `word` also ends the key of a streamer term, so changing it
// changes which term is looked up: a factor of 0.9 leads to `streamer_genre_match_good`.
struct MatchTexts {
    const char* symbol;
    const char* word;
    const char* label;
    const char* sentence;
};

/// In the order of `ComboRating`.
constexpr MatchTexts MATCHES[]{
    {"+++", translatable("great"), "Great Combo", "{0} and {1} is a great combination."},
    {"++", translatable("good"), "Good Combo", "{0} and {1} is a good combination."},
    {"+", translatable("okay"), "Okay Combo", "{0} and {1} is an okay combination."},
    {"--", translatable("bad"), "Bad Combo", "{0} and {1} is a bad combination."},
    {"---", translatable("terrible"), "Terrible Combo", "{0} and {1} is a terrible combination."},
};

struct Importance {
    const char* symbol;
    const char* words;
};

/// From the most important down.
constexpr Importance IMPORTANCES[]{
    {"+++", "very important"}, {"++", "quite important"},       {"-", "not very important"},
    {"--", "not important"},   {"---", "not at all important"},
};

/// Where one importance ends and the next begins on a licensed show's slider.
constexpr std::array SLIDER_STEPS{0.8, 0.6, 0.4, 0.1};

/// How many tenths a weighting lies below 1, which is its place on either scale.
int tenthsBelowBest(double weighting) {
    // 1 gives 0 and 0.8 gives 2. A weighting above 1 gives a negative place, which the callers
    // have to deal with before they use it as an index.
    return 10 - BWKExtensions::RoundToInt(weighting * 10);
}

const MatchTexts& textsOf(ComboRating rating) {
    return MATCHES[static_cast<int>(rating)];
}

} // namespace

// Clamping finds a row for factors beyond the scale: 1.2 gives place -2 and counts as `Great`,
// while 0.3 gives 7 and counts as `Terrible`.
ComboRating Knowledge::GetComboRating(double factor) {
    return static_cast<ComboRating>(std::clamp(tenthsBelowBest(factor), 0, static_cast<int>(ComboRating::Terrible)));
}

// The game must already have a topic.
ComboRating Knowledge::GetComboRating(const Game& game) {
    return GetComboRating(GameGenre::getGenreWeighting(game.topic->genreWeightings, game.genre, game.secondGenre));
}

std::string Knowledge::getFactorAdj(double factor, bool verbose) {
    const MatchTexts& texts = textsOf(GetComboRating(factor));
    return verbose ? localize(texts.word) : texts.symbol;
}

std::string Knowledge::getComboHintText(const Game& game) {
    return localize(textsOf(GetComboRating(game)).word);
}

std::string Knowledge::getComboHintTextForNewGame(const Game& game) {
    return localize(textsOf(GetComboRating(game)).label);
}

std::string Knowledge::getComboHintTextForPostMortem(const Game& game) {
    return localize(textsOf(GetComboRating(game)).sentence);
}

std::string Knowledge::GetStreamerGenreMatchLocalized(double factor, bool verbose) {
    const MatchTexts& texts = textsOf(GetComboRating(factor));
    return verbose ? BWKExtensions::LocalizeTerm(std::string("streamer_genre_match_") + texts.word, "streamers")
                   : texts.symbol;
}

std::string Knowledge::GetStreamerTopicMatchLocalized() {
    return BWKExtensions::LocalizeTerm("streamer_topic_match", "streamers");
}

// The steps fall, so the number of them that the value lies under is its index in `IMPORTANCES`.
// 0.8 lies under none and reads "very important", although its symbol is "++". 0.1 counts the last
// step as well and reads "not at all important".
std::string Knowledge::GetFocusWeightingDisplayText(double value) {
    // Right on one of the upper steps, the words are one grade kinder than the symbol.
    const auto place = std::ranges::count_if(
        SLIDER_STEPS, [value](double step) { return step == SLIDER_STEPS.back() ? value <= step : value < step; });
    return localize(IMPORTANCES[place].words);
}

std::string Knowledge::GetFocusWeightingVerboslessDisplayText(double value) {
    return IMPORTANCES[std::ranges::count_if(SLIDER_STEPS, [value](double step) { return value <= step; })].symbol;
}

std::string Knowledge::getMissionWeightingDisplayText(double weighting, bool verbose) {
    const int place = tenthsBelowBest(weighting);
    if (place < 0 || place >= std::ssize(IMPORTANCES))
        return {};
    return verbose ? localize(IMPORTANCES[place].words) : IMPORTANCES[place].symbol;
}

// Even 0 would come out as "+", so `getTrainingKnowledgeHtml` leaves it out before asking.
std::string Knowledge::getAdj(double value) {
    if (value >= 1)
        return "+++";
    return value >= 0.5 ? "++" : "+";
}

std::optional<MissionWeightingHintType> Knowledge::getMissionWeightingHint(const BaseMission& mission,
                                                                           const Game& game) const {
    const Company& company = services.company();
    const bool exact = hasMissionWeightingKnowledge(company, mission.id, game);
    double weighting = 0;
    // Known with this topic, the weighting takes in the topic's override. Known only from another
    // topic, it is the area's usual value for the genres. Otherwise it stays 0, which gives no
    // hint.
    if (exact)
        weighting = services.missions.getGenreWeighting(mission, game);
    else if (mission.genreWeightings && hasMissionWeightingKnowledge(company, mission.id, game, true))
        weighting = GameGenre::getGenreWeighting(mission.genreWeightings, game.genre, game.secondGenre);

    if (weighting == 0)
        return std::nullopt;
    return MissionWeightingHintType{getMissionWeightingDisplayText(weighting), exact};
}

std::optional<std::string> Knowledge::getItemHtmlHint(double weighting) {
    // Has to come before the rating, which would clamp 0 to a red "---".
    if (weighting == 0)
        return std::nullopt;
    const std::string symbol = getFactorAdj(weighting);
    // The first character decides the colour: 0.8 gives a green "+", 0.7 a red "--".
    return BWKExtensions::format("<color={0}><b>{1}</b></color>", symbol.starts_with('+') ? "green" : "red", symbol);
}

std::optional<AudienceHints> Knowledge::getAudienceHintHtml(const std::optional<AudienceWeightings>& weightings) {
    if (!weightings || weightings->sum() <= 0)
        return std::nullopt;
    AudienceHints hints;
    for (int audience = 0; audience < std::ssize(hints); ++audience)
        hints[audience] = getItemHtmlHint(weightings->valueOrZero(audience));
    return hints;
}

std::optional<AudienceHints> Knowledge::getPlatformAudienceHintHtml(const Company& company,
                                                                    const PlatformType& platform) {
    // Without the choice of an audience there is no hint, even for values already learned. Topic
    // hints have no such condition.
    if (!company.canSetTargetAudience())
        return std::nullopt;
    return getAudienceHintHtml(getPlatformAudienceWeightingKnowledge(company, platform));
}

std::optional<AudienceHints> Knowledge::getTopicAudienceHtml(const Company& company, const TopicType& topic) {
    return getAudienceHintHtml(getTopicAudienceWeightingKnowledge(company, topic));
}

std::optional<GenreHints> Knowledge::getPlatformGenreHintHtml(const Company& company,
                                                              const PlatformType& platform) const {
    return GetGenreHintHtml(company, getPlatformGenreWeightingKnowledge(company, platform));
}

std::optional<GenreHints> Knowledge::GetStreamerGenreHintHtml(const Company& company, const Streamer& streamer) const {
    return GetGenreHintHtml(company, GetStreamerGenreWeightingKnowledge(company, streamer));
}

std::optional<GenreHints> Knowledge::GetGenreHintHtml(const Company& company,
                                                      const std::optional<GenreWeightings>& learned) const {
    if (!learned || learned->sum() == 0)
        return std::nullopt;
    GenreHints hints;
    // Only genres open to the company get an entry, while the sum above is taken over all that was
    // learned. If that concerns other genres alone, the map comes back with empty entries instead
    // of being absent.
    for (const GameGenreType* genre : services.general.getAvailableGenres(company))
        hints[genre] = getItemHtmlHint(learned->valueOrZero(GameGenre::getIndexOf(genre)));
    return hints;
}

std::optional<std::vector<TrainingWeightingHintType>>
Knowledge::getTrainingKnowledgeHtml(const ResearchItem& training) const {
    if (!hasTrainingKnowledge(training))
        return std::nullopt;

    constexpr std::pair<const char*, const char*> SKILLS[]{{"tF", translatable("Technology")},
                                                           {"dF", translatable("Design")},
                                                           {"rF", translatable("Research")},
                                                           {"sF", translatable("Speed")}};
    std::vector<TrainingWeightingHintType> hints;
    for (const auto& [key, name] : SKILLS) {
        const double effect = training.GetTrainingValueByKey(key);
        // A skill without effect keeps its line, only without a symbol.
        hints.push_back({key, localize(name), effect == 0 ? std::nullopt : std::optional(getAdj(effect))});
    }
    // Sorts by the numbers because the symbols are too coarse: 0.6 and 0.9 both show "++". Equal
    // effects stay in the order of `SKILLS`.
    std::ranges::stable_sort(hints, std::greater(), [&](const TrainingWeightingHintType& hint) {
        return training.GetTrainingValueByKey(hint.key);
    });
    return hints;
}

} // namespace bwk
