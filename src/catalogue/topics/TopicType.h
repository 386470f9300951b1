#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/EGenre.h"
#include "catalogue/genres/Weightings.h"
#include "catalogue/missions/MissionOverrides.h"
#include "catalogue/topics/TopicPreference.h"
#include "catalogue/topics/TopicSliderValue.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

/// What a game is about: a topic of the catalogue, or a licensed show.
struct TopicType {
    TopicType() = default;
    /// A topic that suits genres and audiences as a licensed show does.
    TopicType(const std::vector<GenreAbility>& genres, const std::vector<TargetAudienceParam>& audiences,
              std::string icon);

    std::string NameLocalized() const;
    /// The weightings, one entry for each genre or audience; 1 throughout when the topic has no list.
    std::vector<GenreAbility> AffectedGenres() const;
    std::vector<TargetAudienceParam> AffectedAudiences() const;
    std::string ToString() const;
    /// The form of the topic catalogue; a save holds only the id.
    void describe(JsonFields& fields);

    std::string id;
    std::string name;
    std::optional<GenreWeightings> genreWeightings;
    std::optional<AudienceWeightings> audienceWeightings;
    MissionOverrides missionOverrides;
    std::string icon;

    // Licensed shows only.
    std::optional<TopicPreference> Restrictions;
    std::vector<TopicSliderValue> FocusValues;
    double LicenseCost = 0;
};

} // namespace bwk
