#pragma once

#include "catalogue/genres/EGenre.h"

#include <cstdint>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// Where one company stands with one streamer.
struct SaveDataStreamer {
    bool isUnlocked = false;
    /// The week of first contact, from which the streamer's following grows.
    double unlockWeek = 0;
    bool isReachGrownShown = false;
    std::vector<EGenre> audienceGenrePreferences;
    double nextAudiencePreferenceWeek = 0;

    void describe(JsonFields& fields);
};

/// One streamer playing one game: booked, then planned, then over.
struct SaveDataStream {
    std::string streamerId;
    std::string gameId;
    /// The stream has been announced to the player.
    bool isPlanned = false;
    bool isStreamOver = false;
    bool isStreamWatched = false;
    double additionalSales = 0;
    /// The price of the booking.
    double expenses = 0;
    std::int64_t fanGain = 0;

    void describe(JsonFields& fields);
};

struct SaveDataScammers {
    /// The fake streamer has made their offer, whatever the answer was.
    bool wasScammed = false;

    void describe(JsonFields& fields);
};

} // namespace bwk
