/*
 * Plays a review as a chain of routines. DoAnimate writes the texts and starts reveal, which
 * awaits the flicker, fixes the score, pauses, lights the stars and finally shows the verdict.
 * ResetAnimation belongs before a replay, since DoAnimate neither stops a running reveal nor
 * clears the card. The same time scale goes to every wait.
 */
#include "ui/widgets/ratings/WidgetReviewItem.h"

#include "foundation/RandomTools.h"
#include "shell/Sound.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using IEnumeratorExtensions::WaitScaleable;

namespace {

constexpr int REVIEW_MIN_SCORE = 1;
constexpr int REVIEW_MAX_SCORE = 10;
constexpr int FLICKER_STEPS = 45;
constexpr float FLICKER_SECONDS = 0.05f;
constexpr double REVIEW_SOUND_VOLUME = 0.15;

/// A number near the score: anywhere on the scale while `suspense` is 1, and ever closer as it falls to 0.
int guessAt(int score, double suspense) {
    // With a score of 8, a suspense of 1 and a draw of 0.5, the distance is 9 * 0.5 = 4.5. The
    // guess is then 12.5, clamped to 10, or 3.5, cut to 3.
    const double distance = suspense * (REVIEW_MAX_SCORE - REVIEW_MIN_SCORE) * RandomTools::Value();
    const double guess = RandomTools::Value() < 0.5 ? score + distance : score - distance;
    return static_cast<int>(std::clamp<double>(guess, REVIEW_MIN_SCORE, REVIEW_MAX_SCORE));
}

} // namespace

void WidgetReviewItem::ResetAnimation() {
    // Comes first, as a reveal still under way would write its score and stars onto the cleared
    // card.
    stopAllRoutines();
    textScore.setPlainText("");
    object().set("score", 0);
    goTextContainer.setActive(false);
    goHighscoreIcon.setActive(false);
    for (WidgetRatingStar* star : widgetsStars) {
        star->setActive(false);
        star->SetState(WidgetRatingStar::State::Empty);
    }
}

void WidgetReviewItem::DoAnimate(ReviewType review, TimeScale timeScale) {
    textMagazine.setPlainText(review.reviewerName);
    textReview.setPlainText(review.message);
    startRoutine(reveal(review.score, std::move(timeScale)));
}

// The parameters are taken by value because the routine outlives the call that started it.
Routine WidgetReviewItem::reveal(int score, TimeScale timeScale) {
    co_await flickerTowards(score, timeScale);
    // Needed even after the flicker, which an infinite time scale can end before it reaches the
    // score.
    textScore.setPlainText(std::to_string(score));
    object().set("score", score);
    goHighscoreIcon.setActive(score >= REVIEW_MAX_SCORE);
    co_await WaitScaleable(starsStartDelay, timeScale);
    co_await lightStars(score, timeScale);
    goTextContainer.setActive(true);
}

Routine WidgetReviewItem::flickerTowards(int score, TimeScale timeScale) {
    co_await nextFrame();
    for (int step = 1; step <= FLICKER_STEPS && !std::isinf(timeScale()); ++step) {
        co_await WaitScaleable(FLICKER_SECONDS, timeScale);
        // Falls from 44/45 at the first step to 0 at step 45, where the score itself is shown.
        const double suspense = 1 - static_cast<double>(step) / FLICKER_STEPS;
        const std::string shown = std::to_string(step == FLICKER_STEPS ? score : guessAt(score, suspense));
        // Sounds only when the number changes, as two guesses in a row can be equal.
        if (shown != textScore.text())
            play("reviewTack");
        textScore.setPlainText(shown);
    }
}

Routine WidgetReviewItem::lightStars(int score, TimeScale timeScale) {
    for (WidgetRatingStar* star : widgetsStars)
        star->setActive(true);

    // A score of 7 gives 7 / 2 = 3 full stars, and the remainder of 1 makes the star at index 3 a
    // half. A score of 10 needs five stars in the layout, since at() throws beyond the last.
    const int points = std::min(score, REVIEW_MAX_SCORE);
    const int fullStars = points / WidgetRatingStar::POINTS;
    for (int index = 0; index < fullStars; ++index) {
        widgetsStars.at(index)->SetState(WidgetRatingStar::State::Full);
        co_await WaitScaleable(starStepInterval, timeScale);
        play("reviewStar");
    }
    if (points % WidgetRatingStar::POINTS != 0)
        widgetsStars.at(fullStars)->SetState(WidgetRatingStar::State::Half);
    // A score of 1 lights no full star, so the loop has played nothing.
    if (fullStars == 0)
        play("reviewStar");
}

void WidgetReviewItem::play(const char* sound) {
    services.sound.playSoundOnce(sound, REVIEW_SOUND_VOLUME);
}

} // namespace bwk
