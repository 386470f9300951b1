#pragma once

#include <optional>
#include <string>

namespace bwk {

class JsonFields;

/// A journalist and the outlet they work for. Both names are terms of the category "interviewSource".
struct InterviewSource {
    std::string name;
    std::string author;
    /// "magazine", "TV show" or "blog".
    std::string type;

    void describe(JsonFields& fields);
};

/// What the player told the press about a game before its release.
struct InterviewHypedType {
    /// The press has held the game up against the claim.
    bool done = false;
    /// The claim was a bold one.
    bool decision = false;
    std::optional<InterviewSource> source;

    void describe(JsonFields& fields);
};

} // namespace bwk
