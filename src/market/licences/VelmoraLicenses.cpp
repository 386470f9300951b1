/*
 * Works out the dates of each planned licence offer and exports them as timeline rows. The data
 * holds just the first offer's date and three spans in weeks; reading them through describe also
 * derives the other dates, which GetTimeline then copies as they stand. After a change to a span
 * or a first offer, GenerateTimelineDates has to run again.
 */
#include "market/licences/VelmoraLicenses.h"

#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

std::string VelmoraLicenseType::NameLocalized() const {
    return BWKExtensions::localize(name);
}

void VelmoraLicenseType::describe(JsonFields& fields) {
    fields.required("id", id);
    fields.required("name", name);
    fields.required("firstOffer", firstOffer);
}

void VelmoraLicenses::GenerateTimelineDates() {
    for (VelmoraLicenseType& offer : licenses) {
        // Each date builds on the one before, so these three steps keep their order. With the
        // default spans of 4, 16 and 8 weeks, the release comes 4 weeks after the first offer, the
        // end of life 20 and the relaunch 28.
        offer.releaseDate = offer.firstOffer.AddWeeks(weeksFirstOfferToRelease);
        offer.endOfLife = offer.releaseDate.AddWeeks(weeksReleaseToEndOfLife);
        offer.relaunch = offer.endOfLife.AddWeeks(weeksEndOfLifeToRelaunch);
    }
}

std::vector<TimelineExportElement> VelmoraLicenses::GetTimeline() const {
    std::vector<TimelineExportElement> rows;
    for (const VelmoraLicenseType& offer : licenses) {
        rows.push_back({offer.name, "License", offer.firstOffer, "First offer"});
        rows.push_back({offer.name, "License", offer.releaseDate, "Release"});
        rows.push_back({offer.name, "License", offer.endOfLife, "End of life"});
        rows.push_back({offer.name, "License", offer.relaunch, "Relaunch"});
    }
    return rows;
}

void VelmoraLicenses::describe(JsonFields& fields) {
    fields("weeksFirstOfferToRelease", weeksFirstOfferToRelease);
    fields("weeksReleaseToEndOfLife", weeksReleaseToEndOfLife);
    fields("weeksEndOfLifeToRelaunch", weeksEndOfLifeToRelaunch);
    fields("licenses", licenses);
    // Has to follow the fields above, because it needs both the spans and the offers.
    if (fields.reading())
        GenerateTimelineDates();
}

} // namespace bwk
