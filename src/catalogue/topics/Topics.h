#pragma once

#include "catalogue/topics/TopicType.h"

#include <string>
#include <string_view>

namespace bwk {

/// Every topic that a company can research.
class Topics {
public:
    /// Reads `assets/data/topics.json`.
    void Initialize();
    void describe(JsonFields& fields);

    /// Null when no topic has the id.
    TopicPtr findById(std::string_view id) const;
    /// Logs an error and gives the id itself when no topic has it.
    std::string GetTopicNameLocalized(std::string_view id) const;

    /// For designers: logs the genre weights as a table and writes them to "GenreWeightings.csv" in a folder.
    void DebugLogGenreWeightings(const std::string& folder = ".") const;

    TopicList topics;
};

} // namespace bwk
