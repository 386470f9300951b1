/*
 * Gives a licensed show its texts, its availability and its other forms. Texts are looked up when
 * asked for, from keys held in the record. The two date checks work on different scales: IsLocked
 * stretches the release date to the chosen game length, while the cooldown counts weeks from a
 * game's release. The conversions build new objects and leave the licence unchanged.
 */
#include "market/licences/MovieLicenceData.h"

#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "foundation/json/JsonFields.h"
#include "market/Story.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {
namespace {

std::string translate(const std::string& key) {
    return BWKExtensions::LocalizeTerm(key, "movie_license");
}

} // namespace

std::string MovieLicenceData::NameLocalized() const {
    return translate(name);
}

std::string MovieLicenceData::DescriptionLocalized() const {
    return translate(description);
}

// Scores of 7 and above take the last line, scores up to and including 3 the first, and the rest
// the second: 6.9 gives the second line, 3 the first. With only two lines, everything above 3 gets
// the second. Fewer than two lines give an empty text.
std::string MovieLicenceData::GetReviewForScore(double score) const {
    const auto lines = StringExtensions::Split(translate(scoredReviewKey), "|");
    if (lines.size() < 2)
        return {};
    if (score >= 7)
        return lines.back();
    return score <= 3 ? lines.front() : lines[1];
}

// The comparison is strict, so the show is already open on the release date itself.
bool MovieLicenceData::IsLocked(const Date& today, float gameLengthModifier) const {
    return today < releaseDate.NormalizedToGameLength(gameLengthModifier, false);
}

// Only releases that earned the reward start a cooldown; an unrewarded one neither starts nor
// extends it. With 104 weeks and a release in week 100, the end is week 204: week 203 still
// returns that date, week 204 no longer does. The first running cooldown in log order is returned.
std::optional<Date> MovieLicenceData::GetMovieLicenceIsOnCooldownWithDate(const Company& company) const {
    for (const GamePtr& game : company.gameLog) {
        const bool wasRewarded = game->LicenseId == id && game->awardedMovieLicenceRewardForThisRelease;
        const Date end = Company::getDate(game->releaseWeek + cooldownAfterSuccessfulReleaseInWeeks);
        if (wasRewarded && company.currentWeek < end.GetTotalWeek())
            return end;
    }
    return std::nullopt;
}

// The topic takes over the licence's id, which is what lets a topic id be looked up as a licence
// later. Its name stays a key, not a translated text.
TopicPtr MovieLicenceData::ToTopic() const {
    auto topic = std::make_shared<TopicType>();
    topic->id = id;
    topic->name = name;
    topic->icon = icon;
    topic->genreWeightings = genreWeightings;
    topic->audienceWeightings = audienceWeightings;
    topic->LicenseCost = cost;
    topic->Restrictions = restrictions;
    topic->FocusValues = focusPreferences;
    return topic;
}

NotificationPtr MovieLicenceData::ToNotification() const {
    NotificationPtr news = Story{.header = translate(notificationHeaderKey),
                                 .text = translate(notificationBodyKey),
                                 .icon = NotificationIconType::EntertainmentNews,
                                 .category = NotificationCategory::EntertainmentNews,
                                 .image = icon}
                               .toNotification();
    news->imageSprite = icon;
    return news;
}

NotificationPtr MovieLicenceData::ToPreferencesNotification() const {
    NotificationPtr preferences = Story{.header = translate(notificationHeaderKey),
                                        .text = translate(notificationBodyKey),
                                        .icon = NotificationIconType::Slider,
                                        .category = NotificationCategory::Others,
                                        .mandatory = true}
                                      .toNotification();
    // The sliders travel on the notification itself, since the story has no field set for them
    // here.
    preferences->FocusValues = focusPreferences;
    return preferences;
}

// NumberOfIssues is left out on purpose of its meaning: it counts within one run and is not part
// of the show's data.
void MovieLicenceData::describe(JsonFields& fields) {
    fields.required("id", id);
    fields("icon", icon);
    fields.required("name", name);
    fields("description", description);
    fields("notificationHeaderKey", notificationHeaderKey);
    fields("notificationBodyKey", notificationBodyKey);
    fields("scoredReviewKey", scoredReviewKey);
    fields("cost", cost);
    fields("reward", reward);
    fields.required("genreWeightings", genreWeightings);
    fields.required("audienceWeightings", audienceWeightings);
    fields("restrictions", restrictions);
    fields.required("focusPreferences", focusPreferences);
    fields.required("releaseDate", releaseDate);
    fields("cooldownAfterSuccessfulReleaseInWeeks", cooldownAfterSuccessfulReleaseInWeeks);
}

} // namespace bwk
