#pragma once

#include <memory>

namespace bwk {

class Game;
struct RulesServices;

/// Decides when the one fake streamer of a career may try their luck, and on which game.
class ScammersController {
public:
    explicit ScammersController(RulesServices& services) : services(services) {}

    /// Only a studio that deals with real streamers and has a game on sale is worth the attempt.
    bool CanBeScammed() const;
    void SetScamShown();
    /// The most recent release, or null.
    std::shared_ptr<Game> FindGameForScam() const;

private:
    RulesServices& services;
};

} // namespace bwk
