/*
 * Loads the streamer catalogue and its tuning from one JSON asset and looks streamers up by id.
 * Initialize fills the object in place, and the controllers then read the tuning and the list
 * directly. The scam texts are translated at each call and not stored.
 */
#include "market/streamers/Streamers.h"

#include "engine/core/Log.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonAssets.h"

#include <algorithm>

namespace bwk {

using BWKExtensions::Localized;

void StreamersImpact::describe(JsonFields& fields) {
    fields("reachToCostFactor", reachToCostFactor);
    fields("genreWeightingMinMargin", genreWeightingMinMargin);
    fields("genreWeightingMaxMargin", genreWeightingMaxMargin);
    fields("audienceWeightingMinMargin", audienceWeightingMinMargin);
    fields("audienceWeightingMaxMargin", audienceWeightingMaxMargin);
    fields("streamerTopicImpact", streamerTopicImpact);
    fields("gameRatingImpact", gameRatingImpact);
}

std::string Scammers::PropositionHeader() {
    return Localized("streamers/scammer_header");
}

std::string Scammers::PropositionText() {
    return Localized("streamers/scammer_text");
}

std::string Scammers::FollowUpHeader() {
    return Localized("streamers/scammer_followup_header");
}

std::string Scammers::FollowUpText() {
    return Localized("streamers/scammer_followup_text");
}

void Scammers::describe(JsonFields& fields) {
    fields("salesReductionPercent", salesReductionPercent);
    fields("fansReductionPercent", fansReductionPercent);
}

void Streamers::Initialize() {
    // Reading replaces the contents of the streamers list, so pointers handed out by FindStreamer
    // before this must not be used afterwards.
    Json::readAssetInto("data/streamers.json", *this);
}

const Streamer* Streamers::FindStreamer(const std::string& id) const {
    // A linear search in which the first of two equal ids wins. The result points into the vector
    // and holds only as long as the list is unchanged.
    if (const auto found = std::ranges::find(streamers, id, &Streamer::id); found != streamers.end())
        return &*found;
    Log::warning("Failed to find mission for streamer " + id);
    return nullptr;
}

void Streamers::describe(JsonFields& fields) {
    fields("streamersImpact", streamersImpact);
    fields("streamRelativeDelay", streamRelativeDelay);
    fields("scammers", scammers);
    // The tuning has defaults in the structs, but there is no default cast of streamers, so the
    // list has to be present.
    fields.required("streamers", streamers);
}

} // namespace bwk
