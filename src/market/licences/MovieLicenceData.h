#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/Weightings.h"
#include "catalogue/topics/TopicPreference.h"
#include "catalogue/topics/TopicSliderValue.h"
#include "market/licences/Reward.h"
#include "simulation/records/Date.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Company;
class Notification;

/// A show that can be licensed as the topic of a game. Its keys are terms of the category "movie_license".
struct MovieLicenceData {
    std::string id;
    std::string icon;
    std::string name;
    std::string description;
    std::string notificationHeaderKey;
    std::string notificationBodyKey;
    /// The key of three lines of press, for low, middling and high scores, separated by "|".
    std::string scoredReviewKey;
    double cost = 0;
    Reward reward;
    GenreWeightings genreWeightings;
    AudienceWeightings audienceWeightings;
    TopicPreference restrictions;
    std::vector<TopicSliderValue> focusPreferences;
    /// On the 30-year calendar.
    Date releaseDate;
    int cooldownAfterSuccessfulReleaseInWeeks = 104;
    /// How many games of the show have been finished since the program started.
    int NumberOfIssues = 0;

    // Texts.
    std::string NameLocalized() const;
    std::string DescriptionLocalized() const;
    /// Empty when the show has no lines of press.
    std::string GetReviewForScore(double score) const;

    // Availability.
    bool IsLocked(const Date& today, float gameLengthModifier) const;
    /// The date until which the show pays no further reward; absent when it would pay one now.
    std::optional<Date> GetMovieLicenceIsOnCooldownWithDate(const Company& company) const;

    // The show in other forms.
    /// A new topic with the licence's id.
    TopicPtr ToTopic() const;
    /// The news that the licence is on offer.
    std::shared_ptr<Notification> ToNotification() const;
    /// The show's preferred focus, as sliders.
    std::shared_ptr<Notification> ToPreferencesNotification() const;

    void describe(JsonFields& fields);
};

} // namespace bwk
