#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// What a contract board needs in order to show the same offers for a whole period, also after a load.
struct ProjectContractSettings {
    /// A combination that no deal asks for. Either id may be empty.
    struct Exclude {
        std::string genre;
        std::string topic;

        void describe(JsonFields& fields);
    };

    std::string id;
    std::optional<std::int64_t> seed;
    /// The game time, in milliseconds, at which the period ends.
    double expireBy = 0;
    std::vector<int> contractsDone;
    /// This is the board's very first period.
    bool initialSettings = false;

    // What the publishers knew of the company and the market as the period began; absent until they have looked.
    std::optional<std::vector<std::string>> topics;
    std::optional<std::vector<std::string>> researchedTopics;
    std::optional<std::vector<std::string>> platforms;
    std::vector<Exclude> excludes;

    void describe(JsonFields& fields);
};

} // namespace bwk
