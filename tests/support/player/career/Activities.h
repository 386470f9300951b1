#pragma once

#include <string>
#include <vector>

namespace bwk {

class GameApplication;

/// Ticks off the things that there are to do in the game, as the company's books or the screen show them done.
class Activities {
public:
    Activities();

    /// Some show only for a few seconds, so this is for every step of a career.
    void observe(GameApplication& app);
    std::vector<std::string> untried() const;

private:
    struct Activity;
    std::vector<const Activity*> open;
};

} // namespace bwk
