#pragma once

#include "engine/core/Event.h"

#include <string>

namespace bwk {

class GameApplication;

/// Sees to it, in every frame, that no game time passes behind a message, a question or a screen.
class ClockWatch {
public:
    explicit ClockWatch(GameApplication& app);
    /// What the first such time was; empty while there has been none.
    const std::string& firstFault() const { return fault; }

private:
    std::string findCover() const;
    void noteFrameStart();
    void noteFrameEnd();

    GameApplication& app;
    std::string coverBefore;
    double timeBefore = 0;
    double gameBefore = 0;
    std::string fault;
    Subscription frameStarts;
    Subscription frameEnds;
};

} // namespace bwk
