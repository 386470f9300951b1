/*
 * Works out what a licensed show adds to a game's score and which review lines it earns.
 * `SaveFocusPreferences` stores the show's focus and the player's as a pair, and `focusAxes` turns
 * that pair into three comparable axes. The score bonus and both review methods start from these
 * axes, so a game without the pair gets a focus bonus of 0 and empty review lines. The challenge
 * bonus is separate: it compares a named slider with a fixed target.
 */
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace bwk {
namespace {

// Both are in points of score. The step is the unit for gains and losses alike.
constexpr float FOCUS_BONUS_STEP = 0.15f;
constexpr float LARGEST_FOCUS_BONUS = 0.5f;

constexpr float CHALLENGE_SLIDER_TARGET = 90;
constexpr double CHALLENGE_MET_BONUS = 1.5;
constexpr double CHALLENGE_MISSED_PENALTY = -1;

/// The focus areas in the order of the player's sliders, a line for each stage.
constexpr std::string_view SLIDER_NAMES[] = {"Engine",       "Gameplay",     "Story/Quests", //
                                             "Dialogs",      "Level Design", "AI",           //
                                             "World Design", "Graphic",      "Sound"};

/// One of a show's three focus sliders: what the show asks for, and what the player gave it.
struct FocusAxis {
    // The name, `preferred` and `tolerance` come from the show's entry; `chosen` and `share` come
    // from the player's. `share` is a fraction, so 40 percent is 0.4.
    std::string name;
    float preferred;
    float chosen;
    double share;
    float tolerance;

    // Positive when the player gave more than the show asks for, negative when less.
    float excess() const { return chosen - preferred; }
};

/// None for a game that is not based on a show.
std::vector<FocusAxis> focusAxes(const std::vector<TopicSliderValue>& preferences) {
    // The order of the pair matters: the show comes first and the player second. Any other count
    // is treated as no show.
    if (preferences.size() != 2)
        return {};
    const TopicSliderValue& show = preferences[0];
    const TopicSliderValue& player = preferences[1];
    return {{show.xNameLocalized(), show.xValue, player.xValue, player.PercentageX() / 100, show.toleranceValue},
            {show.yNameLocalized(), show.yValue, player.yValue, player.PercentageY() / 100, show.toleranceValue},
            {show.zNameLocalized(), show.zValue, player.zValue, player.PercentageZ() / 100, show.toleranceValue}};
}

std::string reviewLine(std::string_view term, const FocusAxis& axis) {
    return BWKExtensions::format(BWKExtensions::LocalizeTerm(term, "movie_license"), axis.name);
}

} // namespace

void Game::RewardQuizPoint() {
    // The title is set once, by the first point earned while the game has a topic. Points count
    // even without one.
    if (ChallengeQuiz.TitleId.empty() && topic)
        ChallengeQuiz.TitleId = topic->id;
    ++ChallengeQuiz.Points;
}

void Game::SaveFocusPreferences(std::vector<TopicSliderValue> preferences) {
    FocusPreferences = std::move(preferences);
}

// The sum is worked out afresh on each call. The field `bonusScore` holds only its own part, so
// storing this result there would count the other two twice.
double Game::GetBonusScore() const {
    return bonusScore + FocusBonus() + PostMissionChallengeBonus(missionToCheck);
}

float Game::FocusBonus() const {
    const double essential = TopicSliderValue::WeightingsTable.at("+++");
    const double important = TopicSliderValue::WeightingsTable.at("++");
    int essentialsServed = 0;
    bool importantServed = false;
    int misjudged = 0;
    for (const FocusAxis& axis : focusAxes(FocusPreferences)) {
        // The bounds are inclusive. A share between them is neither favoured nor neglected, and
        // leaves all the counters alone.
        const bool favoured = axis.share >= TopicSliderValue::OPTIMAL_TIME_PERCENTAGE_BASE;
        const bool neglected = axis.share <= TopicSliderValue::IRRATIONAL_TIME_PERCENTAGE_BASE;
        essentialsServed += favoured && axis.preferred >= essential;
        // A flag rather than a counter: two favoured axes of this weight earn one step of 0.15,
        // whereas essential ones earn a step each.
        importantServed |= favoured && axis.preferred >= important && axis.preferred < essential;
        misjudged += (favoured && axis.preferred <= essential) || (neglected && axis.preferred > essential);
    }

    double bonus = static_cast<float>(essentialsServed) * FOCUS_BONUS_STEP;
    if (importantServed)
        bonus += FOCUS_BONUS_STEP;
    bonus -= static_cast<float>(misjudged) * FOCUS_BONUS_STEP;
    return std::clamp(static_cast<float>(bonus), -LARGEST_FOCUS_BONUS, LARGEST_FOCUS_BONUS);
}

double Game::PostMissionChallengeBonus(std::string_view missionName) const {
    const auto found = std::ranges::find(SLIDER_NAMES, missionName);
    // A name that is not in the table, such as that of a game without a challenge, costs nothing
    // and earns nothing.
    if (found == std::end(SLIDER_NAMES))
        return 0;
    const auto slider = static_cast<std::size_t>(found - std::begin(SLIDER_NAMES));
    // The sliders are read from the game manager at the time of the call, not from the game, so
    // the result follows whatever they hold then.
    const UISettings& settings = services.gameManager.uiSettings;
    const std::array stages{&settings.stage1SliderValues, &settings.stage2SliderValues, &settings.stage3SliderValues};
    // The quotient picks the stage and the remainder the slider in it. With three sliders to a
    // stage, "AI" has index 5, which gives 5 / 3 = 1, the second stage, and 5 % 3 = 2, its third
    // slider.
    const std::vector<float>& values = *stages[slider / WorkItems::MISSIONS_PER_STAGE];
    const std::size_t position = slider % WorkItems::MISSIONS_PER_STAGE;
    // A stage with too few values counts as a missed challenge, which costs a point. A slider at
    // exactly 90 meets it.
    const bool met = position < values.size() && values[position] >= CHALLENGE_SLIDER_TARGET;
    return met ? CHALLENGE_MET_BONUS : CHALLENGE_MISSED_PENALTY;
}

// Searches from the last axis to the first and stops at the first match, so z wins over x when
// both fit. The axis must carry a plus in its weighting text and lie within the tolerance. The
// result is empty when none does.
std::string Game::GetPositiveFocusedReview() const {
    const std::vector<FocusAxis> axes = focusAxes(FocusPreferences);
    for (const FocusAxis& axis : axes | std::views::reverse) {
        const bool matters =
            Knowledge::GetFocusWeightingVerboslessDisplayText(axis.preferred).find('+') != std::string::npos;
        if (matters && std::abs(axis.excess()) <= axis.tolerance && !axis.name.empty())
            return reviewLine("four_bullets_very_positive", axis);
    }
    return {};
}

std::string Game::GetNegativeFocusedReview() const {
    for (const FocusAxis& axis : focusAxes(FocusPreferences)) {
        // The test for 0 keeps a perfect match from being criticised when the tolerance is 0. An
        // excess equal to a larger tolerance passes both this test and the one for praise: with 10
        // allowed, 40 preferred and 50 chosen, the excess is 10.
        if (axis.excess() != 0 && std::abs(axis.excess()) >= axis.tolerance && !axis.name.empty())
            return reviewLine(axis.excess() > 0 ? "four_bullets_negative" : "four_bullets_abit_negative", axis);
    }
    return {};
}

} // namespace bwk
