#pragma once

#include "market/news/TimelineExportElement.h"
#include "simulation/records/Date.h"

#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// A planned offer of one of the publisher's own shows.
struct VelmoraLicenseType {
    std::string id;
    /// An English source text.
    std::string name;
    Date firstOffer;
    // These follow from the first offer.
    Date releaseDate;
    Date endOfLife;
    Date relaunch;

    std::string NameLocalized() const;

    void describe(JsonFields& fields);
};

/// The plan of the publisher's own licence offers.
struct VelmoraLicenses {
    int weeksFirstOfferToRelease = 4;
    int weeksReleaseToEndOfLife = 16;
    int weeksEndOfLifeToRelaunch = 8;
    std::vector<VelmoraLicenseType> licenses;

    void GenerateTimelineDates();
    /// Four rows for each offer.
    std::vector<TimelineExportElement> GetTimeline() const;

    void describe(JsonFields& fields);
};

} // namespace bwk
