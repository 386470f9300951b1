/*
 * Describes how well a topic suits genres and audiences, and converts between the two forms of
 * that knowledge. Licensed shows supply lists of pairs, which the constructor turns into
 * weightings indexed by the enum's value; AffectedGenres and AffectedAudiences turn weightings
 * back into lists. A topic without weightings is neutral.
 */
#include "catalogue/topics/TopicType.h"

#include "engine/system/Unicode.h"
#include "foundation/helpers/Localize.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

// Both weightings are created in place so that the loops have an object to write to; setting a
// weight through an empty optional would be undefined. A genre or audience that the lists leave
// out keeps its default weight, and of two entries for the same one the later wins.
TopicType::TopicType(const std::vector<GenreAbility>& genres, const std::vector<TargetAudienceParam>& audiences,
                     std::string icon)
    : genreWeightings(std::in_place), audienceWeightings(std::in_place), icon(std::move(icon)) {
    for (const GenreAbility& genre : genres)
        genreWeightings->set(static_cast<int>(genre.GenreType), genre.Value);
    for (const TargetAudienceParam& audience : audiences)
        audienceWeightings->set(static_cast<int>(audience.TargetAudience), audience.Value);
}

std::string TopicType::NameLocalized() const {
    // The term is looked up in lower case, so a name's capitals make no difference to its
    // translation.
    return BWKExtensions::LocalizeTerm(Unicode::toLower(name), "game_topic");
}

std::vector<GenreAbility> TopicType::AffectedGenres() const {
    std::vector<GenreAbility> abilities;
    // Walking the full list of genres, not the stored weights, gives an entry for each genre even
    // when the topic has no weightings.
    for (const EGenre genre : ALL_GENRES)
        abilities.push_back({genre, genreWeightings ? (*genreWeightings)[static_cast<int>(genre)] : 1});
    return abilities;
}

std::vector<TargetAudienceParam> TopicType::AffectedAudiences() const {
    std::vector<TargetAudienceParam> appeals;
    for (const TargetAudience audience : ALL_AUDIENCES)
        appeals.push_back({audience, audienceWeightings ? (*audienceWeightings)[static_cast<int>(audience)] : 1});
    return appeals;
}

std::string TopicType::ToString() const {
    return "TopicType(Name: " + name + ")";
}

void TopicType::describe(JsonFields& fields) {
    // The id is the one field that must be present. The icon and the fields for licensed shows are
    // not part of this form.
    fields.required("id", id);
    fields("name", name);
    fields("genreWeightings", genreWeightings);
    fields("audienceWeightings", audienceWeightings);
    fields.whenSet("missionOverrides", missionOverrides.data);
}

} // namespace bwk
