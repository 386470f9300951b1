/*
 * Names the JSON fields of the saved streamer, stream and scam records, whose values the
 * controllers change during play. The quoted names are the save format, so renaming one cuts it
 * off from existing saves.
 */
#include "market/streamers/StreamerSaveData.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void SaveDataStreamer::describe(JsonFields& fields) {
    fields("isUnlocked", isUnlocked);
    fields("unlockWeek", unlockWeek);
    fields("isReachGrownShown", isReachGrownShown);
    fields("audienceGenrePreferences", audienceGenrePreferences);
    fields("nextAudiencePreferenceWeek", nextAudiencePreferenceWeek);
}

void SaveDataStream::describe(JsonFields& fields) {
    fields("streamerId", streamerId);
    fields("gameId", gameId);
    fields("isPlanned", isPlanned);
    fields("isStreamOver", isStreamOver);
    fields("isStreamWatched", isStreamWatched);
    fields("additionalSales", additionalSales);
    // AddStreamers sets this when it books, which keeps the price fixed while the following grows.
    fields("expenses", expenses);
    fields("fanGain", fanGain);
}

void SaveDataScammers::describe(JsonFields& fields) {
    fields("wasScammed", wasScammed);
}

} // namespace bwk
