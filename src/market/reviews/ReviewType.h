#pragma once

#include <string>

namespace bwk {

class JsonFields;

/// One reviewer's verdict on a game.
struct ReviewType {
    std::string reviewerName;
    /// 1 to 10, and once in a blue moon 11.
    int score = 0;
    std::string message;

    void describe(JsonFields& fields);
};

} // namespace bwk
