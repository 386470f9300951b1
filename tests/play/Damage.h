#pragma once

#include "foundation/MersenneTwister.h"

#include <nlohmann/json_fwd.hpp>

#include <string>

namespace bwk {

/// Harms files as a failing disk or a careless editor would. A seed replays it exactly.
class Damage {
public:
    explicit Damage(int seed) : chance(seed) {}

    /// Cuts off, overwrites, drops or repeats some bytes.
    std::string toBytes(std::string bytes);
    /// Mostly changes a few values and leaves the text well formed, as only such a text gets past the parser.
    std::string toJson(const std::string& text);

    /// From 0 up to, but not including, `count`.
    std::size_t pick(std::size_t count);

    /// What has been done so far, for the message of a failure.
    std::string report;

private:
    void toSomethingIn(nlohmann::ordered_json& tree);
    void toValue(nlohmann::ordered_json& value);

    MersenneTwister chance;
};

} // namespace bwk
