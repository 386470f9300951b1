#pragma once

#include "market/streamers/LinearCurve.h"
#include "market/streamers/Streamer.h"

#include <array>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// What a stream costs and how many come to watch it.
struct StreamersImpact {
    /// The bounds of a random roll.
    using Margin = std::array<float, 2>;

    /// The price of a booking for each follower.
    double reachToCostFactor = 3;
    // The share of the followers who watch, at the worst and the best match of genre and of audience.
    Margin genreWeightingMinMargin{0.15f, 0.3f};
    Margin genreWeightingMaxMargin{0.9f, 1};
    Margin audienceWeightingMinMargin{0.15f, 0.3f};
    Margin audienceWeightingMaxMargin{0.9f, 1};
    /// Multiplies the viewers of a game on the streamer's favourite topic.
    double streamerTopicImpact = 1.1f;
    /// Multiplies a stream's effect, by review score.
    LinearCurve gameRatingImpact{{0, 0}, {1, 1}};

    void describe(JsonFields& fields);
};

/// What falling for the fake streamer costs.
struct Scammers {
    float salesReductionPercent = 0.2f;
    float fansReductionPercent = 0.02f;

    static std::string PropositionHeader();
    /// Holds the tag for the game's name.
    static std::string PropositionText();
    static std::string FollowUpHeader();
    static std::string FollowUpText();

    void describe(JsonFields& fields);
};

/// The streamer catalogue with its tuning, from `assets/data/streamers.json`.
struct Streamers {
    // Translation keys.
    static constexpr char storyHighestReachHeader[] = "streamers/highest_reach_header";
    static constexpr char storyHighestReachText[] = "streamers/highest_reach_text";
    static constexpr char storyFirstContactHeader[] = "streamers/first_contact_header";
    static constexpr char storyStreamerStreamingHeader[] = "streamers/streaming_header";
    static constexpr char storyStreamerStreamingText[] = "streamers/streaming_text";
    static constexpr char postmortemHeader[] = "streamers/postmortem_header";
    static constexpr char postmortemPositive[] = "streamers/postmortem_positive";
    static constexpr char postmortemNegative[] = "streamers/postmortem_negative";
    static constexpr char postmortemFanGain[] = "streamers/postmortem_fan_gain";
    static constexpr char refundHeader[] = "streamers/streamer_refund_header";
    static constexpr char refundText[] = "streamers/streamer_refund_text";
    static constexpr char refundDash[] = "streamers/streamer_refund_dash";

    StreamersImpact streamersImpact;
    /// The share of a game's time on sale that passes before its streams are spread over the rest.
    float streamRelativeDelay = 0;
    /// In the order in which they get in touch.
    std::vector<Streamer> streamers;
    Scammers scammers;

    void Initialize();
    /// Null, with a warning, for an unknown id.
    const Streamer* FindStreamer(const std::string& id) const;

    void describe(JsonFields& fields);
};

} // namespace bwk
